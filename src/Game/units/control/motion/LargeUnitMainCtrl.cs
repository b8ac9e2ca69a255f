/// <summary>
/// Moves large and huge ships by thrust and torque. Straight ahead they gather speed and dash. A wide turn is manoeuvred to its end,
/// whatever is commanded meanwhile; to turn right round they back, swing and drive on.
/// </summary>
public partial class LargeUnitMainCtrl(Unit unit) : RigidbodyUnitMainCtrl(unit)
{
    private const float DashSpeedOfHuge = 3, DashSpeedOfLarge = 3.5f, SpotTurnSpeed = 1, DashAngle = 10;

    /// <summary>After it has swung past its course a ship steers no more for so many seconds, or it would waggle.</summary>
    private const float SteerPause = 0.3f;

    /// <summary>
    /// Seconds in which a ship that drives on has to get somewhere, or at least turn; and the most for which it backs out otherwise. Wide turns
    /// have a rest in the middle, and take twice as long.
    /// </summary>
    private const float Patience = 4, BackOutTime = 10;

    /// <summary>For these first seconds it backs out even if its course leads straight into what holds it, and swings to a side: there may be a way.</summary>
    private const float SwingTime = 3, SwingAngle = 90;

    private enum Action
    {
        StraightDash,
        ForwardMove,
        SpotTurn,
        ForwardLowSpeedTurn,
        HoverDrift,
        BackwardMove,
        ForwardForceSlow,
        TurnAround2Step_BF,
        TurnAround2Step_FB,
    }

    private int _cmd;
    private Action _action;
    private float _steerPause;

    /// <summary>To which side it last steered: 1, -1 or 0.</summary>
    private int _steerSide;

    private float _driveTime, _backOutTime;

    /// <summary>To the other side each time that it is held.</summary>
    private int _swingSide = 1;

    private Vector2 _droveFrom, _lookedTo;

    /// <summary>A slowed ship dashes too, or it would lose twice.</summary>
    private float dashSpeed => (unit.unitType == UnitType.Huge ? DashSpeedOfHuge : DashSpeedOfLarge) * unit.speedShare;

    public override string GetDebugMsg() => $"{_action}";

    public override void OnInit()
    {
        base.OnInit();
        _cmd = UnitCtrlCmd.Stop;
        _action = Action.ForwardMove;
        _steerPause = 0;
        ForgetTurn();
        _turnPause = 0;
        _driveTime = 0;
        _backOutTime = 0;
        _swingSide = 1;
    }

    public override void OnUpdate()
    {
        _steerPause -= GameTime.deltaTime;
        CountDownTurn(GameTime.deltaTime);
    }

    /// <summary>Forward and backward: a way and a place, whose z says how near to it the ship creeps. Hover: a drift, and what to face.</summary>
    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        if (cmd is not (UnitCtrlCmd.Stop or UnitCtrlCmd.Large_Forward or UnitCtrlCmd.Large_Backward
            or UnitCtrlCmd.Large_Hover or UnitCtrlCmd.Large_ForwardForceSlow))
            return;
        if (unit.isForbidMove)
        {
            Halt();
            return;
        }

        if (cmd != _cmd)
        {
            _driveTime = 0;
            _backOutTime = 0;
        }

        if (cmd != _cmd || IsTurnOutdated(p1, p2))
            ForgetTurn();
        _cmd = cmd;
        _way = p1;
        _place = p2;
        flames = default;
        switch (cmd)
        {
            case UnitCtrlCmd.Stop:
                unit.flameCtrl.Shutdown(FlameCtrl.ALL);
                return;
            case UnitCtrlCmd.Large_Backward:
                Retreat(p1.Flat(), (p2 - unit.position).Flat());
                break;
            case UnitCtrlCmd.Large_Hover:
                Hover(p1, p2);
                break;
            case var _ when IsWedged(p1.Flat()):
                _action = Action.BackwardMove;
                Thrust(-0.5f);
                Turn(AngleTo(_backOutTime > BackOutTime - SwingTime ? p1.Flat().Turned(SwingAngle * _swingSide) : p1.Flat()), 1);
                break;
            default:
                Advance(p1.Flat(), (p2 - unit.position).Flat(), nearby: p2.Z, isSlow: cmd == UnitCtrlCmd.Large_ForwardForceSlow);
                break;
        }

        ShowFlames();
    }

    /// <summary>Its bow pushes against something that will not give way: it has to back out until it looks past it.</summary>
    private bool IsWedged(Vector2 way)
    {
        _backOutTime -= EngineTime.fixedDeltaTime;
        if (_backOutTime > BackOutTime - SwingTime || _backOutTime > 0 && Math.Abs(AngleTo(way)) > DashAngle)
            return true;
        if (_driveTime == 0)
        {
            _droveFrom = unit.position.Flat();
            _lookedTo = unit.up.Flat();
        }

        _driveTime += EngineTime.fixedDeltaTime;
        if (_driveTime < (_stage == TurnStage.None ? Patience : 2 * Patience))
            return false;
        _driveTime = 0;

        // Rocks drift, and carry along whom they hold.
        var isWedged = Vector2.Dot(unit.position.Flat() - _droveFrom, way) < 1 && unit.up.Flat().AngleTo(_lookedTo) < 10;
        _backOutTime = isWedged ? BackOutTime : 0;
        _swingSide = isWedged ? -_swingSide : _swingSide;
        return isWedged;
    }

    private void Advance(Vector2 way, Vector2 toPlace, float nearby, bool isSlow)
    {
        if (WorkTurn(way))
            return;
        var angle = Math.Abs(AngleTo(way));
        if (nearby > 0 && toPlace.LengthSquared() < nearby * nearby)
        {
            if (angle > 135)
                Retreat(way, toPlace);
            else if (angle > 25)
                BeginTurn(Action.ForwardLowSpeedTurn, way, mostSeconds: 10);
            else
                Drive(isSlow ? Action.ForwardForceSlow : Action.ForwardMove, way);
        }
        else if (angle > 135)
            BeginTurn(Action.TurnAround2Step_BF, way);
        else if (angle > 60)
            BeginTurn(speed < SpotTurnSpeed ? Action.SpotTurn : Action.ForwardLowSpeedTurn, way);
        else if (angle > 20)
            Drive(Action.ForwardLowSpeedTurn, way);
        else
            Drive(isSlow ? Action.ForwardForceSlow : angle < DashAngle && speed >= dashSpeed ? Action.StraightDash : Action.ForwardMove, way);
    }

    /// <summary>Backs away with the bow towards the place.</summary>
    private void Retreat(Vector2 way, Vector2 toPlace)
    {
        if (WorkTurn(toPlace))
            return;
        if (Math.Abs(AngleTo(toPlace)) > 90)
            BeginTurn(Action.TurnAround2Step_FB, toPlace, mostSeconds: 30);
        else
            Drive(Math.Abs(AngleTo(way)) > 90 ? Action.BackwardMove : Action.ForwardLowSpeedTurn, way);
    }

    private void Hover(Vector3 drift, Vector3 face)
    {
        if (WorkTurn(null))
            return;
        _action = Action.HoverDrift;
        if (drift != Vector3.Zero && ConstBattle.IsVaildVector(drift))
        {
            var way = drift.Flat();
            body.AddForce(way.Direction() * (unit.thrust * 0.5f));
            var (ahead, aside) = (Vector2.Dot(unit.up.Flat(), way), Vector2.Dot(unit.up.Flat().Left(), way));
            flames = new FlameWish { main = ahead > 0.01f, back = ahead < -0.01f, right = aside > 0.01f, left = aside < -0.01f };
        }

        if (!ConstBattle.IsVaildVector(face))
            return;
        var angle = AngleTo((face - unit.position).Flat());
        if (Math.Abs(angle) > 179.99f && VaelRandom.Value() < 0.5f)
            angle = -angle;
        Turn(angle, 1);
    }

    private void Drive(Action action, Vector2 way)
    {
        _action = action;
        Thrust(action switch
        {
            Action.StraightDash => 2,
            Action.ForwardMove => 1,
            Action.BackwardMove => -0.5f,
            _ => 0.5f,
        });
        Steer(action == Action.BackwardMove ? -way : way, action is Action.StraightDash or Action.ForwardMove ? 0.5f : 1);
    }

    private void Thrust(float share)
    {
        body.AddForce(unit.up.Flat() * (unit.thrust * share));
        flames.main = share > 0;
        flames.back = share < 0;
    }

    private void Steer(Vector2 way, float strength)
    {
        if (_steerPause > 0)
            return;
        var angle = AngleTo(way);
        var side = Math.Abs(angle) < Const.FLOAT_DIFF_ANGLE ? 0 : Math.Sign(angle);
        if (side == 0 || side == -_steerSide)
        {
            if (_steerSide != 0 && Math.Abs(angle) < 1)
                _steerPause = SteerPause;
            _steerSide = 0;
            return;
        }

        _steerSide = side;
        Turn(angle, strength);
    }

    private void Turn(float angle, float strength)
    {
        FlameForTurn(angle);
        body.AddTorque(Math.Sign(angle) * unit.rotateTorque * strength * MathF.Sqrt(Math.Min(1, Math.Abs(angle) / SmoothAngle)));
    }

    private void ShowFlames()
    {
        ShowJets();
        if (flames.main && _action == Action.StraightDash)
            unit.flameCtrl.Sprint(FlameCtrl.MAIN);
        else if (flames.main && _action == Action.ForwardMove)
            unit.flameCtrl.Thrust(FlameCtrl.MAIN);
        else if (flames.main || _action != Action.HoverDrift && !flames.back)
            unit.flameCtrl.Idle(FlameCtrl.MAIN);
        else
            unit.flameCtrl.Shutdown(FlameCtrl.MAIN);
    }
}
