/// <summary>All ships of the player, the strongest first.</summary>
public class CustomUnitWarehouseView : VaelPageGridView
{
    public Text? textCapacity;

    private List<ZT2GenericSource> _ships = [];

    public override void OnEnable() => Show();

    /// <summary>From the first page on.</summary>
    public void Show()
    {
        Count();
        ShowView(_ships.Count);
    }

    /// <summary>There may be other ships now. Stays on its page.</summary>
    public void Reload()
    {
        Count();
        ReloadView(_ships.Count);
    }

    /// <summary>What one ship takes, the others can't have: all of them look again for what is possible.</summary>
    public override void OnItemShow(int index, SceneObject frame) => frame.Get<GenericUnitGridButton>()!.Show(_ships[index], RefreshView);

    private void Count()
    {
        _ships = [.. ZT2GenericSourceList.own?.strongestFirst ?? []];
        var most = ZTWorldData.totalCustomUnitCapacity;
        var count = _ships.Count > most ? TextUtils.ErrorText($"{_ships.Count}") : $"{_ships.Count}";
        textCapacity.Live()?.text = VaelLocalization.FormatUI("Lobby", "ShipCount", $"{count} / {most}");
    }
}

/// <summary>Marks ships that fly in a fleet, while one is put together those of other fleets; and craft that its ships launch.</summary>
public class FleetUseMark : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) => sign.isActive = source is { isEmpty: false } && source.type switch
    {
        GenericType.CustomUnit => ZTFleetUseEditorUIEvent.isValid
            ? ZTFleetUseEditorUIEvent.IsInOtherUse(source)
            : ZTWorldData.Call_ZTWorldData2_IsCustomUnitInUse(source.id),
        GenericType.SimpleUnit => ZTFleetUseEditorUIEvent.GetCustomUnits()
            .Any(id => ZT2GenericSourceList.own?.GetCustomUnitSource(id)?.unit is AssembleUnit ship && ShipCraft.IsLaunchedBy(ship, source.name)),
        _ => false,
    };
}
