/// <summary>All ships of the player, in the order in which they came.</summary>
public class CustomUnitWarehouseView : VaelPageGridView
{
    public Text? textCapacity;

    private static List<ZT2GenericSource> ships => ZT2GenericSourceList.own?.customUnits ?? [];

    public override void OnEnable()
    {
        ShowView(ships.Count);
        var most = ZTWorldData.totalCustomUnitCapacity;
        var count = ships.Count > most ? TextUtils.ErrorText($"{ships.Count}") : $"{ships.Count}";
        textCapacity.Live()?.text = VaelLocalization.FormatUI("Lobby", "ShipCount", $"{count} / {most}");
    }

    public override void OnItemShow(int index, SceneObject frame) => frame.Get<GenericUnitGridButton>()!.Show(ships[index]);
}

/// <summary>Marks ships that fly in a fleet.</summary>
public class FleetUseMark : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && ZTWorldData.Call_ZTWorldData2_IsCustomUnitInUse(source.id);
}
