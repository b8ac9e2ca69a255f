/// <summary>A C# type as scripts see it.</summary>
internal sealed unsafe class LuaClass(Type type, string name, int index)
{
    public readonly Type type = type;

    /// <summary>The full name, as errors give it.</summary>
    public readonly string name = name;

    public readonly int index = index;
    public Type? parent;

    /// <summary>Gives the code of a member by its place in the class.</summary>
    public delegate*<int, nint> code;

    /// <summary>The table that scripts know the class by, what stands in it, and what its objects answer to.</summary>
    public int table, statics, members;

    public int metatable;
    public bool isLinked;

    /// <summary>Of an enumeration: its values by number, and whether they are plain numbers to scripts.</summary>
    public int values;

    public bool isNumeric;

    /// <summary>Scripts know the values of this enumeration, so a number may stand for one.</summary>
    public bool isListed;
}
