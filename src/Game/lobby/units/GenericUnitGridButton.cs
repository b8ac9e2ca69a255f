/// <summary>A unit as a cell of a list: what lies on it hears MC_Show. A touch opens the unit's card.</summary>
public class GenericUnitGridButton : EngineComponent, IPointerClick
{
    private Action? _onUnitModified;
    private Action<bool, bool>? _onWindowChange;

    protected ZT2GenericSource? source { get; private set; }

    public bool isEmpty => source is null or { isEmpty: true };

    public void Show(ZT2GenericSource? source, Action? onUnitModified = null, Action<bool, bool>? onWindowChange = null)
    {
        if (source is not null)
        {
            _onUnitModified = onUnitModified;
            _onWindowChange = onWindowChange;
        }

        this.source = source ?? ZT2GenericSource.EMPTY;
        sceneObject.isActive = true;
        SetState();
    }

    public void ShowEmpty() => Show(null);

    public void Refresh()
    {
        SetState();
        _onUnitModified?.Invoke();
    }

    public void Hide()
    {
        ClearSource();
        sceneObject.isActive = false;
    }

    public void ClearSource() => source = null;

    /// <summary>For scripts; the scores of the enemy are always shown alike.</summary>
    public void SetEnableCompterScore(bool enable) { }

    public void OnPointerClick(PointerEvent? eventData = null)
    {
        if (isEmpty)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, rect!);
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(source!, point, upper, this, _onWindowChange, Refresh);
    }

    protected virtual void SetState()
    {
        if (source is not null)
            sceneObject.Broadcast("MC_Show", source);
    }
}

/// <summary>Where the units of the next cells stand.</summary>
public static class GenericUnitGridSourceShow
{
    public static ShipStage? worldObject { get; private set; }

    /// <param name="worldGO">Holds a stage.</param>
    public static void Setup(SceneObject? worldGO)
    {
        if (worldGO == null)
            VaelLog.Error("GenericUnitGridSourceShow.Setup with null worldGO");
        else
            worldObject = ShipStage.In(worldGO);
    }
}

/// <summary>The plate of a unit that stands in the world behind the page.</summary>
public class GenericUnitGridSourceShowButton : GenericUnitGridButton
{
    private ShipStage? _stage;

    /// <summary>On the stage; plates of a list take the place that they have there.</summary>
    public int place = -1;

    public Button? button;

    /// <summary>Seen only while there is a unit, or none.</summary>
    public SceneObject? infoPanel, emptyPanel;

    private int stagePlace => place < 0 ? transform.siblingIndex : place;

    public override void Awake() => button.Live()?.onClick += () => OnPointerClick();

    public override void OnDisable() => _stage.Live()?.Show(stagePlace, null);

    protected override void SetState()
    {
        infoPanel.Live()?.isActive = !isEmpty;
        emptyPanel.Live()?.isActive = isEmpty;
        base.SetState();
        if (_stage == null)
            _stage = GenericUnitGridSourceShow.worldObject;
        _stage.Live()?.Show(stagePlace, source);
    }
}
