/// <summary>A part that is being made by chance.</summary>
public class DataPartRandomCreator
{
    public readonly List<string> affixIds = [];

    /// <summary>For whom it is made: he finds only affixes that he has unlocked.</summary>
    public IPlayerHoldings player = SignedInPlayer.inst;

    public string name { get; set; } = "";
    public int quality { get; set; }
    public int ilvl { get; set; }
    public int level { get; set; } = 1;
    public int star { get; set; }
    public int potential { get; set; }

    public PartType type => PartDefine.GetType(name);
    public PartSub sub => PartDefine.GetSub(name);

    /// <summary>The skills that come with the part, and those of its affixes so far.</summary>
    public List<InfoSkill> skills => field ??= [.. PartDefine.GetSkills(name, quality)];

    public void Add(InfoAffix affix)
    {
        affixIds.Add(affix.id);
        if (affix.isSkill && InfoSkill.Get(affix.skillName) is { } skill)
            skills.Add(skill);
    }

    public bool HasAffix(string affixId) => affixIds.Contains(affixId);
    public bool HasAffixNameKind(string affixId) => DataPart.HasAffixNameKind(affixId, affixIds);

    public DataPart ToDataPart()
    {
        var part = new DataPart { name = name, quality = quality, ilvl = ilvl, level = level, star = star };
        part.affixIds.AddRange(affixIds.OrderBy(id => InfoAffix.Get(id)!.quality));
        part.CalcMemoryData();
        return part;
    }
}
