/// <summary>
/// The named layers of the picture, from back to front, as content/SortingLayers.txt lists them. Ids are above 0; 0 stands
/// for the layer "Default".
/// </summary>
public static class SortingLayers
{
    private static readonly List<string> _order = ["Default"];
    private static readonly List<string> _names = ["Default"];
    private static byte[] _ranks = [0];

    static SortingLayers()
    {
        var file = ContentFolder.PathOf("SortingLayers.txt");
        if (File.Exists(file))
            Define([.. File.ReadLines(file).Select(line => line.Trim()).Where(line => line != "" && !line.StartsWith('#'))]);
    }

    /// <summary>Puts these in front of all others, from back to front. Ids stay as they are.</summary>
    public static void Define(params string[] backToFront)
    {
        foreach (var name in backToFront)
        {
            _order.Remove(name);
            _order.Add(name);
            if (!_names.Contains(name))
                _names.Add(name);
        }

        Rank();
    }

    /// <summary>The id of a layer. One not heard of before lies in front of all others.</summary>
    public static int Id(string name)
    {
        if (name == "")
            return 0;
        var id = _names.IndexOf(name);
        if (id >= 0)
            return id;
        Define(name);
        return _names.Count - 1;
    }

    public static string Name(int id) => id >= 0 && id < _names.Count ? _names[id] : "";

    internal static int Rank(int id) => id >= 0 && id < _ranks.Length ? _ranks[id] : 0;

    private static void Rank() => _ranks = _names.Select(name => (byte)_order.IndexOf(name)).ToArray();
}
