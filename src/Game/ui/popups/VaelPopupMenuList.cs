/// <summary>The entries of a popup menu: buttons, or anything that a template describes.</summary>
public class VaelPopupMenuList : EngineComponent
{
    /// <summary>Holds the entries: the content of a scroll view here, or the list itself, if a template names nothing else.</summary>
    public SceneObject? viewContent;

    /// <summary>Entries are used again instead of being made each time.</summary>
    public bool usePool;

    [System.Xml.Serialization.XmlIgnore] public VaelPopupMenu? menu;

    public List<VaelPopupMenuItem> items { get; } = [];

    private Transform content => viewContent!.transform;

    public void Init(VaelPopupMenu menu) => this.menu = menu;

    public override void Awake()
    {
        if (viewContent == null)
            viewContent = Get<ScrollView>() is { } view ? view.content.sceneObject : sceneObject;
        if (usePool)
            VaelObjectPool.Init();

        // What the template shows is only there to be looked at while drawing it.
        while (content.childCount > 0)
            content.Child(0).sceneObject.DestroyImmediate();
    }

    public void Clear()
    {
        items.Clear();
        for (var i = content.childCount - 1; i >= 0; i--)
        {
            var entry = content.Child(i).sceneObject;
            if (usePool)
                VaelObjectPool.Free(entry);
            else
                entry.DestroyImmediate();
        }
    }

    public SceneObject AddItem(SceneObject prefab, string name, string remark = "", object? data = null)
    {
        var entry = usePool ? VaelObjectPool.Get(prefab)! : prefab.Copy(content);
        entry.transform.SetParent(content, keepWorld: false);
        entry.transform.localScale = Vector3.One;
        entry.name = prefab.name;
        if (entry.Get<VaelPopupMenuItem>() is { } item)
        {
            item.itemName = name;
            item.remark = remark;
            item.data = data;
            item.list = this;
            if (item is VaelPopupMenuButton button)
                button.interactable = true; // it may have been used before
            items.Add(item);
        }

        return entry;
    }

    /// <summary>Adds the menu's usual button; null if its template holds none.</summary>
    public VaelPopupMenuButton? AddButton(string name, string remark = "", object? data = null)
    {
        var template = menu.Live()?.templateDefaultButton;
        return template == null || template.Get<VaelPopupMenuButton>() is null ? null : AddItem(template, name, remark, data).Get<VaelPopupMenuButton>();
    }

    public void Remove(VaelPopupMenuItem item)
    {
        items.Remove(item);
        if (usePool)
            VaelObjectPool.Free(item.sceneObject);
        else
            item.sceneObject.DestroyImmediate();
    }

    /// <summary>Scripts may call it; entries are switched by themselves.</summary>
    public void SetInteractable(string name, bool interactable) { }

    public void ForEachWithViewContent(Action<SceneObject> act)
    {
        foreach (var entry in content.GetChildren().ToArray())
            act(entry.sceneObject);
    }
}
