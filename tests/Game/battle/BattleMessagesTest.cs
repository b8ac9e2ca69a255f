using System.Reflection;

/// <summary>Screens, sounds and scripts live on what a battle tells: each event once, in its order, and about whom it happened to.</summary>
public class BattleMessagesTest : BattleTest
{
    private readonly List<string> _told = [];

    /// <summary>In brackets stand records.</summary>
    [Test]
    public void WhateverHappensIsToldOnce()
    {
        GameLoader.LoadTexts("English");
        BattleFramework.Init(1, 0);
        Add<Ear>().tell = Note;
        var first = Ship(1, 0, 40);
        Expect("UnitCreate Target, (UnitCreate Target), UnitValid Target, (UnitValid Target)");
        BattleFramework.StartEnter();
        BattleFramework.BattleEntered();
        BattleFramework.BattleBeforeStart();
        BattleFramework.BattleStart();
        Expect("BattleEnter, BattleEntered, UnitPrepared Target, BattleStart");
        first.SelfDestory();
        Expect("UnitLeave Target, (UnitLeave Target)");
        Run(seconds: 12);
        Expect("UnitFree Target, (UnitFree Target)");
        var enemy = Ship(1, 0, 40);
        Expect("UnitCreate Target, (UnitCreate Target), UnitValid Target, UnitPrepared Target, (UnitValid Target)");

        var (ship, friend) = (Captain("Ember_Volley"), Captain("Ember_Scout"));
        BattleHumanMainUnitSelect.ChangeMainUnit(friend);
        Expect("CardPlayerChangeHuman Ember_Scout");
        BattleHumanMainUnitSelect.ChangeMainUnit(ship);
        Expect("CardPlayerChangeComputer Ember_Scout, CardPlayerChangeHuman Ember_Volley");
        var player = ship.aiLogic.cardPlayer!;
        player.EnableManualDrawMode(true);
        ship.SetMainTarget(enemy);
        ship.cardPoint = ship.cardPointMaxBuffed;
        var card = player.ManualDrawSpecify("MissileVolley")!;
        Expect("Draw Ember_Volley MissileVolley");
        Assert.That(card.Play());
        Expect("(SkillCast Target Ember_Volley), Play Ember_Volley MissileVolley");
        player.ManualClearHoldCards();
        Expect("ClearAll Ember_Volley");
        ship.CardPointReduce(2, enemy, null);
        ship.CardPointAdd(1, friend);
        Expect("(CardPointReduce Ember_Volley Target), (CardPointAdd Ember_Volley Ember_Scout)");

        Hit(ship, 10, from: enemy);
        Expect("(DamageUnit Ember_Volley Target)");
        ship.shield!.Open();
        Hit(ship, 10, from: enemy);
        Expect("(DamageShield Ember_Volley Target)");
        ship.shield.TakeMedic(friend, default, new MedicInfo(null), false, 5, false, false, null);
        Expect("(MedicShield Ember_Volley Ember_Scout)");
        Hit(ship, 100000, from: enemy);
        Expect("(DamageShield Ember_Volley Target), (ShieldBroken Ember_Volley Target), (DamageUnit Ember_Volley Target)");
        ship.ForbidMove(enemy, default, 1);
        ship.ForbidWeapon(enemy, default, 1);
        ship.ForbidSkill(enemy, default, 1);
        ship.ForbidMedic(enemy, default, 1);
        Expect("(ForbidMove Ember_Volley Target), (ForbidWeapon Ember_Volley Target), (ForbidSkill Ember_Volley Target), (ForbidMedic Ember_Volley Target)");
        enemy.CancelBuff(Give<BuffForShow>(enemy, duration: 5));
        Expect("(BuffAdd Target), (BuffCancel Target)");

        friend.Disapper("");
        Expect("UnitLeave Ember_Scout, (UnitLeave Ember_Scout)");
        BattleFramework.BattleStop((int)BattleResult.Win);
        BattleFramework.BattleSettleFinish((int)BattleResult.Win);
        BattleFramework.BattleQuit((int)BattleResult.Win, false);
        Expect("BattleStop 2, BattleSettleFinish 2, BattleQuit 2");
    }

    /// <summary>Some come with gifts of their own.</summary>
    private AssembleUnit Captain(string design)
    {
        var ship = (AssembleUnit)UnitManager.CreatePrefabUnit(Battle.players[0]!, design, 1, 0)!;
        ship.Valid();
        _told.Clear();
        return ship;
    }

    private void Expect(string told)
    {
        Assert.That(string.Join(", ", _told), Is.EqualTo(told));
        _told.Clear();
    }

    private void Note(IVaelMessage message) => _told.Add(message switch
    {
        BattleRecordMessage record => $"({$"{record.recordType} {record.targetUnit?.unitName} {record.srcUnit?.unitName}".TrimEnd()})",
        { body: BattleCardTable.UnitCardChangeMessage change } => $"{Short(message)} {change.unit.unitName} {change.card?.name}".TrimEnd(),
        { body: Unit unit } => $"{Short(message)} {unit.unitName}",
        _ => $"{Short(message)} {message.body}".TrimEnd(),
    });

    private static string Short(IVaelMessage message) => message.name[(message.name.LastIndexOfAny(['_', '.']) + 1)..];

    private sealed class Ear : VaelView
    {
        private static readonly Type[] _tellers = [typeof(BattleMessage), typeof(BattleCardTable), typeof(BattleCardPlayer), typeof(BattleRecordMessage)];

        public Action<IVaelMessage> tell = null!;

        public override void Awake() => RegisterNsMultiMessage(BattleMessage.NS, [.. _tellers
            .SelectMany(teller => teller.GetFields(BindingFlags.Public | BindingFlags.Static)).Select(field => field.GetValue(null)).OfType<string>()]);

        public override void OnMessage(IVaelMessage message) => tell(message);
    }
}
