/// <summary>Marks a ship whose hull could have its next star now.</summary>
public class ShipStars : EngineComponent
{
    public SceneObject sign;

    /// <summary>The first one of the fleet; 0 if there is none.</summary>
    public static int Next() => ZTFleetUseEditorUIEvent.GetCustomUnits().FirstOrDefault(IsPossible);

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    private static bool IsPossible(int ship) =>
        WorldData.customUnits.Get(ship) is { } design && WorldData.parts.Get(design.rootId) is { } hull && PartInfoOperButtonInfoStarUp.IsPossible(hull);
}
