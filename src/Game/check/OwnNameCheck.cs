using System.Reflection;

/// <summary>
/// Whoever copies a line or a file forgets to change a name in it. Where there is a model, a picture or a definition of a record's own name,
/// the record must mean that one.
/// </summary>
internal static class OwnNameCheck
{
    private static readonly char[] _signs = ['/', '_', '.'];

    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known) => [.. References(values, known), .. Effects(values), .. Signs(values)];

    private static IEnumerable<Mistake> References(List<XmlValue> values, KnownNames known)
    {
        var names = new Dictionary<object, string>(ReferenceEqualityComparer.Instance);
        var owners = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var files = new Dictionary<string, string>();
        foreach (var value in values)
        {
            if (value.word is null && value.text != "")
                files[value.file] = value.text;
            if (value is { record: { } named, member.Name: "name" } && !KnownNames.IsReference(value))
                names[named] = value.text;
            if (value is { record: { } record, owner: { } owner })
                owners[record] = owner;
        }

        // A group of towers may hold others, too, and a mission is called after anything.
        return from value in values
               where KnownNames.IsReference(value) && value.record is not InfoMissionList.Unit && !int.TryParse(value.text, out _)
               let own = NameAround(value)
               where own is not null
               group value by (value.file, value.member, own) into same
               let right = same.Select(value => Candidates(value, same.Key.own).FirstOrDefault(name => known.Knows(value, name))).FirstOrDefault(name => name is not null)
               where right is not null && same.All(value => value.text != right)
               let first = same.First()
               select new Mistake(first.file, first.line, $"{first.word}=\"{first.text}\" belongs to another: {same.Key.own} has \"{right}\"");

        string? NameAround(XmlValue value)
        {
            for (var record = value.record; record is not null; record = owners.GetValueOrDefault(record))
                if (names.TryGetValue(record, out var name))
                    return name;
            return files.GetValueOrDefault(value.file);
        }
    }

    /// <summary>From "Weapon/Mortar", WH_BeamLance leads to "Weapon/BeamLance". Decks are called after their craft, which come first: "CraneDeck".</summary>
    private static IEnumerable<string> Candidates(XmlValue value, string own)
    {
        var name = own[(own.LastIndexOfAny(_signs) + 1)..];
        yield return value.text[..(value.text.IndexOfAny(_signs) + 1)] + own;
        yield return value.text[..(value.text.LastIndexOfAny(_signs) + 1)] + name;
        if (value.member!.GetCustomAttributes<RefersToAttribute>().Any(to => to.type == typeof(SimpleUnitDefine)))
            while ((name = name[..Math.Max(0, name.AsSpan().LastIndexOfAnyInRange('A', 'Z'))]) != "")
                yield return name;
    }

    /// <summary>Models play some effects by the names of their types.</summary>
    private static IEnumerable<Mistake> Effects(List<XmlValue> values)
    {
        var types = Tables.names[typeof(DefineEffectStyle)].names.Select(name => name.Split('@')[0]).ToHashSet();
        return from type in values.Of<InfoEffect>(nameof(InfoEffect.effectType))
               where type.text != type.record.name && types.Contains(type.record.name)
               select type.Wrong($"belongs to another: there is an effect of the type {type.record.name}");
    }

    private static IEnumerable<Mistake> Signs(List<XmlValue> values) =>
        from sign in values.Of<ConfigInlineIcon.Item>(nameof(ConfigInlineIcon.Item.tag))
        let own = sign.record.name[(sign.record.name.LastIndexOf('.') + 1)..]
        let file = $"GUI/CommonIcon/InlineIcon/Icon32_{sign.record.assetId}"
        let pictures = Resources.Load<SpriteAsset>(file).Live()?.ListSpriteGroup ?? []
        let problem = !pictures.Exists(picture => picture.Tag == sign.text) ? $"is no picture of {file}.xml"
            : sign.text != own && pictures.Exists(picture => picture.Tag == own) ? $"belongs to another: there is a picture \"{own}\""
            : null
        where problem is not null
        select sign.Wrong(problem);
}
