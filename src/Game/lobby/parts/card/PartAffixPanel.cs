/// <summary>One trait in the colour of its quality: bonuses, or a skill that it brings.</summary>
public class PartAffixPanel : EngineComponent, IPartBlockRow
{
    private const int FlashFrom = 4;

    private AffixShowInfo? _affix;
    private SkillInfo? _skill;
    private Color _ownColor;
    private bool _isBlock;

    /// <summary>What a touch tells; empty for bonuses, which stand there already.</summary>
    private string words => _isBlock ? "" : _affix?.GetSkillDescText() ?? "";

    public Text textAffixName, textSkillInfo, textCharAllInfo;

    // One of them shows.
    public SceneObject panelSkill, panelChar;

    public Image? imageSkillIcon, imageCategoryIcon;
    public Image imageBg1;

    /// <summary>For the best ones.</summary>
    public ParticleSystem? particleFlash;

    public override void Awake()
    {
        _ownColor = imageBg1.color;
        Get<Button>()?.onClick += OnClickSkill;
    }

    public void Init(InfoAffix affix, bool withAnim = true)
    {
        _skill = null;
        _isBlock = false;
        Put(affix, affix.isSkill, new AffixShowInfo(affix).GetInfoText(false), withAnim);
    }

    public void Init(CharInfoBlock charInfoBlock, bool withAnim = true)
    {
        _skill = null;
        _isBlock = true;
        Put(InfoAffix.Get(charInfoBlock.GetAffixId()), false, charInfoBlock.GetAllText(hasTitle: false, isHero: false, ""), withAnim);
    }

    public void Init(SkillInfo skillInfo, bool withAnim = true)
    {
        _skill = skillInfo;
        _isBlock = false;
        Put(InfoAffix.Get(skillInfo.GetAffixId()), true, skillInfo.GetNameText(), withAnim);
    }

    public void OnClickSkill()
    {
        if (_skill is not null)
            PartSkillTip.Show(rect!, _skill, _skill.partLevel.part);
        else
            Explain.Show(rect!, words);
    }

    void IPartBlockRow.Show(CharInfoBlock block, Part part) => Init(block);

    private void Put(InfoAffix? affix, bool isSkill, string info, bool withAnim)
    {
        _affix = affix is null ? null : new AffixShowInfo(affix);
        imageBg1.color = affix is null ? _ownColor : ConstCommon.affixQualityColors[affix.quality].WithAlpha(_ownColor.a);
        textAffixName.text = _affix?.GetAffixNameText() ?? "";
        imageCategoryIcon.Live()?.sprite = _affix?.GetCategoryIcon();
        panelSkill.isActive = isSkill;
        panelChar.isActive = !isSkill;
        imageSkillIcon.Live()?.sprite = _affix?.GetSkillIcon();
        (isSkill ? textSkillInfo : textCharAllInfo).text = info;
        Get<Button>()?.look = _skill is not null ? ControlLook.Tint : Explain.LookOf(words);
        if (withAnim && affix?.quality >= FlashFrom)
            particleFlash.Live()?.Play();
    }
}
