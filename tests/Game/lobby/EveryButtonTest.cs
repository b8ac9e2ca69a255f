using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// Touches all that can be touched on each page, and what comes up by that. What each touch does stands in EveryButton.txt: where it leads, what is said, and
/// what the server is asked for. When that changes, the text is written anew and the test fails once.
/// </summary>
public partial class EveryButtonTest : LobbyTest
{
    private const int Deepest = 4;

    /// <summary>The server hears now and then how strong ships are.</summary>
    private const string InItsOwnTime = "customUnits.pushScore";

    private static readonly string _file = Path.GetFullPath(Path.Combine(TestContext.CurrentContext.TestDirectory, "../../../lobby/EveryButton.txt"));

    /// <summary>Chests come last: nobody knows what will be in them.</summary>
    private static readonly string[] _pages =
    [
        "Base", "Build", "Workshop 901", "Craft", "UnitEditor 1", "Ships", "Fleet", "Captains", "Parts", "Technology", "Stores", "Mission 5", "Mail", "Quests",
        "StarMap", "Shop",
    ];

    /// <summary>They lead out of the lobby, or change all that is told afterwards; nobody can halve pictures without drawing them.</summary>
    private static readonly string[] _spared = ["SignOut", "SignOutGuest", "Delete", "Language", "Choice", "Low"];

    /// <summary>They show what came by chance, or come into sight bit by bit.</summary>
    private static readonly string[] _unread = ["MessageBoxChestOpen", "MessageBoxRewardShow", "MessageBoxShipArrival"];

    /// <summary>What changes the player's ships, craft, crews, money and stores.</summary>
    private static readonly (string page, string[] way)[] _evening =
    [
        ("Craft", ["Pilots/Actions/LevelUp", "Pilots/Seats/PilotRow/Actions/LevelUp"]),
        ("UnitEditor 1", ["Info/Operations/StarUp", "Box/Actions/StarUp"]),
        ("Technology", ["Chosen/Actions/Raise"]),
        ("Stores", ["Schools/Skill/Learn", "Rows/HotMeals/Make"]),
        ("Mail", ["Letter/Actions/ClaimAll"]),
        ("Quests", ["DayRows/Level"]),
        ("Shop", ["List/Offers/Best", "Card/Answers/Buy"]),
        ("Fleet", ["Editor/Advice", "Box/Upgrade/Raise"]),
    ];

    private readonly HashSet<string> _known = [];
    private readonly StringBuilder _told = new();

    [SetUp]
    public void EnterLobbyOfAVeteran()
    {
        VaelNetworkTime.stopped = new DateTime(2026, 6, 3, 12, 0, 0, DateTimeKind.Local);
        UserSocialPlatform.socialPlatformEnable = false;
        Assert.That(ZTDialog.Load(Resources.Load<TextAsset>("Data/Lang/English/Dialog")));
        string[] spare = ["901|WL_Flak|1|0|3|0|PRE1KEE2||", "902|WL_Needler|0|0|1|0|||", "903|MH_Corsair|2|0|1|0|||", "904|SH_Veil|0|0|1|0|||"];
        var parts = ZTWorldData.parts.all.Values.Select(part => part.ToSimpleString(true)).Concat(spare);
        ChangeOnServer(Won(12, "444444443210"),
            ("account", """{"moneyStr": "2500000", "billStr": "5000", "crystalStr": "12"}"""),
            ("playerBase", """{"level": 30, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 20}, {"id": 11, "a": 3}, {"id": 12, "a": 1}, {"id": 30, "a": 4000}, {"id": 33, "a": 5}]"""),
            ("genericUnits", """
                [{"id": 1, "n": "Swift", "l": 5, "s": 1, "b": 12, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []},
                 {"id": 2, "n": "Wren", "l": 0, "s": 0, "b": 10, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]
                """),
            ("parts", $"[\"{string.Join("\",\"", parts)}\"]"));
        EnterLobby();
    }

    /// <summary>Pages stay while the lobby is open, and keep what they have made.</summary>
    [Test]
    public void AfterAnEveningPagesShowWhatTheyShowAfterANewStart()
    {
        Look();
        foreach (var (page, way) in _evening)
        {
            Return(page, []);
            foreach (var step in way)
                Assert.That(Touch((Window() ?? pages.curPage!.sceneObject).transform.Find(step)!), Is.Not.Empty, step);
        }

        Return("Base", []);
        var evening = Look();
        LogIn();
        EnterLobby();
        foreach (var (page, seen) in Look())
            Assert.That(evening[page].Split('\n'), Is.EqualTo(seen.Split('\n')), page);

        static Dictionary<string, string> Look() => _pages.ToDictionary(page => page, page =>
        {
            Return(page, []);
            Pass(seconds: 1);
            var seen = Seen() + Sizes();
            if (page != "Fleet")
                return seen;
            Touch(pages.curPage!.transform.Find("Editor/List/Kinds/Craft")!);
            return seen + Seen();
        });
    }

    /// <summary>It stays open meanwhile.</summary>
    [Test]
    public void ACardShowsAfterEachDeedWhatItShowsWhenItIsOpenedAnew()
    {
        Return("Parts", []);
        string[] way = [QuickPlayer.PathOf(pages.curPage!.GetBelow<PartGridButton>()!.transform)];
        foreach (var deed in (string[])["LevelUp", "StarUp", "Lock"])
        {
            Return("Parts", way);
            var card = Window();
            Assert.That(Touch(card!.transform.Find("Card/Actions/" + deed)!), Is.Not.Empty, deed);
            if (Window() != card)
                Touch(Window()!.transform.Find("Box/Actions/StarUp")!);
            Pass(seconds: 2);     // it is celebrated
            if (Window() != card)
                Touch(Window()!.transform.Find("Box/Actions/Cancel")!);
            var shown = Seen();
            Return("Parts", way);
            Assert.That(shown.Split('\n'), Is.EqualTo(Seen().Split('\n')), deed);
        }
    }

    [Test]
    public void EachButtonDoesWhatItDid()
    {
        VaelLuaClient.instance.lua!.Run("Battle.Begin = function() VaelMsgScrollManager.ShowMsg('The battle begins') end", "test");
        foreach (var page in _pages)
        {
            Go(page);
            _told.Append(_told.Length == 0 ? "# " : "\n# ").Append(page).Append('\n');
            Return(page, []);
            TouchAll(page, []);
        }

        var (now, before) = ($"{_told}", File.Exists(_file) ? File.ReadAllText(_file) : "");
        File.WriteAllText(_file, now);
        string[] lines = now.Split('\n'), old = before.Split('\n');
        var changes = old.Except(lines).Select(line => "- " + line).Concat(lines.Except(old).Select(line => "+ " + line));
        Assert.That(now == before, $"Something else comes of a touch:\n{string.Join('\n', changes)}\n"
            + "\"git diff\" shows where. If it is right, commit EveryButton.txt with your change.");
    }

    /// <summary>What was not there before, and what comes up by each.</summary>
    /// <param name="way">What was touched to get there.</param>
    private void TouchAll(string page, string[] way)
    {
        var window = Window()?.name;
        var top = Window() ?? SceneObject.Find("UI/Pages")!;

        // Each question has the same two answers.
        var question = top.name.Contains("YesNo", StringComparison.Ordinal) ? way[^1] : "";

        // From the end: what is chosen at the top decides what all below it do. Ships and parts first, before they are sold.
        var found = top.GetAllBelow<RectTransform>().Where(IsUsable).Reverse().OrderBy(place => place.Get<Control>() != null).Select(QuickPlayer.PathOf)
            .Distinct().Where(path => _known.Add(question + Cell().Replace(path, ""))).ToList();
        foreach (var path in found)
        {
            if (Find(path) is null || Window()?.name != window || way.Length == 0)
                Return(page, way);
            if (Find(path) is null)
            {
                Return(page == "Base" ? "Ships" : "Base", []);
                Return(page, way);
            }

            if (Find(path) is not { } target || Touch(target) is not (not "" and var happened))
                continue;
            var name = path[(top.name == "Pages" ? PagePrefix().Match(path).Length : path.IndexOf(top.name, StringComparison.Ordinal) + top.name.Length + 1)..];
            _told.Append(' ', way.Length * 2).Append(name).Append(": ").Append(happened).Append('\n');
            if (way.Length + 1 < Deepest && pages.curPageName == page.Split(' ')[0] && !_unread.Contains(Window()?.name))
                TouchAll(page, [.. way, path]);
        }
    }

    private static string Touch(Transform target)
    {
        var (page, windows, said, seen, words) = (pages.curPageName, Windows(), Said(), Seen(), Words());
        var asked = new List<string>();

        // The log tells what the server is asked for.
        EngineLog.onEntry += Hear;
        Press(target);
        Pass(seconds: 0.7f);
        EngineLog.onEntry -= Hear;
        List<string> happened = [];
        if (pages.curPageName != page)
            happened.Add("leads to " + pages.curPageName);
        else if (Window() is not { } top)
            happened.AddRange(windows.Count > 0 ? ["closes"] : []);
        else if (!windows.Contains(top))
            happened.Add($"opens {top.name}{(_unread.Contains(top.name) ? "" : Listed(Words()))}");
        else if (top != windows[0])
            happened.Add("leads back to " + top.name);
        if (Said() is not "" and var told && told != said)
            happened.Add($"says \"{told}\"");
        if (happened.Count == 0 && Seen() != seen)
            happened.Add($"shows{Listed(Words().Except(words))} instead of{Listed(words.Except(Words()))}".Replace("shows instead of", "changes", StringComparison.Ordinal));
        return string.Join(", ", happened.Concat(asked));

        void Hear(string text, string stack, LogEntryType type)
        {
            if (Request().Match(text) is { Success: true } request && request.Groups[1].Value != InItsOwnTime)
                asked.Add("asks " + request.Groups[1]);
        }
    }

    /// <summary>As a player does it, where he can reach it. Other rows of a list take the touch from here.</summary>
    private static void Press(Transform target)
    {
        var place = target.ToPixel();
        if (PointerTargets.First(place)?.sceneObject.transform is var first && first != null)
            while (first != null && !IsUsable(first))
                first = first.parent;
        if (first == target)
        {
            InputQueue.PressMouse(0, true, place);
            RunFrames();
            InputQueue.PressMouse(0, false, place);
            return;
        }

        var finger = new PointerEvent { hit = target.sceneObject };
        target.GetAll<IPointerDown>().ForEach(part => part.OnPointerDown(finger));
        RunFrames();
        target.GetAll<IPointerUp>().ForEach(part => part.OnPointerUp(finger));
        target.GetAll<IPointerClick>().ForEach(part => part.OnPointerClick(finger));
    }

    /// <summary>Closes all windows with the key for it, and goes the way anew.</summary>
    private static void Return(string page, string[] way)
    {
        for (var tries = 0; tries < 6 && Window() != null; tries++)
        {
            InputQueue.Press(Key.Escape, true);
            RunFrames();
            InputQueue.Press(Key.Escape, false);
            Pass(seconds: 0.7f);
        }

        Assert.That(Window() == null, $"{Window().Live()?.name} stays open");
        if (pages.curPageName != page.Split(' ')[0])
            Go(page);
        foreach (var step in way)
            if (Find(step) is { } target)
                Touch(target);
    }

    private static void Go(string place)
    {
        var (page, number) = place.Split(' ') is [var name, var digits] ? (name, int.Parse(digits, CultureInfo.InvariantCulture)) : (place, 0);
        pages.Show(page, "", number == 0 ? null : number);
        Pass(seconds: 1);
    }

    /// <summary>Answers come within the frame in which they were asked for: what they open would otherwise be further on a quick machine.</summary>
    private static void Pass(float seconds)
    {
        for (var frames = (int)(seconds * 60); frames > 0; frames--)
        {
            RunFrames();
            AwaitRest();
        }
    }

    private static string Seen() => SeenText.Of([Window() ?? pages.curPage!.sceneObject]);

    /// <summary>What swells for a moment is as it was afterwards.</summary>
    private static string Sizes() => string.Concat(pages.curPage!.GetAllBelow<RectTransform>().Where(place => place.Get<Text>() != null && place.localScale.X > 1.01f)
        .Select(place => $"\n{place.name} is {place.localScale.X:0.0} times as large"));

    /// <summary>The first line, without numbers, which tables change.</summary>
    private static string Said() =>
        Number().Replace(Quoted().Match(Tag().Replace(SeenText.Of([SceneObject.Find("UI/Messages")!]), "")).Groups["words"].Value, "N");

    private static List<string> Words() => [.. (Window() ?? pages.curPage!.sceneObject).GetAllBelow<Text>().Where(text => text.isActiveAndEnabled)
        .Select(text => Number().Replace(Tag().Replace(text.text.Split('\n')[0], ""), "N")).Where(line => line.Any(char.IsLetter)).Distinct()];

    private static string Listed(IEnumerable<string> words) => string.Concat(words.Take(3).Select(line => $" \"{line}\""));

    private static SceneObject? Window() => Windows().FirstOrDefault();

    /// <summary>The one on top first.</summary>
    private static List<SceneObject> Windows() => [.. new[] { "UI/Dialogs/Open", "UI/Pages/Dialogs/Open" }
        .SelectMany(path => SceneObject.Find(path)?.transform.GetChildren().Reverse() ?? []).Select(window => window.sceneObject).Where(window => window.isActive)];

    private static Transform? Find(string path) => SceneObject.Find(path) is { isActiveInScene: true } found && IsUsable(found.transform) ? found.transform : null;

    private static bool IsUsable(Transform place) =>
        place.sceneObject.isActiveInScene && (place.Get<IPointerClick>() != null || place.Get<IPointerUp>() != null) && place.Get<Control>() is null or { isUsable: true } && !_spared.Contains(place.name);

    [GeneratedRegex(@"startTask: ([\w.]+)")]
    private static partial Regex Request();

    [GeneratedRegex(@"^/UI/Pages/(List/\w+/)?")]
    private static partial Regex PagePrefix();

    /// <summary>One part of a store is like the others.</summary>
    [GeneratedRegex(@"(?<=GridCell)\d+")]
    private static partial Regex Cell();

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex(@"\d+([.,]\d+)*")]
    private static partial Regex Number();

    [GeneratedRegex("""
        "(?<words>.*?)( / |"( |$))
        """, RegexOptions.Multiline)]
    private static partial Regex Quoted();
}
