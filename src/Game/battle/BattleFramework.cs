using System.Collections;

/// <summary>Drives a battle. The battle script calls these from top to bottom; nothing below this floor calls any.</summary>
public partial class BattleFramework : EngineComponent
{
    public static bool speedUpMode;

    /// <summary>Of the next battle. Without one each battle draws its own; the log tells it.</summary>
    public static long? seed;

    /// <summary>Levels on top for enemies that have a level of their own. Each battle begins with 0.</summary>
    public static int raisedBy;

    /// <summary>Seconds after which the battle script ends the battle; 0 for never. Here it is only told.</summary>
    public static int timeLimit;

    private static readonly List<BattleEvent> _events = [];
    private static readonly Dictionary<string, BattleEvent> _eventsById = [];
    private static readonly List<IBattleResultCondition> _conditions = [];
    private static int _unitLevel, _unitStar;
    private static bool _isPrecreated, _isEnterCreated;
    private static BattleFramework? _scene;

    static BattleFramework() => GameLoop.onReset += () =>
    {
        Forget();
        speedUpMode = false;
        seed = null;
        battleResult = BattleResult.Init;
        _scene = null;
        _speed = new VaelTimeScaleSetting(1);
        _chosenSpeed = 1;
        ForgetRequests();
    };

    public static BattleStatistics statistics { get => Battle.statistics; set => Battle.statistics = value; }
    public static BattleResult battleResult { get; private set; }

    public override void Awake() => _scene = this;

    public static EngineComponent New(SceneObject go) => go.Need<BattleFramework>();
    public static void Delete() => _scene.Live()?.Destroy();

    /// <summary>Its bonuses count for all ships that are built from now on.</summary>
    public static void SetPlayer(PlayerData? player, int index)
    {
        Battle.players[index] = player;
        player?.CalcGlobal();
        Script("SetPlayer", player, index);
        player?.globalChars.Debug(player);
    }

    /// <summary>Level and star are those of units for which nobody says others.</summary>
    public static void Init(int unitLevel, int unitStar)
    {
        var sequence = seed ?? ViewRandom.Range(0, int.MaxValue);
        VaelLog.Info($"BattleFramework.Init: seed {sequence}");
        VaelRandom.Seed(sequence);
        SystemTool.ClearMemory();
        Forget();
        _unitLevel = unitLevel;
        _unitStar = unitStar;
        GameState.BattleInit();
        BattleManagers.Begin();
        UnitManager.onUnitCreate = OnUnitCreate;
        UnitManager.onUnitValid = OnUnitValid;
        UnitManager.onUnitLeave = OnUnitLeave;
        UnitManager.onUnitWreckage = OnUnitWreckage;
        UnitManager.onUnitFree = OnUnitFree;
        statistics = new BattleStatistics();
        Battle.state = BattleState.NoInBattle;
        battleResult = BattleResult.NoResult;
        gameTimer = 0;
        gameTimerInt = 0;
        _tickTimer = 0;
        Script("Init", unitLevel, unitStar, statistics);
    }

    public static void CreateBattleEvent(string name, string param, string? id = null, string? pre = null)
    {
        if (BattleEventFactory.Create(name, param, id ?? "", pre ?? "", _unitLevel, _unitStar) is not { } made)
            return;
        _events.Add(made);
        if (!string.IsNullOrEmpty(id) && !_eventsById.TryAdd(id, made))
            VaelLog.Error($"BattleFramework.CreateBattleEvent fail. 是否id重复了？ id={id}");
    }

    public static void CreateBattleResultCondition(string name, string param)
    {
        if (BattleResultConditionFactory.Create(name, param) is { } made)
            _conditions.Add(made);
    }

    public static void Precreate() =>
        Battle.StartTask(EventByEvent(static e => e.OnBattlePrecreate(), static e => e.IsBattlePrecreateFinish(), static done => _isPrecreated = done));

    public static bool IsPrecreateFinish() => _isPrecreated;

    public static void StartEnter()
    {
        VaelLog.Info("BattleFramework.StartEnter");
        ClearRequests();
        VaelTimeScaleManager.Set(_speed);
        Script("StartEnter", _unitLevel, _unitStar);
        battleResult = BattleResult.NoResult;
        Battle.state = BattleState.EnterPrepare;
        Battle.Send(BattleMessage.BattleEnter);
    }

    public static void BattleEntered()
    {
        VaelLog.Info("BattleFramework.BattleEntered");
        Tell(static e => e.OnBattleEntered());
        Battle.Send(BattleMessage.BattleEntered);
        Battle.StartTask(EventByEvent(static e => e.OnBattleEnterCreate(), static e => e.IsBattleEnterCreateFinish(), static done => _isEnterCreated = done));
    }

    public static bool IsEnterCreateFinish() => _isEnterCreated;

    public static void BattleBeforeStart()
    {
        var next = UnitManager.unitIdCounter;
        Tell(static e => e.OnBattleBeforeStart());
        if (UnitManager.unitIdCounter != next)
            VaelLog.Error("BattleFramework: 请勿在OnBattleBeforeStart创建Unit");
    }

    public static void BattleStart()
    {
        VaelLog.Info("BattleFramework.BattleStart");
        BattleFriendSkillPool.FillCards();

        // All of them have a mind before the first one uses it.
        Unit[] units = [.. UnitManager.allUnits];
        foreach (var unit in units)
            GiveMind(unit);
        foreach (var unit in units)
            if (unit != null)
                OnUnitPrepared(unit);

        Battle.state = BattleState.InPlaying;

        // Whoever was called by those that were just prepared.
        foreach (var unit in UnitManager.allUnits.ToArray())
            if (unit.isValid && !unit.aiLogic.enabled)
            {
                GiveMind(unit);
                OnUnitPrepared(unit);
            }

        Script("BattleStart", _unitLevel, _unitStar);
        BattleInGameViewMain.BattleStart();
        Tell(static e => e.OnBattleStart());
        for (var i = 0; i < _conditions.Count; i++)
            _conditions[i].OnStart();
        Battle.Send(BattleMessage.BattleStart);
    }

    public static void BattleStop(int result)
    {
        VaelLog.Info($"BattleFramework.BattleStop: {(BattleResult)result}");
        BattleInGameViewMain.BattleStop(result);
        ClearRequests();
        BattleCameraController.ShowSurvivors();
        foreach (var unit in UnitManager.allUnits.ToArray())
            if (unit != null)
                Guard(unit, Halt, nameof(BattleStop));
        Tell((BattleResult)result, static (e, result) => e.OnBattleStop(result));
        Battle.state = BattleState.Stop;
        battleResult = (BattleResult)result;
        Script("BattleStop", result);
        Battle.Send(BattleMessage.BattleStop, result);
    }

    /// <summary>The player has seen what the battle brought.</summary>
    public static void BattleSettleFinish(int result) => Battle.Send(BattleMessage.BattleSettleFinish, result);

    /// <summary>Clears the field, whatever else fails.</summary>
    public static void BattleQuit(int result, bool isForceImmediate)
    {
        VaelLog.Info($"BattleFramework.BattleQuit: {(BattleResult)result}");
        try
        {
            Tell(((BattleResult)result, isForceImmediate), static (e, how) => e.OnBattleQuit(how.Item1, how.isForceImmediate));
            GameState.BattleQuit();
            ClearRequests();
            Battle.state = BattleState.Quit;
            Script("BattleQuit", result);
            Battle.Send(BattleMessage.BattleQuit, result);
        }
        finally
        {
            Forget();
            Battle.EndTasks();
            BattleManagers.End();
            SystemTool.ClearMemory();
        }
    }

    public static IBattleEvent? GetBattleEvent(string eventId) => _eventsById.GetValueOrDefault(eventId);

    /// <summary>What the player has to do, one line for each task.</summary>
    public static string GetTaskMessageText() => Lines(_events.Select(e => e.GetTaskMessageText()).Concat(_conditions.Select(c => c.GetTaskMessageText())));

    /// <summary>By what it is won, and by what it is lost.</summary>
    public static (string win, string lose) GetConditionTexts() =>
        (Lines(_conditions.Select(c => c.GetWinConditionText())), Lines(_conditions.Select(c => c.GetLoseConditionText())));

    public static void BattlefieldShow(bool show)
    {
        BattleInGameUIManager.BattlefieldShow(show);
        GameState.BattleVisible(show);
    }

    /// <summary>Asks one event after the other to make its units, and waits for those that take their time.</summary>
    private static IEnumerator EventByEvent(Func<BattleEvent, bool> begin, Func<BattleEvent, bool> isDone, Action<bool> tell)
    {
        tell(false);
        for (var i = 0; i < _events.Count; i++)
        {
            var next = _events[i];
            if (!Try(next, begin))
                continue;
            do
                yield return null;
            while (!Try(next, isDone, otherwise: true));
        }

        tell(true);
    }

    private static string Lines(IEnumerable<string> texts) => string.Join('\n', texts.Where(text => !string.IsNullOrEmpty(text))).Trim();

    private static void Forget()
    {
        _events.Clear();
        _eventsById.Clear();
        _conditions.Clear();
        _isPrecreated = false;
        _isEnterCreated = false;
        raisedBy = 0;
        timeLimit = 0;
    }
}
