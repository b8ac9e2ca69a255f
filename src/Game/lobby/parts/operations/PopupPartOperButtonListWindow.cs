/// <summary>All that can be done with a part in short, for players who need no card to know it.</summary>
public class PopupPartOperButtonListWindow : VaelModalDialogPopup
{
    private const string Window = nameof(PopupPartOperButtonListWindow);

    public PartInfoOperButtonList operButtonList;

    /// <summary>Says only which part it is.</summary>
    public PartInfoPanel panelPartInfo;

    public static PopupPartOperButtonListWindow ShowWindow(Vector2 screenPoint, bool upperOrDownInScreen)
    {
        if (VaelModalDialogManager.IsWindowInShown(Window))
            HideWindow();
        var popup = (PopupPartOperButtonListWindow)VaelModalDialogManager.ShowWindow(Window)!;
        popup.Show(screenPoint, upperOrDownInScreen);
        return popup;
    }

    public static void HideWindow() => VaelModalDialogManager.ExitWindowForce(Window, ModalDialogExitCode.Close);

    public void Init(DataPart part, OperButtonInfo[] buttonInfos)
    {
        panelPartInfo.Show(part, null, null);
        operButtonList.Show(panelPartInfo, buttonInfos);
    }

    /// <summary>For the part of an open card, which shows what they change.</summary>
    public void Init(PartInfoPanel panelPartInfo, OperButtonInfo[] buttonInfos)
    {
        this.panelPartInfo.ShowPVPView(panelPartInfo.player!, panelPartInfo.partData, null, null);
        operButtonList.Show(panelPartInfo, buttonInfos);
    }
}
