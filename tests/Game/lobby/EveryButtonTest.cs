using System.Text.RegularExpressions;

/// <summary>Touches all that can be touched on each page, and what comes up by that. What holds for every button is tried with each.</summary>
public partial class EveryButtonTest : WalkTest
{
    private const int Deepest = 4;

    /// <summary>Chests come last: nobody knows what will be in them.</summary>
    private static readonly string[] _pages =
    [
        "Base", "Build", "Workshop 901", "Craft", "UnitEditor 1", "Ships", "Fleet", "Captains", "Parts", "Technology", "Stores", "Mission 5", "Mail", "Quests",
        "StarMap", "Shop",
    ];

    /// <summary>They lead out of the lobby, or change all that comes afterwards; nobody can halve pictures without drawing them.</summary>
    private static readonly string[] _spared = ["SignOut", "SignOutGuest", "Delete", "Language", "Choice", "Low"];

    /// <summary>They show what came by chance, or come into sight bit by bit.</summary>
    private static readonly string[] _unread = ["MessageBoxChestOpen", "MessageBoxRewardShow", "MessageBoxShipArrival"];

    /// <summary>Traits that say all themselves, medals that are not won yet, and a choice among none.</summary>
    private static readonly List<string> _quiet = ["/PartBlock", "/PartTrait", "/Tasks/", "/Batch/Actions/All"];

    /// <summary>Back to where the window was opened. The first is all that lies beside it.</summary>
    private static readonly string[] _ways = ["Shade", "Close", "Cancel", "Later", "No"];

    /// <summary>What changes the player's ships, craft, crews, money and stores.</summary>
    private static readonly (string page, string[] way)[] _evening =
    [
        ("Craft", ["Pilots/Actions/LevelUp", "Pilots/Seats/PilotRow/Actions/LevelUp"]),
        ("UnitEditor 1", ["Info/Operations/StarUp", "Box/Actions/StarUp"]),
        ("Technology", ["Chosen/Actions/Raise"]),
        ("Stores", ["Schools/Skill/Learn", "Rows/HotMeals/Make"]),
        ("Mail", ["Letter/Actions/ClaimAll"]),
        ("Quests", ["DayRows/Chest"]),
        ("Shop", ["List/Offers/Best", "Card/Answers/Buy"]),
        ("Fleet", ["Editor/Advice", "Box/Upgrade/Raise"]),
    ];

    private readonly HashSet<string> _known = [];
    private readonly List<string> _wrong = [];

    /// <summary>What was seen on the way to where the player is.</summary>
    private readonly List<string> _before = [];

    /// <summary>Not any more: the server has changed something since.</summary>
    private bool _isChanged;

    [SetUp]
    public void EnterLobbyOfAVeteran()
    {
        frame = 1 / 10f;
        Begin(Won(12, "444444443210"),
            ("account", """{"moneyStr": "2500000", "billStr": "5000", "crystalStr": "12"}"""),
            ("playerBase", """{"level": 30, "exp": 300, "talentTechPoint": 3}"""),
            ("playerItems", """[{"id": 1, "a": 20}, {"id": 11, "a": 3}, {"id": 12, "a": 1}, {"id": 30, "a": 4000}, {"id": 33, "a": 5}]"""),
            ("genericUnits", """
                [{"id": 1, "n": "Swift", "l": 5, "s": 1, "b": 12, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []},
                 {"id": 2, "n": "Wren", "l": 0, "s": 0, "b": 10, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]
                """));
        EnterLobby(isTold: false);
    }

    /// <summary>
    /// Whatever is touched, something comes of it, and the server is asked for it once. A window that has cost nothing closes by the key for it, all is as it was,
    /// and the next touch opens the same one.
    /// </summary>
    [Test]
    public void EachButtonDoesSomethingThatCanBeLeftAgain()
    {
        VaelLuaClient.instance.lua!.Run("Battle.Begin = function() VaelMsgScrollManager.ShowMsg('The battle begins') end", "test");
        foreach (var page in _pages)
            TouchAll(page, []);
        Assert.That(_wrong, Is.Empty, string.Join('\n', _wrong));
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
            {
                var before = Seen();
                Assert.That(Touch(step) && Seen() != before, step);
            }
        }

        Return("Base", []);
        var evening = Look();
        LogIn();
        EnterLobby(isTold: false);
        foreach (var (page, seen) in Look())
            Assert.That(evening[page].Split('\n'), Is.EqualTo(seen.Split('\n')), page);

        Dictionary<string, string> Look() => _pages.ToDictionary(page => page, page =>
        {
            Return(page, []);
            Pass(seconds: 1);
            var seen = Seen() + Sizes();
            if (page != "Fleet")
                return seen;
            Touch("Editor/List/Kinds/Craft");
            return seen + Seen();
        });
    }

    /// <summary>It stays open meanwhile.</summary>
    [Test]
    public void ACardShowsAfterEachDeedWhatItShowsWhenItIsOpenedAnew()
    {
        foreach (var deed in (string[])["LevelUp", "StarUp", "Lock"])
        {
            Open();
            var card = OpenWindow();
            Assert.That(Touch("Card/Actions/" + deed), deed);
            if (OpenWindow() != card)
                Touch("Box/Actions/StarUp");     // it is celebrated
            if (OpenWindow() != card)
                Touch("Box/Actions/Cancel");
            var shown = Seen();
            Open();
            Assert.That(shown.Split('\n'), Is.EqualTo(Seen().Split('\n')), deed);
        }

        void Open()
        {
            Return("Parts", []);
            Touch("PartGridCell0");
        }
    }

    /// <summary>What was not there before, and what comes up by each.</summary>
    /// <param name="way">What was touched to get there.</param>
    private void TouchAll(string page, string[] way)
    {
        Return(page, way);
        var (top, window) = (OpenWindow(), OpenWindow()?.name);

        // Each question has the same two answers.
        var question = top?.name.Contains("YesNo", StringComparison.Ordinal) == true ? way[^1] : "";

        // From the end: what is chosen at the top decides what all below it do. Ships and parts first, before they are sold.
        var found = (top ?? SceneObject.Find("UI/Pages")!).GetAllBelow<RectTransform>().Where(IsUsable).Reverse()
            .OrderBy(place => place.Get<Control>() != null).Select(QuickPlayer.PathOf)
            .Distinct().Where(path => _known.Add(question + Cell().Replace(path, ""))).ToList();
        foreach (var path in found)
        {
            if (_isChanged || Find(path) is null || OpenWindow()?.name != window || way.Length == 0)
                Return(page, way);
            if (Find(path) is null)
            {
                Return(page == "Base" ? "Ships" : "Base", []);
                Return(page, way);
            }

            if (Find(path) is { } target && TryOut(target, [.. way, path]) && way.Length + 1 < Deepest)
                TouchAll(page, [.. way, path]);
        }
    }

    /// <summary>True when there may be something new to touch.</summary>
    private bool TryOut(Transform target, string[] way)
    {
        var (page, before, window, windows) = (LobbyPageManager.CurPage, Seen(), OpenWindow(), Windows());
        var looks = SeenText.Of([target.sceneObject]);
        PressOnce(target);
        var (seen, opened) = (Seen(), OpenWindow());
        if (asked.Zip(asked.Skip(1)).Any(two => two.First == two.Second))
            Complain($"asks {string.Join(", ", asked)}");
        if (asked.Count > 0)
            _isChanged = true;
        else if (seen == before && Said() == "" && page == LobbyPageManager.CurPage && target.Get<Button>() != null && !MayBeIdle(target, looks))
            Complain($"does nothing: {looks}");
        if (_ways.Contains(target.name) && window != null && (opened == window || !_before.Contains(seen)))
            Complain($"leads somewhere else:\n{SeenText.Changes(before, seen)}");
        if (page != LobbyPageManager.CurPage || _unread.Contains(opened.Live()?.name))
            return false;
        if (opened != null && !windows.Contains(opened) && asked.Count == 0 && TryBack(target, before, seen) is { } problem)
            Complain(problem);
        return true;

        void Complain(string what) => _wrong.Add($"{string.Join(" > ", way.Select(step => Root().Replace(step, "")))} {what}");
    }

    /// <summary>Leaves the window that a touch has opened, and opens it again.</summary>
    private string? TryBack(Transform target, string before, string seen)
    {
        var opened = OpenWindow();

        // Where somebody types, the first press ends that. Menus close with what they have opened.
        Escape();
        if (OpenWindow() == opened)
            Escape();
        if (Seen() != before && !_before.Contains(Seen()))
            return $"leaves something else behind:\n{SeenText.Changes(before, Seen())}";
        if (Find(QuickPlayer.PathOf(target)) is not { } again)
            return null;
        PressOnce(again);
        return Seen() == seen ? null : $"opens something else the second time:\n{SeenText.Changes(seen, Seen())}";
    }

    /// <summary>What is chosen already, what is grey, and what has nothing to add to its words.</summary>
    private static bool MayBeIdle(Transform target, string looks) => looks == "" || looks.Contains("-on ", StringComparison.Ordinal)
        || looks.EndsWith(" grey]\n", StringComparison.Ordinal) || looks.EndsWith(" dark]\n", StringComparison.Ordinal)
        || looks.EndsWith(" grey check green]\n", StringComparison.Ordinal)     // an errand that is done
        || _quiet.Exists(QuickPlayer.PathOf(target).Contains);

    private void PressOnce(Transform target)
    {
        CloseHints();
        asked.Clear();
        Press(target);
        Pass(seconds: 0.7f);
    }

    private static void Escape()
    {
        InputQueue.Press(Key.Escape, true);
        RunFrames();
        InputQueue.Press(Key.Escape, false);
        Pass(seconds: 0.7f);
    }

    /// <summary>Closes all windows with the key for it, and goes the way anew.</summary>
    private void Return(string page, string[] way)
    {
        for (var tries = 0; tries < 6 && OpenWindow() != null; tries++)
            Escape();
        Assert.That(OpenWindow() == null, $"{OpenWindow().Live()?.name} stays open");
        if (_isChanged || LobbyPageManager.CurPage!.name != page.Split(' ')[0])
            _before.Clear();
        _isChanged = false;
        if (LobbyPageManager.CurPage!.name != page.Split(' ')[0])
            Go(page);
        _before.Add(Seen());
        foreach (var step in way)
        {
            if (Find(step) is { } target)
                PressOnce(target);
            _before.Add(Seen());
        }
    }

    private static string Seen() => SeenText.Of([OpenWindow() ?? LobbyPageManager.CurPage!.sceneObject]);

    private static string Said() => SeenText.Of([SceneObject.Find("UI/Messages")!]);

    /// <summary>What swells for a moment is as it was afterwards.</summary>
    private static string Sizes() => string.Concat(LobbyPageManager.CurPage!.GetAllBelow<RectTransform>()
        .Where(place => place.Get<Text>() != null && place.localScale.X > 1.01f).Select(place => $"\n{place.name} is {place.localScale.X:0.0} times as large"));

    private static List<SceneObject> Windows() => [.. new[] { "UI/Dialogs/Open", "UI/Pages/Dialogs/Open" }
        .SelectMany(path => SceneObject.Find(path)?.transform.GetChildren() ?? []).Select(window => window.sceneObject).Where(window => window.isActive)];

    private static Transform? Find(string path) =>
        SceneObject.Find(path) is { isActiveInScene: true } found && IsUsable(found.transform) ? found.transform : null;

    private static bool IsUsable(Transform place) => place.sceneObject.isActiveInScene && !_spared.Contains(place.name)
        && (place.Get<IPointerClick>() != null || place.Get<IPointerUp>() != null) && place.Get<Control>() is null or { isUsable: true };

    [GeneratedRegex("^/UI/(Pages/List|Dialogs/Open)/")]
    private static partial Regex Root();

    /// <summary>One part of a store is like the others.</summary>
    [GeneratedRegex(@"(?<=GridCell)\d+")]
    private static partial Regex Cell();
}
