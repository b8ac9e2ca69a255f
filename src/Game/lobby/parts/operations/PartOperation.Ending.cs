// What sales and taking apart have in common: the part is gone afterwards.
public abstract partial class PartOperation
{
    /// <summary>Nobody misses such a part. Captains are missed: the plainest one costs a chest.</summary>
    protected static bool IsPlain(DataPart part) => part is { quality: <= 1, level: <= 1, star: < 1 } && !IsCaptain(part);

    protected static bool IsCaptain(DataPart part) => part.sub == PartSub.ModuleHero;

    /// <summary>On the button that ends it: captains go, parts are taken apart.</summary>
    protected static string ResolveKey(DataPart part) => IsCaptain(part) ? "CaptainResolveConfirm" : "PartResolveConfirm";

    /// <summary>Who has paid for levels hears of it.</summary>
    protected static string QuestionOfCaptain(DataPart captain) => "PartResolveConfirmMsg_" + (captain.level > 1 ? "LevelUp_Captain" : "Captain");

    /// <summary>Tells the player why, if so: first what he can't change yet, so that nobody unlocks in vain.</summary>
    protected static bool MustStay(PartInfoOperButton button)
    {
        var reason = PartBatch.whyAllStay;
        if (reason == "" && button.panelPartInfo.partData!.isLock)
            reason = VaelLocalization.GetScene("Msg", "PartOperForbiddenBecauseOfLock");
        if (reason == "")
            return false;
        Refuse(button, reason);
        return true;
    }

    /// <summary>A question above the card, which stays for whoever changes his mind.</summary>
    protected static void AskBeforeEnd(string text, string yesKey, Action onYes) =>
        Ask(text, yesKey).SetExitAudio(ModalDialogExitCode.Yes, "").SetExitCallback(ModalDialogExitCode.Yes, _ =>
        {
            PartInfoPopupWindow.Hide();
            onYes();
        });

    protected static void Resolve(PartInfoOperButton button, DataPart part, Action<VaelButton>? then)
    {
        if (IsRefused(part.DTRL_Resolve(out var rewards)))
            return;
        then?.Invoke(button);
        ZTUIUtils.ShowRewardListPopupText(rewards);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIGetItem);
    }
}
