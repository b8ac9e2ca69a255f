using System.Xml;

/// <summary>Weapons: how one fires must suit its numbers, its shots, and the muzzles of its model.</summary>
internal static class WeaponCheck
{
    /// <summary>Damage a second, by Data/Define/README.md. Half of it and twice as much are told.</summary>
    private static readonly Dictionary<PartSub, float> _usual = new() { [PartSub.WeaponHeavy] = 100, [PartSub.WeaponLight] = 30 };

    public static IEnumerable<Mistake> Run(KnownNames known) => [.. Firing(known), .. Damage(), .. Kinds(), .. Missiles()];

    private static IEnumerable<Mistake> Firing(KnownNames known) =>
        from weapon in All()
        where weapon.definition is not null
        let name = weapon.definition.GetAttribute("class")
        let type = known.ClassOf(name)
        from problem in type is not null ? Problems(type, weapon.definition, weapon.model) : name == "" ? ["says nobody who fires"] : []
        select new Mistake(XmlLines.FileOf(weapon.definition), XmlLines.LineOf(weapon.definition), $"class=\"{name}\" {problem}");

    private static IEnumerable<(XmlElement? definition, string model)> All() =>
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

    private static IEnumerable<Mistake> Damage() =>
        from name in Tables.names[typeof(PartDefine)].names
        let part = PartDefine.GetItem(name)
        let values = part?.nodeInfo?["AttrBase"]
        where values is not null && _usual.ContainsKey(part.partSub)
        let damage = DamageOf(values, part.nodeInfo!.GetAttribute("bullet"))
        let usual = _usual[part.partSub]
        where damage <= usual / 2 || damage >= usual * 2
        select new Mistake(XmlLines.FileOf(values), XmlLines.LineOf(values), $"{name} does {damage:0} damage a second, but a {part.partSub} about {usual}");

    /// <summary>Those that hold their fire strike twice a second, and once more while it fades.</summary>
    private static float DamageOf(XmlElement values, string bullet)
    {
        var (attack, cooldown, duration) = (Number(values, "attack", 0), Number(values, "cooldown", 1), Number(values, "duration", 0));
        return duration > 0 ? attack * (2 * duration + 1) / (duration + cooldown)
            : attack * Number(values, "attackCount", 1) * (InfoBullet.types.Contains(bullet) ? InfoBullet.Get(bullet)!.shot.attackCount : 1) / cooldown;
    }

    /// <summary>Cards tell the damage of the weapon, and what is seen and heard is that of the shot.</summary>
    private static IEnumerable<Mistake> Kinds() =>
        from weapon in All()
        where weapon.definition is not null
        let kind = weapon.definition.GetAttribute("damageType")
        let bullet = weapon.definition.GetAttribute("bullet")
        where kind != "" && InfoBullet.types.Contains(bullet)
        let right = $"{InfoBullet.Get(bullet)!.shot.damageType}"
        where right != kind
        select new Mistake(XmlLines.FileOf(weapon.definition), XmlLines.LineOf(weapon.definition), $"damageType=\"{kind}\": its shot {bullet} is {right}");

    /// <summary>What looks alike can be shot down, or cannot.</summary>
    private static IEnumerable<Mistake> Missiles() =>
        from look in InfoBullet.types.Select(name => InfoBullet.Get(name)!).GroupBy(shot => shot.modelRef?.name)
        let missiles = look.Count(shot => shot.shot.isMissile)
        where look.Count() > 2 && missiles > 0 && missiles < look.Count()
        from shot in look
        where shot.shot.isMissile == missiles * 2 < look.Count()
        select new Mistake(shot.param.file, shot.param.line, $"isMissile=\"{(shot.shot.isMissile ? "true" : "false")}\", unlike all other shots that look like {look.Key}");

    /// <summary>What is no number was told already.</summary>
    private static float Number(XmlElement? element, string name, float otherwise) =>
        TextValue.TryFloat(element?.GetAttribute(name), out var number) ? number : otherwise;

    /// <summary>Null where the model or its drawing is missing, which others tell.</summary>
    private static int? MuzzlesOf(string model)
    {
        var drawn = Resources.Load<SceneObject>("Model/" + (InfoModel.GetIfHas(model)?.infoBasic.prefab ?? model)).Live()?.Get<ModelPicture>();
        return drawn == null || drawn.picture == null ? null : Math.Max(drawn.picture.places.Count(place => place.name == "muzzle"), drawn.hasBars ? 1 : 0);
    }
}
