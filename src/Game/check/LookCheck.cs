/// <summary>What effects look and sound like. Most are called after their template: "Small" of "ModelAppear" after ModelAppearSmall.</summary>
internal static class LookCheck
{
    private static readonly List<UnitType> _sizes = [UnitType.Small, UnitType.Middle, UnitType.Large, UnitType.Huge];

    public static IEnumerable<Mistake> Run(List<XmlValue> values, KnownNames known)
    {
        var looks = values.Of<EffectStyle>(nameof(EffectStyle.model)).Where(look => look.text.Contains('/')).Select(look => new Look(look)).ToList();
        return [.. Templates(looks), .. Sounds(values, looks, known), .. Sizes(values)];
    }

    private static IEnumerable<Mistake> Templates(List<Look> looks) =>
        from same in looks.GroupBy(look => look.type)
        let starts = same.Where(look => look.isCalledAfterTemplate).Select(look => look.template[..^look.name.Length]).Distinct().ToList()
        from look in same
        let right = look.name == "*" ? look.type : starts.Select(start => start + look.name).FirstOrDefault(Exists)
        where right is not null && Exists(right) && !look.template.StartsWith(right, StringComparison.Ordinal)
        select look.at.Wrong($"belongs to another: there is \"Effect/{right}\"");

    private static IEnumerable<Mistake> Sounds(List<XmlValue> values, List<Look> looks, KnownNames known) =>
        from sound in values.Of<EffectStyle>(nameof(EffectStyle.audio))
        let look = looks.Find(look => look.at.record == sound.record)
        where look is { isCalledAfterTemplate: true } && sound.text != look.template && looks.Exists(other => other.template == sound.text)
            && known.Knows(sound.value, look.template)
        select sound.Wrong($"belongs to another: there is \"{look.template}\"");

    /// <summary>A fighter does not go down like a cruiser.</summary>
    private static IEnumerable<Mistake> Sizes(List<XmlValue> values) =>
        from effect in values.Of<InfoEffect>(nameof(InfoEffect.effectName))
        let size = _sizes.FindIndex(size => $"{size}" == effect.text)
        let name = Path.GetFileNameWithoutExtension(effect.value.file)
        let isHull = Tables.names[typeof(InfoModel)].names.Contains($"MainFrame/{name}")
        where size >= 0 && (isHull || Tables.names[typeof(SimpleUnitDefine)].names.Contains(name))
        let own = _sizes.IndexOf(isHull ? UnitType.Huge : SimpleUnitDefine.GetUnitType(name))
        where own >= 0 && Math.Abs(size - own) > 1
        select effect.Wrong($"is for other ships: {name} is {_sizes[own]}");

    private static bool Exists(string template) => Resources.Load<SceneObject>($"Model/Effect/{template}") != null;

    private sealed record Look(Written<EffectStyle> at)
    {
        public readonly string type = at.record.set.fullname.Split('@')[0], name = at.record.set.fullname.Split('@')[1], template = at.text.Split('/')[1];

        public bool isCalledAfterTemplate => name != "*" && template.EndsWith(name, StringComparison.Ordinal);
    }
}
