/// <summary>A list borrowed for one call, so that walks over a snapshot allocate nothing.</summary>
internal readonly struct Scratch<T> : IDisposable
{
    public readonly List<T> list;

    private Scratch(List<T> list) => this.list = list;

    public static Scratch<T> Take() => new(ListPool<T>.Get());

    public void Dispose() => ListPool<T>.Release(list);
}
