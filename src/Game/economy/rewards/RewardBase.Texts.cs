// How a reward is shown.
public abstract partial class RewardBase
{
    public virtual string nameText => kind.FullName(amountWithPoint, name);
    public virtual string nameWithAmount => amountWithName;
    public string desc => kind.Desc(name);
    public virtual string shortDesc => shortAmount;
    public string inlineIcon => kind.InlineIcon(name);
    public virtual string descInlineIcon => new VaelAmount(amountWithPoint).Abbreviate().Prefix(kind.DescInlineIcon(name)).ToString();

    public virtual string longDesc
    {
        get
        {
            var other = string.IsNullOrEmpty(userOtherInfo) ? "" : $" ({userOtherInfo})";
            return $"{TextUtils.TextSize(TextUtils.TextColor(nameWithAmount, qualityColor), TextUtils.ReadComfortableFontSize)}{other}\n{desc}";
        }
    }

    public virtual string amountStrForDouble => isCounted ? $"{Short(AmountMath.Add(amountWithPoint, amountWithPoint))}(+{Short(amountWithPoint)})" : "";

    public virtual string shortDescForDouble =>
        kind.shortFormat == "" ? amountStrForDouble : VaelStringFormat.FormatOrPlain(kind.shortFormat, amountStrForDouble, kind.Name(name));

    public Color qualityColor => ColourOf(clazz switch
    {
        RewardClazz.Part or RewardClazz.Inventory => ConstCommon.partQualityColors,
        RewardClazz.Blueprint => ConstCommon.blueprintColors,
        _ => ConstCommon.normalColors,
    });

    public Color qualityIconColor => ColourOf(clazz switch
    {
        RewardClazz.Blueprint => ConstCommon.blueprintColors,
        RewardClazz.Part or RewardClazz.Inventory or RewardClazz.PlayerItem or RewardClazz.ScPlayerItem or RewardClazz.PlayerCollection
            or RewardClazz.PlayerPermission => ConstCommon.partQualityColors,
        _ => ConstCommon.rewardIconColors,
    });
}
