/// <summary>Whatever players find is of use to them, and whatever they pay with can be found.</summary>
internal static class GiftCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from gain in values.Of<InfoReward>(nameof(InfoReward.name))
           where gain.record.clazz == RewardClazz.PlayerItem && InfoPlayerItem.Get(gain.text) is { storage: not "" }
               && !values.Of<InfoConsume>(nameof(InfoConsume.name)).Any(cost => cost.text == gain.text)
           select gain.Wrong("is a material that nothing is made of"),
        .. from cost in values.Of<InfoConsume>(nameof(InfoConsume.name))
           where cost.record.clazz == RewardClazz.PlayerItem && InfoPlayerItem.Get(cost.text) is { storage: not "" }
               && !values.Of<InfoReward>(nameof(InfoReward.name)).Any(gain => gain.text == cost.text)
           select cost.Wrong("is a material that nobody finds"),
        .. from gain in values.Of<InfoReward>(nameof(InfoReward.name))
           where gain.record.clazz == RewardClazz.PlayerPermission && gain.value.file.StartsWith("Data/Define/CommonBonus/", StringComparison.Ordinal)
           group gain by (gain.text, gain.record.amount) into gains
           from gain in gains.Skip(1)
           select gain.Wrong($"brings nothing: {gains.First().value.file} gives it, too"),
    ];
}
