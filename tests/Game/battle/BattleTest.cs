/// <summary>Two sides, no screen, a clock turned by hand. Sides and ships are real; whatever a test does not need is not there.</summary>
[Category("Battle")]
public abstract class BattleTest : TableTest
{
    private RecordEar _ear = null!;

    /// <summary>All that was told since the test began.</summary>
    protected IReadOnlyList<BattleRecordMessage> records => _ear.heard;

    /// <summary>Sides 0 and 1 without bonuses, and a battle that runs.</summary>
    [SetUp]
    public void BeginBattle()
    {
        GivenShip("Target", hull: 1000);
        GivenShip("Gunboat", hull: 1000, """
            <Weapon class="WeaponUnitNormal" bullet="Shell" damageType="Kinetic"> <AttrBase attack="100" cooldown="1" /> </Weapon>
            """);
        VaelFacade.Init();
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }

        foreach (var side in new[] { BattlePlayerId.PlayerId_MainPlayer, BattlePlayerId.PlayerId_DefaultEnemy })
            Battle.players[side] = new PlayerData { playerId = side, faction = side };
        GameState.BattleInit();
        BattleManagers.Begin();
        Battle.state = BattleState.InPlaying;
        _ear = Add<RecordEar>();
        Add<TimerUpdater>();
    }

    [TearDown]
    public void EndBattle()
    {
        Battle.state = BattleState.Quit;
        BattleManagers.End();
        GameState.BattleQuit();
    }

    /// <summary>For skills that are written in Lua.</summary>
    protected static void StartScripts()
    {
        _ = new LuaWrapBindImplement();
        VaelLuaClient.Create().Init();
    }

    /// <summary>A definition of the test's own: a ship that neither moves nor has a shield.</summary>
    protected void GivenShip(string name, int hull, string more = "", UnitType type = UnitType.Large,
        string engine = """class="UnitMainCtrl" """, string attributes = "")
    {
        Given($"Data/Define/SimpleUnit/{name}.xml", $"""
            <SimpleUnit>
              <MainFrame unitType="{type}"> <Engine {engine} /> <AttrBase hp="{hull}" {attributes} /> </MainFrame>
              {more}
              <ModelRef name="SimpleUnit/Outrider" />
            </SimpleUnit>
            """);
        if (ConfigLoader.configLoaded)
            SimpleUnitDefine.Init();
    }

    /// <summary>A simple ship: valid at once, without AI and view. It looks at the other side.</summary>
    protected static SimpleUnit Ship(int side, float x, float y, string definition = "Target")
    {
        var ship = UnitManager.CreateSimpleUnit(Battle.players[side]!, definition, 1, 0)!;
        ship.MoveCtrlResetPosition(new Vector3(x, y, 0), side == 0 ? 0 : 180);
        ship.Valid();
        return ship;
    }

    /// <summary>One hit on the hull or the shield, as if a shot had struck. Returns the damage told by the record.</summary>
    protected int Hit(Unit target, int attack, DamageType type = DamageType.Kinetic, Unit? from = null)
    {
        var (pick, info, told) = (new TargetPick(), new AttackInfo(null) { attack = attack, damageType = type }, records.Count);
        info.CalcF();
        pick.From(target, from == null ? default : from.position.Flat());
        pick.TakeAttack(info, from);
        return records.Skip(told).Where(r => r.recordType is BattleRecordType.DamageUnit or BattleRecordType.DamageShield).Sum(r => r.value);
    }

    /// <summary>A skill of the game, as if this part had brought it.</summary>
    protected static Skill Teach(Unit unit, Part part, string name, int level = 0, int star = 0)
    {
        var info = new SkillInfo(part, name, 0, level, star, SkillInfo.Remark_Fix);
        info.ApplySkillAttr(unit, part);
        var skill = SkillFactory.CreateAndNew(info, unit, part)!;
        unit.skillList.AddSpecial(skill);
        skill.Init();
        return skill;
    }

    protected static T Give<T>(Unit unit, float duration = 0) where T : Buff, new() =>
        (T)Buff.CreateAndAdd2(unit, null, typeof(T).Name, typeof(T).Name, BuffGetMode.Normal, duration)!;

    /// <summary>Places, hulls and shields of all units as one number: equal for equal battles.</summary>
    protected static ulong Fingerprint()
    {
        var sum = 14695981039346656037;
        foreach (var unit in UnitManager.allUnits)
            foreach (var value in new[] { unit.position.X, unit.position.Y, unit.rotateZ, unit.curHp, unit.shield == null ? 0 : unit.shield.curHp })
                sum = (sum ^ BitConverter.SingleToUInt32Bits(value)) * 1099511628211;
        return sum;
    }

    private sealed class RecordEar : VaelView
    {
        public readonly List<BattleRecordMessage> heard = [];

        public override void Awake() => RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);

        public override void OnMessage(IVaelMessage message)
        {
            var record = (BattleRecordMessage)message;
            record.Keep();
            heard.Add(record);
        }
    }
}
