// How a cost is shown.
public abstract partial class ConsumeBase
{
    public virtual string nameText => kind.FullName(amountWithPoint, name);
    public virtual string desc => amountWithName;
    public virtual string shortDesc => shortAmount;

    public virtual string descInlineIcon
    {
        get
        {
            var text = new VaelAmount(amountWithPoint).Abbreviate().Prefix(kind.InlineIcon(name)).ToString();
            return isBalanceEnoughOrPicked ? text : $"<color=#808080FF>{text}</color>";
        }
    }

    public virtual string longDesc =>
        VaelLocalization.FormatDefault("ConsumeCostTextFormat", TextUtils.TextColor(desc, qualityColor) + "\n") + kind.Desc(name);

    public virtual string stateText => StateText(inlineIcon: false, VaelAmount.Format.Abbreviated, errorCheck: true, costAndBalanceFormat: true);

    public virtual string checkFailMsg => kind.TooFew(name);

    public Color qualityColor => ColourOf(clazz == RewardClazz.Part ? ConstCommon.partQualityColors : ConstCommon.normalColors);

    public Color qualityIconColor => ColourOf(clazz is RewardClazz.Part or RewardClazz.PlayerItem or RewardClazz.ScPlayerItem or RewardClazz.PlayerCollection
        ? ConstCommon.partQualityColors
        : ConstCommon.rewardIconColors);

    public string StateText(bool inlineIcon = true, VaelAmount.Format amountFormat = VaelAmount.Format.ThousandSeparated,
        bool errorCheck = true, bool costAndBalanceFormat = false)
    {
        if (!isCounted)
            return stateText;
        var text = new VaelAmount(amountWithPoint)
        {
            format = amountFormat,
            prefix = inlineIcon ? kind.InlineIcon(name) : "",
            error = errorCheck && balance < amount,
        };
        return costAndBalanceFormat ? text.ToString(balanceWithPoint) : text.ToString();
    }
}
