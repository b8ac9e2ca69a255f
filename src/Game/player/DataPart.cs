/// <summary>One part that a player owns.</summary>
public class DataPart
{
    /// <summary>0 for a part that is in no list.</summary>
    public int id;

    /// <summary>The unit that carries it; 0 for none.</summary>
    public int installOn;

    public List<string> affixIds = [];

    public string name { get; set; } = "";
    public int quality { get; set; }
    public int ilvl { get; set; }
    public int level { get; set; } = 1;
    public int star { get; set; }

    public int potential => ilvl / 10;
    public PartType type { get; protected set; }
    public PartSub sub { get; protected set; }

    /// <summary>What the part is worth before its level and stars; prices build on it.</summary>
    public int baseValue { get; protected set; }

    /// <summary>Takes type and kind from the definition of its name.</summary>
    public void CalcType() => (type, sub) = (PartDefine.GetType(name), PartDefine.GetSub(name));

    /// <summary>One of the affixes is another grade of this one.</summary>
    public static bool HasAffixNameKind(string affixId, List<string> affixIds)
    {
        var kind = InfoAffix.Get(affixId)?.nameKind;
        return kind is not null && affixIds.Exists(id => InfoAffix.Get(id)?.nameKind == kind);
    }
}
