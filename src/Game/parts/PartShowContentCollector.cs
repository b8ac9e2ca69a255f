/// <summary>Gathers what screens show of a part or a small ship: its values, in their order, and its characteristics.</summary>
/// <param name="partOrSimpleUnit">True for a part.</param>
public class PartShowContentCollector(PartAttributeShowContent showContent, bool partOrSimpleUnit)
{
    // How much is shown. A value has the highest level at which it still counts.
    public const int ShowLevel_Low_AllAttr = 0;
    public const int ShowLevel_Middle_LessAttr = 1;
    public const int ShowLevel_High_MinAttr = 2;

    // Where it is shown. Some values matter only there.
    public const int ShowScene_Normal = 0;
    public const int ShowScene_SimBaseManage = 1;

    private static readonly string[] _lastBlocks = ["PartSet", "StarUpUnlock", "Affix"];

    public readonly bool partOrSimpleUnit = partOrSimpleUnit;

    /// <summary>Of a hull on its ship: what it brings itself, in place of what the whole ship has.</summary>
    public bool partOnlyOrUnitMainInfo;

    public int requireShowLevel, requireShowScene;

    public Unit? simpleUnit;
    public Part? part;

    /// <summary>Some of it is shown only where everything is.</summary>
    public bool hasDetails { get; private set; }

    public readonly List<PartAttribute> allAttrList = [], attrList = [], mainAttrList = [];
    public readonly List<CharInfoBlock> charList = [];

    public void Clear()
    {
        allAttrList.Clear();
        attrList.Clear();
        mainAttrList.Clear();
        charList.Clear();
        requireShowLevel = ShowLevel_Low_AllAttr;
        requireShowScene = ShowScene_Normal;
        hasDetails = false;
        simpleUnit = null;
        part = null;
    }

    public void Add(PartAttribute attr, int showLevel) => AddScene(attr, requireShowScene, showLevel);

    public void AddScene(PartAttribute attr, int showScene, int showLevel)
    {
        Insert(allAttrList, attr);
        if (showScene != requireShowScene)
            return;
        hasDetails |= showLevel == ShowLevel_Low_AllAttr;
        if (showLevel >= requireShowLevel)
            Insert(attrList, attr);
    }

    /// <summary>First in the text, whatever else is shown.</summary>
    public void AddMainAttr(PartAttribute attr)
    {
        Insert(allAttrList, attr);
        Insert(mainAttrList, attr);
    }

    /// <summary>What a part brings itself comes first, then its set, what more stars will wake, and what chance gave it.</summary>
    public void SortCharList()
    {
        CharInfoBlock[] sorted = [.. charList.OrderBy(block => Array.IndexOf(_lastBlocks, block.titleKey.Split('.')[0]))];
        charList.Clear();
        charList.AddRange(sorted);
    }

    /// <summary>The values as a text, a line for each. Previews leave out what does not grow.</summary>
    public string ToString(Part part) => string.Join('\n', allAttrList.Select(attr => attr.ToTextString(part, showContent)).Where(text => text != ""));

    private static void Insert(List<PartAttribute> list, PartAttribute attr)
    {
        var at = list.FindIndex(other => other.sort > attr.sort);
        list.Insert(at < 0 ? list.Count : at, attr);
    }
}

/// <summary>The values as they are now.</summary>
public class PartInfoCollector(bool partOrSimpleUnit) : PartShowContentCollector(PartAttributeShowContent.Current, partOrSimpleUnit)
{
    public override string ToString() =>
        string.Join('\n',
            [.. mainAttrList.Concat(attrList).Select(attr => attr.ToTextString()), .. charList.Select(block => block.GetAllText(hasTitle: true, isHero: false, ""))]);
}
