/// <summary>The life of a unit.</summary>
public enum UnitState
{
    Borning,
    Valid,
    Leaving,

    /// <summary>Nobody sets it: a wreck is still leaving.</summary>
    Wreckage,

    Free,
    OutOfBattle,
}

/// <summary>How much of a unit there is: ships in the lobby are shown, or only counted with.</summary>
public enum UnitHideFlag
{
    Normal,
    Hide,
    ShowButNoBattle,
    DataOnly,
}

/// <summary>What a ship can do away from battle.</summary>
public class UnitSimAttr
{
    public int storage, mine, trade, maraud, prospect, negotiate, garrison, manage, product, personnel;
}

/// <summary>One ship, tower or mine: its life, its pose and what it owns.</summary>
[UpdateOrder(BattleOrder.Unit)]
public abstract partial class Unit : EngineComponent
{
    /// <summary>In the lists of <see cref="UnitManager"/>: made once and used in each life.</summary>
    internal LinkedListNode<Unit>[] listPlaces => field ??= [new(this), new(this), new(this), new(this)];

    // Who it is.
    public UnitState state;
    public PlayerData player;
    public int id;
    public string unitName = "";
    public int level, star;
    public float genericLevel;
    public UnitClass unitClass;
    public UnitType unitType;
    public UnitSimType unitSimType;
    public DefenceType defenceType;
    public UnitHideFlag unitHideFlag;
    public UnitSimAttr? simAttr;

    /// <summary>Another number at each life, for whoever keeps a unit across frames: the object may have become another ship.</summary>
    public int life { get; protected set; }

    /// <summary>Destroyed when it leaves, not pooled.</summary>
    public bool unmanager;

    public bool isDie;
    public float freeTime = -1, dieTime = -1;

    /// <summary>Who launched or made it.</summary>
    public Unit? creator;
    public Part? partCreator;
    public BattleUnitContainer? unitContainer;

    // What it owns. All lists live as long as the object and are emptied, never replaced.
    public readonly UnitCtrlList unitCtrls = new();
    public BuffList buffList => field ??= new BuffList(this);
    public readonly SkillList skillList = new();
    public FlameCtrl flameCtrl = new();
    public readonly UnitMainInfo mainInfo = new();
    public readonly EngineMainInfo engineInfo = new();
    public readonly ShieldMainInfo shieldInfo = new();
    public MainFrame mainFrame;
    public ShieldGen? shieldGen;
    public Shield? shield;
    public UnitAILogic aiLogic;
    public UnitView? viewCtrl;

    public bool debugUnitCtrl, debugUnitMoveStrategy, debugUnitAI;

    public int faction => player.faction;
    public int playerId => player.playerId;
    public string style => model.Live()?.style ?? "";
    public bool isBoring => state == UnitState.Borning;
    public bool isValid => state == UnitState.Valid;
    public bool isLeaving => state == UnitState.Leaving;
    public bool isWreckage => state == UnitState.Wreckage;
    public bool isFree => state == UnitState.Free;
    public bool isOutOfBattle => state == UnitState.OutOfBattle;
    public bool isInvalid => state is UnitState.Leaving or UnitState.Wreckage or UnitState.Free;
    public bool isDying => isLeaving && isDie;
    public bool isDisappear => isLeaving && !isDie;

    /// <summary>May act and may be aimed at. The one test for it.</summary>
    public bool isAlive => isValid && curHp > 0;

    public bool hideFlagMoveEnable => unitHideFlag is UnitHideFlag.Normal or UnitHideFlag.ShowButNoBattle;
    public bool hideFlagBattleEnable => unitHideFlag == UnitHideFlag.Normal;
    public bool isLvSmall => IsTypeUnit(UnitType.LvSmall);
    public bool isLvLarge => IsTypeUnit(UnitType.LvLarge);
    public bool isBuilding => unitType == UnitType.Building;
    public bool isMine => unitType == UnitType.Mine;
    public bool isAssemblyUnit => unitClass is UnitClass.Custom or UnitClass.Prefab;
    public bool isCombatUnit => unitSimType is UnitSimType.Combat or UnitSimType.SmallCombat;
    public string debugMsg => $"id={id}\n{(aiLogic.Live()?.unitAI is { } ai ? ai.GetDebugMsg() : "null unitAI")}\n{unitCtrls.debugMsg}";

    // What each kind answers.
    public abstract Model? model { get; }
    public abstract int score { get; }
    public abstract int powerSupply { get; set; }
    public abstract int cardPointMax { get; set; }
    public abstract int cardPointInit { get; set; }
    public abstract bool isLightWeaponFire { get; }
    public abstract bool hasMineWeapon { get; }
    public abstract float fireDistance { get; }
    public abstract float fireAngle { get; }
    public abstract float mineDistance { get; }

    /// <summary>
    /// All values anew, after parts, level or star changed. Buffs are gone, skills are new ones, the hull is whole.
    /// Never in the middle of a hit.
    /// </summary>
    public abstract void Recalc();

    public bool IsTypeUnit(UnitType typeMask) => (unitType & typeMask) != 0;
    public bool IsTypeUnit(int typeMask) => ((int)unitType & typeMask) != 0;

    // Named messages for scripts.
    public void Call(string method, object? data) => unitCtrls.Call(method, data);
    public object? Invoke(string method, object? data) => unitCtrls.Invoke(method, data);

    /// <summary>What drives it: the Lua object where that is one.</summary>
    public object? GetUnitMainCtrlObj(ref bool isLua)
    {
        var script = (unitCtrls.mainCtrl as IScripted)?.lua;
        isLua = script is not null;
        return script ?? (object?)unitCtrls.mainCtrl;
    }

    public override string ToString() => $"{unitName}.{id}";
}
