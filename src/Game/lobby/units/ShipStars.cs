/// <summary>Marks a ship whose hull could have its next star now.</summary>
public class ShipStars : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    public static bool IsPossible(int ship) =>
        WorldData.customUnits.Get(ship) is { } design && WorldData.parts.Get(design.rootId) is { } hull && PartInfoOperButtonInfoStarUp.IsPossible(hull);

    /// <summary>The same for any part in its places.</summary>
    public static bool IsPossibleAboard(int ship) => WorldData.customUnits.Get(ship) is { } design
        && design.slots.Exists(static slot => WorldData.parts.Get(slot.id) is { } part && PartInfoOperButtonInfoStarUp.IsPossible(part));

    /// <summary>Whether something on the ship can't grow before it has another star, and could have it now.</summary>
    public static bool IsNeeded(int ship) => Needed(ship).Any();

    /// <summary>Guns first, for everybody knows what they do; the hull last, for its star is where the first one was.</summary>
    internal static IEnumerable<DataPart> Needed(int ship) =>
        from part in UnitSources.GetCustomUnit(ship) is var built && built == null ? [] : CoreFleetSuggestUpgradeCustomUnit.PartsOf(built)
        where PartInfoOperButtonInfoStarUp.IsNeeded(part) && PartInfoOperButtonInfoStarUp.IsPossible(part)
        orderby part.type == PartType.MainFrame, part.type != PartType.Weapon
        select part;
}
