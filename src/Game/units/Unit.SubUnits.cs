/// <summary>Units on a unit, such as the towers of a fortress, and wings that fly together.</summary>
public partial class Unit
{
    public List<Unit> subUnits = [];

    /// <summary>The wing that it flies with.</summary>
    public UnitGroup? unitGroup;

    private readonly HashSet<string> _ignoredFor = [];
    private bool _isCarrying;
    private Unit? _carrier;

    /// <summary>
    /// Hits and the search for the nearest pass it over, for as long as one caller asks for it or a sub-unit stands. Its collider
    /// and that of its shield are off meanwhile, so that shots reach what stands on it.
    /// </summary>
    public bool specialStateIgnore => _isCarrying || _ignoredFor.Count > 0;

    public void SetSpecialStateIgnore(string callerId, bool enable)
    {
        if (enable)
            _ignoredFor.Add(callerId);
        else
            _ignoredFor.Remove(callerId);
        if (isValid)
            EnableCollider(!specialStateIgnore);
    }

    public void AddSubUnit(Unit subUnit, bool addWithChildModel)
    {
        subUnits.Add(subUnit);
        subUnit._carrier = this;
        if (addWithChildModel && subUnit.model != null)
            model.Live()?.AddChildModel(subUnit.model);
        _isCarrying = true;
        EnableCollider(false);
    }

    public void RemoveSubUnit(Unit subUnit)
    {
        if (!subUnits.Remove(subUnit))
            return;
        if (subUnit.model != null)
            model.Live()?.RemoveChildModel(subUnit.model);
        NoteSubUnits();
    }

    /// <summary>Joins the wing of another unit, or begins one. Returns the one joined, or else this unit.</summary>
    public Unit SetUnitGroup(Unit? groupUnit)
    {
        var joined = groupUnit.Live()?.unitGroup;
        if (joined is not null && joined == unitGroup)
            return groupUnit!;
        unitGroup?.units.Remove(this);
        unitGroup = joined ?? new UnitGroup();
        unitGroup.units.Add(this);
        return joined is null ? this : groupUnit!;
    }

    public bool IsInUnitGroup() => unitGroup?.units.Count > 1;
    public bool IsUnitGroupLeader() => IsInUnitGroup() && unitGroup!.units[0] == this;
    public Vector3 GetUnitGroupCenter() => IsInUnitGroup() ? unitGroup!.center : position;
    public int GetUnitGroupFlag1() => IsInUnitGroup() ? unitGroup!.flag1 : 0;
    public string GetUnitGroupFlagStr() => IsInUnitGroup() ? unitGroup!.flagStr : "";

    public void SetUnitGroupFlag1(int flag)
    {
        if (IsUnitGroupLeader())
            unitGroup!.flag1 = flag;
    }

    public void SetUnitGroupFlagStr(string flag)
    {
        if (IsUnitGroupLeader())
            unitGroup!.flagStr = flag;
    }

    private void DropFreeUnits()
    {
        for (var i = subUnits.Count - 1; i >= 0; i--)
            if (subUnits[i] == null)
                subUnits.RemoveAt(i);
            else if (subUnits[i].isFree)
                RemoveSubUnit(subUnits[i]);

        if (_isCarrying)
            NoteSubUnits();
        if (IsUnitGroupLeader())
            for (var i = unitGroup!.units.Count - 1; i > 0; i--)
                if (unitGroup.units[i] == null || unitGroup.units[i].isFree)
                    unitGroup.units.RemoveAt(i);
    }

    private void NoteSubUnits()
    {
        if (!_isCarrying || subUnits.Count > 0)
            return;
        _isCarrying = false;
        if (isValid)
            EnableCollider(!specialStateIgnore);
    }
}

/// <summary>A wing. The first one leads.</summary>
public class UnitGroup
{
    public List<Unit> units = [];
    public int flag1;
    public string flagStr = "";

    /// <summary>Those that are gone still count, so that a wing does not jump when it loses one.</summary>
    public Vector3 center
    {
        get
        {
            var sum = Vector3.Zero;
            foreach (var unit in units)
                if (unit != null)
                    sum += unit.position;
            return units.Count == 0 ? sum : sum / units.Count;
        }
    }
}
