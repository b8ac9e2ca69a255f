/// <summary>
/// Whatever fires strikes: all guns and cards of the game, at each kind of target that they choose by themselves, in short and in long
/// frames. What mends or shields is held to its own work in the same way.
/// </summary>
public class StrikeTest : MindTest
{
    private const float TimeToChoose = 5, TimeToStrike = 30;

    private static readonly int[] _paces = [60, 15];

    private static readonly Target[] _targets =
    [
        new("a small craft", "Swift", "WeaponLight"),
        new("a large ship", "Ember_Halberd", "WeaponHeavy"), new("a fortress", "Ember_Citadel", "WeaponHeavy"),
        new("a rock", "Ore", "WeaponMine", BattlePlayerId.PlayerId_EnvOther),
        new("a missile", "Torpedo", "WeaponLightNormal", isMissile: true),
        new("a missile that gathers speed", "Lob", "WeaponLightNormal", isMissile: true),
    ];

    /// <param name="hunters">Guns whose class begins so are made for it, and have to choose it.</param>
    private sealed record Target(string kind, string design, string hunters, int side = 1, bool isMissile = false);

    private static IEnumerable<string> guns => Having("Define/Part", "type=\"Weapon\"");
    private static IEnumerable<string> armed => Having("Define/SimpleUnit", "<Weapon ");
    private static IEnumerable<string> attacks => Having("Info/Skill", " attack=").Union(Having("Info/Skill", "isAttack="));
    private static IEnumerable<string> unasked => attacks.Intersect(Having("Info/Skill", "useMode=\"Special\""));
    private static IEnumerable<string> cards => attacks.Except(unasked);

    private static IEnumerable<string> helpers =>
        [.. Having("Info/Skill", "isMedic="), .. Having("Info/Skill", "cardUsage=\"Shield"), .. Having("Define/Part", "type=\"ShieldGen\"")];

    [SetUp]
    public void BeginScripts() => StartScripts();

    [TestCaseSource(nameof(guns))]
    [TestCaseSource(nameof(armed))]
    [TestCaseSource(nameof(cards))]
    public void EachStrikesWhatItChooses(string name)
    {
        Battle.players[BattlePlayerId.PlayerId_EnvOther] = new PlayerData { playerId = BattlePlayerId.PlayerId_EnvOther, faction = 1 };
        var chosen = _targets.Where(target => Strikes(name, target, _paces[0])).ToArray();
        Assert.That(chosen, Is.Not.Empty, $"{name} chooses nobody");
        foreach (var target in chosen)
            Assert.That(Strikes(name, target, _paces[1]), $"{name} chooses {target.kind} in short frames only");
    }

    /// <summary>By themselves, when their ship is hit, or with the death of a craft or of the ship.</summary>
    [TestCaseSource(nameof(unasked))]
    public void EachStrikesUnasked(string name)
    {
        foreach (var pace in _paces)
        {
            BeginAnew();
            var ((ship, source), craft) = (Place(name), Minded(0, "Wren", 45, 0));
            foreach (var unit in new[] { ship, Minded(1, "Ember_Halberd", 0, 60), Minded(1, "Swift", 0, 40) })
                unit.hp = unit.curHp = 1_000_000;
            for (var frame = 0; frame < 40 * pace; frame++)
            {
                if (frame == 25 * pace)
                    ship.curHp = craft.curHp = 0;
                GameLoop.Step(1f / pace);
            }

            Assert.That(records.Any(r => IsStrike(r, source)), $"{name} at {pace} pictures a second");
        }
    }

    [TestCaseSource(nameof(helpers))]
    public void EachMendsOrShields(string name)
    {
        foreach (var pace in _paces)
            Assert.That(LeftAfterABlow(name, pace, isCast: true), Is.GreaterThan(LeftAfterABlow(name, pace, isCast: false)),
                $"{name} at {pace} pictures a second");
    }

    /// <summary>False when it does not choose such a target.</summary>
    private bool Strikes(string name, Target target, int pace)
    {
        BeginAnew();
        var (unit, source) = Place(name);
        var enemy = Minded(target.side, target.isMissile ? "Burr" : target.design, 0, 600);
        enemy.aiLogic.enabled = false;
        enemy.hp = enemy.curHp = 10_000_000;
        enemy.ForbidWeapon(null, default, 1000, showTextPop: false);

        var (isMeant, isChosen, told) = (Having("Define/Part", $"class=\"{target.hunters}").Contains(name), false, records.Count);
        var reach = source is Skill card ? Math.Max(card.castDistance, unit.fireDistance) : unit.fireDistance;
        for (var frame = 0; frame < (isMeant || isChosen ? TimeToStrike : TimeToChoose) * pace; frame++)
        {
            // A little aside, and nearer only until it is chosen: shots have to get as far as whoever fires them thinks.
            var gap = Math.Max(2, reach - 25f * frame / pace);
            if (!target.isMissile && !isChosen)
                enemy.MoveCtrlResetPosition(new Vector3(0.2f, 1, 0) * (unit.boundRadius + gap + enemy.boundRadius2), 180);
            if (target.isMissile && frame % (2 * pace) == 0)
                BulletManager.CreateBullet(target.design, -Vector3.UnitY, unit.position + new Vector3(10, 40, 0), enemy,
                    new AttackInfo(null) { attack = 1 }, new BulletTarget(unit));
            GameLoop.Step(1f / pace);
            isChosen |= Chooses(source, target.isMissile);
            for (; told < records.Count; told++)
                if (IsStrike(records[told], source))
                    return true;
        }

        Assert.That(isMeant || isChosen, Is.False, $"{name} at {pace} pictures a second never strikes {target.kind}");
        return false;
    }

    private static bool IsStrike(BattleRecordMessage told, IDamageSource source) => told.damageSource == source
        && told.recordType is BattleRecordType.DamageUnit or BattleRecordType.DamageShield or BattleRecordType.MissileDie;

    private static bool Chooses(IDamageSource source, bool missiles) => source switch
    {
        Weapon { weaponCtrl: WeaponCtrlBase gun } => missiles ? gun.target.isTargetMissile : gun.target.isTargetUnit,
        Weapon scripted => !missiles && scripted.unit!.mainTarget != null,
        Skill card => card.unit.mainTarget != null && card.CanCast() && card.defaultTargetFinder!.AutoFind("") && card.Cast(),
        _ => false,
    };

    /// <summary>What two hurt ships have left, with the card or without it.</summary>
    private int LeftAfterABlow(string name, int pace, bool isCast)
    {
        BeginAnew();
        var (ship, card) = ((AssembleUnit, Skill))Place(name);
        var friend = (AssembleUnit)Minded(0, "Tried", 65, 0);
        Run(0.5f);
        foreach (var hurt in new[] { ship, friend })
        {
            hurt.curHp -= hurt.hp / 5;
            hurt.shield!.Open();
            hurt.shield.curHp /= 10;
        }

        Assert.That(!isCast || card.defaultTargetFinder!.AutoFind("") && card.Cast(), $"{name} can be played");
        for (var frame = 0; frame < 3 * pace; frame++)
            GameLoop.Step(1f / pace);
        Hit(ship, 100);
        return ship.curHp + ship.shield!.curHp + friend.curHp + friend.shield!.curHp;
    }

    private void BeginAnew()
    {
        BattleManagers.End();
        BattleManagers.Begin();
        WakeAll();
    }

    /// <summary>Whoever brings a gun of his own, a gun on a ship, or a card in the hand of one; for a shield the card that raises it.</summary>
    private (Unit unit, IDamageSource source) Place(string name)
    {
        if (SimpleUnitDefine.GetItem(name) is not null)
            return Minded(0, name, 0, 0) is SimpleUnit craft ? (craft, craft.weapon!) : default;

        var type = PartDefine.GetType(name);
        // Only the Gatehouse has the gap that its torpedoes leave by.
        var (hull, gun) = type == PartType.Weapon ? ("MF_Halberd", name) : ("MF_Gatehouse", "WH_TwinCannon");
        Given("Data/Define/PrefabUnit/Tried.xml", $"""
            <Unit>
              <Root name="{hull}" /> <Slot slotName="ModuleHero1" name="MH_Mate" /> <Slot slotName="{PartDefine.GetSub(gun)}1" name="{gun}" />
              <Slot slotName="ShieldGen1" name="{(type == PartType.ShieldGen ? name : "SH_Bulwark")}" />
            </Unit>
            """);
        PrefabUnitDefine.Init();
        var ship = (AssembleUnit)Minded(0, "Tried", 0, 0);
        if (gun != name)
            return (ship, Teach(ship, ship.rootPart!, type == PartType.ShieldGen ? "InstructionBasicShieldOpen" : name));

        ship.LightWeaponFire(1000);
        var weapon = ship.GetAllBelow<Weapon>().Single();
        if (weapon.isMine)
        {
            Mind(ship).SetDefaultCmdType(UnitAICmdType.Mine);
            Mind(ship).EndCmd();
        }

        return (ship, weapon);
    }
}
