using System.Xml;

/// <summary>What levels and stars add is a share of the value itself, so that a nought too many or too few in any of the three is told.</summary>
internal static class GrowthCheck
{
    // Of amounts; of defence and of whatever else is counted in percent.
    private static readonly float[] _perLevel = [0.15f, 0.04f];
    private static readonly float[] _perStar = [0.2f];

    // Modules that do something else have a little hull, which grows faster: each level has to bring something.
    private const string Hull = "hp";
    private static readonly float[] _hullPerLevel = [0.4f];
    private static readonly float[] _hullPerStar = [0.6f];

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
        return Added(texts.perLevel, "levels", _perLevel, _hullPerLevel).Concat(Added(texts.perStar, "stars", _perStar, _hullPerStar));

        IEnumerable<Mistake> Added(ValueTexts.Words words, string by, float[] shares, float[] hullShares)
        {
            foreach (var name in words.names)
            {
                if (!TextValue.TryFloat(words.Get(name), out var added) || !TextValue.TryFloat(texts.numbers.Get(name), out var value) || value <= 0)
                    continue;
                var right = hasLittleHull && name == Hull ? hullShares : shares;
                if (Array.Exists(right, share => IsAbout(added, value * share)) || slow.Contains(name) && added < value * right[0])
                    continue;
                var percent = string.Join(" or ", right.Select(share => $"{share * 100:0} %"));
                yield return words.Wrong(name, $"must be {percent} of {name}=\"{texts.numbers.Get(name)}\": so much do {by} add");
            }
        }
    }

    /// <summary>What captains are good at grows like everything else.</summary>
    private static IEnumerable<Mistake> OfCaptain(XmlElement points) =>
        from stat in points.ChildNodes.OfType<XmlElement>()
        let texts = (value: stat.GetAttribute("base"), added: stat.GetAttribute("starUp"))
        where TextValue.TryFloat(texts.value, out var value) && TextValue.TryFloat(texts.added, out var added) && MathF.Abs(added - value * _perStar[0]) > 0.01f
        select new Mistake(XmlLines.FileOf(stat), XmlLines.LineOf(stat), $"starUp=\"{texts.added}\" must be {_perStar[0] * 100:0} % of base=\"{texts.value}\"");

    /// <summary>Numbers are rounded, most of them to whole ones.</summary>
    private static bool IsAbout(float added, float wanted) =>
        MathF.Abs(added - wanted) <= wanted * 0.2f + (added == MathF.Round(added) ? 0.5f : 0);
}
