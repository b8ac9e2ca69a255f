/// <summary>The player's items.</summary>
public class DataPlayerItemList() : PlayerItems(Target, "DataPlayerItem", RewardClazz.PlayerItem, InfoPlayerItem.Get, tellsOld: true)
{
    private const string Target = "playerItems";

    private readonly BackgroundPull _background = new(Target, "DataPlayerItemList.BackgoundFillData");

    public void BackgroundFillDataStart() => _background.Start();

    public void BackgroundFillData(JsonNode data) => _background.Fill(data, this, json =>
    {
        var element = new DataElement(json);
        if (Get(element.Int("id")) is not { } item)
            return false;
        item.amount = element.Int("a");
        item.refreshTime = element.Time("ts");
        return true;
    });

    public void BackgroundFillDataEnd() => _background.End(knownCount);

    public string CalcMD5() =>
        VaelSecurity.MD5(string.Concat(all.Select(item => $"{item.id}|{item.amount}|{item.refreshTime.ToTimestamp()}~")), upperOrLower: false);

    public void SetMD5CheckData(JsonNode data) => data[Target] = CalcMD5();

    /// <summary>Changes amount and time; the amount may fall.</summary>
    public bool AS_Refresh(PlayerItemChange change, JsonNode reqData)
    {
        if (change.amount == 0 || string.IsNullOrEmpty(change.name))
            return true;
        if (Get(change.name) is not { } item)
            return false;

        var record = new JsonNode
        {
            ["id"] = item.id, ["oldAmount"] = item.amount, ["oldRefreshTS"] = item.refreshTime.ToTimestamp(),
            ["amount"] = change.amount, ["refreshTS"] = change.refreshTime.ToTimestamp(),
        };
        Refresh(item, change.amount, change.refreshTime);
        reqData.NeedArray("playerItemRefreshs").Add(record);
        return true;
    }

    internal void Refresh(ChangeRecord record)
    {
        var item = record.Find(Get(record.Int("id")), "item");
        record.Old("oldAmount", item.amount);
        record.Old("oldRefreshTS", item.refreshTime);
        Refresh(item, record.Int("amount"), record.json.NeedTime("refreshTS"));
    }

    private protected override void Tell(DataMistake mistake, string operation, JsonNode data) =>
        ZTWorldData.PullFailed(Target, $"{GetType().Name}.{operation}", mistake);

    private static void Refresh(DataPlayerItem item, int amount, DateTime time)
    {
        var (oldAmount, oldTime) = (item.amount, item.refreshTime);
        DataChange.OnUndo(() => (item.amount, item.refreshTime) = (oldAmount, oldTime));
        item.amount = AmountMath.Add(item.amount, amount);
        item.refreshTime = time;
    }
}

/// <summary>Items that the server changes by itself, too.</summary>
public class DataScPlayerItemList() : PlayerItems("scPlayerItems", "DataScPlayerItem", RewardClazz.ScPlayerItem, InfoPlayerItem.ScGet, tellsOld: false)
{
    public void UpdateData(JsonNode data) => Update(data, Update);

    private void Update(JsonNode json)
    {
        var id = json.NeedInt("id");
        var item = Get(id);
        if (item is null)
        {
            item = new DataPlayerItem { id = id, info = InfoPlayerItem.ScGet(id) ?? throw new FormatException($"\"id\" {id} is no item") };
            all.Add(item);
            Know(item);
        }

        item.amount = json.NeedInt("a");
        ZTWorldData.Call_ZTWorldData2_OnScPlayerItemUpdate(item.info!.name);
    }
}
