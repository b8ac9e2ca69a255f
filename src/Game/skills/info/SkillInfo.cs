/// <summary>A skill as a part brings it: which one, how strong, and what characteristics made of it.</summary>
public partial class SkillInfo
{
    // Where it comes from.
    public const string Remark_Fix = "Fix";
    public const string Remark_Captain = "Captain";
    public const string Remark_Instruction = "Instruction";
    public const string Remark_Affix = "Affix";
    public const string Remark_StarUpUnlock = "StarUpUnlock";

    public string name, remark;

    /// <summary>False where the ship lacks what the skill needs, or its hero is no captain.</summary>
    public bool valid = true;

    public IPartProperty partLevel;

    /// <summary>Null for a name that no table knows. Lists drop such a skill.</summary>
    public readonly InfoSkill infoSkill = null!;

    public SkillAttr skillAttr = new();
    public int quality, levelAdd, starAdd;

    // From the definition, then with what characteristics add or take away.
    public float duration, durationBase, cooldown, cooldownBase, minCooldown, cooldownCharSubTotal, prepareTime;
    public int cardPointCost, cardPointCostBase, minCardPointCost, cardPointCostCharSubTotal, maxCastCount, maxCastCountBase;

    // Written by CharacteristicsList.GetCharSkillGain, then applied.
    public int levelCharAdd, starCharAdd, specialUp, attackCountCharAdd, maxCastCountCharAdd, cardPointCostCharSub;
    public float attrAddPercentChar, durationCharAdd, cooldownCharSub, cooldownCharSubPercent, cardPointCostCharSubPercent;

    private readonly SkillInfoModifier? _modifier;

    public SkillInfo(IPartProperty part, string name, int quality, int levelAdd, int starAdd, string remark)
    {
        partLevel = part;
        this.name = name;
        this.quality = quality;
        this.levelAdd = levelAdd;
        this.starAdd = starAdd;
        this.remark = remark;
        if (InfoSkill.Get(name) is not { } definition)
            return;
        infoSkill = definition;
        if (infoSkill.specific.quality >= 0)
            this.quality = infoSkill.specific.quality;
        var usual = infoSkill.generic;
        duration = usual.duration;
        durationBase = usual.duration;
        cooldown = usual.cooldown;
        cooldownBase = usual.cooldown;
        minCooldown = usual.minCooldown;
        prepareTime = usual.prepareTime;
        cardPointCost = usual.cardPointCost;
        cardPointCostBase = usual.cardPointCost;
        minCardPointCost = usual.minCardPointCost;
        maxCastCount = usual.maxCastCount;
        maxCastCountBase = usual.maxCastCount;
        if (infoSkill.controller.modifier != "")
            _modifier = SkillInfoModifierFactory.Create(infoSkill.controller.modifier, this);
    }

    public int level => partLevel.level + levelAdd + levelCharAdd;
    public int star => partLevel.star + starAdd + starCharAdd;
    public bool isInstruction => infoSkill.isInstruction;
    public SkillUseMode useMode => infoSkill.category.useMode;
    public SkillCategory skillCategory => infoSkill.category.category;
    public string cardMainUsage => infoSkill.category.cardMainUsage;
    public string[] cardUsageList => infoSkill.category.cardUsageList ?? [];

    /// <summary>One of <see cref="PositionCategory"/>: that of the definition, else that of the part, else what fits the use of the card.</summary>
    public string positionCategory => infoSkill.category.positionCategory is not "" and var own ? own
        : !isInstruction && partLevel.part is var part && part != null ? PartDefine.GetPositionCategory(part.name)
        : infoSkill.GuessPositionCategoryWithUsage();

    public bool IsAffix() => remark.StartsWith(Remark_Affix, StringComparison.Ordinal);
    public bool IsCaptain() => remark == Remark_Captain;
    public string GetAffixId() => IsAffix() ? remark[(remark.IndexOf('.', StringComparison.Ordinal) + 1)..] : "";

    /// <summary>Which of its part's entries it is about: a hangar may launch several kinds of craft, each with a skill of its own.</summary>
    public int unitCreateIndex => (int)infoSkill.attrBase.GetFloat(nameof(SkillModuleLaunch.unitCreateIndex), 0);

    /// <summary>What it launches from its part; empty for all else.</summary>
    public string launchedUnitName =>
        useMode is SkillUseMode.Carrier or SkillUseMode.Frigate ? PartDefine.GetCreateUnitName(partLevel.name, unitCreateIndex) : "";

    public string GetCarrierUnitName() => useMode is SkillUseMode.Carrier or SkillUseMode.Frigate ? infoSkill.info.GetStr("unitName", "") : "";

    /// <summary>What a battle reads, at each recalculation of the ship.</summary>
    public void ApplySkillAttr(Unit? unit, Part? part)
    {
        _modifier?.OnGenericBaseLoad(part == null ? null : OwnerOf(part), part);
        duration = durationBase + durationCharAdd;
        ApplyCooldown();
        ApplyCardPoints();
        if (maxCastCountBase < 1)
            maxCastCountBase = maxCastCountCharAdd = 0;
        maxCastCount = maxCastCountBase + maxCastCountCharAdd;
        skillAttr.Load(this, unit);
        _modifier?.OnSkillAttrLoad(unit, part);
    }

    /// <summary>
    /// From whoever made it, at the end. A modifier written in Lua and the skill hold each other, and neither kind of memory sees that
    /// the other is garbage.
    /// </summary>
    public void Release() => (_modifier as IScripted)?.ReleaseLua();

    /// <summary>The ship of a part. A simple ship is one object with its part.</summary>
    internal static Unit? OwnerOf(Part part) => part.unit != null ? part.unit : part.Get<Unit>();

    private void ApplyCooldown()
    {
        // What is cast once in a battle does not cool down: it has no more casts.
        if (cooldownBase >= ConfigBattleCore._.SkillOneOffCDCondition && maxCastCountBase < 1)
            maxCastCountBase = 1;
        if (!(cooldownBase > 0 && cooldownBase < ConfigBattleCore._.SkillOneOffCDCondition))
        {
            cooldown = cooldownBase = cooldownCharSub = cooldownCharSubPercent = cooldownCharSubTotal = 0;
            return;
        }
        cooldownCharSubTotal = AttributeValueFmt.F(cooldownCharSubPercent * 0.01f * cooldownBase) + cooldownCharSub;
        cooldown = Math.Max(AttributeValueFmt.F(cooldownBase - cooldownCharSubTotal), minCooldown);
    }

    private void ApplyCardPoints()
    {
        if (cardPointCostBase < 1)
        {
            cardPointCost = cardPointCostBase = cardPointCostCharSub = cardPointCostCharSubTotal = 0;
            cardPointCostCharSubPercent = 0;
            return;
        }
        cardPointCostCharSubTotal = cardPointCostCharSub + (int)(cardPointCostCharSubPercent * cardPointCostBase / 100);
        cardPointCost = Math.Max(cardPointCostBase - cardPointCostCharSubTotal, minCardPointCost);
    }
}
