/// <summary>Opens a menu with what is rarely wanted.</summary>
public class PartInfoOperButtonInfoMore : PartOperation
{
    public PartInfoOperButtonInfoMore(OperButtonInfo[] buttonInfos) : base("More", ZTAudio.UIButtonClick) => onClick = button =>
    {
        if (!IsHeldBack((PartInfoOperButton)button) && !VaelModalDialogManager.IsWindowInShown("MessageBoxPopupMenu"))
            PartOperationMenu.Show((PartInfoOperButton)button, buttonInfos);
    };
}

internal static class PartOperationMenu
{
    private const string Folder = "GUI/PopupMenu/";

    /// <summary>Operations as a menu beside a button, which closes after the one that was chosen, and with it the menu that led to it.</summary>
    public static VaelPopupMenu? Show(PartInfoOperButton button, IEnumerable<OperButtonInfo> infos)
    {
        VaelPopupMenu? menu = null;
        var before = button.GetAbove<VaelPopupMenu>();
        menu = VaelPopupMenu.ShowPopupMenu(VaelPopupWindowHelper.GetPopupScreenPoint(button.rect!, new Vector2(-1, 1)), list =>
        {
            foreach (var info in infos)
            {
                var template = Resources.Load<SceneObject>(Folder + (info.needTips ? "PopupMenuPartOperTipsButton" : "PopupMenuPartOperButton"))!;
                var entry = list.AddItem(template, info.name).Get<PartInfoOperButton>()!;
                entry.Show(button.panelPartInfo, info);
                entry.AddAdditionalListener(_ =>
                {
                    menu.Live()?.ExitPopup();
                    before.Live()?.ExitPopup();
                });
            }
        }, closeAllPopup: false);
        return menu;
    }
}
