/// <summary>A menu beside what was touched. The caller fills its list each time it opens.</summary>
public class VaelPopupMenu : VaelModalDialogPopup
{
    public string templatePath = "GUI/PopupMenu";
    public string itemListTemplateName = "PopupMenuItemList";
    public string buttonTemplateName = "PopupMenuDefaultButton";
    public SceneObject? templateItemList;
    public SceneObject? templateDefaultButton;

    /// <summary>Made from the template if the dialog brings none.</summary>
    public VaelPopupMenuList? rootList;

    /// <summary>Whether closing the menu closes the popups below it too.</summary>
    public bool closeAllPopup { get; set; }

    public static VaelPopupMenu? ShowPopupMenu(Vector2 screenPoint, Action<VaelPopupMenuList> onCreateMenu, bool closeAllPopup = true)
    {
        if (VaelModalDialogManager.ShowWindow("MessageBoxPopupMenu").Live() is not VaelPopupMenu menu)
            return null;
        if (menu.rootList == null)
        {
            menu.ExitForce();
            return null;
        }

        menu.closeAllPopup = closeAllPopup;
        menu.rootList.Clear();
        try
        {
            onCreateMenu(menu.rootList);
        }
        catch
        {
            // Nobody could touch away a menu without a place, and the game would stand still.
            menu.ExitForce();
            throw;
        }

        menu.Show(screenPoint, VaelPopupWindowHelper.IsUpperOrLower(screenPoint));
        return menu;
    }

    public static void HideAllPopup() => VaelModalDialogManager.instance.Live()?.ExitAllPopup();

    public override bool ExitPopup() => closeAllPopup ? base.ExitPopup() : Exit();

    public override void Awake()
    {
        base.Awake();
        templateItemList = Need(templateItemList, itemListTemplateName);
        if (templateItemList == null)
        {
            VaelLog.MError("VaelPopupMenu", "prefabItemList == null");
            return;
        }

        if (rootList == null)
        {
            rootList = templateItemList.Copy(transform).Get<VaelPopupMenuList>()!;
            rootList.transform.localPosition = Vector3.Zero;
        }

        rootList.menu = this;
        templateDefaultButton = Need(templateDefaultButton, buttonTemplateName);
        mainPanel = rootList.sceneObject;
    }

    private SceneObject? Need(SceneObject? given, string name) => given == null ? VaelResourceLoad.LoadAsset<SceneObject>($"{templatePath}/{name}") : given;
}
