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
        var rig = new SceneObject("Rig");
        new SceneObject("Camera", rig.transform) { tag = "MainCamera" }.Add<Camera>().orthographicSize = 50;
        rig.Add<BattleCameraController>();
        var screen = Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy();
        var battle = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(screen.transform);
        _ship = GiveShip(0);

        // Hit, and without its shield: all cards are of use.
        _ship.curHp--;
        _ship.shield!.Close();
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
        Assert.That(_ship.cardPoint, Is.EqualTo(points - card.pointCost).Within(0.9f), "some points come back meanwhile");
    }

    /// <summary>Newcomers read one thing at a time.</summary>
    [Test]
    public void WhoSavesFullPointsIsToldAfterTheLesson()
    {
        GameUIGuide.Create();
        VaelUIGuide.instance!.ShowText("PlayCard", VaelUIGuideInfoMask.TextPosition.Lower, 0);
        _ship.cardPoint = _player.cardPointMax;
        Run(seconds: 10);
        Assert.That((bool)VaelPerfBool.Create("PointsAreFull", false), Is.False);
        VaelUIGuide.instance.HideText();
        _player.SetHumanCtrl(false);
        Run(seconds: 10);
        Assert.That((bool)VaelPerfBool.Create("PointsAreFull", false), Is.False, "his captain plays");
        _player.SetHumanCtrl(true);
        _ship.cardPoint = _player.cardPointMax;
        _player.GetHandCardList().ForEach(static card => card.manualDisable = true);
        Run(seconds: 10);
        Assert.That((bool)VaelPerfBool.Create("PointsAreFull", false), Is.False, "there is nothing to play");
        _player.GetHandCardList().ForEach(static card => card.manualDisable = false);
        Run(seconds: 10);
        Assert.That((bool)VaelPerfBool.Create("PointsAreFull", false), Is.False, "there is nobody to fight");
        _ship.SetMainTarget(Enemy(0, 2000));
        Run(seconds: 10);
        Assert.That((bool)VaelPerfBool.Create("PointsAreFull", false), Is.True);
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
        Assert.That((panel.transform.position.Near(place), _ship.cardPoint, BattleCardPlayPanel.instance!.dragged == null), Is.EqualTo((true, points, true)));
    }

    [TestCase(false, TestName = "A card that is pulled too early follows when it can be paid")]
    [TestCase(true, TestName = "A card that slips from the finger comes back to it when it can be played again")]
    public void ACardFollowsTheFingerAsSoonAsItCan(bool isHeld)
    {
        var panel = panels.Find(p => p.card.isPlayable)!;
        var (card, place) = (panel.card, panel.transform.position);
        if (!isHeld)
            _ship.cardPoint = 0;
        Run(seconds: 0.1f);
        Press(panel);
        panel.OnDrag(At(place, 400));
        _ship.cardPoint = 0;
        Run(seconds: 0.1f);
        _ship.cardPoint = _ship.cardPointMaxBuffed;
        Run(seconds: 0.5f);
        panel.OnPointerUp(At(place, 400));
        Assert.That(card.isInHand, Is.False);
    }

    [Test]
    public void ARepairCardNamesTheShipThatIsWhole()
    {
        GameLoader.LoadTexts("English");
        _ship.curHp = _ship.hp;
        _ship.cardPoint = _ship.cardPointMaxBuffed;
        Assert.That(_player.ManualDrawSpecify("InstructionBasicHpRecover")!.whyNotText, Is.EqualTo($"{_ship.nameText} is not damaged."));
    }

    [TestCase(true, TestName = "A card that was held when it became impossible says why")]
    [TestCase(false, TestName = "A card that was never possible says why when somebody tries to play it")]
    public void ACardThatDoesNothingSaysWhy(bool isHeld)
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        var panel = panels.Find(p => p.card.isPlayable && p.card.pointCost > 2)!;
        var place = panel.transform.position;
        if (isHeld)
            Press(panel);
        _ship.cardPoint = 0;
        Run(seconds: 0.1f);
        if (!isHeld)
            Press(panel);
        panel.OnPointerUp(At(place, 400));
        Assert.That(VaelPopupTextWindow.IsShown());
        Assert.That(VaelPopupTextWindow.inst!.sceneObject.GetAllBelow<Text>().Select(t => t.text),
            Does.Contain(VaelLocalization.GetScene("BattleMsg", "SkillCardPointNotEnough")));
    }

    [TestCase(false)]
    [TestCase(true, TestName = "A card that waits goes back when the player takes another")]
    public void ACardThatIsDroppedAMomentTooEarlyIsPlayedSoon(bool takesAnother)
    {
        GiveEnemyCraft();
        LightGuns();
        var playable = panels.FindAll(p => p.card.isPlayable).OrderBy(p => p.card.pointCost).ToList();
        var (other, panel) = (playable[0], playable[^1]);
        var card = panel.card;
        _ship.cardPoint = card.pointCost - 1;
        Run(seconds: 0.1f);
        Drag(panel, up: 400);
        Assert.That(card.isInHand);
        if (takesAnother)
        {
            Press(other);
            other.OnPointerUp(At(other.transform.position, 0));
        }

        Run(seconds: 3);
        Assert.That((card.isInHand, Battle.statistics.cardsPlayed), Is.EqualTo(takesAnother ? (true, 0) : (false, 1)));
    }

    [Test]
    public void NobodyRaisesAShieldThatIsWhole()
    {
        var card = panels.Find(p => p.card.skill is SkillInstructionBasicShieldOpen)!.card;
        Assert.That(card.isPlayable);
        _ship.shield!.Open();
        Assert.That(card.isPlayable, Is.False);
        _ship.shield.curHp /= 2;
        Assert.That(card.isPlayable);
    }

    [Test]
    public void ACardAgainstCraftWaitsForThem()
    {
        var panel = LightGuns();
        Drag(panel, up: 400);
        Assert.That((panel.card.isInHand, panel.card.whyNotText), Is.EqualTo((true, VaelLocalization.GetScene("BattleMsg", "NoCraftNear"))));
        GiveEnemyCraft();
        Run(seconds: 0.2f);
        Assert.That(panel.card.isInHand, Is.False);
    }

    [Test]
    public void ACardGoesOnWaitingWhenThePointsReachForAnotherAsWell()
    {
        var playable = panels.FindAll(p => p.card.isPlayable).OrderBy(p => p.card.pointCost).ToList();
        var waiting = playable[1].card;
        waiting.manualDisable = true;
        waiting.Await(null, seconds: 6);
        Drag(playable[0], up: 400);
        waiting.manualDisable = false;
        Run(seconds: 3);
        Assert.That((waiting.isInHand, Battle.statistics.cardsPlayed), Is.EqualTo((false, 2)));
    }

    [Test]
    public void ACardThatIsDroppedAMomentTooLateIsPlayedWhenSomebodyIsInReachAgain()
    {
        Given("Data/Define/PrefabUnit/Breacher.xml", """
            <Unit> <Root name="MF_Maul" /> <Slot slotName="ModuleHero1" name="MH_Breacher" /> </Unit>
            """);
        PrefabUnitDefine.Init();
        var enemy = Enemy(60, 35);
        var ship = GiveShip(60, "Breacher");
        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        _player.ManualDrawSpecify("WheelOfFire");
        Run(seconds: 2);
        var panel = panels.Find(p => p.card.name == "WheelOfFire")!;
        Press(panel);
        enemy.Delete();
        Run(seconds: 0.1f);
        panel.OnPointerUp(At(panel.transform.position, 400));
        Run(seconds: 1);
        Assert.That(panel.card.isInHand);
        Enemy(60, 35);
        Run(seconds: 4);
        Assert.That(panel.card.isInHand, Is.False);
    }

    [Test]
    public void ACardThatWaitsForSomethingElseSaysSo()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        var panel = panels.FindAll(p => p.card.isPlayable && !p.card.skill.forbidAvoid).MaxBy(p => p.card.pointCost)!;
        _ship.cardPoint = panel.card.pointCost - 1;
        Run(seconds: 0.1f);
        Press(panel);
        panel.OnPointerUp(At(panel.transform.position, 400));
        _ship.ForbidSkill(null, default, 1);
        _ship.cardPoint = _ship.cardPointMaxBuffed;
        Run(seconds: 0.1f);
        Assert.That(VaelPopupTextWindow.inst!.sceneObject.GetAllBelow<Text>().Select(t => t.text),
            Has.Some.StartsWith(VaelLocalization.GetScene("BattleMsg", "SkillForbid")));
    }

    /// <summary>His ship is in need of another one.</summary>
    [TestCase(false, TestName = "A captain who plays for the player leaves the points to a card that waits")]
    [TestCase(true, TestName = "A card that waits is played though the player takes another ship")]
    public void ACaptainHeedsACardThatWaits(bool takesAnotherShip)
    {
        var other = takesAnotherShip ? GiveShip(24) : null;
        _ship.curHp = _ship.hp / 5;
        _ship.aiLogic.cardPlayer!.ManualDrawSpecify("InstructionBasicHpRecover");
        Run(seconds: 1);
        var panel = panels.Find(p => p.card.name == "Echo")!;
        _ship.cardPoint = panel.card.pointCost - 1;
        Run(seconds: 0.1f);
        Press(panel);
        panel.OnPointerUp(At(panel.transform.position, 400));
        if (other != null)
            BattleHumanMainUnitSelect.ChangeMainUnit(other);
        else
            BattleHumanMainUnitSelect.MainUnitChangeAutoControl(true);
        Run(seconds: 3);
        Assert.That((panel.card.isInHand, Battle.statistics.cardsPlayed), Is.EqualTo((false, 1)));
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
                Assert.That(Vector2.Distance(card, other.position.Flat()), Is.GreaterThan(other.boundRadius + 3));
    }

    [Test]
    public void ACardThatIsDroppedTooEarlyOverAnotherShipComesBack()
    {
        GiveShip(24).curHp--;
        var panel = panels.Find(p => p.card.isPlayable && p.card is { onlyFor: not null, isCare: true, pointCost: > 2 })!;
        _ship.cardPoint = panel.card.pointCost - 1;
        Run(seconds: 0.1f);
        Press(panel);
        panel.OnPointerUp(At(panel.transform.position, 400));
        Press(panel);
        panel.OnPointerUp(new()
        {
            position = BattleCameraController.Camera.WorldToScreen(new Vector3(24, 0, 0)).Flat(), pressPosition = panel.transform.position.Flat(),
        });
        Run(seconds: 4);
        Assert.That(panel.card.isInHand);
    }

    [TestCase(0, 1, false, TestName = "A card over the ship that it helps only tells what it does")]
    [TestCase(24, 1, true, TestName = "A card over another ship tells whom it helps, and comes back")]
    [TestCase(24, 0.5f, false, TestName = "A card for a hurt ship is played, though a whole one has flown below it")]
    [TestCase(-24, 1, false, TestName = "A card over an escort is played, for escorts have no cards of their own")]
    [TestCase(14, 1, false, TestName = "A card beside the ship that it helps is played, though it is over another")]
    [TestCase(14, 1, true, 0.3f, TestName = "A card over a wreck is meant for that one, also beside the ship that it would help")]
    public void ACardTellsWhomItHelps(float x, float hullLeft, bool isWarned, float hullOfOther = 1)
    {
        var other = GiveShip(24);
        other.curHp = (int)(other.hp * hullOfOther);
        _ship.curHp = (int)(_ship.hp * hullLeft);
        var escort = BattleUnitCreator.CreateSimpleUnit(0, "Pike", 1, 0, new Vector3(-24, 0, 0), 0)!;
        Run(seconds: 3);
        Assert.That(escort.isAlive && escort.model!.mainCollider!.Contains(new(-24, 0)));
        var panel = panels.Find(p => p.card.isPlayable && p.card is { onlyFor: not null, isCare: true })!;
        HoldOver(panel, new Vector3(x, 0, 0));
        Assert.That(BattleCardPlayPanel.instance!.textCardDesc.text.Contains("CardOnlyFor", StringComparison.Ordinal), Is.EqualTo(isWarned));
        panel.OnPointerUp(At(panel.transform.position, 0));
        Assert.That(panel.card.isInHand, Is.EqualTo(isWarned), "it comes back");
    }

    [Test]
    public void AnAttackGoesToTheEnemyOnWhomItsCardIsDropped()
    {
        var (near, far) = (Enemy(-12, 30), Enemy(12, 40));
        var ship = GiveShip(60, "Ember_Halberd");
        ship.aiLogic.enabled = true;
        UnitAILogicFactory.CreateAI(ship);
        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        Run(seconds: 3);
        Assert.That(ship.mainTarget, Is.EqualTo(far));
        var panel = panels.Find(p => p.card.isPlayable && p.card.targetFinder is SkillTargetFought)!;
        HoldOver(panel, near.position);
        Assert.That(panel.card.targetFinder!.GetUnit(), Is.EqualTo(near), "it can be seen before");
        panel.OnPointerUp(At(panel.transform.position, 0));
        Run(seconds: 2);
        Assert.That((panel.card.isInHand, ship.mainTarget), Is.EqualTo((false, near)), "and the ship fights on there");
        near.SelfDestory();
        Run(seconds: 3);
        Assert.That(ship.mainTarget, Is.EqualTo(far));
    }

    [Test]
    public void CraftGoForTheEnemyOnWhomTheirCardIsDroppedHoweverFarHeIs()
    {
        var (near, far) = (Enemy(60, 40), Enemy(60, 110));
        var ship = GiveShip(60, "Ember_Longdeck");
        UnitAILogicFactory.CreateAI(ship);
        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        ship.aiLogic.cardPlayer!.ManualDrawSpecify("InstructionBasicCarrierTakeOff");
        Run(seconds: 3);
        Assert.That(ship.mainTarget, Is.EqualTo(near));
        var panel = panels.Find(p => p.card.name == "InstructionBasicCarrierTakeOff")!;
        HoldOver(panel, far.position);
        panel.OnPointerUp(At(panel.transform.position, 0));
        Run(seconds: 4);
        Assert.That(ship.mainTarget, Is.EqualTo(far));
    }

    [TestCase(false)]
    [TestCase(true, TestName = "A card that waits for an enemy comes back when he is gone")]
    public void ACardForAnEnemyAsideWaitsUntilTheShipHasTurnedToHim(bool isLost)
    {
        Given("Data/Define/PrefabUnit/Marksman.xml", """
            <Unit> <Root name="MF_Halberd" /> <Slot slotName="ModuleHero1" name="MH_Marksman" /> <Slot slotName="WeaponHeavy1" name="WH_RailGun" /> </Unit>
            """);
        PrefabUnitDefine.Init();
        var (ahead, aside) = (Enemy(60, 45), Enemy(85, 45));
        var ship = GiveShip(60, "Marksman");
        UnitAILogicFactory.CreateAI(ship);
        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        ship.aiLogic.cardPlayer!.ManualDrawSpecify("LanceShot");
        Run(seconds: 2);
        Assert.That(ship.mainTarget, Is.EqualTo(ahead));
        var panel = panels.Find(p => p.card.name == "LanceShot")!;
        HoldOver(panel, aside.position);
        panel.OnPointerUp(At(panel.transform.position, 0));
        Assert.That(panel.card.isWaiting);
        ((UnitAIBase)ship.aiLogic.unitAI!).Attack(ahead); // its captain thinks otherwise
        if (isLost)
            aside.SelfDestory();
        Run(seconds: 5);
        Assert.That(panel.card.isInHand, Is.EqualTo(isLost));
        if (!isLost)
            Assert.That(panel.card.targetFinder!.GetUnit(), Is.EqualTo(aside));
    }

    [Test]
    public void ACardThatHasWaitedInVainSaysWhyAndNotThatTheShipIsBusy()
    {
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        var ship = GiveShip(60, "Ember_Halberd");
        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        var (near, far) = (Enemy(60, 40), Enemy(60, 2000));
        Run(seconds: 3);
        ship.SetMainTarget(near);
        Run(seconds: 0.1f);
        var card = panels.Find(p => p.card.isPlayable && p.card.targetFinder is SkillTargetFought)!.card;
        card.Await(far, seconds: 1);
        Run(seconds: 2);
        Assert.That((card.isInHand, card.isWaiting), Is.EqualTo((true, false)));
        Assert.That(VaelPopupTextWindow.inst!.sceneObject.GetAllBelow<Text>().Select(t => t.text),
            Does.Contain(VaelLocalization.GetScene("BattleMsg", "AwaitedInVain")));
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

    [TestCase(0.5f, "")]
    [TestCase(1, "ComesWhenNeeded")]
    public void ACardToComeSaysWhetherItIsNeededAlsoWhileAnotherIsPlayed(float hull, string reason)
    {
        _player.EnableManualDrawMode(true);
        _player.ManualClearHoldCards();
        _ship.curHp = (int)(_ship.hp * hull);
        _ship.skillList.isInPreparing = true;
        var panel = Resources.Load<SceneObject>("GUI/Prefab/BattleCardPanel")!.Copy().Get<BattleCardPanel>()!;
        panel.New(_player.table.waitCards.Find(card => card.name == "InstructionBasicHpRecover")!, null);
        Assert.That(panel.textWhy.text, Is.EqualTo(reason == "" ? "" : VaelLocalization.GetUI("BattleCard", reason)));
    }

    /// <summary>Light guns come back first, but there are no craft. The repair takes longer.</summary>
    [TestCase(0.5f, 2, true)]
    [TestCase(1, 2, false)]
    [TestCase(0.95f, 1, true, TestName = "A hand of one card gets the repair also for scratches")]
    public void OnlyCardsThatWillBeDrawnAreAnnounced(float hull, int handCards, bool isAnnounced)
    {
        GameLoader.LoadTexts("English");
        _player.EnableManualDrawMode(true);
        _player.ManualClearHoldCards();
        _ship.cardPoint = _ship.cardPointMaxBuffed;
        Assert.That(_player.PlayCard("InstructionBasicWeaponLightFire"));
        Run(seconds: 8);
        var repair = _player.ManualDrawSpecify("InstructionBasicHpRecover")!;
        Assert.That(repair.Play());
        foreach (var rest in _player.table.waitCards.FindAll(card => card.skill.IsStateReady())[..handCards])
            _player.ManualDrawSpecify(rest.name);
        _player.table.waitCards.RemoveAll(card => card.skill.IsStateReady());
        _ship.curHp = (int)(_ship.hp * hull);
        Run(seconds: 1);
        if (isAnnounced)
            Assert.That(BattleCardPlayPanel.instance!.textNext.text, Is.Empty, "it still mends");
        Run(seconds: 6);
        _ship.curHp = (int)(_ship.hp * hull);
        RunFrames();
        var seconds = (int)MathF.Ceiling(repair.skill.StateGetLeftTime());
        Assert.That(BattleCardPlayPanel.instance!.textNext.text, Is.EqualTo(isAnnounced
            ? VaelLocalization.FormatUI("Battle", "NextCard", seconds) : VaelLocalization.GetUI("Battle", "NoNextCard")));
    }

    /// <summary>Light guns without craft about, and a repair that could take their place.</summary>
    [Test]
    public void ACardStaysAsLongAsAFingerPullsAtIt()
    {
        _player = _ship.aiLogic.cardPlayer = new BattleCardPlayer(_ship, "BattleCardPlayerAI", 1, false, false);
        _player.SetHumanCtrl(true);
        _ship.curHp = _ship.hp / 2;
        var card = _player.ManualDrawSpecify("InstructionBasicWeaponLightFire")!;
        Run(seconds: 2);
        var panel = panels.Find(p => p.card == card)!;
        Press(panel);
        panel.OnDrag(At(panel.transform.position, 60));
        Run(seconds: 10);
        Assert.That(card.isInHand, Is.True);
        panel.OnPointerUp(At(panel.transform.position, 60));
        Run(seconds: 10);
        Assert.That(card.isInHand, Is.False);
    }

    /// <summary>The others would slide away from under a finger that comes for them.</summary>
    [Test]
    public void ANewCardTakesThePlaceOfAUselessOne()
    {
        _player = _ship.aiLogic.cardPlayer = new BattleCardPlayer(_ship, "BattleCardPlayerAI", 2, false, false);
        _player.SetHumanCtrl(true);
        _ship.curHp = _ship.hp / 2;
        var useless = _player.ManualDrawSpecify("InstructionBasicWeaponLightFire")!;
        var other = _player.ManualDrawSpecify("InstructionBasicHpRecover")!;
        Run(seconds: 2);
        var place = PlaceOf(other);
        Run(seconds: 10);
        Assert.That(useless.isInHand, Is.False);
        Assert.That(PlaceOf(other), Is.EqualTo(place));
        Assert.That(PlaceOf(_player.GetHandCardList()[^1]), Is.LessThan(place));

        static float PlaceOf(BattleCard card) => panels.Find(p => p.card == card)!.transform.position.X;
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

    [TestCase(0.5f, true, TestName = "Whoever reaches for a card as his ship is lost plays none of the next ship")]
    [TestCase(2, false, TestName = "The next ship's cards are played soon after a loss")]
    public void AHandRestsAfterALoss(float seconds, bool isKept)
    {
        var other = GiveShip(40);
        UnitManager.onUnitLeave = BattleInGameViewMain.OnUnitLeave;
        _ship.curHp = 0;
        Run(seconds);
        Assert.That(BattleHumanMainUnitSelect.mainUnit, Is.EqualTo(other));
        other.cardPoint = other.cardPointMaxBuffed;
        var panel = panels.First(p => p.card.isPlayable);
        var place = panel.transform.position;
        Press(panel);
        panel.OnDrag(At(place, 400));
        Run(seconds: 1.5f);
        panel.OnPointerUp(At(place, 400));
        Assert.That(panel.card.isInHand, Is.EqualTo(isKept));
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
    public void WhoeverTouchesAnEnemyHearsHowToAim()
    {
        var enemy = BattleUnitCreator.CreatePrefabUnit(1, "Ember_Halberd", 1, 0, new Vector3(0, 45, 0), 180)!;
        Run(seconds: 3);
        var place = BattleCameraController.Camera.WorldToScreen(enemy.position);
        BattleCameraController.instance!.OnTouchBegin(place.X, place.Y);
        BattleCameraController.instance.OnTouchEnd();
        Assert.That((bool)VaelPerfBool.Create("CaptainsAim", false));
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
        GameLoader.LoadTexts("English");
        VaelFacade.instance.SendNsMessageCommand(BattleMessage.NS, BattleMessage.UnitPrepared, GiveShip(40, "Ember_Volley"));
        UnitManager.onUnitLeave = BattleInGameViewMain.OnUnitLeave;

        // Shots strike after the ships have moved, and the buttons look before the ship dies of it.
        _ship.curHp = 0;
        chosen[0].Update();
        Run(seconds: 0.1f);
        Assert.That(VaelMsgScrollManager.inst!.sceneObject.GetAllBelow<Text>().Select(notice => notice.text),
            Is.EqualTo(new[] { VaelLocalization.FormatScene("BattleMsg", "CommandedShipLost", chosen[0].textName.text, chosen[1].textName.text) }));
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

    /// <summary>After a card was played the others still glide to their new places.</summary>
    [TestCase(0.1f, TestName = "A card that is thrown while it glides is played")]
    [TestCase(1, TestName = "A card that is pulled while it glides follows the finger")]
    public void NobodyWaitsForTheHandToSettle(float seconds)
    {
        var playable = panels.FindAll(p => p.card.isPlayable);
        var (first, next) = (playable[0], playable[^1]);
        var card = next.card;
        Assert.That(first, Is.Not.EqualTo(next));
        Press(first);
        first.OnDrag(At(first.transform.position, 400));
        first.OnPointerUp(At(first.transform.position, 0));
        _ship.cardPoint = _ship.cardPointMaxBuffed;
        Run(seconds: 0.1f);
        var place = next.transform.position;
        Press(next);
        next.OnDrag(At(place, 400));
        Run(seconds);
        next.OnPointerUp(At(place, 400));
        Run(seconds: 1.5f);
        Assert.That(card.isInHand, Is.False);
    }

    private static bool HasRing() => SceneObject.Find("PositionIndicatorCircle")?.Get<PositionIndicator>()?.inShown == true;

    private static Unit Enemy(float x, float y)
    {
        var enemy = BattleUnitCreator.CreatePrefabUnit(1, "Ember_Halberd", 1, 0, new Vector3(x, y, 0), 180)!;
        enemy.hp = enemy.curHp = 1_000_000;
        return enemy;
    }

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

    private BattleCardPanel LightGuns()
    {
        var card = _player.ManualDrawSpecify("InstructionBasicWeaponLightFire");
        Run(seconds: 1);
        return panels.Find(p => p.card == card)!;
    }

    private void GiveEnemyCraft()
    {
        GivenShip("Gnat", hull: 1000, type: UnitType.Small);
        Ship(BattlePlayerId.PlayerId_DefaultEnemy, _ship.position.X, _ship.position.Y + 20, "Gnat");
    }

    private void Drag(BattleCardPanel panel, float up)
    {
        var place = panel.transform.position;
        Press(panel);
        panel.OnDrag(At(place, up));
        panel.OnPointerUp(At(place, up));
        Run(seconds: 1);
    }

    private void HoldOver(BattleCardPanel panel, Vector3 place)
    {
        Press(panel);
        panel.OnDrag(new() { position = BattleCameraController.Camera.WorldToScreen(place).Flat() });
        RunFrames();
    }

    private static void Press(BattleCardPanel panel) => panel.OnPointerDown(At(panel.transform.position, 0));
    private static PointerEvent At(Vector3 place, float up) => new() { position = place.Flat() + new Vector2(0, up), pressPosition = place.Flat() };
}
