// Ships come out of their hiding place into the world behind a screen. Whoever shows one hides it again.
public partial class ZT2GenericSourceList
{
    private static readonly string _center = "Center";

    public virtual bool IsShownCustomUnit(int id, object? showCaller) =>
        GetCustomUnitSource(id) is { isShown: true } source && (showCaller is not null || source.showCaller is null);

    /// <param name="showZhanKaiAnim">It unfolds, after so many seconds.</param>
    public virtual void ShowCustomUnit(int id, Vector3 worldPosition, object? showCaller, bool showZhanKaiAnim, float zhanKaiAnimDelay = 0)
    {
        if (Unveil(GetCustomUnitSource(id), showCaller, showZhanKaiAnim, zhanKaiAnimDelay).Live() is { } ship)
            ship.transform.position = worldPosition - CenterOf(ship);
    }

    /// <summary>The ship goes below this node, in its middle, and takes its size.</summary>
    public virtual void ShowCustomUnit(int id, Transform nodeShow, object? showCaller, bool showZhanKaiAnim, float zhanKaiAnimDelay = 0) =>
        Show(GetCustomUnitSource(id), nodeShow, showCaller, showZhanKaiAnim, zhanKaiAnimDelay);

    public virtual void HideCustomUnit(int id, object? showCaller)
    {
        if (showCaller is not null && GetCustomUnitSource(id) is { isShown: true } source && Caller.IsSame(source.showCaller, showCaller))
            Hide(source);
    }

    /// <summary>All others hide.</summary>
    public virtual CustomUnit? ShowCustomUnitExclusive(int id, Vector3 worldPosition, bool showZhanKaiAnim, float zhanKaiAnimDelay = 0)
    {
        HideAllBut(id);
        ShowCustomUnit(id, worldPosition, null, showZhanKaiAnim, zhanKaiAnimDelay);
        return GetCustomUnitSource(id)?.unit as CustomUnit;
    }

    /// <inheritdoc cref="ShowCustomUnitExclusive(int, Vector3, bool, float)"/>
    public virtual CustomUnit? ShowCustomUnitExclusive(int id, Transform? nodeShow, bool showZhanKaiAnim, float zhanKaiAnimDelay = 0)
    {
        HideAllBut(id);
        if (nodeShow != null)
            ShowCustomUnit(id, nodeShow, null, showZhanKaiAnim, zhanKaiAnimDelay);
        return GetCustomUnitSource(id)?.unit as CustomUnit;
    }

    public virtual void HideAllUnit() => HideAllBut(0);

    // Nothing of a ship depends on these yet.
    public virtual void ShowCustomUnitOnSlotLayerChange(int unitId, SlotLayer slotLayer) { }
    public virtual void ShowAllUnit(Dictionary<int, ZTFleetViewRRTCamera> customUnitShowCameraDict) { }

    /// <summary>Also for ships of the enemy.</summary>
    internal static void Show(ZT2GenericSource? source, Transform node, object? caller, bool unfolds = false, float delay = 0)
    {
        if (Unveil(source, caller, unfolds, delay).Live() is not { } ship)
            return;
        ship.transform.SetParent(node, keepWorld: false);
        ship.transform.localPosition = -CenterOf(ship).Flat().WithDepth(0);
        ship.transform.localAngle = 0;
    }

    internal static void Hide(ZT2GenericSource source)
    {
        source.isShown = false;
        source.showCaller = null;
        if (!source.isUnitCreated || source.unit is not AssembleUnit ship)
            return;
        ship.transform.SetParent(ZT2GenericSourceExhibitNode.nodeExhibit, keepWorld: false);
        ship.transform.localPosition = Vector3.Zero;
        ship.UnitHideFlag_Hide();
    }

    private static AssembleUnit? Unveil(ZT2GenericSource? source, object? caller, bool unfolds, float delay)
    {
        if (source?.unit is not AssembleUnit { isError: false } ship)
            return null;
        if (!source.isShown)
        {
            ship.flameCtrl.Idle(FlameCtrl.MAIN);
            ship.UnitHideFlag_Show(unfolds, delay);
        }

        source.isShown = true;
        source.showCaller = caller;
        return ship;
    }

    private static Vector3 CenterOf(AssembleUnit ship) => ship.rootPart!.transform.Find(_center)?.localPosition ?? Vector3.Zero;

    private void HideAllBut(int id)
    {
        foreach (var source in customUnits)
            if (source.id != id && source.isUnitCreated)
                Hide(source);
    }
}
