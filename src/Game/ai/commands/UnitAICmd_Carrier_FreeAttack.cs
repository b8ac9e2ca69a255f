/// <summary>Launched craft attack what their ship attacks, else the nearest large enemy. They differ in how they fly.</summary>
public abstract class UnitAICmd_Carrier_FreeAttack : UnitAICmd
{
    /// <summary>
    /// Seconds in a row without a target that are still tolerated; at exactly 1 the command goes
    /// on.
    /// </summary>
    private const float NoEnemyExitDuration = 1;

    private UnitAIUtils.DetectHelper _detectHelper = new();
    private float _noEnemyTimer;

    public override int cmdType => UnitAICmdType.FreeAttack;
    protected Unit unit => ai.unit;

    public override void OnEnter()
    {
        _detectHelper.Reset();
        _noEnemyTimer = 0;
        ai.attackTarget = null;
    }

    public override bool OnUpdate(float deltaTime, float time)
    {
        _detectHelper.Update(deltaTime);
        // The right side runs first, so DetectAttackTarget still sees the target of the last
        // update in ai.attackTarget. Fly comes after both fields are set and may rely on them.
        var target = ai.attackTarget = DetectAttackTarget();
        ai.destPosition = target == null ? ConstBattle.InvalidVector : target.position;
        Fly(target, deltaTime, time);
        // One update with a target sets the count back to zero, so only an unbroken gap ends the
        // command. With updates of 0.4 s the gap grows 0.4, 0.8, 1.2, and the third returns false.
        _noEnemyTimer = target == null ? _noEnemyTimer + deltaTime : 0;
        return _noEnemyTimer <= NoEnemyExitDuration;
    }

    /// <summary>
    /// Called in each update, also with a null target, so an override must cope with having nobody
    /// to attack.
    /// </summary>
    protected abstract void Fly(Unit? target, float deltaTime, float time);

    private Unit? DetectAttackTarget()
    {
        // The cast makes this command usable only with a CarrierUnitAI; another AI would throw
        // here.
        var home = ((CarrierUnitAI)ai).home;
        // The main target of the ship wins outright, even over an enemy that the craft is already
        // attacking. Without a ship, or when the ship has no target, the craft searches from its
        // own position.
        return home != null && home.mainTarget != null
            ? home.mainTarget
            : UnitAIUtils.DetectFreeAttackTarget(unit, ai.attackTarget, unit.position, 0, ref _detectHelper);
    }
}

public class UnitAICmd_LightCarrierDive_FreeAttack : UnitAICmd_Carrier_FreeAttack
{
    /// <summary>
    /// Made in OnNew, which has to run before OnEnter or debugMsg touches it.
    /// </summary>
    private SmallDiveMoveStrategy _moveStrategy = null!;

    public override string debugMsg => _moveStrategy.debugMsg;

    public override void OnNew() => _moveStrategy = new SmallDiveMoveStrategy((LightCarrierUnitAI)ai);

    public override void OnEnter()
    {
        base.OnEnter();
        _moveStrategy.Init();
        // Near and far limits come from the fire distance, the near one never below 5. A fire
        // distance of 8 gives 5 and 12, one of 20 gives 10 and 30.
        _moveStrategy.SetParam_Distance(Math.Max(ai.fireDistance * 0.5f, 5), ai.fireDistance * 1.5f);
    }

    public override void OnExit() => _moveStrategy.Free();

    protected override void Fly(Unit? target, float deltaTime, float time)
    {
        _moveStrategy.SetTarget(target);
        _moveStrategy.Update(deltaTime, time);
    }
}

public class UnitAICmd_LightCarrierOrbit_FreeAttack : UnitAICmd_Carrier_FreeAttack
{
    /// <summary>
    /// Null after an update without a target, and then the next target counts as new.
    /// </summary>
    private Unit? _orbited;
    /// <summary>
    /// Refreshed in each update with a target, so it holds the spot where the last one was seen.
    /// </summary>
    private Vector3 _lastPlace;
    private bool _isCircling;
    private float _radius;

    private new LightCarrierUnitAI ai => (LightCarrierUnitAI)base.ai;

    public override void OnEnter()
    {
        base.OnEnter();
        _orbited = null;
        _isCircling = false;
        // Drawn once for each entry and kept for later targets: a fire distance of 10 gives a
        // circle of 7 to 10.
        _radius = ai.fireDistance * VaelRandom.Range(0.7f, 1);
    }

    public override void OnExit() => ai.aimTool.OrbitDisable();

    /// <summary>Round the other way for each new target; round the last place when there is none.</summary>
    protected override void Fly(Unit? target, float deltaTime, float time)
    {
        if (target == null)
        {
            ai.aimTool.OrbitUpdatePosition(_lastPlace);
            // Forgotten so that the next target, even the same unit again, differs from _orbited.
            // Otherwise the orbit would stay on the fixed place and not move back to the unit.
            _orbited = null;
        }
        else
        {
            // Only the first target after entry sets up the orbit, with the radius and a random
            // direction. Later ones move the existing orbit and reverse it.
            if (!_isCircling)
                ai.aimTool.OrbitEnableTarget(target.sceneObject, _radius, VaelRandom.Range(0, 2) == 0 ? 1 : -1);
            else if (target != _orbited)
            {
                ai.aimTool.OrbitUpdateTarget(target.sceneObject);
                ai.aimTool.OrbitUpdateSwitchDir();
            }

            _isCircling = true;
            _orbited = target;
            _lastPlace = target.position;
        }

        // Before the first target there is no orbit to fly. Afterwards the craft keeps flying
        // without a target too, round the last place, until the timer in the base class ends the
        // command.
        if (_isCircling)
            ai.Fly();
    }
}

/// <summary>Middle craft: their way is found in each frame, and flown in each step of the bodies.</summary>
public abstract class UnitAICmd_MiddleCarrier_FreeAttack<TMove> : UnitAICmd_Carrier_FreeAttack where TMove : MiddleMoveStrategy
{
    /// <summary>
    /// Made once in OnNew, then given Init on each entry and Free on each exit.
    /// </summary>
    protected TMove moveStrategy { get; private set; } = null!;

    public override string debugMsg => moveStrategy.debugMsg;
    protected new MiddleCarrierUnitAI ai => (MiddleCarrierUnitAI)base.ai;
    /// <summary>
    /// Handed to the strategy on each entry, together with an around distance of 0.9 to 1 times the
    /// fire distance.
    /// </summary>
    protected abstract float keepLength { get; }

    public override void OnNew() => moveStrategy = CreateMove();

    public override void OnEnter()
    {
        base.OnEnter();
        // Init comes before the parameters. Subclasses call base.OnEnter first, so that their own
        // parameters follow it as well.
        moveStrategy.Init();
        moveStrategy.SetParam_AroundDistance(unit.fireDistance * VaelRandom.Range(0.9f, 1), keepLength);
    }

    public override void OnExit() => moveStrategy.Free();

    /// <summary>
    /// Returns true in each step; whether the command is over is decided by the timer in OnUpdate.
    /// </summary>
    public override bool OnFixedUpdate(float deltaTime, float time)
    {
        moveStrategy.FixedUpdate(deltaTime, time);
        return true;
    }

    /// <summary>
    /// Runs inside OnNew, and the overrides read the unit and its aim tool, so the AI must be
    /// attached by then.
    /// </summary>
    protected abstract TMove CreateMove();

    protected override void Fly(Unit? target, float deltaTime, float time)
    {
        moveStrategy.SetTarget(target);
        moveStrategy.Update(deltaTime, time);
    }
}

/// <summary>
/// The mode is kept from the constructor and given to the strategy anew on each entry, after Init.
/// </summary>
public abstract class UnitAICmd_MiddleCarrierAround_FreeAttack(int mode) : UnitAICmd_MiddleCarrier_FreeAttack<MiddleAroundMoveStrategy>
{
    protected override float keepLength => 3;

    public override void OnEnter()
    {
        base.OnEnter();
        moveStrategy.SetParam_StayTime(2);
        moveStrategy.SetParam_Mode(mode);
    }

    protected override MiddleAroundMoveStrategy CreateMove() => new(unit, ai.aimTool);
}

public class UnitAICmd_MiddleCarrierAroundFB_FreeAttack() : UnitAICmd_MiddleCarrierAround_FreeAttack(MiddleAroundMoveStrategy.Mode_FB);

public class UnitAICmd_MiddleCarrierAroundLR_FreeAttack() : UnitAICmd_MiddleCarrierAround_FreeAttack(MiddleAroundMoveStrategy.Mode_LR);

public class UnitAICmd_MiddleCarrierHeiDong_FreeAttack : UnitAICmd_MiddleCarrier_FreeAttack<MiddleTeleportBackMoveStrategy>
{
    private const string Jump = "HeiDong";

    protected override float keepLength => 5;

    public override void OnEnter()
    {
        base.OnEnter();
        // Looked up on each entry, so the strategy gets the skill that the unit has at that
        // moment.
        moveStrategy.SetParam_Skill(unit.GetSkill(Jump));
    }

    protected override MiddleTeleportBackMoveStrategy CreateMove() => new(unit, ai.aimTool);
}
