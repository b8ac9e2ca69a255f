/// <summary>Opens the card of a part beside what was touched. Captains have a large one in the middle of the screen.</summary>
public class PartInfoPopupWindow
{
    private const string Beside = "PopupPartInfoWindow", Large = "PopupPartInfoWindow_Hero";

    /// <summary>All cards bear it. Several are open when the player looks at a part with which he could pay for the star of another one.</summary>
    private static readonly object _id = new();

    /// <param name="upOrDown">True hangs the card below the point.</param>
    /// <returns>The card, to be filled.</returns>
    public static PartInfoPanel Show(DataPart? dataPart, Vector2 clickPosition, bool upOrDown = true)
    {
        // A card gives way to the next one, but stays below a box that was opened from it.
        if (VaelModalDialogManager.IsTopWindow(_id))
            Hide();
        if (dataPart is not { isValid: true })
        {
            VaelPopupFixWidthWindow.ShowMsg(VaelLocalization.Get("UnknownPartDesc"), clickPosition);
            return VaelModalDialogManager.instance!.Get(Beside, false)!.GetBelow<PartInfoPanel>(inactive: true)!;
        }

        var dialog = VaelModalDialogManager.ShowWindow(dataPart.sub == PartSub.ModuleHero ? Large : Beside)!;
        dialog.SetId(_id);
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

    /// <summary>Closes the newest card, with all that lies above it.</summary>
    public static void Hide()
    {
        VaelLog.MDebug2(Beside, "Hide");
        VaelModalDialogManager.ExitWindowIncludeAbove(_id, ModalDialogExitCode.Close);
        VaelPopupFixWidthWindow.HideMsg();
        VaelPopupMenu.HideAllPopup();
    }
}
