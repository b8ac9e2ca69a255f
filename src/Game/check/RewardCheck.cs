/// <summary>Whatever a table promises must reach the player.</summary>
internal static class RewardCheck
{
    // No request to the server brings them.
    private static readonly RewardClazz[] _notGiven = [RewardClazz.TopUpPoint, RewardClazz.Inventory, RewardClazz.Driver];

    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
    [
        .. from value in values
           where value.record is InfoReward reward && value.member?.Name == nameof(InfoReward.clazz) && _notGiven.Contains(reward.clazz)
           select new Mistake(value.file, value.line, $"clazz=\"{value.text}\" can be shown, but nobody would get it"),
        .. from value in values
           where value.record is InfoPlayerRenown && value.member?.Name == nameof(InfoPlayerRenown.name) && DataPlayerRenownList.LoadGifts(value.text) is null
           select new Mistake(value.file, value.line, $"name=\"{value.text}\" has no gifts: Data/Define/{DataPlayerRenownList.GiftsOf(value.text)}.xml is missing"),
        .. from value in values
           where value.member?.Name == nameof(InfoPlayerPermission.name) && value.record is InfoPlayerPermission permission && permission.ownIcon == null
           select new Mistake(value.file, value.line, $"name=\"{value.text}\" has no picture: art/names.txt gives GUI/PlayerPermissionIcon one"),
    ];
}
