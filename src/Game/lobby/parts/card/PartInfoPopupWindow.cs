/// <summary>Opens the card of a part beside what was touched. Captains have a large one in the middle of the screen.</summary>
public class PartInfoPopupWindow
{
    private const string Beside = "PopupPartInfoWindow", Large = "PopupPartInfoWindow_Hero";

    private static string _curWindowName = Beside;

    /// <param name="upOrDown">True hangs the card below the point.</param>
    /// <returns>The card, to be filled.</returns>
    public static PartInfoPanel Show(DataPart? dataPart, Vector2 clickPosition, bool upOrDown = true)
    {
        if (VaelModalDialogManager.IsWindowInShown(Beside))
            Hide();
        if (dataPart is not { isValid: true })
        {
            VaelPopupFixWidthWindow.ShowMsg(VaelLocalization.Get("UnknownPartDesc"), clickPosition);
            return VaelModalDialogManager.instance!.Get(Beside, false)!.GetBelow<PartInfoPanel>(inactive: true)!;
        }

        _curWindowName = dataPart.sub == PartSub.ModuleHero ? Large : Beside;
        var dialog = VaelModalDialogManager.ShowWindow(_curWindowName)!;
        if (dialog is VaelModalDialogPopup popup)
            popup.Show(clickPosition, upOrDown);
        return dialog.GetBelow<PartInfoPanel>(inactive: true)!;
    }

    /// <summary>Below a control in the upper half of the screen, above one in the lower half.</summary>
    public static PartInfoPanel Show(DataPart? dataPart, RectTransform rt, float yOffset = 1.1f)
    {
        var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, rt, yOffset);
        return Show(dataPart, point, upper);
    }

    public static void Hide()
    {
        VaelLog.MDebug2(_curWindowName, "Hide");
        VaelModalDialogManager.ExitWindowIncludeAbove(_curWindowName, ModalDialogExitCode.Close);
        VaelPopupFixWidthWindow.HideMsg();
        VaelPopupMenu.HideAllPopup();
    }
}
