using Change = System.Func<JsonNode, bool>;
using Cheat = System.Action<JsonNode>;

public class RulesTest : GameTest
{
    private const string Veteran = """
        {
            "account": {"moneyStr": "1000000", "billStr": "10000", "crystalStr": "0"},
            "playerBase": {"level": 12, "exp": 400, "talentTechPoint": 0},
            "playerItems": [
                {"id": 1, "a": 3}, {"id": 2, "a": 5}, {"id": 11, "a": 5},
                {"id": 30, "a": 900}, {"id": 31, "a": 900}, {"id": 32, "a": 900}, {"id": 33, "a": 9}],
            "genericUnits": [
                {"id": 1, "n": "Swift", "l": 1, "s": 0, "b": 50, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []},
                {"id": 2, "n": "Wren", "l": 0, "s": 0, "b": 50, "i": [0, 0, 0], "sl": [0, 0, 0], "d": []}]
        }
        """;

    private static DataPart gun => ZTWorldData.parts.Find("WH_RailGun")!;
    private static DataPart flak => ZTWorldData.parts.Find("WL_Flak")!;
    private static DataGenericUnitEx swift => ZTWorldData.units.Get("Swift")!;

    /// <summary>What an honest game sends, and how greedy ones change it.</summary>
    private static readonly (string ev, Change change, Cheat[] cheats)[] _requests =
    [
        ("parts.levelUp", body => Pay(gun.GetLevelUpMoneyCost(), body) && ZTWorldData.parts.AS_LevelUp(gun, 1, body),
        [
            body => body["partLevelUp"]!["levelAdd"] = 2,
            body => body["partLevelUp"]!["levelAdd"] = -1,
            body => body["accountCosts"]![0]!["amount"] = 1,
            body => body["accountCosts"]![0]!["amount"] = -1000,
            TwoLevelsForTwiceThePriceOfTheFirst,
            body => body.Remove("accountCosts"),
            body => body["accountAdds"] = JsonNode.Parse("""[{"type": "money", "amount": 1}]"""),
            body => body["token"] = "guessed",
        ]),
        ("parts.userFlagSet", body => ZTWorldData.parts.AS_UserFlagSet(gun, "01", body), []),
        ("parts.sell", body => Earn(flak.GetSellMoney(), body) && ZTWorldData.parts.AS_Cost(flak, body, "Sell"),
        [
            body => body["accountAdds"]![0]!["amount"] = 1_000_000,
            body => body["partCosts"]!.Add(body["partCosts"]![0]),
            body => body["partCosts"]![0]!["id"] = gun.id,
            body => body.Remove("partCosts"),
        ]),
        ("genericUnits.levelUp", body => Pay(ConfigPrice.GetUnitLevelUpMoneyCost(1, 1), body) && ZTWorldData.units.AS_LevelUp("Swift", 1, body),
        [
            body => body["unitLevelUp"]!["levelAdd"] = 100,
            body => body["unitLevelUp"]!["id"] = 2,
        ]),
        ("genericUnits.tutorialSet", body => ZTWorldData.units.AS_TutorialSet("Wren", body) && Earn(500, body),
        [
            body => body["unitId"] = 1,
            body => body["unitId"] = 3,
        ]),
        ("genericUnits.unlock", body => Pay(500, body) && ZTWorldData.units.AS_BlueprintCost("Wren", 10, body) && ZTWorldData.units.AS_Unlock("Wren", body),
        [
            body => body["blueprintCosts"]![0]!["amount"] = 1,
            body => body["unitId"] = 1,
        ]),
        ("genericUnits.driverSlotUnlock", body => ConfigDriver._.SlotUnlockCost[0].AS_Cost(body) && ZTWorldData.units.AS_DriverSlotUnlock("Swift", 0, body),
        [
            body => body["driverSlotUnlock"]!["driverSlotId"] = 2,
            body => body["driverSlotUnlock"]!["driverSlotId"] = 99,
        ]),
        ("genericUnits.driverAddAndInstall",
            body => ConfigDriver._.CreateRandomCost.AS_Cost(body) && ZTWorldData.units.AS_DriverAddAndInstall("Swift", 0, NewPilot(), body),
        [
            body => body["driverAdd"]!["l"] = 9,
            body => body["driverAdd"]!["q"] = 99,
            body => body["driverAdd"]!["n"] = "Nobody",
            body => body["driverAdd"]!["id"] = body["driverInstall"]!["driverId"] = 20_000,
            body => body["driverInstall"]!["driverSlotId"] = 1,
        ]),
        ("genericUnits.driverSlotUnlock",
            body => ConfigDriver._.SlotUnlockCost[1].AS_Cost(body) && ZTWorldData.units.AS_DriverSlotUnlock("Swift", 1, body), []),
        ("genericUnits.driverAddAndInstall",
            body => ConfigDriver._.CreateRandomCost.AS_Cost(body) && ZTWorldData.units.AS_DriverAddAndInstall("Swift", 1, NewPilot(), body),
        [
            body =>
            {
                // The pilot of the first seat, too, and for nothing.
                body["driverAdd"]!["id"] = body["driverInstall"]!["driverId"] = 1;
                body.Remove("accountCosts");
            },
        ]),
        ("genericUnits.driverLevelUp",
            body => ConfigDriver._.LevelUpCost.Get(1).AS_Cost(body) && ZTWorldData.units.AS_DriverLevelUp("Swift", swift.drivers[1], 1, body),
            [body => body["driverLevelUp"]!["levelAdd"] = 3]),
        ("genericUnits.driverUninstallAndRemove",
            body => ConfigDriver._.UninstallCost.AS_Cost(body) && ZTWorldData.units.AS_DriverUnstallAndRemove("Swift", 0, swift.drivers[1], body), []),
        ("account.moneyToToken", body => Pay(2 * ConfigMisc._.MoneyTokenAmount, body) && ZTWorldData.items.AS_Add(new PlayerItemChange("MoneyToken", 2), body),
        [
            body => body["playerItemAdds"]![0]!["amount"] = 3,
            body => body["playerItemAdds"]![0]!["id"] = 11,
            body => body.Remove("playerItemAdds"),
        ]),
        ("account.tokenToMoney", body => ZTWorldData.items.AS_Cost(new PlayerItemChange("MoneyToken", 1), body) && Earn(ConfigMisc._.MoneyTokenAmount, body),
            [body => body["accountAdds"]![0]!["type"] = "bill"]),
        ("playerItems.use", body => ZTWorldData.items.AS_Cost(new PlayerItemChange("FuelBox", 1), body) && ZTWorldData.playerInfo.AS_FuelAdd(60, body),
            [body => body["fuelAdd"]!["fuelAdd"] = 600]),
        ("talentTech.push", body => Raise(0, body), [body => body["talentTech"] = "99", body => body["talentTech"] = "x"]),
        ("talentTech.push", body => Raise(0, body), [body => body["talentTech"] = "0"]),
        ("talentTech.reset", body =>
        {
            ZTWorldData.talentTech.AS_Reset(body);
            return ConfigPrice._.TalentTechResetCost.AS_Cost(body);
        }, [body => body.Remove("accountCosts")]),
        ("playerStates.set", body => ZTWorldData.states.AS_Set(new PlayerStateValueSet("FirstCustomUnitId") { setInt = true, valueInt = 2 }, body),
            [body => body["playerStateSets"]![0]!["id"] = InfoPlayerState.Get("MissionPass")!.id]),
        ("userState.tutorialAdd", body => ZTWorldData.userState.AS_TutorialAdd("Ships", body), []),
    ];

    [Test]
    public void TheRightRequestIsGrantedOnceAndNoOther()
    {
        PlayAs(Veteran);
        foreach (var (ev, change, cheats) in _requests)
        {
            var before = $"{Pull()}";
            var honest = Changed(change);
            foreach (var cheat in cheats)
            {
                var greedy = honest.Copy();
                cheat(greedy);
                Assert.That(Code(Ask(ev, greedy)), Is.AnyOf(RspCodeBasic.ClientError, RspCode.GameError_DataModifyFail, RspCodeBasic.TokenError),
                    $"{ev}: {greedy}");
                Assert.That($"{Pull()}", Is.EqualTo(before), $"{ev}: {greedy}");
            }

            Assert.That(Code(Ask(ev, honest)), Is.Zero, $"{ev}: {honest}");
            AssertInStep();
        }
    }

    [Test]
    public void TheGiftsOfALessonComeOnce()
    {
        Play();
        var lesson = Changed(body => ZTWorldData.units.AS_TutorialSet("Wren", body) && Earn(500, body));
        Assert.That((Code(Ask("genericUnits.tutorialSet", lesson)), Code(Ask("genericUnits.tutorialSet", lesson))), Is.EqualTo((0, RspCodeBasic.ClientError)));
    }

    [Test]
    public void NobodyPaysToTakeBackTechnologiesThatHeHasNot()
    {
        PlayAs(Veteran);
        Ask("talentTech.push", Changed(body => Raise(0, body)));
        var reset = Changed(body =>
        {
            ZTWorldData.talentTech.AS_Reset(body);
            return ConfigPrice._.TalentTechResetCost.AS_Cost(body);
        });
        Assert.That((Code(Ask("talentTech.reset", reset)), Code(Ask("talentTech.reset", reset))), Is.EqualTo((0, RspCodeBasic.ClientError)));
    }

    /// <summary>Each value of each request gives way to odd ones. Whatever the server makes of that, it gives no more than for the honest request.</summary>
    [Test]
    public void OddValuesMakeNobodyRich()
    {
        JsonNode[] odd = ["x", -1, 1.5, 123_456, 1L << 40, JsonNode.Array(1), JsonNode.Parse("null")];
        PlayAs(Veteran);
        foreach (var (ev, change, _) in _requests)
        {
            var before = Wealth(Pull());
            var honest = Changed(change);
            var requests = from replace in Values(honest)
                           from value in odd
                           select replace(value);
            foreach (var request in requests.Where(r => r["token"]?.asString == honest["token"]!.asString).Append(honest))
            {
                Assert.That(Code(Ask(ev, request)), Is.Not.EqualTo(RspCodeBasic.SystemError), $"{ev}: {request}");
                Assert.That(Wealth(Pull()), Is.EqualTo(before).Or.EqualTo(Wealth(ZTWorldData.account, ZTWorldData.items)), $"{ev}: {request}");
            }

            Assert.That(Wealth(Pull()), Is.EqualTo(Wealth(ZTWorldData.account, ZTWorldData.items)), ev);
        }
    }

    /// <summary>Server and game count star by star.</summary>
    [Test]
    public void APartWithAbsurdStarsIsCountedInNoTime()
    {
        Play();
        flak.star = int.MaxValue;
        flak.GetResolveStarUp_RandomQuality(out var bills, out _);
        Assert.That(bills, Is.Positive);
    }

    /// <summary>As the pages of the game do it.</summary>
    [Test]
    public void WhatTheShipyardDoesIsGranted()
    {
        PlayAs(Veteran);
        Do(() => flak.DTRL_StarUp(ConsumeFactory.Create(ConfigPartPrice.GetStarUpConsumeList(flak.quality, 0), bindTarget: flak)));
        Do(() => flak.DTRL_ResolveStarUp());
        Do(() => gun.DTRL_StarUp(ConsumeFactory.Create(ConfigPartPrice.GetStarUpConsumeList(gun.quality, 0), bindTarget: gun)));
        Do(() => gun.DTRL_SetUserFlag_Lock());
        Do(() => ZTWorldData.parts.Find("WH_TwinCannon")!.DTRL_Resolve(out _));
        foreach (var hull in (DataPart[])[ZTWorldData.parts.Find("MF_Halberd")!, ZTWorldData.parts.Find("MF_Longdeck")!])
            Do(() => hull.DTRL_StarUp(ConsumeFactory.Create(ConfigPartPrice.GetStarUpConsumeList(hull.quality, 0), bindTarget: hull)));
        Do(() => ZTWorldData.parts.Find("MF_Longdeck")!.DTRL_Resolve(out _));

        var ship = ZTWorldData.customUnits.all[2];
        Do(() =>
        {
            // Into another ship's slot, whose own part then lies in the store.
            ship.nickName = "Lance";
            ship.slots = [.. ship.slots.Select(slot => slot.name == "WeaponHeavy2" ? slot with { id = gun.id } : slot)];
            ZTWorldData.customUnits.all[1].slots.RemoveAll(slot => slot.id == gun.id);
            ship.DP_DirtyName();
            ship.DP_DirtySlot();
            ZTWorldData.customUnits.LazyPush();
        });
    }

    /// <summary>Whoever has no ships is given new ones, so nobody may get rid of the last.</summary>
    [Test]
    public void TheLastShipStaysThoughTheGameAsksToRemoveItAtEachLogin()
    {
        PlayAs("""{"customUnits": [{"id": 1, "rootId": 1, "nickName": "Old", "slots": []}, {"id": 7, "rootId": 999, "nickName": "No hull", "slots": []}]}""");
        Assert.That(ZTWorldData.customUnits.unitIdList, Is.EqualTo(new[] { 1 }), "the game has mended it and told the server");
        AssertInStep();

        var all = Changed(body => ZTWorldData.customUnits.AS_Cost([.. ZTWorldData.customUnits.all.Values], body));
        Assert.That(Code(Ask("customUnits.remove", all)), Is.Zero);
        var ships = Pull()["customUnits"]!;
        Assert.That((ships.count, ships[0]!["id"]!.asInt), Is.EqualTo((1, 1)));

        Play();
        ZTWorldData.customUnits.InitPush(_ => { });
        Assert.That(SendQueued(), Is.EqualTo(1), "scores come as a list too");
    }

    [Test]
    public void WhoeverHasOnlyShipsOfOtherTablesFliesNewOnesMeanwhile()
    {
        PlayAs("""
            {
                "parts": [{"id": 1, "n": "MF_New", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}],
                "customUnits": [{"id": 1, "rootId": 1, "nickName": "New", "slots": []}]
            }
            """);
        Assert.That(ZTWorldData.customUnits.unitIdList, Is.EqualTo(new[] { 2, 3, 4 }));
        Assert.That(Pull()["customUnits"]!.items.Select(ship => ship["id"]!.asInt), Is.EqualTo(new[] { 1, 2, 3, 4 }));
    }

    [Test]
    public void AHullWhoseStarsAreTakenBackTakesItsShipAlong()
    {
        PlayAs("""
            {
                "account": {"moneyStr": "0", "billStr": "100000", "crystalStr": "0"},
                "parts": [
                    {"id": 1, "n": "MF_Anvil", "q": 19, "i": 0, "l": 1, "s": 1, "a": ""},
                    {"id": 2, "n": "MF_Maul", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}],
                "customUnits": [{"id": 1, "rootId": 1, "nickName": "Old", "slots": []}, {"id": 2, "rootId": 2, "nickName": "New", "slots": []}]
            }
            """);
        Do(() => ZTWorldData.parts.all[1].DTRL_ResolveStarUp());
        Assert.That(ZTWorldData.customUnits.unitIdList, Is.EqualTo(new[] { 2 }));
    }

    [Test]
    public void ACommonPartIsRebuiltForAnotherOneAndACore()
    {
        PlayAs(Veteran);
        var honest = Changed(Rebuild);
        Cheat[] cheats =
        [
            body => body["isUp"] = false,
            body => body.Remove("partCosts"),
            body => body.Remove("playerItemCosts"),
            body => body["partAffixRecast"]!["affix"] = "KEE2PRE2MEN2",
        ];
        foreach (var cheat in cheats)
        {
            var greedy = honest.Copy();
            cheat(greedy);
            Assert.That(Code(Ask("parts.q10Recast", greedy)), Is.AnyOf(RspCodeBasic.ClientError, RspCode.GameError_NotQualified), $"{greedy}");
        }

        Assert.That(Code(Ask("parts.q10Recast", honest)), Is.Zero, $"{honest}");
        AssertInStep();
        Assert.That(gun.ilvl, Is.AtLeast(ConfigPartRandom.IlvlMin(gun.quality)), "it grows like fine parts at once, and not only when the player comes back");
    }

    /// <summary>Two stars are those of a common part, the third is that of the fine one which it has become.</summary>
    [Test]
    public void StarsGiveBackTheMetalThatTheyHaveCost()
    {
        PlayAs(Veteran);
        var metal = ZTWorldData.items["MaterialMetal"];
        Do(AddStar);
        Do(AddStar);
        Assert.That(Code(Ask("parts.q10Recast", Changed(Rebuild))), Is.Zero);
        Do(AddStar);
        Play();
        Assert.That((gun.quality, gun.star, ZTWorldData.items["MaterialMetal"]), Is.EqualTo((2, 3, metal - 3 - 6 - 21)));
        Do(() => gun.DTRL_ResolveStarUp());
        Assert.That(ZTWorldData.items["MaterialMetal"], Is.EqualTo(metal));

        static void AddStar() => gun.DTRL_StarUp(ConsumeFactory.Create(ConfigPartPrice.GetStarUpConsumeList(gun.quality, gun.star), bindTarget: gun));
    }

    /// <summary>A trait gives way to one that is as good, not to the best there is.</summary>
    [Test]
    public void TraitsAreTradedForTheirLike()
    {
        PlayAs("""
            {
                "parts": [
                    {"id": 1, "n": "WH_RailGun", "q": 2, "i": 30, "l": 1, "s": 0, "a": "KEE1PRE2"},
                    {"id": 2, "n": "MF_Anvil", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}],
                "customUnits": [{"id": 1, "rootId": 2, "nickName": "Old", "slots": []}]
            }
            """);
        foreach (var (traits, code) in new[] { ("PIE2PRE2", RspCode.GameError_NotQualified), ("PIE1PIE1", RspCode.GameError_NotQualified), ("PIE1FUR2", 0) })
        {
            var trade = NewBody();
            trade["partAffixRecast"] = new JsonNode { ["id"] = 1, ["oldAffix"] = "KEE1PRE2", ["affix"] = traits };
            Assert.That(Code(Ask("parts.q10Recast", trade)), Is.EqualTo(code), traits);
        }

        Assert.That(Pull()["parts"]![0]!["a"]!.asString, Is.EqualTo("PIE1FUR2"));
    }

    /// <summary>A part of long ago grows like one of today, and costs as much: the server has to count as the game does.</summary>
    [Test]
    public void PartsFoundLongAgoCanBeRaised()
    {
        PlayAs("""
            {
                "account": {"moneyStr": "100000", "billStr": "0", "crystalStr": "0"},
                "playerBase": {"level": 12, "exp": 0, "talentTechPoint": 0},
                "parts": [
                    {"id": 1, "n": "WH_RailGun", "q": 2, "i": 3, "l": 1, "s": 0, "a": "KEE1PRE2"},
                    {"id": 2, "n": "MF_Anvil", "q": 19, "i": 0, "l": 1, "s": 0, "a": ""}],
                "customUnits": [{"id": 1, "rootId": 2, "nickName": "Old", "slots": []}]
            }
            """);
        var gun = ZTWorldData.parts.Get(1)!;
        Assert.That(gun.ilvl, Is.EqualTo(ConfigPartRandom.IlvlMin(2)));
        var raise = Changed(body => Pay(gun.GetLevelUpMoneyCost(), body) && ZTWorldData.parts.AS_LevelUp(gun, 1, body));
        Assert.That(Code(Ask("parts.levelUp", raise)), Is.Zero, $"{raise}");
    }

    /// <summary>For each value in a tree, what gives a copy with another one in its place.</summary>
    private static IEnumerable<Func<JsonNode, JsonNode>> Values(JsonNode tree)
    {
        for (var i = 0; i < tree.count; i++)
        {
            var at = i;
            yield return value => With(tree, at, value);
            foreach (var replace in Values(tree[at]!))
                yield return value => With(tree, at, replace(value));
        }
    }

    private static JsonNode With(JsonNode tree, int at, JsonNode value)
    {
        var copy = tree.Copy();
        if (copy.isArray)
            copy[at] = value;
        else
            copy[copy.names[at]] = value;
        return copy;
    }

    private static string Wealth(JsonNode data)
    {
        var lists = new PlayerRecords();
        lists.Read(data);
        return Wealth(lists.account, lists.items);
    }

    private static string Wealth(DataAccount account, DataPlayerItemList items) =>
        $"{account.money} {account.bill} {string.Join(' ', InfoPlayerItem.itemDictById.Values.Select(item => items[item.name]))}";

    private void Do(Action what)
    {
        what();
        Assert.That(SendQueued(), Is.EqualTo(1));
        AssertInStep();
    }

    private static bool Pay(int money, JsonNode body) => ZTWorldData.account.AS_Cost(new AccountChange(AccountType.Money, money), body);

    private static bool Earn(int money, JsonNode body)
    {
        ZTWorldData.account.AS_Add(new AccountChange(AccountType.Money, money), body);
        return true;
    }

    private static void TwoLevelsForTwiceThePriceOfTheFirst(JsonNode body)
    {
        var (price, first) = (body["accountCosts"]![0]!, body["partLevelUp"]!);
        price["amount"] = price["amount"]!.asInt * 2;
        var second = first.Copy();
        second["oldLevel"] = first["oldLevel"]!.asInt + 1;
        body["partLevelUps"] = JsonNode.Array(first, second);
        body.Remove("partLevelUp");
    }

    /// <summary>Another gun and a core make it a fine one.</summary>
    private static bool Rebuild(JsonNode body)
    {
        var (record, traits) = (new JsonNode(), new PartRecast(gun, isUp: true).Draw());
        gun.AS_Recast(record, traits, isUp: true);
        body["partAffixRecast"] = record;
        body["isUp"] = true;
        return ZTWorldData.parts.AS_Cost(ZTWorldData.parts.Find("WH_TwinCannon")!, body, "Recast")
            && ZTWorldData.items.AS_Cost(new PlayerItemChange(PartRecast.Core, 1), body);
    }

    private static DataDriver NewPilot() => new() { name = InfoDriver.GetAllowList("Swift")[0], level = 1 };

    private static bool Raise(int tech, JsonNode body)
    {
        ZTWorldData.talentTech.LevelUpTech(ZTTalentTechDefine.inst.techs[tech].type);
        ZTWorldData.talentTech.DP_Save(body);
        return true;
    }
}
