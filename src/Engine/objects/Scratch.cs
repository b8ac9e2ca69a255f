/// <summary>A list borrowed for one call, so that walks over a snapshot allocate nothing.</summary>
internal readonly struct Scratch<T> : IDisposable
{
    [ThreadStatic] private static Stack<List<T>>? _free;

    public readonly List<T> list;

    private Scratch(List<T> list) => this.list = list;

    public static Scratch<T> Take()
    {
        _free ??= new Stack<List<T>>();
        return new Scratch<T>(_free.TryPop(out var list) ? list : new List<T>(64));
    }

    public void Dispose()
    {
        list.Clear();
        _free!.Push(list);
    }
}
