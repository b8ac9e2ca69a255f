using System.Xml;

/// <summary>What levels and stars add is a share of the value itself, so that a nought too many or too few in any of the three is told.</summary>
internal static class GrowthCheck
{
    // The least and the most that can be meant, and what is usual: percentages grow more slowly than amounts.
    private static readonly (float least, float most, string usual)
        _perLevel = (0.02f, 0.3f, "levels add 4 to 15 %"), _perStar = (0.03f, 1, "stars add about 20 %");

    // Modules that do something else have a little hull, which grows faster: each level has to bring something.
    private const string Hull = "hp";
    private static readonly (float least, float most, string usual)
        _hullPerLevel = (0.1f, 0.5f, "levels add about 40 %"), _hullPerStar = (0.1f, 1, "stars add about 60 %");

    public static IEnumerable<Mistake> Run() =>
    [
        .. from part in Tables.names[typeof(PartDefine)].names.Select(PartDefine.GetItem).OfType<PartDefine.Item>()
           from mistake in (part.nodeInfo is null ? [] : Of(part.nodeInfo, hasLittleHull: part.partType == PartType.Module && part.partSub != PartSub.ModuleArmor))
               .Concat(part.nodeStatPoint is null ? [] : OfCaptain(part.nodeStatPoint))
           select mistake,
        .. from unit in Tables.names[typeof(SimpleUnitDefine)].names.Select(SimpleUnitDefine.GetItem).OfType<SimpleUnitDefine.Item>()
           from node in new[] { unit.nodeWeapon, unit.nodeMainFrame, unit.nodeShieldGen }
           where node is not null
           from mistake in Of(node)
           select mistake,
        .. from skill in Tables.names[typeof(InfoSkill)].names.Select(InfoSkill.Get).OfType<InfoSkill>()
           from mistake in Of(ValueTexts.Of(skill), hasLittleHull: false, (skill.attrLimit ?? []).Keys)
           select mistake,
        .. from skill in Tables.names[typeof(InfoSkill)].names.Select(InfoSkill.Get).OfType<InfoSkill>()
           let limits = ValueTexts.Words.Of(skill.attrLimit ?? [])
           from name in limits.names
           where TextValue.TryFloat(limits.Get(name), out var most) && most > 0 && skill.attrBase.GetFloat(name, 0) > most
           select limits.Wrong(name, $"is less than the {skill.attrBase.GetFloat(name, 0)} with which the skill begins"),
    ];

    private static IEnumerable<Mistake> Of(XmlElement element, bool hasLittleHull = false) => Of(ValueTexts.Of(element), hasLittleHull, []);

    /// <param name="hasLittleHull">It is a module, and no armour.</param>
    /// <param name="slow">Values that go only so far, and may take their time.</param>
    private static IEnumerable<Mistake> Of(ValueTexts texts, bool hasLittleHull, IEnumerable<string> slow)
    {
        foreach (var (words, ofAll, ofHull) in new[] { (texts.perLevel, _perLevel, _hullPerLevel), (texts.perStar, _perStar, _hullPerStar) })
            foreach (var name in words.names)
            {
                var share = hasLittleHull && name == Hull ? ofHull : ofAll;
                if (Complain(words.Get(name), name, texts.numbers.Get(name), slow.Contains(name) ? share with { least = 0 } : share) is { } problem)
                    yield return words.Wrong(name, problem);
            }
    }

    /// <summary>What captains are good at grows like everything else.</summary>
    private static IEnumerable<Mistake> OfCaptain(XmlElement points) =>
        from stat in points.ChildNodes.OfType<XmlElement>()
        let added = stat.GetAttribute("starUp")
        let problem = Complain(added, "base", stat.GetAttribute("base"), _perStar)
        where problem is not null
        select new Mistake(XmlLines.FileOf(stat), XmlLines.LineOf(stat), $"starUp=\"{added}\" {problem}");

    /// <summary>Null where all is well. What gets less, such as the seconds between two shots, does so ten times as slowly: a hull would soon be gone.</summary>
    private static string? Complain(string? growth, string name, string? number, (float least, float most, string usual) share) =>
        TextValue.TryFloat(growth, out var added) && TextValue.TryFloat(number, out var value) && value > 0
            // Rounded, or a tenth of 3.6 would be more than a tenth.
            && (added < 0 ? MathF.Round(-added / value, 3) > share.most / 10 : added < value * share.least || added > value * share.most)
            ? $"is {added / value * 100:0.#} % of {name}=\"{number}\", but {share.usual}{(added < 0 ? $", or take {share.most * 10:0} % at most" : "")}"
            : null;
}
