/// <summary>Two fleets meet, and nobody tells them what to do.</summary>
public class FleetFightTest : MindTest
{
    [Test]
    public void TwoFleetsFightUntilOneIsGone()
    {
        for (var i = 0; i < 3; i++)
        {
            Minded(0, "Ember_Volley", i * 25 - 25, -60);
            Minded(1, "Ember_Scout", i * 25 - 25, 60);
        }

        Assert.That(RunUntil(30, () => records.Any(r => r.recordType == BattleRecordType.DamageUnit)), "they engage");
        Assert.That(RunUntil(300, () => !Fights(0) || !Fights(1)), "one side wins");

        static bool Fights(int side) => UnitManager.ExistUnit(default, side, 0, UnitType.LvLarge);
    }
}
