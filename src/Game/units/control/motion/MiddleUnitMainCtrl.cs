/// <summary>Moves middle ships by forces in any direction, while they may look elsewhere. They can jump.</summary>
public class MiddleUnitMainCtrl(Unit unit) : RigidbodyUnitMainCtrl(unit)
{
    /// <summary>
    /// Distances are in field units, DashAngle in degrees. DashSpeed is multiplied by
    /// unit.speedShare before use, so a slowed ship reaches its dash at a lower speed.
    /// </summary>
    private const float SlowDownDistance = 10, ArriveDistance = 0.1f, DashSpeed = 4, DashAngle = 10;
    private const string Jump = "Teleport";

    /// <summary>
    /// Last way asked for, not normalised. Middle_Idle brings no way of its own and picks its
    /// flames by this one.
    /// </summary>
    private Vector2 _way;
    /// <summary>
    /// Sign of the last torque, 1 or -1, and 0 when the last turn gave none.
    /// </summary>
    private int _turnSide;
    private bool _isDashing, _inTeleport;

    public override bool inTeleport => _inTeleport;

    public override void OnInit()
    {
        base.OnInit();
        _way = Vector2.Zero;
        _turnSide = 0;
        _inTeleport = false;
    }

    /// <summary>Move: a way, and a place where it ends if there is one. MoveTo and FaceTo: a place.</summary>
    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        if (cmd is not (UnitCtrlCmd.Stop or UnitCtrlCmd.Move or UnitCtrlCmd.MoveTo or UnitCtrlCmd.FaceTo or UnitCtrlCmd.Middle_Idle))
            return;
        if (unit.isForbidMove)
        {
            Halt();
            return;
        }

        // No counterforce here: the engines go out, but the body keeps the velocity it has.
        if (cmd == UnitCtrlCmd.Stop)
        {
            unit.flameCtrl.Shutdown(FlameCtrl.ALL);
            return;
        }

        // FlameForTurn only ever adds side jets, so without this reset a jet once lit would burn
        // on through later commands.
        flames = default;
        _isDashing = false;
        var toPlace = (p1 - unit.position).Flat();
        switch (cmd)
        {
            case UnitCtrlCmd.Move:
                _way = p1.Flat();
                // Without an end place a fixed distance stands in; with one, the real distance
                // lets Push ease off near it.
                Push(_way, ConstBattle.IsInvalidVector(p2) ? ConstBattle.DirMoveDistance : (p2 - unit.position).Flat().Length());
                Turn(FaceOf(p3) ?? _way);
                break;
            case UnitCtrlCmd.MoveTo:
                _way = toPlace;
                Push(toPlace, toPlace.Length());
                if (FaceOf(p3) is { } face)
                    Turn(face);
                else if (toPlace.Length() >= ArriveDistance)
                    Turn(toPlace);
                break;
            case UnitCtrlCmd.FaceTo:
                _way = Vector2.Zero;
                Turn(toPlace);
                break;
            case UnitCtrlCmd.Middle_Idle:
                FlameForMove(_way);
                break;
        }

        // During a jump the jets stay as Teleport left them; the end of Arrive lights the main one
        // again.
        if (!_inTeleport)
            ShowFlames();
    }

    /// <summary>It vanishes, is nowhere for a moment and comes again over there. Nothing can hit it meanwhile.</summary>
    public override void Teleport(Vector3 position, float faceAngle, float time)
    {
        if (_inTeleport)
            return;
        var gone = unit.model!.PlayEffect("ModelAppear", "Disappear");
        _inTeleport = true;
        unit.SetSpecialStateIgnore(Jump, true);
        if (unit.shield != null && unit.shield.IsWork())
            unit.shield.Deactive();
        if (gone != null)
        {
            unit.model.StopAllEffect(true);
            unit.flameCtrl.Shutdown(FlameCtrl.ALL);
        }

        // Waits until the vanishing effect has played out and a little longer: 1 s of effect gives
        // 1.1 to 1.2 s. Without an effect it is 0.25 s.
        BattleTimer.DelayCall(unit, gone == null ? 0.25f : gone.GetPlayDuration() + VaelRandom.Range(0.1f, 0.2f), () => Arrive(position, faceAngle));
    }

    private void Arrive(Vector3 position, float faceAngle)
    {
        // Must come before the effect, which would otherwise play at the old place.
        unit.MoveCtrlResetPosition(position, faceAngle);
        var coming = unit.model!.PlayEffect("ModelAppear");
        // The jump ends halfway through the appearing effect. Only then are the ignored state, the
        // flag and the shield set back, so commands until then still count as given in a jump.
        BattleTimer.DelayCall(unit, coming == null ? 0.25f : coming.GetPlayDuration() / 2, () =>
        {
            unit.flameCtrl.Idle(FlameCtrl.MAIN);
            unit.model.ResetAllEffect(false);
            unit.SetSpecialStateIgnore(Jump, false);
            _inTeleport = false;
            if (unit.shield != null && unit.shield.IsWork())
                unit.shield.Active();
        });
    }

    /// <summary>
    /// Null means that no face was given, and the caller then turns the ship along its way.
    /// </summary>
    private Vector2? FaceOf(object? data) => data switch
    {
        FacePoint face => (face.position - unit.position).Flat(),
        Vector3 place => (place - unit.position).Flat(),
        _ => null,
    };

    private void Push(Vector2 way, float distance)
    {
        if (distance < ArriveDistance)
            return;
        _isDashing = !_inTeleport && Math.Abs(AngleTo(way)) < DashAngle && speed >= DashSpeed * unit.speedShare;
        // A jump halves the thrust and a dash doubles it, whatever the distance. Otherwise it
        // fades over the last 10 units: at distance 5 the share is 0.5, from 10 on it is 1.
        var share = _inTeleport ? 0.5f : _isDashing ? 2 : Math.Min(1, distance / SlowDownDistance);
        body.AddForce(way.Direction() * (unit.thrust * share));
        FlameForMove(way);
    }

    private void Turn(Vector2 way)
    {
        var angle = AngleTo(way);
        // A changed sign means that the bow has swung past its goal. That call gives no torque and
        // clears the side; the next may push back. With _turnSide 1 and an angle of -3, the torque
        // to the other side starts one call later.
        if (Math.Abs(angle) < Const.FLOAT_DIFF_ANGLE || Math.Sign(angle) == -_turnSide)
        {
            _turnSide = 0;
            return;
        }

        _turnSide = Math.Sign(angle);
        FlameForTurn(angle);
        // Full torque from 20 degrees on, less below: 10 degrees give half.
        body.AddTorque(_turnSide * unit.rotateTorque * Math.Min(1, Math.Abs(angle) / SmoothAngle));
    }

    private void FlameForMove(Vector2 way)
    {
        var angle = Math.Abs(AngleTo(way));
        // From 90 to 135 degrees neither is set, and ShowFlames lets the main engine idle.
        flames.main = angle < 90;
        flames.back = angle > 135;
    }

    private void ShowFlames()
    {
        var jets = unit.flameCtrl;
        if (flames.back)
            jets.Shutdown(FlameCtrl.MAIN);
        else if (!flames.main)
            jets.Idle(FlameCtrl.MAIN);
        else if (_isDashing)
            jets.Sprint(FlameCtrl.MAIN);
        else
            jets.Thrust(FlameCtrl.MAIN);
        ShowJets();
    }
}
