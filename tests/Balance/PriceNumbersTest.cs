/*
 * Asks the game's own functions for prices, rewards and the worth of parts, and compares the
 * answers with a stored text. The test loads the tables and seeds chance, then each section adds a
 * title and its lines to one shared builder, and at the end the whole is held against prices.txt.
 * Costs and rewards are put into words by the small helpers at the end. Chance is seeded once for
 * all sections, so a section or a draw that is added, dropped or moved can shift the averages that
 * come after it.
 */
using System.Text;

/// <summary>Holds what players pay and get, as the game works it out and calls it.</summary>
[Category("Numbers"), SetCulture("")]
public class PriceNumbersTest
{
    /// <summary>Of the player and his parts: much grows with it.</summary>
    private const int Level = 10;

    /// <summary>
    /// How often chance is asked for one average: for the rewards of errands, and for each kind of
    /// item in a chest.
    /// </summary>
    private const int Draws = 300;

    private readonly StringBuilder _text = new();

    [Test]
    public void PlayersPayAndGetWhatTheyDid()
    {
        GameLoop.Reset();
        Field.Load();
        ZTWorldData.Init();
        // Before the first section, so that the averages are the same on each run.
        VaelRandom.Seed(1);
        Parts();
        Craft();
        Offers();
        Victories();
        Duties();
        Strangers();
        OpenChests();
        new StoredText("prices.txt").Expect($"{_text}");
    }

    private void Parts()
    {
        Title($"Parts of level {Level}");
        var all = new List<PartDefine.Item>();
        PartDefine.TraversalEvent(all.Add);
        // Grouped by the words about the price, so that parts that sell and grow alike share one
        // line. The sum runs over levels 10 to 19, as the parts have level 10 already. Parts
        // without weight are left out.
        foreach (var alike in all.Where(part => part.weight > 0).Select(part => Part(part.name, part.quality))
            .GroupBy(part => $"sells for {part.GetSellMoney()}, {Level} more levels cost {Sum(Level, part.GetLevelUpMoneyCost)}", part => part.name))
            Tell($"{alike.Key}: {string.Join(", ", alike)}");
        foreach (var quality in ConfigPartPrice._.StarUpConsume.Select(row => row.quality))
        {
            // The same part in each quality, so that the lines differ by quality alone.
            var part = Part("WH_RailGun", quality);
            // Adds up the steps from star 0 to star 9, which makes ten.
            var stars = Enumerable.Range(0, 10).Sum(star => ConfigPartPrice.GetStarUpConsumeList(quality, star).Sum(cost => cost.amount));
            Tell($"quality {quality}: ten stars cost {stars} Metal; taken apart it brings {Words(ConfigPartPrice.GetResolveRewardList(part))}, "
                + $"for {ConfigPartPrice.GetResolveBillCostPerStar(quality)} Bonds a star");
        }
    }

    private void Craft()
    {
        Title("Craft and pilots");
        foreach (var craft in InfoGenericUnitResearch.researchDict.Values)
        {
            // From level 1, unlike the parts above: the sum is over levels 1 to 10.
            var levels = Sum(1, level => ConfigPrice.GetUnitLevelUpMoneyCost(level, craft.levelCostFactor));
            Tell($"{craft.name} costs {craft.cost} and {craft.unlockCount} blueprints, {Level} levels cost {levels}");
        }

        var pilots = ConfigDriver._;
        Tell($"seats cost {string.Join("; ", pilots.SlotUnlockCost.Select(cost => Words(cost)))}");
        Tell($"a pilot costs {Words(pilots.CreateRandomCost.amountChanges)}, his level {Level} {Words(pilots.LevelUpCost.Get(Level, 0).amountChanges)}, "
            + $"and he goes for {Words(pilots.UninstallCost)}");
        Tell($"technologies are forgotten for {Words(ConfigPrice._.TalentTechResetCost)}, "
            + $"and what a crew has learned for {Words(ConfigPrice._.CustomUnitStatPointResetCost)}");
    }

    private void Offers()
    {
        Title("Shop and workshop");
        // The lines are written by the callback, so it has to have run before the text is
        // compared.
        InfoShopProductList.Init(all => all.ForEach(product => Tell($"{Words(product.rewardList!)} for {Words(product.gameCost!)}")));
        foreach (var kind in InfoForgeFormulaList.kinds)
            InfoForgeFormulaList.Init(kind, all => all.ForEach(formula =>
            {
                // Only settings that have a duration are told. It is divided by 3600, as seconds
                // are, to give hours.
                var lasting = formula.varSet.Where(set => set.duration != "").Select(set => $"{set.name}, {TimeUtils.CalcDurationStr(set.duration) / 3600} hours");
                // Says what a formula gives: its rewards, or else what it sets for a time, or else
                // just its name.
                Tell($"{kind}: {(formula.rewards.Any() ? Words(formula.rewards) : And(lasting.DefaultIfEmpty(formula.name)))} for {Words(formula.consumes)}");
            }));
    }

    private void Victories()
    {
        Title("Star map");
        var places = new List<InfoStarMapPoint>();
        InfoStarMapPointListBase.Init(places.AddRange);
        foreach (var place in places)
            foreach (var due in place.events)
                foreach (var result in due.results)
                    Tell($"{place.title}, {result.name}: {Deal(result.consumes, result.rewards)}");
        // Counts from 1 up to and including the last. What comes only the first time is told apart
        // from what each victory brings.
        for (var difficulty = 1; difficulty <= ConfigDifficulty.GetCount(); difficulty++)
            Tell($"difficulty {difficulty}: {Words(ConfigDifficulty.GetRewards([], difficulty, isFirst: false))} more, "
                + $"and the first time {Words(ConfigDifficulty.GetFirst(difficulty))}");
        var misc = ConfigMisc._;
        // Minutes for one unit, times the whole store: with 6 minutes and room for 100 it would be
        // 10 hours.
        Tell($"a battle costs {misc.BattleFuelCost} of {misc.FuelCapacityBase} fuel, which come back in {misc.FuelIncreaseMinutes * misc.FuelCapacityBase / 60} hours");
        // Scales the pay of one interval to an hour: 5 each 10 minutes, at level 10, would be 300
        // an hour.
        Tell($"the base earns {misc.SettlementMoney * Level * 60 / misc.SettlementNextMinuts} an hour, for {misc.SettlementMaxHoursAccumulate} hours");
    }

    private void Duties()
    {
        Title("Errands, gifts and the arena");
        // Drawn once for all errands. Each errand multiplies these averages by its own value, so
        // the lines differ by the errand and not by luck.
        var (money, experience) = (Mean(() => ConfigQuest._.RandomQuestMoneyReward.Get(Level)), Mean(() => ConfigQuest._.RandomQuestPlayerBaseExpReward.Get(Level)));
        InfoQuestList.Init(all => all.ForEach(quest => Tell($"{quest.type}, {quest.quest} {quest.count}"
            + $"{(quest.consumes is { } costs ? $" and {Words(costs)}" : "")}: "
            + And([$"~{quest.value * money:0} Credits", $"~{quest.value * experience:0} Experience", .. Names(quest.rewards ?? [])]))));
        Tables.LoadAll<InfoCommonRewardList>("Data/Define/CommonBonus", (name, gifts) => gifts.ForEach(gift => Tell($"{name} {gift.number}: {Words(gift.rewards)}")));
        foreach (var rival in ArenaRecord.rivals)
            Tell($"the place of {rival.name}: {Words(ArenaRecord.GetPay(rival.id))}");
        Tell($"{ConfigP5v5._.DailyBattleCount} battles a day are free, more cost {string.Join(", ", ConfigP5v5._.ExtraBattleCountBillCost)} Bonds");
    }

    private void Strangers()
    {
        Title("Harbours and callers");
        InfoGenericEventList.Init();
        // Sorted by name, so that the text doesn't hang on the order in which the harbours are
        // kept.
        foreach (var (harbour, events) in InfoGenericEventList.all.OrderBy(all => all.Key, StringComparer.Ordinal))
            foreach (var offer in events)
                foreach (var result in offer.results)
                    Tell($"{harbour}, {offer.name}, {result.name}: {Deal(result.consumes, result.rewards)}");
        InfoIncident.Init();
        foreach (var caller in InfoIncident.list)
            foreach (var result in caller.result)
                Tell($"{caller.name}, {result.value}: {Deal(result.consumes, result.rewards)}");
    }

    private void OpenChests()
    {
        Title("Chests");
        foreach (var chest in ConfigChestList._.Values)
            foreach (var item in chest.items)
            {
                // Draws the item 300 times. The cast demands a part: a chest that gives anything
                // else fails the test here.
                var parts = Enumerable.Range(0, Draws)
                    .Select(_ => ((RewardPart)RewardFactory.CreateFromChest(item, Level)!).CreateData().dataPart!).ToList();
                // The chance is a share of all weights in the chest, which needn't add up to 100:
                // a weight of 3 among 12 is told as 25.
                Tell($"{chest.name}: {100 * item.prob / chest.items.Sum(other => other.prob):0} in 100 have quality {item.quality}, "
                    + $"~{parts.Average(part => part.ilvl):0} item levels, ~{parts.Average(part => part.genericScore):0} points, and sell for ~{parts.Average(part => part.GetSellMoney()):0}");
            }
    }

    /// <summary>
    /// An empty line parts the sections, but none stands before the first.
    /// </summary>
    private void Title(string title) => _text.Append(_text.Length == 0 ? "# " : "\n# ").Append(title).Append('\n');
    private void Tell(string line) => _text.Append(line).Append('\n');

    private static DataPart Part(string name, int quality)
    {
        // A quality below zero is taken as 0. The values are worked out only after quality and
        // level are set.
        var part = new DataPart(PartDefine.GetItem(name)!) { quality = quality < 0 ? 0 : quality, level = Level };
        part.CalcMemoryData();
        return part;
    }

    /// <summary>
    /// Draws anew each time, so each call moves chance on by 300 draws or more.
    /// </summary>
    private static double Mean(Func<float> draw) => Enumerable.Range(0, Draws).Average(_ => draw());
    /// <summary>
    /// The second number of Range is a count and not an end: from 10 it gives 10 to 19, from 1 it
    /// gives 1 to 10.
    /// </summary>
    private static int Sum(int from, Func<int, int> costOf) => Enumerable.Range(from, Level).Sum(costOf);
    /// <summary>
    /// What costs nothing is told without "for", so that no line ends in "for nothing".
    /// </summary>
    private static string Deal(IReadOnlyCollection<InfoConsume> costs, IEnumerable<InfoReward> rewards) => costs.Count == 0 ? Words(rewards) : $"{Words(rewards)} for {Words(costs)}";
    private static string Words(IEnumerable<InfoConsume> costs) => And(ConsumeFactory.Create([.. costs], Level).Select(cost => cost.desc));
    private static string Words(IEnumerable<InfoReward> rewards) => And(Names(rewards));
    private static string Words(params IEnumerable<AmountChange> amounts) => And(amounts.Select(amount => NameOf(RewardFactory.CreateFromAmountChange(amount)!)));
    /// <summary>
    /// The rewards are made by the game's factory for level 10, so that amounts that depend on the
    /// level are those a player would see.
    /// </summary>
    private static IEnumerable<string> Names(IEnumerable<InfoReward> rewards) => RewardFactory.CreateByBaseList([.. rewards], Level, 0).Select(NameOf);
    private static string NameOf(IReward reward) => ((RewardBase)reward).nameWithAmount;
    /// <summary>
    /// An empty list becomes "nothing", so that a missing reward shows in the text and doesn't
    /// leave a gap.
    /// </summary>
    private static string And(IEnumerable<string> pieces) => string.Join(", ", pieces.DefaultIfEmpty("nothing"));
}
