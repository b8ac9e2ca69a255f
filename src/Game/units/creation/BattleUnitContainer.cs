/// <summary>A fortress of many units on one object.</summary>
public class BattleUnitContainer : EngineComponent
{
    public List<Unit> units = [];
    public Model model;
}
