using System.Xml;

/// <summary>Weapons do what their kind promises, by shots that are what they look like.</summary>
internal static class ShotCheck
{
    /// <summary>Damage a second, by Data/Define/README.md. Half of it and twice as much are told.</summary>
    private static readonly Dictionary<PartSub, float> _usual = new() { [PartSub.WeaponHeavy] = 100, [PartSub.WeaponLight] = 30 };

    public static IEnumerable<Mistake> Run() => [.. Damage(), .. Kinds(), .. Missiles()];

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
        var (attack, cooldown, duration) = (WeaponCheck.Number(values, "attack", 0), WeaponCheck.Number(values, "cooldown", 1), WeaponCheck.Number(values, "duration", 0));
        return duration > 0 ? attack * (2 * duration + 1) / (duration + cooldown)
            : attack * WeaponCheck.Number(values, "attackCount", 1) * (InfoBullet.types.Contains(bullet) ? InfoBullet.Get(bullet)!.shot.attackCount : 1) / cooldown;
    }

    /// <summary>Cards tell the damage of the weapon, and what is seen and heard is that of the shot.</summary>
    private static IEnumerable<Mistake> Kinds() =>
        from weapon in WeaponCheck.All()
        where weapon.definition is not null
        let kind = weapon.definition.GetAttribute("damageType")
        let bullet = weapon.definition.GetAttribute("bullet")
        where kind != "" && InfoBullet.types.Contains(bullet)
        let right = InfoBullet.Get(bullet)!.shot.damageType
        where TextForm.Of(typeof(DamageType))!.Read(kind) is DamageType own && (own & right) == 0
        select new Mistake(XmlLines.FileOf(weapon.definition), XmlLines.LineOf(weapon.definition), $"damageType=\"{kind}\": its shot {bullet} is {right}");

    /// <summary>What looks alike can be shot down, or cannot.</summary>
    private static IEnumerable<Mistake> Missiles() =>
        from look in InfoBullet.types.Select(name => InfoBullet.Get(name)!).GroupBy(shot => shot.modelRef?.name)
        where look.Count() > 2
        from same in look.GroupBy(shot => shot.shot.isMissile)
        where same.Count() == 1
        let shot = same.Single()
        select new Mistake(shot.param.file, shot.param.line, $"isMissile=\"{(shot.shot.isMissile ? "true" : "false")}\", unlike all other shots that look like {look.Key}");
}
