public class ScriptedTablesTest : ScriptTest
{
    [Test]
    public void ScriptsReadDefinitions()
    {
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        Assert.That(Run<string>("""
            return ConfigMisc._.FuelCapacityBase .. ' ' .. ConfigMisc._.BattleFuelCost.value .. ' ' .. ConfigChestList.Get('PartChest').items:get(0).type
                .. ' ' .. InfoPlayerItem.Get('FuelBox').id .. ' ' .. PartDefine.GetIcon('MF_Halberd')
            """), Is.EqualTo("120 10 Part 1 MF_Halberd"));

        Assert.That(Run<string>("""
            local mission = InfoMission.Get('Blockade')
            return mission.quest.quest .. ' ' .. mission.fleetCreator.units:get(0).name .. ' ' .. mission.extraEvents:get(0).clazz .. ' ' .. tostring(mission:ToJson())
            """), Does.StartWith("EnemyClear Ember_Anvil Waves {\"id\":2"));
    }
}
