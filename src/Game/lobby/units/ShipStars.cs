/// <summary>Marks a ship whose hull could have its next star now.</summary>
public class ShipStars : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    public static bool IsPossible(int ship) =>
        WorldData.customUnits.Get(ship) is { } design && WorldData.parts.Get(design.rootId) is { } hull && PartInfoOperButtonInfoStarUp.IsPossible(hull);
}
