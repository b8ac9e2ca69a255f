public class BattleCameraControllerTest : BattleTest
{
    private BattleCameraController _rig = null!;

    [SetUp]
    public void Begin()
    {
        var rig = new SceneObject("Rig");
        new SceneObject("Camera", rig.transform) { tag = "MainCamera" }.Add<Camera>();
        _rig = rig.Add<BattleCameraController>();
        BattleCameraController.BattleStart();
    }

    [TestCase(0, 0, 60, TestName = "a single ship at the least size")]
    [TestCase(40, 0, 120, TestName = "two that lie wide apart at the greatest size")]
    public void ShowsWhatIsActive(float apart, float middle, float height)
    {
        Show(-apart, 0);
        if (apart > 0)
            Show(apart, 0);
        Run(seconds: 12);
        Assert.That(_rig.transform.position.X, Is.EqualTo(middle).Within(0.1));
        Assert.That(BattleCameraController.Camera.orthographicSize * 2, Is.EqualTo(height).Within(0.1));
    }

    /// <summary>Scripts show things of their own, and a battle goes on without them.</summary>
    [Test]
    public void WhatHasGoneDrawsThePictureNowhere()
    {
        var (hulk, shown) = (new SceneObject("Hulk"), Show(0, 0));
        (shown.target, shown.targetPosition) = (hulk, ConstBattle.InvalidVector);
        Show(0, 20);
        Run(seconds: 12);
        hulk.Destroy();
        Run(seconds: 8);
        Assert.That(_rig.transform.position.Y, Is.EqualTo(20).Within(2));
    }

    /// <summary>Above lie the ships' buttons, below the hand of cards.</summary>
    [TestCase(false, 0.05f)]
    [TestCase(true, 0.21f)]
    public void NoShipHidesBehindTheControls(bool hasHand, float coveredBelow)
    {
        BattleCameraController.SetHumanPanel(hasHand);
        var (upper, lower) = (Show(0, 36), Show(0, -36));
        Run(seconds: 20);
        var (camera, border) = (BattleCameraController.Camera, new Vector3(0, upper.borderSize, 0));
        Assert.That(camera.WorldToScreen(upper.targetPosition + border).Y / Drawing.screenSize.Y, Is.LessThan(0.93));
        Assert.That(camera.WorldToScreen(lower.targetPosition - border).Y / Drawing.screenSize.Y, Is.GreaterThan(coveredBelow - 0.001));
    }

    /// <summary>The task is written there.</summary>
    [TestCase(false, TestName = "{m}(when the battle begins)")]
    [TestCase(true, TestName = "{m}(when it changes)")]
    public void NoShipHidesBehindTheTask(bool isLater)
    {
        _rig.transform.position = new Vector3(0, 8, 0);
        var (upper, _) = (Show(0, 36), Show(0, -36));
        if (isLater)
        {
            Run(seconds: 20);
            BattleCameraController.MakeRoomForTask();
        }

        Run(seconds: 6);
        var top = BattleCameraController.Camera.WorldToScreen(upper.targetPosition + new Vector3(0, upper.borderSize, 0));
        Assert.That(top.Y / Drawing.screenSize.Y, Is.LessThan(0.881));
    }

    [Test]
    public void NoShipHidesBehindATaskThatChangesAllTheTime()
    {
        Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        BattleFramework.CreateBattleResultCondition("MineDefeat", "300");
        BattleFramework.StartEnter();
        var (upper, _) = (Show(0, 36), Show(0, -36));
        for (var i = 0; i < 20; i++)
        {
            BattleMessage.SendTaskMessageChange();
            Run(seconds: 1);
        }

        var top = BattleCameraController.Camera.WorldToScreen(upper.targetPosition + new Vector3(0, upper.borderSize, 0));
        Assert.That(top.Y / Drawing.screenSize.Y, Is.LessThan(0.881));
    }

    [Test]
    public void WhoeverComesIsSoonSeen()
    {
        Show(0, -20);
        Run(seconds: 12);
        var newcomer = Show(0, 50);
        Run(seconds: 1.5f);
        var top = BattleCameraController.Camera.WorldToScreen(newcomer.targetPosition + new Vector3(0, newcomer.borderSize - BattleCameraController.DefaultUnitBorder, 0));
        Assert.That(top.Y / Drawing.screenSize.Y, Is.LessThan(0.925));
    }

    [Test]
    public void WhoeverFellLastIsSeenAfterTheResult()
    {
        BattleUnitCreator.CreatePrefabUnit(0, "Ember_Maul", 1, 0, default, 0)!.Valid();
        var (loser, _) = (Show(0, 45), Show(0, 0));
        Run(seconds: 12);
        (loser.type, loser.validTime) = (BattleCameraFocus.FocusType.Temp, GameTime.time + 3);
        BattleCameraController.ShowSurvivors();
        Run(seconds: 2);
        Assert.That(BattleCameraController.Camera.WorldToScreen(loser.targetPosition).Y / Drawing.screenSize.Y, Is.LessThan(0.95));
    }

    [Test]
    public void ADefeatLeavesTheWinnersInThePicture()
    {
        var (loser, _) = (Show(0, -30), Show(0, 30));
        Run(seconds: 12);
        var place = _rig.transform.position;
        (loser.type, loser.validTime) = (BattleCameraFocus.FocusType.Temp, GameTime.time + 3);
        BattleCameraController.ShowSurvivors();
        Run(seconds: 4);
        Assert.That(Vector3.Distance(_rig.transform.position, place), Is.LessThan(1));
    }

    /// <summary>The last shots still land after the result.</summary>
    [Test]
    public void AWinnerWhoFallsLeavesThePictureWhereItIs()
    {
        var (ship, _) = (Cruiser(0), Cruiser(30));
        BattleCameraController.ShowSurvivors();
        Run(seconds: 15);
        var place = _rig.transform.position;
        ship.Delete();
        Run(seconds: 5);
        Assert.That(Vector3.Distance(_rig.transform.position, place), Is.LessThan(1));

        static Unit Cruiser(float x)
        {
            var ship = BattleUnitCreator.CreatePrefabUnit(0, "Ember_Maul", 1, 0, new Vector3(x, 0, 0), 0)!;
            ship.Valid();
            return ship;
        }
    }

    [TestCase(60)]
    [TestCase(-60)]
    public void TheShipsOfThePlayerComeFirst(float place)
    {
        var own = Show(0, place);
        own.isOwn = true;
        Show(0, -place);
        Run(seconds: 20);
        Assert.That(_rig.transform.position.Y, Is.EqualTo(place - MathF.CopySign(60 * 0.875f - own.borderSize, place)).Within(2));
    }

    /// <summary>The switches lie in the upper right corner, and the picture has room on the left.</summary>
    [TestCase(false)]
    [TestCase(true, TestName = "{m}(while it is shown as a newcomer)")]
    public void NoShipHidesBehindTheSwitches(bool isNew)
    {
        Screen.Resize(1080, 1920);
        _rig.MinSize = 120;
        _rig.MaxSize = 195;
        var (foe, own) = (Show(40, 60), Show(-38, -60));
        foe.borderSize = 18;
        if (isNew)
        {
            own.type = BattleCameraFocus.FocusType.Main;
            var view = new BattleCameraAnim(true);
            view.AddTarget(new BattleCameraAnimTarget { targetPosition = foe.targetPosition, borderSize = foe.borderSize, expectValidSeconds = 30 });
            view.Play();
        }

        Run(seconds: 20);
        var edge = foe.targetPosition + new Vector3(foe.borderSize - BattleCameraController.DefaultUnitBorder, 0, 0);
        Assert.That(BattleCameraController.Camera.WorldToScreen(edge).X, Is.LessThan(1080 * 0.885));
    }

    /// <summary>A fight that is nowhere near them keeps its place.</summary>
    [TestCase(40)]
    [TestCase(-40)]
    public void TheSwitchesMoveNothingThatLiesBelowThem(float x)
    {
        Screen.Resize(1080, 1920);
        _rig.MinSize = 120;
        _rig.MaxSize = 195;
        var (foe, own) = (Show(x, -60), Show(-x, 20));
        foe.borderSize = own.borderSize = 18;
        Run(seconds: 20);
        Assert.That(_rig.transform.position.X, Is.Zero.Within(0.5));
    }

    [Test]
    public void TheOpponentOfTheCommandedShipIsSeenThoughItsFriendsAreFarAway()
    {
        var main = Show(0, 0);
        main.type = BattleCameraFocus.FocusType.Main;
        main.isOwn = true;
        main.lookAt = new Vector3(0, 50, 0);
        main.lookAtBorder = 8;
        Show(0, -70).isOwn = true;
        Run(seconds: 20);
        var top = BattleCameraController.Camera.WorldToScreen(main.lookAt + new Vector3(0, main.lookAtBorder, 0));
        Assert.That(top.Y / Drawing.screenSize.Y, Is.LessThan(0.93));
    }

    /// <summary>Else the cards hide the player's ships while he watches.</summary>
    [Test]
    public void TheCardsKeepTheirRoomWhileTheCaptainPlaysThem()
    {
        var ship = Ship(0, 0, 0);
        BattleHumanMainUnitSelect.mainUnit = ship;
        BattleCameraController.SetHumanPanel(false);
        BattleInGameViewMain.BattleUpdate();
        var lower = Show(0, -36);
        Show(0, 36);
        Run(seconds: 20);
        var place = BattleCameraController.Camera.WorldToScreen(lower.targetPosition - new Vector3(0, lower.borderSize, 0));
        Assert.That(place.Y / Drawing.screenSize.Y, Is.GreaterThan(0.209));
    }

    [Test]
    public void NeverLosesTheCommandedShip()
    {
        Show(0, 0).type = BattleCameraFocus.FocusType.Main;
        for (var i = 0; i < 50; i++)
            _rig.OnTouchMove(-200, 0, 0, 0);
        Assert.That(_rig.transform.position.X, Is.EqualTo(0.65f * _rig.MaxSize).Within(0.01));
        _rig.OnTouchEnd();
        Run(seconds: 3);
        Assert.That(_rig.transform.position.X, Is.EqualTo(0).Within(6.1));
    }

    [Test]
    public void ShowsNewcomersSlowlyAndReturns()
    {
        Show(0, 0);
        Run(seconds: 1);
        Newcomer(80).Play();
        Run(seconds: 1.5f);
        Assert.That(_rig.transform.position.X, Is.EqualTo(80).Within(0.1));
        Assert.That(EngineTime.timeScale, Is.EqualTo(0.33f));
        Run(seconds: 12);
        Assert.That((_rig.transform.position.X < 6.1f, EngineTime.timeScale), Is.EqualTo((true, 1f)));
    }

    [Test]
    public void NobodyLooksForANewcomerWhoIsGone()
    {
        Show(0, 0);
        var view = Newcomer(0);
        view.targets[0] = new BattleCameraAnimTarget { target = new SceneObject("Ship"), expectValidSeconds = 3 };
        view.Play();
        view.targets[0].target!.Destroy();
        Run(seconds: 2);
        Assert.That(_rig.transform.position.X, Is.Zero);
    }

    [TestCase(60, true)]
    [TestCase(150, false)]
    public void TheCommandedShipStaysInThePictureWithNewcomersThatAreNear(float way, bool isSeen)
    {
        var main = Show(0, 0);
        main.type = BattleCameraFocus.FocusType.Main;
        Run(seconds: 1);
        var view = new BattleCameraAnim(true);
        view.AddTarget(new BattleCameraAnimTarget { targetPosition = new Vector3(0, way, 0), expectValidSeconds = 5 });
        view.Play();
        Run(seconds: 4);
        var place = BattleCameraController.Camera.WorldToScreen(default) / Drawing.screenSize.Y;
        Assert.That(place.Y is > 0 and < 1, Is.EqualTo(isSeen));
    }

    [TestCase(60)]
    [TestCase(150)]
    public void NobodyLosesSightOfHisFightForNewcomers(float way)
    {
        var main = Show(0, 0);
        main.type = BattleCameraFocus.FocusType.Main;
        main.lookAt = new Vector3(0, -40, 0);
        main.lookAtBorder = 8;
        Run(seconds: 1);
        var view = new BattleCameraAnim(true);
        view.AddTarget(new BattleCameraAnimTarget { targetPosition = new Vector3(0, way, 0), expectValidSeconds = 5 });
        view.Play();
        for (var i = 0; i < 50; i++)
        {
            Run(seconds: 0.1f);
            var (ship, foe) = (BattleCameraController.Camera.WorldToScreen(default), BattleCameraController.Camera.WorldToScreen(main.lookAt));
            Assert.That((ship.Y < Drawing.screenSize.Y, foe.Y > 0), Is.EqualTo((true, true)));
        }
    }

    [TestCase(true)]
    [TestCase(false)]
    public void AnEnemyWhoFightsAnyShipOfThePlayerIsShown(bool fights)
    {
        var (main, other, foe) = (Cruiser(0, 0), Cruiser(0, 30), Cruiser(1, 70));
        BattleHumanMainUnitSelect.mainUnit = main;
        foe.SetMainTarget(fights ? other : null);
        var sight = new BattleCameraFocusCtrl(foe);
        sight.Update();
        Assert.That(sight.focus!.active, Is.EqualTo(fights));

        static Unit Cruiser(int side, float x)
        {
            var ship = BattleUnitCreator.CreatePrefabUnit(side, "Ember_Maul", 1, 0, new Vector3(x, 0, 0), 0)!;
            ship.Valid();
            return ship;
        }
    }

    /// <summary>Only a turn of the wheel the other way ends it early.</summary>
    [TestCase(false, 150)]
    [TestCase(true, 60)]
    public void TheViewThatThePlayerChoseStaysWhileHeFights(bool isTakenBack, float height)
    {
        Show(0, 0).type = BattleCameraFocus.FocusType.Main;
        _rig.OnZoomLevelDown();
        Run(seconds: 10);
        Newcomer(80).Play();
        if (isTakenBack)
            _rig.OnZoomLevelUp();
        Run(seconds: 10);
        Assert.That(BattleCameraController.Camera.orthographicSize * 2, Is.EqualTo(height).Within(20));
        Run(seconds: 30);
        Assert.That(BattleCameraController.Camera.orthographicSize * 2, Is.EqualTo(60).Within(0.1));
    }

    [Test]
    public void NewcomersAreSeenFromAsFarAsIsAskedFor()
    {
        Show(0, 0);
        var view = new BattleCameraAnim(false, minSize: 90);
        foreach (var x in new[] { -10, 10 })
            view.AddTarget(new BattleCameraAnimTarget { targetPosition = new Vector3(x, 0, 0), expectValidSeconds = 3 });
        view.Play();
        Run(seconds: 2);
        Assert.That(BattleCameraController.Camera.orthographicSize * 2, Is.EqualTo(90).Within(0.1));
    }

    [Test]
    public void SlowMotionSurvivesAClearedStack()
    {
        Newcomer(80).Play();
        Run(seconds: 0.5f);
        VaelTimeScaleManager.Clear();
        BattleCameraController.Clear();
        Newcomer(-80).Play();
        Run(seconds: 0.5f);
        Assert.That(EngineTime.timeScale, Is.EqualTo(0.33f));
    }

    [Test]
    public void SlowMotionEndsThoughTheBattleDoesWhileThePlayerLooksAround()
    {
        Show(0, 0);
        _rig.OnTouchBegin(0, 0);
        BattleCameraController.Clear();
        _rig.OnTouchMove(50, 0, 0, 0);
        _rig.OnTouchEnd();
        Run(seconds: 1);
        Assert.That(EngineTime.timeScale, Is.EqualTo(1f));
    }

    /// <summary>The ship wears a mark meanwhile.</summary>
    [Test]
    public void LookingAroundEndsThoughAnotherWindowTookTheFinger()
    {
        var listener = Add<Listener>();
        InputQueue.Touch(1, TouchPhase.Began, Screen.size / 2);
        RunFrames(2);
        InputQueue.ReleaseAll();
        Run(seconds: 4);
        Assert.That(listener.heard, Is.EqualTo(new[] { BattleCameraController.Message_ManualModeTouchBegin, BattleCameraController.Message_ManualModeTouchEnd }));
    }

    private sealed class Listener : VaelView
    {
        public readonly List<string> heard = [];

        public override void Awake() =>
            RegisterNsMultiMessage(BattleMessage.NS, [BattleCameraController.Message_ManualModeTouchBegin, BattleCameraController.Message_ManualModeTouchEnd]);

        public override void OnMessage(IVaelMessage message) => heard.Add(message.name);
    }

    private static BattleCameraAnim Newcomer(float x)
    {
        var view = new BattleCameraAnim(false, slowDown: true);
        view.AddTarget(new BattleCameraAnimTarget { targetPosition = new Vector3(x, 0, 0), expectValidSeconds = 1 });
        return view;
    }

    private static BattleCameraFocus Show(float x, float y)
    {
        var focus = BattleCameraController.RegisterNormalFocus();
        focus.targetPosition = new Vector3(x, y, 0);
        focus.active = true;
        return focus;
    }
}
