/// <summary>All ships of the player, the strongest first.</summary>
public class CustomUnitWarehouseView : VaelPageGridView
{
    public Text? textCapacity;

    private List<ZT2GenericSource> _ships = [];

    public override void OnEnable()
    {
        _ships = [.. ZT2GenericSourceList.own?.strongestFirst ?? []];
        ShowView(_ships.Count);
        var most = ZTWorldData.totalCustomUnitCapacity;
        var count = _ships.Count > most ? TextUtils.ErrorText($"{_ships.Count}") : $"{_ships.Count}";
        textCapacity.Live()?.text = VaelLocalization.FormatUI("Lobby", "ShipCount", $"{count} / {most}");
    }

    public override void OnItemShow(int index, SceneObject frame) => frame.Get<GenericUnitGridButton>()!.Show(_ships[index]);
}

/// <summary>Marks ships that fly in a fleet.</summary>
public class FleetUseMark : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && ZTWorldData.Call_ZTWorldData2_IsCustomUnitInUse(source.id);
}
