/// <summary>Shots of every kind, each fired by a real gun at a ship that stands still.</summary>
public class ShotTest : BattleTest
{
    private const string Guns = "WeaponUnitNormal", Beams = "WeaponUnitDPC";

    [TestCase("BulletNormal", "")]
    [TestCase("BulletNormalPS", "")]
    [TestCase("BulletNormalPSTracking", "rotateSpeed='90'")]
    [TestCase("BulletLightTargetLock", "")]
    [TestCase("BulletMissileNormal", "isMissile='true'")]
    [TestCase("BulletMissileNormalTracking", "isMissile='true' rotateSpeed='90'")]
    [TestCase("BulletMissileNormalLockTracking", "isMissile='true' rotateSpeed='90'")]
    [TestCase("BulletMissileNormalDazzled", "isMissile='true' rotateSpeed='180'")]
    [TestCase("BulletMissileNormalFlameThrow", "isMissile='true'")]
    [TestCase("BulletMissileNormalSplit", "isMissile='true' releaseBullet='Child' releaseDistance='15'")]
    [TestCase("BulletMissileAOE", "isMissile='true' aoeBullet='Blast' aoeRadius='8'")]
    [TestCase("BulletMissileAOEPSAimAndSpeedUp", "isMissile='true' aoeBullet='Blast' aoeRadius='8' rotateSpeed='90'")]
    [TestCase("VirtualBulletF3DBeamDPC", "", Beams)]
    [TestCase("VirtualBulletFakeLuancher", "fakeBullet='Child'", Beams)]
    public void HurtsWhatItIsFiredAt(string controller, string param, string gun = Guns)
    {
        GivenShot("Child", "BulletMissileNormalGuide", "isMissile='true' rotateSpeed='360'");
        GivenShot("Blast", "BulletAOE", "");
        GivenShot("Tried", controller, param);
        GivenShip("Shooter", hull: 1000, $"""<Weapon class="{gun}" bullet="Tried" damageType="Kinetic" attackMode="{(gun == Beams ? "DPC" : "Normal")}"> <AttrBase attack="100" cooldown="1" duration="3" /> </Weapon>""");
        InfoBullet.Init();

        var (shooter, target) = (Ship(0, 0, 0, "Shooter"), Ship(1, 0, 40));
        shooter.SetMainTarget(target);
        Run(seconds: 12);
        Assert.That(target.curHp, Is.LessThan(target.hp));
        Assert.That(shooter.curHp, Is.EqualTo(shooter.hp));
    }

    private void GivenShot(string name, string controller, string param) => Given($"Data/Info/Bullet/{name}.xml", $"""
        <Bullet> <ModelRef name="Bullet/{(controller.StartsWith("Virtual") ? "Beam" : "Missile")}" /> <Controller name="{controller}" /> <Param speed="30" distance="90" {param} /> </Bullet>
        """);
}
