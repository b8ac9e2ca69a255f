/// <summary>What single skills do.</summary>
public class SkillKindsTest : SkillTest
{
    [SetUp]
    public void BeginScripts() => StartScripts();

    private static IEnumerable<string> all => ContentFolder.roots.Select(r => Path.Combine(r, "Data/Info/Skill")).Where(Directory.Exists)
        .SelectMany(Directory.GetFiles).Select(f => Path.GetFileNameWithoutExtension(f)!).Order();

    /// <summary>A carrier uses each skill of the game on an enemy, is banned, casts again, and dies in the middle of it. Nothing stays on the others.</summary>
    [TestCaseSource(nameof(all))]
    public void EachBearsABattle(string name)
    {
        var friend = Ship(0, 30, -20);
        var ship = Caster(name, out var skill);
        var enemy = ship.mainTarget!;
        var isCast = skill.mode != SkillCastMode.Passive;
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast(), Is.EqualTo(isCast));
        Run(seconds: 4);
        ship.ForbidSkill(null, default, 1);
        Run(seconds: skill.cooldown + skill.duration + skill.prepareTime);
        skill.Cast();
        Run(seconds: 1);
        ship.curHp = 0;
        Run(seconds: 12);
        Assert.That(ship.isAlive, Is.EqualTo(name == "TwiceLit"));
        Assert.That(LeftOn(friend, skill).Concat(LeftOn(enemy, skill)), Is.Empty);
        Assert.That(log.Select(l => l.text), Has.None.Contains("Buff.CreateAndAdd"));
    }

    private static IEnumerable<string> LeftOn(Unit ship, Skill skill)
    {
        var numbers = new object?[] { ship, ship.shield.Live() }.OfType<object>().SelectMany(owner => owner.GetType().GetFields()
            .Where(f => f.Name.EndsWith("BuffAdd", StringComparison.Ordinal) && Convert.ToSingle(f.GetValue(owner)) != 0).Select(f => f.Name));
        return [.. numbers, .. LooksOf(ship), .. ship.GetBuffList().Where(b => b.srcSkill == skill).Select(b => b.buffName)];
    }

    /// <summary>Light on its hull, or a hull that is drawn in another way.</summary>
    private static IEnumerable<string> LooksOf(Unit ship) => ship.model!.GetAllBelow<HullLight>().Where(l => l.enabled).Select(l => l.name)
        .Concat(ship.model.GetAllBelow<EffectModelSpriteMaterialChange>().Select(e => e.name));

    private static IEnumerable<string> cards => all.Where(name => InfoOf(name).Contains("cardPointCost", StringComparison.Ordinal));

    private static string InfoOf(string skill) =>
        File.ReadAllText(ContentFolder.roots.Select(r => Path.Combine(r, "Data/Info/Skill", skill + ".xml")).First(File.Exists));

    [TestCaseSource(nameof(cards))]
    public void EachCardIsSeenOnAShip(string name)
    {
        Caster(name, out var skill);
        Assert.That(IsSeen(), Is.False);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        for (var i = 0; i < 40 && !IsSeen(); i++)
            Run(seconds: 0.1f);
        Assert.That(IsSeen());

        static bool IsSeen() => UnitManager.GetSmallUnits(0).Count > 0 || UnitManager.allUnits.Any(u => LooksOf(u).Any());
    }

    /// <summary>Most ships are lost soon after their shields.</summary>
    [Test]
    public void TheTideDoesNotShineOnAWreck()
    {
        var ship = Caster("Tide", out _);
        ship.shield!.Open();
        Run(seconds: 0.5f);
        Assert.That(LooksOf(ship), Is.Not.Empty);
        ship.curHp = 0;
        Run(seconds: 3);
        Assert.That((ship.isAlive, ship.model != null), Is.EqualTo((false, true)));
        Assert.That(LooksOf(ship), Is.Empty);
    }

    [TestCase("LongFuse")]
    [TestCase("RainOfFire")]
    [TestCase("Sunfall")]
    public void WhomAGreatCardIsForIsShownUntilItFalls(string name)
    {
        Caster(name, out var skill);
        skill.defaultTargetFinder!.AutoFind("");
        skill.ShowTargetIndicator();
        Assert.That(skill.Cast());
        Run(seconds: skill.prepareTime - 0.1f);
        Assert.That(IsShown());
        Run(seconds: 0.2f);
        Assert.That(IsShown(), Is.False);

        static bool IsShown() => SkillTargetIndicatorManager.instance!.GetAllBelow<SkillTargetIndicator>(inactive: true).Exists(i => i.sceneObject.isActive);
    }

    [TestCase("BallLightning")]
    [TestCase("LongFuse")]
    [TestCase("RainOfFire")]
    [TestCase("Sunfall")]
    public void ABlowThatIsBrokenOffHurtsNobody(string name)
    {
        var ship = Caster(name, out var skill);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: skill.prepareTime * 0.9f);
        ship.ForbidSkill(null, default, 1);
        Run(seconds: 20);
        Assert.That(records.Count(r => r.attackInfo?.srcSkill == skill), Is.Zero);
    }

    [TestCase("GroupShield")]
    [TestCase("Phase")]
    [TestCase("Tide")]
    [TestCase("TwinMend")]
    public void ACastEndsWithTheSkillsOfItsShip(string name)
    {
        var ship = Caster(name, out var skill);
        var defence = ship.shield!.defenceBuffAdd;
        if (skill.mode != SkillCastMode.Passive)
            Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: skill.prepareTime + 0.5f);
        ship.Recalc();
        Run(seconds: 2);
        Assert.That((string.Join(' ', LooksOf(ship)), ship.shield.defenceBuffAdd), Is.EqualTo(("", defence)));
    }

    [TestCase("ConcussionShells")]
    [TestCase("MarkingRounds")]
    public void WhatAShipGainsHelpsItAgainstTheNextEnemy(string name)
    {
        var ship = Caster(name, out var skill);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 1);
        ship.mainTarget!.SelfDestory();
        Run(seconds: skill.duration - 2);
        Assert.That(ship.GetBuffList().Count(b => b.srcSkill == skill), Is.EqualTo(1));
        Run(seconds: 2);
        Assert.That(ship.GetBuffList().Count(b => b.srcSkill == skill), Is.Zero);
    }

    [Test]
    public void ASkillThatBuildsItsShipAnewLeavesNoLook()
    {
        var ship = Cruiser(0, 0, "Ember_Halberd");
        var skill = Learn<RefittingSkill>(ship, """<Generic duration="9" /> <Target finder="SkillTargetSelf" /> <CastEffect unitAction="LookDefence" />""");
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 1);
        Assert.That((string.Join(' ', skill.notes), LooksOf(ship)), Is.EqualTo(("cast end", Array.Empty<string>())));
    }

    private sealed class RefittingSkill : NotingSkill
    {
        public override void OnStartCast()
        {
            base.OnStartCast();
            unit.Recalc();
        }
    }

    [Test]
    public void ABuffThatEndsItselfTakesItsLookAlong()
    {
        var ship = Cruiser(0, 0, "Ember_Halberd");
        var skill = Learn<NotingSkill>(ship, """<CastEffect receiverAction="LookDefence" />""");
        var buff = Buff.CreateAndAdd(ship, skill, nameof(BuffForShow), "Shown", BuffGetMode.Normal)!;
        Run(seconds: 1);
        Assert.That(LooksOf(ship), Is.Not.Empty);
        buff.cancel = true;
        Run(seconds: 2);
        Assert.That(LooksOf(ship), Is.Empty);
    }

    private AssembleUnit Caster(string name, out Skill skill)
    {
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        var (ship, enemy) = (Cruiser(0, -20, "Ember_Longdeck"), Cruiser(1, 20, "Ember_Halberd"));
        ship.SetMainTarget(enemy);
        ship.curHp /= 2;
        // Some cards take away what an enemy has gained.
        Give<BuffForShow>(enemy);
        skill = Teach(ship, ship.moduleCarriers[0], name, level: 4, star: 2);
        return ship;
    }

    [Test]
    public void LightningStrikesCraftAndAddsToOtherArmour()
    {
        var (ship, craft) = (Ship(0, 0, 0), Ship(1, 0, 12, "Moth"));
        Learn(ship, """
            <Controller class="SkillSelfBuffPassive" /> <Info buff="BuffTgDamageTypeReduce" reduceDamageType="Energy" />
            <AttrBase damageReducePercent="50" />
            """);
        Learn(ship, """
            <Controller class="SkillLeiYunLightningChain" /> <Info chainBullet="Arc" bullet="Arc" buff="BuffTgDamageTypeReduce" reduceDamageType="Energy" />
            <AttrBase attack="10" attackRadius="20" chainCount="3" damageReducePercent="50" />
            """);
        Run(seconds: 3);
        Assert.That((Hit(ship, 100, DamageType.Energy), craft.curHp < craft.hp), Is.EqualTo((25, true)));
    }

    [Test]
    public void LightningRestsWhileItsShipLiesDead()
    {
        var (ship, enemy) = (Cruiser(0, 0, "Ember_Gatehouse"), Ship(1, 0, 30));
        enemy.hp = enemy.curHp = 1_000_000;
        Run(seconds: 2);
        Assert.That(Loss(1), Is.Positive);
        ship.curHp = 0;
        Run(seconds: 0.1f);
        Assert.That(Loss(2), Is.Zero);
        Run(seconds: 2);
        Assert.That((ship.isAlive, Loss(2) > 0), Is.EqualTo((true, true)));

        int Loss(float seconds)
        {
            var hull = enemy.curHp;
            Run(seconds);
            return hull - enemy.curHp;
        }
    }

    [TestCase("SkillRayPierceLauncher")]
    [TestCase("SkillMoShiHeBao")]
    [TestCase("SkillBasicMedicLink")]
    public void ASkillThatNamesNoShotHasTheUsualOne(string kind)
    {
        var (ship, target) = (Ship(0, 0, 0), Ship(1, 0, 30));
        target.hp = 100_000;
        target.curHp = 50_000;
        ship.SetMainTarget(target);
        var skill = Learn(ship, $"""
            <Controller class="{kind}" /> <Generic prepareTime="1" duration="3" /> <Target finder="SkillTargetEnemyMain" castDistance="90" />
            <AttrBase attack="100" hpRecoverFinal="300" />
            """);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 6);
        Assert.That(target.curHp, Is.Not.EqualTo(50_000));
    }

    [TestCase(40)]
    [TestCase(60)]
    public void EachMissileOfARingTurnsToTheEnemyAndArrives(float distance)
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, distance));
        enemy.hp = enemy.curHp = 1_000_000;
        var skill = Learn(ship, """
            <Controller class="SkillFuYouPao" /> <Target finder="SkillTargetEnemyNearest" castDistance="70" />
            <Info bullet="Firework" /> <AttrBase attack="100" attackCount="12" />
            """);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 12);
        Assert.That(records.Count(r => r.recordType == BattleRecordType.DamageUnit && r.targetUnit == enemy), Is.EqualTo(12));
    }

    [Test]
    public void ARepairBeamGoesOnWhenItsShipHasRisen()
    {
        var (ship, friend) = (Cruiser(0, 0, "Ember_Gatehouse"), Ship(0, 0, 40));
        friend.hp = 1_000_000;
        friend.curHp = 1;
        Run(seconds: 1);
        var skill = Learn(ship, """
            <Controller class="SkillDualMedicLink" /> <Generic duration="20" /> <Target finder="SkillTargetSelfAndOurLowestHpRecover" castDistance="90" />
            <Info bullet="MendLink" /> <AttrBase hpRecoverFinal="2000" />
            """);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 2);
        ship.curHp = 0;
        Run(seconds: 4);
        var hull = friend.curHp;
        Run(seconds: 3);
        Assert.That((ship.isAlive, friend.curHp > hull), Is.EqualTo((true, true)));
    }

    [Test]
    public void LightningEndsWithItsShip()
    {
        var (ship, enemy) = (Cruiser(0, 0, "Ember_Halberd"), Ship(1, 0, 16));
        Learn(ship, """
            <Controller class="SkillLeiYunLightningChain" /> <Info chainBullet="Arc" bullet="Arc" buff="BuffLeiYun" />
            <AttrBase attack="10" attackRadius="30" chainCount="3" />
            """);
        Run(seconds: 2);
        Assert.That(enemy.curHp, Is.LessThan(enemy.hp));
        ship.SelfDestory();
        Run(seconds: 0.1f);
        var left = enemy.curHp;
        Run(seconds: 2);
        Assert.That(enemy.curHp, Is.EqualTo(left));
    }

    [Test]
    public void LightningEndsWithABanAndStrikesAgainAfterIt()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 16));
        Learn(ship, """
            <Controller class="SkillLeiYunLightningChain" /> <Info chainBullet="Arc" bullet="Arc" buff="BuffLeiYun" />
            <AttrBase attack="10" attackRadius="30" chainCount="3" />
            """);
        Run(seconds: 2);
        ship.ForbidSkill(null, default, 3);
        Run(seconds: 1);
        var left = enemy.curHp;
        Run(seconds: 1.9f);
        Assert.That(enemy.curHp, Is.EqualTo(left).And.LessThan(enemy.hp));
        Run(seconds: 2);
        Assert.That(enemy.curHp, Is.LessThan(left));
    }

    [Test]
    public void LightningStrikesWhoeverComesBack()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 16));
        enemy.hp = enemy.curHp = 1_000_000;
        Learn(ship, """
            <Controller class="SkillLeiYunLightningChain" /> <Info chainBullet="Arc" bullet="Arc" buff="BuffLeiYun" />
            <AttrBase attack="10" attackRadius="20" chainCount="3" />
            """);
        Run(seconds: 2);
        enemy.MoveCtrlResetPosition(new Vector3(0, 40, 0), 180);
        Run(seconds: 2);
        enemy.MoveCtrlResetPosition(new Vector3(0, 16, 0), 180);
        var hull = enemy.curHp;
        Run(seconds: 2);
        Assert.That(enemy.curHp, Is.LessThan(hull));
    }

    [Test]
    public void ABanGivesNoShieldBack()
    {
        var ship = Cruiser(0, 0, "Ember_Halberd");
        Learn(ship, """<Controller class="SkillEnergyShouHu" /> <Info buff="BuffEnergyShouHu" />""");
        Run(seconds: 0.5f);
        Assert.That(ship.shield!.curHp, Is.EqualTo(ship.shield.hp));
        ship.shield.Broken(default);
        ship.ForbidSkill(null, default, 1);
        Run(seconds: 1.5f);
        Assert.That((ship.isForbidSkill, ship.shield.IsWork()), Is.EqualTo((false, false)));
    }

    [Test]
    public void ABanStopsNoOath()
    {
        var (ship, friends) = (Ship(0, 0, 0, "Gunboat"), new[] { Ship(0, 20, 0), Ship(0, 40, 0) });
        Learn(ship, """
            <Controller class="SkillXueXingZhiLi" /> <Info buff="BuffXueXingZhiLi" holderBuff="BuffXueXingZhiLiHolder" />
            <AttrBase attackAddPercentBase="0" powerUpPercent="10" attackAddPercentLimit="40" />
            """);
        Run(seconds: 0.5f);
        foreach (var friend in friends)
        {
            friend.SelfDestory();
            ship.ForbidSkill(null, default, 1);
            Run(seconds: 1.5f);
        }
        Assert.That(ship.weapon!.attackInfoBuffed.attack, Is.EqualTo(120));
    }

    [Test]
    public void AWallOfShieldsWeakensNone()
    {
        var (full, broken) = (Cruiser(0, 0, "Ember_Halberd"), Cruiser(0, 60, "Ember_Halberd"));
        Run(seconds: 0.1f);
        full.shield!.Open();
        broken.shield!.Broken(default);
        Learn(full, """
            <Controller class="SkillQunTiHuDun" /> <Generic duration="5" /> <Target finder="SkillTargetNone" />
            <AttrBase percent="40" shieldHp="0" defence="0" />
            """).Cast();
        Run(seconds: 0.1f);
        Assert.That((full.shield.curHp, broken.shield.curHp), Is.EqualTo((full.shield.hp, broken.shield.hp * 2 / 5)));
    }

    [Test]
    public void ASecondWingFightsAsWellAsTheFirst()
    {
        var ship = Cruiser(0, 0, "Ember_Longdeck");
        Learn(ship, """
            <Controller class="SkillQunLangXiaoYing" /> <Generic duration="6" /> <Target finder="SkillTargetNone" />
            <AttrBase attackUpPercent="30" />
            """).Cast();
        Run(seconds: 4);
        Assert.That(UnitManager.GetSmallUnits(0).Select(craft => craft.HasBuff(nameof(BuffCarrierAttackUp))), Is.Not.Empty.And.All.True);
        Run(seconds: 3);
        Assert.That(UnitManager.GetSmallUnits(0).Select(craft => craft.HasBuff(nameof(BuffCarrierAttackUp))), Is.Not.Empty.And.All.False);
    }

    [TestCase(6)]
    [TestCase(6.8f)]
    public void AMendingBeamMendsWhatItPromises(float duration)
    {
        var (ship, friend) = (Ship(0, 0, 0), Ship(0, 0, 30));
        friend.curHp = 100;
        var skill = Learn(ship, $"""
            <Controller class="SkillDualMedicLink" /> <Generic duration="{duration}" /> <Target finder="SkillTargetSelfAndOurLowestHpRecover" castDistance="50" />
            <Info bullet="MendLink" /> <AttrBase hpRecoverFinal="600" />
            """);
        ship.curHp = 100;
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 9);
        Assert.That((ship.curHp, friend.curHp), Is.EqualTo((700, 700)));
    }

    [TestCase("AllSequence", 10, 3, 10)]
    [TestCase("Sequence", 10, 3, 9)]
    [TestCase("Sequence", 2, 3, 0)]
    [TestCase("Together", 10, 2, 10)]
    [TestCase("sequence", 10, 2, 0)]
    public void MissilesLeaveInAFan(string shootMode, int attackCount, int points, int launched)
    {
        var (ship, _) = (Ship(0, 0, 0), Ship(1, 0, 90));
        var skill = Learn(ship, $"""
            <Controller class="SkillMissileLauncher" /> <Generic duration="2" /> <Target finder="SkillTargetNone" />
            <Info bullet="Missile" shootMode="{shootMode}" firePointCount="{points}" shootDuration="0.5" /> <AttrBase attack="10" attackCount="{attackCount}" />
            """);
        skill.Cast();
        Run(seconds: 0.6f);
        Assert.That(BulletManager.playerMissiles.Values.Sum(m => m.Count), Is.EqualTo(launched));
    }

    [Test]
    public void ARackWithoutACooldownFiresOnce()
    {
        var (ship, _) = (Ship(0, 0, 0), Ship(1, 0, 90));
        Learn(ship, """<Controller class="SkillShuangZi" /> <Info bullet="Missile" shootDuration="0.5" /> <AttrBase attack="10" attackCount="6" />""");
        Run(seconds: 1);
        Assert.That(BulletManager.GetMissiles(0).Count, Is.EqualTo(6));
    }

    [Test]
    public void EachMissileOfAVolleyStrikesAnotherPlace()
    {
        var ship = Ship(0, 0, 0);
        ship.SetMainTarget(Ship(1, 0, 60));
        var volley = Learn(ship, """
            <Controller class="SkillMissileLauncher" /> <Generic duration="2" /> <Target finder="SkillTargetEnemyMain" castDistance="90" />
            <Info bullet="Missile" shootMode="Together" shootDuration="0" /> <AttrBase attack="1" attackCount="10" />
            """);
        Assert.That(volley.defaultTargetFinder!.AutoFind("") && volley.Cast());
        Assert.That(BulletManager.GetMissiles(0).Select(m => m.target.hitDepthOffset), Is.Unique.And.Exactly(10).Items);
    }

    /// <summary>With a pause below nothing.</summary>
    [TestCase("Sequence", 3)]
    [TestCase("Together", 1)]
    public void OnlyTheRaysOfASequenceOverlap(string shootMode, int strikes)
    {
        var ship = Ship(0, 0, 0);
        Ship(1, 0, 40);
        var skill = Learn(ship, $"""
            <Controller class="SkillRayPierceLauncher" /> <Target finder="SkillTargetNone" />
            <Info bullet="Lance" shootMode="{shootMode}" shootInterval="-9" /> <AttrBase attack="10" attackCount="3" />
            """);
        skill.Cast();
        Run(seconds: 1);
        Assert.That(records.Count(r => r.recordType == BattleRecordType.DamageUnit), Is.EqualTo(strikes));
    }

    [TestCase("", 1)]
    [TestCase("<AttrBase unitCount='2' />", 2)]
    public void DecoysStandBesideAFriendAndNotInHim(string attributes, int count)
    {
        var (ship, enemy) = (Cruiser(0, -40, "Ember_Halberd"), Ship(1, 0, 20));
        // Where the second of them would be.
        var friend = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Anvil", 1, 0)!;
        friend.MoveCtrlResetPosition(enemy.position + new Vector3(15, -26, 0), 0);
        friend.Valid();
        ship.SetMainTarget(enemy);
        var skill = Learn(ship, $"""
            <Controller class="SkillRobotCreate" modifier="SkillInfoSimpleUnitCreate" /> <Generic prepareTime="1" />
            <Target finder="SkillTargetEnemyMain" castDistance="90" /> <Info unitName="Scarecrow" createLinkModel="Bullet/Beam" /> {attributes}
            """);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 2);
        var decoys = UnitManager.GetUnits(0).Where(u => u.unitName == "Scarecrow").ToList();
        Assert.That(decoys, Has.Count.EqualTo(count));
        Assert.That(decoys.Min(d => (d.position - friend.position).Length()), Is.GreaterThan(14));
    }

    /// <summary>What stands there while a ship prepares does nothing yet, and goes when the cast is broken off.</summary>
    [TestCase("Sunfall")]
    [TestCase("Scarecrows")]
    public void WhatACastPreparesWaitsForIt(string name)
    {
        var (ship, enemy) = (Ship(0, 0, -20), Ship(1, 0, 20));
        ship.SetMainTarget(enemy);
        var skill = Teach(ship, ship.part, name);
        var before = Things();
        foreach (var broken in new[] { true, false })
        {
            Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
            Run(seconds: 1.5f);
            Assert.That((enemy.curHp, Things() > before), Is.EqualTo((enemy.hp, true)));
            if (broken)
                ship.ForbidSkill(null, default, 0.1f);
            Run(seconds: 3);
            Assert.That(enemy.curHp < enemy.hp || Things() > before, Is.EqualTo(!broken));
            Run(seconds: skill.cooldown);
        }

        int Things() => UnitManager.allUnits.Count() + (SceneObject.FindOne<Bullet>() == null ? 0 : 1);
    }

    [Test]
    public void AHangarFillsItsWingUpAgain()
    {
        var ship = Cruiser(0, 0, "Ember_Longdeck");
        var (launch, most) = (ship.GetCarrierSkillList()[0], PartDefine.GetCreateUnitCount(ship.moduleCarriers[0].name));
        int Flying() => UnitManager.GetSmallUnits(0).Count;
        Assert.That(launch.Cast());
        Run(seconds: 2);
        Assert.That(Flying(), Is.EqualTo(most));
        UnitManager.GetSmallUnits(0).First!.Value.SelfDestory();
        Run(seconds: 30);
        Assert.That(launch.Cast());
        Run(seconds: 2);
        Assert.That(Flying(), Is.EqualTo(most));
        launch.Call("ForceCreateAgain");
        Run(seconds: 2);
        Assert.That(Flying(), Is.EqualTo(2 * most));
    }

    [Test]
    public void OneOrderLaunchesAllHangars()
    {
        var ship = Cruiser(0, 0, "Ember_Longdeck");
        Assert.That(ship.GetSkill("InstructionBasicCarrierTakeOff")!.Cast());
        Run(seconds: 4);
        Assert.That(UnitManager.GetSmallUnits(0).Select(craft => craft.unitName).Distinct(), Is.EquivalentTo((string[])["Swift", "Moth"]));
    }

    [Test]
    public void NoWingHidesTheOtherOne()
    {
        Given("Data/Define/PrefabUnit/Roost.xml", """
            <Unit>
              <Root name="MF_Longdeck" /> <Slot slotName="ModuleCarrierLight1" name="MC_SwiftBay" /> <Slot slotName="ModuleCarrierLight2" name="MC_SwiftBay" />
            </Unit>
            """);
        PrefabUnitDefine.Init();
        Assert.That(Cruiser(0, 0, "Roost").GetSkill("InstructionBasicCarrierTakeOff")!.Cast());
        Run(seconds: 4);
        var places = UnitManager.GetSmallUnits(0).Select(craft => craft.position.Flat()).ToArray();
        Assert.That(places, Has.Length.EqualTo(8));
        Assert.That(places.Max(a => places.Count(b => Vector2.Distance(a, b) < 0.5f)), Is.EqualTo(1));
    }

    [TestCase(5, 5)]
    [TestCase(5.8f, 5)]
    public void ARepairBeatsOnceASecond(float duration, int beats)
    {
        var ship = Ship(0, 0, 0);
        ship.curHp = 100;
        var skill = Learn(ship, $"""
            <Controller class="SkillInstructionBasicHpRecover" /> <Generic duration="{duration}" /> <Target finder="SkillTargetSelfHpRecover" />
            <AttrBase hpRecoverFinal="500" />
            """);
        skill.defaultTargetFinder!.AutoFind("");
        Assert.That(skill.Cast());
        // Uneven frames must not bring one beat more.
        for (var i = 0; i < 30; i++)
            GameLoop.Step(0.23f);
        Assert.That(ship.curHp, Is.EqualTo(600));
        Assert.That(ship.GetBuffList(), Is.Empty);
    }

    [TestCase("All", "", "near far small")]
    [TestCase("Radius", "", "near small")]
    [TestCase("RadiusLvLarge", "includeSelf='true'", "self near")]
    public void AnAuraReachesFriends(string area, string more, string reached)
    {
        GivenShip("Fighter", hull: 50, type: UnitType.Small);
        var ships = new Dictionary<string, Unit>
        {
            ["self"] = Ship(0, 0, 0),
            ["near"] = Ship(0, 0, 20),
            ["far"] = Ship(0, 0, 80),
            ["small"] = Ship(0, 10, 0, "Fighter"),
            ["enemy"] = Ship(1, 10, 10),
        };
        Learn(ships["self"], $"""
            <Controller class="SkillAuraBuff" /> <Info buff="BuffForShow" buffName="Aura" auraRadius="25" auraAreaType="{area}" {more} />
            """);
        Run(seconds: 1);
        Assert.That(string.Join(' ', ships.Where(s => s.Value.HasBuff("Aura")).Select(s => s.Key)), Is.EqualTo(reached));
    }

    [TestCase(nameof(BuffAttackGuangHuan))]
    [TestCase(nameof(BuffDamagePercentAdd))]
    public void AnAuraLosesWhoeverOnlyPassesBy(string buff)
    {
        var (ship, friend) = (Ship(0, 0, 0), Ship(0, 0, 20));
        Learn(ship, $"""<Controller class="SkillAuraBuff" /> <Info buff="{buff}" auraRadius="25" auraAreaType="Radius" />""");
        Run(seconds: 0.3f);
        Assert.That(friend.HasBuff(buff));
        friend.MoveCtrlResetPosition(new Vector3(0, 80, 0), 0);
        Run(seconds: 1);
        Assert.That(friend.HasBuff(buff), Is.False);
    }

    [Test]
    public void AnAuraEndsWithTheShipThatGivesIt()
    {
        var (relay, friend) = (Ship(0, 0, 0), Ship(0, 0, 20, "Gunboat"));
        Learn(relay, """<Controller class="SkillAuraBuff" /> <Info buff="BuffAttackGuangHuan" /> <AttrBase attackAddPercent="25" />""");
        Run(seconds: 10);
        Assert.That(friend.weapon!.attackInfoBuffed.attack, Is.EqualTo(125));
        relay.SelfDestory();
        Run(seconds: 1.5f);
        Assert.That(friend.weapon.attackInfoBuffed.attack, Is.EqualTo(100));
    }

    [Test]
    public void ABeamRepairsTheShipAndItsMostDamagedFriend()
    {
        // Its skill says whom it reaches; the beam only draws it.
        Given("Data/Info/Bullet/Link.xml", """
            <Bullet> <ModelRef name="Bullet/Beam" /> <Controller name="VirtualBulletF3DMedicLink" /> <Param distance="20" /> </Bullet>
            """);
        InfoBullet.Init();
        var (ship, hurt, lost) = (Ship(0, 0, 0), Ship(0, 0, 30), Ship(0, 30, 0));
        ship.curHp = 100;
        hurt.curHp = 200;
        lost.curHp = 150;
        var skill = Learn(ship, """
            <Controller class="SkillDualMedicLink" /> <Generic duration="10" /> <Target finder="SkillTargetSelfAndOurLowestHpRecover" castDistance="50" />
            <Info bullet="Link" /> <AttrBase hpRecoverFinal="500" />
            """);
        Assert.That(skill.defaultTargetFinder!.AutoFind("") && skill.Cast());
        Run(seconds: 3.5f);
        Assert.That((ship.curHp, hurt.curHp), Is.EqualTo((300, 200)));
        Assert.That(lost.curHp, Is.InRange(250, 350));
        lost.SelfDestory();
        Run(seconds: 7);
        Assert.That((ship.curHp, hurt.curHp > 300, ship.GetBuffList().Count + hurt.GetBuffList().Count), Is.EqualTo((600, true, 0)));
    }

    private static PrefabUnit Cruiser(int side, float y, string name)
    {
        var ship = UnitManager.CreatePrefabUnit(Battle.players[side]!, name, 1, 0)!;
        ship.MoveCtrlResetPosition(new Vector3(0, y, 0), side * 180);
        ship.Valid();
        return ship;
    }
}
