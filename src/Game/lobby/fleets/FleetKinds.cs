/// <summary>Has the list of the fleet editor show one kind of units.</summary>
public class ZTFleetUseEditorTypeButton : EngineComponent
{
    private Color _colorOrign;
    private bool _active;

    public GenericType itemType;
    public Image imageHighlight, imageIcon;

    public override void Awake()
    {
        _colorOrign = imageIcon.color;
        Get<Button>()!.onClick += OnClick;
    }

    public override void OnEnable()
    {
        ZTFleetUseEditorUIEvent.onItemTypeChange += OnItemTypeChange;
        OnItemTypeChange(ZTFleetUseEditorUIEvent.curItemType);
    }

    public override void OnDisable() => ZTFleetUseEditorUIEvent.onItemTypeChange -= OnItemTypeChange;

    private void OnItemTypeChange(GenericType kind)
    {
        _active = kind == itemType;
        imageHighlight.enabled = _active;
        imageIcon.color = _active ? _colorOrign : _colorOrign * 0.5f;
    }

    private void OnClick()
    {
        if (ZTFleetUseEditorUIEvent.inDragging)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        if (!_active)
            ZTFleetUseEditorUIEvent.ChangeItemType(itemType);
    }
}

/// <summary>What only craft need: they come in classes, and are built from blueprints.</summary>
public class FleetCraftTools : EngineComponent
{
    public SceneObject tools;

    public override void OnEnable()
    {
        // Classes that no craft has need no button.
        foreach (var button in tools.GetAllBelow<FleetFilterButton>(inactive: true))
            button.sceneObject.isActive = WorldData.units.allUnitArray.Any(craft => FleetFilterButton.IsOf(button.filter, craft.name));
        ZTFleetUseEditorUIEvent.onItemTypeChange += Show;
        Show(ZTFleetUseEditorUIEvent.curItemType);
    }

    public override void OnDisable() => ZTFleetUseEditorUIEvent.onItemTypeChange -= Show;

    private void Show(GenericType kind) => tools.isActive = kind != GenericType.CustomUnit;
}

/// <summary>Narrows the list to one class; a second touch shows all again.</summary>
public class FleetFilterButton : EngineComponent
{
    public FleetUnitFilter filter;
    public Image imageHighlight;

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ZTFleetUseEditorUIEvent.ChangeUnitFilter(ZTFleetUseEditorUIEvent.curUnitFilter == filter ? FleetUnitFilter.None : filter);
    };

    public override void OnEnable()
    {
        ZTFleetUseEditorUIEvent.onUnitFilterChange += Show;
        Show(ZTFleetUseEditorUIEvent.curUnitFilter);
    }

    public override void OnDisable() => ZTFleetUseEditorUIEvent.onUnitFilterChange -= Show;

    public static bool IsOf(FleetUnitFilter filter, string craft) =>
        filter == FleetUnitFilter.None || $"{SimpleUnitDefine.GetDefenceType(craft)}" == $"{filter}";

    private void Show(FleetUnitFilter chosen) => imageHighlight.enabled = chosen == filter;
}

/// <summary>Whether craft tell their levels or their blueprints.</summary>
public class ZTFleetUseEditorLvl2BpSwitchButton : EngineComponent
{
    public Image imageIcon;
    public Sprite spriteBlueprint, spriteLevel;
    public Text textContent;

    public override void Awake() => Get<Button>()!.onClick += () =>
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ZTOption.fleetShowLevelOrBlueprint.Set(!ZTOption.fleetShowLevelOrBlueprint);
        Show();
    };

    public override void OnEnable() => Show();

    private void Show()
    {
        bool isLevel = ZTOption.fleetShowLevelOrBlueprint;
        imageIcon.sprite = isLevel ? spriteLevel : spriteBlueprint;
        textContent.text = VaelLocalization.GetUI(isLevel ? "ShowLevel" : "ShowBlueprint");
    }
}

/// <summary>The level of a unit, or how many blueprints of it there are, as the player chose.</summary>
public class ZT2GenericInfo_LevelOrBpText : EngineComponent
{
    private static readonly Color _blueprints = VaelColor.HexStrToColor("49CEFFFF");

    private bool _isLevel;
    private ZT2GenericSource? _source;

    public void MC_Show(ZT2GenericSource? source)
    {
        _source = source;
        Write();
    }

    public override void Update()
    {
        if (_isLevel != ZTOption.fleetShowLevelOrBlueprint)
            Write();
    }

    private void Write()
    {
        _isLevel = ZTOption.fleetShowLevelOrBlueprint;
        Get<Text>()!.text = _source is null or { isEmpty: true } ? ""
            : _source.genericUnitData is not { } craft || (_isLevel && craft.isUnlock) ? VaelLocalization.FormatUI("Lobby", "Level", _source.levelBase)
            : TextUtils.TextColor(craft.isUnlock ? $"{craft.blueprint}" : $"{craft.blueprint} / {craft.research?.unlockCount}", _blueprints);
    }
}
