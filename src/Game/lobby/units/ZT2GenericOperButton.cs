/// <summary>Does something with the unit of a card.</summary>
public class ZT2GenericOperButton : OperButton
{
    private Color _words;

    [System.Xml.Serialization.XmlIgnore] public ZT2GenericInfoMainPanel panelInfo = null!;

    protected override Component? card => panelInfo;

    public override void Awake()
    {
        base.Awake();
        _words = textTitle!.color;
    }

    public void Show(ZT2GenericInfoMainPanel panelInfo, OperButtonInfo buttonInfo)
    {
        this.panelInfo = panelInfo;
        Show(buttonInfo, "GenericOperButton");
    }

    /// <summary>All of it is dim when it can't be done, and can still be read.</summary>
    public override void UpdateState()
    {
        base.UpdateState();
        sceneObject.Need<CanvasGroup>().alpha = interactable ? 1 : 0.6f;
        textTitle.Live()?.color = _words; // none yet while the card is still out of sight
    }
}

/// <summary>All that can be done with the unit of a card; the first of the array stands last. What is rarely wanted lies behind a button "More".</summary>
public class ZT2GenericOperButtonList : EngineComponent
{
    public SceneObject prefabOperButton;

    /// <summary>For what most players want.</summary>
    public SceneObject? prefabMainButton;

    public string mainOperation = "CustomUnitAllLevelUp";

    public void Show(ZT2GenericInfoMainPanel panelInfo, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore = null)
    {
        transform.Clear();
        List<OperButtonInfo> infos = [.. buttonInfos ?? []];
        if (buttonInfosMore is { Length: > 0 })
            infos.Add(new OperButtonInfoMore(panelInfo, buttonInfosMore));
        foreach (var info in infos.AsEnumerable().Reverse())
        {
            var button = (info.name == mainOperation ? prefabMainButton.Live() ?? prefabOperButton : prefabOperButton).Copy(transform);
            button.name = info.name;
            button.Get<ZT2GenericOperButton>()!.Show(panelInfo, info);
        }

        sceneObject.isActive = infos.Count > 0;
    }
}
