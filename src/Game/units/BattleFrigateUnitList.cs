/// <summary>The frigates around a ship, each in its place.</summary>
public class BattleFrigateUnitList
{
    private readonly List<Place> _places = [];

    /// <summary>All that there ever were.</summary>
    public List<Unit> units = [];

    private readonly record struct Place(Unit unit, int index, Vector3 offset);

    public Unit[] GetUnits() => [.. _places.Select(p => p.unit)];
    public bool IsIndexUsed(int index) => _places.Exists(p => p.index == index);

    public Vector3 GetPositionOffset(Unit unit)
    {
        var at = _places.FindIndex(p => p.unit == unit);
        if (at >= 0)
            return _places[at].offset;
        VaelLog.Error("BattleFrigateUnitList.GetOffset: cannot find item");
        return default;
    }

    /// <summary>Frees the places of the dead.</summary>
    public void RefreshUnit() => _places.RemoveAll(p => p.unit == null || !p.unit.isAlive);

    public void AddUnit(Unit unit, int positionIndex, Vector3 postionOffset)
    {
        _places.Add(new Place(unit, positionIndex, postionOffset));
        units.Add(unit);
    }

    public void Clear()
    {
        foreach (var unit in GetUnits())
            unit.Live()?.Delete();
        _places.Clear();
        units.Clear();
    }
}
