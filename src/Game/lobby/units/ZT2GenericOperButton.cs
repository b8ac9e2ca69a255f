/// <summary>Does something with the unit of a card.</summary>
public class ZT2GenericOperButton : VaelNetButton
{
    [System.Xml.Serialization.XmlIgnore] public ZT2GenericInfoMainPanel panelInfo = null!;

    /// <summary>Lies below the price, where there is one.</summary>
    public Image? plate;

    private Color _words;

    public override void Awake()
    {
        base.Awake();
        _words = textTitle!.color;
    }

    public void Show(ZT2GenericInfoMainPanel panelInfo, OperButtonInfo buttonInfo)
    {
        this.panelInfo = panelInfo;
        textTitle.Live()?.text = VaelLocalization.GetUI("GenericOperButton", buttonInfo.name);
        textTips.Live()?.text = "";
        imageIcon.Live()?.sprite = IconCacheManager.GetIcon("GUI/OperIcon", buttonInfo.name);
        AddListenerAysncResult(buttonInfo.onClick + OnClickPostRefresh, buttonInfo.onClickAsyncResult, buttonInfo.onCheck, ZTUIUtils.ButtonClickError);
        isClickAsyncResult = false;
        (clickAudio, errorAudio) = (buttonInfo.audioClick, buttonInfo.audioError);
        UpdateState();
    }

    /// <summary>A word alone stands in the middle.</summary>
    public override void UpdateState()
    {
        base.UpdateState();
        var hasTips = textTips != null && textTips.text != "";
        plate.Live()?.enabled = hasTips;

        // All of it is dim when it can't be done, and can still be read.
        sceneObject.Need<CanvasGroup>().alpha = interactable ? 1 : 0.6f;
        textTitle!.color = _words;
        textTitle.Live()?.rect!.Fill(74, hasTips ? 10 : 2, 10, hasTips ? 56 : 14);
    }

    public virtual void OnClickPostRefresh(VaelButton button) => panelInfo.Live()?.sceneObject.Broadcast(nameof(MC_OperButtonClickRefresh));

    public void MC_OperButtonClickRefresh() => UpdateState();
}

/// <summary>All that can be done with the unit of a card; the first of the array stands last.</summary>
public class ZT2GenericOperButtonList : EngineComponent
{
    public SceneObject prefabOperButton;

    /// <summary>For what most players want.</summary>
    public SceneObject? prefabMainButton;

    public string mainOperation = "CustomUnitAllLevelUp";

    public void Show(ZT2GenericInfoMainPanel panelInfo, OperButtonInfo[]? buttonInfos)
    {
        transform.Clear();
        foreach (var info in (buttonInfos ?? []).Reverse())
        {
            var button = (info.name == mainOperation ? prefabMainButton.Live() ?? prefabOperButton : prefabOperButton).Copy(transform);
            button.name = info.name;
            button.Get<ZT2GenericOperButton>()!.Show(panelInfo, info);
        }

        sceneObject.isActive = buttonInfos is { Length: > 0 };
    }
}
