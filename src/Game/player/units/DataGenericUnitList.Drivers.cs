// Pilots and their seats.
public partial class DataGenericUnitList
{
    public bool AS_DriverLevelUp(string name, DataDriver driver, int levelAdd, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (driver.level + levelAdd > ZTWorldData.playerBase.level)
            return Refuse("DriverLevelUp");
        reqData["driverLevelUp"] = new JsonNode { ["unitId"] = unit.id, ["id"] = driver.id, ["oldLevel"] = driver.level, ["levelAdd"] = levelAdd };
        SetLevel(driver, driver.level + levelAdd);
        ZTWorldData.Call_ZTWorldData2_OnGenericUnitDriverLevelUp(unit, levelAdd);
        return true;
    }

    public bool AS_DriverSlotUnlock(string name, int slotId, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (!HasSeat(unit, slotId) || unit.slotLevel[slotId] != 0)
            return Refuse("DriverSlotUnlock");
        SetSeat(unit.slotLevel, slotId, 1);
        reqData["driverSlotUnlock"] = new JsonNode { ["unitId"] = unit.id, ["driverSlotId"] = slotId };
        return true;
    }

    /// <summary>Seats a pilot, who may be a new one. Who sat there before stays with the unit.</summary>
    public bool AS_DriverAddAndInstall(string name, int slotId, DataDriver driver, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (!HasSeat(unit, slotId))
            return Refuse("DriverAddAndInstall");

        if (driver.id < 1)
        {
            unit.AddInList(driver);
            DataChange.OnUndo(() => unit.Remove(driver));
        }

        var old = unit.driverInstall[slotId];
        SetSeat(unit.driverInstall, slotId, driver.id);
        reqData["driverInstall"] = new JsonNode { ["unitId"] = unit.id, ["driverSlotId"] = slotId, ["oldDriverId"] = old, ["driverId"] = driver.id };
        reqData["driverAdd"] = driver.ToJsonObject(unit.id);
        ZTWorldData.Call_ZTWorldData2_OnGenericUnitDriverCreate(unit, 1, driver.quality);
        return true;
    }

    public bool AS_DriverUnstallAndRemove(string name, int slotId, DataDriver driver, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (!HasSeat(unit, slotId) || unit.GetDriver(driver.id) is null)
            return Refuse("DriverUnstallAndRemove");
        reqData["driverRemove"] = driver.ToJsonObject(unit.id);
        reqData["driverUninstall"] = new JsonNode { ["unitId"] = unit.id, ["driverSlotId"] = slotId, ["oldDriverId"] = unit.driverInstall[slotId] };
        SetSeat(unit.driverInstall, slotId, 0);
        Remove(unit, driver);
        ZTWorldData.Call_ZTWorldData2_OnGenericUnitDriverRemove(unit, 1, driver.quality);
        return true;
    }

    /// <summary>Makes the pilot with this number what was drawn anew.</summary>
    public bool AS_DriverRecreate(string name, DataDriver driver, JsonNode reqData)
    {
        if (Get(name) is not { } unit)
            return false;
        if (unit.GetDriver(driver.id) is not { } own)
            return Refuse("DriverRecreate");
        Become(own, driver);
        reqData["driverRecreate"] = driver.ToJsonObject(unit.id);
        ZTWorldData.Call_ZTWorldData2_OnGenericUnitDriverCreate(unit, 1, driver.quality);
        return true;
    }

    /// <summary>Gives one side of a battle what the pilots do for their units.</summary>
    public void SetGlobal(PlayerGlobalChars chars)
    {
        foreach (var unit in _byName.Values)
            for (var i = 0; i < unit.driverInstall.Count; i++)
            {
                if (unit.GetDriverSlotInstall(i) is not { } driver)
                    continue;
                var (list, factor, info) = (chars.GetOrCreateUnitNameChars(unit.name), unit.GetSeatFactor(i), driver.info);
                if (info.charType > 0)
                    list.Add(NewChar(info.charType, factor * driver.value));
                if (info.charType2 > 0)
                    list.Add(NewChar(info.charType2, factor * driver.value2));
            }
    }

    internal void DriverLevelUp(ChangeRecord record, int playerLevel)
    {
        var driver = FindDriver(record, "id");
        record.Old("oldLevel", driver.level);
        record.Refuse(AmountMath.Add(driver.level, record.Amount("levelAdd")) > playerLevel, "the player's level is too low");
        SetLevel(driver, driver.level + record.Amount("levelAdd"));
    }

    internal void DriverSlotUnlock(ChangeRecord record)
    {
        var (unit, seat) = FindSeat(record);
        record.Refuse(unit.slotLevel[seat] != 0, "the seat is open already");
        SetSeat(unit.slotLevel, seat, 1);
    }

    /// <summary>A pilot whom the unit already has changes nothing.</summary>
    internal void DriverAdd(ChangeRecord record)
    {
        var (unit, driver) = (Find(record, "unitId"), new DataDriver(record.json));
        if (unit.GetDriver(driver.id) is not null)
            return;
        record.Refuse(!InfoDriver.Has(driver.name) || driver.id is < 1 or > DataGenericUnitEx.HighestDriverId, "no such pilot");
        unit.Put(driver);
        DataChange.OnUndo(() => unit.Remove(driver));
    }

    internal void DriverInstall(ChangeRecord record)
    {
        var (unit, seat) = FindSeat(record);
        record.Old("oldDriverId", unit.driverInstall[seat]);
        record.Refuse(!unit.IsDriverSlotUnLock(seat), "the seat is locked");
        SetSeat(unit.driverInstall, seat, FindDriver(record, "driverId").id);
    }

    internal void DriverUninstall(ChangeRecord record)
    {
        var (unit, seat) = FindSeat(record);
        record.Old("oldDriverId", unit.driverInstall[seat]);
        SetSeat(unit.driverInstall, seat, 0);
    }

    internal void DriverRemove(ChangeRecord record) => Remove(Find(record, "unitId"), FindDriver(record, "id"));

    internal void DriverRecreate(ChangeRecord record)
    {
        var (own, made) = (FindDriver(record, "id"), new DataDriver(record.json));
        record.Refuse(!InfoDriver.Has(made.name), "no such pilot");
        Become(own, made);
    }

    private static Characteristic NewChar(CharType type, float value) =>
        new(DriverCharProvider.inst, type, value, CharScope.Global, DriverCharProvider.Remark(), -1, "", -1);

    private static bool HasSeat(DataGenericUnitEx unit, int seat) => seat >= 0 && seat < unit.slotLevel.Count;

    private static void SetSeat(List<int> seats, int seat, int value)
    {
        var old = seats[seat];
        DataChange.OnUndo(() => seats[seat] = old);
        seats[seat] = value;
    }

    private static void SetLevel(DataDriver driver, int level)
    {
        var old = driver.level;
        DataChange.OnUndo(() => driver.level = old);
        driver.level = level;
    }

    private static void Become(DataDriver driver, DataDriver made)
    {
        var old = (driver.name, driver.quality, driver.level, driver.star);
        DataChange.OnUndo(() => (driver.name, driver.quality, driver.level, driver.star) = old);
        driver.name = made.name;
        driver.quality = made.quality;
        driver.level = made.level;
        driver.star = made.star;
    }

    private static void Remove(DataGenericUnitEx unit, DataDriver driver)
    {
        var id = driver.id;
        DataChange.OnUndo(() =>
        {
            driver.id = id;
            unit.Put(driver);
        });
        unit.Remove(driver);
    }

    private (DataGenericUnitEx unit, int seat) FindSeat(ChangeRecord record)
    {
        var (unit, seat) = (Find(record, "unitId"), record.Int("driverSlotId"));
        record.Refuse(!HasSeat(unit, seat), "no such seat");
        return (unit, seat);
    }

    private DataDriver FindDriver(ChangeRecord record, string idKey) => record.Find(Find(record, "unitId").GetDriver(record.Int(idKey)), "pilot");
}
