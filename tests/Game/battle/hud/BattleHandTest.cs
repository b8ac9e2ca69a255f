using System.Globalization;

/// <summary>A real hand of a real ship, in the real screen, and a finger.</summary>
public class BattleHandTest : BattleTest
{
    private AssembleUnit _ship = null!;
    private BattleCardPlayer _player = null!;

    private static List<BattleCardPanel> panels => BattleCardPlayPanel.instance!.rootCard.sceneObject.GetAllBelow<BattleCardPanel>();

    private static List<BattleUnitIconPanel> chosen => BattleCardPlayPanel.instance!.GetAbove<BattleScreen>()!.sceneObject.GetAllBelow<BattleUnitIconPanel>();

    [SetUp]
    public void Begin()
    {
        ConstCommon.Init();
        GameLoader.LoadTexts("English");
        var rig = new SceneObject("Rig");
        new SceneObject("Camera", rig.transform) { tag = "MainCamera" }.Add<Camera>().orthographicSize = 50;
        rig.Add<BattleCameraController>();
        var screen = Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy();
        var battle = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(screen.transform);
        _ship = GiveShip(0);

        // Hit: its repair card can be played, too.
        _ship.curHp--;
        BattleHumanMainUnitSelect.mainUnit = _ship;
        battle.Get<BattleBasicControlMainPanel>()!.Show();
        Run(seconds: 3);
    }

    [Test]
    public void ACardIsPlayedWhenItIsDroppedHighEnough()
    {
        var panel = panels.Find(p => p.card.isPlayable)!;
        var (card, points) = (panel.card, _ship.cardPoint);
        Drag(panel, up: 60);
        Assert.That((_ship.cardPoint, card.isInHand, panels.Contains(panel)), Is.EqualTo((points, true, true)), "too low: it goes back");
        Drag(panel, up: 400);
        Assert.That(card.isInHand, Is.False);
        var goal = BattleCameraController.Camera.WorldToScreen(_ship.position).Flat();
        Assert.That(Vector2.Distance(panel.transform.position.Flat(), goal), Is.LessThan(5), "a played card flies to its ship");
        Assert.That(_ship.cardPoint, Is.EqualTo(points - card.pointCost).Within(0.9f), "some points come back meanwhile");
    }

    [TestCase(true)]
    [TestCase(false, TestName = "Beside a captain who plays, too")]
    public void CardsOfThePlayerCount(bool isAlone)
    {
        _player.SetHumanCtrl(isAlone);
        Drag(panels.Find(p => p.card.isPlayable)!, up: 400);
        Assert.That(Battle.statistics.cardsPlayed, Is.EqualTo(1));
        Assert.That(_player.GetHandCardList().Find(card => card.isPlayable)?.Play(), Is.Not.False);
        Assert.That(Battle.statistics.cardsPlayed, Is.EqualTo(1), "that was a captain");
    }

    [Test]
    public void ADarkCardSaysWhyAndStaysInTheHand()
    {
        _ship.ForbidSkill(null, default, 5);
        Run(seconds: 0.5f);
        var panel = panels.Find(p => !p.card.skill.forbidAvoid)!;
        var place = panel.transform.position;
        Assert.That(panel.textWhy.text, Is.EqualTo("The cards of Maul are jammed"));
        Drag(panel, up: 400);
        Assert.That((Vector3.Distance(panel.transform.position, place) < 1, panel.card.isInHand), Is.EqualTo((true, true)));
    }

    [TestCase(true)]
    [TestCase(false, TestName = "So does another window")]
    public void EscapeSendsAHeldCardBack(bool isKey)
    {
        var panel = panels.Find(p => p.card.isPlayable)!;
        InputQueue.Touch(1, TouchPhase.Began, panel.transform.ToPixel());
        RunFrames();
        InputQueue.Touch(1, TouchPhase.Moved, Screen.size * new Vector2(0.5f, 0.6f));
        RunFrames();
        Assert.That(BattleCardPlayPanel.instance!.dragged, Is.EqualTo(panel));
        if (isKey)
            InputQueue.Press(Key.Escape, true);
        else
            InputQueue.ReleaseAll();
        RunFrames();
        Assert.That((BattleCardPlayPanel.instance.dragged == null, panel.card.isInHand), Is.EqualTo((true, true)));
    }

    [TestCase(false, TestName = "A card that cannot be played any more returns")]
    [TestCase(true, TestName = "A card that is held while the battle pauses returns")]
    public void ACardReturns(bool pauses)
    {
        var panel = panels.Find(p => p.card.isPlayable)!;
        var (place, points) = (panel.transform.position, _ship.cardPoint);
        Press(panel);
        if (pauses)
            VaelPauseManager.Pause();
        else
            panel.card.manualDisable = true;
        panel.OnDrag(At(place, 400));
        RunFrames();
        panel.OnPointerUp(At(place, 400));
        Run(seconds: 1);
        Assert.That((Vector3.Distance(panel.transform.position, place) < 1, _ship.cardPoint, BattleCardPlayPanel.instance!.dragged == null), Is.EqualTo((true, points, true)));
    }

    /// <summary>Something far away is shown to him.</summary>
    [Test]
    public void WhoeverTakesACardSeesHisShipsAgain()
    {
        BattleCameraController.BattleStart();
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(_ship);
        Run(seconds: 2);
        var camera = BattleCameraController.Camera.transform;
        var home = camera.position;
        var view = new BattleCameraAnim(true);
        view.AddTarget(new BattleCameraAnimTarget { targetPosition = new Vector3(0, 300, 0), expectValidSeconds = 9 });
        BattleCameraController.AddCameraAnim(view);
        Run(seconds: 3);
        Assert.That(Vector3.Distance(camera.position, home), Is.GreaterThan(100));
        var card = panels.Find(p => p.card.isPlayable)!;
        Press(card);
        card.OnDrag(At(card.transform.position, 400));
        Run(seconds: 3);
        Assert.That(Vector3.Distance(camera.position, home), Is.LessThan(20));
    }

    [Test]
    public void TheFingerThatHeldACardNeverMovesThePicture()
    {
        var panel = panels.Find(p => p.card.isPlayable)!;
        BattleCameraController.BattleStart();
        var (field, hand) = (Screen.size * new Vector2(0.5f, 0.6f), panel.transform.ToPixel());
        Touch(TouchPhase.Began, field);
        Touch(TouchPhase.Ended, field);
        Run(seconds: 6);

        Touch(TouchPhase.Began, hand);
        Touch(TouchPhase.Moved, field);
        Assert.That(BattleCardPlayPanel.instance!.dragged, Is.EqualTo(panel));
        panel.card.manualDisable = true;
        Run(seconds: 0.5f);
        var view = BattleCameraController.Camera.transform.position;
        Touch(TouchPhase.Moved, field + new Vector2(0, 100));
        Touch(TouchPhase.Moved, field + new Vector2(0, 200));
        Assert.That(Vector3.Distance(BattleCameraController.Camera.transform.position, view), Is.LessThan(1));

        static void Touch(TouchPhase phase, Vector2 place)
        {
            InputQueue.Touch(1, phase, place);
            RunFrames();
        }
    }

    [Test]
    public void NothingIsExplainedBeforeACardIsTouched()
    {
        var (controls, box) = (BattleCardPlayPanel.instance!.GetAbove<BattleBasicControlMainPanel>()!, BattleCardPlayPanel.instance.canvasCardDesc);
        controls.Hide();
        Run(seconds: 1);
        controls.Show();
        for (var frame = 0; frame < 20; frame++)
        {
            RunFrames();
            Assert.That(box.isActiveAndEnabled && box.alpha > 0, Is.False);
        }

        Run(seconds: 2);
        Press(panels.Find(p => p.card.isPlayable)!);
        RunFrames(2);
        Assert.That(box.isActiveAndEnabled && box.alpha > 0);
    }

    /// <summary>"Target:" at the end of a line, and the target in the next one.</summary>
    [Test]
    public void NoValueOfACardIsTornApart()
    {
        var words = BattleCardPlayPanel.instance!.textCardDesc;
        words.size = 52;
        BattleCardPlayPanel.ShowCardDesc(panels[0]);
        foreach (var row in words.text.Split('\n').Where(row => row.Contains("     ")))
        {
            words.text = row;
            Assert.That(words.preferredWidth, Is.LessThanOrEqualTo(words.rect!.size.X), row);
        }
    }

    /// <summary>Three ships side by side, hull by hull.</summary>
    [TestCase(-1)]
    [TestCase(0)]
    [TestCase(1)]
    public void ACardIsShownAtItsOwnShipNotAtTheNextOne(int place)
    {
        var ships = new[] { GiveShip(-24), _ship, GiveShip(24) };
        var own = ships[place + 1];
        var card = own.position.Flat() + BattleCardPopShowManager.instance!.FindPlace(own);
        foreach (var other in ships)
            if (other != own)
                Assert.That(Vector2.Distance(card, other.position.Flat()), Is.GreaterThan(Vector2.Distance(card, own.position.Flat())));
        Assert.That(Physics2D.OverlapCircle(card, 3, LayerManager.ALL_UNIT_HUGE_LAYER_MASH) == null, "on a hull");
    }

    [Test]
    public void TheSignOfALentCardPointsAtWhoeverActs()
    {
        var (holder, lender) = (_player, GiveShip(40, "Ember_Kolm"));
        var card = new BattleCard(lender.skillList.Get("SternVolley")!, holder, isFriendCard: true);
        var sign = Resources.Load<SceneObject>("GUI/Prefab/BattleCardPopShowPanel")!.Copy(BattleCardPopShowManager.instance!.transform).Get<BattleCardPopShowPanel>()!;
        sign.Show(card, _ship, new Vector2(-15, 5), static _ => { });
        RunFrames(2);
        var line = sign.link.rect!;
        var end = Vector2.Transform(line.rectangle.center with { X = line.rectangle.max.X }, line.localToWorld);
        Assert.That(Vector2.Distance(end, BattleCameraController.Camera.WorldToScreen(lender.position).Flat()), Is.LessThan(5));
    }

    [Test]
    public void ThePlayedCardCountsToTheMomentWhenItActs()
    {
        var card = new BattleCard(GiveShip(40, "Ember_Kolm").skillList.Get("BurnTheBarrels")!, _player, isFriendCard: true);
        var sign = Resources.Load<SceneObject>("GUI/Prefab/BattleCardPopShowPanel")!.Copy(BattleCardPopShowManager.instance!.transform).Get<BattleCardPopShowPanel>()!;
        sign.Show(card, _ship, default, static _ => { });
        Run(card.skill.prepareTime - 0.45f);
        Assert.That(sign.textPrepare.text, Is.EqualTo("0.5"));
        Run(seconds: 0.5f);
        Assert.That(sign.panelPrepare.isActive, Is.False);
    }

    /// <summary>The number glides, and is there a sixth of a second after the light.</summary>
    [TestCase(1)]
    [TestCase(2)]
    public void ACardThatLightsUpCostsNoMoreThanThePlayerReads(float speed)
    {
        EngineTime.timeScale = speed;
        _ship.cardPoint = 0;
        Run(seconds: 1);
        var dark = panels.FindAll(card => !card.partical.isActive);
        Assert.That(dark, Is.Not.Empty);
        for (var frames = 0; frames < 3000 && dark.Count > 0; frames++)
        {
            RunFrames();
            if (dark.Find(card => card.partical.isActive) is not { } lit)
                continue;
            RunFrames(10);
            var points = BattleCardPlayPanel.instance!.textEnergy.text.Split('<')[0];
            Assert.That(int.Parse(points, CultureInfo.InvariantCulture), Is.GreaterThanOrEqualTo(lit.card.pointCost));
            dark.Remove(lit);
        }

        Assert.That(dark, Is.Empty);
    }

    /// <summary>As captains do who play by themselves.</summary>
    [Test]
    public void ACardThatIsPlayedAsSoonAsItIsDrawnIsNotShown()
    {
        var card = panels.Find(p => p.card.isPlayable)!.card;
        card.Play();
        Run(card.skill.cooldown + 20);
        _ship.cardPoint = _ship.cardPointMaxBuffed;
        Assert.That(_player.PlayCard(card.name), Is.True);
        Run(seconds: 1);
        Assert.That(panels.Select(p => p.card), Is.EquivalentTo(_player.GetHandCardList()));
    }

    [Test]
    public void TheCardsToComeCanBeLookedAt()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        _player.EnableManualDrawMode(true);
        var hand = panels.Find(p => p.card.isPlayable)!.card;
        Assert.That(hand.Play(), Is.True);
        BattleCardPlayPanel.instance!.buttonWaitCards.OnPointerClick(new PointerEvent());
        var shown = SceneObject.Find("MessageBoxBattleCardShowPanel")!.GetAllBelow<BattleCardPanel>();
        Assert.That(shown.Select(p => p.card), Does.Contain(hand));
        Run(seconds: 1);
        Drag(shown[0], up: 400);
        Assert.That(SceneObject.Find("MessageBoxBattleCardShowPanel")!.GetAllBelow<BattleCardPanel>(), Is.EqualTo(shown), "not to be played");

        var window = SceneObject.Find("MessageBoxBattleCardShowPanel")!;
        var box = window.Get<MsgBoxBattleCardShowPanel>()!.box;
        var size = box.size;
        window.Get<VaelModalDialog>()!.Exit(ModalDialogExitCode.Close);
        Run(seconds: 1);
        BattleCardPlayPanel.instance.buttonWaitCards.OnPointerClick(new PointerEvent());
        Assert.That((window.GetAllBelow<BattleCardPanel>().Count, box.size), Is.EqualTo((shown.Count, size)), "the second time, too");
    }

    [Test]
    public void ABetterEffectTakesThePlaceOfTheOldOne()
    {
        var (skill, before) = (_ship.skillList.skills[0], Shown());
        foreach (var level in new[] { 1, 9 })
        {
            skill.level = level;
            Assert.That(Buff.CreateAndAdd2(_ship, skill, nameof(BuffForShow), "Shown", BuffGetMode.Normal, 5), Is.Not.Null);
            RunFrames(2);
            Assert.That(Shown(), Is.EqualTo(before + 1));
        }
        Run(seconds: 6);
        Assert.That(Shown(), Is.EqualTo(before));

        static int Shown() => SceneObject.Find("BattleScreen")!.GetAllBelow<UIBattleBuffIconGridPanel>().Count;
    }

    [Test]
    public void TheHandFollowsTheCommandedShip()
    {
        var other = GiveShip(40);
        BattleHumanMainUnitSelect.mainUnit = other;
        Run(seconds: 0.1f);

        // The last one draws on while the hand sinks.
        _ship.aiLogic.cardPlayer!.ManualClearHoldCards();
        _ship.aiLogic.cardPlayer!.Update();
        Run(seconds: 3);
        Assert.That(panels.Select(p => p.card.skill.unit).Distinct(), Is.EqualTo(new[] { other }));
    }

    /// <summary>Whichever of them ends first.</summary>
    [Test]
    public void TheSignsOfTheCommandedShipGoOneByOne()
    {
        var (before, signs) = (Signs(), new List<int>());
        foreach (var (name, duration) in new[] { ("Long", 3), ("Short", 1) })
            Buff.CreateAndAdd2(_ship, null, nameof(BuffForShow), name, BuffGetMode.Normal, duration);
        for (var i = 0; i < 3; i++)
        {
            Run(seconds: i == 0 ? 0.5f : 1.5f);
            signs.Add(Signs() - before);
        }

        Assert.That(signs, Is.EqualTo(new[] { 2, 1, 0 }));

        static int Signs() => SceneObject.FindOne<UIBattleBuffIconListPanel>()!.GetAllBelow<UIBattleBuffIconGridPanel>().Count;
    }

    [Test]
    public void WhoeverReachesForACardAsHisShipIsLostFindsNone()
    {
        var other = GiveShip(40);
        UnitManager.onUnitLeave = BattleInGameViewMain.OnUnitLeave;
        _ship.curHp = 0;
        Run(seconds: 0.5f);
        Assert.That((BattleHumanMainUnitSelect.mainUnit, panels.Count), Is.EqualTo((other, 0)));
        Run(seconds: 1.5f);
        Assert.That(panels.Select(p => p.card), Is.EquivalentTo(other.aiLogic.cardPlayer!.GetHandCardList()));
    }

    /// <summary>The ring lies there while the player looks around.</summary>
    [TestCase(0, true, TestName = "A touch on a ship commands it")]
    [TestCase(60, false, TestName = "A drag that begins on a ship only moves the picture")]
    public void AShipOnTheFieldCanBeTouched(float drag, bool isCommanded)
    {
        var other = GiveShip(24);
        Run(seconds: 3);
        var camera = BattleCameraController.instance!;
        var place = BattleCameraController.Camera.WorldToScreen(other.position);
        camera.OnTouchBegin(place.X, place.Y);
        if (drag > 0)
            camera.OnTouchMove(drag, 0, place.X + drag, place.Y);
        camera.OnTouchEnd();
        Assert.That(BattleHumanMainUnitSelect.mainUnit == other, Is.EqualTo(isCommanded));
    }

    [Test]
    public void TheRingLeavesAShipThatIsNoLongerCommanded()
    {
        UnitAILogicFactory.CreateAI(_ship);
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(_ship);
        Run(seconds: 2);
        BattleCameraController.instance!.OnTouchBegin(0, 0);
        Run(seconds: 0.5f);
        Assert.That(HasRing());
        BattleHumanMainUnitSelect.mainUnit = GiveShip(40);
        Run(seconds: 0.1f);
        BattleCameraController.instance.OnTouchEnd();
        Run(seconds: 2);
        Assert.That(HasRing(), Is.False);
    }

    [TestCase(BattleState.InPlaying, true)]
    [TestCase(BattleState.Stop, false)]
    public void AnotherShipTakesThePlaceOfOneThatIsLostAsLongAsTheBattleLasts(BattleState state, bool isReplaced)
    {
        var other = GiveShip(40);
        other.aiLogic.cardPlayer!.SetHumanCtrl(false);
        Battle.state = state;
        _ship.Disapper("");
        BattleInGameViewMain.OnUnitLeave(_ship);
        Assert.That((BattleHumanMainUnitSelect.mainUnit == other, other.aiLogic.IsInHumanControl()), Is.EqualTo((isReplaced, isReplaced)));
    }

    [Test]
    public void AShipLosesItsMarkWhenThePlayerTakesAnother()
    {
        UnitAILogicFactory.CreateAI(_ship);
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(_ship);
        _ship.aiLogic.ChangeCardPlayerToHuman();
        Run(seconds: 0.5f);
        Assert.That(HasRing());
        BattleHumanMainUnitSelect.ChangeMainUnit(GiveShip(40));
        RunFrames();
        Assert.That(HasRing(), Is.False);
    }

    [Test]
    public void OnlyTheOwnShipsChangeTheButtonsByWhichTheyAreChosen()
    {
        var button = chosen[0];
        foreach (var other in new[] { Ship(0, 0, 40), Ship(1, 0, 60) })
            VaelFacade.instance.SendNsMessageCommand(BattleMessage.NS, BattleMessage.UnitPrepared, other);
        Assert.That(chosen, Is.EqualTo(new[] { button }));
        VaelFacade.instance.SendNsMessageCommand(BattleMessage.NS, BattleMessage.UnitPrepared, GiveShip(40));
        Run(seconds: 0.1f);
        Assert.That(chosen, Has.Count.EqualTo(2));

        _ship.SelfDestory();
        Run(seconds: 0.1f);
        Assert.That(chosen.ConvertAll(b => b.button.interactable), Is.EqualTo(new[] { false, true }), "the other button stays where it was");
    }

    [Test]
    public void WhoeverLosesHisShipLearnsWhichOneHeCommandsNow()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        VaelFacade.instance.SendNsMessageCommand(BattleMessage.NS, BattleMessage.UnitPrepared, GiveShip(40, "Ember_Volley"));
        UnitManager.onUnitLeave = BattleInGameViewMain.OnUnitLeave;

        // Shots strike after the ships have moved, and the buttons look before the ship dies of it.
        _ship.curHp = 0;
        chosen[0].Update();
        Run(seconds: 0.1f);
        Assert.That(VaelMsgScrollManager.inst!.sceneObject.GetAllBelow<Text>().Select(notice => notice.text),
            Is.EqualTo(new[] { "Maul is out of the fight. You command Anvil now." }));
    }

    [TestCase(0.75f, 0.5f)]
    [TestCase(0.5f, 0)]
    public void TheButtonOfAShipTellsItsHullAndItsPoints(float hull, float points)
    {
        _ship.curHp = (int)(_ship.hp * hull);
        _ship.cardPoint = _ship.cardPointMaxBuffed * points;
        chosen[0].Update();
        Assert.That((chosen[0].hull.fillAmount, chosen[0].points.fillAmount), Is.EqualTo((hull, points)).Within(0.01f));
    }

    [Test]
    public void AShipThatRisesFromTheDeadKeepsItsButton()
    {
        var rises = (BuffNiePan)Buff.CreateAndAdd(_ship, null, nameof(BuffNiePan), nameof(BuffNiePan), BuffGetMode.Special)!;
        rises.buffTypeAttackAdd = nameof(BuffForShow);
        _ship.curHp = 0;
        Run(seconds: 3);
        Assert.That((_ship.isAlive, chosen[0].button.interactable), Is.EqualTo((true, true)));
    }

    private static bool HasRing() => SceneObject.Find("PositionIndicatorCircle")?.Get<PositionIndicator>()?.inShown == true;

    private AssembleUnit GiveShip(float x, string design = "Ember_Maul")
    {
        var ship = (AssembleUnit)BattleUnitCreator.CreatePrefabUnit(0, design, 1, 0, new Vector3(x, 0, 0), 0)!;
        Run(seconds: 2);
        _player = ship.aiLogic.cardPlayer = new BattleCardPlayer(ship, "BattleCardPlayerAI", 4, false, false);
        _player.SetHumanCtrl(true);
        ship.cardPoint = ship.cardPointMaxBuffed;
        ship.aiLogic.enabled = true;
        _player.Update();
        return ship;
    }

    private void Drag(BattleCardPanel panel, float up)
    {
        var place = panel.transform.position;
        Press(panel);
        panel.OnDrag(At(place, up));
        panel.OnPointerUp(At(place, up));
        Run(seconds: 1);
    }

    private static void Press(BattleCardPanel panel) => panel.OnPointerDown(At(panel.transform.position, 0));
    private static PointerEvent At(Vector3 place, float up) => new() { position = place.Flat() + new Vector2(0, up), pressPosition = place.Flat() };
}
