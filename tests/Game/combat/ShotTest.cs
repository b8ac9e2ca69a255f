/// <summary>Shots of every kind, each fired by a real gun at a ship that stands still.</summary>
public class ShotTest : BattleTest
{
    private const string Guns = "WeaponUnitNormal", Beams = "WeaponUnitDPC";

    private const string BurningBeam =
        """<Weapon class="WeaponUnitDPC" bullet="Ray" damageType="Energy" attackMode="DPC"> <AttrBase attack="10" cooldown="1" duration="5" /> </Weapon>""";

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
    [TestCase("BulletMissileAOEPSThrow", "isMissile='true' aoeBullet='Blast' aoeRadius='8'")]
    [TestCase("VirtualBulletF3DBeamDPC", "", Beams)]
    [TestCase("VirtualBulletFakeLuancher", "fakeBullet='Child'", Beams)]
    public void HurtsWhatItIsFiredAt(string controller, string param, string gun = Guns)
    {
        GivenShot("Child", "BulletMissileNormalGuide", "isMissile='true' rotateSpeed='360'");
        GivenShot("Blast", "BulletAOE", "");
        GivenShot("Tried", controller, param);
        GivenShip("Shooter", hull: 1000, $"""
            <Weapon class="{gun}" bullet="Tried" damageType="Kinetic" attackMode="{(gun == Beams ? "DPC" : "Normal")}">
              <AttrBase attack="100" cooldown="1" duration="3" />
            </Weapon>
            """);
        InfoBullet.Init();

        var (shooter, target) = (Ship(0, 0, 0, "Shooter"), Ship(1, 0, 40));
        shooter.SetMainTarget(target);
        Run(seconds: 12);
        Assert.That(target.curHp, Is.LessThan(target.hp));
        Assert.That(shooter.curHp, Is.EqualTo(shooter.hp));
    }

    [TestCase("Ember_Scout", 28)]
    [TestCase("Ember_Scout", 60)]
    [TestCase("Ember_Citadel", 60)]
    public void AllOfAClusterArrive(string target, int distance)
    {
        GivenShip("Shooter", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Cluster"> <AttrBase attack="100" cooldown="60" /> </Weapon>
            """);
        var (shooter, enemy) = (Ship(0, 0, 0, "Shooter"), UnitManager.CreatePrefabUnit(Battle.players[1]!, target, 1, 0)!);
        enemy.MoveCtrlResetPosition(new Vector3(0, distance, 0), 180);
        enemy.Valid();
        shooter.SetMainTarget(enemy);
        Run(seconds: 10);
        Assert.That(records.Count(r => r.recordType == BattleRecordType.DamageUnit), Is.EqualTo(4));
    }

    [TestCase("Pike")]
    [TestCase("Heron")]
    public void ABeamDoesWhatTheYardTells(string craft)
    {
        GivenShip("Wall", hull: 1000000);
        var (ship, wall) = (Ship(0, 0, 0, craft), Ship(1, 0, 12, "Wall"));
        ship.SetMainTarget(wall);
        Run(seconds: 40);
        Assert.That(records.Count(r => r.recordType == BattleRecordType.DamageUnit) * ship.weapon!.attackInfo.attack / 40, Is.EqualTo(ship.weapon.dps).Within(1));
    }

    private static IEnumerable<string> flyingKinds =>
        typeof(BulletCtrlBase).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(BulletCtrlBase))).Select(t => t.Name);

    [TestCaseSource(nameof(flyingKinds))]
    public void FliesAgainAsTheFirstTime(string controller)
    {
        GivenShot("Child", "BulletNormal", "");
        GivenShot("Tried", controller, $"isMissile='{controller.Contains("Missile")}' rotateSpeed='90' releaseBullet='Child' releaseDistance='15'");
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), Ship(1, 10, 40));
        target.hp = target.curHp = 1_000_000;
        var info = new AttackInfo(null) { attack = 1, aoeRadius = 3 };
        var (first, way) = Fly();
        Run(seconds: 5);
        var (second, again) = Fly();
        Assert.That(second, Is.SameAs(first));
        Assert.That(again, Is.EqualTo(way));

        (Bullet, List<string>) Fly()
        {
            VaelRandom.Seed(1);
            var shot = BulletManager.CreateBullet("Tried", Vector3.UnitY, new Vector3(0, 5, 0), shooter, info, new BulletTarget(target))!;
            var way = new List<string>();
            for (var i = 0; i < 600 && shot.valid; i++)
            {
                way.Add($"{shot.position:F2} {MathF.Round(shot.rotateZ, 1) + 0} {shot.speed:F1}");
                RunFrames();
            }

            shot.Free();
            return (shot, way);
        }
    }

    [TestCase("BulletNormal", 60)]
    [TestCase("BulletNormal", 8)]
    [TestCase("BulletMissileNormal", 25)]
    public void AShieldStopsWhatComesFromOutsideHoweverLongFramesAre(string controller, int framesPerSecond)
    {
        GivenShip("Shielded", hull: 1000, """<Info shield="true" />""", attributes: """shieldHp="1000" """);
        GivenShot("Tried", controller, "");
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), Ship(1, 0, 60, "Shielded"));
        target.shield!.Open();
        for (var i = 0; i < 30; i++)
            BulletManager.CreateBullet("Tried", Vector3.UnitY, new Vector3(0, i * 0.3f, 0), shooter, new AttackInfo(null) { attack = 1 });
        for (var i = 0; i < 4 * framesPerSecond; i++)
            GameLoop.Step(1f / framesPerSecond);
        Assert.That((target.shield.curHp, target.curHp), Is.EqualTo((970, 1000)));
    }

    [Test]
    public void AShotThatClosesInArrivesHoweverLongFramesAre()
    {
        GivenShot("Tried", "BulletLightTargetLock", "");
        GivenShot("Rocket", "BulletMissileNormal", "isMissile='true'");
        InfoBullet.Init();
        var rocket = BulletManager.CreateBullet("Rocket", Vector3.UnitX, new Vector3(-20, 40, 0), Ship(1, 0, 80), new AttackInfo(null))!;
        BulletManager.CreateBullet("Tried", Vector3.UnitY, default, Ship(0, 0, 0), new AttackInfo(null) { attack = 100 }, new BulletTarget(rocket));
        for (var i = 0; i < 10; i++)
            GameLoop.Step(0.1f);
        Assert.That(records.Any(r => r.recordType == BattleRecordType.MissileDie));
    }

    [Test]
    public void ABlastNeedsNoStyle()
    {
        var enemy = Ship(1, 0, 5);
        BulletManager.CreateAOEBullet("Blast", default, new AttackInfo(null) { attack = 10, aoeRadius = 20 }, 0, style: null, 0);
        Run(seconds: 1);
        Assert.That(enemy.hp - enemy.curHp, Is.EqualTo(10));
    }

    [Test]
    public void PointDefenceBeamsShootDownWhatFliesPast()
    {
        GivenShot("Ray", "VirtualBulletF3DBeam", "");
        GivenShot("Rocket", "BulletMissileNormal", "isMissile='true'");
        GivenShip("Guard", hull: 1000, """
            <Weapon class="WeaponLightNormalVB" bullet="Ray" damageType="Energy" fireDistance="25"> <AttrBase attack="10" cooldown="0.5" /> </Weapon>
            """);
        InfoBullet.Init();

        var (enemy, _) = (Ship(1, -40, 15), Ship(0, 0, 0, "Guard"));
        var rocket = BulletManager.CreateBullet("Rocket", Vector3.UnitX, enemy.position, enemy, new AttackInfo(null) { attack = 1 })!;
        Run(seconds: 2.5f);
        Assert.That(records.Where(r => r.recordType == BattleRecordType.MissileDie).Select(r => r.targetMissile), Is.EqualTo(new[] { rocket }));
    }

    [Test]
    public void ABeamIsAsWideOnAShipAsByItself()
    {
        var ship = Ship(0, 0, 0);
        var (alone, held) = (BulletManager.CreateVirtualBullet("Beam", ship, null)!, BulletManager.CreateVirtualBullet("Beam", ship, ship.transform)!);
        Assert.That(held.transform.worldScale.X, Is.EqualTo(alone.transform.worldScale.X).Within(0.001f));
    }

    [TestCase("accuracy='20'", 20)]
    [TestCase("accuracy='20' missileDodge='5'", 5)]
    public void AMissileDodgesAsWellAsItAims(string numbers, float dodge)
    {
        GivenShot("Rocket", "BulletMissileNormal", $"isMissile='true' {numbers}");
        GivenShip("Launcher", hull: 1000, """<Weapon class="WeaponUnitNormal" bullet="Rocket"> <AttrBase attack="10" cooldown="1" /> </Weapon>""");
        InfoBullet.Init();
        Assert.That(Ship(0, 0, 0, "Launcher").weapon!.attackInfo.dodgeMissile, Is.EqualTo(dodge));
    }

    [Test]
    public void AMissileThatIsUsedAgainIsNoLongerAimedAt()
    {
        GivenShot("Rocket", "BulletMissileNormal", "isMissile='true'");
        InfoBullet.Init();
        var (enemy, pick) = (Ship(1, 0, 40), new TargetPick());
        var first = Launch();
        var target = new BulletTarget(first);
        pick.From(target, default);
        first.Free();

        Assert.That(Launch(), Is.SameAs(first));
        Assert.That((target.alive, target.position, pick.pickedAndValid), Is.EqualTo((false, ConstBattle.FarAwayPosition, false)));
        Assert.That(pick.TakeAttack(new AttackInfo(null) { attack = 1 }, null), Is.False);

        Bullet Launch() => BulletManager.CreateBullet("Rocket", Vector3.UnitX, enemy.position, enemy, new AttackInfo(null) { attack = 1 })!;
    }

    [Test]
    public void AShipThatIsUsedAgainIsNoLongerAimedAt()
    {
        var (target, pick) = (new BulletTarget(Ship(1, 0, 40)), new TargetPick());
        var first = target.unit!;
        pick.From(first, default);
        first.Die();
        Run(seconds: 4);

        Assert.That(Ship(1, 0, 60), Is.SameAs(first));
        Assert.That((target.alive, target.position, pick.pickedAndValid), Is.EqualTo((false, ConstBattle.FarAwayPosition, false)));
        target.SetUnit(first);
        Assert.That(target.alive);
    }

    [Test]
    public void ABanEndsABeamThatBurns()
    {
        GivenShot("Ray", "VirtualBulletF3DBeamDPC", "");
        GivenShip("Burner", hull: 1000, BurningBeam);
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0, "Burner"), Ship(1, 0, 40));
        shooter.SetMainTarget(target);
        Run(seconds: 1);
        Assert.That(target.curHp, Is.LessThan(target.hp));

        shooter.ForbidWeapon(null, default, 4);
        Run(seconds: 0.5f);
        var left = target.curHp;
        Run(seconds: 3);
        Assert.That(target.curHp, Is.EqualTo(left));
    }

    [Test]
    public void AJumpEndsABeamThatBurns()
    {
        GivenShot("Ray", "VirtualBulletF3DBeamDPC", "");
        GivenShip("Jumper", hull: 1000, BurningBeam,
            UnitType.Middle, """class="MiddleUnitMainCtrl" """);
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0, "Jumper"), Ship(1, 0, 20));
        shooter.SetMainTarget(target);
        for (var i = 0; i < 40 && target.curHp == target.hp; i++)
            Run(seconds: 0.05f);

        var left = target.curHp;
        Assert.That(left, Is.LessThan(target.hp));
        shooter.Teleport(new Vector3(0, -300, 0), 0, 0);
        Run(seconds: 2);
        Assert.That(target.curHp, Is.EqualTo(left));
    }

    [Test]
    public void APointDefenceBeamThatIsHeldBurnsCraftAmongMissiles()
    {
        GivenShot("Ray", "VirtualBulletF3DBeamDPC", "");
        GivenShot("Crawler", "BulletMissileAOEFlameHuiMieFeiDan", "isMissile='true'");
        GivenShip("Burner", hull: 1000, """
            <Weapon class="WeaponLightDPC" bullet="Ray" damageType="Energy" attackMode="DPC" fireDistance="25">
              <AttrBase attack="10" cooldown="1" duration="1" />
            </Weapon>
            """);
        GivenShip("Fighter", hull: 1000, type: UnitType.Small);
        InfoBullet.Init();
        var (craft, _) = (Ship(1, 0, 18, "Fighter"), Ship(0, 0, 0, "Burner"));
        for (var i = 0; i < 3; i++)
            BulletManager.CreateBullet("Crawler", Vector3.UnitX, new Vector3(-12, 12 + i, 0), craft, new AttackInfo(null) { attack = 1, aoeRadius = 1 });
        Run(seconds: 2);
        Assert.That(craft.curHp, Is.LessThan(craft.hp));
    }

    /// <summary>Guns fire once they look at any part of a ship. The beam starts beside a slender hull then, and swings onto it.</summary>
    [TestCase("VirtualBulletF3DBeam")]
    [TestCase("VirtualBulletF3DBeamDPC")]
    public void ABeamHurtsWhatItWasMeantForThoughItBeginsBesideIt(string controller)
    {
        GivenShot("Ray", controller, "");
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), Ship(1, 0, 40));
        var beam = BulletManager.CreateVirtualBullet("Ray", shooter, null)!;
        beam.Init();
        beam.transform.angle = 20;
        Assert.That(beam.bulletCtrl.Attack(new BulletTarget(target), new AttackInfo(null) { attack = 10 }));
        Run(seconds: 0.6f);
        Assert.That(target.hp - target.curHp, Is.EqualTo(10));
    }

    [TestCase("VirtualBulletF3DBeam")]
    [TestCase("VirtualBulletF3DBeamDPC")]
    public void ABeamTakesNothingBeyondItsReach(string controller)
    {
        GivenShot("Ray", controller, "");
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), Ship(1, 0, 120));
        var beam = BulletManager.CreateVirtualBullet("Ray", shooter, null)!;
        beam.Init();
        Assert.That(beam.bulletCtrl.Attack(new BulletTarget(target), new AttackInfo(null) { attack = 10 }), Is.False);
        Run(seconds: 0.6f);
        Assert.That(target.curHp, Is.EqualTo(target.hp));
    }

    [Test]
    public void AGunIsSilentWhereItsBeamLooksLikeNone()
    {
        Given("Data/Info/Bullet/Ray.xml", """<Bullet> <ModelRef name="Bullet/Missile" /> <Controller name="VirtualBulletF3DBeamDPC" /> </Bullet>""");
        InfoBullet.Init();
        GivenShip("Shooter", hull: 1000, BurningBeam);
        var (shooter, target) = (Ship(0, 0, 0, "Shooter"), Ship(1, 0, 15));
        ExpectError("Ray is a beam, but its model is none");
        shooter.SetMainTarget(target);
        Run(seconds: 1);
        Assert.That(target.curHp, Is.EqualTo(target.hp));
    }

    [TestCase("BulletFake", "")]
    [TestCase("BulletNormal", "")]
    [TestCase("BulletMissileAOE", "aoeBullet='Blast'")]
    public void ShellsThatAreOnlySeenHurtNobody(string controller, string param)
    {
        GivenShot("Blast", "BulletAOE", "");
        GivenShot("Shell", controller, param);
        GivenShot("Rocket", "BulletMissileNormal", "isMissile='true'");
        GivenShot("Stream", "VirtualBulletFakeLuancher", "fakeBullet='Shell'");
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), Ship(1, 0, 30));
        var rocket = BulletManager.CreateBullet("Rocket", -Vector3.UnitY, new Vector3(0, 22, 0), target, new AttackInfo(null) { attack = 1 })!;
        var stream = BulletManager.CreateVirtualBullet("Stream", shooter, null)!;
        stream.Init();
        var aim = new BulletTarget();
        aim.SetUnit(target, target.unitType | UnitType.Flyer);
        stream.bulletCtrl.Attack(aim, new AttackInfo(null) { attack = 10, aoeRadius = 4 });
        Run(seconds: 0.45f);
        Assert.That(rocket.valid, "it has met the first shell, and not yet the ship");
        Run(seconds: 1.55f);
        Assert.That(target.hp - target.curHp, Is.EqualTo(40));
    }

    [TestCase("BulletNormal")]
    [TestCase("BulletFake")]
    public void AShellEndsWithinTheHullThatItMeets(string controller)
    {
        GivenShot("Shell", controller, "");
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), UnitManager.CreatePrefabUnit(Battle.players[1]!, "Ember_Maul", 1, 0)!);
        target.MoveCtrlResetPosition(new Vector3(0, 60, 0), 180);
        target.Valid();
        var aim = new BulletTarget(target);
        aim.AimRangeHitDirOffset(0.5f);
        var shell = BulletManager.CreateBullet("Shell", Vector3.UnitY, default, shooter, new AttackInfo(null) { attack = 1 }, aim)!;
        var end = 0f;
        for (; shell.valid; RunFrames())
            end = shell.position.Y;
        Assert.That(end, Is.InRange(60 - target.boundRadius, 60));
    }

    [TestCase("BulletNormal", "")]
    [TestCase("BulletLightTargetLock", "")]
    [TestCase("BulletMissileNormal", "isMissile='true'")]
    public void AFaultyBuffOnItsTargetCostsAShotAndNoMore(string controller, string param)
    {
        GivenShot("Tried", controller, param);
        InfoBullet.Init();
        var (shooter, target) = (Ship(0, 0, 0), Ship(1, 0, 30));
        var faulty = new Faulty();
        faulty.New("", nameof(Faulty), nameof(Faulty), BuffGetMode.Normal);
        faulty.Init(target, null, null);
        target.buffList.Add(faulty);

        var attack = new AttackInfo(null) { attack = 10 };
        var shot = BulletManager.CreateBullet("Tried", Vector3.UnitY, shooter.position, shooter, attack, new BulletTarget(target))!;
        Run(seconds: 2);
        ExpectError("wrong");
        Assert.That(shot.isFree);
    }

    [Test]
    public void WhatHangsAmongTheShotsGoesWithTheBattle()
    {
        GivenShot("Tried", "BulletNormal", "");
        InfoBullet.Init();
        var ship = Ship(0, 0, 0);
        var shot = BulletManager.CreateBullet("Tried", Vector3.UnitY, default, ship, new AttackInfo(null))!;
        var flying = shot.transform.parent!;
        shot.Free();
        shot.transform.SetParent(flying, keepWorld: false);
        _ = new SceneObject("Lost", flying);
        for (var i = 0; i < 2; i++)
            shot = BulletManager.CreateBullet("Tried", Vector3.UnitY, default, ship, new AttackInfo(null))!;
        shot.model = null!;
        BulletManager.Clear();
        ExpectErrors();
        RunFrames();
        Assert.That(flying.childCount, Is.Zero);
    }

    [Test]
    public void AGunThatIsGoneHoldsNobodyUp() => Assert.That(new BulletTarget(Ship(1, 0, 20)).RotateToFuturePosition(10, 5, null!));

    private sealed class Faulty : Buff
    {
        public override void OnNew() => attackByEffect = true;
        public override void OnDamageBy(Unit? attacker, TargetPick target, Vector3 attackFromPos,
            AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify, IDamageSource? damageSource) =>
            throw new InvalidOperationException("wrong");
    }

    [Test]
    public void TheFlashesOfABallBelongToWhoeverFiredIt()
    {
        GivenShot("Ray", "VirtualBulletF3DBeam", "");
        GivenShot("Ball", "BulletLightningBall", "chainBullet='Ray'");
        InfoBullet.Init();
        var (first, second, info) = (Ship(0, 0, 0), Ship(0, 5, 0), new AttackInfo(null) { attack = 10, aoeRadius = 60 });
        Ship(1, 0, 30);
        var ball = Fire(first);
        ball.Free();
        Assert.That(Fire(second), Is.SameAs(ball));
        Assert.That(records.Where(r => r.recordType == BattleRecordType.DamageUnit).Select(r => r.srcUnit).Distinct(), Is.EqualTo(new[] { first, second }));

        Bullet Fire(Unit shooter)
        {
            var fired = BulletManager.CreateBullet("Ball", Vector3.UnitY, shooter.position, shooter, info)!;
            Run(seconds: 0.2f);
            fired.Call("OnStartCast");
            Run(seconds: 0.8f);
            return fired;
        }
    }

    [Test]
    public void ABallDriftsOnAndStrikesAfterItsShipIsGone()
    {
        GivenShot("Ray", "VirtualBulletF3DBeamDPC", "");
        GivenShot("Ball", "BulletLightningBall", "chainBullet='Ray'");
        InfoBullet.Init();
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 30));
        var ball = BulletManager.CreateBullet("Ball", Vector3.UnitY, ship.position, ship, new AttackInfo(null) { attack = 10, aoeRadius = 60 })!;
        ball.Call("OnStartCast");
        ship.SelfDestory();
        Run(seconds: 1);
        Assert.That(enemy.curHp, Is.LessThan(enemy.hp));
    }

    private void GivenShot(string name, string controller, string param) => Given($"Data/Info/Bullet/{name}.xml", $"""
        <Bullet>
          <ModelRef name="Bullet/{(controller.StartsWith("Virtual") ? "Beam" : "Missile")}" />
          <Controller name="{controller}" />
          <Param speed="30" distance="90" {param} />
        </Bullet>
        """);
}
