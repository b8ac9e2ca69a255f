/// <summary>The player's three currencies.</summary>
public class DataAccount : IPlayerList
{
    private const string Target = "account";

    public int money { get; set; }
    public int bill { get; set; }
    public int crystal { get; set; }

    /// <summary>For scripts.</summary>
    public bool isInit { get; set; }

    public int this[AccountType type] => type switch
    {
        AccountType.Money => money,
        AccountType.Bill => bill,
        AccountType.Crystal => crystal,
        _ => 0,
    };

    /// <summary>The server's word for a currency.</summary>
    public static string GetJsonType(AccountType type) => type switch
    {
        AccountType.Bill => "bill",
        AccountType.Crystal => "crystal",
        _ => "money",
    };

    public VaelRequestTask TaskPull() => new(VaelSocketIOClient.main, "account.pull", SessionLink.newRequest, FillData);

    public void FillData(IVaelRequest require) => FillData(require.dataRsp!);
    public void FillData(JsonNode data) => HubPull.Whole(data, Target, Read, "DataAccount.FillData");
    public void BackgroundFillData(JsonNode data) => HubPull.Background(data, Target, Read, "DataAccount.BackgroundFillData");

    public string ToMD5RawString() => $"{money}|{bill}|{crystal}~";
    public string CalcMD5() => VaelSecurity.MD5(ToMD5RawString(), upperOrLower: false);
    public void SetMD5CheckData(JsonNode data) => data[Target] = CalcMD5();

    public bool CheckBalance(AccountType type, int n) => Enum.IsDefined(type) && this[type] >= n;

    public bool AS_Cost(AccountChange cost, JsonNode reqData)
    {
        if (cost.isNone)
            return true;
        if (!CheckBalance(cost.type, cost.amount))
        {
            VaelLog.Error("DataAccount.Cost: Exception to data control");
            return false;
        }

        Set(cost.type, this[cost.type] - cost.amount);
        ZTWorldData.Call_ZTWorldData2_OnAccountCost($"{cost.type}", cost.amount);
        ZTWorldData.Call_ZTWorldData2_OnItemCost($"{cost.type}", cost.amount, RewardClazz.Account);
        reqData.NeedArray("accountCosts").Add(NewRecord(cost));
        return true;
    }

    public void AS_Add(AccountChange add, JsonNode reqData)
    {
        if (add.isNone)
            return;
        Set(add.type, AmountMath.Add(this[add.type], add.amount));
        var records = reqData.NeedArray("accountAdds");
        if (!AmountMath.Merge(records, "type", GetJsonType(add.type), add.amount))
            records.Add(NewRecord(add));
        ZTWorldData.Call_ZTWorldData2_OnAccountAdd($"{add.type}", add.amount);
        ZTWorldData.Call_ZTWorldData2_OnItemAdd($"{add.type}", add.amount, RewardClazz.Account);
    }

    /// <summary>Gives back what was taken.</summary>
    public void RollBack(AccountChange change) => Set(change.type, AmountMath.Add(this[change.type], change.amount));

    void IPlayerList.Read(JsonNode json) => Read(json);
    JsonNode IPlayerList.ToPull() => new() { ["moneyStr"] = $"{money}", ["billStr"] = $"{bill}", ["crystalStr"] = $"{crystal}" };

    internal void Cost(ChangeRecord record)
    {
        var type = TypeOf(record);
        record.Refuse(this[type] < record.Amount(), "too little");
        Set(type, this[type] - record.Amount());
    }

    internal void Add(ChangeRecord record)
    {
        var type = TypeOf(record);
        Set(type, AmountMath.Add(this[type], record.Amount()));
    }

    private static JsonNode NewRecord(AccountChange change) => new() { ["type"] = GetJsonType(change.type), ["amount"] = change.amount };

    private static AccountType TypeOf(ChangeRecord record)
    {
        var name = record.Text("type");
        foreach (var type in Enum.GetValues<AccountType>())
            if (GetJsonType(type) == name)
                return type;
        throw new ChangeRefused($"no such currency: {name}");
    }

    private void Read(JsonNode json)
    {
        money = TextValue.Int(json.NeedText("moneyStr"));
        bill = TextValue.Int(json.NeedText("billStr"));
        crystal = TextValue.Int(json.NeedText("crystalStr"));
    }

    private void Set(AccountType type, int amount)
    {
        var old = (money, bill, crystal);
        DataChange.OnUndo(() => (money, bill, crystal) = old);
        if (type == AccountType.Money)
            money = amount;
        else if (type == AccountType.Bill)
            bill = amount;
        else if (type == AccountType.Crystal)
            crystal = amount;
    }
}
