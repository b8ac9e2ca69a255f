/// <summary>How often weapons fire, and how hard.</summary>
public class WeaponTest : BattleTest
{
    /// <summary>One buff makes heavy guns fire twice as often, for good. Others come and go all the time.</summary>
    [TestCase(60, Description = "while it lasts")]
    [TestCase(1, Description = "after it")]
    public void OtherBuffsChangeNoCooldown(float duration)
    {
        GivenShip("Slow", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Kinetic"> <AttrBase attack="1" cooldown="4" /> </Weapon>
            """);
        var (ship, target) = (Ship(0, 0, 0, "Slow"), Ship(1, 0, 12));
        ship.part.partSub = PartSub.WeaponHeavy;
        ship.SetMainTarget(target);
        Give<BuffKuangReGangYin>(ship, duration);
        for (var i = 0; i < 41; i++)
        {
            Give<BuffForShow>(ship, 0.2f);
            Run(seconds: 0.5f);
        }

        Assert.That(records.Count(r => r.recordType == BattleRecordType.DamageUnit), Is.EqualTo(11));
    }

    [Test]
    public void AReductionShortensTheCooldownThatRunsOnce()
    {
        GivenShip("Slow", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Kinetic"> <AttrBase attack="1" cooldown="10" /> </Weapon>
            """);
        var (ship, target) = (Ship(0, 0, 0, "Slow"), Ship(1, 0, 12));
        ship.SetMainTarget(target);
        Run(seconds: 1);
        ship.weapon!.cooldownBuffReduce = 4;
        for (var i = 0; i < 10; i++)
            ship.weapon.OnBuffChange();
        Run(seconds: 4.5f);
        Assert.That(target.curHp, Is.EqualTo(target.hp - 1));
        Run(seconds: 1.5f);
        Assert.That(target.curHp, Is.EqualTo(target.hp - 2));
    }

    [TestCase("jump")]
    [TestCase("ban")]
    public void ABurstEndsWhereItsShipMayNoLongerFire(string why)
    {
        GivenShip("Rattler", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Kinetic" attackInterval="0.1"> <AttrBase attack="1" attackCount="20" cooldown="10" /> </Weapon>
            """, UnitType.Middle, """class="MiddleUnitMainCtrl" """);
        var (ship, target) = (Ship(0, 0, 0, "Rattler"), Ship(1, 0, 12));
        ship.SetMainTarget(target);
        Run(seconds: 0.5f);
        Assert.That(target.curHp, Is.LessThan(target.hp));
        if (why == "jump")
            ship.Teleport(default, 0, 0);
        else
            ship.ForbidWeapon(null, default, 5);
        Run(seconds: 0.1f);
        var left = target.curHp;
        Run(seconds: 0.3f);
        Assert.That(target.curHp, Is.EqualTo(left));
    }

    /// <summary>It finds craft by itself.</summary>
    [Test]
    public void ALightBeamBurnsOnWhateverItsShipAimsAt()
    {
        GivenShip("Craft", hull: 1000, type: UnitType.Small);
        GivenShip("Tower", hull: 1000, """
            <Weapon class="WeaponLightDPC" attackMode="DPC" bullet="LightBeam" damageType="Real"> <AttrBase attack="1" cooldown="100" duration="3" /> </Weapon>
            """);
        var (tower, craft) = (Ship(0, 0, 0, "Tower"), Ship(1, 0, 12, "Craft"));
        Run(seconds: 1);
        tower.SetMainTarget(Ship(1, 5, 40));
        Run(seconds: 4);
        Assert.That(craft.hp - craft.curHp, Is.EqualTo(7));
    }

    [Test]
    public void AWeaponGathersLightForAsLongAsItTakes()
    {
        GivenShip("Lamp", hull: 1000, """<Weapon class="WeaponUnitNormal" bullet="Shell" fireGuidingTime="0.4"> <AttrBase attack="1" /> </Weapon>""");
        var weapon = Ship(0, 0, 0, "Lamp").weapon!;
        weapon.weaponInfo.fireGuidingEffect = "Default";
        Assert.That(new GatheringGun(weapon).Lights().Select(light => light!.GetPlayDuration()), Is.Not.Empty.And.All.EqualTo(0.4f));
    }

    private sealed class GatheringGun(Weapon weapon) : WeaponUnitNormal(weapon)
    {
        public List<Effect?> Lights()
        {
            OnNew(SimpleUnitDefine.GetInfoWeapon(unit.unitName)!);
            CreateFireGuidingEffects();
            return fireGuidingEffects;
        }
    }
}
