public class SkillStateTest : SkillTest
{
    private const string NoTarget = """<Target finder="SkillTargetNone" />""";

    [Test]
    public void PreparesCastsAndCoolsDown()
    {
        var ship = Ship(0, 0, 0);
        var skill = Learn<NotingSkill>(ship, """<Generic prepareTime="2" duration="3" cooldown="20" />""" + NoTarget);
        var other = Learn<NotingSkill>(ship, NoTarget);
        Assert.That(skill.Cast());
        Run(seconds: 1.9f);
        Assert.That((string.Join(' ', skill.notes), other.CanCast()), Is.EqualTo(("prepare", false)), "nobody else begins meanwhile");
        Run(seconds: 0.2f);
        Assert.That((string.Join(' ', skill.notes), other.CanCast()), Is.EqualTo(("prepare cast", true)));
        Run(seconds: 3);
        Assert.That((string.Join(' ', skill.notes), skill.CanCast()), Is.EqualTo(("prepare cast end", false)));
        Run(seconds: 20);
        Assert.That((string.Join(' ', skill.notes), skill.CanCast()), Is.EqualTo(("prepare cast end ready", true)));
    }

    [Test]
    public void WhatEndsWhileAnotherPreparesChangesNothingForThatOne()
    {
        var ship = Ship(0, 0, 0);
        var first = Learn<NotingSkill>(ship, """<Generic duration="1" cooldown="20" />""" + NoTarget);
        var second = Learn<NotingSkill>(ship, """<Generic prepareTime="3" cooldown="20" />""" + NoTarget);
        var third = Learn<NotingSkill>(ship, NoTarget);
        Assert.That(first.Cast() && second.Cast());
        Run(seconds: 2);
        Assert.That((first.notes[^1], third.CanCast()), Is.EqualTo(("end", false)));
        Run(seconds: 1.1f);
        Assert.That((second.notes[^1], third.CanCast()), Is.EqualTo(("end", true)));
    }

    [Test]
    public void APreparationThatIsBrokenOffLeavesTheLightOfOtherCasts()
    {
        const string lit = """<CastEffect unitAction="LookAttack" />""";
        var ship = UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!;
        ship.Valid();
        var first = Learn<NotingSkill>(ship, """<Generic duration="10" />""" + lit + NoTarget);
        var second = Learn<NotingSkill>(ship, """<Generic prepareTime="2" cooldown="20" />""" + lit + NoTarget);
        Assert.That(first.Cast() && second.Cast());
        Run(seconds: 1);
        second.Forbid(1);
        Assert.That((second.notes[^1], IsLit()), Is.EqualTo(("end", true)));
        Run(seconds: 10);
        Assert.That(IsLit(), Is.False);

        bool IsLit() => ship.model!.GetAllBelow<HullLight>().Exists(l => l.enabled);
    }

    [TestCase("a", "a", false)]
    [TestCase("a", "b", true)]
    [TestCase("", "", true)]
    public void SkillsOfOneGroupWaitForEachOther(string group, string otherGroup, bool mayCast)
    {
        var ship = Ship(0, 0, 0);
        var skill = Learn<NotingSkill>(ship, $"""<Specific exclusive="{group}" /> <Generic duration="3" />""" + NoTarget);
        var other = Learn<NotingSkill>(ship, $"""<Specific exclusive="{otherGroup}" />""" + NoTarget);
        Assert.That(skill.Cast());
        Assert.That(other.CanCast(), Is.EqualTo(mayCast));
        Run(seconds: 3.1f);
        Assert.That(other.CanCast());
    }

    [Test]
    public void AFaultAtTheEndOfACastLocksNothing()
    {
        var skill = Learn<NotingSkill>(Ship(0, 0, 0), """<Generic duration="1" />""" + NoTarget);
        skill.onEnd = () => throw new InvalidOperationException("wrong");
        skill.Cast();
        Run(seconds: 1.2f);
        ExpectError("Skill.EndCast Exception: wrong");
        Assert.That(skill.Cast());
    }

    [Test]
    public void ABanBreaksACastAndCooldownsGoOn()
    {
        var ship = Ship(0, 0, 0);
        var skill = Learn<NotingSkill>(ship, """<Generic duration="5" cooldown="20" />""" + NoTarget);
        skill.Cast();
        ship.ForbidSkill(null, default, 30);
        Assert.That((string.Join(' ', skill.notes), skill.isForbidden), Is.EqualTo(("cast end", true)));
        Run(seconds: 29.9f);
        Assert.That(skill.StateGetCurState(), Is.EqualTo(SkillState.Cooldown));
        Run(seconds: 0.2f);
        Assert.That(skill.CanCast());
    }

    [Test]
    public void APassiveSkillThatBeginsAnewEndsItsCastFirst()
    {
        var skill = Learn<Steady>(Ship(0, 0, 0), NoTarget);
        Run(seconds: 0.1f);
        skill.Reset();
        Run(seconds: 0.1f);
        Assert.That(skill.notes, Is.EqualTo(new[] { "cast", "end", "cast" }));
    }

    [Test]
    public void ASkillHearsWhatItsAttacksDo()
    {
        var (ship, enemy) = (Ship(0, 0, 0), Ship(1, 0, 20));
        var skill = Learn<Steady>(ship, """<AttrBase attack="100" />""" + NoTarget);
        var pick = new TargetPick();
        pick.From(enemy, default);
        pick.TakeAttack(skill.LoadAttackInfo(), ship);
        Assert.That(skill.notes, Is.EqualTo(new[] { "hurt" }));
    }

    private sealed class Steady : NotingSkill
    {
        public override void OnNew() => mode = SkillCastMode.Passive;
        public override void OnDamageOn(Unit unit, int realDamage) => notes.Add("hurt");
    }

    [Test]
    public void EachLifeHasWholeCooldowns()
    {
        var skill = Learn<NotingSkill>(Ship(0, 0, 0), """<Generic cooldown="20" />""" + NoTarget);
        skill.Cast();
        Run(seconds: 15);
        skill.Leave(isDie: false);
        skill.Free();
        skill.Init();
        Assert.That(skill.Cast());
        Run(seconds: 15);
        Assert.That(skill.CanCast(), Is.False);
    }

    [Test]
    public void AShipThatIsUsedAgainHasAllItsCastsAndTakesBuffs()
    {
        var ship = Ship(0, 0, 0);
        var skill = Learn<NotingSkill>(ship, """<Generic maxCastCount="1" />""" + NoTarget);
        Assert.That(skill.Cast());
        Run(seconds: 1);
        Assert.That(skill.CanCast(), Is.False);
        ship.DispelBuff(null, default, BuffGainType.Buff, BuffGetMode.Normal, 60);
        ship.Die();
        Run(seconds: 4);

        Assert.That(Ship(0, 0, 0), Is.SameAs(ship));
        Assert.That((skill.CanCast(), Give<BuffForShow>(ship)), Is.EqualTo((true, ship.GetBuff(nameof(BuffForShow)))));
        Assert.That(ship.HasBuff(nameof(BuffForShow)));
    }
}
