using System.Globalization;
using System.Text;

/// <summary>
/// Holds all that a player sees on his way against what was seen before, in the texts beside this file. One that no longer fits is written anew and fails
/// the test once: what git shows of it is what players see differently.
/// </summary>
public abstract class WalkTest : SessionTest
{
    private static readonly string _folder = Path.GetFullPath(Path.Combine(TestContext.CurrentContext.TestDirectory, "../../../seen"));

    /// <summary>Noon, wherever the test runs; more than 12 hours east of Greenwich harbours have another offer.</summary>
    private static readonly DateTime _today = new(2026, 6, 3, 12, 0, 0, DateTimeKind.Local);

    /// <summary>What lies in the store of those who have played before.</summary>
    private static readonly string[] _spare = ["901|WL_Flak|1|0|3|0|KEE2||", "902|WL_Needler|0|0|1|0|||", "903|MH_Corsair|2|0|1|0|||", "904|WL_Needler|0|0|1|0|||"];

    private readonly StringBuilder _seen = new();
    private readonly Dictionary<string, string> _told = [];
    private string _space = "", _place = "Base";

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
        var parts = ZTWorldData.parts.all.Values.Select(part => part.ToSimpleString(true)).Concat(_spare);
        ChangeOnServer([.. kept, ("parts", $"[\"{string.Join("\",\"", parts)}\"]")]);
        LogIn();
    }

    /// <summary>Whoever speaks first in the lobby is noted, too.</summary>
    protected void EnterLobby()
    {
        ZTFirstLoadingState.gameInitAndLoginOK = true;
        VaelLuaClient.instance.lua!.Run("LobbyMainLua.FirstTutorialBattle_IsNeedBoot = nil; UIGuideCheck.Check = nil", "test");
        Scenes.Load("ZTLobby");
        Pass();
        while (OpenWindow() is { } window)
        {
            Note(window.name);
            Close();
        }
    }

    /// <summary>
    /// Notes what is seen after each way: a page with its number, and the objects that are touched there. One that begins with "> " goes on where the last one
    /// has led; otherwise all windows close before.
    /// </summary>
    protected void Walk(params string[] ways)
    {
        foreach (var way in ways)
        {
            var steps = way.Split("> ", StringSplitOptions.TrimEntries);
            if (steps[0] != "")
            {
                Close();
                if (steps[0] != _place)
                    Go(steps[0]);
            }

            Note(steps.Skip(1).All(Touch) ? way : way + " (can't be touched)");
        }
    }

    protected void Go(string place)
    {
        var (page, number) = place.Split(' ') is [var name, var digits] ? (name, int.Parse(digits, CultureInfo.InvariantCulture)) : (place, 0);
        if (page == LobbyPageManager.CurPage!.name)
            Go(page == "Base" ? "Ships" : "Base");
        Close();
        LobbyPageManager.instance!.Show(page, "", number == 0 ? null : number);
        Pass();
        _place = place;
    }

    protected static string At(int day) => _today.AddDays(day).ToTimestamp();

    /// <summary>What is on top: a window, or else the page, and what is said over it.</summary>
    protected void Note(string title) =>
        Note(title, [OpenWindow() ?? LobbyPageManager.CurPage.Live()?.sceneObject ?? SceneObject.Find("UI/Pages")!, SceneObject.Find("UI/Messages")!]);

    protected void Note(string title, SceneObject[] shown)
    {
        // What was looked at before is told again only where it has changed.
        var now = SeenText.Of(shown);
        var before = _told.GetValueOrDefault(shown[0].name, "");
        _told[shown[0].name] = now;
        if (SeenText.Changes(before, now) is var changes && changes.Length < now.Length)
            now = changes == "" ? "as before\n" : changes;
        _seen.Append(_seen.Length == 0 ? "# " : "\n# ").Append(title).Append('\n').Append(now);

        // Told only when something has come or gone.
        if (SeenText.InSpace() is var space && space != _space)
            _seen.Append("Behind: ").Append(_space = space).Append('\n');
    }

    /// <summary>Answers come within the frame in which they were asked for: what they open would otherwise be further on a quick machine.</summary>
    protected static void Pass(float seconds = 2)
    {
        var limit = DateTime.UtcNow.AddMinutes(1);
        for (var frames = (int)(seconds * 60); frames > 0; frames--)
        {
            RunFrames();
            while (GameClient.isInRspWaiting && DateTime.UtcNow < limit)
                GameLoop.Step(0);
        }

        Assert.That(GameClient.isLoginOK, GameClient.stateDebugMsg);
    }

    protected void Expect(string name)
    {
        var (path, now) = (Path.Combine(_folder, name + ".txt"), $"{_seen}");
        var before = File.Exists(path) ? File.ReadAllText(path) : "";
        if (now == before)
            return;
        File.WriteAllText(path, now);
        string[] old = before.Split('\n'), seen = now.Split('\n');
        var changes = old.Except(seen).Select(line => "- " + line).Concat(seen.Except(old).Select(line => "+ " + line));
        Assert.Fail($"Players see something else:\n{string.Join('\n', changes)}\n"
            + $"\"git diff\" shows where. If it is right, commit {name}.txt with your change; if git shows nothing, all is as it was.");
    }

    /// <summary>Touches an object if it can be used. A changed word must not break the way, so objects go by their names.</summary>
    /// <param name="what">With those around it where others are called so, and with its number where it is one of a row: "Answers/Answer 2".</param>
    protected static bool Touch(string what)
    {
        var (name, number) = what.Split(' ') is [var path, var digits] ? (path, int.Parse(digits, CultureInfo.InvariantCulture)) : (what, 1);
        var there = (OpenWindow() ?? SceneObject.Find("UI/Pages")!).GetAllBelow<RectTransform>().Where(place => place.sceneObject.isActiveInScene).ToList();
        var named = there.Where(place => QuickPlayer.PathOf(place).EndsWith("/" + name, StringComparison.Ordinal)).ToList();
        Assert.That(named, Has.Count.AtLeast(number), $"There is no {what} among\n{string.Join('\n', there.Where(IsTouchable).Select(QuickPlayer.PathOf))}");
        Transform? touched = named[number - 1];
        while (touched != null && !IsTouchable(touched))
            touched = touched.parent;
        if (touched == null || touched.Get<Control>() is { isUsable: false })
            return false;
        var finger = new PointerEvent { hit = touched.sceneObject };
        touched.GetAll<IPointerDown>().ForEach(part => part.OnPointerDown(finger));
        RunFrames();
        touched.GetAll<IPointerUp>().ForEach(part => part.OnPointerUp(finger));
        touched.GetAll<IPointerClick>().ForEach(part => part.OnPointerClick(finger));
        Pass();
        return true;
    }

    private static bool IsTouchable(Transform place) => place.Get<IPointerDown>() != null || place.Get<IPointerClick>() != null;

    private static SceneObject? OpenWindow() => new[] { "UI/Dialogs/Open", "UI/Pages/Dialogs/Open" }
        .SelectMany(path => SceneObject.Find(path)?.transform.GetChildren().Reverse() ?? []).FirstOrDefault(window => window.sceneObject.isActive)?.sceneObject;

    private static void Close()
    {
        for (var tries = 5; OpenWindow() != null && tries > 0; tries--)
        {
            VaelModalDialogManager.instance!.ExitAll(enableExitCallback: true, showAnim: false);
            LobbyPageManager.pageMDManager!.ExitAll(enableExitCallback: true, showAnim: false);
            Pass();
        }
    }
}
