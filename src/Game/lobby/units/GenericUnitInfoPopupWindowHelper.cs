/// <summary>Opens the card of a unit beside what was touched, one at a time.</summary>
public static class GenericUnitInfoPopupWindowHelper
{
    private const string Craft = "PopupUnitInfoWindow", OwnShip = "PopupCustomUnitInfoWindow", OtherShip = "PopupPVPCustomUnitInfoWindow";
    private const string EnemyCraft = "PopupComputerUnitInfoWindow", EnemyShip = "PopupComputerPrefabUnitInfoWindow", OtherCraft = "PopupPVPUnitInfoWindow";

    private static readonly string[] _all = [Craft, OwnShip, OtherShip, EnemyCraft, EnemyShip, OtherCraft];

    /// <param name="upper">Hangs below the point; otherwise it stands on it.</param>
    /// <param name="onWindowChange">Gets whether the card is open, and whether something on it was changed.</param>
    /// <param name="onUnitModified">The unit has another level.</param>
    /// <param name="popupWindowSytleName">Another window than that of its kind.</param>
    public static void ShowPopupWindow(ZT2GenericSource source, Vector2 screenPoint, bool upper, object? callerId = null,
        Action<bool, bool>? onWindowChange = null, Action? onUnitModified = null, string popupWindowSytleName = "")
    {
        if (Array.Exists(_all, VaelModalDialogManager.IsWindowInShown))
            return;
        var window = popupWindowSytleName != "" ? popupWindowSytleName : WindowOf(source);
        if (VaelModalDialogManager.ShowWindow(window).Live() is not VaelModalDialogPopup popup)
            return;
        popup.SetId(callerId);
        popup.SetExitCallback(_ => onWindowChange?.Invoke(false, false));
        popup.Show(screenPoint, upper);
        popup.GetBelow<ZT2GenericInfoMainPanel>()!.Show(source, OperationsOf(source, onUnitModified));
        onWindowChange?.Invoke(true, false);
    }

    /// <summary>Hides every such card.</summary>
    public static void Hide() => VaelModalDialogManager.instance.Live()?.ExitAllPopup();

    private static string WindowOf(ZT2GenericSource source) => (source.type, source.player.playerType) switch
    {
        (GenericType.PrefabUnit, _) => EnemyShip,
        (GenericType.CustomUnit, PlayerType.MainUser) => OwnShip,
        (GenericType.CustomUnit, _) => OtherShip,
        (_, PlayerType.MainUser) => Craft,
        (_, PlayerType.Computer) => EnemyCraft,
        _ => OtherCraft,
    };

    private static OperButtonInfo[] OperationsOf(ZT2GenericSource source, Action? onModified) => source switch
    {
        { player.playerType: not PlayerType.MainUser } => [],
        { type: GenericType.CustomUnit } =>
        [
            new PartInfoOperButtonInfoUpgradeAll(button => Changed(button, onModified)),
            new() { name = "CustomUnitEdit", audioClick = ZTAudio.UIOpen, onClick = _ => Edit(source.id) },
        ],
        _ => [new ZT2GenericOperButtonInfoLevelUp(1, button => Changed(button, onModified)), new ZT2GenericOperButtonInfoLevelUp(10, button => Changed(button, onModified))],
    };

    private static void Changed(VaelButton button, Action? onModified)
    {
        ((ZT2GenericOperButton)button).panelInfo.Refresh();
        onModified?.Invoke();
    }

    private static void Edit(int ship)
    {
        VaelModalDialogManager.ExitAllWindow();
        LobbyPageManager.instance.Live()?.Show("UnitEditor", "", ship);
    }
}
