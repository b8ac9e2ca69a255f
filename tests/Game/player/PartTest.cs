public class PartTest : PlayerTest
{
    [Test]
    public void ANumberRestsBeforeItIsGivenAgain()
    {
        var parts = ZTWorldData.parts;
        var (first, second) = (parts.Get(4)!, new DataPart { name = "WL_Flak" });
        Assert.That(parts.AS_Cost(first, new JsonNode(), "Sell"));
        parts.AddInList(second);
        Assert.That((first.id, second.id, parts.Get(3)), Is.EqualTo((0, 3, second)));
        parts.AddInList(new DataPart { name = "WL_Flak" });
        Assert.That(parts.all.Keys, Is.EquivalentTo(new[] { 1, 2, 3, 5 }), "somebody may still mean the old number 4");

        var before = parts.CalcMD5();
        parts.ASRollback_Cost(first, 4);
        parts.ASRollback_Add(first);
        Assert.That(parts.CalcMD5(), Is.EqualTo(before));
    }

    [Test]
    public void ANumberRestsAlsoWhileAllThingsAreLoadedAnew()
    {
        var bag = ZTWorldData.inventories;
        Assert.That(bag.AS_Cost(bag.Get(1)!, new JsonNode(), ""));
        bag.FillData(JsonNode.Parse("""{"inventories": []}"""));
        var key = new DataInventory { name = "Key" };
        bag.AS_Add(key, new JsonNode());
        Assert.That(key.id, Is.EqualTo(2), "a request on its way may still mean the old number 1");
    }

    [Test]
    public void AHullTakesItsShipAlong()
    {
        var request = new JsonNode();
        Assert.That(ZTWorldData.parts.AS_Cost([ZTWorldData.parts.Get(4)!, ZTWorldData.parts.Get(1)!], request, "Resolve"));
        Assert.That((ZTWorldData.customUnits.count, ZTWorldData.parts.Get(2)!.isInstalled), Is.EqualTo((0, false)));
        Assert.That(request["customUnitCosts"]!.ToString(), Is.EqualTo("""[{"id":1}]"""));
    }

    [Test]
    public void AShipThatNobodyCanUseStaysInTheListUntilItLeaves()
    {
        var (ships, ship) = (ZTWorldData.customUnits, ZTWorldData.customUnits.Get(1)!);
        ships.SetInvalid([ship]);
        Assert.That((ships.count, ships.Has(1), ship.slots.Count), Is.EqualTo((1, false, 0)));
        ships.Remove_LocalOnly([ship]);
        Assert.That((ships.count, ship.id), Is.EqualTo((0, 0)));

        // It is in no list any more.
        DataChange.All(new JsonNode(), () =>
        {
            ships.Remove_LocalOnly([ship]);
            return false;
        });
        Assert.That(ships.count, Is.Zero);
    }

    [Test]
    public void ARefusedShipLeavesNothing()
    {
        var (before, request) = (Owned(), new JsonNode());
        Assert.That(DataChange.All(request, () =>
        {
            new RewardCustomUnit("MF_ChangJian_Newbie").AS_ApplyAdd(request);
            return false;
        }), Is.False);
        Assert.That(Owned(), Is.EqualTo(before));

        // The first ships, while nothing may be sent.
        ZTWorldData.customUnits.Clear();
        SessionLink.change = (_, _) => null;
        ZTWorldData.customUnits.Check(isMyData: true);
        Assert.That((ZTWorldData.customUnits.count, ZTWorldData.parts.all.Count), Is.EqualTo((0, 3)));
    }

    [Test]
    public void ARefusedListChangesNothing()
    {
        var (before, request, parts) = (Owned(), new JsonNode { ["v"] = "1" }, ZTWorldData.parts);
        var (gun, flak) = (parts.Get(2)!, parts.Get(4)!);
        Assert.That(parts.AS_LevelUp([new(gun, 2), new(flak, 99)], request), Is.False);
        Assert.That(parts.AS_Cost([gun, gun], request, "Sell") || parts.AS_Cost([gun, new DataPart()], request, "Sell"), Is.False);
        Assert.That(ZTWorldData.units.AS_LevelUp([new("Swift", 1), new("Swift", 99)], request), Is.False);
        var dear = new AmountChangeList
        {
            amountChanges = [AmountChange.Create(AmountClazz.Account, "Money", 5), AmountChange.Create(AmountClazz.PlayerItem, "FuelBox", 99)],
        };
        Assert.That(dear.AS_Cost(request), Is.False);
        Assert.That((request.ToString(), Owned()), Is.EqualTo(("""{"v":"1"}""", before)));
        foreach (var refusal in new[] { "dst level is higher", "the same one twice", "Exception to data control", "LevelUp: Exception" })
            ExpectError(refusal);
    }

    // Position 0 is "new", 1 the lock, 2 the half lock.
    [TestCase("", "0", "010", "003")]
    [TestCase("1", "0", "010", "103")]
    [TestCase("121", "021", "010", "103")]
    public void MarksChangeOneByOne(string marks, string seen, string locked, string halfLocked)
    {
        var part = new DataPart { userFlag = marks };
        Assert.That((part.CalcUserFlag_New_Unset(), part.CalcUserFlag_Lock_Set(12), part.CalcUserFlag_HalfLock_Set(3)), Is.EqualTo((seen, locked, halfLocked)));
    }

    [TestCase("2|WH_RailGun|1|30|3|1|KEE1KEE2|x|01")]
    [TestCase("2|WH_RailGun|1|30|3|1|||")]
    public void APartIsTheSameAsTextAndAsObject(string text)
    {
        var part = new DataPart(text);
        Assert.That((part.ToSimpleString(containId: true), new DataPart(part.ToJsonObject()).ToSimpleString(containId: true)), Is.EqualTo((text, text)));
    }

    // The quality, and P for an affix before the name, Q for one behind it, G for one behind it that only good parts have.
    [TestCase("1P", 10)]
    [TestCase("3P", 30)]
    [TestCase("4Q", 60)]
    [TestCase("4G", 70)]
    [TestCase("4G 4G", 80)]
    [TestCase("5P", 70)]
    [TestCase("5Q", 80)]
    public void TheBestAffixesDecideAboutTheScore(string affixes, int tier)
    {
        var ids = GivenAffixes(affixes);
        var (plain, part) = (new DataPart { name = "WL_Flak" }, new DataPart { name = "WL_Flak", affixIds = ids });
        plain.CalcMemoryData();
        part.CalcMemoryData();
        Assert.That(part.genericScore - plain.genericScore, Is.InRange(tier, tier + 3));
    }

    [Test]
    public void TraitsForBattlesCountAndDrillsDoNot()
    {
        var (plain, fine, drill) = (Made("WH_RailGun"), Made("WH_RailGun", "KEE3", "PIE3"), Made("WH_Drill"));
        Assert.That((fine.genericScoreLevel, fine.score > plain.score, drill.score), Is.EqualTo(("C", true, 0)));
        Assert.That(fine.GetLevelUpMoneyCost(1), Is.EqualTo(plain.GetLevelUpMoneyCost(1)));
        PartDefine.TraversalEvent(part => Assert.That(part.quality >= 0 || Made(part.name).genericScoreLevel == "D", part.name + " is plain"));

        static DataPart Made(string name, params string[] affixes)
        {
            var part = new DataPart { name = name, affixIds = [.. affixes] };
            part.CalcMemoryData();
            return part;
        }
    }

    [Test]
    public void ARecastPartIsWorthWhatItsNewAffixesAre()
    {
        var best = InfoAffix.Get(GivenAffixes("5Q")[0])!;
        var part = ZTWorldData.parts.Get(4)!;
        var before = part.GetSellMoney();
        foreach (var isPaid in new[] { false, true })
        {
            DataChange.All(new JsonNode(), () =>
            {
                part.AS_Recast(new JsonNode(), [best], isUp: false);
                return isPaid;
            });
            Assert.That((part.GetSellMoney(), part.GetSellMoney() > before), Is.EqualTo((part.Clone().GetSellMoney(), isPaid)));
        }
    }

    private List<string> GivenAffixes(string affixes)
    {
        var kinds = affixes.Split(' ');
        Given("Data/Info/affix.csv", string.Concat(kinds.Select((a, i) =>
            $"1,TST{i},1,Test{a}{i},{(a[1] == 'P' ? "Q" : "P")},{a[0]},{(a[1] == 'G' ? 75 : 1)},10,C,MineAdd,1,Self,TradeAdd,1,Self,"
            + $"{string.Concat(Enumerable.Repeat("Y,", 16))}Common,,Attack\n")));
        Assert.That(InfoAffix.Init());
        return [.. kinds.Select((_, i) => $"TST{i}")];
    }
}
