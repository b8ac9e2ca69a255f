/// <summary>The player's fuel, the room that he was granted, and when his days and weeks began.</summary>
public class DataPlayerInfo : IPlayerList
{
    public const string filename = "PlayerInfo";
    public const string dataTarget = "playerInfo";

    // Beyond what everybody has.
    public int partCapacity, heroCapacity, inventoryCapacity, customUnitCapacity, fuelCapacity;

    /// <summary>Gifts may fill the tank beyond its size.</summary>
    public int fuel;

    /// <summary>From when on the tank fills by itself.</summary>
    public DateTime fuelRefreshTime = VaelDateTime.NO_INIT_DATETIME;

    /// <summary>
    /// Handed over unchanged whenever only the week begins. While it is unset, needDailyReset is
    /// true.
    /// </summary>
    public DateTime dailyRefreshTime = VaelDateTime.NO_INIT_DATETIME;
    public DateTime weeklyRefreshTime = VaelDateTime.NO_INIT_DATETIME;

    /// <summary>Filled by the server.</summary>
    public bool init;

    /// <summary>
    /// Worked out anew at each call from the base, the player's own extra room and that of his
    /// privileges: 100, 20 and 10 would give 130. SetFuel does not hold the fuel to it.
    /// </summary>
    public int maxFuel => ConfigMisc._.FuelCapacityBase + fuelCapacity + ConfigPrivilege.fuelCapacityAdd;

    /// <summary>A day has passed, or the clock was set back.</summary>
    public bool needDailyReset =>
        dailyRefreshTime.IsNoInitTime() || dailyRefreshTime > VaelNetworkTime.time || VaelNetworkTime.time - dailyRefreshTime >= TimeSpan.FromDays(1);

    /// <summary>
    /// Compares dates as text, not a span of seven days, so a stored Monday that differs from this
    /// one in either direction calls for a reset.
    /// </summary>
    public bool needWeekReset => weeklyRefreshTime.IsNoInitTime() || thisMonday.ToStdString() != weeklyRefreshTime.ToStdString();

    private static DateTime today => VaelNetworkTimeExtern.GetServerDate(VaelNetworkTime.time, returnWithLocal: true);
    private static DateTime thisMonday => VaelNetworkTimeExtern.GetServerLastMondayDate(VaelNetworkTime.time, returnWithLocal: true);

    public void FillData(VaelRequest require) => FillData(require.dataRsp!);
    /// <summary>
    /// With |= a later pull that returns false cannot take back an init that is already true.
    /// </summary>
    public void FillData(JsonNode data) => init |= HubPull.Whole(data, dataTarget, Read, "DataPlayerInfo.FillData");
    /// <summary>
    /// Leaves init as it was, whatever the pull brings.
    /// </summary>
    public void BackgroundFillData(JsonNode data) => HubPull.Background(data, dataTarget, Read, "DataPlayerInfo.BackgroundFillData");

    /// <summary>Nothing to mend after loading.</summary>
    public void Check()
    {
    }

    /// <summary>The server has no sign between the room for heroes and that for pieces either.</summary>
    public string ToMD5RawString() => $"{customUnitCapacity}|{partCapacity}|{heroCapacity}{inventoryCapacity}|{fuelCapacity}|{fuel}"
        + $"|{dailyRefreshTime.ToTimestamp()}|{weeklyRefreshTime.ToTimestamp()}|{fuelRefreshTime.ToTimestamp()}~";

    /// <summary>
    /// The hash hangs on the order and the signs of ToMD5RawString. Whoever changes a field there
    /// changes the hash that goes out with SetMD5CheckData.
    /// </summary>
    public string CalcMD5() => VaelSecurity.MD5(ToMD5RawString(), upperOrLower: false);
    public void SetMD5CheckData(JsonNode data) => data[dataTarget] = CalcMD5();

    /// <summary>
    /// Writes the old and the new day into the request, then changes the day here at once. The
    /// record must come first, since SetPeriods overwrites the old time that it needs.
    /// </summary>
    public void AS_DailyRefresh(JsonNode reqData)
    {
        reqData["playerDailyRefresh"] = new JsonNode { ["oldTS"] = dailyRefreshTime.ToTimestamp(), ["ts"] = today.ToTimestamp() };
        SetPeriods(today, weeklyRefreshTime);
    }

    public void AS_WeeklyRefresh(JsonNode reqData)
    {
        reqData["playerWeeklyRefresh"] = new JsonNode { ["oldTS"] = weeklyRefreshTime.ToTimestamp(), ["ts"] = thisMonday.ToTimestamp() };
        // SetPeriods writes both times, so the day is passed on as it stands.
        SetPeriods(dailyRefreshTime, thisMonday);
    }

    /// <summary>
    /// Takes the fuel at once and leaves the record for the server in reqData. When it returns
    /// false, neither the fuel nor reqData has changed. A cost equal to the fuel is allowed and
    /// leaves 0.
    /// </summary>
    public bool AS_FuelCost(int fuelCost, JsonNode reqData, string costType = "")
    {
        if (fuelCost < 1 || fuel < fuelCost)
        {
            EngineLog.Error("DataPlayerInfo.AS_FuelCost: " + (fuelCost < 1 ? "fuelCost <= 0" : "fuel < fuelCost"));
            return false;
        }

        if (costType != "")
            reqData["costType"] = costType;
        // Has to run before SetFuel, because it notes the fuel and the time as they were before
        // the cost.
        var record = NewFuelRecord(reqData, "fuelCost");
        record["fuelCost"] = fuelCost;

        // A full tank does not fill: it begins now.
        var isFull = fuel == maxFuel;
        // With a maxFuel of 120, a cost of 20 from 120 leaves 100 and a refresh time of now. The
        // same cost from 100 leaves 80 and the earlier time, so the progress made since then is
        // not lost.
        var time = isFull ? Stored(VaelNetworkTime.time) : fuelRefreshTime;
        // Sent only when the time changes. CostFuel takes a missing key to mean that the old time
        // stays.
        if (isFull)
            record["fuelRefreshTS"] = time.ToTimestamp();
        SetFuel(fuel - fuelCost, time);
        if (isFull)
            TellRefresh("AS_FuelCost\n");
        ZTWorldData.Call_ZTWorldData2_OnFuelCost(fuelCost);
        return true;
    }

    /// <summary>
    /// Nothing or less to add is no error: the request stays untouched and the answer is still
    /// true. Otherwise the refresh time moves to now along with the fuel.
    /// </summary>
    public bool AS_FuelAdd(int fuelAdd, JsonNode reqData)
    {
        if (fuelAdd > 0)
        {
            Fill("fuelAdd", fuelAdd, VaelNetworkTime.time, reqData);
            TellRefresh("AS_FuelAdd");
        }

        return true;
    }

    /// <summary>What the tank gained by itself until a time, which must not lie ahead.</summary>
    public bool AS_FuelRefresh(int fuelAdd, DateTime refreshTime, JsonNode reqData)
    {
        if (refreshTime > VaelNetworkTime.time)
        {
            EngineLog.Error($"DataPlayerInfo.AS_FuelRefresh: time is badfuelRefreshTime={refreshTime}\nnetworkTime={VaelNetworkTime.time}");
            return false;
        }

        // The caller's time is kept rather than now. When it is 12:03 and refreshTime is 12:00,
        // the three minutes since then still count for the next gain.
        Fill("fuelRefresh", fuelAdd, refreshTime, reqData);
        TellRefresh("AS_FuelRefresh", "\n");
        return true;
    }

    void IPlayerList.Read(JsonNode json) => Read(json);

    /// <summary>
    /// Read takes the same keys, and falls back on a default for a missing one instead of
    /// complaining. A key renamed on one side only would therefore lose its value in silence.
    /// </summary>
    JsonNode IPlayerList.ToPull() => new()
    {
        ["fuel"] = fuel, ["partCapacity"] = partCapacity, ["heroCapacity"] = heroCapacity, ["customUnitCapacity"] = customUnitCapacity,
        ["fuelCapacity"] = fuelCapacity, ["inventoryCapacity"] = inventoryCapacity, ["fuelRefreshTS"] = fuelRefreshTime.ToTimestamp(),
        ["dailyRefreshTS"] = dailyRefreshTime.ToTimestamp(), ["weeklyRefreshTS"] = weeklyRefreshTime.ToTimestamp(),
    };

    /// <summary>
    /// Carries out a record of the kind that AS_FuelCost writes, after comparing it with the fuel
    /// held here.
    /// </summary>
    internal void CostFuel(ChangeRecord record)
    {
        CheckOldFuel(record);
        // Fuel of 15 against a cost of 20 is refused, while 20 against 20 passes.
        record.Refuse(fuel < record.Amount("fuelCost"), "too little fuel");
        SetFuel(fuel - record.Amount("fuelCost"), record.json.Has("fuelRefreshTS") ? record.json.NeedTime("fuelRefreshTS") : fuelRefreshTime);
    }

    /// <summary>
    /// Fits the records of both AS_FuelAdd and AS_FuelRefresh, since Fill gives them the same keys.
    /// The refresh time is needed here, unlike in CostFuel.
    /// </summary>
    internal void AddFuel(ChangeRecord record)
    {
        CheckOldFuel(record);
        // Zero passes, so a record may move the refresh time alone.
        record.Refuse(record.Int("fuelAdd") < 0, "less than nothing to add");
        SetFuel(AmountMath.Add(fuel, record.Int("fuelAdd")), record.json.NeedTime("fuelRefreshTS"));
    }

    /// <summary>
    /// Takes the new day from the record instead of reading the clock, so that it matches what
    /// AS_DailyRefresh wrote.
    /// </summary>
    internal void BeginDay(ChangeRecord record)
    {
        record.Old("oldTS", dailyRefreshTime);
        SetPeriods(record.json.NeedTime("ts"), weeklyRefreshTime);
    }

    internal void BeginWeek(ChangeRecord record)
    {
        record.Old("oldTS", weeklyRefreshTime);
        SetPeriods(dailyRefreshTime, record.json.NeedTime("ts"));
    }

    /// <summary>As it comes back from the server, which counts whole milliseconds.</summary>
    private static DateTime Stored(DateTime time) => VaelDateTime.TimestampToDateTime(time.ToTimestamp());

    private void TellRefresh(string operation, string end = "") => VaelLog.Debug(
        $"DataPlayerInfo.{operation}fuelRefreshTime={fuelRefreshTime}\nnetworkTime={VaelNetworkTime.time}{end}ts={fuelRefreshTime.ToTimestamp()}");

    private void CheckOldFuel(ChangeRecord record)
    {
        record.Old("oldFuel", fuel);
        record.Old("oldFuelRefreshTS", fuelRefreshTime);
    }

    /// <summary>
    /// The record is hung into the request before it is complete. Callers go on adding keys to the
    /// returned node, and those reach the request too.
    /// </summary>
    private JsonNode NewFuelRecord(JsonNode reqData, string key)
    {
        var record = new JsonNode { ["oldFuel"] = fuel, ["oldFuelRefreshTS"] = fuelRefreshTime.ToTimestamp() };
        reqData[key] = record;
        return record;
    }

    private void Fill(string key, int fuelAdd, DateTime time, JsonNode reqData)
    {
        var record = NewFuelRecord(reqData, key);
        // Stored cuts the time to what a timestamp can hold, so the value kept here equals the one
        // in the record.
        SetFuel(AmountMath.Add(fuel, fuelAdd), Stored(time));
        record["fuelAdd"] = fuelAdd;
        // Read from the field after SetFuel, so it is the new time. The old one is already in the
        // record.
        record["fuelRefreshTS"] = fuelRefreshTime.ToTimestamp();
    }

    private void Read(JsonNode json)
    {
        fuel = json.IntOr("fuel");
        partCapacity = json.IntOr("partCapacity");
        heroCapacity = json.IntOr("heroCapacity");
        customUnitCapacity = json.IntOr("customUnitCapacity");
        fuelCapacity = json.IntOr("fuelCapacity");
        inventoryCapacity = json.IntOr("inventoryCapacity");
        fuelRefreshTime = json.TimeOr("fuelRefreshTS");
        dailyRefreshTime = json.TimeOr("dailyRefreshTS");
        weeklyRefreshTime = json.TimeOr("weeklyRefreshTS");
    }

    /// <summary>
    /// Outside Read, fuel and its time change only here, and always as a pair. The old pair is
    /// copied before the change, so one undo brings both back together.
    /// </summary>
    private void SetFuel(int newFuel, DateTime newTime)
    {
        var old = (fuel, fuelRefreshTime);
        DataChange.OnUndo(() => (fuel, fuelRefreshTime) = old);
        fuel = newFuel;
        fuelRefreshTime = newTime;
    }

    /// <summary>
    /// Works as SetFuel does, for the day and the week. A caller that changes one must pass the
    /// other's present value.
    /// </summary>
    private void SetPeriods(DateTime day, DateTime week)
    {
        var old = (dailyRefreshTime, weeklyRefreshTime);
        DataChange.OnUndo(() => (dailyRefreshTime, weeklyRefreshTime) = old);
        dailyRefreshTime = day;
        weeklyRefreshTime = week;
    }
}
