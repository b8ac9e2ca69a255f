/// <summary>Does something with the unit of a card.</summary>
public class ZT2GenericOperButton : OperButton
{
    private Color _words;

    [System.Xml.Serialization.XmlIgnore] public ZT2GenericInfoMainPanel panelInfo = null!;

    protected override string words => "GenericOperButton";

    public override void Awake()
    {
        base.Awake();
        _words = textTitle.Live()?.color ?? _words;
    }

    public void Show(ZT2GenericInfoMainPanel panelInfo, OperButtonInfo buttonInfo) => Show(panelInfo.sceneObject, null, buttonInfo, panelInfo);

    /// <param name="data1">The card.</param>
    public override void Show(SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo buttonInfo,
        object? data1 = null, object? data2 = null, object? data3 = null)
    {
        panelInfo = (ZT2GenericInfoMainPanel)data1!;
        base.Show(parentWindow, srcObject, buttonInfo, data1, data2, data3);
    }

    /// <summary>All of it is dim when it can't be done, and can still be read.</summary>
    public override void UpdateState()
    {
        base.UpdateState();
        sceneObject.Need<CanvasGroup>().alpha = interactable ? 1 : 0.6f;
        textTitle.Live()?.color = _words;
    }
}

/// <summary>All that can be done with the unit of a card; the first of the array stands last.</summary>
public class ZT2GenericOperButtonList : OperButtonList
{
    public void Show(ZT2GenericInfoMainPanel panelInfo, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore = null)
    {
        OperButtonInfo[] infos = [.. (buttonInfos ?? []).AsEnumerable().Reverse()];
        if (buttonInfosMore is { Length: > 0 })
            ShowAddMore(panelInfo.sceneObject, null, infos, buttonInfosMore, panelInfo);
        else
            Show(panelInfo.sceneObject, null, infos, panelInfo);
        sceneObject.isActive = transform.childCount > 0;
    }
}
