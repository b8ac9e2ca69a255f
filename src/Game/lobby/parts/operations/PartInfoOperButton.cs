/// <summary>Does something with the part of a card.</summary>
public class PartInfoOperButton : OperButton
{
    private Color? _color;

    [System.Xml.Serialization.XmlIgnore] public PartInfoPanel panelPartInfo = null!;

    /// <summary>Of the button itself, while it can't be used.</summary>
    public Color colorDisabled = new(0.27f, 0.33f, 0.41f);

    protected override string words => "PartOperButton";
    protected override bool refreshesAtOnce => true;

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo buttonInfo) => Show(panelPartInfo.sceneObject, null, buttonInfo, panelPartInfo);

    /// <param name="data1">The card.</param>
    public override void Show(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo buttonInfo,
        object? data1 = null, object? data2 = null, object? data3 = null)
    {
        panelPartInfo = (PartInfoPanel)data1!;
        base.Show(parentWindow, srcObject, buttonInfo, data1, data2, data3);
        if (buttonInfo.name is "Sell" or "Resolve" && panelPartInfo.partData?.sub == PartSub.ModuleHero)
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
        if (Get<Image>() is { } own)
        {
            var bright = _color ??= own.color;
            own.color = interactable ? bright : colorDisabled;
        }

        // A sign that is dark on a bright button would be lost on this one.
        if (!interactable && textTitle.Live() is { } words)
            imageIcon.Live()?.color = words.color;
    }
}

/// <summary>All that can be done with the part of a card.</summary>
public class PartInfoOperButtonList : OperButtonList
{
    public SceneObject prefabPartOperButton;

    /// <summary>Those of the template.</summary>
    private int? _columns;

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore = null)
    {
        prefabOperButton = prefabPartOperButton;
        var (card, infos) = (panelPartInfo.sceneObject, Offered(buttonInfos));
        if (Offered(buttonInfosMore) is { Length: > 0 } more)
            ShowAddMore(card, null, infos, more, panelPartInfo);
        else
            Show(card, null, infos, panelPartInfo);

        // One more than a row holds would be alone in the next: of three columns, four stand two by two.
        if (Get<GridLayout>() is { } grid)
        {
            var (most, width) = (_columns ??= grid.columns, grid.columns * (grid.cellSize.X + grid.spacing.X));
            grid.columns = transform.childCount == most + 1 ? most / 2 + 1 : most;
            grid.cellSize = new(width / grid.columns - grid.spacing.X, grid.cellSize.Y);
        }

        OperButtonInfo[] Offered(OperButtonInfo[]? all) => Array.FindAll(all ?? [], info => info.IsOffered(panelPartInfo.partData!));
    }

    protected override OperButtonInfo More(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] buttonInfos,
        object? data1, object? data2, object? data3) => new PartInfoOperButtonInfoMore(buttonInfos);
}
