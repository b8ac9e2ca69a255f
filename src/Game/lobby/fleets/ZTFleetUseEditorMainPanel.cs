/// <summary>The fleet editor: places on one side, free ships on the other. It has the fleet stored again and again while it changes.</summary>
public class ZTFleetUseEditorMainPanel : EngineComponent
{
    private const float Gap = 16;

    public CloseEventPanel? closeEventPanel;
    public WindowShow2? windowShow;
    public string fleetUseType = "Main";
    public bool autoFleetPush;
    public float autoFleetPushInterval = 1;

    /// <summary>Chooses among kinds of units. The list grows by it, and the lanes make room, when the player knows more than his first craft.</summary>
    public RectTransform kinds, list, lanes;

    private readonly VaelRepeatExecutor _reTimeRefresh = new(unscaledTime: true);

    public int fleetId { get; set; }
    public bool isShown => true;

    /// <param name="worldGO">Holds the places where the ships stand.</param>
    public void Setup(SceneObject? worldGO)
    {
        if (worldGO == null)
            VaelLog.Error("ZTFleetUseEditorMainPanel.Setup with null worldGO");
        else
            ZTFleetUseEditorUIEvent.Setup(ShipStage.In(worldGO));
    }

    public ZTFleetUseEditorMainPanel Init(int fleetId) => Init(fleetUseType, fleetId);

    public ZTFleetUseEditorMainPanel Init(string fleetUseType, int fleetId)
    {
        this.fleetUseType = fleetUseType;
        this.fleetId = fleetId;
        ShowKinds(WorldData.units.allUnitArray.Count(craft => craft.isUnlock || craft.blueprint > 0) > 1);
        ZTFleetUseEditorUIEvent.Init(fleetUseType, fleetId);
        ZTFleetUseEditorUIEvent.InitItemType(GenericType.CustomUnit);
        return this;
    }

    public ZTFleetUseEditorMainPanel OnClose(Action action)
    {
        closeEventPanel.Live()?.OnClose(action);
        return this;
    }

    public ZTFleetUseEditorMainPanel Show(float time = 0.25f)
    {
        if (windowShow != null)
            windowShow.Show(time);
        else
            sceneObject.isActive = true;
        return this;
    }

    public ZTFleetUseEditorMainPanel Hide(float time = 0.25f)
    {
        if (windowShow != null)
            windowShow.Hide(time);
        else
            sceneObject.isActive = false;
        return this;
    }

    public void Free()
    {
        ZT2GenericSourceList.own?.HideAllUnit();
        ZTFleetUseEditorUIEvent.Free();
    }

    /// <summary>With a second finger the way back can be pressed while a ship is dragged.</summary>
    public override void OnDisable() => ZTFleetUseEditorItemDragButton.CancelDrag();

    private void ShowKinds(bool isSeen)
    {
        if (kinds.sceneObject.isActive == isSeen)
            return;
        kinds.sceneObject.isActive = isSeen;
        var height = new Vector2(0, (kinds.size.Y + Gap) * (isSeen ? 1 : -1));
        list.sizeDelta += height;
        lanes.sizeDelta -= height;
        lanes.anchoredPosition += height / 2;
    }

    public override void Update()
    {
        if (autoFleetPush)
            _reTimeRefresh.Update(autoFleetPushInterval, 0, static () =>
            {
                if (GameClient.isLoginOK)
                    ZTFleetUseEditorUIEvent.FleetPush();
            });
    }
}
