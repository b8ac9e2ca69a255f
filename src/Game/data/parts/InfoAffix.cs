/// <summary>A bonus that parts can be found with: one or two characteristics, or a skill. All stand in the table Data/Info/affix.csv.</summary>
public partial class InfoAffix
{
    public const int IdLength = 4;

    private static Dictionary<string, InfoAffix> _byId = [];
    private static InfoAffix[] _byLevel = [];
    private static Dictionary<string, InfoAffix[]> _byPackage = [];
    private static Dictionary<string, InfoAffix[]> _byShowGroup = [];

    /// <summary>How many lines there are of each quality, those of a repeated id included.</summary>
    public static int[] countPre = new int[MaxQuality + 1], countPost = new int[MaxQuality + 1];

    public static int countTotalPre => countPre.Sum();
    public static int countTotalPost => countPost.Sum();

    public enum Category
    {
        Pre,
        Post,
    }

    public enum Type
    {
        Characteristics,
        Skill,
    }

    /// <summary>Four letters or digits: parts keep theirs in one text.</summary>
    public string id = "";

    [HasText("Affix")] public string name = "";

    /// <summary>The name without its grade. A part never has two affixes of one kind.</summary>
    public string nameKind = "";

    public int quality;
    public Category cate;

    /// <summary>Parts of a lower item level never have it.</summary>
    public int ilvl;

    public float weight;
    public Type type;
    [HasText("Char")] public CharType charType1, charType2;
    public float baseValue1, baseValue2;
    public CharScope scope1, scope2;
    [RefersTo(typeof(InfoSkill))] public string skillName = "";
    public int skillLevelAdd;

    /// <summary>Affixes that are no longer given keep their line, for the parts that have them.</summary>
    public bool active;

    // Kinds of parts that can have it, and those that have it less often.
    public int enableFlag, enableHalfFlag;

    /// <summary>The player must hold it to find the affix.</summary>
    public string package = "";

    public string[] showGroups = [];
    [HasAsset(typeof(Sprite), "GUI/CommonIcon/AffixCategoryIcon"), IsNeeded] public string positionCategory = "";
    public string version = "";

    public bool isPreAffix => cate == Category.Pre;
    public bool isSkill => type == Type.Skill;
    public bool isNoBattleChar => !isSkill && CharTypeValueHelper.IsNoBattleChar(charType1) && CharTypeValueHelper.IsNoBattleChar(charType2);

    /// <summary>Null for an unknown one.</summary>
    public static InfoAffix? Get(string affixId) => _byId.GetValueOrDefault(affixId);

    public static List<InfoAffix> GetAll(bool isActive = true) => [.. _byId.Values.Where(a => a.active || !isActive)];

    /// <summary>By quality, lowest first; null for an unknown package.</summary>
    public static InfoAffix[]? GetAffixPackage(string package) => _byPackage.GetValueOrDefault(package);

    /// <inheritdoc cref="GetAffixPackage"/>
    public static InfoAffix[] GetAffixShowGroup(string showGroup)
    {
        if (_byShowGroup.TryGetValue(showGroup, out var found))
            return found;
        VaelLog.Warning($"InfoAffix.GetAffixGroup {showGroup} Failed.");
        return [];
    }

    /// <summary>The part may have this affix.</summary>
    public static bool Check(string affixId, DataPart dataPart)
    {
        if (Get(affixId) is not { active: true } affix)
        {
            VaelLog.Debug("affixId is not found or unactive:" + affixId);
            return false;
        }

        if ((_GetEnableFlag(dataPart.type, dataPart.sub, dataPart.name) & (affix.enableFlag | affix.enableHalfFlag)) != 0)
            return true;
        VaelLog.Debug($"affixId is not enable by flag, affixId={affixId}, part={dataPart.name}");
        return false;
    }

    /// <summary>For those who write the game: "KEE2: Keen: [2][10][Pre]", with quality, item level and place.</summary>
    public static string Debug(string affixId) => Get(affixId) is not { } affix ? affixId + ": 无效Affix编号"
        : $"{affixId}: {VaelLocalization.GetCore("Affix", affix.name)}: [{affix.quality}][{affix.ilvl}][{affix.cate}]";

    /// <summary>A line for each.</summary>
    public static string Debug(IEnumerable<string> affixIds) => string.Join('\n', affixIds.Select(Debug));

    public string GetNameText(bool withColor = false)
    {
        if (!active)
            return "";
        var text = VaelLocalization.Format("CharRemark", isPreAffix ? "AffixPre" : "AffixPost", VaelLocalization.GetCore("Affix", name));
        return withColor ? TextUtils.TextColor(text, ConstCommon.affixQualityColors[quality]) : text;
    }
}
