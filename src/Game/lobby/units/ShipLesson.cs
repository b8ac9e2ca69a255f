/// <summary>Marks a ship whose crew could learn something now.</summary>
public class ShipLesson : EngineComponent
{
    public SceneObject sign;

    public void MC_Show(ZT2GenericSource? source) =>
        sign.isActive = source is { isEmpty: false, type: GenericType.CustomUnit } && IsPossible(source.id);

    public static bool IsPossible(int ship) => WorldData.customUnits.Get(ship) is { } design && CrewPoints.CountLeft(design) > 0;
}
