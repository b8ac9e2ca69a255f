using System.Xml;

/// <summary>Weapons: how one fires must suit its numbers, and the muzzles of its model.</summary>
internal static class WeaponCheck
{
    public static IEnumerable<Mistake> Run(KnownNames known) =>
        from weapon in All()
        where weapon.definition is not null
        let name = weapon.definition.GetAttribute("class")
        let type = known.ClassOf(name)
        from problem in type is not null ? Problems(type, weapon.definition, weapon.model) : name == "" ? ["says nobody who fires"] : []
        select new Mistake(XmlLines.FileOf(weapon.definition), XmlLines.LineOf(weapon.definition), $"class=\"{name}\" {problem}");

    public static IEnumerable<(XmlElement? definition, string model)> All() =>
    [
        .. from name in Tables.names[typeof(PartDefine)].names
           let part = PartDefine.GetItem(name)
           where part?.partType == PartType.Weapon
           select (part.nodeInfo, part.modelRefName),
        .. from name in Tables.names[typeof(SimpleUnitDefine)].names
           let unit = SimpleUnitDefine.GetItem(name)
           where unit is not null
           select (unit.nodeWeapon, unit.modelRefName),
    ];

    private static IEnumerable<string> Problems(Type type, XmlElement definition, string model)
    {
        var holds = type.IsAssignableTo(typeof(WeaponHold));
        var shots = (int)Number(definition["AttrBase"], "attackCount", 1);
        if (!holds && !type.IsAssignableTo(typeof(WeaponBurst)))
            yield break;
        if (holds != (definition.GetAttribute("attackMode") == nameof(AttackMode.DPC)))
            yield return holds ? "holds its fire and needs attackMode=\"DPC\"" : "fires single shots, which attackMode=\"DPC\" denies";
        if (!holds && shots > 1 && Number(definition, "attackInterval", 0) <= 0)
            yield return $"needs an attackInterval between its {shots} shots";
        if (MuzzlesOf(model) is { } count && (holds || type == typeof(WeaponUnitNormalMulti) ? shots != count : count == 0))
            yield return $"fires from {shots} muzzles (attackCount), but {model} has {count}";
    }

    /// <summary>What is no number was told already.</summary>
    public static float Number(XmlElement? element, string name, float otherwise) =>
        TextValue.TryFloat(element?.GetAttribute(name), out var number) ? number : otherwise;

    /// <summary>Null where the model or its drawing is missing, which others tell.</summary>
    private static int? MuzzlesOf(string model)
    {
        var drawn = Resources.Load<SceneObject>("Model/" + (InfoModel.GetIfHas(model)?.infoBasic.prefab ?? model)).Live()?.Get<ModelPicture>();
        return drawn == null || drawn.picture == null ? null : Math.Max(drawn.picture.places.Count(place => place.name == "muzzle"), drawn.hasBars ? 1 : 0);
    }
}
