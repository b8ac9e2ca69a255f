/// <summary>Opens a menu with what is rarely wanted.</summary>
public class PartInfoOperButtonInfoMore : PartOperation
{
    public readonly PartInfoPanel panelInfoPanel;
    public readonly OperButtonInfo[] buttonInfos;

    public VaelPopupMenu? popupMenu { get; private set; }

    public PartInfoOperButtonInfoMore(PartInfoPanel panelInfoPanel, OperButtonInfo[] buttonInfos) : base("More", ZTAudio.UIButtonClick)
    {
        this.panelInfoPanel = panelInfoPanel;
        this.buttonInfos = buttonInfos;
        onClick = button =>
        {
            if (!IsHeldBack((PartInfoOperButton)button) && !VaelModalDialogManager.IsWindowInShown("MessageBoxPopupMenu"))
                popupMenu = PartOperationMenu.Show((PartInfoOperButton)button, this.buttonInfos);
        };
    }

    public static void HideMoreList() => VaelPopupMenu.HideAllPopup();
}

internal static class PartOperationMenu
{
    private const string Folder = "GUI/PopupMenu/";

    /// <summary>Operations as a menu beside a button, which closes after the one that was chosen.</summary>
    public static VaelPopupMenu? Show(PartInfoOperButton button, IEnumerable<OperButtonInfo> infos)
    {
        VaelPopupMenu? menu = null;
        return menu = VaelPopupMenu.ShowPopupMenu(VaelPopupWindowHelper.GetPopupScreenPoint(button.rect!, new Vector2(-1, 1)), list =>
        {
            foreach (var info in infos)
            {
                var template = Resources.Load<SceneObject>(Folder + (info.needTips ? "PopupMenuPartOperTipsButton" : "PopupMenuPartOperButton"))!;
                var entry = list.AddItem(template, info.name).Get<PartInfoOperButton>()!;
                entry.Show(button.panelPartInfo, info);
                entry.AddAdditionalListener(_ => menu.Live()?.ExitPopup());
            }
        }, closeAllPopup: false);
    }
}
