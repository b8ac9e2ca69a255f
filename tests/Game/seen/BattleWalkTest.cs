using System.Text;
using System.Xml.Linq;

/// <summary>A walk that leads into battles: looks at them, touches what is on the screen, and ends them as it likes.</summary>
public abstract class BattleWalkTest : WalkTest
{
    private BattleText _battle = null!;
    private Vector2 _finger;

    [SetUp]
    public void BeginToWatch()
    {
        _battle = new BattleText();
        GameUIGuide.Create();

        // Each captain has one line for each occasion.
        var words = XDocument.Parse(Resources.Load<TextAsset>("Data/Lang/English/HeroWord")!.text);
        foreach (var occasion in words.Root!.Elements())
        {
            occasion.SetAttributeValue("prob", null);
            occasion.Elements().GroupBy(line => (string?)line.Attribute("char")).SelectMany(lines => lines.Skip(1)).ToList().ForEach(line => line.Remove());
        }

        Assert.That(InfoHeroWordLang.Load(new TextAsset(Encoding.UTF8.GetBytes($"{words}"))));
    }

    /// <summary>From the page of a mission. Close moments of one seed are the same on each machine; later the smallest difference has grown.</summary>
    protected static void Start(int seed)
    {
        BattleFramework.seed = seed;
        Assert.That(Touch("Start"));
    }

    /// <summary>A battle that nobody has paid for.</summary>
    protected void Fight(int mission, string title, params string[] kinds)
    {
        Leave();
        BattleFramework.seed = mission;
        Scenes.Load("ZTBattle");
        RunFrames();
        VaelLuaClient.instance.lua!.Run($$"""fight = StartCoroutine(function() Battle.Fight(InfoMission.Get("", {{mission}}), {1, 2, 3}) end)""", "test");
        Look(title, after: 4, kinds);
    }

    protected static void Leave()
    {
        VaelLuaClient.instance.lua!.Run("if fight then StopCoroutine(fight) end", "test");
        if (!GameState.isInBattle)
            return;
        BattleFramework.BattleStop((int)BattleResult.Quit);
        BattleFramework.BattleQuit((int)BattleResult.Quit, false);
    }

    /// <summary>All large ships of a side are sunk at once.</summary>
    protected static void Sink(int side) => UnitManager.GetLargeUnits(side).ToList().ForEach(ship => ship.SelfDestory());

    /// <summary>Whoever else may come is sunk, too.</summary>
    protected void Win(string title)
    {
        for (var seconds = 20; seconds > 0 && !BattleResultWindow.isOpen; seconds--)
        {
            Sink(side: 1);
            Pass(seconds: 1);
        }

        ReadResult(title);
    }

    /// <summary>Lets battle time pass, and tells what has changed.</summary>
    /// <param name="after">Seconds.</param>
    /// <param name="kinds">Parts of the screen, as <see cref="BattleText"/> calls them; all without any.</param>
    protected void Look(string title, float after, params string[] kinds)
    {
        for (var tenths = (int)MathF.Round(after * 10); tenths > 0; tenths--)
        {
            Pass(0.1f);
            _battle.Watch();
        }

        Write(title, _battle.Tell(kinds.Length == 0 ? [] : ["Own", "Others", "Craft", .. kinds]));
    }

    /// <summary>Ends the text with the shots, lights and numbers of all its battles: when each is there first is up to chance.</summary>
    protected void ExpectBattles(string name)
    {
        Write("Shots, lights and numbers", _battle.TellLights());
        Expect(name);
    }

    /// <summary>What a touch has opened, which closes again.</summary>
    protected void Show(string title, params string[] kinds)
    {
        Pass(0.4f);
        Write(title, _battle.Tell(["Window", "Message", "Note", .. kinds]));
        CloseWindow();
        Pass(0.2f);
    }

    /// <summary>The window that is open.</summary>
    protected void Read(string title) => Write(title, SeenText.Of([OpenWindow()!]));

    /// <summary>How the battle has ended, with the player's ships behind it, and where he goes from there.</summary>
    protected void ReadResult(string title, string button = "Go")
    {
        Pass(seconds: 2);
        var ships = SceneObject.FindOne<BattleStage>()!.ships.Where(ship => ship.sceneObject.isActive)
            .Select(ship => SeenText.Describe(ship) + (ship.Get<PassingShip>() is { isTowed: true } ? " on a line" : ""));
        var text = $"{SeenText.Of([OpenWindow()!])}Behind: {string.Join(", ", ships)}\n";
        Assert.That(Touch(button));
        Write(title, $"{text}{button} > {LobbyPageManager.CurPage!.name} {OpenWindow()?.name}".TrimEnd() + "\n");
    }

    protected static void CloseWindow() => VaelModalDialogManager.instance!.ExitAll(enableExitCallback: true, showAnim: false);

    /// <summary>Something that lies around a battle.</summary>
    protected static Transform Find(string path) => SceneObject.Find("UI/Pages/Battle/Column/" + path)!.transform;

    protected void Tap(Transform what)
    {
        Drag(what, up: 0);
        LetGo();
    }

    protected void Drag(Transform what, float up) => Drag(what.ToPixel(), what.ToPixel() + new Vector2(0, up));

    protected void Drag(Vector2 from, Vector2 to)
    {
        InputQueue.Touch(1, TouchPhase.Began, from);
        RunFrames();
        for (var step = 1; step <= 4 && from != to; step++)
        {
            InputQueue.Touch(1, TouchPhase.Moved, Vector2.Lerp(from, to, step / 4f));
            RunFrames();
        }

        _finger = to;
    }

    protected void LetGo()
    {
        InputQueue.Touch(1, TouchPhase.Ended, _finger);
        RunFrames();
    }
}
