/// <summary>Does something with the part of a card.</summary>
public class PartInfoOperButton : VaelNetButton
{
    private Color? _color;

    [System.Xml.Serialization.XmlIgnore] public PartInfoPanel panelPartInfo = null!;

    /// <summary>Lies below the price, where there is one.</summary>
    public Image? plate;

    /// <summary>Of the button itself, while it can't be used.</summary>
    public Color colorDisabled = new(0.27f, 0.33f, 0.41f);

    public void Show(PartInfoPanel panelPartInfo, OperButtonInfo buttonInfo)
    {
        this.panelPartInfo = panelPartInfo;
        ShowIcon(buttonInfo.name);
        textTitle.Live()?.text = VaelLocalization.GetUI("PartOperButton", buttonInfo.name);
        textTips.Live()?.text = "";
        AddListenerAysncResult(buttonInfo.onClick + OnClickPostRefresh, buttonInfo.onClickAsyncResult, buttonInfo.onCheck, ZTUIUtils.ButtonClickError);
        isClickAsyncResult = false;
        (clickAudio, errorAudio) = (buttonInfo.audioClick, buttonInfo.audioError);
        UpdateState();
    }

    public void ShowIcon(string key)
    {
        var own = IconCacheManager.GetIcon("GUI/OperIcon/Part", key);
        imageIcon.Live()?.sprite = own == null ? IconCacheManager.GetIcon("GUI/OperIcon", key) : own;
    }

    /// <summary>A word alone stands in the middle.</summary>
    public override void UpdateState()
    {
        base.UpdateState();
        var own = Get<Image>()!;
        own.color = interactable ? _color ??= own.color : colorDisabled;
        var hasTips = textTips != null && textTips.text != "";
        plate.Live()?.enabled = hasTips;
        if (hasTips)
            textTitle.Live()?.rect!.Fill(74, 10, 10, 56);
        else
            textTitle.Live()?.rect!.Fill(74, 2, 10, 14);
    }

    public virtual void OnClickPostRefresh(VaelButton button) => RefreshWindowAndSource();

    /// <summary>The card shows the part anew, and all its buttons ask whether they may be used.</summary>
    public void RefreshWindowAndSource() => panelPartInfo.Live()?.sceneObject.Broadcast(nameof(MC_OperButtonClickRefresh));

    public void MC_OperButtonClickRefresh() => UpdateState();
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
        if (buttonInfosMore is { Length: > 0 })
            Add(panelPartInfo, new PartInfoOperButtonInfoMore(panelPartInfo, buttonInfosMore));
        foreach (var info in buttonInfos ?? [])
            Add(panelPartInfo, info);
    }

    private void Add(PartInfoPanel panel, OperButtonInfo info)
    {
        var template = info.name == mainOperation ? prefabMainButton.Live() ?? prefabPartOperButton : prefabPartOperButton;
        var button = template.Copy(transform);
        button.name = info.name;
        button.Get<PartInfoOperButton>()!.Show(panel, info);
    }
}
