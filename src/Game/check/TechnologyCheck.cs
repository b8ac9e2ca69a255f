/// <summary>Players can raise each technology, once they have raised what comes before it.</summary>
internal static class TechnologyCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values) =>
        from tech in values.Of<InfoTalentTech>(nameof(InfoTalentTech.front))
        let problem = ComplainOfFront(tech.record)
        where problem is not null
        select tech.Wrong(problem);

    /// <summary>Null where what must be raised before can be raised as far.</summary>
    private static string? ComplainOfFront(InfoTalentTech tech)
    {
        const string branch = "Classify";
        var before = ZTTalentTechDefine.inst.techs.FindAll(other => other != tech
            && (tech.front == branch + "All" || tech.front == branch + other.classify || tech.front == $"{other.type}"));
        var most = before.Sum(other => other.maxLevel);
        return before.Count == 0 ? $"is no technology{Suggestion.For(tech.front, ZTTalentTechDefine.inst.techs.Select(other => $"{other.type}"))}"
            : most < tech.frontParam ? $"has {most} levels: frontParam=\"{tech.frontParam}\" never comes"
            : null;
    }
}
