/// <summary>Entries that are all copies of one template, below each other or in a grid. It scrolls when its object has a scroll view.</summary>
public class ListView : EngineComponent
{
    private static readonly Color _textColor = new(169 / 255f, 221 / 255f, 253 / 255f);

    /// <summary>The template of the entries.</summary>
    public SceneObject itemButtonType;

    /// <summary>Holds the entries. A list can be filled before it is first seen.</summary>
    public SceneObject viewContent => Get<ScrollView>() is { } view ? view.content.sceneObject : sceneObject;

    public bool gridLayout => viewContent.Get<GridLayout>() is not null;

    /// <summary>In the order in which they were made.</summary>
    public List<ListViewItem> items { get; } = [];

    private RectTransform content => viewContent.rect!;

    public SceneObject CreateItem() => Created(Added(itemButtonType.Copy(), itemButtonType.name));

    /// <summary>Adds an entry that was used before, if there is one.</summary>
    public SceneObject CreateItemWithPool()
    {
        VaelObjectPool.Init();
        return Created(Added(VaelObjectPool.Get(itemButtonType)!, itemButtonType.name));
    }

    /// <summary>Adds an entry with a name on it and leaves the list where it is scrolled to.</summary>
    public ListViewItem CreateItemButton(string itemName) => WithText(itemButtonType, ".", itemName, null);

    /// <summary>Adds an entry that is a plain text, whatever the list's own entries look like.</summary>
    public ListViewItem CreateTextButton(string itemName) =>
        WithText(VaelResourceLoad.LoadAsset<SceneObject>("GUI/Prefab/ItemTextButton")!, "_", itemName, _textColor);

    public void Remove(ListViewItem item)
    {
        items.Remove(item);
        item.sceneObject.DestroyImmediate();
        ResizeContent();
    }

    public void Clear() => Clear(item => item.Destroy());

    /// <summary>Keeps the objects for the next entries.</summary>
    public void ClearWithPool() => Clear(VaelObjectPool.Free);

    public void SetItemInteractable(string name, bool interactable) => Switch(i => i.name == name, interactable);

    public void SetItemInteractableByTypeRemark(string typeRemark, bool interactable) => Switch(i => i.typeRemark == typeRemark, interactable);

    /// <summary>Makes the content as large as its entries, and shows its top.</summary>
    /// <param name="item">Says how high one is; without it the first one does.</param>
    public void ResizeContent(SceneObject? item = null)
    {
        if (gridLayout)
            FitGrid();
        else
            FitColumn(item);
        if (Get<ScrollView>() is { } view)
            view.position = Vector2.One;
    }

    private SceneObject Created(ListViewItem item)
    {
        ResizeContent(item.sceneObject);
        return item.sceneObject;
    }

    private ListViewItem Added(SceneObject entry, string name)
    {
        entry.transform.SetParent(content, keepWorld: false);
        entry.transform.localScale = Vector3.One;
        entry.name = name;
        var item = entry.Need<ListViewItem>();
        item.listView = this;
        items.Add(item);
        return item;
    }

    private ListViewItem WithText(SceneObject template, string separator, string itemName, Color? color)
    {
        var item = Added(template.Copy(), template.name + separator + itemName);
        var text = item.transform.Find("Text")?.Get<Text>();
        if (text != null)
        {
            text.text = itemName;
            text.color = color ?? text.color;
        }

        FitColumn(item.sceneObject);
        return item;
    }

    private void Clear(Action<SceneObject> remove)
    {
        foreach (var item in items)
            remove(item.sceneObject);
        items.Clear();
        content.DetachChildren();
        ResizeContent();
    }

    private void Switch(Predicate<ListViewItem> isMeant, bool interactable)
    {
        foreach (var item in items)
            if (isMeant(item) && item.Get<StdButton>() is { } button)
                button.interactable = interactable;
    }

    private void FitColumn(SceneObject? item)
    {
        var height = item != null ? Layout.Preferred(item.transform, 1) : content.childCount > 0 ? Layout.Preferred(content.Child(0), 1) : 0;
        var (spacing, top) = viewContent.Get<VerticalLayout>() is { } column ? (column.spacing, column.padding.Y) : (0, 0);
        SetHeight((height + spacing) * content.childCount - spacing + top);
    }

    private void FitGrid() => SetHeight(viewContent.Get<GridLayout>()!.Preferred(1));

    private void SetHeight(float height) => content.size = content.size with { Y = height };
}
