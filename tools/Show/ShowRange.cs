using System.Text.RegularExpressions;

/// <summary>
/// A firing range: one ship with the weapon, shield, skill or buff that a word names, with friends around it and enemies before it. All of them
/// are whole again for each new try.
/// </summary>
public sealed class ShowRange : EngineComponent
{
    private const float Cycle = 9;

    private readonly List<Unit> _all = [];
    private AssembleUnit _ship = null!;
    private Skill? _skill;
    private string _buff = "";
    private float _wait = 2;

    public static void Build(string word) => new SceneObject("Range").Add<ShowRange>().Choose(word);

    /// <summary>The name itself, else the shortest that holds the word.</summary>
    private static string? Find(IEnumerable<string> names, string word) =>
        names.Where(n => n.Contains(word, StringComparison.OrdinalIgnoreCase)).OrderBy(n => n.Length).FirstOrDefault();

    private static IEnumerable<string> NamesIn(string folder) => Resources.source.List(folder).Select(f => Path.GetFileNameWithoutExtension(f)!);

    private void Choose(string word)
    {
        var weapon = Find(NamesIn("Data/Define/Part").Where(n => PartDefine.GetType(n) is PartType.Weapon or PartType.ShieldGen), word);
        var skill = weapon is null ? Find(NamesIn("Data/Info/Skill"), word) : null;
        var buff = (weapon ?? skill) is null ? Find(typeof(Buff).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Buff)) && !t.IsAbstract).Select(t => t.Name), word) : null;
        if ((weapon ?? skill ?? buff) is not { } found)
            throw new ArgumentException($"no weapon, shield, skill or buff is called \"{word}\"");
        // Mostly a skill gives the buff, with its numbers.
        skill ??= buff is null ? null : NamesIn("Data/Info/Skill").FirstOrDefault(s => InfoSkill.Get(s)!.info.ContainsValue(buff));

        var design = skill is not null && InfoSkill.Get(skill)!.controller.clazz is nameof(SkillModuleCarrier) or nameof(SkillQunLangXiaoYing) ? "Ember_Longdeck" : "Ember_Maul";
        Arm(design, weapon);
        _ship = (AssembleUnit)Place(0, design, 0, -24);
        Place(0, "Pike", -26, -30).curHp /= 3;
        Place(0, "Swift", 16, -34);
        Place(1, "Ember_Anvil", 0, 34);
        Place(1, "Outrider", -24, 26);
        Place(1, "Pike", 24, 30);
        _ship.SetMainTarget(_all[3]);
        BattleHumanMainUnitSelect.mainUnit = _ship;

        if (skill is not null)
            Learn(skill);
        else if (buff is not null)
            _buff = buff;
        Console.WriteLine(_skill is null ? found : Regex.Replace(_skill.skillInfo.GetInfoText(false, out _), "<[^>]*>", ""));
    }

    /// <summary>All slots that take such a weapon have it.</summary>
    private static void Arm(string design, string? weapon)
    {
        var player = Battle.players[0]!;
        player.prefabUnits.GetOrCreate(player, design, 5, 0);
        foreach (var part in player.prefabParts.all.Values.Where(p => weapon is not null && PartDefine.GetSub(p.name) == PartDefine.GetSub(weapon)))
            part.name = weapon!;
    }

    private void Learn(string name)
    {
        var part = _ship.moduleCarriers.FirstOrDefault(_ship.rootPart!);
        var info = new SkillInfo(part, name, 0, 0, 0, SkillInfo.Remark_Fix);
        info.ApplySkillAttr(_ship, part);
        _skill = SkillFactory.CreateAndNew(info, _ship, part);
        if (_skill is null)
            return;
        _ship.skillList.AddSpecial(_skill);
        _skill.Init();
    }

    private Unit Place(int side, string name, float x, float y)
    {
        var place = new Vector3(x, y, 0);
        var ship = SimpleUnitDefine.GetItem(name) is null
            ? BattleUnitCreator.CreatePrefabUnit(side, name, 5, 0, place, side * 180)!
            : BattleUnitCreator.CreateSimpleUnit(side, name, 5, 0, place, side * 180)!;
        BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
        _all.Add(ship);
        return ship;
    }

    public override void Update()
    {
        _ship.LightWeaponFire(GameTime.deltaTime);
        _wait -= GameTime.deltaTime;
        if (_wait > 0)
            return;
        _wait = Cycle;
        foreach (var ship in _all.Where(s => s != null && s.isAlive))
            ship.curHp = ship == _ship || ship.playerId == 1 ? ship.hp : ship.hp / 3;
        _ship.shield.Live()?.Open();
        if (_buff != "")
            Buff.CreateAndAdd2(_ship, null, _buff, _buff, BuffGetMode.Normal, Cycle / 2);
        if (_skill is null || _skill.mode == SkillCastMode.Passive)
            return;
        _skill.Leave(isDie: false);
        _skill.Init();
        if (_skill.defaultTargetFinder?.AutoFind("") == true)
            _skill.Cast();
    }
}
