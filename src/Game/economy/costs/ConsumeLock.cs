/// <summary>Parts that one operation has taken already, by their numbers: no part pays twice, nor for itself.</summary>
public class ConsumeLock
{
    private readonly HashSet<int> _parts = [];

    public bool ContainsPart(int id) => _parts.Contains(id);
    public void AddParts(int id) => _parts.Add(id);
    public void RemovePart(int id) => _parts.Remove(id);
    public void ClearParts() => _parts.Clear();

    public ConsumeLock Copy()
    {
        var copy = new ConsumeLock();
        copy._parts.UnionWith(_parts);
        return copy;
    }
}
