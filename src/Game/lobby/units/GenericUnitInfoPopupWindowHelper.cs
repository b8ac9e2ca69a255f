/// <summary>Opens the card of a unit beside what was touched, one at a time.</summary>
public static class GenericUnitInfoPopupWindowHelper
{
    private const string Craft = "PopupUnitInfoWindow", OwnShip = "PopupCustomUnitInfoWindow", OtherShip = "PopupPVPCustomUnitInfoWindow";
    private const string EnemyCraft = "PopupComputerUnitInfoWindow", EnemyShip = "PopupComputerPrefabUnitInfoWindow", OtherCraft = "PopupPVPUnitInfoWindow";
    private const string Pilots = "PopupDriverListView";

    private static readonly string[] _all = [Craft, OwnShip, OtherShip, EnemyCraft, EnemyShip, OtherCraft];

    /// <param name="upper">Hangs below the point; otherwise it stands on it.</param>
    /// <param name="onWindowChange">Gets (true, true) when the player goes from the card to another page.</param>
    /// <param name="onUnitModified">The unit has another level.</param>
    /// <param name="popupWindowSytleName">Cards in another look: their templates end with "-" and this.</param>
    public static void ShowPopupWindow(ZT2GenericSource? source, Vector2 screenPoint, bool upper, object? callerId = null,
        Action<bool, bool>? onWindowChange = null, Action? onUnitModified = null, string popupWindowSytleName = "")
    {
        var style = popupWindowSytleName == "" ? "" : "-" + popupWindowSytleName;
        if (source is null or { isEmpty: true } || Array.Exists(_all, window => VaelModalDialogManager.IsWindowInShown(window + style)))
            return;

        // Of a ship that is gone, or can't be built, the card has nothing to tell but what it told last.
        if (source.unit.Live() is null or AssembleUnit { isError: true }
            || VaelModalDialogManager.ShowWindow(WindowOf(source) + style).Live() is not VaelModalDialogPopup popup)
            return;
        popup.SetId(callerId);
        popup.Show(screenPoint, upper);
        popup.GetBelow<ZT2GenericInfoMainPanel>()!.Show(source, OperationsOf(source, onUnitModified, Leave), MoreOf(source, onUnitModified, Leave));

        void Leave() => onWindowChange?.Invoke(true, true);
    }

    /// <summary>Hides every such card.</summary>
    public static void Hide() => VaelModalDialogManager.instance.Live()?.ExitAllPopup();

    /// <summary>Who flies this kind of craft, beside what was touched.</summary>
    internal static void ShowPilots(ZT2GenericSource craft, RectTransform touched)
    {
        if (VaelModalDialogManager.IsWindowInShown(Pilots) || VaelModalDialogManager.ShowWindow(Pilots).Live() is not VaelModalDialogPopup popup)
            return;
        popup.Show(VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, touched), upper);
        popup.GetBelow<GenericUnitDriverListView>()!.Init(craft);
    }

    private static string WindowOf(ZT2GenericSource source) => (source.type, source.player.playerType) switch
    {
        (GenericType.PrefabUnit, _) => EnemyShip,
        (GenericType.CustomUnit, PlayerType.MainUser) => OwnShip,
        (GenericType.CustomUnit, _) => OtherShip,
        (_, PlayerType.MainUser) => Craft,
        (_, PlayerType.Computer) => EnemyCraft,
        _ => OtherCraft,
    };

    /// <summary>What can be done with a unit; cards show the last one first.</summary>
    private static OperButtonInfo[] OperationsOf(ZT2GenericSource source, Action? onModified, Action onLeave) => (source.type, source.player.playerType) switch
    {
        (GenericType.CustomUnit, PlayerType.MainUser) =>
        [
            new PartInfoOperButtonInfoUpgradeAll(button => Changed(button, onModified)),
            Way("CustomUnitEdit", "UnitEditor", "", source.id, onLeave),
        ],
        // Players build some kinds as they are, without learning anything of them.
        (GenericType.SimpleUnit, _) when source.genericUnitData is null => [],
        (GenericType.SimpleUnit, PlayerType.MainUser) when !source.genericUnitData.isUnlock => [Way("CraftPlans", "Craft", source.name, null, onLeave)],
        (GenericType.SimpleUnit, PlayerType.MainUser) =>
        [
            new ZT2GenericOperButtonInfoLevelUp(1, button => Changed(button, onModified)),
            new ZT2GenericOperButtonInfoLevelUp(10, button => Changed(button, onModified)),
            Way("DriverUp", "Craft", source.name, null, onLeave, ConfigDriver.OpensAt(0)),
        ],
        (_, PlayerType.Computer) => [],
        (GenericType.CustomUnit, _) => [Way("CustomUnitView", "UnitView", "", new object[] { source.player, source.id }, onLeave)],
        (GenericType.SimpleUnit, _) => [new() { name = "DriverView", onClick = button => ShowPilots(source, button.rect!) }],
        _ => [],
    };

    /// <summary>What players seldom do with a unit.</summary>
    private static OperButtonInfo[] MoreOf(ZT2GenericSource source, Action? onModified, Action onLeave) =>
        (source.type, source.player.playerType) is not (GenericType.CustomUnit, PlayerType.MainUser) ? [] :
        [
            new()
            {
                name = "MainFrameInfoShow",
                onClick = button => PartInfoOperButtonInfoMainFrameInfoShow.ShowHull(Hull(source).dataPart!, button.rect!, _ => Changed(button, onModified)),
            },
            new()
            {
                name = "StarUp",
                onCheck = button => PartInfoOperButtonInfoStarUp.Check(button, Hull(source).dataPart!),
                onClick = button => MessageBoxPartStarUp.ShowWindow(Hull(source), () => Changed(button, onModified)),
            },
            CrewWindow.ButtonFor((CustomUnit)source.unit!, button => Changed(button, onModified)),
            Way("FleetEdit", "Fleet", "Main", 1, onLeave),
        ];

    private static Part Hull(ZT2GenericSource ship) => ((AssembleUnit)ship.unit!).rootPart!;

    private static void Changed(VaelButton button, Action? onModified)
    {
        var pressed = (ZT2GenericOperButton)button;
        pressed.panelInfo.Refresh();
        pressed.RefreshWindowAndSource(); // a star opens levels
        onModified?.Invoke();
    }

    /// <summary>Leads from the card to a page, for players of this level.</summary>
    private static OperButtonInfo Way(string name, string page, string label, object? data, Action onLeave, int level = 0) => new()
    {
        name = name,
        audioClick = ZTAudio.UIOpen,
        onCheck = button =>
        {
            button.errorMsg = VaelLocalization.GetScene("Msg", "GrowthQuestDisable");
            return ZTWorldData.playerBase.level >= level;
        },
        onClick = _ =>
        {
            VaelModalDialogManager.ExitAllWindow();
            LobbyPageManager.instance.Live()?.Show(page, label, data);
            onLeave();
        },
    };
}
