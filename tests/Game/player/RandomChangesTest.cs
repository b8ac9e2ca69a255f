/// <summary>Whatever the player does, his server comes to the same.</summary>
public class RandomChangesTest : PlayerTest
{
    private static readonly string[] _currencies = ["Money", "Bill", "Crystal"];
    private static readonly string[] _items = ["FuelBox", "MaterialMetal", "MaterialGlass", "Nothing"];
    private static readonly string[] _collections = ["StarChart", "OldBeacon", "SilentCore", "Blueprint.WH_RailGun"];
    private static readonly string[] _parts = ["WH_RailGun", "WL_Flak", "MN_Capacitor", "MF_Anvil", "MH_Warden"];
    private static readonly string[] _names = ["DoubleRewardUntil", "Reinforce.GunneryDrill", "PartSingle.WL_Flak", "PartPackage.Tech.Laser", "CustomUnitSlotLevel.ModuleArmor"];

    private readonly List<Func<JsonNode, bool>> _changes;

    public RandomChangesTest() => _changes =
    [
        r => Amount(AmountClazz.Account, Any(_currencies), 100).AS_Cost(r),
        r => Amount(AmountClazz.PlayerItem, Any(_items), 10).AS_Cost(r),
        r => Amount(AmountClazz.PlayerCollection, Any(_collections), 5).AS_Cost(r),
        r => Amount(AmountClazz.Blueprint, Any("Swift", "Pike"), 5).AS_Cost(r),
        r => Amount(AmountClazz.ScPlayerItem, "SeasonMedal", 2).AS_Cost(r),
        r => Given(Amount(AmountClazz.Account, Any(_currencies), 400), r),
        r => Given(Amount(AmountClazz.PlayerItem, Any(_items[..3]), 10), r),
        r => Given(Amount(AmountClazz.PlayerCollection, Any(_collections), 5), r),
        r => Given(Amount(AmountClazz.Blueprint, Any("Swift", "Pike"), 5), r),
        r => Given(Amount(AmountClazz.ScPlayerItem, "SeasonMedal", 2), r),
        r => ZTWorldData.items.AS_Refresh(new PlayerItemChange("MaterialGlass", Number(-3, 5), Time()), r),
        r => Done(() => ZTWorldData.collections.GetCollectionList()!.OfType<DataPlayerCollection>().ToList()
            .ForEach(collection => ZTWorldData.collections.AS_Reset([collection], Time(), r))),
        r => ZTWorldData.states.AS_Set(new PlayerStateValueSet("NewUserMailGift")
        {
            setInt = true, valueInt = Number(0, 9), setTime = Maybe(), valueTime = Time(),
        }, r),
        r => ZTWorldData.states.AS_Increase(
        [
            new PlayerStateValueIncrease("FirstCustomUnitId", Number(-2, 4)), new PlayerStateValueIncrease("NewUserMailGift", 1),
        ], r),
        r => ZTWorldData.scStates.AS_Set([new PlayerStateValueSet("Signal") { setStr = true, valueStr = $"{Number(0, 9)}" }], r),
        r => ZTWorldData.vars.AS_Set(new PlayerVarValueSet(Any(_names[..2]))
        {
            setInt = Maybe(), valueInt = Number(0, 9), setTime = Maybe(), valueTime = Time(),
        }, r),
        r => ZTWorldData.vars.AS_Increase(new PlayerVarValueIncrease(Any(_names[..2]), Number(0, 5)), r),
        r => ZTWorldData.vars.Get("Reinforce.GunneryDrill") is not null && ZTWorldData.vars.AS_Delete([new PlayerVarValueSet("Reinforce.GunneryDrill")], r),
        r => ZTWorldData.permissions.GetAmount(_names[2]) < 5
            && ZTWorldData.permissions.AS_Add(new PlayerPermissionObtain(_names[2], ZTWorldData.permissions[_names[2]] + 1), r),
        r => ZTWorldData.permissions.GetAmount(_names[2]) > 0 && ZTWorldData.permissions.AS_Delete(new PlayerPermissionObtain(_names[2], 0), r),
        r => ZTWorldData.renowns.AS_Add(new PlayerRenownValue(Any("Miners", "Traders"), Number(0, 60)), r),
        r => Done(() => ZTWorldData.renowns.Get("Traders")!.AS_ClaimLevelReward(ZTWorldData.renowns.Get("Traders")!.level - 1, r)),
        r => Done(() => ZTWorldData.parts.AS_Add([.. Enumerable.Range(0, Number(1, 3)).Select(_ => NewPart())], Maybe(), r)),
        r => AnyPart(out var part) && ZTWorldData.parts.AS_Cost(part, r, "Sell"),
        r => AnyPart(out var part) && part.level < 10 && ZTWorldData.parts.AS_LevelUp(part, 1, r),
        r => AnyPart(out var part) && ZTWorldData.parts.AS_StarUp(part, 1, r),
        r => AnyPart(out var part) && ZTWorldData.parts.AS_UserFlagSet(part, part.CalcUserFlag_Lock_Set(Number(1, 9)), r),
        r => AnyPart(out var part) && Done(() => part.AS_Recast(r.NeedObject("partAffixRecast"), [InfoAffix.Get("KEE2")!], isUp: false)),
        r => ZTWorldData.units.Get("Swift")!.level < 50 && ZTWorldData.units.AS_LevelUp([new("Swift", Number(0, 2))], r),
        r => !ZTWorldData.units.Has("Pike") && ZTWorldData.units.AS_Unlock("Pike", r),
        r => ZTWorldData.units.AS_DriverAddAndInstall("Swift", Number(0, 1), new DataDriver { name = "Mechanic", quality = 1, level = 1 }, r),
        r => ZTWorldData.units.Get("Swift")!.GetDriverSlotInstall(0) is { } pilot && ZTWorldData.units.AS_DriverUnstallAndRemove("Swift", 0, pilot, r),
        r => ZTWorldData.units.Get("Swift")!.GetDriverSlotInstall(1) is { level: < 10 } pilot && ZTWorldData.units.AS_DriverLevelUp("Swift", pilot, 1, r),
        NewShip,
        r => ZTWorldData.customUnits.count > 1 && ZTWorldData.customUnits.AS_Cost([ZTWorldData.customUnits.all[ZTWorldData.customUnits.unitIdList[0]]], r),
        RenameShip,
        r => ZTWorldData.playerBase.AS_ExpAdd(Number(1, 30), r) && ZTWorldData.playerBase.AS_ExpAdd(Number(1, 30), r),
        r => ZTWorldData.playerInfo.fuel > 10 && ZTWorldData.playerInfo.AS_FuelCost(Number(1, 10), r, "Battle"),
        r => ZTWorldData.playerInfo.AS_FuelAdd(Number(1, 10), r),
        r => Done(() => ZTWorldData.playerInfo.AS_DailyRefresh(r)),
        r => ZTWorldData.passState.AS_PointAdd(Number(1, 30), r) && ZTWorldData.passState.AS_PointAdd(Number(1, 30), r),
        r => !ZTWorldData.topUp.vipLevelRewardClaim[1] && ZTWorldData.topUp.AS_VipLevelRewardClaim(1, r),
        r => ZTWorldData.userState.AS_TutorialAdd($"Lesson{Number(0, 9)}", r),
        r => Done(() => ZTWorldData.inventories.AS_Add(new DataInventory { name = "Key" }, r)),
        r => ZTWorldData.inventories.count > 1 && ZTWorldData.inventories.AS_Cost(ZTWorldData.inventories.all.Values.First(), r, ""),
        TechUp,
    ];

    [Test]
    public void GameAndServerAgreeAfterAThousandChanges([Values(1, 2, 3)] int seed)
    {
        VaelRandom.Seed(seed);
        ZTWorldData.passState.pointLevel = server.passState.pointLevel = [0, 100, 250, 450, 9999];
        var (done, refused) = (0, 0);
        for (var i = 0; i < 1000; i++)
        {
            var request = new JsonNode();
            var before = i % 20 == 0 ? Owned() : null;

            // At a price, sometimes: when the change is refused, the player has his money back.
            var change = Number(0, _changes.Count - 1);
            var isFree = _changes[change] == RenameShip || _changes[change] == TechUp || Maybe();
            if (DataChange.All(request, () => (isFree || Amount(AmountClazz.Account, Any(_currencies), 200).AS_Cost(request)) && _changes[change](request)))
            {
                done++;
                Assert.That(server.Apply(request, [.. request.names]), Is.Null, $"{i}: {request}");
            }
            else
            {
                refused++;
                Assert.That(request.count, Is.Zero, "nothing is left in the request");
                if (before is not null)
                    Assert.That(Owned(), Is.EqualTo(before));
            }

            if (i % 20 == 0)
                Assert.That(Owned(), Is.EqualTo(Stored()), $"{i}: {request}");
        }

        // Each refusal is told: too little, or nothing of the kind.
        for (var told = errors.Count(); told > 0; told--)
            ExpectError("data");
        Assert.That(Owned(), Is.EqualTo(Stored()));
        Assert.That((done, refused), Is.GreaterThan((300, 100)));

        ZTWorldData.Init();
        Pull(server.Write());
        Assert.That(Owned(), Is.EqualTo(Stored()), "a fresh pull brings the same");
    }

    private static int Number(int from, int to) => VaelRandom.RangeInt(from, to + 1);
    private static bool Maybe() => Number(0, 1) == 0;
    private static T Any<T>(params T[] of) => of[Number(0, of.Length - 1)];
    private static DateTime Time() => VaelDateTime.TimestampToDateTime($"{1_800_000_000_000 + Number(0, 5)}");
    private static AmountChange Amount(AmountClazz clazz, string name, int most) => AmountChange.Create(clazz, name, Number(0, most));

    private static bool Done(Action change)
    {
        change();
        return true;
    }

    private static bool Given(AmountChange amount, JsonNode request) => Done(() => amount.AS_Add(request));

    private static DataPart NewPart() => new(PartDefine.GetItem(Any(_parts))!) { ilvl = Number(0, 50) };

    // Not one that sits in a ship: those are taken out first.
    private static bool AnyPart(out DataPart part)
    {
        DataPart[] loose = [.. ZTWorldData.parts.all.Values.Where(p => !p.isInstalled)];
        part = loose.Length > 0 ? Any(loose) : null!;
        return part is not null;
    }

    private static bool NewShip(JsonNode request)
    {
        if (ZTWorldData.parts.Find("MF_Anvil") is not { isInstalled: false } hull)
            return false;
        var ship = new DataCustomUnit(ZTWorldData.parts) { rootId = hull.id, nickName = "New" };
        ZTWorldData.customUnits.AS_Add(ship, request);
        hull.installOn = ship.id;
        return true;
    }

    private static bool RenameShip(JsonNode request)
    {
        var ship = ZTWorldData.customUnits.all[ZTWorldData.customUnits.unitIdList[^1]];
        ship.nickName = $"Ship {Number(0, 99)}";
        ship.DP_DirtyName();
        ship.DP_SaveSub(request);
        return true;
    }

    private static bool TechUp(JsonNode request)
    {
        if (ZTWorldData.talentTech.GetTech(ZTTalentTechType.LightAttackAdd) >= 5)
            return Done(() => ZTWorldData.talentTech.AS_Reset(request));
        ZTWorldData.talentTech.LevelUpTech(ZTTalentTechType.LightAttackAdd);
        return Done(() => ZTWorldData.talentTech.DP_Save(request));
    }
}
