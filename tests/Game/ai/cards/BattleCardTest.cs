/// <summary>The hands of ships, with the cards of real captains.</summary>
public class BattleCardTest : BattleTest
{
    private const int AllCards = 20;

    [Test]
    public void ACardIsPaidOnlyForATarget()
    {
        var player = Player("Ember_Volley");
        var (ship, volley) = (player.unit, player.ManualDrawSpecify("MissileVolley")!);
        Assert.That((volley.isPlayable, volley.Play(), ship.cardPoint, volley.isInHand), Is.EqualTo((false, false, 20, true)));

        ship.SetMainTarget(Ship(1, 0, 40));
        Assert.That((volley.isPlayable, volley.Play(), ship.cardPoint, volley.isInHand), Is.EqualTo((true, true, 20 - volley.pointCost, false)));
        player.Update();
        Assert.That(player.table.handCards, Does.Not.Contain(volley), "its skill is not ready");
        Run(volley.skill.cooldown + 20);
        player.Update();
        Assert.That(player.table.handCards, Does.Contain(volley));
    }

    [Test]
    public void RepairsComeWhenTheShipIsHurt()
    {
        var player = Player("Ember_Kolm");
        player.unit.curHp--;
        player.Update();
        Assert.That(player.table.handCards.Select(card => card.name), Is.Not.Empty.And.None.EqualTo("InstructionBasicHpRecover"), "a scratch");
        player.unit.curHp /= 2;
        player.Update();
        Assert.That(player.table.handCards.Select(card => card.name), Has.One.EqualTo("InstructionBasicHpRecover"));
    }

    [Test]
    public void CardsThatProtectAShipComeWhenSomebodyGoesForIt()
    {
        var player = Player("Ember_Kolm");
        player.Update();
        Assert.That(player.table.handCards, Has.None.Matches<BattleCard>(static card => card.name == "InstructionBasicShieldOpen"));
        Ship(1, 0, 40).SetMainTarget(player.unit);
        player.Update();
        Assert.That(player.table.handCards, Has.One.Matches<BattleCard>(static card => card.name == "InstructionBasicShieldOpen"));
    }

    [Test]
    public void CardsAgainstCraftAreDrawnWhenTheyCome()
    {
        GivenShip("Gnat", hull: 1000, type: UnitType.Small);
        var player = PlayerAgainstCraft(nameof(BattleCardPlayerAI_Toturial));
        player.Update();
        Assert.That(AgainstCraft(), Is.Zero);
        Ship(BattlePlayerId.PlayerId_DefaultEnemy, 0, 20, "Gnat");
        player.Update();
        Assert.That(AgainstCraft(), Is.EqualTo(1));

        int AgainstCraft() => player.table.handCards.Count(card => card.cardMainUsage == CardUsageTypeLua.AntiAir);
    }

    [TestCase(20, true)]
    [TestCase(7, false, TestName = "He leaves the points for it")]
    public void ACaptainPlaysOnWhileACardOfHisCommanderWaits(float points, bool plays)
    {
        const string waiting = "InstructionBasicWeaponLightFire";
        var player = PlayerAgainstCraft(nameof(BattleCardPlayerAI_Normal));
        Ship(1, 0, 500);
        player.EnableManualDrawMode(true);
        player.ManualDrawSpecify(waiting)!.Await(null, seconds: 15);
        player.ManualDrawSpecify("FullWing");
        player.unit.cardPoint = points;
        player.Update();
        Assert.That(player.table.handCards.Select(card => card.name), Is.EqualTo(plays ? [waiting] : new[] { waiting, "FullWing" }));
    }

    [Test]
    public void WhatAFriendLendsIsInOneHandAndLeavesWithHim()
    {
        var (lender, one, other) = (Player("Ember_Kolm"), Player("Ember_Anvil"), Player("Ember_Maul"));
        BattleFriendSkillPool.FillCards();
        foreach (var player in (BattleCardPlayer[])[lender, one, other])
            player.Update();
        Assert.That(Holders(), Is.EqualTo(new[] { one }));

        one.unit.curHp = 0;
        other.Update();
        one.unit.curHp = one.unit.hp;
        Assert.That(Holders(), Is.EqualTo(new[] { other }), "nobody can play what a lost ship holds, and some rise again");

        lender.unit.SelfDestory();
        BattleFriendSkillPool.RefreshCards(0);
        Assert.That(Holders(), Does.Not.Contain(other));

        IEnumerable<BattleCardPlayer> Holders() => new[] { lender, one, other }.Where(p => p.table.handCards.Exists(c => c.name == "SternVolley"));
    }

    [Test]
    public void WhoeverLendsACardHelpsWithHisOwnFightWhereTheMeantEnemyIsTooFarAway()
    {
        var (lender, borrower) = (Player("Ember_Kolm"), Player("Ember_Anvil"));
        BattleFriendSkillPool.FillCards();
        borrower.Update();
        var card = borrower.table.handCards.Find(held => held.name == "SternVolley")!;
        card.Await(Ship(1, 0, 500), seconds: 15);
        lender.unit.SetMainTarget(Ship(1, 0, 40));
        borrower.Update();
        Assert.That(card.isInHand, Is.False);
    }

    [TestCase(0.45f, true)]
    [TestCase(0.1f, false)]
    public void ALentRepairWaitsForWhoeverNeedsItMost(float hullOfFriend, bool isLent)
    {
        Given("Data/Define/PrefabUnit/Medic.xml", """<Unit> <Root name="MF_Halberd" /> <Slot slotName="ModuleHero1" name="MH_Surgeon" /> </Unit>""");
        Given("Data/Define/PrefabUnit/Plain.xml", """<Unit> <Root name="MF_Longdeck" /> <Slot slotName="ModuleHero1" name="MH_Mate" /> </Unit>""");
        PrefabUnitDefine.Init();
        var (_, patient, friend) = (Player("Medic"), Player("Plain"), Player("Plain"));
        patient.unit.curHp = patient.unit.hp / 2;
        friend.unit.curHp = (int)(friend.unit.hp * hullOfFriend);
        BattleFriendSkillPool.FillCards();
        patient.Update();
        Assert.That(Holds(patient), Is.EqualTo(isLent));

        friend.unit.curHp = friend.unit.hp / 20;
        friend.Update();
        Assert.That((Holds(patient), Holds(friend)), Is.EqualTo((false, true)), "his captain passes it on");

        static bool Holds(BattleCardPlayer player) => player.table.handCards.Exists(card => card.name == "MendingBeam");
    }

    /// <summary>With one card in the hand, and in the second case none to come.</summary>
    [TestCase(0.3f, false, true)]
    [TestCase(1, false, false)]
    [TestCase(0.3f, true, false, TestName = "What a script deals stays")]
    public void ACardThatIsOfNoUseMakesRoom(float hull, bool isDealtByScript, bool makesRoom)
    {
        var player = Player("Ember_Pavise", handCards: 1);
        player.EnableManualDrawMode(isDealtByScript);
        player.unit.shield!.Open();
        player.ManualDrawSpecify("InstructionBasicWeaponLightFire");
        player.unit.curHp = (int)(player.unit.hp * hull);
        player.SetHumanCtrl(true);
        for (var frame = 0; frame < 60 * 7; frame++)
        {
            player.Update();
            RunFrames();
        }

        Assert.That(player.table.handCards.Single().name, Is.EqualTo(makesRoom ? "InstructionBasicHpRecover" : "InstructionBasicWeaponLightFire"));
    }

    [Test]
    public void AHandThatOnlyDefendsGetsACardAgainstTheEnemy()
    {
        var player = Player("Ember_Volley", handCards: 3);
        Ship(1, 0, 40).SetMainTarget(player.unit);
        player.unit.curHp /= 2;
        player.ManualDrawSpecify("InstructionBasicShieldOpen");
        player.ManualDrawSpecify("InstructionBasicHpRecover");
        player.Update();
        CardUsageTypeLua[] attacks = [CardUsageTypeLua.Damage, CardUsageTypeLua.Debuff, CardUsageTypeLua.Creation];
        Assert.That(attacks, Does.Contain(player.table.handCards[2].cardMainUsage));
    }

    [Test]
    public void AnEmptyHandTakesWhatTheShipCouldDoWithout()
    {
        var player = Player("Ember_Pavise");
        player.unit.shield!.Close();
        player.Update();
        Assert.That(player.table.handCards.Select(static card => card.name), Is.EqualTo(new[] { "InstructionBasicShieldOpen" }));
    }

    [TestCase(1, false)]
    [TestCase(0.3f, true)]
    public void ACaptainWhoCanMendAFriendSeesHowHeIs(float hullOfFriend, bool mends)
    {
        Given("Data/Define/PrefabUnit/Medic.xml", """
            <Unit> <Root name="MF_Halberd" /> <Slot slotName="ModuleHero1" name="MH_Surgeon" /> </Unit>
            """);
        PrefabUnitDefine.Init();
        var (medic, friend) = (Player("Medic", nameof(BattleCardPlayerAI_Normal)), Player("Ember_Anvil").unit);
        Ship(1, 0, 500);
        friend.curHp = (int)(friend.hp * hullOfFriend);
        medic.EnableManualDrawMode(true);
        medic.ManualDrawSpecify("TwinMend");
        medic.Update();
        Assert.That(medic.table.handCards, mends ? Is.Empty : Is.Not.Empty);
    }

    /// <summary>Without an enemy captains keep their cards. Where the player steers they leave points for him, unless the ship is in need.</summary>
    [TestCase(false, false, 10, 1, false)]
    [TestCase(true, false, 6, 1, true)]
    [TestCase(true, true, 6, 1, false)]
    [TestCase(true, true, 9, 1, true)]
    [TestCase(true, true, 6, 0.2f, true)]
    [TestCase(true, true, 7, 0.5f, true, TestName = "A finer card that waits for the commander holds up no repair")]
    [TestCase(true, true, 6, 0.9f, false, "Ember_Anvil", TestName = "A scratch is no need")]
    public void CaptainsSpendWhatTheirCommanderCanSpare(bool hasEnemy, bool isSteered, float points, float hull, bool plays, string design = "Ember_Kolm")
    {
        var player = Player(design, nameof(BattleCardPlayerAI_Normal));
        player.unit.curHp = (int)(player.unit.hp * hull);
        player.unit.cardPoint = points;
        if (hasEnemy)
            Ship(1, 0, 500);
        if (isSteered)
            BattleHumanMainUnitSelect.ChangeMainUnit(Player("Ember_Maul").unit);

        player.Update();
        Assert.That(player.unit.cardPoint < points, Is.EqualTo(plays));
    }

    [TestCase(3, false)]
    [TestCase(5, true)]
    public void ACommanderWhoComesRightBackFindsHisPoints(int seconds, bool plays)
    {
        var captain = Player("Ember_Kolm", nameof(BattleCardPlayerAI_Normal));
        Ship(1, 0, 500);
        Run(2); // they arrive
        captain.unit.curHp = captain.unit.hp / 5;
        BattleHumanMainUnitSelect.ChangeMainUnit(captain.unit);
        BattleHumanMainUnitSelect.ChangeMainUnit(Player("Ember_Maul").unit);

        var held = captain.unit.cardPoint = captain.cardPointMax;
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            RunFrames();
            captain.Update();
        }

        Assert.That(captain.unit.cardPoint < held, Is.EqualTo(plays));
    }

    /// <summary>What he leaves for his commander keeps nobody from a card that takes most of his points.</summary>
    [TestCase(0.8f, false)]
    [TestCase(0.9f, true)]
    public void ACaptainPlaysADearCardBeforeHisPointsAreFull(float share, bool plays)
    {
        Given("Data/Define/PrefabUnit/Wing.xml", """
            <Unit> <Root name="MF_Longdeck" /> <Slot slotName="ModuleHero1" name="MH_Wingleader" /> <Slot slotName="ModuleCarrierLight1" name="MC_SwiftBay" /> </Unit>
            """);
        PrefabUnitDefine.Init();
        var carrier = Player("Wing", nameof(BattleCardPlayerAI_Normal));
        Ship(1, 0, 500);
        BattleHumanMainUnitSelect.ChangeMainUnit(Player("Ember_Maul").unit);
        carrier.EnableManualDrawMode(true);
        carrier.ManualDrawSpecify("FullWing");
        carrier.unit.cardPoint = carrier.cardPointMax * share;
        carrier.Update();
        Assert.That(carrier.table.handCards, plays ? Is.Empty : Is.Not.Empty);
    }

    [TestCase(0.5f, true)]
    [TestCase(0.2f, false)]
    public void WhileTheCommanderIsElsewhereNobodySpendsHisPointsOnAWreck(float hullOfEnemy, bool plays)
    {
        var captain = Player("Ember_Volley", nameof(BattleCardPlayerAI_Normal));
        var enemy = Ship(1, 0, 30);
        enemy.curHp = (int)(enemy.hp * hullOfEnemy);
        captain.unit.SetMainTarget(enemy);
        BattleHumanMainUnitSelect.ChangeMainUnit(Player("Ember_Maul").unit);
        captain.EnableManualDrawMode(true);
        captain.ManualDrawSpecify("MissileVolley");
        captain.unit.cardPoint = captain.cardPointMax;
        captain.Update();
        Assert.That(captain.table.handCards, plays ? Is.Empty : Is.Not.Empty);
    }

    /// <summary>A captain saves his points for what his ship needs most.</summary>
    [TestCase(1, 20, "Echo", "Echo")]
    [TestCase(0.2f, 20, "InstructionBasicShieldOpen", "InstructionBasicShieldOpen or InstructionBasicHpRecover")]
    [TestCase(0.2f, 3, "InstructionBasicShieldOpen", "")]
    public void TheBestCardDependsOnWhatThreatens(float hull, float points, string recommended, string played)
    {
        var player = Player("Ember_Kolm", nameof(BattleCardPlayerAI_Normal));
        Ship(1, 0, 500);
        player.unit.curHp = (int)(player.unit.hp * hull);
        player.unit.cardPoint = points;
        player.SetHumanCtrl(true);
        player.Update();
        Assert.That(player.recomendCard?.name, Is.EqualTo(recommended));

        player.SetHumanCtrl(false);
        var hand = player.table.handCards.ToArray();
        for (var frame = 0; frame < 10; frame++)
        {
            RunFrames();
            player.Update();
        }

        var first = Array.Find(hand, card => !card.isInHand)?.name ?? "";
        Assert.That(played.Split(" or "), Does.Contain(first));
    }

    private BattleCardPlayer PlayerAgainstCraft(string ai)
    {
        Given("Data/Define/PrefabUnit/Wing.xml", """
            <Unit> <Root name="MF_Longdeck" /> <Slot slotName="ModuleHero1" name="MH_Wingleader" /> <Slot slotName="WeaponLight1" name="WL_Needler" /> </Unit>
            """);
        PrefabUnitDefine.Init();
        return Player("Wing", ai);
    }

    private static BattleCardPlayer Player(string name, string ai = nameof(BattleCardPlayerAI_Toturial), int handCards = AllCards)
    {
        var ship = (AssembleUnit)BattleUnitCreator.CreatePrefabUnit(0, name, 1, 0, default, 0)!;
        ship.Valid();
        ship.cardPoint = 20;
        return ship.aiLogic.cardPlayer = new BattleCardPlayer(ship, ai, handCards, false, false);
    }
}
