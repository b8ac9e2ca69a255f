using System.Reflection;

/// <summary>Effects are played by name. One that a model does not list shows nothing, and nobody would notice.</summary>
internal static class EffectCheck
{
    private const string Hulls = "MainFrame/";

    private static readonly Type[] _shots = [typeof(BulletCtrl), typeof(VirtualBulletCtrl)];

    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known) =>
        InTables(values).Concat(InCode().SelectMany(field =>
            _shots.Any(s => s.IsAssignableFrom(field.DeclaringType)) ? OfShots(field, known) : OfShips(field)));

    private static IEnumerable<Mistake> InTables(List<XmlValue> values) =>
        from value in values
        where value.text != "" && value.member?.IsDefined(typeof(IsPlayedAttribute)) == true && !value.text.StartsWith(Skill.UC_Prefix)
        where InfoSkill.Get(Path.GetFileNameWithoutExtension(value.file))?.infoEffectList.ContainsKey(value.text) != true
        let ship = ShipWithout(value.text)
        where ship is not null
        select new Mistake(value.file, value.line, $"{value.member!.Name}=\"{value.text}\" is no effect of {ship}{Suggestion.For(value.text, NamesOf(ship))}");

    private static IEnumerable<Mistake> OfShips(FieldInfo field) =>
        from ship in new[] { ShipWithout(NameIn(field)) }
        where ship is not null
        select new Mistake($"Data/Info/Model/{ship}.xml", 0, $"lists no effect {NameIn(field)}, which {field.DeclaringType!.Name} plays");

    private static IEnumerable<Mistake> OfShots(FieldInfo field, KnownNames known) =>
        from name in InfoBullet.types
        let shot = InfoBullet.Get(name)
        let model = shot?.modelRef?.name
        where model is not null && field.DeclaringType!.IsAssignableFrom(known.ClassOf(shot.infoController.name)) && !NamesOf(model).Contains(NameIn(field))
        select new Mistake($"Data/Info/Model/{model}.xml", 0, $"lists no effect {NameIn(field)}: the shot {name} strikes unseen");

    /// <summary>Names that the game plays by itself.</summary>
    private static IEnumerable<FieldInfo> InCode() =>
        from type in typeof(EffectCheck).Assembly.GetTypes()
        from field in type.GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where field.IsLiteral && field.IsDefined(typeof(IsPlayedAttribute))
        select field;

    private static string NameIn(FieldInfo field) => (string)field.GetRawConstantValue()!;

    /// <summary>Mines and ore are no ships: they have lists of their own, and share none.</summary>
    private static string? ShipWithout(string effect) => Tables.names[typeof(InfoModel)].names.FirstOrDefault(name =>
        (name.StartsWith(Hulls) || InfoModel.Get(name)?.infoBasic.effectsOf is not (null or "")) && !NamesOf(name).Contains(effect));

    private static IEnumerable<string> NamesOf(string model) => InfoModel.GetIfHas(model) is { } info ? info.allEffects.Keys : [];
}
