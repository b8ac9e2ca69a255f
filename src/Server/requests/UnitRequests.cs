/// <summary>Unit types are researched and grow, and pilots take their seats.</summary>
internal static class UnitRequests
{
    [Answers("genericUnits.levelUp", "accountCosts unitLevelUp unitLevelUps")]
    public static void LevelUp(Request request) => PriceLevels(request);

    /// <summary>The yard builds the first ones. They are claimed like the contents of a chest.</summary>
    [Answers("genericUnits.unlock", "accountCosts blueprintCosts unitId")]
    public static void Unlock(Request request)
    {
        var research = Unit(request, request.body, "unitId").research!;
        request.trade.Price(RewardClazz.Blueprint, research.name, research.unlockCount);
        request.trade.Price(research.cost);
        if (PartDefine.FindLaunching(research.name) is { } part)
        {
            var bay = new RewardPart { player = request.player.holdings }.Init_Random(quality: 0, part, request.player.level);
            RewardRequests.Answer(request, request.player.offers.Add("Craft", research.name, [RewardRecord.Of(bay)]));
        }
    }

    /// <summary>In the lesson about research the player tries it with gifts, once.</summary>
    [Answers("genericUnits.tutorialSet", "unitId:tutorial accountAdds")]
    public static void BeginLesson(Request request)
    {
        var unit = Unit(request, request.body, "unitId");
        Request.Need(unit.research == Newcomer.lessonUnit && !unit.isUnlock && !request.player.role.taughtUnits.Contains(unit.name));
        request.player.role.taughtUnits.Add(unit.name);
        request.trade.Reward(unit.research!.cost);
    }

    [Answers("genericUnits.driverLevelUp", Trade.Costs, "driverLevelUp")]
    public static void LevelUpDriver(Request request)
    {
        var record = request.body.One("driverLevelUp");
        var unit = Unit(request, record, "unitId");
        var driver = Request.Own(unit.drivers, record);
        var levels = record.Whole("levelAdd", least: 1);
        Request.Need(levels <= request.player.level);
        for (var step = 0; step < levels; step++)
            Price(request, ConfigDriver._.LevelUpCost.Get(driver.level + step, driver.star), unit);
    }

    [Answers("genericUnits.driverSlotUnlock", Trade.Costs, "driverSlotUnlock")]
    public static void UnlockSeat(Request request)
    {
        var record = request.body.One("driverSlotUnlock");
        var (unit, seat) = (Unit(request, record, "unitId"), record.Whole("driverSlotId", least: 0));
        Request.Need(seat < unit.offeredSeats && request.player.level >= ConfigDriver.OpensAt(seat));
        request.trade.Price(ConfigDriver._.SlotUnlockCost[seat], unit.name);
    }

    /// <summary>The pilot may be a new one, or one who had no seat.</summary>
    [Answers("genericUnits.driverAddAndInstall", Trade.Costs, "driverInstall driverAdd")]
    public static void SeatDriver(Request request)
    {
        var (install, driver) = (request.body["driverInstall"], request.body["driverAdd"]);
        Request.Need(install is not null && driver is not null && install.Whole("unitId") == driver.Whole("unitId")
            && install.Whole("driverId") == driver.Whole("id"));
        var unit = Unit(request, driver!, "unitId");
        if (unit.GetDriver(driver!.Whole("id", least: 1)) is { } own)
        {
            Request.Need(!unit.driverInstall.Contains(own.id));
            return;
        }

        NeedNew(driver!, unit);
        Price(request, ConfigDriver._.CreateRandomCost, unit);
    }

    [Answers("genericUnits.driverRecreate", Trade.Costs, "driverRecreate")]
    public static void RecreateDriver(Request request)
    {
        var driver = request.body.One("driverRecreate");
        var unit = Unit(request, driver, "unitId");
        NeedNew(driver, unit);
        Price(request, ConfigDriver._.CreateRandomCost, unit);
    }

    [Answers("genericUnits.driverUninstallAndRemove", Trade.Costs, "driverUninstall driverRemove")]
    public static void DismissDriver(Request request)
    {
        var (seat, driver) = (request.body["driverUninstall"], request.body["driverRemove"]);
        Request.Need(seat is not null && driver is not null && seat.Whole("unitId") == driver.Whole("unitId")
            && seat.Whole("oldDriverId") == driver.Whole("id"));
        request.trade.Price(ConfigDriver._.UninstallCost, Unit(request, seat!, "unitId").name);
    }

    /// <summary>The price of all levels that unit types gain in a request, if they can.</summary>
    public static void PriceLevels(Request request)
    {
        var records = request.body.OneOrAll("unitLevelUp", "unitLevelUps");
        foreach (var record in records)
        {
            var unit = Unit(request, record, "id");
            var level = (long)unit.level + record.Whole("levelAdd", least: 1);
            Request.Need(unit.isUnlock && level <= request.player.level && level <= ConfigCommon._.GenericUnitMaxLevel);
            for (var step = unit.level; step < level; step++)
                request.trade.Price(ConfigPrice.GetUnitLevelUpMoneyCost(step, unit.research!.levelCostFactor));
        }

        Quests.Count(request, Deed.Level, records.Sum(record => record.Whole("levelAdd")));
    }

    /// <summary>The game draws new pilots. They only have to be possible.</summary>
    private static void NeedNew(JsonNode driver, DataGenericUnitEx unit)
    {
        var pilots = unit.research!.genericType == GenericType.SimpleUnit ? InfoDriver.GetAllowList(unit.name) : InfoDriver.GetSkillAllowList(unit.name);
        Request.Need(pilots.Contains(driver.Word("n")) && Array.Exists(ConfigDriver._.QualityProb, row => row.type == driver.Whole("q"))
            && driver.Whole("l") == 1 && driver.Whole("s") == 0);
    }

    private static void Price(Request request, AmountChangeList prices, DataGenericUnitEx unit) =>
        prices.amountChanges.ForEach(price => request.trade.Price(price, unit.name));

    private static DataGenericUnitEx Unit(Request request, JsonNode record, string id)
    {
        var number = record.Whole(id);
        return request.lists.units.allUnits.Values.FirstOrDefault(unit => unit.id == number) ?? throw new Refusal(RspCodeBasic.ClientError);
    }
}
