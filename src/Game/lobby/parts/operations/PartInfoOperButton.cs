/// <summary>Does something with the part of a card.</summary>
public class PartInfoOperButton : OperButton
{
    private Color? _color;

    [System.Xml.Serialization.XmlIgnore] public PartInfoPanel panelPartInfo = null!;

    /// <summary>Of the button itself, while it can't be used.</summary>
    public Color colorDisabled = new(0.27f, 0.33f, 0.41f);

    protected override Component? card => panelPartInfo;

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo buttonInfo)
    {
        this.panelPartInfo = panelPartInfo;
        Show(buttonInfo, "PartOperButton");
        if (buttonInfo is PartInfoOperButtonInfoSell or PartInfoOperButtonInfoResolve && panelPartInfo.partData?.sub == PartSub.ModuleHero)
            textTitle.Live()?.text = VaelLocalization.GetUI("PartOperButton", buttonInfo.name + "Captain");
    }

    public override void ShowIcon(string key)
    {
        base.ShowIcon(key);
        var own = IconCacheManager.GetIcon("GUI/OperIcon/Part", key);
        if (own != null)
            imageIcon.Live()?.sprite = own;
    }

    public override void UpdateState()
    {
        base.UpdateState();
        var own = Get<Image>()!;
        var bright = _color ??= own.color;
        own.color = interactable ? bright : colorDisabled;

        // A sign that is dark on a bright button would be lost on this one.
        if (!interactable && textTitle.Live() is { } words)
            imageIcon.Live()?.color = words.color;
    }
}

/// <summary>All that can be done with the part of a card. What is rarely wanted lies behind a button "More".</summary>
public class PartInfoOperButtonList : EngineComponent
{
    public SceneObject prefabPartOperButton;

    /// <summary>For what most players want, such as "LevelUp".</summary>
    public SceneObject? prefabMainButton;

    public string mainOperation = "LevelUp";

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore = null)
    {
        transform.Clear();
        if (Offered(panelPartInfo.partData!, buttonInfosMore) is { Length: > 0 } more)
            Add(panelPartInfo, new PartInfoOperButtonInfoMore(more));
        foreach (var info in Offered(panelPartInfo.partData!, buttonInfos))
            Add(panelPartInfo, info);
    }

    private static OperButtonInfo[] Offered(DataPart part, OperButtonInfo[]? infos) => Array.FindAll(infos ?? [], info => info.IsOffered(part));

    private void Add(PartInfoPanel panel, OperButtonInfo info)
    {
        var template = info.name == mainOperation ? prefabMainButton.Live() ?? prefabPartOperButton : prefabPartOperButton;
        var button = template.Copy(transform);
        button.name = info.name;
        button.Get<PartInfoOperButton>()!.Show(panel, info);
    }
}
