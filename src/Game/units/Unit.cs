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
    public readonly BuffList buffList = null!;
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
    public List<Unit> subUnits = [];

    public bool debugUnitCtrl, debugUnitMoveStrategy, debugUnitAI;

    public int faction => player.faction;
    public int playerId => player.playerId;
    public string style => "";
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

    /// <summary>
    /// Hits and the search for the nearest pass it over, for as long as one caller asks for it or a sub-unit stands. Its collider
    /// and that of its shield are off meanwhile, so that shots reach what stands on it.
    /// </summary>
    public bool specialStateIgnore => false;

    public bool hideFlagMoveEnable => unitHideFlag is UnitHideFlag.Normal or UnitHideFlag.ShowButNoBattle;
    public bool hideFlagBattleEnable => unitHideFlag == UnitHideFlag.Normal;
    public bool isLvSmall => IsTypeUnit(UnitType.LvSmall);
    public bool isLvLarge => IsTypeUnit(UnitType.LvLarge);
    public bool isBuilding => unitType == UnitType.Building;
    public bool isMine => unitType == UnitType.Mine;
    public bool isAssemblyUnit => unitClass is UnitClass.Custom or UnitClass.Prefab;
    public bool isCombatUnit => unitSimType is UnitSimType.Combat or UnitSimType.SmallCombat;
    public string debugMsg => "";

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

    /// <summary>All values anew, after parts, level or star changed. Buffs are gone, skills are new ones, the hull is whole. Never in the middle of a hit.</summary>
    public abstract void Recalc();

    public bool IsTypeUnit(UnitType typeMask) => (unitType & typeMask) != 0;
    public bool IsTypeUnit(int typeMask) => ((int)unitType & typeMask) != 0;

    // Life, in this order. Whoever makes a unit calls Appear; all others only ask for the end.
    public virtual void Init() { }
    public virtual void InitComplete() { }
    public virtual void Reinit() { }

    /// <summary>Seconds until it is there. With makeValid it can then fight.</summary>
    public virtual float Appear(string playKeys, bool makeValid, Action? onComplete = null) => 0;

    public virtual float OOB_Appear(string playKeys, Action? onComplete = null) => 0;
    public virtual void Valid() { }

    /// <summary>Leaves without dying: seconds until it is gone.</summary>
    public virtual float Disapper(string playKeys, Action? onComplete = null) => 0;

    public virtual void Leave() { }
    public virtual float SelfDestory() => 0;

    /// <summary>Only the kinds call it, in the frame after the last point of the hull is gone.</summary>
    public virtual float Die() => 0;

    public virtual float Wreckage() => 0;
    public virtual void Free() { }
    public virtual void Delete() { }

    public void SetOutOfBattle(bool yes) { }
    public void SetValidDelay(float weaponValidDelay, float skillValidDelay, float buffValidDelay) { }
    public void SetSpecialStateIgnore(string callerId, bool enable) { }

    // The towers of a fortress and the like.
    public void AddSubUnit(Unit subUnit, bool addWithChildModel) { }
    public void RemoveSubUnit(Unit subUnit) { }

    // Groups: wings that fly together. The first member leads.
    public Unit? SetUnitGroup(Unit? groupUnit) => null;
    public bool IsInUnitGroup() => false;
    public bool IsUnitGroupLeader() => false;
    public Vector3 GetUnitGroupCenter() => default;
    public int GetUnitGroupFlag1() => 0;
    public string GetUnitGroupFlagStr() => "";
    public void SetUnitGroupFlag1(int flag) { }
    public void SetUnitGroupFlagStr(string flag) { }

    // Named messages for scripts.
    public void Call(string method, object? data) { }
    public object? Invoke(string method, object? data) => null;
    public object? GetUnitMainCtrlObj(ref bool isLua) => null;
}
