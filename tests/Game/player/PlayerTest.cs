/// <summary>A signed-in player, and the records that a server keeps of him.</summary>
public abstract class PlayerTest : TableTest
{
    private const string Levels = "<CommonRewardList><CommonReward number='10'/><CommonReward number='100'/><CommonReward number='1000'/></CommonRewardList>";

    protected PlayerRecords server = new();

    [SetUp]
    public void SignIn()
    {
        Given("Data/Define/CommonBonus/RewardRenownLevelMiners.xml", Levels);
        Given("Data/Define/CommonBonus/RewardRenownLevelTraders.xml", Levels);
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        Assert.That(ConfigLoader.configLoaded);
        server.Read(Account());
        SessionLink.change = SessionLink.changeAlways = Send;
        ZTWorldData.Init();
        Pull(server.Write());
    }

    /// <summary>As the session does it, with a server that answers at once.</summary>
    protected VaelRequest? Send(string name, Func<JsonNode, bool> changes)
    {
        var request = new JsonNode();
        if (DataChange.All(request, () => changes(request)))
            Assert.That(server.Apply(request, [.. request.names]), Is.Null, $"{name}: {request}");
        return null;
    }

    /// <summary>Everything in one reply, as at a login.</summary>
    protected static void Pull(JsonNode reply)
    {
        ZTWorldData.OnDataPulling(reply);
        ZTWorldData.userState._RspFillData(reply);
        ZTWorldData.passState.FillData(reply);
        ZTWorldData.OnDataFillStart();
        ZTWorldData.inventories.FillDataStart();
        ZTWorldData.OnDataPullingSegment(reply);
        ZTWorldData.OnDataFillEnd();
        ZTWorldData.inventories.FillDataEnd();
        ZTWorldData.OnDataLoaded("");
    }

    /// <summary>All lists of the signed-in player, as a server would write them.</summary>
    protected static string[] Owned() =>
    [
        Text("account", ZTWorldData.account), Text("playerBase", ZTWorldData.playerBase), Text("playerInfo", ZTWorldData.playerInfo),
        Text("playerItems", ZTWorldData.items), Text("scPlayerItems", ZTWorldData.scItems), Text("playerStates", ZTWorldData.states),
        Text("scPlayerStates", ZTWorldData.scStates), Text("playerRenowns", ZTWorldData.renowns), Text("playerCollections", ZTWorldData.collections),
        Text("topUp", ZTWorldData.topUp), Text("talentTech", ZTWorldData.talentTech), Text("userState", ZTWorldData.userState),
        Text("passState", ZTWorldData.passState), Text("parts", ZTWorldData.parts), Text("genericUnits", ZTWorldData.units),
        Text("customUnits", ZTWorldData.customUnits), Text("playerPermissions", ZTWorldData.permissions), Text("playerVars", ZTWorldData.vars),
        Text("inventories", ZTWorldData.inventories),
    ];

    protected string[] Stored() => [.. server.names.Select(name => $"{name}: {server.ToText(name)}")];

    private static string Text(string name, IPlayerList list) => $"{name}: {list.ToPull()}";

    private static JsonNode Account() => JsonNode.Parse("""
        {
          "account": {"moneyStr": "1000", "billStr": "200", "crystalStr": "3"},
          "playerBase": {"level": 10, "exp": 50, "talentTechPoint": 5},
          "playerInfo": {"fuel": 120, "fuelRefreshTS": "1700000000000"},
          "playerItems": [{"id": 1, "a": 5}, {"id": 30, "a": 20}, {"id": 31, "a": 0, "ts": "1700000000000"}],
          "scPlayerItems": [{"id": 1, "a": 3}],
          "playerStates": [{"id": 1, "i": 0, "s": ""}, {"id": 2, "i": 7, "s": "x"}],
          "scPlayerStates": [{"id": 3, "i": 0, "s": ""}],
          "playerRenowns": [{"id": 1, "a": 0, "l": 0}, {"id": 2, "a": 50, "l": 1, "c2": [true]}],
          "playerCollections": [{"id": 2, "n": "StarChart", "a": 4}],
          "topUp": {"vipLevel": 2, "topUpPoint": 9,
            "contract1": false, "contract1CanSign": true, "contract1Point": 0, "contract1EndTS": "",
            "contract2": false, "contract2CanSign": true, "contract2Point": 0, "contract2EndTS": "",
            "cashContract1": false, "cashContract1CanSign": true, "cashContract1ClaimTS": "", "cashContract1EndTS": "",
            "cashContract2": false, "cashContract2CanSign": true, "cashContract2ClaimTS": "", "cashContract2EndTS": "",
            "vipLevelRewardClaim": [true, false, false, false, false, false]},
          "talentTech": "1",
          "userState": {"dialog": ["Welcome"], "tutorial": []},
          "passState": {},
          "parts": [
            {"id": 1, "n": "MF_Maul", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""},
            {"id": 2, "n": "WH_RailGun", "q": 1, "i": 30, "l": 3, "s": 1, "a": "KEE1"},
            {"id": 4, "n": "WL_Flak", "q": 0, "i": 10, "l": 1, "s": 0, "a": "", "f": "01"}],
          "genericUnits": [
            {"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 30, "i": [1, 0, 0], "sl": [1, 1, 0], "d": [{"id": 1, "n": "Gunner", "q": 1, "l": 2, "s": 0}]},
            {"id": 3, "n": "Pike", "l": 0, "s": 0, "b": 20, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}],
          "customUnits": [{"id": 1, "rootId": 1, "nickName": "Hammer", "skin": "Red", "slots": [{"n": "Bow", "id": 2}]}],
          "playerPermissions": [{"id": 1, "a": 2, "n": "PartSingle.WH_RailGun"}],
          "playerVars": [{"id": 2, "n": "DoubleRewardUntil", "i": 1, "s": ""}],
          "inventories": [{"id": 1, "n": "Key"}]
        }
        """);
}
