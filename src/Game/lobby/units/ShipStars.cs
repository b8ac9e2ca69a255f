/// <summary>Marks a ship whose hull could have its next star now.</summary>
public class ShipStars : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    public static bool IsPossible(int ship) =>
        WorldData.customUnits.Get(ship) is { } design && WorldData.parts.Get(design.rootId) is { } hull && PartInfoOperButtonInfoStarUp.IsPossible(hull);

    /// <summary>The tab of the yard that shows a part which could have its next star now; null without one.</summary>
    public static string? TabOfStar(int ship) => Payable(ship).FirstOrDefault() is { } part ? $"{SlotLayerHelper.LayerOf(part.sub)}" : null;

    /// <summary>Says where the next star could be paid, that of a hull before those of other parts; nothing without one, or for a part that is to go.</summary>
    internal static string Tell(IEnumerable<CustomUnit> ships)
    {
        var (ship, part) = ships.SelectMany(static ship => Payable(ship.customUnitId), static (ship, part) => (ship, part))
            .Where(static found => !ZTMsgBoxFleetSuggest.IsToGo(found.part)).OrderByDescending(static found => found.part.type == PartType.MainFrame).FirstOrDefault();
        return part is null ? "" : VaelLocalization.FormatUIType("FleetSuggest", part.type == PartType.MainFrame ? "StarForHull" : "StarForPart",
            ship.nickName, part.nameText);
    }

    /// <summary>Whether something on the ship can't grow before it has another star, and could have it now.</summary>
    public static bool IsNeeded(int ship) => Needed(ship).Any();

    internal static IEnumerable<DataPart> Needed(int ship) => Payable(ship).Where(PartInfoOperButtonInfoStarUp.IsNeeded);

    /// <summary>Guns first, for everybody knows what they do; the hull last, for its star is where the first one was.</summary>
    private static IEnumerable<DataPart> Payable(int ship) =>
        from part in UnitSources.GetCustomUnit(ship) is var built && built == null ? [] : CoreFleetSuggestUpgradeCustomUnit.PartsOf(built)
        where PartInfoOperButtonInfoStarUp.IsPossible(part)
        orderby part.type == PartType.MainFrame, part.type != PartType.Weapon
        select part;
}
