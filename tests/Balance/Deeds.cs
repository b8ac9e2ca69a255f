/*
 * Gathers over many battles what each card, part and craft does, and tells it in sorted lines.
 * During a battle, OnMessage notes played cards, effects and the bonuses of units that appear,
 * while Update has large ships fire their light guns. EndBattle adds what the tally has summed up
 * and then moves on to the next battle number, with which Of marks each entry it hands out. Tell
 * comes last and uses these marks to choose what is common enough to print.
 */
using System.Globalization;
using System.Reflection;

/// <summary>What guns, cards and craft did in many battles, and what parts add to their ships.</summary>
public sealed class Deeds : VaelView
{
    /// <summary>What is done in fewer battles is up to chance.</summary>
    private const int Enough = 6;

    private readonly SortedDictionary<string, Deed> _deeds = new(StringComparer.Ordinal);
    /// <summary>
    /// Everybody who was seen, so that Tell can also name those who did nothing worth a line.
    /// </summary>
    private readonly SortedSet<string> _cast = new(StringComparer.Ordinal);
    /// <summary>
    /// The battles that have ended, and at the same time the number of the running one, from 0.
    /// </summary>
    public int battles { get; private set; }

    private sealed class Deed
    {
        /// <summary>
        /// A set, so that a thousand hits in one battle count as one battle.
        /// </summary>
        public readonly HashSet<int> battles = [];
        public long sum, times;

        /// <summary>The most that each was.</summary>
        public readonly SortedDictionary<string, double> numbers = new(StringComparer.Ordinal);

        /// <summary>
        /// Keeps the size and drops the sign: after -5 and 3 it holds 5. A zero makes no entry, so
        /// Tell needn't print it.
        /// </summary>
        public void Note(string what, double number)
        {
            if (number != 0)
                numbers[what] = Math.Max(Math.Abs(number), numbers.GetValueOrDefault(what));
        }
    }

    public override void Awake() => RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);

    public override void OnMessage(IVaelMessage message)
    {
        var record = (BattleRecordMessage)message;
        if (record is { recordType: BattleRecordType.SkillCast, skill: { infoSkill.isCardPointCost: true } card })
            Of(card.name, "is played").times++;
        else if (record is { recordType: BattleRecordType.BuffAdd, buff: { } buff })
            Note(buff);
        else if (record is { recordType: BattleRecordType.UnitValid, targetUnit: { } unit })
            Note(unit);
    }

    /// <summary>Computers seldom order light guns to fire.</summary>
    public override void Update()
    {
        foreach (var ship in UnitManager.GetLargeUnits(0).Concat(UnitManager.GetLargeUnits(1)).OfType<AssembleUnit>())
            ship.LightWeaponFire(1);
    }

    public void EndBattle(Tally tally)
    {
        foreach (var all in tally.deeds)
        {
            // The first character of a key tells the kind of deed, as in "+X" for mending; no sign
            // means hits. The sign is then cut off, so that only the name stands in the line.
            var did = all.Key[0] switch { '+' => "mends", '=' => "holds", '-' => "shoots down missiles", _ => "hits" };
            var deed = Of(all.Key.TrimStart('+', '=', '-'), did);
            deed.times += all.Sum(each => each.times);
            deed.sum += did == "shoots down missiles" ? 0 : all.Sum(each => each.sum);
        }

        // Only after the loop: Of marks entries with this number, and the tally belongs to the
        // battle that has just ended.
        battles++;
    }

    /// <summary>Lines neither come nor go by chance: they begin with somebody whom the text doesn't know yet, and end when he never does it again.</summary>
    public IEnumerable<string> Tell(StoredText text)
    {
        // For a name that the text knows, only the stored deeds are told, however rare they were
        // this time. A new name needs a deed seen in 6 battles.
        var told = _deeds.Where(deed => text.Has(WhoIn(deed.Key) + " ") ? text.Has(deed.Key) : deed.Value.battles.Count >= Enough).ToList();
        // A sum of 900 in 300 hits becomes "~300 times, for ~3". Deeds that have only numbers,
        // such as bonuses, leave out both pieces.
        foreach (var (key, deed) in told)
            yield return key + (deed.times == 0 ? "" : $" ~{deed.times} times") + (deed.sum == 0 ? "" : $", for ~{Round((double)deed.sum / deed.times)}")
                + (deed.numbers.Count == 0 ? "" : ": ") + string.Join(", ", deed.numbers.Select(number => $"{number.Key} ~{Round(number.Value)}"));
        foreach (var who in _cast.Except(told.Select(deed => WhoIn(deed.Key))))
            yield return who + " acts seldom";
    }

    /// <summary>
    /// Asking for an entry already marks it as seen in the running battle, so call it only for
    /// something that has happened.
    /// </summary>
    private Deed Of(string who, string did)
    {
        if (!_deeds.TryGetValue($"{who} {did}", out var deed))
            _deeds[$"{who} {did}"] = deed = new Deed();
        deed.battles.Add(battles);
        return deed;
    }

    private void Note(Buff buff)
    {
        // Goes under the skill that gave the effect, or under the effect's own name where it has
        // no skill.
        var effect = Of(buff.srcSkill?.name ?? buff.buffName, "has an effect");
        effect.Note("seconds", buff.duration);
        // Found by their attribute, so that a new growing field of a buff is told without a change
        // here.
        foreach (var field in buff.GetType().GetFields().Where(field => field.GetCustomAttribute<ValueAttribute>() is { grows: true }))
            effect.Note(field.Name, Convert.ToDouble(field.GetValue(buff), CultureInfo.InvariantCulture));
    }

    private void Note(Unit unit)
    {
        if (unit is not AssembleUnit ship)
        {
            _cast.Add(unit.unitName);
            return;
        }

        _cast.UnionWith(ship.skillList.skills.Select(skill => skill.name));
        _cast.UnionWith(ship.allParts.Where(part => part.partType is PartType.Weapon or PartType.ShieldGen).Select(part => part.name));
        // Only bonuses that the part itself provides, or those of other parts would be told as its
        // own. Disabled ones count, too.
        foreach (var part in ship.allParts)
            foreach (var bonus in part.charList.charList.Concat(part.charList.charListDisable).Where(bonus => ReferenceEquals(bonus.provider, part)))
                Of(part.name, "adds").Note($"{bonus.type}", bonus.valueFloat);
    }

    /// <summary>
    /// Takes all up to the first space, which holds only while names have none.
    /// </summary>
    private static string WhoIn(string line) => line.Split(' ')[0];

    /// <summary>Two digits say enough.</summary>
    private static string Round(double number)
    {
        // For 1234 the unit is 100, which gives 1,200; for 0.0456 it is 0.001, which gives 0.046.
        // Zero has no logarithm: callers pass only sizes above it.
        var unit = Math.Pow(10, Math.Floor(Math.Log10(number)) - 1);
        return (Math.Round(number / unit) * unit).ToString(unit < 1 ? "0.####" : "#,0", CultureInfo.InvariantCulture);
    }
}
