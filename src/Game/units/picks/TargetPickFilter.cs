/// <summary>Which units one blast or beam has met already.</summary>
public class TargetPickFilter
{
    public readonly List<Unit?> cache = new(64);

    public void Clear() => cache.Clear();

    /// <summary>Whether this is the first pick of its unit. All missiles count as one.</summary>
    public bool Test(TargetPick pick) => Test(pick.unit);

    public bool Test(Unit? unit)
    {
        if (cache.Contains(unit))
            return false;
        Add(unit);
        return true;
    }

    public void Add(Unit? unit) => cache.Add(unit);

    /// <summary>Forgets those that are gone.</summary>
    public void ClearNull() => cache.RemoveAll(static unit => unit == null);
}
