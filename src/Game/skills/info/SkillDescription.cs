/// <summary>Writes out one skill: its description with all numbers in it, and where these come from.</summary>
internal sealed class SkillDescription
{
    private const string Descriptions = "SkillDesc", Hundredth = "~hundredth", Chance = "~chance";

    /// <summary>What every skill can have. A description that names one of them itself makes its line needless.</summary>
    private static readonly string[] _common = ["cooldownReducePercent", "cardPointCostReducePercent", "auraAreaDesc", "duration", "maxCastCount"];

    /// <summary>What else a description can make of a number: {critProbAdd~chance:P} is the chance that so many points give.</summary>
    private static readonly (string mark, Func<float, float> of)[] _readings = [(Chance, ChanceOf), (Hundredth, static number => number / 100)];

    private readonly SkillInfo _skill;
    private readonly SkillInfoModifier? _modifier;
    private readonly Part? _part;
    private readonly Unit? _unit;
    private readonly SkillAttr _numbers = new();
    private readonly SkillAttackInfoHelper? _attack;
    private readonly SkillMedicInfoHelper? _medic;

    /// <summary>What the description names, and how it wants it written.</summary>
    private readonly Dictionary<string, string> _wanted;

    private readonly Dictionary<string, string> _texts = [];

    /// <summary>Those of its class. The word "cooldown" is for that of the skill.</summary>
    private IEnumerable<string> _names => _numbers.attr.Keys.Where(static name => name != "cooldown");

    private string _key => _skill.infoSkill.wordsKey;

    public SkillDescription(SkillInfo skill, SkillInfoModifier? modifier)
    {
        _skill = skill;
        _modifier = modifier;
        _part = skill.partLevel.part.Live();
        _unit = _part == null ? null : SkillInfo.OwnerOf(_part);
        _numbers.Load(skill, _unit, detail: true);
        var definition = skill.infoSkill;
        if (definition.isAttack)
            _attack = SkillAttackInfoLoader.CreateAttackInfoHelper(skill, _numbers, _part);
        if (definition.isMedic)
            _medic = SkillMedicInfoLoader.CreateMedicInfoHelper(skill, _numbers, _part);
        _wanted = VaelLocalization.GetNullIfNull(VaelLocalization.Core, Descriptions, _key) is { } text ? VaelStringFormat.ParseAttrFmtDefine(text) : [];

        AddParts();
        AddCosts();
        AddNumbers();
        modifier?.OnInfoTextShow(_unit, _part, _numbers, _texts);
    }

    /// <summary>As the description wants a number: "Int", "Percent", or with one decimal. Below 1 there are two.</summary>
    public static string Format(string? kind, float value) => kind switch
    {
        "Int" => AttributeValueFmt.Int(AttributeValueFmt.F3(value)),
        "Percent" => AttributeValueFmt.Percent(value),
        _ => IsSmall(value) ? AttributeValueFmt.Float2(value) : AttributeValueFmt.Float(value),
    };

    /// <summary>What is added to a number, written as the description writes the number itself.</summary>
    /// <param name="wanted">What the description names, and how it wants it written.</param>
    public static string FormatGain(Dictionary<string, string> wanted, string name, float gain) => wanted.TryGetValue(name + Hundredth, out var kind)
        ? Format(kind, gain / 100)
        : Format(wanted.GetValueOrDefault(name) ?? (IsShare(name) && !wanted.ContainsKey(name + Chance) ? "Percent" : null), gain);

    public string Main(bool isLong)
    {
        var text = VaelLocalization.FormatAttrFmtStr(VaelLocalization.Core, Descriptions, _key, _texts);
        if (!_skill.valid && Problem() is not "" and var problem)
            text += "\n\n" + TextUtils.ErrorText(problem);
        if (isLong && _skill.useMode == SkillUseMode.FriendCard)
            text += $"\n\n<i>{TextUtils.TextSize(TextUtils.SecondText(VaelLocalization.GetCore(Descriptions, "SpecialDesc_FriendCard")), TextUtils.SmallFontSize)}</i>";
        return text;
    }

    public string Detail()
    {
        var lines = CommonLines().Append(_attack?.ToText(!_wanted.ContainsKey("attack"))).Append(_medic?.ToText());
        var values = string.Join('\n', lines.Where(t => !string.IsNullOrEmpty(t)));
        var gains = string.Join('\n', _names.SelectMany(GainLines).Concat(_names.SelectMany(LimitLines)));
        return (Titled("SkillAttr", values) + "\n\n" + Titled("SkillAttrGain", gains)).Trim();

        static string Titled(string title, string lines) => lines == "" ? "" : TextUtils.Highlight(VaelLocalization.Get("SkillText", title)) + "\n" + lines;
    }

    private string Problem()
    {
        if (_skill.IsCaptain())
        {
            if (_part == null || _unit == null)
                return "";
            var captain = (_unit as AssembleUnit).Live()?.heroCaptain;
            if (captain == null || captain != _part.partImp)
                return VaelLocalization.GetCore(Descriptions, "SpecialDesc_NotValid_CaptainOnly");
        }

        return _modifier?.GetNotValidDesc() ?? "";
    }

    private void AddParts()
    {
        _texts["skillName"] = _skill.GetNameText(false, false);
        if (_part == null)
            return;
        _texts["partName"] = _texts["heroName"] = AttributeValueFmt.Highlight(PartDefine.GetNameText(_part.name));
        if (PartDefine.GetCreateUnitName(_part.name, _skill.unitCreateIndex) is not "" and var craft)
        {
            _texts["createUnitName"] = SimpleUnitDefine.GetShortNameText(craft);
            _texts["createUnitCount"] = $"{PartDefine.GetCreateUnitCount(_part.name, _skill.unitCreateIndex)}";
        }

        // A simple ship tells of itself.
        if (_unit is not SimpleUnit ship || ship.weapon == null)
            return;
        var gun = ship.weapon.attackInfoOrgin;
        Add("s_aoeRadius", gun.aoeRadius > 0, $"{gun.aoeRadius}");
        Add("s_defencePenetration", gun.defencePenetration > 0, $"{gun.defencePenetration}");
        Add("s_dodgeProb", ship.dodge > 0, AttributeValueFmt.Percent(ship.mainInfo.dodge.total, ship.mainInfo.dodge.char_));
    }

    private void AddCosts()
    {
        var (skill, definition) = (_skill, _skill.infoSkill);
        Add("cooldown", skill.cooldownBase > 0, AttributeValueFmt.FloatSub(skill.cooldown, skill.cooldownCharSubTotal));
        Add("cooldownReducePercent", skill is { cooldownBase: > 0, cooldownCharSubPercent: > 0 }, Less(skill.cooldownCharSubPercent));
        Add("prepareTime", skill.prepareTime > 0 || definition.isUseModeCard, AttributeValueFmt.Float(skill.prepareTime));
        Add("cardPointCost", true, AttributeValueFmt.IntSub(skill.cardPointCost, skill.cardPointCostCharSubTotal));
        Add("cardPointCostReducePercent", skill.cardPointCostCharSubPercent > 0, Less(skill.cardPointCostCharSubPercent));
        Add("maxCastCount", skill.maxCastCountBase > 0, AttributeValueFmt.Int(skill.maxCastCount, skill.maxCastCountCharAdd));
        Add("duration", skill.durationBase > 0, AttributeValueFmt.Float(skill.duration, skill.durationCharAdd));
        Add("castDistance", definition.target.castDistance > 0, AttributeValueFmt.Float(definition.target.castDistance));
        Add("castRadius", definition.target.castRadius > 0, AttributeValueFmt.Float(definition.target.castRadius));
        if (skill.GetTargetFinderText(out _, out _, showLabel: false) is not "" and var target)
            _texts["targetFinder"] = target;

        var info = definition.info;
        if (info.ContainsKey("auraRadius") || info.ContainsKey("auraAreaType") || info.ContainsKey("includeSelf"))
        {
            var reach = $"{info.GetEnum("auraAreaType", AuraAreaType.All)}_{(info.GetBool("includeSelf", false) ? "" : "No")}IncludeSelf";
            _texts["auraAreaDesc"] = VaelStringFormat.FormatOrPlain(VaelLocalization.GetEmptyIfNull("AuraAreaDesc", reach), info.GetStr("auraRadius", ""));
        }

        static string Less(float percent) => AttributeValueFmt.Highlight("-" + AttributeValueFmt.Percent(percent));
    }

    private void AddNumbers()
    {
        if (_attack is { attackInfo: var attack })
        {
            _texts["aoeRadius"] = AttributeValueFmt.Int(attack.aoeRadius);
            var mode = _skill.infoSkill.info.GetEnum("attackMode", AttackMode.Normal);
            WeaponInfo.CalDPS(mode, attack.attack, Math.Max(1, _numbers.attackCount), 1, 0, AttackInfo.DSC, 0, 0, out var dph, out _, out var dps);
            _texts["dph"] = $"{dph}";
            _texts["dps"] = $"{dps}";
            _texts["dsc"] = $"{AttackInfo.DSC}";
        }
        if (_medic is { medicInfo: var medic })
        {
            _texts["unitMedicDps"] = $"{medic.unitMedicDps}";
            _texts["shieldMedicDps"] = $"{medic.shieldMedicDps}";
            _texts["unitMedicPerSecCasting"] = $"{medic.unitMedicPerSecCasting}";
            _texts["shieldMedicPerSecCasting"] = $"{medic.shieldMedicPerSecCasting}";
        }

        foreach (var name in _names)
        {
            var total = _numbers.Get(name);
            var add = _numbers.GetAdded(name);
            _texts[name] = _wanted.GetValueOrDefault(name) switch
            {
                "Int" => AttributeValueFmt.Int(total, add),
                "Percent" => AttributeValueFmt.Percent(total, add),
                _ => IsSmall(total) ? AttributeValueFmt.Float2(total, add) : AttributeValueFmt.Float(total, add),
            };
            if (_numbers.GetLimit(name) is not 0 and var limit)
                _texts[name + "~limit"] = FormatGain(_wanted, name, limit);
        }
        if (_numbers.attr.ContainsKey("attackCount"))
            _texts["attackCount"] = AttributeValueFmt.Int(_numbers.attackCount, _numbers.attackCountCharAdd);
        _texts.TryAdd("attrAddPercentChar", AttributeValueFmt.Percent(_skill.attrAddPercentChar));

        foreach (var (name, kind) in _wanted)
            foreach (var (mark, of) in _readings)
                if (name.EndsWith(mark, StringComparison.Ordinal) && _numbers.attr.TryGetValue(name[..^mark.Length], out var number))
                    _texts[name] = Format(kind, of(number));
    }

    // Numbers that are shares say so in their names, in one way or the other.
    private static bool IsShare(string name) => name.Contains("percent", StringComparison.OrdinalIgnoreCase) || name.Contains("Pecent");

    private static bool IsSmall(float value) => Math.Abs(value) < 1;

    /// <summary>In percent, for guns that have no points of their own.</summary>
    private static float ChanceOf(float points)
    {
        var hit = new AttackInfo(null) { critProb = (int)points };
        hit.CalcF();
        return hit.fCritProb;
    }

    private void Add(string name, bool isThere, string text)
    {
        if (isThere)
            _texts[name] = text;
    }

    private IEnumerable<string?> CommonLines()
    {
        foreach (var name in _common)
            if (_wanted.ContainsKey(name) || !_texts.TryGetValue(name, out var text))
                continue;
            else if (name == "maxCastCount" && _skill is { maxCastCountBase: 1, maxCastCount: 1 })
                yield return _skill._GetSkillAttrText("CastOneOff");
            else
                yield return _skill._GetSkillAttrLine(name, name == "duration" ? VaelLocalization.FormatDefault("Second", text) : text);
    }

    private IEnumerable<string> GainLines(string name)
    {
        var special = _skill.specialUp >= 1 ? "+" + VaelLocalization.FormatDefault("SkillCharSpecialUp", _skill.specialUp) : "";
        var heroes = _unit == null || _unit.statPoint is not { } points ? "" : OfBase(points.GetGainPercent(StatGainType.SkillAttr));
        (string from, string how, float amount)[] gains =
        [
            ("Char", OfBase(_skill.attrAddPercentChar), _numbers.GetCharNormal(name)),
            ("CharSpecial", special, _numbers.GetSpecial(name)),
            ("SummaryAttr", _unit == null ? "" : "+" + _skill.infoSkill.GetSAList(_unit, name), _numbers.GetSA(name)),
            ("StatPoint", heroes, _numbers.GetSP(name)),
        ];
        return gains.Where(g => FormatGain(_wanted, name, Math.Abs(g.amount)) is not ("0" or "0%"))
            .Select(g => $"{VaelLocalization.Get("SkillAttrAddType", g.from)} [{g.how}] {Gain(g.amount)}");

        static string OfBase(float percent) => VaelLocalization.FormatDefault("OfBase", AttributeValueFmt.PercentWithSign(percent));

        string Gain(float amount) =>
            TextUtils.Highlight($"{_skill._GetSkillAttrText(name)} {(amount > 0 ? '+' : '-')}{FormatGain(_wanted, name, Math.Abs(amount))}");
    }

    private IEnumerable<string> LimitLines(string name) => _texts.TryGetValue(name + "~limit", out var limit)
        ? [$"{VaelLocalization.Get("SkillAttrAddType", "Limit")} {TextUtils.Highlight(TextUtils.Labelled(_skill._GetSkillAttrText(name), limit))}"] : [];
}
