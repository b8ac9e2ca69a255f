/// <summary>Sells a part. Asks first when it is worth something.</summary>
public class PartInfoOperButtonInfoSell : PartOperation
{
    private readonly Action<VaelButton>? _onClickPost;

    public PartInfoOperButtonInfoSell(Action<VaelButton>? onClickPost = null) : base("Sell", ZTAudio.None)
    {
        _onClickPost = onClickPost;
        needTips = true;
        onClick = button => Click((PartInfoOperButton)button);
        onCheck = button =>
        {
            if (((PartInfoOperButton)button).panelPartInfo.partData is { isValid: true, isInList: true } part)
                button.textTips.Live()?.text = AmountChange.Create(AmountClazz.Account, "Money", part.GetSellMoney()).ToString(VaelAmount.Format.ThousandSeparated, errorCheck: false);
            return true;
        };
    }

    private void Click(PartInfoOperButton button)
    {
        if (IsHeldBack(button) || button.panelPartInfo.partData is not { isInstalled: false } part || MustStay(button))
            return;
        if (IsPlain(part))
            Sell(button, part);
        else if (IsCaptain(part))
            AskBeforeEnd(VaelLocalization.FormatUIDefault("CaptainSellMsg", new RewardAccount(AccountType.Money, part.GetSellMoney()).nameWithAmount),
                "CaptainSellConfirm", () => Sell(button, part));
        else
            AskBeforeEnd(VaelLocalization.GetUI(part.quality > 1 ? "PartHQSellMsg" : "PartLevelOrStarUpSellMsg"),
                "PartSellConfirm", () => Sell(button, part));
    }

    private void Sell(PartInfoOperButton button, DataPart part)
    {
        var price = part.GetSellMoney();
        if (IsRefused(DataAPI.Parts_Sell(part, new AccountChange(AccountType.Money, price))))
            return;
        _onClickPost?.Invoke(button);
        ZTUIUtils.ShowRewardPopupText(new RewardAccount(AccountType.Money, price));
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIGetItem);
    }
}
