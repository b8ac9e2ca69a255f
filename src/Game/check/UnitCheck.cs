using System.Text.RegularExpressions;
using System.Xml;

/// <summary>Holds hulls and craft against the ranges that Data/Define/README.md gives for each type. They may lie half as far outside again.</summary>
internal static partial class UnitCheck
{
    private const string ReadMe = "Data/Define/README.md";
    private const float Room = 1.5f;

    /// <summary>In the order of the columns, with the element below the hull.</summary>
    private static readonly (string element, string name)[] _columns =
        [("AttrBase", "hp"), ("AttrBase", "defence"), ("Engine", "moveSpeed"), ("Engine", "rotateSpeed")];

    public static IEnumerable<Mistake> Run(string folder)
    {
        var readMe = Path.Combine(folder, ReadMe);
        if (!File.Exists(readMe))
            return [];
        var rows = File.ReadLines(readMe).Select(line => line.Split('|', StringSplitOptions.TrimEntries))
            .Where(cells => cells.Length == _columns.Length + 3 && TypeIn().IsMatch(cells[1])).ToLookup(cells => TypeIn().Match(cells[1]).Groups[1].Value);
        // Of the rows for one type, such as cruisers and fortresses, the nearest counts.
        return
        [
            .. Hangars(), .. Seats(),
            .. from hull in Hulls()
               let mistakes = rows[hull.GetAttribute("unitType")].Select(row => Misfits(hull, row).ToList()).MinBy(found => found.Count)
               where mistakes is not null
               from mistake in mistakes
               select mistake,
        ];
    }

    /// <summary>Escorts come with their ship, and smaller craft start from it.</summary>
    private static IEnumerable<Mistake> Hangars() =>
        from part in Tables.names[typeof(PartDefine)].names.Select(PartDefine.GetItem).OfType<PartDefine.Item>()
        let craft = part.createUnitName
        where craft is not null
        from skill in part.nodeFixSkillList?.ChildNodes.OfType<XmlElement>() ?? []
        let mode = InfoSkill.Get(skill.GetAttribute("name"))?.category.useMode
        let right = SimpleUnitDefine.GetUnitType(craft) == UnitType.Large ? SkillUseMode.Frigate : SkillUseMode.Carrier
        where mode is SkillUseMode.Frigate or SkillUseMode.Carrier && mode != right
        select new Mistake(XmlLines.FileOf(skill), XmlLines.LineOf(skill), $"name=\"{skill.GetAttribute("name")}\" has useMode=\"{mode}\", but a {craft} needs a {right}");

    private static IEnumerable<Mistake> Seats() =>
        from name in Tables.names[typeof(SimpleUnitDefine)].names
        let seats = SimpleUnitDefine.GetAllowDrivers(name)
        where seats is not null
        from same in seats.ChildNodes.OfType<XmlElement>().GroupBy(seat => seat.GetAttribute("category"))
        from seat in same.Skip(1)
        select new Mistake(XmlLines.FileOf(seat), XmlLines.LineOf(seat), $"category=\"{same.Key}\" stands here for the second time");

    private static IEnumerable<XmlElement> Hulls() =>
    [
        .. from name in Tables.names[typeof(PartDefine)].names
           let part = PartDefine.GetItem(name)
           where part is { partType: PartType.MainFrame, nodeInfo: not null }
           select part.nodeInfo,
        .. Tables.names[typeof(SimpleUnitDefine)].names.Select(name => SimpleUnitDefine.GetItem(name)?.nodeMainFrame).OfType<XmlElement>(),
    ];

    private static IEnumerable<Mistake> Misfits(XmlElement hull, string[] row)
    {
        foreach (var ((element, name), range) in _columns.Zip(row[2..]))
            if (hull[element] is { } values && TextValue.TryFloat(values.GetAttribute(name), out var value)
                && Number().Matches(range).Select(number => float.Parse(number.Value)).ToArray() is [_, ..] ends && (value < ends[0] / Room || value > ends[^1] * Room))
                yield return new Mistake(XmlLines.FileOf(values), XmlLines.LineOf(values),
                    $"{name}=\"{values.GetAttribute(name)}\" is far from {range}, which {ReadMe} says of {row[1].Replace("`", "")}");
    }

    [GeneratedRegex("`(\\w+)`")]
    private static partial Regex TypeIn();

    [GeneratedRegex("\\d+")]
    private static partial Regex Number();
}
