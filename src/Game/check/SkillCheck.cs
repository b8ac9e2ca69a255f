using System.Reflection;

/// <summary>Skills hold together: who casts one, whom it is for, and how often. A copied line that was not changed shows as a contradiction.</summary>
internal static class SkillCheck
{
    // Seconds. Who is to be cast once a battle has a cooldown that never ends.
    private const float Shortest = 2, Longest = 120;

    public static IEnumerable<Mistake> Run(List<XmlValue> values)
    {
        var most = Tables.names[typeof(PartDefine)].names.Select(name => PartDefine.GetItem(name)?.nodeInfo?["AttrBase"]?.GetAttribute("cardPointMax"))
            .Max(text => TextValue.TryFloat(text, out var points) ? points : 0);
        return [.. Kinds(values), .. Times(values), .. Lights(values),
            .. from cost in values.Of<InfoSkill.Generic>(nameof(InfoSkill.Generic.cardPointCost))
               where cost.record.cardPointCost > most
               select cost.Wrong($"is more than the {most} points that a hull holds")];
    }

    private static IEnumerable<Mistake> Kinds(List<XmlValue> values) =>
    [
        .. from end in values.Of<InfoSkill.Target>(nameof(InfoSkill.Target.finder))
           where end.value.owner is InfoSkill
           let problem = Complain((InfoSkill)end.value.owner!, end.text)
           where problem is not null
           select end.Wrong(problem),
        .. from kind in values.Of<InfoSkill.Controller>(nameof(InfoSkill.Controller.clazz))
           where kind.value.owner is InfoSkill
           let mode = ((InfoSkill)kind.value.owner!).category.useMode
           where GameClasses.Find(kind.text, mode == SkillUseMode.Special ? typeof(SkillSelfBuffTrigger) : typeof(SkillSelfBuffPassive)) is not null
           select kind.Wrong($"does not go with useMode=\"{mode}\": it {(mode == SkillUseMode.Special ? "waits for a card" : "works all the time")}"),
        .. from use in values.Of<InfoSkill.Category>(nameof(InfoSkill.Category.cardUsage))
           let skill = use.value.owner as InfoSkill
           where skill is not null && skill.attrBase.Keys.Any(name => name.StartsWith("hpRecover", StringComparison.Ordinal))
               && !(skill.isMedic && use.text.Contains(CardUsageType.Recover))
           select use.Tell("a card that mends needs cardUsage=\"Recover\" and <Info isMedic=\"true\" />"),
    ];

    private static IEnumerable<Mistake> Times(List<XmlValue> values) =>
    [
        .. from wait in values.Of<InfoSkill.Generic>(nameof(InfoSkill.Generic.cooldown))
           let isCard = wait.value.owner is InfoSkill { isUseModeCard: true }
           where TextValue.TryFloat(wait.text, out var seconds) && seconds > 0
               && (seconds < Shortest && isCard || seconds > Longest && seconds < ConfigBattleCore._.SkillOneOffCDCondition)
           select wait.Wrong($"is not from {Shortest} to {Longest} seconds"),
        .. from time in values.Of<InfoSkill.Generic>(nameof(InfoSkill.Generic.duration))
           where time.record.maxCastCount != 1 && time.record.cooldown > 0 && time.record.duration > time.record.cooldown
           select time.Wrong($"is longer than cooldown=\"{time.record.cooldown}\""),
    ];

    /// <summary>Null for a finder that suits the skill.</summary>
    private static string? Complain(InfoSkill skill, string finder)
    {
        var isOwn = finder.StartsWith("SkillTargetSelf", StringComparison.Ordinal);
        if (!isOwn && GameClasses.Find(skill.controller.clazz, typeof(SkillSelfBuff)) is not null)
            return $"is not whom class=\"{skill.controller.clazz}\" helps: its own ship";
        var isFriend = finder.StartsWith("SkillTargetFriend", StringComparison.Ordinal);
        return isOwn && skill.category.useMode == SkillUseMode.FriendCard || isFriend && skill.category.useMode == SkillUseMode.SelfCard
            ? $"does not go with useMode=\"{skill.category.useMode}\""
            : null;
    }

    /// <summary>Whoever sees a hull light up knows whether it will strike or hold out.</summary>
    private static IEnumerable<Mistake> Lights(List<XmlValue> values) =>
        from light in values
        where light is { record: InfoSkill.CastEffect, owner: InfoSkill { category.cardUsageList: not null }, member: not null } && light.member.IsDefined(typeof(IsPlayedAttribute))
        let isBrace = light.text is "LookDefence" or "LookBrace"
        where isBrace || light.text is "LookAttack" or "LookSalvo"
        let uses = ((InfoSkill)light.owner!).category.cardUsageList!
        let holdsOut = uses.Count(use => use is CardUsageType.Defence or CardUsageType.Shield)
        where (isBrace ? holdsOut == 0 : holdsOut == uses.Length) || light.text == "LookSalvo" && !uses.Contains(CardUsageType.Damage)
        select new Mistake(light.file, light.line, $"{light.word}=\"{light.text}\" is not how a card for {string.Join(" and ", uses)} looks");
}
