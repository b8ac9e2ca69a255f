public partial class InfoSkill
{
    /// <summary>Brings cooldown and costs within the limits of the game, and splits the card usages.</summary>
    public void Check(string name)
    {
        if (category.cardUsage != "")
        {
            category.cardUsageList = category.cardUsage.Split('|');
            category.cardMainUsage = category.cardUsageList[0];
        }
        else if (isUseModeCard)
            VaelLog.Error("InfoSkill: cardUsageList is empty:" + name);

        LimitCooldown(ConfigBattleCore._);
        LimitCardPoints(ConfigBattleCore._);
    }

    private void LimitCooldown(ConfigBattleCore limits)
    {
        if (generic.cooldown >= limits.SkillOneOffCDCondition)
            generic.cooldown = generic.minCooldown = limits.SkillOneOffCDCondition;
        else if (generic.cooldown < 0)
            generic.cooldown = generic.minCooldown = 0;
        else if (generic.cooldown > 0)
        {
            var least = isUseModeCard ? limits.SkillCardCooldownMinLimit : limits.SkillCooldownMinLimit;
            if (generic.minCooldown <= 0)
                generic.minCooldown = (int)(generic.cooldown * limits.SkillCooldownDefaultMinPercent * 0.01f);
            generic.minCooldown = Math.Max(generic.minCooldown, least);
            generic.cooldown = Math.Max(generic.cooldown, least);
        }
    }

    private void LimitCardPoints(ConfigBattleCore limits)
    {
        var least = limits.SkillCardPointCostMinLimit;
        if (!isUseModeCard)
            generic.cardPointCost = generic.minCardPointCost = 0;
        else if (generic.cardPointCost <= 0)
            generic.cardPointCost = generic.minCardPointCost = least;
        else
        {
            if (generic.minCardPointCost <= 0)
                generic.minCardPointCost = (int)(limits.SkillCardPointCostDefaultMinPercent * generic.cardPointCost * 0.01f);
            generic.minCardPointCost = Math.Max(generic.minCardPointCost, least);
            generic.cardPointCost = Math.Max(generic.cardPointCost, least);
        }
    }
}
