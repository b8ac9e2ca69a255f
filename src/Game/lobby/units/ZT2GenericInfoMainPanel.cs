/// <summary>The card of a unit. Whatever lies on it hears MC_Show with the unit and writes what it is there for.</summary>
public class ZT2GenericInfoMainPanel : EngineComponent
{
    public ZT2GenericOperButtonList? buttonList;

    [System.Xml.Serialization.XmlIgnore] public ZT2GenericSource source = ZT2GenericSource.EMPTY;

    public void Show(ZT2GenericSource source, OperButtonInfo[]? buttonInfos)
    {
        this.source = source;
        buttonList.Live()?.Show(this, buttonInfos);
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
}
