/// <summary>Marks a ship whose hull could have its next star now.</summary>
public class ShipStars : EngineComponent
{
    public SceneObject sign;

    /// <summary>The one of the fleet that has the fewest so far: its next star is the cheapest.</summary>
    public static CustomUnit? Next() =>
        CoreFleetSuggestShip.staying.Where(static ship => IsPossible(ship.customUnitId)).OrderBy(static ship => ship.rootPart!.dataPart!.star).FirstOrDefault();

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    private static bool IsPossible(int ship) =>
        WorldData.customUnits.Get(ship) is { } design && WorldData.parts.Get(design.rootId) is { } hull && PartInfoOperButtonInfoStarUp.IsPossible(hull);
}
