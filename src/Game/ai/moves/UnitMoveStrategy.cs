/// <summary>One manoeuvre of a strategy. Each step answers what follows, or null to go on.</summary>
public abstract class UnitMoveStrategyState : IVaelClassStateMachineState<string, UnitMoveStrategyState>
{
    public abstract string state { get; }
    public virtual void OnEnter() { }
    public virtual void OnExit() { }
    public virtual UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time) => null;
    public virtual UnitMoveStrategyState? OnUpdate(float deltaTime, float time) => null;

    /// <summary>The target has changed, but not the manoeuvre.</summary>
    public virtual void OnMinRefresh() { }
}

/// <summary>
/// Turns what a command wants into ways for the steering tool, and the tool's answers into orders for the ship. A ship has one for each
/// purpose as long as its AI lives. A command uses it from Init to Free, and drives it in each frame and each step of the bodies.
/// </summary>
public abstract class UnitMoveStrategy
{
    private const int StepsToCoast = 2, StepsToRest = 3;

    public readonly Unit unit;

    protected readonly VaelClassStateMachine<string, UnitMoveStrategyState> sm = new();
    private readonly WaitNext _waitNext;
    private readonly UnitMoveStrategyState _init;
    private int _stepsToRest;

    protected UnitMoveStrategy(Unit unit)
    {
        this.unit = unit;
        _waitNext = new WaitNext(this);
        _init = new Begin(this);
        sm.InitState(_init);
    }

    public string debugMsg => sm.curState!.state;

    /// <summary>Null for ships that show no marks.</summary>
    protected UnitAIActionIndicatorSet? marks => unit.viewCtrl.Live()?.indicatorSet;

    protected bool isAtBegin => sm.curState == _init;

    public virtual void Init() => sm.InitState(_init);

    public void Update(float deltaTime, float time)
    {
        if (_stepsToRest == 0)
            sm.Update(deltaTime, time);
    }

    public void FixedUpdate(float deltaTime, float time)
    {
        if (_stepsToRest > 0)
            _stepsToRest--;
        else
            sm.FixedUpdate(deltaTime, time);
    }

    public float CalcDistance(Vector3 place) => (place - unit.position).Length();

    /// <summary>Chooses its manoeuvre anew.</summary>
    protected void Restart() => sm.Change(_init);

    /// <summary>The manoeuvre to begin with; null to wait for a target.</summary>
    protected virtual UnitMoveStrategyState? ChooseFirst() => null;

    /// <summary>The ship coasts for a tenth of a second before what follows. At the edge of a distance it would tremble otherwise.</summary>
    protected UnitMoveStrategyState Later(UnitMoveStrategyState? next = null)
    {
        _waitNext.next = next ?? _init;
        return _waitNext;
    }

    /// <summary>On its way, unless it has to let somebody pass: then it only turns there.</summary>
    protected void Drive(LargeUnitAIMTool aimTool, int cmd, Vector3 place)
    {
        if (aimTool.mustWait)
            unit.Command(UnitCtrlCmd.Large_Hover, default, unit.position + aimTool.decidedDirection * ConstBattle.DirMoveDistance);
        else
            unit.Command(cmd, aimTool.decidedDirection, place);
    }

    protected void Say(string word) => unit.viewCtrl.Live()?.HeroWord("MoveStrategy-" + word);

    private sealed class Begin(UnitMoveStrategy strategy) : UnitMoveStrategyState
    {
        public override string state => "Init";
        public override UnitMoveStrategyState? OnUpdate(float deltaTime, float time) => strategy.ChooseFirst();
    }

    private sealed class WaitNext(UnitMoveStrategy strategy) : UnitMoveStrategyState
    {
        public UnitMoveStrategyState next = null!;
        private int _steps;

        public override string state => "WaitNext";
        public override void OnEnter() => _steps = StepsToCoast;
        public override void OnMinRefresh() => next.OnMinRefresh();

        public override UnitMoveStrategyState? OnFixedUpdate(float deltaTime, float time)
        {
            if (--_steps > 0)
                return null;
            strategy._stepsToRest = StepsToRest;
            return next;
        }
    }
}
