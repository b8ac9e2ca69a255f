/// <summary>The smallest battle: a ship that shoots and one that does not.</summary>
public class FirstFightTest : BattleTest
{
    [Test]
    public void OneShipSinksTheOther()
    {
        var (gunboat, target) = (Ship(0, 0, 0, "Gunboat"), Ship(1, 0, 20));
        gunboat.SetMainTarget(target);
        Run(seconds: 20);
        Assert.That((gunboat.isAlive, target.isAlive), Is.EqualTo((true, false)));
    }

    [Test]
    public void AScreenThatFailsCostsNobodyAHitOrAVictory()
    {
        var target = Ship(1, 0, 0);
        Add<BrokenScreen>();
        Hit(target, 300);
        BattleFramework.BattleStop((int)BattleResult.Win);
        ExpectErrors();
        Assert.That((target.curHp < target.hp, Battle.state), Is.EqualTo((true, BattleState.Stop)));
    }

    [Test]
    public void SameSeedSameBattle()
    {
        Assert.That(Fight(seed: 7), Is.EqualTo(Fight(seed: 7)));

        ulong Fight(int seed)
        {
            EndBattle();
            BeginBattle();
            EngineRandom.Seed(seed);
            OneShipSinksTheOther();
            return Fingerprint();
        }
    }

    private sealed class BrokenScreen : VaelView
    {
        public override void Awake() => RegisterNsMultiMessage(BattleMessage.NS, [BattleRecordMessage.MessageName, BattleMessage.BattleStop]);
        public override void OnMessage(IVaelMessage message) => throw new InvalidOperationException(message.name);
    }
}
