/// <summary>A type of unit that the player has or is researching: its level, its blueprints, its pilots and their seats.</summary>
public class DataGenericUnitEx : DataGenericUnit
{
    // Far above what a unit can have; a broken request must not fill the memory.
    internal const int HighestDriverId = 10_000;

    public int id;

    // By seat: who sits there, 0 for nobody; and its level, 0 for a locked one.
    public List<int> driverInstall = [];
    public List<int> slotLevel = [];

    /// <summary>All its pilots, also those without a seat.</summary>
    public Dictionary<int, DataDriver> drivers = [];

    /// <summary>For scripts.</summary>
    public int _scoreRemote = -1;

    private readonly PlayerType _playerType;

    // By number, with gaps. Also those whom the tables of today don't know: they keep their numbers and seats.
    private readonly List<DataDriver?> _driverList = [null];

    public DataGenericUnitEx(PlayerType playerType) => _playerType = playerType;

    public DataGenericUnitEx(JsonNode data, PlayerType playerType) : this(playerType)
    {
        id = data.NeedInt("id");
        name = data.NeedText("n");
        level = data.NeedInt("l");
        star = data.NeedInt("s");
        blueprint = data.NeedInt("b");
        driverInstall.AddRange(data.NeedItems("i").Select(seat => seat.asInt));
        slotLevel.AddRange(data.NeedItems("sl").Select(seat => seat.asInt));
        foreach (var driver in data.NeedItems("d"))
            Read(new DataDriver(driver));
        CheckSeats();
    }

    public int blueprint { get; set; }

    public bool isUnlock => level > 0;
    public InfoGenericUnitResearch? research => InfoGenericUnitResearch.Get(name);
    public bool isReadyForUnlock => research is { } known && blueprint >= known.unlockCount && !isUnlock;

    /// <summary>So many seats the tables offer to pilots: none where nobody ever comes. Any other stays while somebody sits there.</summary>
    public int offeredSeats => research is { } known && InfoDriver.GetComing(known.genericType, name).Count > 0
        ? Math.Min(ConfigDriver._.SlotUnlockCost.Length, ConfigDriver._.SlotUnlockLevelRequire.Length)
        : 0;

    public string researchProgress => isUnlock ? VaelLocalization.GetUI("ResearchComplete") : $"{blueprint}/{research?.unlockCount}";

    /// <summary>The score as it was last worked out; -1 for not yet.</summary>
    public int scoreCache { get; private set; } = -1;

    /// <summary>Null for an empty or locked seat.</summary>
    public DataDriver? GetDriverSlotInstall(int slot) => IsDriverSlotUnLock(slot) ? GetDriver(driverInstall[slot]) : null;

    public bool IsDriverSlotUnLock(int slot) => slotLevel[slot] > 0;
    public bool IsDriverSlotEmpty(int slot) => driverInstall[slot] == 0;
    public DataDriver? GetDriver(int driverId) => drivers.GetValueOrDefault(driverId);

    /// <summary>A pilot in a good seat is worth more.</summary>
    public float GetSeatFactor(int slot) => ConfigDriver._.SlotLevelUpAttrAdd * (slotLevel[slot] - 1) + 1;

    public override int GetScore()
    {
        var config = ConfigGenericUnit._;
        var score = (_playerType == PlayerType.Computer ? config.ScoreComputerUnitBase : config.ScoreUnitBase) * (config.ScoreLevelAddRate * (level - 1) + 1);
        var percent = 0f;
        for (var i = 0; i < driverInstall.Count; i++)
            if (GetDriverSlotInstall(i) is { } driver)
                percent += GetSeatFactor(i) * driver.scoreAddPercent;
        return scoreCache = (int)MathF.Ceiling(score * (percent / 100 + 1));
    }

    /// <summary>Gives a pilot the highest number that is free, or else a new one.</summary>
    public void AddInList(DataDriver driver)
    {
        var free = _driverList.LastIndexOf(null);
        if (free < 1)
        {
            free = _driverList.Count;
            _driverList.Add(null);
        }

        driver.id = free;
        Put(driver);
    }

    public bool Remove(DataDriver driver)
    {
        if (driver.id < 1 || !drivers.Remove(driver.id))
            return false;
        _driverList[driver.id] = null;
        driver.id = 0;
        return true;
    }

    /// <summary>Whether the server has the same.</summary>
    public bool CheckData(JsonNode data, out string msg)
    {
        msg = "";
        if (name == data["n"]?.asString && level == data["l"]?.asInt && star == data["s"]?.asInt && blueprint == data["b"]?.asInt)
            msg = FindDifference(data);
        else
            msg = " ";
        if (msg == "")
            return true;

        var seats = string.Concat(slotLevel.Select((l, i) => $"slotLevel.{i}={l}&"));
        var pilots = string.Concat(_driverList.Index().Where(d => d.Item is not null).Select(d => $"driver.{d.Index}={d.Item!.ToJsonObject()}&"));
        msg = $"[check]: {data}\n[local]: name={name}&level={level}&star={star}&blueprint={blueprint}&{seats}{pilots}{msg.Trim()}";
        return false;
    }

    internal JsonNode ToPull() => new()
    {
        ["id"] = id, ["n"] = name, ["l"] = level, ["s"] = star, ["b"] = blueprint,
        ["i"] = JsonNode.Array([.. driverInstall.Select(seat => (JsonNode)seat)]),
        ["sl"] = JsonNode.Array([.. slotLevel.Select(seat => (JsonNode)seat)]),
        ["d"] = JsonNode.Array([.. _driverList.OfType<DataDriver>().Select(driver => driver.ToJsonObject())]),
    };

    internal void Put(DataDriver driver)
    {
        Keep(driver);
        drivers[driver.id] = driver;
    }

    private void Keep(DataDriver driver)
    {
        while (_driverList.Count <= driver.id)
            _driverList.Add(null);
        _driverList[driver.id] = driver;
    }

    private void Read(DataDriver driver)
    {
        if (driver.id is < 1 or > HighestDriverId || _driverList.ElementAtOrDefault(driver.id) is not null)
            throw new FormatException($"pilot {driver.id} is there twice, or cannot be");
        if (InfoDriver.Has(driver.name))
        {
            Put(driver);
            return;
        }

        Keep(driver);
        VaelLog.Error("A driver is not defined: " + driver.name);
    }

    /// <summary>Nobody sits in a locked seat, nor somebody who does not exist.</summary>
    private void CheckSeats()
    {
        var count = Math.Max(ConfigDriver._.InstallSlotCount, Math.Max(driverInstall.Count, slotLevel.Count));
        driverInstall.AddRange(Enumerable.Repeat(0, count - driverInstall.Count));
        slotLevel.AddRange(Enumerable.Repeat(0, count - slotLevel.Count));
        for (var i = 0; i < count; i++)
            if (slotLevel[i] < 1 || _driverList.ElementAtOrDefault(driverInstall[i]) is null)
                driverInstall[i] = 0;
    }

    private string FindDifference(JsonNode data)
    {
        var seats = data.ItemsOr("sl").Select(seat => seat.asInt).ToList();
        seats.AddRange(Enumerable.Repeat(0, Math.Max(0, ConfigDriver._.InstallSlotCount - seats.Count)));
        if (seats.Count != slotLevel.Count)
            return "slotLevel.Count != slotLevelCheck.Count";
        for (var i = 0; i < seats.Count; i++)
            if (seats[i] != slotLevel[i])
                return $"slotLevel.{i} not match";

        foreach (var (k, driver) in data.ItemsOr("d").Index())
        {
            if (_driverList.ElementAtOrDefault(driver["id"]?.asInt ?? 0) is not { } own)
                return $"driver.{k} driver data not found";
            if (!own.CheckData(driver))
                return $"driver.{k} not match";
        }

        return "";
    }
}
