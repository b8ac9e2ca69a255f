/// <summary>What single buffs do, as the skill that gives them says.</summary>
public class BuffKindsTest : SkillTest
{
    private static IEnumerable<string> kinds =>
        typeof(Buff).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(Buff)) && t != typeof(BuffLuaBridge)).Select(t => t.Name);

    /// <summary>Two ships fight with it, play cards, and die.</summary>
    [TestCaseSource(nameof(kinds))]
    public void EachBearsABattle(string kind)
    {
        var (ship, enemy) = (Ship(0, 0, 0, "Gunboat"), Ship(1, 0, 20, "Gunboat"));
        foreach (var (owner, other) in new[] { (ship, enemy), (enemy, ship) })
        {
            var skill = Learn<NotingSkill>(owner, """
                <Generic duration="6" /> <Target finder="SkillTargetNone" /> <Category useMode="SelfCard" cardUsage="Damage" />
                <Info debuff="BuffForShow" buffAttackAdd="BuffForShow" /> <AttrBase attack="10" hpPercent="10" percent="50" />
                """);
            Assert.That(Buff.CreateAndAddWithData(owner, skill, kind, kind, BuffGetMode.Normal, 5), Is.Not.Null);
            owner.SetMainTarget(other);
            skill.Cast();
        }
        Run(seconds: 7);
        ship.curHp = 0;
        Run(seconds: 8);
        Assert.That(ship.isAlive, Is.EqualTo(kind == nameof(BuffNiePan)));
    }

    /// <summary>Whatever became of it on the first ship.</summary>
    [TestCaseSource(nameof(kinds))]
    public void EachBeginsAnewOnTheNextShip(string kind)
    {
        var (first, next) = (Ship(0, 0, 0, "Gunboat"), Ship(0, 20, 0, "Gunboat"));
        var buff = Buff.CreateAndAdd(first, null, kind, kind, BuffGetMode.Unknown)!;
        var begin = StateOf(buff);
        buff.buffGainType = 1 - buff.buffGainType;
        buff.buffGetMode = BuffGetMode.Aura;
        buff.attackOnEffect ^= true;
        buff.multiple ^= true;
        buff.dispelAvoid ^= true;
        buff.duration += 3;
        first.buffList.Clear();

        Assert.That(Buff.CreateAndAdd(next, null, kind, kind, BuffGetMode.Unknown), Is.SameAs(buff));
        Assert.That(StateOf(buff), Is.EqualTo(begin));

        static object StateOf(Buff buff) =>
            (buff.buffGainType, buff.buffGetMode, buff.attackOnEffect, buff.multiple, buff.dispelAvoid, buff.duration);
    }

    [TestCase(nameof(BuffAttackGuangHuan), "", 103)]
    [TestCase(nameof(BuffAttackGuangHuan), "attackAddPercent='7'", 107)]
    [TestCase(nameof(BuffDamagePercentAdd), "damageAddPercent='33.3'", 134, Description = "rounds up")]
    [TestCase(nameof(BuffReQing), "damageAddPecent='50'", 100, Description = "heavy weapons only")]
    [TestCase(nameof(BuffReQing), "damageAddPecent='50'", 150, true)]
    [TestCase(nameof(BuffKuangHongLanZha), "", 100, Description = "explosions only")]
    public void WeaponsHitHarder(string kind, string numbers, int attack, bool isHeavy = false)
    {
        var ship = Ship(0, 0, 0, "Gunboat");
        ship.part.partSub = isHeavy ? PartSub.WeaponHeavy : PartSub.WeaponLight;
        Give(ship, kind, numbers);
        Assert.That(ship.weapon!.attackInfoBuffed.attack, Is.EqualTo(attack));
        ship.buffList.CancelWithType(kind);
        Assert.That(ship.weapon.attackInfoBuffed.attack, Is.EqualTo(100));
    }

    [TestCase(nameof(BuffTgDamageTypeReduce), "damageReducePercent='25'", DamageType.Kinetic | DamageType.AntiHeavy, 75)]
    [TestCase(nameof(BuffTgDamageTypeReduce), "damageReducePercent='25'", DamageType.Energy, 100)]
    [TestCase(nameof(BuffZhiMiZhuangJia), "remissionExplosivePercent='30'", DamageType.Explosive, 70)]
    [TestCase(nameof(BuffZhiMiZhuangJia), "remissionExplosivePercent='130'", DamageType.Explosive, 0)]
    [TestCase(nameof(BuffZhiMiZhuangJia), "remissionExplosivePercent='30'", DamageType.Explosive | DamageType.AntiHeavy, 100)]
    [TestCase(nameof(BuffDfDamageTypeIncrease), "damageIncreasePercent='20' debuffDuration='5'", DamageType.Kinetic, 120)]
    [TestCase(nameof(BuffDamageReduceHalf), "", DamageType.Normal, 50)]
    [TestCase(nameof(BuffLeiYun), "", DamageType.Energy, 0)]
    [TestCase(nameof(BuffWuDi), "", DamageType.Real, 0)]
    [TestCase(nameof(BuffDefenceAdd), "defenceAdd='100'", DamageType.Normal, 50)]
    public void HitsDoLess(string kind, string numbers, DamageType type, int damage)
    {
        var ship = Ship(0, 0, 0);
        Give(ship, kind, numbers);
        Assert.That(Hit(ship, 100, type), Is.EqualTo(damage));
        ship.buffList.CancelWithType(kind);
        Assert.That(Hit(ship, 100, type), Is.EqualTo(100));
    }

    [Test]
    public void ABuffMayTakeOthersAlong()
    {
        var ship = Ship(0, 0, 0);
        Give<BuffWuDi>(ship);
        Give<BuffForShow>(ship);
        var last = new Taker();
        last.New("", nameof(Taker), nameof(Taker), BuffGetMode.Normal);
        last.Init(ship, null, null);
        ship.buffList.Add(last);
        Assert.That(ship.buffList.Update, Throws.Nothing);
        Assert.That(ship.buffList.buffs, Is.Empty);
    }

    private sealed class Taker : Buff
    {
        public override void OnUpdate()
        {
            foreach (var buff in unitOn.buffList.buffs.ToArray())
                unitOn.CancelBuff(buff);
        }
    }

    [Test]
    public void ADefaultOutlivesThePool()
    {
        for (var life = 0; life < 3; life++)
        {
            var ship = Ship(0, 0, 10 * life);
            Give(ship, nameof(BuffDamageReduce), life == 0 ? "damageReducePercent='50'" : "");
            Assert.That(Hit(ship, 1000), Is.EqualTo(life == 0 ? 500 : 990));
            ship.buffList.CancelWithType(nameof(BuffDamageReduce));
        }
    }

    [Test]
    public void ASettingOfOneSkillIsNotThatOfTheNext()
    {
        var ship = Ship(0, 0, 0);
        Give(ship, nameof(BuffTgDamageTypeReduce), "damageReducePercent='25'", "reduceDamageType='Energy'");
        ship.buffList.CancelWithType(nameof(BuffTgDamageTypeReduce));
        Give(ship, nameof(BuffTgDamageTypeReduce), "damageReducePercent='25'");
        Assert.That((Hit(ship, 100, DamageType.Energy), Hit(ship, 100, DamageType.Kinetic)), Is.EqualTo((100, 75)));
    }

    [Test]
    public void WhoeverGivesABuffSaysItsNumbers()
    {
        GivenShip("Corroder", hull: 100, """
            <Weapon class="WeaponUnitNormal" bullet="Acid" damageType="Kinetic">
              <AttrBase attack="100" cooldown="1" defenceAdd="-20" /> <AttrLevelUp defenceAdd="-5" />
            </Weapon>
            """);
        Given("Data/Info/Bullet/Acid.xml", """
            <Bullet> <ModelRef name="Bullet/Shell" /> <Controller name="BulletNormal" /> <Param speed="20" defenceAdd="-30" /> </Bullet>
            """);
        InfoBullet.Init();
        var (gunner, target) = (UnitManager.CreateSimpleUnit(Battle.players[0]!, "Corroder", 3, 0)!, Ship(1, 0, 40));
        var shot = BulletManager.CreateBullet("Acid", Vector3.UnitY, default, gunner, gunner.weapon!.attackInfo);
        var own = new BuffDefenceAdd().defenceAdd;
        var seven = new Param { ["defenceAdd"] = "7" };
        foreach (var (giver, added) in new (object?, int)[] { (gunner.weapon, -30), (null, own), (shot, -30), (seven, 7), (5, own) })
        {
            Buff.CreateAndAddWithData(target, null, nameof(BuffDefenceAdd), "Acid", BuffGetMode.Normal, giver);
            Assert.That(target.defenceBuffAdd, Is.EqualTo(added), $"{giver}");
            target.CancelBuff("Acid");
        }
    }

    [Test]
    public void DebuffsOfDifferentSkillsStandBesideEachOther()
    {
        var names = new List<string>();
        Tables.LoadAll<InfoSkill>("Data/Info/Skill", (_, skill) => names.Add(skill!.info.GetStr("debuffName", skill.info.GetStr("debuff", ""))));
        names.RemoveAll(n => n == "");
        Assert.That(names, Is.Unique, "one would keep the other away from a ship");
    }

    [Test]
    public void ADebuffReachesCraftThatAreHitWithoutARay()
    {
        var (ship, target, pick) = (Ship(0, 0, 0), Ship(1, 0, 40), new TargetPick());
        ship.part.partSub = PartSub.WeaponHeavy;
        Give(ship, nameof(BuffTgDamageDebuffHolder), "", "debuff='BuffForShow'");
        pick.From(target, default);
        pick.TakeAttack(new AttackInfo(null) { attack = 10, srcPart = ship.part }, ship);
        Assert.That(target.HasBuff(nameof(BuffForShow)), Is.True);
    }

    [Test]
    public void ASecondHitCausesNoThirdOne()
    {
        var (ship, target, pick) = (Ship(0, 0, 0), Ship(1, 0, 40), new TargetPick());
        ship.part.partSub = PartSub.WeaponHeavy;
        Give(ship, nameof(BuffQiuTuSecondDamage), "attack='30'");
        pick.From(target, default);
        pick.TakeAttack(new AttackInfo(null) { attack = 100, srcPart = ship.part }, ship);
        Run(seconds: 1);
        Assert.That(target.hp - target.curHp, Is.EqualTo(130));
    }

    [TestCase(50, "50 25 12 6 3 1")]
    [TestCase(100, "100")]
    public void ThornyShipsAnswerEachOtherLessAndLess(int percent, string answers)
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 20));
        ship.hp = 10000;
        ship.curHp = 10000;
        enemy.hp = 10000;
        enemy.curHp = 10000;
        Give(ship, nameof(BuffJingJi), $"percent='{percent}'");
        Give(enemy, nameof(BuffJingJi), $"percent='{percent}'");
        var told = records.Count;
        Hit(ship, 100, DamageType.Normal, enemy);
        var losses = records.Skip(told).Where(r => r.recordType == BattleRecordType.DamageUnit && r.value != 100 | percent == 100).Select(r => r.value);
        Assert.That(string.Join(' ', losses.OrderDescending().Take(answers.Split(' ').Length)), Is.EqualTo(answers));
    }

    [Test]
    public void AThornyShipDiesOnceOfAHitAndItsEcho()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 20));
        Give(ship, nameof(BuffJingJi), "percent='50'");
        Give(enemy, nameof(BuffJingJi), "percent='50'");
        var notches = new Notches();
        notches.New("", nameof(Notches), nameof(Notches), BuffGetMode.Normal);
        notches.Init(enemy, null, null);
        enemy.buffList.Add(notches);
        ship.curHp = 20;
        Hit(ship, 100, DamageType.Normal, enemy);
        Assert.That((ship.curHp, notches.count), Is.EqualTo((0, 1)));
    }

    /// <summary>One for each ship that its own has killed.</summary>
    private sealed class Notches : Buff
    {
        public int count;

        public override void OnNew() => killEffect = true;
        public override void OnKill(Unit target, IDamageSource? damageSource) => count++;
    }

    [Test]
    public void AShipRisesOnceFromTheDead()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 20));
        Give(ship, nameof(BuffNiePan), "", "buffAttackAdd='BuffForShow'");
        ship.curHp = 0;
        Run(seconds: 1.2f);
        Assert.That((ship.curHp, ship.isFree), Is.EqualTo((0, false)));
        Run(seconds: 1.2f);
        Assert.That((ship.isAlive, ship.curHp), Is.EqualTo((true, 1000)));
        ship.curHp = 0;
        Run(seconds: 0.5f);
        Assert.That(ship.isFree, Is.False, "not while it rises");
        Run(seconds: 4);
        Assert.That(ship.isFree);
    }

    [Test]
    public void ADeadShipStrikesAllEnemiesOnceAndIsNotNeededForIt()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 90, 90));
        Give(ship, nameof(BuffChaoJiZiBao), "attack='300'").srcSkill!.LoadAttackInfo();
        ship.curHp = 0;
        RunFrames();
        ship.Free();
        Run(seconds: 1);
        Assert.That(enemy.hp - enemy.curHp, Is.EqualTo(300));
    }

    [Test]
    public void ARockHoldsNoMoreOreThanItHasLeft()
    {
        var (rock, miner) = (Ship(1, 0, 0), Ship(0, 0, -20));
        Assert.That(Buff.CreateAndAdd(rock, null, "BuffBuiltInMine", "BuffBuiltInMine", BuffGetMode.Special), Is.InstanceOf<BuffMine>());
        Hit(rock, 25, DamageType.Normal, miner);
        Assert.That(Battle.statistics.mineCollect, Is.EqualTo(0.02f).Within(1e-5));
        Hit(rock, 100000, DamageType.Normal, miner);
        Assert.That(Battle.statistics.mineCollect, Is.EqualTo(1f).Within(1e-5));
    }

    [Test]
    public void MendersWorkTwiceAsFastInPeace()
    {
        GivenShip("Hurt", hull: 1000, attributes: "hpRecover='500'");
        var ship = Ship(0, 0, 0, "Hurt");
        ship.curHp = 500;
        Give(ship, nameof(BuffPvHPAutoRecover), "recoverPercentPerSecond='2'");
        Assert.That(MendedIn(3), Is.EqualTo(60));
        Hit(ship, 100);
        Assert.That(MendedIn(3), Is.EqualTo(30));
        Run(seconds: 3);
        Assert.That(MendedIn(3), Is.EqualTo(60));

        int MendedIn(float seconds)
        {
            var before = ship.curHp;
            Run(seconds);
            return ship.curHp - before;
        }
    }

    [Test]
    public void WhoIsHurtHitsHarder()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 40));
        Give(ship, nameof(BuffHaiDaoFangYu), "damageReducePercent='0' attackAddPercentMax='25'");
        for (var i = 0; i < 40; i++)
            Hit(ship, 20);
        Assert.That(Hit(enemy, 100, from: ship), Is.EqualTo(125));
    }

    [Test]
    public void OnlyTheFirstHitAfterAJumpIsCritical()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 40));
        Give(ship, nameof(BuffHeiDong), "critAttackAddPercentAdd='50'");
        var first = Hit(enemy, 100, from: ship);
        Assert.That((first, Hit(enemy, 100, from: ship)), Is.EqualTo((150, 100)));
    }

    [Test]
    public void WhatCountsForOneShotEndsWithIt()
    {
        var ship = Ship(0, 0, 0);
        foreach (var kind in (string[])[nameof(BuffHeiDong), nameof(BuffCritProbAdd), nameof(BuffHeiDong) + "2"])
            Buff.CreateAndAdd(ship, null, kind.TrimEnd('2'), kind, BuffGetMode.Normal);
        ship.buffList.OnFire();
        Assert.That(ship.buffList.buffs.Select(b => b.buffName), Is.EqualTo(new[] { nameof(BuffCritProbAdd) }));
    }

    private Buff Give(Unit unit, string kind, string numbers, string settings = "")
    {
        var skill = Learn<NotingSkill>(unit, $"""<Generic duration="30" /> <Info {settings} /> <AttrBase {numbers} />""");
        return Buff.CreateAndAdd(unit, skill, kind, kind, BuffGetMode.Normal)!;
    }
}
