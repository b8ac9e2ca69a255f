public partial class InfoSkill
{
    // What a skill is follows from the names of its numbers and settings, whatever their values.
    public bool canLevelUp => attrLevelUp.Count > 0;
    public bool canAttrGain => attrGain is { Count: > 0 };
    public bool canSpecialUp => attrSpecialUp is { Count: > 0 };
    public bool isAttack => attrBase.ContainsKey("attack") || info.ContainsKey("isAttack");
    public bool hasAttackCount => attrBase.ContainsKey("attackCount");
    public bool isUnitMedic => attrBase.ContainsKey("unitMedic") || info.ContainsKey("isUnitMedic");
    public bool isShieldMedic => attrBase.ContainsKey("shieldMedic") || info.ContainsKey("isShieldMedic");

    public bool isMedic =>
        attrBase.ContainsKey("unitMedic") || attrBase.ContainsKey("shieldMedic") || attrBase.ContainsKey("armorMedic") || info.ContainsKey("isMedic");

    public bool isUnitCreate =>
        category.useMode is SkillUseMode.Frigate or SkillUseMode.Carrier || info.ContainsKey("unitName") || info.ContainsKey("isUnitCreate");

    public bool isDuration => generic.duration > 0;
    public bool hasMaxCastCount => generic.maxCastCount > 0;

    public bool isUseModeCard => category.useMode is SkillUseMode.SelfCard or SkillUseMode.FriendCard;

    /// <summary>An order that every ship has.</summary>
    public bool isInstruction => category.useMode == SkillUseMode.SelfCard && category.instructionType != "";

    public bool isCooldown => !isInstruction && cools;
    public bool isInstructionCooldown => isInstruction && cools;
    public bool isCardPointCost => !isInstruction && isUseModeCard && generic.cardPointCost > 0;
    public bool isInstructionCardPointCost => isInstruction && generic.cardPointCost > 0;

    // From a certain length on, a cooldown means: once in a battle.
    private bool cools => generic.cooldown > 0 && generic.cooldown < ConfigBattleCore._.SkillOneOffCDCondition;

    public bool IsCharTarget(string target) => target == name;
    public bool IsInstructionCharTarget(string target) => target == category.instructionType;

    /// <summary>Which of <see cref="PositionCategory"/> fits the use of the card.</summary>
    public string GuessPositionCategoryWithUsage() => category.cardMainUsage switch
    {
        CardUsageType.Damage => PositionCategory.Skill,
        CardUsageType.Debuff => PositionCategory.Attack,
        CardUsageType.Shield or CardUsageType.AntiAir or CardUsageType.Defence or CardUsageType.DispelSelf => PositionCategory.Defence,
        CardUsageType.BuffSelf when category.category == SkillCategory.Damage => PositionCategory.Attack,
        CardUsageType.BuffSelf when category.category == SkillCategory.Modify => PositionCategory.Defence,
        _ => PositionCategory.Support,
    };
}
