/// <summary>What characteristics make of the skills of their part.</summary>
public partial class CharacteristicsList
{
    public void GetCharSkillGain(SkillInfo skillInfo)
    {
        skillInfo.levelCharAdd = 0;
        skillInfo.starCharAdd = 0;
        skillInfo.specialUp = 0;
        skillInfo.attackCountCharAdd = 0;
        skillInfo.maxCastCountCharAdd = 0;
        skillInfo.cardPointCostCharSub = 0;
        skillInfo.cardPointCostCharSubPercent = 0;
        skillInfo.attrAddPercentChar = 0;
        skillInfo.durationCharAdd = 0;
        skillInfo.cooldownCharSub = 0;
        skillInfo.cooldownCharSubPercent = 0;
        foreach (var characteristic in charList)
            if (CharAppliable.IsSkill(characteristic.type) && CharAppliable.Suits(skillInfo.infoSkill, characteristic.type, characteristic.target))
                Give(skillInfo, characteristic);
    }

    private static void Give(SkillInfo to, Characteristic gift)
    {
        switch (gift.type)
        {
            case < CharType._SkillLevelUpEnd or CharType.SkillTargetLevelAdd:
                to.levelCharAdd += gift.valueInt;
                break;
            case < CharType._SkillCDReducePercentEnd or CharType.SkillTargetCooldownReducePercent
                or CharType.SkillInstructionCooldownReducePercent or CharType.SkillInstructionTargetCooldownReducePercent:
                to.cooldownCharSubPercent += gift.valueFloat;
                break;
            case < CharType._SkillCardPointCostReducePercentEnd or CharType.SkillTargetCardPointCostReducePercent
                or CharType.SkillInstructionPointCostReducePercent or CharType.SkillInstructionTargetPointCostReducePercent:
                to.cardPointCostCharSubPercent += gift.valueFloat;
                break;
            case < CharType._SkillAttrAddEnd or CharType.SkillTargetAttrAddPercent:
                to.attrAddPercentChar += gift.valueFloat;
                break;
            case CharType.SkillAttrSpecialUp or CharType.SkillTargetAttrSpecialUp:
                to.specialUp += gift.valueInt;
                break;
            case CharType.SkillInstructionCooldownReduce or CharType.SkillInstructionTargetCooldownReduce:
                to.cooldownCharSub += gift.valueInt;
                break;
            case CharType.SkillInstructionPointCostReduce or CharType.SkillInstructionTargetPointCostReduce:
                to.cardPointCostCharSub += gift.valueInt;
                break;
            case CharType.SkillMaxCastCountAdd or CharType.SkillTargetMaxCastCountAdd:
                to.maxCastCountCharAdd += gift.valueInt;
                break;
            case CharType.SkillAttackCountAdd or CharType.SkillTargetAttackCountAdd:
                to.attackCountCharAdd += gift.valueInt;
                break;
            case CharType.SkillDurationAdd or CharType.SkillTargetDurationAdd:
                to.durationCharAdd += gift.valueFloat;
                break;
        }
    }
}
