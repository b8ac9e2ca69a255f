/// <summary>The hands of ships, with the cards of real captains.</summary>
public class BattleCardTest : BattleTest
{
    private const int AllCards = 20;

    [Test]
    public void ACardIsPaidOnlyForATarget()
    {
        ConstCommon.Init();
        var player = Player("Ember_Volley");
        var (ship, volley) = (player.unit, player.ManualDrawSpecify("MissileVolley")!);
        Assert.That((volley.isPlayable, volley.Play(), ship.cardPoint, volley.isInHand), Is.EqualTo((false, false, 20, true)));
        Assert.That(volley.debugText, Does.Contain($"<color=grey>({volley.pointCost})"));

        ship.SetMainTarget(Ship(1, 0, 40));
        Assert.That(volley.debugText, Does.Contain("<color=green>"));
        volley.manualDisable = true;
        Assert.That(volley.debugText, Does.Contain("<color=red>"));
        volley.manualDisable = false;
        Assert.That((volley.isPlayable, volley.Play(), ship.cardPoint, volley.isInHand), Is.EqualTo((true, true, 20 - volley.pointCost, false)));
        player.Update();
        Assert.That(player.table.handCards, Does.Not.Contain(volley), "its skill is not ready");
        Run(volley.skill.cooldown + 20);
        player.Update();
        Assert.That(player.table.handCards, Does.Contain(volley));

        Assert.That(volley.Play() && !volley.skill.CanCast());
        Assert.That(player.ManualDrawSpecify("MissileVolley")!.isPlayable, "a lesson waits for no skill");
    }

    /// <summary>Whole, with its shield up and nobody near.</summary>
    [Test]
    public void AllCardsWhoseSkillsCanBeCastAreDrawn()
    {
        var player = Player("Ember_Kolm");
        var used = player.table.waitCards[0];
        used.skill.castCounter = used.skill.maxCastCount = 1;
        var ready = player.table.waitCards.Except([used]).ToList();
        player.Update();
        Assert.That(player.table.handCards, Is.EquivalentTo(ready));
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
        BattleFriendSkillPool.RefreshCards(0);
        other.Update();
        Assert.That(Holders(), Is.EqualTo(new[] { other }), "nobody can play what a lost ship holds");

        lender.unit.SelfDestory();
        BattleFriendSkillPool.RefreshCards(0);
        Assert.That(Holders(), Does.Not.Contain(other));

        IEnumerable<BattleCardPlayer> Holders() => new[] { lender, one, other }.Where(p => p.table.handCards.Exists(c => c.name == "SternVolley"));
    }

    /// <summary>As a script may do in the middle of a battle.</summary>
    [Test]
    public void AShipThatIsWorkedOutAnewGoesOnWithItsCards()
    {
        var (player, friend) = (Player("Ember_Kolm"), Player("Ember_Anvil"));
        BattleFriendSkillPool.FillCards();
        player.Update();
        friend.Update();
        var (own, lent) = (NamesOf(player), NamesOf(friend));
        player.unit.Recalc();
        player.Update();
        friend.Update();
        Assert.That((NamesOf(player), NamesOf(friend)), Is.EqualTo((own, lent)));
        Assert.That(player.table.handCards.Concat(friend.table.handCards).Select(card => card.isSkillCanCast), Is.All.True);

        static string NamesOf(BattleCardPlayer player) => string.Join(' ', player.table.handCards.Select(card => card.name).Order());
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

    [Test]
    public void TheShieldIsTheAnswerToLargeShipsAsLongAsTheyAttack()
    {
        var player = Player("Ember_Kolm", nameof(BattleCardPlayerAI_Normal));
        var (friend, attackers) = (Ship(0, 60, 0), (Unit[])[Ship(1, -20, 80), Ship(1, 0, 80), Ship(1, 20, 80)]);
        player.SetHumanCtrl(true);
        player.EnableManualDrawMode(true);
        foreach (var card in (string[])["InstructionBasicShieldOpen", "InstructionBasicWeaponLightFire", "Echo"])
            player.ManualDrawSpecify(card);
        Assert.That((Attack(friend), Attack(player.unit), Attack(friend)), Is.EqualTo(("Echo", "InstructionBasicShieldOpen", "Echo")));

        string? Attack(Unit target)
        {
            foreach (var attacker in attackers)
                attacker.SetMainTarget(target);
            for (var frame = 0; frame < 10; frame++)
            {
                RunFrames();
                player.Update();
            }

            return player.recomendCard?.name;
        }
    }

    /// <summary>Or a captain would sit on a full hand and all his points until somebody attacks him.</summary>
    [Test]
    public void WhereNothingThreatensCardsAgainstThreatsMakeRoomForOthers()
    {
        var player = Player("Ember_Kolm", nameof(BattleCardPlayerAI_Normal));
        player.EnableManualDrawMode(true);
        player.ManualDrawSpecify("InstructionBasicShieldOpen");
        player.ManualDrawSpecify("InstructionBasicWeaponLightFire");
        for (var frame = 0; frame < 10; frame++)
        {
            RunFrames();
            player.Update();
        }

        Assert.That(player.table.handCards.Select(card => card.name), Is.EqualTo(new[] { "InstructionBasicShieldOpen" }));
    }

    /// <summary>So that players see each of them.</summary>
    [Test]
    public void ACaptainPlaysOneCardAfterTheOther()
    {
        var player = Player("Ember_Kolm", nameof(BattleCardPlayerAI_Normal));
        Ship(1, 0, 500);
        player.unit.curHp = player.unit.hp / 5;
        List<int> played = [];
        for (var frame = 0; frame < 70; frame++)
        {
            player.unit.cardPoint = 20;
            var hand = player.table.handCards.ToArray();
            RunFrames();
            player.Update();
            if (Array.Exists(hand, card => !card.isInHand))
                played.Add(frame);
        }

        Assert.That(played[1] - played[0], Is.EqualTo(30).Within(1));
    }

    private static BattleCardPlayer Player(string name, string ai = nameof(BattleCardPlayerAI_Toturial), int handCards = AllCards)
    {
        var ship = (AssembleUnit)BattleUnitCreator.CreatePrefabUnit(0, name, 1, 0, default, 0)!;
        ship.Valid();
        ship.cardPoint = 20;
        return ship.aiLogic.cardPlayer = new BattleCardPlayer(ship, ai, handCards, false, false);
    }
}
