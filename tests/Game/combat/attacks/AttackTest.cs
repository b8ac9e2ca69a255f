using static DamageType;

/// <summary>Worked examples: what a hit does to a hull or a shield.</summary>
public class AttackTest : BattleTest
{
    [TestCase(100, Normal, DefenceType.Heavy, 0, 0, 100)]
    [TestCase(100, Kinetic, DefenceType.Heavy, 0, 0, 85)]
    [TestCase(237, Kinetic, DefenceType.Heavy, 60, 25, 100)]
    [TestCase(100, Kinetic | AntiLight, DefenceType.Light, 0, 0, 184, Description = "1.85 in single precision is a little less")]
    [TestCase(100, Kinetic | AntiLight, DefenceType.Heavy, 0, 0, 85)]
    [TestCase(100, Explosive, DefenceType.Building, 0, 0, 25)]
    [TestCase(100, Mine, DefenceType.Mine, 0, 0, 300)]
    [TestCase(100, Real, DefenceType.Heavy, 500, 500, 100)]
    [TestCase(1, Kinetic, DefenceType.Heavy, 9000, 0, 1, Description = "no armour stops a hit entirely")]
    public void AHullTakes(int attack, DamageType type, DefenceType hull, int defence, int resistance, int damage)
    {
        var target = Target(hull, defence, resistance);
        Assert.That(Strike(target, attack, type), Is.EqualTo(damage));
        Assert.That(target.hp - target.curHp, Is.EqualTo(damage));
    }

    [TestCase(0, 0, false, 100, 50)]
    [TestCase(100, 0, false, 100, 66, Description = "half of the defence counts")]
    [TestCase(0, 100, false, 100, 50, Description = "resistance is none here")]
    [TestCase(0, 0, true, 100, 100)]
    public void PenetrationWeakensDefence(int ofDefence, int ofResistance, bool ignoresArmour, int defence, int damage)
    {
        var target = Target(DefenceType.Heavy, defence, 0);
        var dealt = Strike(target, 100, Normal, i =>
        {
            i.defencePenetration = ofDefence;
            i.resistancePenetration = ofResistance;
            i.armorIgnore = ignoresArmour;
        });
        Assert.That(dealt, Is.EqualTo(damage));
    }

    /// <summary>The example that the tables of weapons are balanced on, from a buffed attack to the number on the screen.</summary>
    [Test]
    public void ACriticalHitGoesThroughAllLayers()
    {
        var target = Target(DefenceType.Heavy, defence: 60, resistance: 25);
        var armour = Give<BuffTgDamageTypeReduce>(target);
        armour.damageReducePercent = 25;
        var hits = Enumerable.Range(0, 60).Select(_ =>
        {
            target.curHp = target.hp;
            return Strike(target, 237, Kinetic, i => (i.critProb, i.critAttackAddPercent) = (100000, 140));
        });
        Assert.That(hits.Distinct().Order(), Is.EqualTo(new[] { 75, 174 }));
    }

    [TestCase(39, 71)]
    [TestCase(40, 0)]
    public void ImmunityNeedsResistance(int resistance, int damage)
    {
        var target = Target(DefenceType.Heavy, 0, resistance);
        Array.Fill(target.resistanceList.immuneList, true);
        Assert.That(Strike(target, 100, Energy), Is.EqualTo(damage));
    }

    [TestCase(20, 0, 0, 20)]
    [TestCase(20, 0, 10, 0, Description = "a large ship gets out of the way of no missile")]
    [TestCase(0, 30, 10, 20)]
    public void ShipsDodge(float large, float small, float accuracy, int percent)
    {
        var (target, shot) = (Target(DefenceType.Super, 0, 0), new AttackInfo(null) { accuracy = accuracy });
        target.dodgeLarge = large;
        target.dodge = small;
        var dodged = Enumerable.Range(0, 5000).Count(_ => AttackCalc.UnitDodgeTest(target, shot, new TargetPick(), out var _));
        Assert.That(dodged / 50f, Is.EqualTo(percent).Within(2));
    }

    /// <summary>10 percent for a fighter, as much again for each class above it, and nothing from before.</summary>
    [TestCase(1, DefenceType.Light, 110)]
    [TestCase(1, DefenceType.Super, 140)]
    [TestCase(1, DefenceType.Building, 110)]
    [TestCase(-1, DefenceType.Super, 100)]
    public void HitsFromBehindDoMoreToLargeShips(float ahead, DefenceType hull, int damage)
    {
        var (target, pick) = (Target(hull, 0, 0), new TargetPick());
        var attacker = Ship(0, 0, -20);
        Give<BuffAttackBack>(attacker).damageAddPercent = 10;
        pick.From(target, default);
        pick.dir = target.up.Flat() * ahead;
        new AttackInfo(null) { attack = 100, damageType = Real }.AttackOn(pick, attacker.position, attacker);
        Assert.That(target.hp - target.curHp, Is.EqualTo(damage));
    }

    [Test]
    public void WhatAShieldCannotHoldHitsTheHull()
    {
        GivenShip("Shielded", hull: 1000, """<Info shield="true" />""", attributes: """shieldHp="60" """);
        var target = Ship(1, 0, 20, "Shielded");
        target.defenceType = DefenceType.Heavy;
        target.defence = 100;
        target.shield!.Open();
        // 100 x 1.35 on the shield; of the 75 beyond it 0.85 x 1/2 on the hull, whose defence is not pierced any more.
        Strike(target, 100, Kinetic, i => i.defencePenetration = 9999);
        Assert.That((target.shield.IsWork(), target.hp - target.curHp), Is.EqualTo((false, 31)));
    }

    [Test]
    public void WhatIsLeftOfACriticalHitIsAPlainOne()
    {
        GivenShip("Shielded", hull: 1000, """<Info shield="true" />""", attributes: """shieldHp="60" """);
        var target = Ship(1, 0, 20, "Shielded");
        target.shield!.Open();
        Strike(target, 100, Real, i => (i.critProb, i.critAttackAddPercent) = (1_000_000, 140));
        Assert.That(records.Where(r => r.recordType is BattleRecordType.DamageShield or BattleRecordType.DamageUnit).Select(r => (r.recordType, r.crit)),
            Is.EqualTo(new[] { (BattleRecordType.DamageShield, true), (BattleRecordType.DamageUnit, false) }));
    }

    [Test]
    public void HealingEndsWithAWholeHullAndAFullShield()
    {
        GivenShip("Shielded", hull: 1000, """<Info shield="true" />""", attributes: """shieldHp="60" """);
        var target = Ship(1, 0, 20, "Shielded");
        target.shield!.Open();
        (target.curHp, target.shield.curHp) = (990, 50);
        new MedicInfo(null) { unitMedic = 50, shieldMedic = 50 }.MedicOn(target, target.position, null);
        Assert.That((target.curHp, target.shield.curHp), Is.EqualTo((1000, 60)));
    }

    [Test]
    public void HealsDoMoreForAShipAsLongAsAnEffectSaysSo()
    {
        var ship = Ship(0, 0, 0);
        var effect = Buff.CreateAndAdd(ship, null, nameof(BuffExtraMedicAddPercent), nameof(BuffExtraMedicAddPercent), BuffGetMode.Normal)!;
        var more = Healed();
        ship.CancelBuff(effect);
        Assert.That((more, Healed()), Is.EqualTo((140, 100)));

        int Healed()
        {
            ship.curHp = 500;
            new MedicInfo(null) { unitMedic = 100, extraMedic = false }.MedicOn(ship, ship.position, null);
            return ship.curHp - 500;
        }
    }

    [Test]
    public void AShotUnderWayWhenTheShieldBreaksHitsTheHull()
    {
        GivenShip("Shielded", hull: 1000, """<Info shield="true" />""", attributes: """shieldHp="60" """);
        var (target, pick) = (Ship(1, 0, 20, "Shielded"), new TargetPick());
        target.shield!.Open();
        pick.From(target, default);
        target.shield.Broken(default);
        pick.TakeAttack(new AttackInfo(null) { attack = 100 }, null);
        Assert.That(target.hp - target.curHp, Is.EqualTo(100));
    }

    [Test]
    public void WhatACircleFindsCanBeHit()
    {
        var (target, pick) = (Ship(1, 0, 20), new TargetPick());
        Assert.That(pick.PickCircle(target.position, 1, LayerManager.GetOppMask(0, UnitType.AllUnit)), Is.True);
        pick.TakeAttack(new AttackInfo(null) { attack = 100 }, null);
        Assert.That(target.hp - target.curHp, Is.EqualTo(100));
    }

    private static SimpleUnit Target(DefenceType hull, int defence, int resistance)
    {
        var target = Ship(1, 0, 20);
        target.defenceType = hull;
        target.defence = defence;
        Array.Fill(target.resistanceList.resistanceList, resistance);
        return target;
    }

    private int Strike(Unit target, int attack, DamageType type, Action<AttackInfo>? more = null)
    {
        var (pick, info, told) = (new TargetPick(), new AttackInfo(null) { attack = attack, damageType = type }, records.Count);
        info.antiList.Load(type, null, CharType.WeaponAntiMini);
        more?.Invoke(info);
        info.CalcF();
        pick.From(target, default);
        pick.TakeAttack(info, null);
        return records.Skip(told).Where(r => r.recordType == BattleRecordType.DamageUnit).Sum(r => r.value);
    }
}
