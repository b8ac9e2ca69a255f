/// <summary>The player's ships as they are built, for screens that show what a part does on its ship.</summary>
public static class UnitSources
{
    private static readonly Dictionary<int, CustomUnit> _built = [];

    static UnitSources() => GameLoop.onReset += _built.Clear;

    /// <summary>Null when the player has no such ship, or it cannot be built.</summary>
    public static CustomUnit? GetCustomUnit(int id)
    {
        if (_built.TryGetValue(id, out var known) && known != null)
            return known;
        var made = WorldData.customUnits.Get(id) is null ? null : UnitManager.CreateCustomUnitNoReg(WorldData.player, id);
        return made == null ? null : _built[id] = made;
    }

    /// <summary>The same of any player.</summary>
    public static Part? GetPart(PlayerData player, DataPart part) => GetPart(part);

    /// <summary>A part as it sits on its ship.</summary>
    public static Part? GetPart(DataPart part) => GetCustomUnit(part.installOn).Live()?.allParts.FirstOrDefault(built => built.id == part.id);
}
