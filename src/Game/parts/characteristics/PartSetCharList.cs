/// <summary>Which parts of a ship belong together. Enough of them bring something for all.</summary>
public class PartSetCharList
{
    public void Add(string partSetName, string partName, int quality, int star) { }
    public void Clear() { }
}
