/// <summary>A player's battles, as the battle script runs them: from the price to the reward that the server gives.</summary>
public class CampaignTest : SessionTest
{
    [Test]
    public void TheFirstMissionIsWonAndPaid()
    {
        LogIn();
        AwaitRest();
        var (fuel, money) = (ZTWorldData.playerInfo.fuel, ZTWorldData.account.money);
        VaelLuaClient.instance.lua!.Run("Battle.Begin(InfoMission.Get(1), {1, 2, 3})", "test");
        Await(() => Battle.state == BattleState.InPlaying);
        Assert.That((UnitManager.GetLargeUnits(0).Count, UnitManager.GetLargeUnits(1).Count), Is.EqualTo((3, 2)));

        foreach (var enemy in UnitManager.GetLargeUnits(1).ToArray())
            enemy.SelfDestory();
        Run(seconds: 2);
        Await(() => Battle.state == BattleState.Quit);
        Assert.That(BattleFramework.battleResult, Is.EqualTo(BattleResult.Win));
        AwaitRest();
        Assert.That(ZTWorldData.playerInfo.fuel, Is.LessThan(fuel));
        Assert.That(ZTWorldData.account.money, Is.GreaterThan(money));
        Assert.That((ZTWorldData.states.GetInt("MissionPass"), UnitManager.allUnits.Count), Is.EqualTo((1, 0)));
    }
}
