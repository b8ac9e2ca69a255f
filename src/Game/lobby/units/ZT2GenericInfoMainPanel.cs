/// <summary>The card of a unit. Whatever lies on it hears MC_Show with the unit and writes what it is there for.</summary>
public class ZT2GenericInfoMainPanel : EngineComponent
{
    public ZT2GenericOperButtonList? buttonList;

    /// <summary>For cards with two sides.</summary>
    public ZT2GenericInfoShowModeBar? showModeBar;

    public SceneObject? allPanel, inforPanel;

    [System.Xml.Serialization.XmlIgnore] public ZT2GenericSource source = ZT2GenericSource.EMPTY;

    public void Show(ZT2GenericSource source, OperButtonInfo[]? buttonInfos, OperButtonInfo[]? buttonInfosMore = null)
    {
        this.source = source;
        showModeBar.Live()?.Show(OnShowModeChanged);
        TurnOver();
        buttonList.Live()?.Show(this, buttonInfos, buttonInfosMore);
        Refresh();
        Layout.Rebuild(rect!);
    }

    /// <summary>Ships tell of themselves as they are built, anything else as it is stored.</summary>
    public void Refresh()
    {
        sceneObject.Broadcast("MC_Show", source);
        if (source.type != GenericType.SimpleUnit && source.unit is AssembleUnit { isError: false } ship)
            sceneObject.Broadcast("MC_Show", ship);
    }

    public void OnShowModeChanged()
    {
        TurnOver();

        // The other side has not heard of the unit yet.
        Refresh();
    }

    private void TurnOver()
    {
        if (showModeBar == null)
            return;
        allPanel.Live()?.isActive = showModeBar.mode == ZT2GenericInfoShowMode.All;
        inforPanel.Live()?.isActive = showModeBar.mode == ZT2GenericInfoShowMode.Infor;
    }
}
