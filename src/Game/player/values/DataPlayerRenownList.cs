/// <summary>What all sides think of the player.</summary>
public class DataPlayerRenownList() : PlayerList(Target)
{
    public const int maxCount = 99999;
    public const int maxLevel = DataPlayerRenown.maxLevel;

    private const string Target = "playerRenowns";

    private readonly Dictionary<int, DataPlayerRenown> _byId = [];
    private readonly Dictionary<string, DataPlayerRenown> _byName = [];
    private readonly BackgroundPull _background = new(Target, "DataPlayerRenowList.BackgoundFillDataSegment");

    public int this[int id] => Get(id)?.amount ?? 0;
    public int this[string name] => Get(name)?.amount ?? 0;

    public DataPlayerRenown? Get(int id) => _byId.GetValueOrDefault(id);
    public DataPlayerRenown? Get(string name) => _byName.GetValueOrDefault(name);

    public void BackgroundFillDataStart() => _background.Start();

    public void BackgroundFillData(JsonNode data) => _background.Fill(data, this, json =>
    {
        if (Get(json.NeedInt("id")) is not { } own)
            return false;
        own.ReadValues(json);
        return true;
    });

    public void BackgroundFillDataEnd() => _background.End(_byId.Count);

    /// <summary>An MD5 already. The server makes another one of it, as <see cref="CalcMD5"/> does.</summary>
    public string ToMD5RawString() => MD5(string.Concat(_byId.Values.Select(r =>
        $"{r.id}|{r.name}|{r.amount}|{r.level}|{r.affixClaims.Count(c => c)}|{r.rewardClaims.Count(c => c)}~")));

    public string CalcMD5() => MD5(ToMD5RawString());
    public void SetMD5CheckData(JsonNode data) => data[Target] = CalcMD5();

    /// <summary>A condition and no price: the player must have so much renown, and keeps it.</summary>
    public bool AS_Cost(PlayerRenownValue check, JsonNode reqData)
    {
        if (check.name == "")
            return true;
        if (Get(check.name) is not { } own || own.amount < Math.Max(1, check.amount))
            return false;
        reqData.NeedArray("playerRenownCosts").Add(NewRecord(own, check.amount));
        return true;
    }

    public bool AS_Add(PlayerRenownValue add, JsonNode reqData)
    {
        if (add.amount < 1 || add.name == "")
            return true;
        if (Get(add.name) is not { } own)
            return false;

        var (fresh, oldLevel) = (NewRecord(own, add.amount), own.level);
        own.Add(add.amount);
        var records = reqData.NeedArray("playerRenownAdds");
        ZTWorldData.Call_ZTWorldData2_OnRenownAdd(add.name, add.amount, RewardClazz.PlayerRenown);

        var record = records.items.FirstOrDefault(r => r["id"]?.asInt == own.id);
        if (record is null)
            records.Add(record = fresh);
        else
            record["amount"] = AmountMath.Add(record["amount"]!.asInt, add.amount);
        if (own.level > oldLevel)
        {
            record["oldLevel"] = oldLevel;
            record["levelAdd"] = own.level - oldLevel;
        }

        return true;
    }

    /// <summary>A level that was reached stays.</summary>
    public void ASRollback_Add(PlayerRenownValue add)
    {
        if (add.amount >= 1 && Get(add.name) is { } own && own.amount >= add.amount)
            own.amount -= add.amount;
    }

    /// <summary>There is a gift to take.</summary>
    /// <param name="renownId">Of one side; -1 for any.</param>
    public bool HasCanClaimReward(int renownId = -1)
    {
        if (!init)
            return false;
        if (renownId >= 0)
            return Get(renownId)?.hasOpenGift == true;
        foreach (var own in _byId.Values)
            if (own.hasOpenGift)
                return true;
        return false;
    }

    /// <summary>The lists of gifts may have grown since the player was last here.</summary>
    public void Rise()
    {
        foreach (var own in _byId.Values)
            own.Rise();
    }

    /// <summary>Nothing to mend after loading.</summary>
    public void Check()
    {
    }

    public override void Clear()
    {
        _byId.Clear();
        _byName.Clear();
    }

    internal void Require(ChangeRecord record)
    {
        var own = Find(record);
        record.Refuse(own.amount < Math.Max(1, record.Int("amount")), "too little renown");
    }

    internal void Add(ChangeRecord record)
    {
        var own = Find(record);
        record.Old("old", own.amount);
        own.Add(record.Amount());
    }

    internal void Claim(ChangeRecord record)
    {
        var (own, level) = (Find(record), record.Int("levelClaimId"));
        record.Refuse(level < 0 || level >= own.openGifts || own.rewardClaims[level], "no such gift");
        own.Claim(level);
    }

    /// <summary>The table of what a side gives.</summary>
    internal static string GiftsOf(string side) => "CommonBonus/RewardRenownLevel" + side;

    /// <summary>Null when there is none.</summary>
    internal static InfoCommonRewardList? LoadGifts(string side) =>
        VaelResourceManager.instance.LoadXmlData<InfoCommonRewardList>("Data/Define", GiftsOf(side));

    private static string MD5(string text) => VaelSecurity.MD5(text, upperOrLower: false);

    private static JsonNode NewRecord(DataPlayerRenown own, int amount) =>
        new() { ["id"] = own.id, ["name"] = own.name, ["old"] = own.amount, ["amount"] = amount };

    private DataPlayerRenown Find(ChangeRecord record) => record.Find(Get(record.Int("id")), "side");

    protected override IEnumerable<JsonNode> Write() => _byId.Values.Select(own => own.ToPull());

    protected override void Read(JsonNode json)
    {
        var id = json.NeedInt("id");
        if (InfoPlayerRenown.Get(id) is not { } info)
        {
            VaelLog.Warning($"InfoPlayerRenown.FillData Failed. Id = {id}");
            KeepUnknown(json);
            return;
        }

        var levels = LoadGifts(info.name) ?? throw new FormatException($"{GiftsOf(info.name)} is missing");

        // A gift may have left the list: who took it does not get it again when it comes back.
        var claims = new bool[Math.Max(levels.Count, json.ItemsOr("c2").Count)];
        var own = new DataPlayerRenown
        {
            id = id, name = info.name, rewardClaims = claims, affixClaims = new bool[levels.Count],
            levelRequire = [.. levels.Select(level => level.number)], commonRewards = [.. levels.Select(level => level.enable ? level.rewards : [])],
        };
        own.ReadValues(json);
        if (!_byId.TryAdd(id, own))
            throw new FormatException($"renown {id} is there twice");
        _byName.Add(own.name, own);
    }
}
