using System.Xml.Serialization;

/// <summary>A list that opens beside an entry of another list, so that menus can lead on to further menus.</summary>
public class PopupMenu : EngineComponent
{
    /// <summary>Seconds for the mouse to cross from the entry to its menu.</summary>
    private const float Patience = 0.25f;

    /// <summary>How long the pointer has been neither over the entry nor over a menu behind it; null while nobody asks.</summary>
    private float? _awayFor;

    public string menuName { get; private set; } = "";

    /// <summary>The first one of the tree.</summary>
    [XmlIgnore] public PopupMenu rootMenu { get; private set; } = null!;

    /// <summary>The entry that opens it; null for the first one.</summary>
    public ListViewItem? creator { get; private set; }

    /// <summary>All menus of the tree.</summary>
    public List<PopupMenu> menus { get; private set; } = [];

    public bool shown => sceneObject.isActive;

    /// <param name="uiNode">Holds the first menu of a tree.</param>
    /// <param name="root">The first menu; null makes this one the first.</param>
    public static PopupMenu Create(string name, float width, SceneObject uiNode, PopupMenu? root, ListViewItem? creator)
    {
        var template = VaelResourceLoad.LoadAsset<SceneObject>("GUI/Prefab/PopupMenu")!;
        var made = template.Copy(creator == null ? uiNode.transform : creator.transform);
        made.name = $"{template.name}_{name}";
        made.rect!.size = made.rect.size with { X = width };
        var menu = made.Get<PopupMenu>()!;
        menu.menuName = name;
        menu.creator = creator;
        menu.rootMenu = root == null ? menu : root;
        menu.menus = menu.rootMenu.menus;
        menu.menus.Add(menu);
        made.isActive = false;
        return menu;
    }

    /// <summary>Takes the place of the menu that another entry of the same list has opened.</summary>
    public void Show()
    {
        var list = creator.Live()?.listView;
        if (list != null)
        {
            foreach (var other in list.items)
                if (other != creator)
                    other.popupMenu.Live()?.Hide(true);
            PlaceBeside(list, creator!.rect!);
        }

        sceneObject.isActive = true;
        Layout.Rebuild(transform);
        KeepAboveLowerEdge();
    }

    /// <summary>Opens it at a point of the screen.</summary>
    public void Show(Vector2 screenPosition)
    {
        Show();
        var space = (RectTransform)transform.parent!;
        rect!.anchorMin = rect.anchorMax = Vector2.Zero;
        rect.anchoredPosition = space.FromScreen(screenPosition) - space.rectangle.min;
        KeepAboveLowerEdge();
    }

    /// <param name="selfOnly">This one and those that it has opened; else all menus of the tree.</param>
    public void Hide(bool selfOnly)
    {
        if (!selfOnly)
        {
            foreach (var menu in menus.ToArray())
                if (menu != null)
                    menu.Hide(true);
            return;
        }

        sceneObject.isActive = false;
        foreach (var item in Get<ListView>()!.items)
        {
            item.popupMenu.Live()?.Hide(true);
            if (item.Get<StdButton>() is { } button)
                button.interactable = true;
        }
    }

    /// <summary>Closes it soon, unless the pointer goes on to the menu.</summary>
    public void TryHideWhenMouseLeaveCreator() => _awayFor = 0;

    public override void Update()
    {
        if (_awayFor is not { } away)
            return;
        _awayFor = IsPointerOver() ? 0 : away + EngineTime.unscaledDeltaTime;
        if (_awayFor > Patience)
            Hide(true);
    }

    /// <summary>Entries may be added while it is open.</summary>
    public override void LateUpdate() => KeepAboveLowerEdge();

    public override void OnDisable() => _awayFor = null;

    /// <summary>To the right of the list, or to its left where the screen ends.</summary>
    private void PlaceBeside(ListView list, RectTransform entry)
    {
        var (width, right) = (rect!.size.X, list.rect!.size.X);
        var padding = list.viewContent.Get<VerticalLayout>()?.padding ?? default;
        var left = -width - 2 * padding.X;
        var from = entry.FromScreen(Vector2.Zero).X - entry.rectangle.min.X;
        var to = entry.FromScreen(Screen.size).X - entry.rectangle.min.X;
        rect.anchoredPosition = new Vector2(right + width > to && left >= from ? left : right, entry.size.Y + padding.Y);
    }

    private void KeepAboveLowerEdge()
    {
        var place = transform.localPosition;
        var missing = transform.parent!.FromScreen(Vector2.Zero).Y - place.Y - rect!.rectangle.min.Y;
        if (missing > 0)
            transform.localPosition = place with { Y = place.Y + missing };
    }

    private bool IsPointerOver()
    {
        // Menus are children of the entries that open them.
        for (var at = PointerTargets.First(Input.mousePosition)?.sceneObject.transform; at != null; at = at.parent)
            if (at == creator.Live()?.transform)
                return true;
        return false;
    }
}
