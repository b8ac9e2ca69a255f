/// <summary>The lines that tell, with a small picture for each kind, how weapons and hulls suit each other.</summary>
public static class DamageLines
{
    /// <summary>The kinds of damage that hulls and shields stand more or less well.</summary>
    private static readonly DamageType[] _kinds = [DamageType.Kinetic, DamageType.Energy, DamageType.Explosive];

    private static readonly DefenceType[] _hulls = [DefenceType.Light, DefenceType.Heavy, DefenceType.Super];

    /// <summary>The classes that are told one by one where there is room.</summary>
    private static readonly DefenceType[] _classes = [.. _hulls, DefenceType.Shield, DefenceType.Building];

    public static PartAttribute OfDefence(string defence) =>
        new PartAttributeIcon("DefenceType", Named("DefenceType", defence), VaelLocalization.Get("DefenceType", defence));

    public static PartAttribute OfDamage(DamageType type)
    {
        var value = string.Join(' ', KindsOf(type).Select(kind => Named("DamageType", kind)));
        return new Strengths("DamageType", value, type == DamageType.Mine ? "DamageType_Mine" : "DamageType", type, BuiltIn(type));
    }

    /// <summary>"explosive kinetic", for texts without pictures.</summary>
    public static string NamesOf(DamageType type) => string.Join(' ', KindsOf(type).Select(kind => VaelLocalization.Get("DamageType", kind)));

    /// <summary>By how much a weapon hurts some classes more or less.</summary>
    public static PartAttribute OfAnti(DamageType type, AntiList anti)
    {
        // The line of a mining gun tells only what it is for.
        var targets = Targets(type, anti);
        var told = type == DamageType.Mine ? targets.Take(1) : targets;
        return new Strengths("WeaponAnti", string.Join(' ', told.Select(Short)), "WeaponAnti", type, anti);

        // Pictures leave room for the numbers; the description has the words. That of mining is known from the damage, and tells nothing of rocks.
        static string Short((string name, float percent) target) => ConfigInlineIcon.Get(target.name) is not "" and var icon
            ? icon + (target.name == nameof(DefenceType.Mine) ? " " + InWords(target) : AttributeValueFmt.PercentWithSign(target.percent)) : InWords(target);
    }

    /// <summary>"hulls -15%, shields +35%", for texts without pictures.</summary>
    public static string WordsOfAnti(DamageType type, AntiList anti) => TextUtils.Listed(Targets(type, anti).Select(InWords));

    private static string InWords((string name, float percent) target) =>
        $"{VaelLocalization.Get("DefenceType_Short", target.name)} {AttributeValueFmt.PercentWithSign(target.percent)}";

    /// <summary>Hulls that it hurts alike are told together.</summary>
    private static List<(string name, float percent)> Targets(DamageType type, AntiList anti)
    {
        var targets = new List<(string name, float percent)>();
        if (type == DamageType.Mine)
            Add(DefenceType.Mine);
        var most = _hulls.CountBy(hull => anti[hull]).MaxBy(same => same.Value);
        if (most.Value > 1)
            targets.Add(("AllHull", most.Key));
        foreach (var hull in _hulls)
            if (most.Value == 1 || anti[hull] != most.Key)
                Add(hull);
        Add(DefenceType.Shield);
        Add(DefenceType.Building);
        targets.RemoveAll(static target => target.percent == 0);
        return targets;

        void Add(DefenceType target) => targets.Add(($"{target}", anti[target]));
    }

    /// <summary>What a hull or a shield stands: a line for each of its strengths, and none for what it lacks.</summary>
    public static void Add(PartShowContentCollector to, ResistanceList list)
    {
        // The chance or the share that a number stands for follows it in the description. No chance is below 0.
        Numbers("Resistance", list.resistanceList, AttackCalc.ResistanceDamageFactor, least: int.MinValue);
        Numbers("Absorptivity", list.absorptivityList, AttackCalc.AbsorptivityProbFactor);
        Numbers("Deflection", list.deflectionList, AttackCalc.DeflectionProbFactor);
        if (list.immuneList.Contains(true))
            to.Add(Line("Immune", i => list.immuneList[i] ? "" : null, AttackCalc.ImmuneResistanceCondition), 1);

        void Numbers(string key, int[] values, int factor, int least = 0)
        {
            if (Array.Exists(values, v => v != 0))
                to.Add(Line(key, i => values[i] == 0 ? null : $" {values[i]}",
                [
                    .. _kinds.Select((_, i) => (object)values[i]),
                    .. _kinds.Select((_, i) => AttributeValueFmt.Percent(Math.Max(least, values[i]) * 100f / Math.Max(1, values[i] + factor))),
                ]), 1);
        }
    }

    private static PartAttributeIcon Line(string key, Func<int, string?> value, params object[] meaning)
    {
        var words = _kinds.Select((kind, i) => value(i) is { } text ? Named("DamageType", $"{kind}") + TextUtils.Highlight(text) : "");
        return new(key, string.Join(' ', words.Where(text => text != "")), meaning);
    }

    private static IEnumerable<string> KindsOf(DamageType type) => type == DamageType.Normal ? [$"{type}"]
        : Enum.GetValues<DamageType>().Where(kind => kind != DamageType.Normal && (type & kind) != 0).OrderDescending().Select(kind => $"{kind}");

    private static string Named(string type, string name) => $"{ConfigInlineIcon.Get(name)} {VaelLocalization.Get(type, name)}".TrimStart();

    /// <summary>What the kinds of damage do without traits.</summary>
    private static AntiList BuiltIn(DamageType type)
    {
        var anti = new AntiList();
        anti.Load(type, chars: null, CharType.WeaponAntiMini);
        return anti;
    }

    /// <summary>Behind its description stands a line for each class of targets, with the share of traits.</summary>
    private sealed class Strengths(string descKey, string value, string textKey, DamageType type, AntiList anti) : PartAttributeIcon(descKey, value)
    {
        public override string ToDetailDescText(Part part)
        {
            var builtIn = BuiltIn(type);
            var classes = type == DamageType.Mine ? _classes.Prepend(DefenceType.Mine) : _classes;
            return string.Join('\n', classes.Select(target => PartAttributeConfig.GetAttribueDesc(part, $"WeaponAnti_{target}",
                AttributeValueFmt.PercentWithSign(anti[target], anti[target] - builtIn[target])))
                .Prepend(PartAttributeConfig.GetAttribueDesc(part, textKey, NamesOf(type))));
        }
    }
}
