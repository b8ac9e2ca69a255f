/// <summary>What one side of a battle has for all its units, or for those of a class.</summary>
public class PlayerGlobalChars
{
    /// <summary>For all units, and all parts that can use them.</summary>
    public readonly List<Characteristic> commonChars = [];

    /// <summary>For what ships launch.</summary>
    public readonly List<Characteristic> carrierChars = [];

    /// <summary>By <see cref="DefenceType"/>.</summary>
    public readonly List<Characteristic>[] defenceTypeChars = [.. Enum.GetValues<DefenceType>().Select(_ => new List<Characteristic>())];

    /// <summary>
    /// What big ships give to all simple ones: to each of them, then by <see cref="DefenceType"/> up to heavy ones.
    /// The lists belong to the ships, which fill them anew.
    /// </summary>
    public readonly HashSet<List<Characteristic>>[] c4uAlls = [[], [], [], []];

    private static readonly List<Characteristic> _none = [];
    private readonly Dictionary<string, List<Characteristic>> _unitNameChars = [];
    private readonly List<(string name, List<Characteristic> chars)> _nameMatchChars = [];

    public List<Characteristic> GetDefenceTypeChars(DefenceType type) => defenceTypeChars[(int)type];

    public List<Characteristic> FindUnitNameChars(string unitName) => _unitNameChars.GetValueOrDefault(unitName, _none);

    public List<Characteristic> GetOrCreateUnitNameChars(string unitName)
    {
        if (!_unitNameChars.TryGetValue(unitName, out var chars))
            _unitNameChars.Add(unitName, chars = []);
        return chars;
    }

    /// <summary>For all units in whose name there is this piece. Only the first such piece counts.</summary>
    public List<Characteristic> FindNameMatchChars(string unitName) =>
        _nameMatchChars.Find(match => unitName.Contains(match.name, StringComparison.Ordinal)).chars ?? _none;

    /// <param name="target">"All", "Carrier", a class of ships, or a piece of their names, with or without "*" at its ends.</param>
    public List<Characteristic> GetOrCreateCharsByTarget(string target) => target switch
    {
        "All" => commonChars,
        "Carrier" => carrierChars,
        "Light" => GetDefenceTypeChars(DefenceType.Light),
        "Heavy" => GetDefenceTypeChars(DefenceType.Heavy),
        "Super" => GetDefenceTypeChars(DefenceType.Super),
        _ => GetOrCreateNameMatchChars(target.Trim('*')),
    };

    public List<Characteristic> GetOrCreateNameMatchChars(string name)
    {
        var at = _nameMatchChars.FindIndex(match => match.name == name);
        if (at < 0)
        {
            at = _nameMatchChars.Count;
            _nameMatchChars.Add((name, []));
        }

        return _nameMatchChars[at].chars;
    }

    /// <summary>What a permission or a variable of the player grants.</summary>
    public void Add(BattleReinforce reinforce)
    {
        var (chars, provider) = (GetOrCreateCharsByTarget(reinforce.target), GenericCharProvider.Get(reinforce.provider));
        foreach (var item in reinforce.items)
            if (item.type is BattleReinforceType.Char or BattleReinforceType.VarChar)
            {
                var value = item.type == BattleReinforceType.Char ? item.value : reinforce.value;
                AddOrMerge(chars, provider, item.charType, value, CharScope.Global, reinforce.provider);
            }
    }

    /// <summary>Bonuses of one kind from one source add up.</summary>
    public static void AddOrMerge(List<Characteristic> list, ICharProvider provider, CharType type, float value, CharScope scope, string remark)
    {
        if (list.Find(c => ReferenceEquals(c.provider, provider) && c.IsSameType(type, remark, scope)) is not { } known)
            list.Add(new Characteristic(provider, type, value, scope, remark, -1, "", -1));
        else if (CharTypeValueHelper.IsNumber(known))
            known.value += value;
    }

    public void Clear()
    {
        commonChars.Clear();
        carrierChars.Clear();
        foreach (var chars in defenceTypeChars)
            chars.Clear();
        _unitNameChars.Clear();
        _nameMatchChars.Clear();
        // Of the ships of an earlier battle.
        foreach (var ships in c4uAlls)
            ships.Clear();
    }

    /// <summary>What one source gives, apart for each class of ships, unless all of it is for all.</summary>
    public string GetAllTextDesc(ICharProvider provider)
    {
        string[] targets = ["All", "Carrier", "Super", "Heavy", "Light"];
        var parts = targets.Select(target => (target, text: TextFor(target))).Where(part => part.text != "").ToArray();
        return parts is [("All", var only)]
            ? only
            : string.Join("\n\n", parts.Select(part => $"{VaelLocalization.Get("BattleReinforceTarget", part.target)}: \n{part.text}"));

        string TextFor(string target) => string.Join('\n',
            from c in GetOrCreateCharsByTarget(target) where ReferenceEquals(c.provider, provider) select CharTypeValueHelper.GetText(c));
    }

    /// <summary>Tells developers in the log why the ships of a side are as strong as they are.</summary>
    public void Debug(PlayerData player)
    {
        if (VaelLog.level <= VaelLogLevel.Debug)
            VaelLog.MDebug("BattleCore-PlayerGlobalChars", $"PlayerGlobalChars全局特性加成({player.playerId}):\n"
                + "-- Common通用: \n" + Lines(commonChars)
                + "-- DefenceType按防御类型: \n" + string.Concat(defenceTypeChars.Select((chars, type) => Lines(chars, $"[{(DefenceType)type}] ")))
                + "-- NameMatch按名字匹配: \n" + string.Concat(_nameMatchChars.Select(match => Lines(match.chars, $"[{match.name}] ")))
                + "-- unit单位: \n" + string.Concat(_unitNameChars.Select(unit => Lines(unit.Value, $"[{unit.Key}] ")))
                + "* 不包含C4U加成");

        static string Lines(List<Characteristic> chars, string start = "") => string.Concat(chars.Select(c => $"{start}{c.Debug()}\n"));
    }
}
