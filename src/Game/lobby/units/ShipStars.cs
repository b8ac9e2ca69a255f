/// <summary>Marks a ship whose hull could have its next star now.</summary>
public class ShipStars : EngineComponent
{
    public SceneObject sign;

    /// <summary>The one of the fleet that has the fewest so far: its next star is the cheapest. 0 if there is none.</summary>
    public static int Next() => CoreFleetSuggestShip.staying.Select(static ship => ship.dataCustomUnit!.id).Where(IsPossible).OrderBy(static ship => HullOf(ship)!.star).FirstOrDefault();

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    private static bool IsPossible(int ship) => HullOf(ship) is { } hull && PartInfoOperButtonInfoStarUp.IsPossible(hull);
    private static DataPart? HullOf(int ship) => WorldData.customUnits.Get(ship) is { } design ? WorldData.parts.Get(design.rootId) : null;
}
