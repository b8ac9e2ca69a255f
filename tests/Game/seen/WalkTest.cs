using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Leads a player through the lobby, and notes all that he sees on his way.</summary>
[Category("Seen")]
public abstract partial class WalkTest : SessionTest
{
    /// <summary>
    /// Noon of a Wednesday, wherever the test runs. More than 12 hours east of Greenwich harbours offer what others had the day before. Their five offers take
    /// turns, so three weeks later it is the same one.
    /// </summary>
    private static readonly DateTime _today =
        new(2026, 6, TimeZoneInfo.Local.GetUtcOffset(new DateTime(2026, 6, 3)).TotalHours > 12 ? 24 : 3, 12, 0, 0, DateTimeKind.Local);

    /// <summary>What lies in the store of those who have played before.</summary>
    private static readonly string[] _spare = ["901|WL_Flak|1|0|3|0|KEE2||", "902|WL_Needler|0|0|1|0|||", "903|MH_Corsair|2|0|1|0|||", "904|WL_Needler|0|0|1|0|||"];

    /// <summary>The server hears now and then how strong ships are.</summary>
    private const string InItsOwnTime = "customUnits.pushScore";

    private readonly SeenPages _pages = new();

    private string _place = "Base";

    /// <summary>What the server was asked for since the last look.</summary>
    protected List<string> asked { get; } = [];

    /// <summary>How long a frame takes. Pages are the same at any rate, battles are not.</summary>
    protected static float frame { get; set; }

    /// <summary>Of all that is aboard, for somebody who has played before.</summary>
    protected int shipLevel { get; set; } = 1;

    [SetUp]
    public void BeginToListen()
    {
        frame = 1 / 60f;
        EngineLog.onEntry += Hear;
    }

    [TearDown]
    public void EndListening() => EngineLog.onEntry -= Hear;

    /// <summary>Signs in at noon of a certain day, as somebody of whom the server keeps this.</summary>
    protected void Begin(params (string list, string json)[] kept)
    {
        ConstCommon.Init();
        VaelUIGuide.InitCfg();
        Assert.That(ZTDialog.Load(Resources.Load<TextAsset>("Data/Lang/English/Dialog")));
        UserSocialPlatform.socialPlatformEnable = false;
        VaelNetworkTime.stopped = _today;
        LogIn();
        AwaitRest();
        if (kept.Length == 0)
            return;
        foreach (var part in ZTWorldData.parts.all.Values)
            part.level = shipLevel;
        var parts = ZTWorldData.parts.all.Values.Select(part => part.ToSimpleString(true)).Concat(_spare);
        ChangeOnServer([.. kept, ("parts", $"[\"{string.Join("\",\"", parts)}\"]")]);
        LogIn();
    }

    /// <param name="isTold">Whoever speaks first in the lobby is noted, too.</param>
    protected void EnterLobby(bool isTold = true)
    {
        ZTFirstLoadingState.gameInitAndLoginOK = true;
        VaelLuaClient.instance.lua!.Run("LobbyMainLua.FirstTutorialBattle_IsNeedBoot = nil; UIGuideCheck.Check = nil", "test");
        Scenes.Load("ZTLobby");
        Pass();
        asked.Clear();
        while (OpenWindow() is { } window)
        {
            if (isTold)
                Note(window.name);
            Close();
        }
    }

    /// <summary>
    /// Notes what is seen after each way: a page with its number, and the objects that are touched there, or "61 min" that pass. One that begins with "> " goes
    /// on where the last one has led; otherwise all windows close before.
    /// </summary>
    protected void Walk(params string[] ways)
    {
        foreach (var way in ways)
            Note(Follow(way));
    }

    /// <summary>Notes only what is said at the end of each way.</summary>
    protected void Hear(string title, params string[] ways) =>
        Write(title, string.Concat(ways.Select(way => $"{Follow(way)}: {SeenText.Of([SceneObject.Find("UI/Messages")!]).TrimEnd()}\n")));

    private string Follow(string way)
    {
        var steps = way.Split("> ", StringSplitOptions.TrimEntries);
        if (steps[0] != "")
        {
            Close();
            if (steps[0] != _place || steps[0].Split(' ')[0] != LobbyPageManager.CurPage!.name)
                Go(steps[0]);
        }

        return steps.Skip(1).All(step => step.EndsWith(" min", StringComparison.Ordinal) ? Wait(step) : Touch(step)) ? way : way + " (can't be touched)";
    }

    /// <summary>The player looks on while the clock does.</summary>
    private static bool Wait(string minutes)
    {
        VaelNetworkTime.stopped += TimeSpan.FromMinutes(int.Parse(minutes.Split(' ')[0], CultureInfo.InvariantCulture));
        Pass();
        return true;
    }

    /// <summary>Touches some of what is on top, and notes what is said of each.</summary>
    protected void Ask(string title, params string[] things) => Write(title + " says", string.Concat(things.Select(thing =>
    {
        Assert.That(Touch(thing), thing);
        var words = SeenText.Of([SceneObject.Find("UI/Messages")!]).Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return $"{thing}: {string.Join(' ', words).Replace("tooltip blue ", "", StringComparison.Ordinal)}\n";
    })));

    /// <summary>Notes what is seen while it is in the hand, and then.</summary>
    /// <param name="isLifted">False when only the end of it counts.</param>
    protected void Carry(string what, string where, bool isLifted = true)
    {
        var (from, to) = (QuickPlayer.Await(what), QuickPlayer.Await(where));
        QuickPlayer.Lift(from, to.transform.ToPixel() - from.transform.ToPixel());
        Pass(seconds: 1);
        if (isLifted)
            Note($"{what} in the hand");
        QuickPlayer.Drop();
        Pass();
        Note($"{what} to {where}");
    }

    protected void Go(string place)
    {
        var (page, number) = place.Split(' ') is [var name, var digits] ? (name, int.Parse(digits, CultureInfo.InvariantCulture)) : (place, 0);
        if (page == LobbyPageManager.CurPage!.name)
            Go(page == "Base" ? "Ships" : "Base");
        Close();
        LobbyPageManager.instance!.Show(page, "", number == 0 ? null : number);
        Pass(page == "Mission" ? 3 : 2);     // speeches come letter by letter
        _place = place;
    }

    protected static string At(int day) => _today.AddDays(day).ToTimestamp();

    /// <summary>What is on top: a window, or else the page, and what is said over it.</summary>
    protected void Note(string title) =>
        Note(title, [OpenWindow() ?? LobbyPageManager.CurPage.Live()?.sceneObject ?? SceneObject.Find("UI/Pages")!, SceneObject.Find("UI/Messages")!]);

    protected void Note(string title, SceneObject[] shown)
    {
        _pages.Note(asked.Count == 0 ? title : $"{title}, asks {string.Join(", ", asked)}", shown[0], shown[1..]);
        asked.Clear();
    }

    /// <summary>The log tells it.</summary>
    private void Hear(string text, string stack, LogEntryType type)
    {
        if (Request().Match(text) is { Success: true } request && request.Groups[1].Value != InItsOwnTime)
            asked.Add(request.Groups[1].Value);
    }

    /// <summary>Answers come within the frame in which they were asked for: what they open would otherwise be further on a quick machine.</summary>
    protected static void Pass(float seconds = 2)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        for (var frames = (int)MathF.Round(seconds / frame); frames > 0; frames--)
        {
            GameLoop.Step(frame);
            while (GameClient.isInRspWaiting && DateTime.UtcNow < limit)
                GameLoop.Step(0);
        }

        Assert.That(GameClient.isLoginOK, GameClient.stateDebugMsg);
    }

    /// <inheritdoc cref="SeenPages.Write"/>
    protected void Write(string title, string words) => _pages.Write(title, words);

    protected void Expect(string name) => _pages.Expect(name);

    /// <summary>Touches an object if it can be used. A changed word must not break the way, so objects go by their names.</summary>
    /// <param name="what">
    /// With those around it where others are called so, and with its number where it is one of a row: "Answers/Answer 2". "Fields/Name=Merle" fills a field.
    /// </param>
    protected static bool Touch(string what)
    {
        CloseHints();
        var (name, typed) = what.Split('=') is [var field, var text] ? (field, text) : (what, null);
        (name, var number) = name.Split(' ') is [var path, var digits] ? (path, int.Parse(digits, CultureInfo.InvariantCulture)) : (name, 1);
        var there = (OpenWindow() ?? SceneObject.Find("UI/Pages")!).GetAllBelow<RectTransform>().Where(place => place.sceneObject.isActiveInScene).ToList();
        var named = there.Where(place => QuickPlayer.PathOf(place).EndsWith("/" + name, StringComparison.Ordinal)).ToList();
        Assert.That(named, Has.Count.AtLeast(number), $"There is no {what} among\n{string.Join('\n', there.Where(IsTouchable).Select(QuickPlayer.PathOf))}");
        var place = named[number - 1];
        if (typed is not null)
            place.Get<InputField>()!.text = typed;
        else if (!Press(place.GetAllBelow<RectTransform>().Find(IsTouchable) ?? place.parent))
            return false;

        // The account has a server of its own. Buttons that only pause do so while time passes.
        Await(() => OpenWindow()?.GetAllBelow<VaelNetButton>().Exists(button => button.inWaiting && button.waitRequest is not null) != true);
        Pass();
        return true;
    }

    protected static bool Press(Transform? touched)
    {
        while (touched != null && !IsTouchable(touched))
            touched = touched.parent;
        if (touched == null || touched.Get<Control>() is { isUsable: false })
            return false;

        // What can be seen is touched as a player does it. Other rows of a list take the touch from here.
        var place = touched.ToPixel();
        if (PointerTargets.First(place) is { } first && first.sceneObject.transform.IsWithin(touched))
        {
            InputQueue.PressMouse(0, true, place);
            RunFrames();
            InputQueue.PressMouse(0, false, place);
            RunFrames(2);
            return true;
        }

        var finger = new PointerEvent { hit = touched.sceneObject };
        touched.GetAll<IPointerDown>().ForEach(part => part.OnPointerDown(finger));
        RunFrames();
        touched.GetAll<IPointerUp>().ForEach(part => part.OnPointerUp(finger));
        touched.GetAll<IPointerClick>().ForEach(part => part.OnPointerClick(finger));
        return true;
    }

    private static bool IsTouchable(Transform place) => place.Get<IPointerDown>() != null || place.Get<IPointerClick>() != null;

    /// <summary>As the next touch does.</summary>
    protected static void CloseHints()
    {
        SceneObject.Find("UI/Messages")?.GetAllBelow<PopupMessage>().ForEach(hint => hint.Hide());
        VaelMsgScrollManager.Clear();
    }

    protected static SceneObject? OpenWindow() => new[] { "UI/Dialogs/Open", "UI/Pages/Dialogs/Open" }
        .SelectMany(path => SceneObject.Find(path)?.transform.GetChildren().Reverse() ?? []).FirstOrDefault(window => window.sceneObject.isActive)?.sceneObject;

    protected static void Close()
    {
        CloseHints();
        for (var tries = 5; OpenWindow() != null && tries > 0; tries--)
        {
            VaelModalDialogManager.instance!.ExitAll(enableExitCallback: true, showAnim: false);
            LobbyPageManager.pageMDManager!.ExitAll(enableExitCallback: true, showAnim: false);
            Pass();
        }
    }

    [GeneratedRegex(@"startTask: ([\w.]+)")]
    private static partial Regex Request();
}
