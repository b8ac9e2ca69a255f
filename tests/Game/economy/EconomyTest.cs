/// <summary>A player who has a little of everything, and all tables of the content.</summary>
public abstract class EconomyTest : TableTest
{
    [SetUp]
    public void Begin()
    {
        Given("Data/Define/CommonBonus/RewardRenownLevelMiners.xml", "<CommonRewardList><CommonReward number='100'/></CommonRewardList>");
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();

        var data = JsonNode.Parse("""
            {
              "account": {"moneyStr": "1000", "billStr": "100", "crystalStr": "0"},
              "playerBase": {"level": 3, "exp": 5},
              "playerItems": [{"id": 1, "a": 10}, {"id": 30, "a": 20}, {"id": 31, "a": 5}],
              "scPlayerItems": [{"id": 1, "a": 4}],
              "playerRenowns": [{"id": 1, "a": 7, "l": 0}],
              "playerCollections": [{"id": 1, "n": "SilentCore", "a": 90}],
              "playerPermissions": [{"id": 1, "n": "CustomUnitSlotLevel.ModuleArmor", "a": 2}],
              "genericUnits": [{"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 30, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}],
              "passState": {"passPoint": 50, "passLevel": 0, "endlessPoint": 0, "endlessLevel": 0},
              "parts": [
                {"id": 1, "n": "WH_RailGun", "q": 1, "i": 10, "l": 1, "s": 0, "a": "KEE1"},
                {"id": 2, "n": "WL_Flak", "q": 1, "i": 10, "l": 1, "s": 2, "a": ""}],
              "customUnits": []
            }
            """);
        ZTWorldData.account.FillData(data);
        ZTWorldData.playerBase.FillData(data);
        ZTWorldData.items.FillData(data);
        ZTWorldData.scItems.FillData(data);
        ZTWorldData.renowns.FillData(data);
        ZTWorldData.collections.FillData(data);
        ZTWorldData.permissions.FillDataStart();
        ZTWorldData.permissions.FillDataSegment(data);
        ZTWorldData.permissions.FillDataEnd();
        ZTWorldData.units.FillData(data);
        ZTWorldData.passState.FillData(data);
        ZTWorldData.parts.FillData(data);
        ZTWorldData.customUnits.FillData(data);
        ZTWorldData.items.SetStorageCapacity("Material", 40);
        ZTWorldData.passState.pointLevel = [0, 100, 200, 300];
    }
}
