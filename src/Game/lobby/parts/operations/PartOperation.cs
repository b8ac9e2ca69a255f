/// <summary>Something that can be done with the part of a card.</summary>
public abstract partial class PartOperation : OperButtonInfo
{
    private const float Seconds = 15;

    protected PartOperation(string name, ZTAudio sound, Action<PartInfoOperButton>? click = null, Func<PartInfoOperButton, bool>? check = null)
    {
        this.name = name;
        audioClick = sound;
        if (click is not null)
            onClick = button => click((PartInfoOperButton)button);
        onCheck = check is null ? static _ => true : button => check((PartInfoOperButton)button);
    }

    protected static int money => WorldData.account.money;

    /// <summary>How many levels the player can pay, and what they cost.</summary>
    public static int Affordable(DataPart part, int most, out int total)
    {
        total = 0;
        for (var count = 0; count < most; count++)
        {
            var cost = part.GetLevelUpMoneyCost(part.level + count);
            if (total + (long)cost > money)
                return count;
            total += cost;
        }

        return Math.Max(0, most);
    }

    /// <summary>The newcomers' guide may want something else first. It says so itself.</summary>
    protected bool IsHeldBack(PartInfoOperButton button, string? name = null) =>
        GlobalTutorial.TestWindowDisable("PartOperButton." + (name ?? this.name), button.rect!);

    protected static bool IsRefused(VaelRequest? request) => request is null or { isError: true };

    /// <summary>Levels and stars of a part change what its whole ship can do.</summary>
    protected static void ShowGrowth(Part part)
    {
        if (part.unit != null)
            part.unit.Recalc();
        else
            part.RecalcSinglePartForShow();
    }

    /// <summary>Says why it can't be done after all.</summary>
    protected static void Refuse(VaelButton button, string reason)
    {
        button.errorMsg = reason;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
        ZTUIUtils.ButtonClickError(button);
    }

    /// <summary>Words above the buttons of the card.</summary>
    protected static void Tell(PartInfoOperButton button, string key)
    {
        var at = (button.panelPartInfo.buttonList.Live() is { } list ? list.rect : button.rect)!;
        VaelPopupFixWidthWindow.ShowMsg(VaelLocalization.GetScene("Msg", key), VaelPopupWindowHelper.GetPopupScreenPoint(at, new Vector2(0, 1.25f)), Seconds);
    }

    protected static VaelMessageBox Ask(string text, string yesKey)
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        return VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsgWithText(text).ShowYes(yesKey).ShowNo("Cancel");
    }
}
