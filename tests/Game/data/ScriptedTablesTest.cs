public class ScriptedTablesTest : ScriptTest
{
    [Test]
    public void ScriptsReadDefinitions()
    {
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        Assert.That(Run<string>("""
            return ConfigMisc._.FuelCapacityBase .. ' ' .. ConfigMisc._.BattleFuelCost.value .. ' ' .. ConfigChestList.Get('PartChest').items:get(0).type
                .. ' ' .. InfoPlayerItem.Get('FuelBox').id .. ' ' .. PartDefine.GetIcon('MF_Halberd')
            """), Is.EqualTo("120 5 Part 1 MF_Halberd"));

        Assert.That(Run<string>("""
            local mission = InfoMission.Get('Blockade')
            return mission.quest.quest .. ' ' .. mission.fleetCreator.units:get(0).name
                .. ' ' .. mission.extraEvents:get(0).clazz .. ' ' .. tostring(mission:ToJson())
            """), Does.StartWith("EnemyClear Ember_Anvil DynimacBackgroundObject {\"id\":3"));
    }

    [Test]
    public void ScriptsReadShipsAndParts()
    {
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        Assert.That(Run<string>("""
            local unitAI, skillAI = SimpleUnitDefine.GetAI('Swift')
            local quality, isRandom = PartDefine.GetQuality('WH_RailGun')
            return table.concat({
                unitAI, VaelXmlUtils.ReadAttrInt(SimpleUnitDefine.GetInfoAttrBase('Swift', PartType.MainFrame), 'hp'),
                tostring(PartDefine.GetType('WH_RailGun') == PartType.Weapon), quality, tostring(isRandom),
                InfoSkill.Get('Overdrive').attrBase:GetInt('damageAddPercent'), #InfoAffix.GetAll() > 1 and 'many' or 'few',
            }, ' ')
            """), Is.EqualTo("LightCarrierDiveUnitAI 150 true -1 true 40 many"));
    }
}
