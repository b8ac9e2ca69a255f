/// <summary>The frigates around a ship, each in its place.</summary>
public class BattleFrigateUnitList
{
    public List<Unit> units = [];

    public Unit[] GetUnits() => [];
    public bool IsIndexUsed(int index) => false;
    public Vector3 GetPositionOffset(Unit unit) => default;
    public void RefreshUnit() { }
    public void AddUnit(Unit unit, int positionIndex, Vector3 postionOffset) { }
    public void Clear() { }
}
