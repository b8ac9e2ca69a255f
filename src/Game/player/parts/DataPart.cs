using System.Globalization;

/// <summary>One ship part that a player owns, or that is only shown.</summary>
public partial class DataPart : OwnedThing
{
    public const int UserFlag_New = 0;
    public const int UserFlag_Lock = 1;
    public const int UserFlag_HalfLock = 2;

    /// <summary>By how much the quality of a part rises when it is made better.</summary>
    public const int RecastUp = 2;

    public const string dirPartWarehouse = "PartWarehouse";
    public const string filePostFix = "p";

    public List<string> affixIds = [];

    /// <summary>The unit that carries it; 0 for none.</summary>
    public int installOn;

    private (int, string, int, int, int, int, string, string, string) _written;
    private string _text = "";

    public DataPart() { }

    public DataPart(JsonNode partData) => ReloadData(partData);
    public DataPart(string simpleString) => ReloadData(simpleString);

    public DataPart(PartDefine.Item item) => (name, quality, level) = (item.name, Math.Max(0, item.quality), 1);

    /// <param name="partData">With an affix each in "a1" to "a8".</param>
    public DataPart(int id, JsonNode partData)
    {
        this.id = id;
        Read(new DataElement(partData), hasAffixes: false);
        for (var i = 1; i <= 8; i++)
            if (partData[$"a{i}"] is not null)
                affixIds.Add(partData.NeedText($"a{i}"));
    }

    public DataPart(int id, string simpleString)
    {
        this.id = id;
        Read(new DataElement(simpleString), hasAffixes: true);
    }

    public DataPart(int id, DataPart other)
    {
        this.id = id;
        CopyFrom(other);
    }

    public string name { get; set; } = "";
    public int quality { get; set; }
    public int ilvl { get; set; }
    public int level { get; set; }
    public int star { get; set; }

    public int potential => ilvl / 10;
    public bool isInList => id > 0;
    public bool isInstalled => installOn > 0;
    public string affixStr => string.Concat(affixIds);

    /// <summary>The stars that it had before it was made better. They were cheaper, so its state keeps their number.</summary>
    private int earlyStars => int.TryParse(state, CultureInfo.InvariantCulture, out var stars) ? stars : 0;

    /// <summary>Always 0: parts need no power. Plans for a ship count it all the same.</summary>
    public int powerCost => 0;

    /// <summary>The highest level that its stars and the player's own level allow.</summary>
    public int levelLimit => Math.Min(ZTWorldData.playerBase.level, starLevelLimit);

    /// <summary>How many stars it can have. The tables may give parts of its kind or quality none.</summary>
    public int mostStars => ConfigPartQuality.Get_TypeOperEnable(type, sub, quality).starUp ? ConfigPartGrowth.GetMaxStar(quality) : 0;

    /// <summary>The highest level that its stars allow.</summary>
    public int starLevelLimit => ConfigPartGrowth.GetHighestLevel(star);

    public int GetPowerCost(int level, int star) => 0;

    /// <summary>One in no list, without marks.</summary>
    public DataPart Clone() => new(0, this);

    public override JsonNode ToJsonObject() => new()
    {
        ["id"] = id, ["n"] = name, ["q"] = quality, ["i"] = ilvl, ["l"] = level, ["s"] = star, ["a"] = affixStr, ["t"] = state, ["f"] = userFlag,
        ["baseValue"] = baseValue, ["type"] = $"{type}", ["sub"] = $"{sub}",
    };

    internal JsonNode ToPull() => new()
    {
        ["id"] = id, ["n"] = name, ["q"] = quality, ["i"] = ilvl, ["l"] = level, ["s"] = star, ["a"] = affixStr, ["t"] = state, ["f"] = userFlag,
    };

    /// <summary>A server stores all parts after each request, though hardly one has changed: the text is made anew only for those.</summary>
    internal string ToText()
    {
        var now = (id, name, quality, ilvl, level, star, affixStr, state, userFlag);
        if (now != _written)
        {
            _written = now;
            _text = $"{ToPull()}";
        }

        return _text;
    }

    public string ToSimpleString(bool containId) =>
        $"{(containId ? $"{id}|" : "")}{name}|{quality}|{ilvl}|{level}|{star}|{affixStr}|{state}|{userFlag}";

    public string ToMD5RawString() => ToSimpleString(true) + "~";

    public void ReloadData(JsonNode partData)
    {
        var element = new DataElement(partData);
        id = element.Int("id");
        Read(element, hasAffixes: true);
    }

    public void ReloadData(string simpleString) => ReloadData((JsonNode)simpleString);

    /// <summary>Whether the server has the same part.</summary>
    public bool CheckData(JsonNode partData, out string msg)
    {
        var isSame = name == partData["n"]?.asString && quality == partData["q"]?.asInt && ilvl == partData["i"]?.asInt && level == partData["l"]?.asInt
            && star == partData["s"]?.asInt && potential == partData["p"]?.asInt && affixStr == partData["a"]?.asString && state == partData["t"]?.asString;
        msg = isSame ? "" : $"[check]: {partData}\n[local]: {ToJsonObject()}";
        return isSame;
    }

    public bool HasAffix(string affixId) => affixIds.Contains(affixId);
    public bool HasAffixNameKind(string affixId) => HasAffixNameKind(affixId, affixIds);

    /// <summary>One of the affixes is another grade of this one.</summary>
    public static bool HasAffixNameKind(string affixId, List<string> affixIds)
    {
        var kind = InfoAffix.Get(affixId)?.nameKind;
        if (kind is not null)
            return affixIds.Exists(id => InfoAffix.Get(id)?.nameKind == kind);
        VaelLog.Error($"Part.HasAffixGroup: exception: targetAffixId={affixId} :unknown");
        return false;
    }

    /// <summary>Gives the part other affixes, and writes that into a record.</summary>
    /// <param name="isUp">Its quality rises, too.</param>
    public void AS_Recast(JsonNode obj, InfoAffix[] affixList, bool isUp)
    {
        obj["id"] = id;
        obj["n"] = name;
        obj["q"] = quality;
        obj["s"] = star;
        obj["l"] = level;
        obj["a"] = 1;
        obj["oldAffix"] = affixStr;
        Become([.. affixList.Select(affix => affix.id)], isUp);
        obj["affix"] = affixStr;
    }

    internal void Recast(ChangeRecord record)
    {
        record.Old("oldAffix", affixStr);
        Become(Affixes(record.Text("affix")), record.request.BoolOr("isUp"));
    }

    /// <summary>Gives what undoes a recast, also long after it.</summary>
    internal Action Remember()
    {
        var (oldAffixes, oldQuality, oldIlvl) = (affixIds, quality, ilvl);
        var oldState = state;
        return () =>
        {
            affixIds = oldAffixes;
            quality = oldQuality;
            ilvl = oldIlvl;
            state = oldState;
            CalcMemoryData();
        };
    }

    /// <summary>A part by chance grows no less than those of its quality that are found today.</summary>
    public void GrowAsFound()
    {
        if (PartDefine.IsRandomDefine(name) && quality <= PartQuality.Legendary5)
            ilvl = Math.Max(ilvl, ConfigPartRandom.IlvlMin(quality));
        CalcMemoryData(); // its price too
    }

    protected void CopyFrom(DataPart other)
    {
        name = other.name;
        level = other.level;
        star = other.star;
        quality = other.quality;
        ilvl = other.ilvl;
        affixIds = [.. other.affixIds];
        installOn = 0;
        state = "";
        CalcMemoryData();
    }

    private static List<string> Affixes(string text) =>
        [.. Enumerable.Range(0, text.Length / InfoAffix.IdLength).Select(i => text.Substring(i * InfoAffix.IdLength, InfoAffix.IdLength))];

    private void Become(List<string> affixes, bool isUp)
    {
        DataChange.OnUndo(Remember());
        affixIds = affixes;
        if (isUp)
        {
            quality += RecastUp;
            state = $"{star}";
        }

        GrowAsFound();
    }

    // Affixes stand before the state, where they come at all.
    private void Read(DataElement element, bool hasAffixes)
    {
        name = element.Text("n");
        quality = element.Int("q");
        ilvl = element.Int("i");
        level = element.Int("l");
        star = element.Int("s");
        if (hasAffixes)
            affixIds = Affixes(element.Text("a"));
        state = element.TextOr("t");
        userFlag = element.LastTextOr("f");
    }
}

/// <summary>A part with its owner, to be shown to others.</summary>
public class DataPartUser : DataPart
{
    public int serverId;
    public string userId = "";

    public DataPartUser() { }

    public DataPartUser(JsonNode partData) : base(WithId(partData))
    {
        serverId = partData.IntOr("sid");
        userId = partData.TextOr("uid");
        CalcMemoryData();
    }

    /// <summary>Becomes one of the player's own.</summary>
    public DataPartUser CopyMine(DataPart part)
    {
        id = part.id;
        userId = DataUser.instance.id;
        CopyFrom(part);
        return this;
    }

    public override JsonNode ToJsonObject()
    {
        var json = base.ToJsonObject();
        json["sid"] = serverId;
        json["uid"] = userId;
        return json;
    }

    private static JsonNode WithId(JsonNode json)
    {
        if (json.Has("id"))
            return json;
        var copy = json.Copy();
        copy["id"] = 0;
        return copy;
    }
}
