using System.Text;

public class BattleUnitViewTest : BattleTest
{
    [SetUp]
    public void OpenTheScreen()
    {
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>().orthographicSize = 50;
        SceneObject.Find("Camera")!.Add<BattleCameraController>();
        Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
    }

    /// <summary>The object of a ship that has left comes back as another one.</summary>
    [Test]
    public void AShipThatComesBackHasItsBarAndItsPlaceInThePicture()
    {
        var bars = BattleInGameUIManager.instance!.rootHpBarPanel;
        var ship = Ship(0, 0, 0, "Outrider");
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
        Assert.That(bars.childCount, Is.EqualTo(1));

        ship.Disapper("");
        ((BattleUnitInGameViewCtrl)ship.viewCtrl!).OnUnitLeave();
        RunFrames();
        Assert.That(bars.childCount, Is.EqualTo(0), "only those of the fallen burst");
        Run(seconds: 8);
        var again = Ship(0, 0, 0, "Outrider");
        Assert.That(again, Is.SameAs(ship), "from the pool");
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(again);
        Assert.That(bars.childCount, Is.EqualTo(1));
    }

    /// <summary>Its end is still seen.</summary>
    [Test]
    public void ThePictureStaysForAMomentWhereAShipWasLost()
    {
        var camera = BattleCameraController.Camera.transform;
        BattleCameraController.BattleStart();
        var ships = new[] { -30, 30 }.Select(x => BattleUnitCreator.CreatePrefabUnit(0, "Ember_Scout", 1, 0, new Vector3(x, 0, 0), 0)!).ToArray();
        foreach (var ship in ships)
            BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
        Run(seconds: 10);
        var before = camera.position.X;
        UnitManager.onUnitLeave = static ship => ((BattleUnitInGameViewCtrl)ship.viewCtrl!).OnUnitLeave();
        ships[1].SelfDestory();
        Run(seconds: 2.5f);
        Assert.That(camera.position.X, Is.EqualTo(before).Within(1));
        Run(seconds: 10);
        Assert.That(camera.position.X, Is.LessThan(before - 10));
    }

    [Test]
    public void DevelopersSeeWhoMadeAnEffect()
    {
        var ship = Ship(1, 0, 0, "Outrider");
        var mark = ship.model!.PlayEffect("SkillPrepare")!.sceneObject.Add<EffectDebug>();
        Run(seconds: 1.1f);
        Assert.That(mark.unitName, Does.StartWith($"{ship.name}@1"));
    }

    [Test]
    public void ASignOverAShipGoesWithWhatItStandsFor()
    {
        var ship = ShownShip(0, 0);
        var signs = BattleInGameUIManager.instance!.rootHpBarPanel.sceneObject.GetAllBelow<BattleUIHpBar>().Single().buffs.icons;
        Give<BuffForShow>(ship, duration: 1);
        Run(seconds: 0.5f);
        Assert.That(signs.Count(sign => sign.sceneObject.isActive), Is.EqualTo(1));
        Run(seconds: 1);
        Assert.That(signs.Count(sign => sign.sceneObject.isActive), Is.Zero);
    }

    [Test]
    public void OneCaptainOfEachSideSpeaksAtATime()
    {
        InfoHeroWordLang.Load(new TextAsset("""<HeroWordLang> <Item name="Echo" showDuration="2"> <d>Here!</d> </Item> </HeroWordLang>"""u8.ToArray()));
        var ships = new[] { ShownShip(1, 0), ShownShip(1, 10), ShownShip(0, 20) };
        foreach (var ship in ships)
            ship.viewCtrl!.HeroWord("Echo");
        Assert.That(Spoken(), Is.EqualTo(2), "one on each side");
        Run(seconds: 3);
        Assert.That(Spoken(), Is.Zero);
        ships[1].viewCtrl!.HeroWord("Echo");
        Assert.That(Spoken(), Is.EqualTo(1), "whoever had to be silent speaks now");

        static int Spoken() =>
            new[] { BattleInGameUIManager.instance!.ownWords, BattleInGameUIManager.instance.otherWords }.Count(w => w.showing);
    }

    /// <summary>After two seconds it is his turn.</summary>
    [TestCase(1, false)]
    [TestCase(3, true)]
    public void WhoeverWaitsForHisTurnSpeaksUnlessItIsTooLate(int patience, bool isHeard)
    {
        InfoHeroWordLang.Load(new TextAsset(Encoding.UTF8.GetBytes($"""
            <HeroWordLang>
              <Item name="First" showDuration="2"> <d>Here!</d> </Item>
              <Item name="Next" showDuration="{4 - patience}" mode="Queue" queueTimeout="{patience}"> <d>There!</d> </Item>
            </HeroWordLang>
            """)));
        ShownShip(0, 0).viewCtrl!.HeroWord("First");
        ShownShip(0, 10).viewCtrl!.HeroWord("Next");
        Run(seconds: 2.2f);
        var words = BattleInGameUIManager.instance!.ownWords;
        Assert.That((words.showing, words.textWord.text), Is.EqualTo((isHeard, isHeard ? "There!" : "Here!")));
    }

    [TestCase(BattleResult.Win, true, false)]
    [TestCase(BattleResult.Lose, false, true)]
    [TestCase(BattleResult.Quit, false, false)]
    public void OnlyTheWinnersHaveTheLastWord(BattleResult result, bool isOwn, bool isOther)
    {
        InfoHeroWordLang.Load(new TextAsset("""<HeroWordLang> <Item name="BattleWin"> <d>Won!</d> </Item> </HeroWordLang>"""u8.ToArray()));
        for (var side = 0; side < 2; side++)
            BattleUnitInGameViewCtrl.CreateInGameViewCtrl(BattleUnitCreator.CreatePrefabUnit(side, "Ember_Scout", 1, 0, new Vector3(side * 30 - 15, 0, 0), 0)!);
        Run(seconds: 3);
        BattleInGameViewMain.BattleStop((int)result);
        var screen = BattleInGameUIManager.instance!;
        Assert.That((screen.ownWords.showing, screen.otherWords.showing), Is.EqualTo((isOwn, isOther)));
    }

    [Test]
    public void AScriptMakesACaptainSpeakWithAPlainMessage()
    {
        InfoHeroWordLang.Load(new TextAsset("""<HeroWordLang> <Item name="Echo"> <d>Here!</d> </Item> </HeroWordLang>"""u8.ToArray()));
        var word = new BattleHeroWordMessage { wordName = "Echo", unit = ShownShip(0, 0) };
        VaelFacade.instance.SendNsMessageCommand(Const.VaelMessageNamepace_Battle_1, BattleHeroWordMessage.MessageName, word);
        Assert.That(BattleInGameUIManager.instance!.ownWords.showing);
    }

    /// <summary>The next captain may speak before the word is read.</summary>
    [TestCase(0, true)]
    [TestCase(100, false)]
    public void NothingIsWrittenWhereCaptainsSpeak(float above, bool isTaken)
    {
        var line = BattleInGameUIManager.instance!.ownWords.box.GetWorldArea().center;
        var place = BattleCameraController.Camera.ScreenToWorld(new Vector3(Drawing.screenSize.X / 2, line.Y + above, 0));
        Assert.That(UnitAIActionIndicator_SelfMark.isCovered(place.Flat(), Vector2.One), Is.EqualTo(isTaken));
    }

    [TestCase(0.35f, false)]
    [TestCase(0.25f, true)]
    public void AShipWhoseHullGivesWayCallsForHelp(float left, bool calls)
    {
        var ship = ShownShip(0, 0);
        Run(seconds: 2);
        ship.curHp = (int)(ship.hp * left);
        Run(seconds: 4);
        var bar = BattleInGameUIManager.instance!.rootHpBarPanel.sceneObject.GetAllBelow<BattleUIHpBar>().Single();
        Assert.That((bar.alarm.isActive, bar.hull.Get<CanvasGroup>()!.alpha), Is.EqualTo((calls, calls ? 1f : 0.75f)), "long after the last hit");
        bar.SetSpecialHpColor(Color.white);
        Assert.That(bar.hull.now.color, Is.EqualTo(calls ? BattleUIHpBar.alarmColor : Color.white), "also when the player takes command");
        ship.curHp = ship.hp;
        RunFrames();
        Assert.That(bar.hull.now.color, Is.EqualTo(Color.white), "a repaired ship has its own colour again");
    }

    /// <summary>Wherever it flies.</summary>
    [TestCase(0)]
    [TestCase(90)]
    [TestCase(180)]
    public void TheBarsOfAnOwnShipLieBelowItAndItsSignsAbove(float angle)
    {
        var ship = ShownShip(0, 0);
        ship.MoveCtrlRotateZ(angle);
        Run(seconds: 0.1f);
        var bar = BattleInGameUIManager.instance!.rootHpBarPanel.sceneObject.GetAllBelow<BattleUIHpBar>().Single();
        var at = BattleCameraController.Camera.WorldToScreen(ship.position);
        Assert.That(bar.transform.position.X, Is.EqualTo(at.X).Within(1));
        Assert.That((bar.transform.position.Y < at.Y, bar.buffs.transform.position.Y > at.Y), Is.EqualTo((true, true)));
    }

    /// <summary>Two in one line would look like one.</summary>
    [TestCase(2, true)]
    [TestCase(60, false)]
    public void BarsThatWouldMeetLieOneAboveTheOther(float apart, bool isMoved)
    {
        ShownShip(0, 0);
        ShownShip(0, apart);
        Run(seconds: 1);
        var bars = BattleInGameUIManager.instance!.rootHpBarPanel.sceneObject.GetAllBelow<BattleUIHpBar>();
        Assert.That(Math.Abs(bars[0].transform.position.Y - bars[1].transform.position.Y) > 10, Is.EqualTo(isMoved));
    }

    [TestCase("Wasp", true, true)]
    [TestCase("Wasp", false, false)]
    [TestCase("Target", true, false)]
    public void ACaptainSaysWhyTheHullSuffersUnderItsShield(string attacker, bool isShielded, bool isSaid)
    {
        InfoHeroWordLang.Load(new TextAsset("""<HeroWordLang> <Item name="CraftBeneathShield"> <d>Beneath!</d> </Item> </HeroWordLang>"""u8.ToArray()));
        GivenShip("Guard", hull: 1000, """<Info shield="true" showHpBar="true" />""",
            engine: """class="MiddleUnitMainCtrl,LargeUnitEffectCtrl" """, attributes: """shieldHp="300" """);
        GivenShip("Wasp", hull: 10, type: UnitType.Small);
        var (ship, enemy) = (Ship(0, 0, 0, "Guard"), Ship(1, 0, 5, attacker));
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
        if (isShielded)
            ship.shield!.Open();

        var (pick, info) = (new TargetPick(), new AttackInfo(null) { attack = 20, damageType = DamageType.Kinetic });
        info.CalcF();
        pick.From(ship, enemy.position.Flat());
        pick.ToUnit();
        ship.TakeDamage(new Hit(enemy, pick, enemy.position, info, null) { damage = 20 });
        Assert.That(BattleInGameUIManager.instance!.ownWords.showing, Is.EqualTo(isSaid));
    }

    private static Unit ShownShip(int side, float x)
    {
        var ship = Ship(side, x, 0, "Outrider");
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
        return ship;
    }
}
