using System.Xml.Serialization;

/// <summary>An entry of a list: it does something when it is chosen.</summary>
public class ListViewItem : EngineComponent
{
    public delegate void Callback(ListViewItem item, object? data);

    [XmlIgnore] public ListView? listView;

    /// <summary>Given to the callback.</summary>
    [XmlIgnore] public object? data;

    [XmlIgnore] public Callback? callback;

    /// <summary>By this the caller tells its entries apart.</summary>
    public string typeRemark = "";

    /// <summary>The menu that this entry opens.</summary>
    [XmlIgnore] public PopupMenu? popupMenu;

    public bool popup => popupMenu != null;

    /// <param name="clickOrDrag">Off: chosen as soon as it is pressed, so that it can be dragged away.</param>
    public void Init(string typeRemark, object? data, bool clickOrDrag, Callback? callback)
    {
        ForgetLastUse();
        this.typeRemark = typeRemark;
        this.data = data;
        this.callback = callback;
        if (Get<StdButton>() is not { } button)
            return;
        if (clickOrDrag)
            button.onClick += OnAction;
        else
            button.onPress += OnActionPress;
    }

    /// <summary>Lets the entry open a menu beside it.</summary>
    /// <param name="rootMenu">The menu in which this entry stands; null for a list that is no menu.</param>
    /// <param name="clickOrEnter">Off: opens as soon as the pointer is over the entry.</param>
    public PopupMenu InitPopup(string popupName, float width, SceneObject uiNode, PopupMenu? rootMenu, bool clickOrEnter)
    {
        ForgetLastUse();
        typeRemark = popupName;
        data = null;
        popupMenu = PopupMenu.Create(popupName, width, uiNode, rootMenu, this);
        MarkMenu(true);
        if (Get<StdButton>() is not { } button)
            return popupMenu;
        if (clickOrEnter)
        {
            button.onClick += OnActionPopup;
        }
        else
        {
            button.onEnter += OnActionPopup;
            button.onLeave += OnActionPopupCannel;
        }

        return popupMenu;
    }

    public void OnAction()
    {
        callback?.Invoke(this, data);
        var menu = listView.Live()?.Get<PopupMenu>();
        if (menu != null)
            menu.Hide(false);
    }

    public void OnActionPress(bool press)
    {
        if (press)
            OnAction();
    }

    public void OnActionPopup() => popupMenu!.Show();

    public void OnActionPopupCannel() => popupMenu!.TryHideWhenMouseLeaveCreator();

    /// <summary>An entry that is used again must not answer twice, nor open its old menu.</summary>
    private void ForgetLastUse()
    {
        if (popupMenu != null)
        {
            popupMenu.menus.Remove(popupMenu);
            popupMenu.sceneObject.Destroy();
            popupMenu = null;
            MarkMenu(false);
        }

        if (Get<StdButton>() is not { } button)
            return;
        button.onClick -= OnAction;
        button.onPress -= OnActionPress;
        button.onClick -= OnActionPopup;
        button.onEnter -= OnActionPopup;
        button.onLeave -= OnActionPopupCannel;
    }

    private void MarkMenu(bool isThere)
    {
        if (transform.Find("More") is { } mark)
            mark.sceneObject.isActive = isThere;
    }
}
