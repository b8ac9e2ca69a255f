/// <summary>Records by name inside a definition. Models put theirs together from several such lists, of which later ones win.</summary>
public abstract class NamedList<T> : VaelXmlDictionary_Item<T> where T : class
{
    /// <summary>Null for an unknown one.</summary>
    public T? Get(string name) => this.GetValueOrDefault(name);

    /// <summary>For entries that must all be new here.</summary>
    public void Copy(NamedList<T> other)
    {
        foreach (var (name, item) in other)
            Add(name, item);
    }

    public void Merge(NamedList<T>? other)
    {
        if (other is null)
            return;
        foreach (var (name, item) in other)
            this[name] = item;
    }
}
