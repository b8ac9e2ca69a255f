/// <summary>Craft that a ship has launched.</summary>
public class CraftTest : MindTest
{
    [TestCase("Swift")]
    [TestCase("Wren")]
    [TestCase("Heron")]
    [TestCase("Crane")]
    [TestCase("Shrike")]
    public void TheyFightAndComeHome(string design)
    {
        var (carrier, enemy) = (Ship(0, 0, -40), Ship(1, 0, 40));
        enemy.hp = enemy.curHp = 1_000_000;
        var craft = Launch(design, carrier);
        Assert.That(RunUntil(20, () => records.Any(r => r.recordType == BattleRecordType.DamageUnit && r.srcUnit == craft)), "it strikes");

        enemy.curHp = 0;
        Assert.That(RunUntil(40, () => !craft.isAlive), "it docks");
        Assert.That((craft.isDie, (craft.position - carrier.position).Length() < 30), Is.EqualTo((false, true)));
    }

    [Test]
    public void TheyAttackWhatTheirShipAttacks()
    {
        var carrier = Ship(0, 0, -40);
        Ship(1, 0, 0);
        var far = Ship(1, 60, 60);
        carrier.SetMainTarget(far);
        var craft = Launch("Swift", carrier);
        Run(1);
        Assert.That(craft.mainTarget, Is.EqualTo(far));
    }

    [Test]
    public void AFighterNeitherHangsOverItsTargetNorLosesIt()
    {
        var (carrier, enemy) = (Ship(0, 0, -40), Ship(1, 0, 0));
        enemy.hp = enemy.curHp = 1_000_000;
        var craft = Launch("Swift", carrier);
        Run(5);
        var distances = new List<float>();
        for (var i = 0; i < 200; i++)
        {
            Run(0.1f);
            distances.Add((craft.position - enemy.position).Length());
        }

        Assert.That(distances.Min(), Is.LessThan(9));
        Assert.That(distances.Max(), Is.InRange(15, 40));
    }

    [TestCase(1)]
    [TestCase(2)]
    public void BombersFlyThroughTheirTargetAndBack(int wing)
    {
        var (carrier, enemy) = (Ship(0, 0, -40), Ship(1, 0, 30));
        enemy.hp = enemy.curHp = 1_000_000;
        Unit? leader = null;
        for (var i = 0; i < wing; i++)
        {
            var craft = Launch("Heron", carrier);
            craft.MoveCtrlResetPosition(craft.position + Vector3.UnitX * (i * 6 - wing * 3), 0);
            leader = craft.SetUnitGroup(leader);
        }

        foreach (var craft in UnitManager.GetSmallUnits(0))
        {
            Assert.That(RunUntil(40, () => craft.position.Y > enemy.position.Y + 8), "behind it");
            Assert.That(RunUntil(40, () => craft.position.Y < enemy.position.Y - 8), "before it");
        }
    }

    /// <summary>Whoever leads it.</summary>
    [TestCase(-1)]
    [TestCase(1)]
    public void InAWingNobodyCrossesTheWayOfAnother(int side)
    {
        var (carrier, enemy) = (Ship(0, 0, -40), Ship(1, 0, 30));
        enemy.hp = enemy.curHp = 1_000_000;
        var (leader, mate) = (Launch("Heron", carrier), Launch("Heron", carrier));
        leader.MoveCtrlResetPosition(leader.position + Vector3.UnitX * (side * 5), 0);
        mate.MoveCtrlResetPosition(mate.position - Vector3.UnitX * (side * 5), 0);
        mate.SetUnitGroup(leader.SetUnitGroup(null));
        Assert.That(RunUntil(40, () => Math.Min(leader.position.Y, mate.position.Y) > enemy.position.Y + 8), "behind their target");
        Assert.That((leader.position.X * side > 3, mate.position.X * side < -3), Is.EqualTo((true, true)), $"{leader.position} {mate.position}");
    }

    /// <summary>Whatever else the skill does.</summary>
    [TestCase("", true)]
    [TestCase("teleportDistance='20'", false)]
    public void ACraftLeapsAsFarAsItsSkillSays(string settings, bool leaps)
    {
        Given("Data/Info/Skill/HeiDong.xml", $"""
            <Skill> <Controller class="SkillSelfBuffTrigger" /> <Category useMode="Special" /> <Generic cooldown="10" />
              <Target finder="SkillTargetSelf" /> <Info buff="BuffHeiDong" {settings} /> </Skill>
            """);
        InfoSkill.Init();
        var craft = Launch("Shrike", Ship(0, 0, -40));
        Ship(1, 0, 10);
        Run(1.5f);
        Assert.That(craft.inTeleport, Is.EqualTo(leaps));
    }

    [Test]
    public void AGuardStaysByItsShipAndBurnsCraftThatCome()
    {
        var (carrier, enemy) = (Ship(0, 0, 0), Ship(1, 0, 60));
        var guard = Launch("Lapwing", carrier);
        for (var i = 0; i < 100; i++)
        {
            Run(0.1f);
            Assert.That((guard.position - carrier.position).Length(), Is.InRange(5, 19));
        }

        var thief = UnitManager.CreateSimpleUnitByCreator(enemy.player, "Swift", 1, 0, enemy)!;
        thief.MoveCtrlResetPosition(enemy.position, 180);
        thief.Valid();
        Assert.That(RunUntil(60, () => !thief.isAlive));
        Assert.That((guard.position - carrier.position).Length(), Is.LessThan(19));

        var last = UnitManager.CreateSimpleUnitByCreator(enemy.player, "Wren", 1, 0, enemy)!;
        last.MoveCtrlResetPosition(enemy.position, 180);
        last.Valid();
        carrier.curHp = 0;
        Assert.That(RunUntil(60, () => !last.isAlive), "it hunts when its ship is lost");
        Assert.That(RunUntil(5, () => !guard.isAlive), "and leaves when nothing is left");
        Assert.That(guard.isDie, Is.False);
    }

    [Test]
    public void ACraftThatIsWorkedOutAnewStillCasts()
    {
        var escort = Minded(0, "Targe", 0, 0);
        escort.Recalc();
        Run(1.5f);
        escort.curHp--;
        Run(1.5f);
        Assert.That(records.Any(r => r.recordType == BattleRecordType.SkillCast && r.srcUnit == escort));
    }

    private static Unit Launch(string design, Unit carrier)
    {
        var craft = UnitManager.CreateSimpleUnitByCreator(carrier.player, design, 1, 0, carrier)!;
        craft.MoveCtrlResetPosition(carrier.position + carrier.up * 12, carrier.faceAngle);
        craft.Valid();
        return craft;
    }
}
