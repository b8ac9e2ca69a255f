using System.Text.RegularExpressions;

/// <summary>
/// A firing range: one ship with the weapon, shield, skill or buff that a word names, with friends around it and enemies before it. All
/// of them are whole again for each new try.
/// </summary>
public sealed class ShowRange : EngineComponent
{
    private const float Cycle = 9, Appearing = 3;

    // What there is to see of these comes with the death of the ship.
    private static readonly string[] _lastActs = [nameof(BuffNiePan), nameof(BuffChaoJiZiBao), nameof(BuffAnWuZhi)];

    private readonly List<(Unit ship, float health)> _all = [];
    private AssembleUnit? _ship;
    private Skill? _skill, _gain;
    private string? _weapon, _skillName, _buff;
    private float _wait;

    /// <summary>So many come first in the list; the rest is craft.</summary>
    private int _ships;
    private bool _isAiming;

    private bool isLastAct => _buff is not null && _lastActs.Contains(_buff);

    /// <summary>Some skills give it to others.</summary>
    private IEnumerable<Unit> carriers => _all.Select(a => a.ship).Where(s => s != null && s.isAlive && s.GetBuffList().Any(b => b.buffTypeName == _buff));

    public static void Build(string word)
    {
        var range = new SceneObject("Range").Add<ShowRange>();
        range.Choose(word);
        range.Begin();
        Console.WriteLine(range._skill is { } skill ? Regex.Replace(skill.skillInfo.GetInfoText(false, out _), "<[^>]*>", "") : range._weapon ?? range._buff);
    }

    internal static IEnumerable<string> NamesIn(string folder) => Resources.source.List(folder).Select(f => Path.GetFileNameWithoutExtension(f)!);

    /// <summary>The name itself, else the shortest that holds the word.</summary>
    private static string? Find(IEnumerable<string> names, string word) =>
        names.Where(n => n.Contains(word, StringComparison.OrdinalIgnoreCase)).OrderBy(n => n.Length).FirstOrDefault();

    private void Choose(string word)
    {
        _weapon = Find(NamesIn("Data/Define/Part").Where(n => PartDefine.GetType(n) is PartType.Weapon or PartType.ShieldGen), word);
        if (_weapon is not null)
            return;
        _skillName = Find(NamesIn("Data/Info/Skill"), word);
        if (_skillName is null)
        {
            _buff = Find(typeof(Buff).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Buff)) && !t.IsAbstract).Select(t => t.Name), word)
                ?? throw new ArgumentException($"No ship, weapon, shield, skill or buff is called \"{word}\"");
            // Mostly a skill gives the buff, with its numbers.
            _skillName = NamesIn("Data/Info/Skill").FirstOrDefault(s => InfoSkill.Get(s)!.info.ContainsValue(_buff));
        }
        else
            _buff = InfoSkill.Get(_skillName)!.info.GetStr("buff", "");
    }

    private void Begin()
    {
        foreach (var (old, _) in _all.Where(a => a.ship != null && !a.ship.isInvalid))
            old.Disapper("");
        _all.Clear();
        _wait = Appearing;

        var skill = _skillName is null ? null : InfoSkill.Get(_skillName);
        var design = skill?.controller.clazz is nameof(SkillModuleCarrier) or nameof(SkillQunLangXiaoYing) ? "Ember_Longdeck" : "Ember_Maul";
        Arm(design);
        _ship = (AssembleUnit)Place(0, design, 0, -24);
        // Whole hulls count.
        var reach = Math.Clamp((skill?.target.castDistance > 0 ? skill.target.castDistance : _ship.fireDistance) - 14, 36, 58);
        Place(0, "Pike", -26, -30, health: 0.3f);
        Place(0, "Swift", 16, -34);
        Place(1, "Ember_Anvil", 0, -24 + reach);
        Place(1, "Outrider", -24, -32 + reach);
        Place(1, "Pike", 24, -28 + reach);
        _ships = _all.Count;
        SendCraft();
        _skill = _skillName is null ? null : Learn(_ship, _skillName);

        // Some cards take off what an enemy has gained.
        _gain = _skillName == "ColdWater" ? Learn((AssembleUnit)_all[3].ship, "Overdrive") : null;
    }

    /// <summary>All slots that take such a weapon have it.</summary>
    private void Arm(string design)
    {
        var player = Battle.players[0]!;
        player.prefabUnits.GetOrCreate(player, design, 5, 0);
        foreach (var part in player.prefabParts.all.Values.Where(p => _weapon is not null && PartDefine.GetSub(p.name) == PartDefine.GetSub(_weapon)))
            part.name = _weapon!;
    }

    /// <summary>Light guns fire at nothing else.</summary>
    private void SendCraft()
    {
        if (_weapon is null || PartDefine.GetSub(_weapon) != PartSub.WeaponLight)
            return;
        foreach (var (left, _) in _all.Skip(_ships).Where(a => a.ship != null && a.ship.isAlive))
            left.Disapper("");
        _all.RemoveRange(_ships, _all.Count - _ships);
        for (var i = -2; i <= 2; i++)
            Place(1, "Wren", i * 9, -4 - Math.Abs(i) * 3);
    }

    private static Skill? Learn(AssembleUnit ship, string name)
    {
        var part = ship.moduleCarriers.FirstOrDefault(ship.rootPart!);
        var info = new SkillInfo(part, name, 0, 0, 0, SkillInfo.Remark_Fix);
        info.ApplySkillAttr(ship, part);
        var skill = SkillFactory.CreateAndNew(info, ship, part);
        if (skill is null)
            return null;
        ship.skillList.AddSpecial(skill);
        skill.Init();
        return skill;
    }

    private Unit Place(int side, string name, float x, float y, float health = 1)
    {
        var place = new Vector3(x, y, 0);
        var ship = SimpleUnitDefine.GetItem(name) is null
            ? BattleUnitCreator.CreatePrefabUnit(side, name, 5, 0, place, side * 180)!
            : BattleUnitCreator.CreateSimpleUnit(side, name, 5, 0, place, side * 180)!;
        _all.Add((ship, health));
        return ship;
    }

    /// <summary>As if a finger held the card for a moment.</summary>
    private void Aim()
    {
        if (_wait is <= 0 or > 1 || _isAiming || _skill is not { mode: not SkillCastMode.Passive, defaultTargetFinder: { } finder })
            return;
        _isAiming = true;
        _gain?.Cast();
        if (finder.AutoFind(""))
            _skill.ShowTargetIndicator();
    }

    public override void Update()
    {
        // The battle wakes their minds; here nobody moves, and only one fires.
        foreach (var (ship, _) in _all.Where(a => a.ship != null))
        {
            ship.aiLogic.enabled = false;
            ship.SetMainTarget(ship == _ship ? _all[3].ship : null);
        }
        // So does the camera.
        BattleCameraController.instance!.enabled = false;
        BattleCameraController.instance.transform.position = new Vector3(0, 2, -10);
        BattleCameraController.Camera.orthographicSize = 72;
        _wait -= GameTime.deltaTime;
        if (_ship != null && _ship.isAlive && !_ship.isLightWeaponFire)
            _ship.LightWeaponFire(Cycle);
        Aim();
        if (_wait > 0)
            return;
        if (_ship == null || !_ship.isAlive || isLastAct && !carriers.Any())
        {
            Begin();
            return;
        }

        _wait = Cycle;
        foreach (var (ship, health) in _all.Where(a => a.ship != null && a.ship.isAlive))
            ship.curHp = (int)(ship.hp * health);
        SendCraft();
        _ship.shield.Live()?.Open();
        if (isLastAct)
            foreach (var carrier in carriers.ToArray())
                carrier.curHp = 0;
        else if (_skill is null && _buff is not null)
            Buff.CreateAndAdd2(_ship, null, _buff, _buff, BuffGetMode.Normal, Cycle / 2);
        else if (_skill is { mode: not SkillCastMode.Passive })
        {
            _isAiming = false;
            _skill.CancelTargetIndicator();
            _skill.Leave(isDie: false);
            _skill.Init();
            // What mends others is a card of the one who is hurt.
            if (((ISkillTargetFinder?[])[_skill.defaultTargetFinder, _skill.CreateTargetFinder(_all[1].ship)]).FirstOrDefault(f => f?.AutoFind("") == true) is { } finder)
                _skill.Cast(finder);
        }
    }
}
