/// <summary>Holds what players pay and get, as the game works it out.</summary>
[Category("Numbers")]
public class PriceNumbersTest
{
    /// <summary>Of the player and his parts: much grows with it.</summary>
    private const int Level = 10;

    private const int Draws = 300;
    private const string Nothing = "nothing";

    private readonly HeldText _text = new("prices");

    [Test]
    public void PlayersPayAndGetWhatTheyDid()
    {
        GameLoop.Reset();
        Field.Load();
        ZTWorldData.Init();
        VaelRandom.Seed(1);
        Parts();
        Qualities();
        Craft();
        Offers();
        Victories();
        Duties();
        Strangers();
        OpenChests();
        _text.Expect();
    }

    private void Parts()
    {
        _text.Part($"Parts of level {Level}");
        PartDefine.TraversalEvent(definition =>
        {
            if (definition.weight <= 0)
                return;
            var part = Part(definition.name, definition.quality);
            _text.Add($"{part.name} sells for {part.GetSellMoney()}, and {Level} more levels cost {Sum(Level, part.GetLevelUpMoneyCost)}");
        });
    }

    private void Qualities()
    {
        _text.Part("Stars and scrap");
        foreach (var quality in ConfigPartPrice._.StarUpConsume.Select(row => row.quality))
        {
            var part = Part("WH_RailGun", quality);
            var stars = Enumerable.Range(0, 10).SelectMany(star => ConfigPartPrice.GetStarUpConsumeList(quality, star)).GroupBy(cost => cost.name)
                .Select(cost => $"{cost.Sum(c => c.amount)} {cost.Key}");
            var (scrap, bills) = (Words(ConfigPartPrice.GetResolveRewardList(part)), ConfigPartPrice.GetResolveBillCostPerStar(quality));
            _text.Add($"Quality Q{quality}: ten stars cost {string.Join(", ", stars)}; taken apart it brings {scrap}, and each star for {bills} Bill");
        }
    }

    private void Craft()
    {
        _text.Part("Craft and pilots");
        foreach (var craft in InfoGenericUnitResearch.researchDict.Values)
        {
            var levels = Sum(1, level => ConfigPrice.GetUnitLevelUpMoneyCost(level, craft.levelCostFactor));
            _text.Add($"{craft.name} costs {craft.cost} and {craft.unlockCount} blueprints, and {Level} levels {levels}");
        }

        var pilots = ConfigDriver._;
        _text.Add($"Seats cost {string.Join(", ", pilots.SlotUnlockCost.Select(cost => Words(cost)))}");
        _text.Add($"A pilot costs {Words(pilots.CreateRandomCost.amountChanges)}, and goes for {Words(pilots.UninstallCost)}");
        _text.Add($"A pilot's level L{Level} costs {Words(pilots.LevelUpCost.Get(Level, 0).amountChanges)}");
        _text.Add($"Technologies are forgotten for {Words(ConfigPrice._.TalentTechResetCost)}");
        _text.Add($"What a crew has learned is forgotten for {Words(ConfigPrice._.CustomUnitStatPointResetCost)}");
    }

    private void Offers()
    {
        _text.Part("Shop and workshop");
        InfoShopProductList.Init(all => all.ForEach(product =>
            _text.Add($"The shop sells {product.name} for {Words(product.gameCost!)}: {Words(product.rewardList!)}")));
        foreach (var kind in InfoForgeFormulaList.kinds)
            InfoForgeFormulaList.Init(kind, all => all.ForEach(formula =>
            {
                var lasting = formula.varSet.Where(set => set.duration != "")
                    .Select(set => $"{set.name} for {TimeUtils.CalcDurationStr(set.duration) / 3600.0:0.#} hours");
                _text.Add($"{kind} makes {formula.name} for {Words(formula.consumes)}: {And([Words(formula.rewards), .. lasting])}");
            }));
    }

    private void Victories()
    {
        _text.Part("Victories");
        var places = new List<InfoStarMapPoint>();
        InfoStarMapPointListBase.Init(places.AddRange);
        foreach (var place in places)
            foreach (var due in place.events)
                foreach (var result in due.results)
                    _text.Add($"{place.title} E{due.id} {result.name} {Deal(result.consumes, result.rewards)}");
        for (var difficulty = 1; difficulty <= ConfigDifficulty.GetCount(); difficulty++)
        {
            var (always, first) = (ConfigDifficulty.GetRewards([], difficulty, isFirst: false), ConfigDifficulty.GetFirst(difficulty));
            _text.Add($"Difficulty D{difficulty} brings {Words(always)} more, and the first time {Words(first)}");
        }

        var misc = ConfigMisc._;
        var hours = misc.FuelIncreaseMinutes * misc.FuelCapacityBase / 60;
        _text.Add($"A battle costs {misc.BattleFuelCost} of {misc.FuelCapacityBase} fuel, which come back in {hours} hours");
    }

    private void Duties()
    {
        _text.Part("Errands, arena and base");
        var (money, experience) = (Mean(() => ConfigQuest._.RandomQuestMoneyReward.Get(Level)), Mean(() => ConfigQuest._.RandomQuestPlayerBaseExpReward.Get(Level)));
        InfoQuestList.Init(all => all.ForEach(quest =>
        {
            var pay = $"{HeldText.Round(quest.value * money)} Money, {HeldText.Round(quest.value * experience)} experience";
            _text.Add($"{quest.type}: {quest.quest} {And($"asks for {quest.count}", Words(quest.consumes ?? []))} and brings {And(pay, Words(quest.rewards ?? []))}");
        }));
        Tables.LoadAll<InfoCommonRewardList>("Data/Define/CommonBonus", (name, gifts) =>
        {
            foreach (var (i, gift) in gifts.Index())
                _text.Add($"{name} G{i + 1} comes after {gift.number}, and brings {Words(gift.rewards)}");
        });
        foreach (var rival in ArenaRecord.rivals)
            _text.Add($"Arena: the place of {rival.name} pays {Words(ArenaRecord.GetPay(rival.id))}");
        var (arena, misc) = (ConfigP5v5._, ConfigMisc._);
        _text.Add($"Arena: {arena.DailyBattleCount} battles a day are free, more cost {string.Join(", ", arena.ExtraBattleCountBillCost)} Bill");
        var income = misc.SettlementMoney * Level * 60 / misc.SettlementNextMinuts;
        _text.Add($"The base earns {income} Money an hour, for {misc.SettlementMaxHoursAccumulate} hours");
    }

    private void Strangers()
    {
        _text.Part("Harbours and callers");
        InfoGenericEventList.Init();
        foreach (var (harbour, events) in InfoGenericEventList.all.OrderBy(all => all.Key, StringComparer.Ordinal))
            foreach (var offer in events)
                foreach (var result in offer.results)
                    _text.Add($"{harbour}, {offer.name} {result.name} {Deal(result.consumes, result.rewards)}");
        InfoIncident.Init();
        foreach (var caller in InfoIncident.list)
            foreach (var result in caller.result)
                _text.Add($"{caller.name} C{caller.id} {result.value} {Deal(result.consumes, result.rewards)}");
    }

    private void OpenChests()
    {
        _text.Part("Chests");
        foreach (var chest in ConfigChestList._.Values)
            foreach (var item in chest.items)
            {
                var parts = Enumerable.Range(0, Draws)
                    .Select(_ => ((RewardPart)RewardFactory.CreateFromChest(item, Level)!).CreateData().dataPart!).ToList();
                var share = 100 * item.prob / chest.items.Sum(other => other.prob);
                var worth = $"{Of(part => part.affixIds.Count)} traits, score {Of(part => part.genericScore)}, sold for {Of(part => part.GetSellMoney())}";
                _text.Add($"{chest.name} of Q{item.quality}: {share:0} in 100, item level {Of(part => part.ilvl)}, {worth}");

                string Of(Func<DataPart, int> number) => HeldText.Round(parts.Average(number));
            }
    }

    private static DataPart Part(string name, int quality)
    {
        var part = new DataPart(PartDefine.GetItem(name)!) { quality = quality < 0 ? 0 : quality, level = Level };
        part.CalcMemoryData();
        return part;
    }

    private static double Mean(Func<float> draw) => Enumerable.Range(0, Draws).Average(_ => draw());
    private static int Sum(int from, Func<int, int> costOf) => Enumerable.Range(from, Level).Sum(costOf);
    private static string Deal(IEnumerable<InfoConsume> costs, IEnumerable<InfoReward> rewards) => $"costs {Words(costs)} and brings {Words(rewards)}";
    private static string And(params IEnumerable<string> pieces) => string.Join(", ", pieces.Where(piece => piece != Nothing));
    private static string Words(params IEnumerable<AmountChange> amounts) => string.Join(", ", amounts.Select(amount => $"{amount.amount} {amount.name}"));
    private static string Words(IEnumerable<InfoGoods> goods) =>
        string.Join(", ", goods.Select(thing => Amount(thing.GetAmount(Level, 0)) + (thing.name == "" ? $"{thing.clazz}" : thing.name)).DefaultIfEmpty(Nothing));

    /// <summary>Ships and parts come one by one.</summary>
    private static string Amount(int amount) => amount > 0 ? $"{amount} " : "";
}
