public partial class InfoAffix
{
    private static readonly VaelWeightEvent<InfoAffix> _draw = new();

    /// <summary>Picks an affix for a part that is being made; null when none fits. Those near the item level of the part are picked more often.</summary>
    public static InfoAffix? Random(DataPartRandomCreator data, Category cate) =>
        Pick(data, cate, affix => affix.ilvl <= data.ilvl, affix => Math.Abs(data.ilvl - affix.ilvl) switch
    {
        > 40 => ConfigPartRandom._.AffixRandomReduceD2,
        > 20 => ConfigPartRandom._.AffixRandomReduceD1,
        _ => 1,
    });

    /// <summary>Picks one of exactly this quality, whatever its item level.</summary>
    public static InfoAffix? QualityRandom(DataPartRandomCreator data, int quality, Category cate) =>
        Pick(data, cate, affix => affix.quality == quality, _ => 1);

    private static InfoAffix? Pick(DataPartRandomCreator data, Category cate, Predicate<InfoAffix> isAllowed, Func<InfoAffix, float> nearness)
    {
        _draw.Clear();
        var kind = _GetEnableFlag(data.type, data.sub, data.name);
        foreach (var affix in _byLevel)
        {
            var fits = (kind & affix.enableFlag) != 0;
            if (affix.active && affix.cate == cate && (fits || (kind & affix.enableHalfFlag) != 0) && isAllowed(affix) && affix.CanJoin(data))
                _draw.AddEvent(affix, affix.weight * (fits ? 1 : ConfigPartRandom._.AffixRandomReduceH) * nearness(affix));
        }

        return _draw.Get();
    }

    private bool CanJoin(DataPartRandomCreator data)
    {
        if (data.HasAffix(id) || data.HasAffixNameKind(id) || !data.player.permissions.HasAffixPackage(this))
            return false;
        // A part has no skill twice.
        if (isSkill)
            return !data.skills.Exists(s => s.name == skillName);
        return CanApply(data, charType1, scope1) && (charType2 == CharType.None || CanApply(data, charType2, scope2));
    }

    // What reaches other parts needs no use for the part itself.
    private static bool CanApply(DataPartRandomCreator data, CharType type, CharScope scope) =>
        scope != CharScope.Self || CharAppliable.ApplyCheck(data.type, data.sub, data.skills, type, "", DamageType.Normal);
}
