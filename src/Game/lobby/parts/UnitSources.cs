/// <summary>The player's ships as they are built, for screens that show what a part does on its ship.</summary>
public static class UnitSources
{
    /// <summary>Null when the player has no such ship, or it cannot be built.</summary>
    public static CustomUnit? GetCustomUnit(int id) => ZT2GenericSourceList.own?.GetCustomUnitSource(id)?.unit as CustomUnit;

    /// <summary>A part of any player, as it sits on its ship.</summary>
    public static Part? GetPart(PlayerData player, DataPart part) => (player.sourceList as ZT2GenericSourceList)?.GetPart(part);

    /// <summary>A part of the signed-in player, as it sits on its ship.</summary>
    public static Part? GetPart(DataPart part) => GetCustomUnit(part.installOn).Live()?.allParts.FirstOrDefault(built => built.id == part.id);
}
