/// <summary>A ship from the pool is a new ship: it flies, aims and fires as one that was just built.</summary>
public class SecondLifeTest : MindTest
{
    [TestCase("Swift")]
    [TestCase("Wren")]
    [TestCase("Heron")]
    [TestCase("Crane")]
    [TestCase("Shrike")]
    [TestCase("Outrider")]
    [TestCase("Pike")]
    [TestCase("Thistle")]
    public void EqualsTheFirst(string design)
    {
        var (reborn, built) = (Live(design, fromPool: true), Live(design, fromPool: false));
        for (var i = 0; i < built.Count; i++)
            Assert.That(reborn[i], Is.EqualTo(built[i]), $"after {i / 2f} s");
    }

    [Test]
    public void ATowerFiresAtAFighterThatComesBack()
    {
        Minded(0, "Thistle", 0, 0);
        for (var life = 0; life < 2; life++)
        {
            var told = records.Count;
            var craft = Ship(1, 3, 10, "Swift");
            Run(3);
            Assert.That(records.Skip(told).Any(r => r.recordType is BattleRecordType.DamageUnit && r.targetUnit == craft), $"life {life}");
            craft.curHp = 0;
            Run(10);
        }
    }

    private List<string> Live(string design, bool fromPool)
    {
        EndBattle();
        EndEngine();
        BeginEngine();
        BeginBattle();
        WakeAll();
        var (home, enemy) = (Ship(0, 0, -40), Ship(1, 10, 20));
        home.hp = home.curHp = enemy.hp = enemy.curHp = 1_000_000;
        VaelRandom.Seed(1);
        var first = Launch(design, home);
        Run(9);
        Mind(first).SetDefaultCmdType(UnitAICmdType.Idle);
        first.ForbidMove(null, default, 30);
        first.curHp = 0;
        Run(12);
        if (!fromPool)
            first.sceneObject.Destroy();
        Run(1);
        home.MoveCtrlResetPosition(new Vector3(30, -30, 0), 60);
        var second = Launch(design, home);
        Assert.That(second == first, Is.EqualTo(fromPool));
        VaelRandom.Seed(2);
        var (seen, told) = (new List<string>(), records.Count);
        for (var i = 0; i < 40; i++)
        {
            if (i == 20)
            {
                enemy.curHp = 0;
                Ship(1, -30, 10);
            }

            Run(0.5f);
            var hits = records.Skip(told).Count(r => r.srcUnit == second);
            seen.Add($"{second.position} {second.rotateZ} {second.curHp} {second.mainTarget?.position} {Mind(second).GetDebugMsg()} {hits} {Fingerprint()}");
        }

        return seen;
    }

    private static Unit Launch(string design, Unit home)
    {
        var craft = UnitManager.CreateSimpleUnitByCreator(home.player, design, 1, 0, home)!;
        craft.MoveCtrlResetPosition(home.position + home.up * 12, home.faceAngle);
        craft.Valid();
        return craft;
    }
}
