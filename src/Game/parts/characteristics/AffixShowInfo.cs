/// <summary>A trait by itself, without a part that has it.</summary>
public class AffixShowInfo
{
    private readonly List<Characteristic> _chars = [];
    private readonly SkillInfo? _skill;

    /// <summary>Stands in for the part: of level 1, without stars.</summary>
    private readonly VirtualPartProperty _nobody = new(1, 0, "");

    public InfoAffix affix;

    public AffixShowInfo(InfoAffix infoAffix)
    {
        affix = infoAffix;
        if (affix.isSkill)
        {
            _skill = MakeSkill();
            _skill.Release();
        }
        else if (affix.charType1 == CharType.None)
            VaelLog.Error("AffixShowInfo: infoAffix.name give a none-char");
        else
        {
            (CharType, float, CharScope)[] given = [(affix.charType1, affix.baseValue1, affix.scope1), (affix.charType2, affix.baseValue2, affix.scope2)];
            foreach (var (type, value, scope) in given)
                if (type != CharType.None)
                    _chars.Add(new Characteristic(_nobody, type, value, scope, remark, affix.quality, "", -1));
        }
    }

    public Sprite? GetSkillIcon() => _skill?.GetIcon();
    public Sprite? GetCategoryIcon() => IconCacheManager.GetIcon("GUI/CommonIcon", "AffixCategoryIcon/" + affix.positionCategory);
    public string GetAffixNameText() => affix.GetNameText(true);

    public string GetInfoText(bool hasAffixName)
    {
        if (_skill is not null)
            return _skill.GetNameText();
        var blocks = new List<CharInfoBlock>();
        CharInfoBlock.Create(blocks, _chars, _nobody, null);
        return blocks.Count > 0 ? blocks[0].GetAllText(hasAffixName, isHero: false, "") : "";
    }

    /// <summary>Empty for a trait without a skill.</summary>
    public string GetSkillDescText()
    {
        if (_skill?.IsNameTextVaild() != true)
            return "";
        var skill = MakeSkill();
        var text = skill.GetInfoText(false, out _);
        skill.Release();
        return text;
    }

    private string remark => $"Affix.{affix.id}";

    private SkillInfo MakeSkill() => new(_nobody, affix.skillName, affix.quality, affix.skillLevelAdd, 0, remark);
}
