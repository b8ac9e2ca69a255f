/// <summary>Takes a part apart for what is in it. A hull takes its ship and its stars along; what other stars were made of comes back, for bonds.</summary>
public class PartInfoOperButtonInfoResolve : PartOperation
{
    private readonly Action<VaelButton>? _onClickPost;

    public PartInfoOperButtonInfoResolve(Action<VaelButton>? onClickPost = null) : base("Resolve", ZTAudio.None)
    {
        _onClickPost = onClickPost;
        onClick = button => Click((PartInfoOperButton)button);
    }

    /// <summary>The table may keep hulls whole.</summary>
    public override bool IsOffered(DataPart part) => ConfigPartQuality.Get_TypeOperEnable(part.type, part.sub, part.quality).resolve;

    private void Click(PartInfoOperButton button)
    {
        if (IsHeldBack(button) || button.panelPartInfo.partData is not { } part)
            return;
        var isHull = part.type == PartType.MainFrame;
        if (MustStay(button) || (isHull ? IsShipNeeded(button, part) : part.isInstalled))
            return;
        if (part.star > 0 && !isHull)
        {
            AskForStars(button, part);
            return;
        }

        var isPlain = IsPlain(part) && !isHull;
        if (isPlain && ZTProgressSetting.instance.partResolveConfirmNormalDisable)
        {
            Resolve(button, part);
            return;
        }

        var question = IsCaptain(part) ? QuestionOfCaptain(part)
            : "PartResolveConfirmMsg_" + (isPlain ? "Normal" : isHull ? "MF" : part.quality > 1 ? "HQ" : "LevelUp");
        var text = VaelLocalization.FormatUIDefault(question, RewardUtils.GetRewardText(part.GetResolveReward(), ", "));
        if (isPlain)
            AskOnce(button, part, text);
        else
            AskBeforeEnd(text, ResolveKey(part), () => Resolve(button, part));
    }

    private static bool IsShipNeeded(PartInfoOperButton button, DataPart hull)
    {
        var problem = WorldData.customUnits.count < 2 ? "CustomUnitResolveForbbid1" : IsInUse(hull) ? "CustomUnitResolveForbbid2" : "";
        if (problem == "")
            return false;
        Refuse(button, VaelLocalization.GetScene("Msg", problem));
        return true;
    }

    private static bool IsInUse(DataPart hull) => VaelLuaClient.instance.Invoke<int, bool>("ZTWorldData2.IsCustomUnitInUse", hull.installOn);

    /// <summary>The player can say that he does not want to be asked about plain parts again.</summary>
    private void AskOnce(PartInfoOperButton button, DataPart part, string text)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        PartInfoPopupWindow.Hide();
        var box = (VaelMessageBox)VaelModalDialogManager.ShowWindow("MessageBoxPartResolveConfirmNormal")!;
        var never = box.GetBelow<Toggle>();
        never?.SetQuietly(Preferences.GetInt("PartResolve_toggleDisable", 0) == 1);
        box.ShowMsgWithText(text).ShowYes(ResolveKey(part)).ShowNo("Cancel").SetExitAudio(ModalDialogExitCode.Yes, "").SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            Resolve(button, part);
            if (never is null)
                return;
            ZTProgressSetting.instance.partResolveConfirmNormalDisable = never.isOn;
            ZTProgressSetting.Save();
        });
    }

    private void Resolve(PartInfoOperButton button, DataPart part) => Resolve(button, part, _onClickPost);

    private void AskForStars(PartInfoOperButton button, DataPart part)
    {
        var isRandom = PartDefine.IsRandomDefine(part.name);
        int bills;
        RewardList rewards;
        if (isRandom)
            part.GetResolveStarUp_RandomQuality(out bills, out rewards);
        else
            part.GetResolveStarUp_SpecialQuality(out bills, out rewards);

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (!isRandom)
            PartInfoPopupWindow.Hide();
        var box = (VaelMessageBox)VaelModalDialogManager.ShowWindow("MessageBoxPartResolveConfirmStarUp")!;
        var question = "PartResolveConfirmMsg_StarUp_" + (IsCaptain(part) ? "Captain" : isRandom ? "RandomQuality" : "SpecialQuality");
        box.ShowMsgWithText(VaelLocalization.FormatUIDefault(question, bills, RewardUtils.GetRewardText(rewards, ", ")))
            .ShowYes(ResolveKey(part)).ShowNo("Cancel");
        var yes = box.GetBelow<VaelNetButton>()!;
        yes.clickAudio = ZTAudio.UIGetItem;
        yes.textTips.Live()?.text = AmountChange.Create(AmountClazz.Account, "Bill", bills).ToString();
        yes.AddListenerRspMode(_ =>
        {
            if (IsRefused(part.DTRL_ResolveStarUp()))
                return;
            box.ExitForce(ModalDialogExitCode.Yes);
            if (isRandom)
                ZTUIUtils.ShowRewardListPopupText(rewards);
            else
                VaelPopupTextWindow.ShowMsg(VaelLocalization.GetUI("PartResolveMailTips"), VaelPopupWindowHelper.GetCenterPoint());
            _onClickPost?.Invoke(button);
        }, onCheck: pressed =>
        {
            var canPay = WorldData.account.bill >= bills;
            pressed.errorMsg = canPay ? "" : VaelLocalization.GetScene("Msg", "NoEnoughBill");
            return canPay;
        }, onClickError: ZTUIUtils.ButtonClickError);
        yes.UpdateState();
    }
}
