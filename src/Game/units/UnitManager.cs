public delegate void UnitStateCallfunc(Unit unit);

/// <summary>Knows all units, makes them, finds them, and keeps the spare ones.</summary>
[UpdateOrder(BattleOrder.UnitManager)]
public partial class UnitManager : Manager<UnitManager>, IBattleManager
{
    /// <summary>One listener each: the driver.</summary>
    public static UnitStateCallfunc? onUnitCreate, onUnitValid, onUnitLeave, onUnitWreckage, onUnitFree;

    /// <summary>Among whom ships see each other when they steer: by size and side.</summary>
    internal static readonly string[] surroundingLabels = ["Super0", "Super1", "Large0", "Large1", "Middle"];

    private static readonly Dictionary<string, SteeringEnvironment?> _surroundings = [];

    // Where the objects of units lie, by how far their lives have come.
    private Transform _units = null!, _dying = null!, _wrecks = null!, _spare = null!;

    static UnitManager() => GameLoop.onReset += () =>
    {
        onUnitCreate = null;
        onUnitValid = null;
        onUnitLeave = null;
        onUnitWreckage = null;
        onUnitFree = null;
        _surroundings.Clear();
        Forget();
        unitIdCounter = 1;
    };

    // In order of registration. A unit may leave while its list is walked: take the next node before you act on this one.
    public static LinkedList<Unit> allUnits { get; } = [];
    public static Dictionary<int, LinkedList<Unit>> playerUnits { get; } = [];
    public static Dictionary<int, LinkedList<Unit>> playerLargeUnits { get; } = [];
    public static Dictionary<int, LinkedList<Unit>> playerSmallUnits { get; } = [];
    public static LinkedList<Unit> mineUnits { get; } = [];

    public static LinkedList<Unit> GetUnits(int playerId) => ListOf(playerUnits, playerId);
    public static LinkedList<Unit> GetSmallUnits(int playerId) => ListOf(playerSmallUnits, playerId);
    public static LinkedList<Unit> GetLargeUnits(int playerId) => ListOf(playerLargeUnits, playerId);

    public override void Awake()
    {
        base.Awake();
        _units = Below("Units");
        _dying = Below("UnitsDie");
        _wrecks = Below("UnitsBroken");
        _spare = Below("UnitsRecycle");

        Transform Below(string name) => new SceneObject(name, transform).transform;
    }

    public override void Update() => FillPool();

    /// <summary>Bodies must not drift on while the game is paused, although its clock runs.</summary>
    public override void FixedUpdate() => Physics2D.isPaused = GameTime.pause;

    public void BattleBegin()
    {
        LayerManager.Init();
        _surroundings.Clear();
        unitIdCounter = 1;
        if (SceneObject.FindOne<SteeringPerceiver>() is { } perceiver && Array.Exists(surroundingLabels, label => perceiver.Find(label) == null))
            VaelLog.Error("UnitManager.Create: some aim-environment is null");
    }

    public void BattleEnd() => Clear(keepPlayer0: false);

    /// <summary>All units of a battle go. With keepPlayer0 the ships of the player stay that are built of parts.</summary>
    public static void Clear(bool keepPlayer0)
    {
        onUnitCreate = null;
        onUnitValid = null;
        onUnitLeave = null;
        onUnitWreckage = null;
        onUnitFree = null;
        if (instance == null)
            return;
        foreach (var unit in allUnits.ToArray())
            if (!keepPlayer0 || unit != null && (unit.playerId == 1 || unit.playerId == 0 && !unit.isAssemblyUnit))
                End(unit);
        foreach (var place in (Transform[])[instance._dying, instance._wrecks, instance._spare])
            Empty(place);
        _freed.Clear();
        _pool.Clear();
        if (keepPlayer0)
        {
            foreach (var unit in allUnits)
                if (unit.id >= unitIdCounter)
                    unitIdCounter = (unit.id + 1) % UnitIdMax;
            return;
        }

        Empty(instance._units);
        Forget();
        foreach (var surrounding in _surroundings.Values)
            surrounding.Live()?.objects.Clear();
        unitIdCounter = 1;
    }

    /// <summary>The skills that the ships of a side lend to their friends.</summary>
    public static Skill[] GetFriendSkills(int playerId)
    {
        var found = new List<Skill>();
        foreach (var unit in GetLargeUnits(playerId))
            if (unit != null && unit.isAlive)
                foreach (var skill in unit.skillList.skills)
                    if (skill.useMode != SkillUseMode.FriendCard)
                        continue;
                    else if (skill.mode == SkillCastMode.Passive)
                        VaelLog.Error($"A FriendCard skill is passive: {skill.name}");
                    else
                        found.Add(skill);
        return [.. found];
    }

    // From the unit, as its life goes on.
    internal static void OnCreate(Unit unit)
    {
        Register(unit);
        onUnitCreate?.Invoke(unit);
        BattleRecordDispatcher.UnitCreate(unit);
    }

    internal static void OnValid(Unit unit)
    {
        Tell(onUnitValid, unit);
        BattleRecordDispatcher.UnitValid(unit);
    }

    internal static void OnLeave(Unit unit)
    {
        unit.transform.SetParent(instance!._dying);
        Withdraw(unit);
        Tell(onUnitLeave, unit);
        BattleRecordDispatcher.UnitLeave(unit);
    }

    internal static void OnWreckage(Unit unit)
    {
        unit.transform.SetParent(instance!._wrecks);
        Tell(onUnitWreckage, unit);
        BattleRecordDispatcher.UnitWreckage(unit);
    }

    internal static void OnFree(Unit unit, bool keepWreckage)
    {
        Withdraw(unit);
        Tell(onUnitFree, unit);
        BattleRecordDispatcher.UnitFree(unit);
        if (keepWreckage)
            BattleObjectManager.AddUnitWreckage(unit);
        else if (unit.unmanager)
            unit.sceneObject.Destroy();
        else
            PutAside(unit);
    }

    // A listener that fails, maybe a script's, must not leave a ship that nothing can hit, or a wreck that stays for ever.
    private static void Tell(UnitStateCallfunc? listener, Unit unit)
    {
        try
        {
            listener?.Invoke(unit);
        }
        catch (Exception e)
        {
            VaelLog.Error($"UnitManager: a listener failed for {unit.unitName}, {unit.state}: ", e);
        }
    }

    internal static void Delete(Unit unit)
    {
        Withdraw(unit);
        unit.sceneObject.Destroy();
    }

    private static void Register(Unit unit)
    {
        var (side, roster) = (unit.playerId, _rosters[unit.playerId]);
        allUnits.AddLast(unit.listPlaces[0]);
        GetUnits(side).AddLast(unit.listPlaces[1]);
        (unit.isLvLarge ? GetLargeUnits(side) : GetSmallUnits(side)).AddLast(unit.listPlaces[2]);
        if (unit.isMine)
            mineUnits.AddLast(unit.listPlaces[3]);
        roster.all.Add(unit);
        (unit.isLvLarge ? roster.large : roster.small).Add(unit);

        if (unit.Get<SteeringMark>() is null)
            unit.sceneObject.Add<SteeringMark>().radius = unit.boundRadius2;
        Surrounding(unit).Live()?.objects.Add(unit.sceneObject);
    }

    private static void Withdraw(Unit unit)
    {
        foreach (var place in unit.listPlaces)
            place.List?.Remove(place);
        var roster = _rosters[unit.playerId];
        roster.all.Remove(unit);
        (unit.isLvLarge ? roster.large : roster.small).Remove(unit);
        Surrounding(unit).Live()?.objects.Remove(unit.sceneObject);
    }

    /// <summary>Among whom other ships see it when they steer. Nobody minds fighters, and without steering there are no surroundings.</summary>
    private static SteeringEnvironment? Surrounding(Unit unit)
    {
        if (!unit.isLvLarge && unit.unitType != UnitType.Middle)
            return null;
        var label = unit.unitType == UnitType.Middle ? "Middle"
            : unit.unitType == UnitType.Huge ? unit.playerId == 0 ? "Super0" : "Super1"
            : unit.playerId == 0 ? "Large0" : "Large1";
        if (!_surroundings.TryGetValue(label, out var known))
            _surroundings[label] = known = SceneObject.FindOne<SteeringPerceiver>()?.Find(label);
        return known;
    }

    private static LinkedList<Unit> ListOf(Dictionary<int, LinkedList<Unit>> lists, int playerId)
    {
        if (!lists.TryGetValue(playerId, out var list))
            lists[playerId] = list = [];
        return list;
    }

    private static void Forget()
    {
        allUnits.Clear();
        mineUnits.Clear();
        foreach (var lists in (Dictionary<int, LinkedList<Unit>>[])[playerUnits, playerLargeUnits, playerSmallUnits])
            foreach (var list in lists.Values)
                list.Clear();
        foreach (var roster in _rosters)
        {
            roster.all.Clear();
            roster.large.Clear();
            roster.small.Clear();
        }
    }

    private static void Empty(Transform place)
    {
        for (var i = place.childCount - 1; i >= 0; i--)
        {
            var child = place.Child(i).sceneObject;
            End(child.Get<Unit>());
            if (child != null)
                child.Destroy();
        }
    }

    /// <summary>A fault in one of them must not leave the others in the next battle.</summary>
    private static void End(Unit? unit)
    {
        try
        {
            unit.Live()?.Delete();
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, unit);
        }
    }
}
