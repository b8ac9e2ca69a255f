/// <summary>The parts of one player, by their numbers.</summary>
public partial class DataPartList() : OwnedThings<DataPart>(Target, "part")
{
    /// <summary>
    /// Names the list to its base class and to the background pull, and is the key of the
    /// fingerprint in SetMD5CheckData.
    /// </summary>
    private const string Target = "parts";

    /// <summary>
    /// Shared by the three BackgroundFillData methods, which belong together in the order start,
    /// segments, end.
    /// </summary>
    private readonly BackgroundPull _background = new(Target, "DataPartList.BackgoundFillDataSegment");

    public int capacity => ZTWorldData.totalPartCapacity;
    public int heroCapacity => ZTWorldData.totalHeroCapacity;

    /// <summary>Parts that take up room: neither hulls nor heroes, nor what sits in a ship.</summary>
    public int count => CountLoose(part => part.sub is not (PartSub.MainFrame or PartSub.ModuleHero));

    public int heroCount => CountLoose(part => part.sub == PartSub.ModuleHero);
    /// <summary>
    /// Full as soon as count reaches capacity, while IsFull(add) asks whether so many more would go
    /// beyond it. With 98 of 100 taken, 2 more still fit (100 &lt; 100 is false) and 3 do not.
    /// </summary>
    public bool isFull => count >= capacity;
    public bool isHeroFull => heroCount >= heroCapacity;

    public bool IsFull(int add) => capacity < count + add;
    public bool IsHeroFull(int add) => heroCapacity < heroCount + add;

    /// <summary>The first such part with so many stars; null for none.</summary>
    public DataPart? Find(string name, int star = -1)
    {
        // Stars are a minimum, not an exact match, and the default of -1 lets a part without stars
        // through. Places in slots can be empty, hence the null check.
        foreach (var part in slots)
            if (part is not null && part.name == name && part.star >= star)
                return part;
        return null;
    }

    public override void AddInList(DataPart partData)
    {
        // The part is in the list before its derived values are worked out.
        base.AddInList(partData);
        partData.CalcMemoryData();
    }

    public override void FillDataStart()
    {
        base.FillDataStart();
        ForgetRemoved();
    }

    public void FillData(JsonNode data, bool isWorldDataLoad) => FillWhole(data, isWorldDataLoad);

    public void BackgroundFillDataStart() => _background.Start();

    public void BackgroundFillDataSegment(JsonNode data) => _background.Fill(data, this, json =>
    {
        // A background segment only refreshes parts that are already here. An unknown id returns
        // false and creates nothing; a known part is reloaded in place, so whoever holds the
        // object sees the new values.
        if (!all.TryGetValue(new DataElement(json).Int("id"), out var part))
            return false;
        part.ReloadData(json);
        return true;
    });

    public void BackgroundFillDataEnd() => _background.End(all.Count);

    /// <summary>A fingerprint of all parts, which the server compares with its own.</summary>
    public string CalcMD5() => VaelSecurity.MD5(string.Concat(inOrder.Select(part => part.ToMD5RawString())), upperOrLower: false);

    public void SetMD5CheckData(JsonNode data) => data[Target] = CalcMD5();

    private protected override IEnumerable<string> WriteTexts() => inOrder.Select(part => part.ToText());

    protected override DataPart Create(JsonNode json)
    {
        var part = new DataPart(json);
        // Derived values are worked out before the new part is handed on.
        part.CalcMemoryData();
        return part;
    }

    protected override JsonNode ToPull(DataPart part) => part.ToPull();

    // Scripts that pull in pieces look for mistakes themselves.
    private protected override void Tell(DataMistake mistake, string operation, JsonNode data)
    {
        if (operation == nameof(FillDataSegment))
            ZTWorldData.PullFailed(Target, $"DataPartList.{operation}", mistake);
        else
            base.Tell(mistake, operation, data);
    }

    private int CountLoose(Predicate<DataPart> isCounted)
    {
        var count = 0;
        // The pattern fails on null as well, so empty places are not counted. The whole list is
        // walked on each call, and count, heroCount and the checks for room all come through here.
        foreach (var part in slots)
            if (part is { isInstalled: false } && isCounted(part))
                count++;
        return count;
    }
}
