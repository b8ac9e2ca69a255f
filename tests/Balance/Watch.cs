/*
 * Collects figures from running battles along two paths. OnMessage takes battle records of cards
 * cast, units that appear and buffs that are added, while Update samples the living units about
 * once a second of game time. BeginBattle belongs before each battle: it clears the counts of the
 * last one and moves the battle number on. What is known of ships, bonuses, damage types and
 * effects is kept from battle to battle, the first two as the smallest values seen, the effects as
 * the largest.
 */
using System.Globalization;
using System.Reflection;

/// <summary>Sees in battles what no tally tells: who was there and for how long, and what ships, bonuses and effects are like.</summary>
public sealed class Watch : VaelView
{
    /// <summary>Of one battle: the seconds of each gun, shield, card and craft on the field, and how often a card was played.</summary>
    public readonly Dictionary<string, int> seconds = [], played = [];

    // Of all battles.
    public readonly Dictionary<string, Ship> ships = [];
    /// <summary>
    /// By part name, then by bonus type or "shield": the smallest absolute value seen.
    /// </summary>
    public readonly Dictionary<string, SortedDictionary<string, float>> bonuses = [];
    public readonly Dictionary<(string who, string name), Effect> effects = [];
    /// <summary>
    /// Keyed by part name for the weapons of an assembled ship and by unit name for other units.
    /// The last weapon noted wins.
    /// </summary>
    public readonly Dictionary<string, DamageType> damageTypes = [];

    private bool _lightGunsFire;
    /// <summary>
    /// The game time from which the next sample is due.
    /// </summary>
    private float _next;
    private int _battle;

    /// <summary>The weakest of its kind: what others bring does not count.</summary>
    public readonly record struct Ship(float hull, float defence, float speed);

    /// <summary>The strongest of its kind.</summary>
    public sealed class Effect
    {
        public float longest;
        public readonly SortedDictionary<string, float> numbers = [];
        /// <summary>
        /// A set, so an effect added many times in one battle counts that battle once.
        /// </summary>
        public readonly HashSet<int> battles = [];
    }

    public override void Awake() => RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);

    public void BeginBattle(bool lightGunsFire)
    {
        enabled = true;
        _lightGunsFire = lightGunsFire;
        seconds.Clear();
        played.Clear();
        _next = 0;
        _battle++;
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (!enabled)
            return;
        // The cast relies on Awake registering for this message alone.
        var record = (BattleRecordMessage)message;
        if (record is { recordType: BattleRecordType.SkillCast, skill: { infoSkill.isCardPointCost: true } card })
            played[card.name] = played.GetValueOrDefault(card.name) + 1;
        else if (record is { recordType: BattleRecordType.UnitValid, targetUnit: { } unit })
            Note(unit);
        else if (record is { recordType: BattleRecordType.BuffAdd, buff: { } buff })
            Note(buff);
    }

    public override void Update()
    {
        if (!Battle.isRunning || BattleFramework.gameTimer < _next)
            return;
        // Counted from now and not from the time that was due, so a late frame is not made up for:
        // due at 10, sampled at 10.4, next at 11.4.
        _next = BattleFramework.gameTimer + 1;
        foreach (var unit in UnitManager.allUnits)
        {
            if (unit == null || !unit.isAlive)
                continue;
            if (unit is not AssembleUnit ship)
                Count(unit.unitName);
            else
            {
                // Two guns of the same name on the field add two per sample, so the figure is
                // gun-seconds and not battle time.
                foreach (var part in ship.allParts.Where(part => part.partType is PartType.Weapon or PartType.ShieldGen))
                    Count(part.name);
                if (_lightGunsFire)
                    ship.LightWeaponFire(1);
            }

            foreach (var skill in unit.skillList.skills)
                Count(skill.name);
        }

        void Count(string name) => seconds[name] = seconds.GetValueOrDefault(name) + 1;
    }

    private void Note(Unit unit)
    {
        var name = unit is AssembleUnit ship ? ship.rootPart!.name : unit.unitName;
        var known = ships.GetValueOrDefault(name, new(float.MaxValue, float.MaxValue, float.MaxValue));
        // Each figure is lowered on its own, so the result can mix units: (100, 5, 3) and then
        // (80, 7, 3) give (80, 5, 3).
        ships[name] = new(Math.Min(known.hull, unit.hp), Math.Min(known.defence, unit.defence), Math.Min(known.speed, unit.moveSpeedOriginal));
        foreach (var weapon in unit.GetAllBelow<Weapon>())
            damageTypes[unit is AssembleUnit ? weapon.part!.name : name] = weapon.attackInfoOrgin.damageType;
        if (unit is AssembleUnit built)
            NoteParts(built);
    }

    private void NoteParts(AssembleUnit ship)
    {
        // Disabled bonuses are read too. The test by reference drops those that another part
        // brought to this one.
        foreach (var part in ship.allParts)
            foreach (var bonus in part.charList.charList.Concat(part.charList.charListDisable).Where(bonus => ReferenceEquals(bonus.provider, part)))
                Note(part.name, $"{bonus.type}", bonus.valueFloat);
        if (ship.shieldGen != null && ship.shield != null)
            Note(ship.shieldGen.name, "shield", ship.shield.hp);

        void Note(string part, string what, float value)
        {
            if (!bonuses.TryGetValue(part, out var all))
                bonuses[part] = all = [];
            // The sign is lost: -0.3 and then 0.2 leave 0.2. The default of MaxValue lets the
            // first value in.
            all[what] = Math.Min(Math.Abs(value), all.GetValueOrDefault(what, float.MaxValue));
        }
    }

    private void Note(Buff buff)
    {
        // A buff without a source skill stands under its own name in both halves of the key.
        var key = (buff.srcSkill?.name ?? buff.buffName, buff.buffName);
        if (!effects.TryGetValue(key, out var known))
            effects[key] = known = new Effect();
        known.battles.Add(_battle);
        known.longest = Math.Max(known.longest, buff.duration);
        // Reflection finds the public fields marked as growing, whatever the buff's class, and
        // Convert brings their number types to float.
        foreach (var field in buff.GetType().GetFields().Where(field => field.GetCustomAttribute<ValueAttribute>() is { grows: true }))
            known.numbers[field.Name] = Math.Max(known.numbers.GetValueOrDefault(field.Name),
                Math.Abs(Convert.ToSingle(field.GetValue(buff), CultureInfo.InvariantCulture)));
    }
}
