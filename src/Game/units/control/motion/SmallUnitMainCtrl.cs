/// <summary>Flies fighters, always along their nose. One that is shot at full speed slides on, and tumbles.</summary>
public class SmallUnitMainCtrl(Unit unit) : TransformUnitMainCtrl(unit)
{
    /// <summary>
    /// Where it was last told to fly, which may differ from its nose. OnLeave compares the two;
    /// FaceTo leaves it alone.
    /// </summary>
    private Vector3 _way;
    private bool _isSliding;
    /// <summary>
    /// _slideTurn is a signed share of unit.rotateSpeed, not an angle.
    /// </summary>
    private float _slideSpeed, _slideTurn;

    public override void OnInit()
    {
        base.OnInit();
        _way = unit.up;
        _isSliding = false;
    }

    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        if (cmd is not (UnitCtrlCmd.Stop or UnitCtrlCmd.Move or UnitCtrlCmd.MoveTo or UnitCtrlCmd.FaceTo))
            return;
        if (unit.isForbidMove || cmd == UnitCtrlCmd.Stop)
        {
            unit.flameCtrl.Shutdown(FlameCtrl.ALL);
            return;
        }

        var toPlace = (p1 - unit.position).Flat().WithDepth(0);
        // HasArrived also sets the speed to 0 on arrival, so it must be asked for MoveTo alone;
        // the order of the && sees to that.
        var isThere = cmd == UnitCtrlCmd.MoveTo && HasArrived(p1);
        if (cmd != UnitCtrlCmd.FaceTo && !isThere)
        {
            _way = cmd == UnitCtrlCmd.Move ? p1 : toPlace;
            // Flies along the present nose, not along _way, and turns only afterwards. A new
            // course is therefore flown as a curve.
            MoveInUpDir(GameTime.deltaTime);
        }

        if (!isThere)
            RotateToDir(cmd == UnitCtrlCmd.Move ? p1 : toPlace, GameTime.deltaTime);
        ShowFlames(isMoving: cmd != UnitCtrlCmd.FaceTo && !isThere);
    }

    public override float OnLeave(string playKeys, bool isDie)
    {
        // Too slow to slide: it stays where it is, and OnUpdate has nothing to do.
        if (speed <= 1)
            return 0;
        _isSliding = true;
        _slideSpeed = speed;
        if (isDie)
        {
            // A dying ship tumbles to a random side, at 30 to 50 percent of its turning speed.
            _slideTurn = VaelRandom.Range(0.3f, 0.5f) * (VaelRandom.Value() < 0.5f ? 1 : -1);
            return 0;
        }

        var off = EngineMath.DeltaAngle(Transform.HeadingOf(_way.Flat()), unit.rotateZ);
        // Nose within 5 degrees of its way: it slides straight on. Otherwise it turns at half
        // speed, the side taken from the sign of the difference.
        _slideTurn = Math.Abs(off) < 5 ? 0 : 0.5f * Math.Sign(off);
        return 0;
    }

    public override void OnUpdate()
    {
        if (!_isSliding)
            return;
        var seconds = GameTime.deltaTime;
        unit.MoveCtrlRotateZ(unit.rotateZ + unit.rotateSpeed * _slideTurn * seconds);
        unit.MoveCtrlPosition(unit.position + unit.up * (_slideSpeed * seconds));
        // Loses a third of moveSpeed each second, so a slide begun at moveSpeed 6 drops by 2 a
        // second and ends after 3. Max keeps it from running backwards.
        _slideSpeed = Math.Max(0, _slideSpeed - unit.moveSpeed / 3 * seconds);
        // Keeps speed and velocity true for whoever reads them during the slide.
        Drift(unit.up * _slideSpeed);
    }

    private void ShowFlames(bool isMoving)
    {
        var jets = unit.flameCtrl;
        if (isMoving)
            jets.Thrust(FlameCtrl.MAIN);
        else
            jets.Idle(FlameCtrl.MAIN);
        jets.Shutdown(FlameCtrl.BACK);
        Burn(FlameCtrl.LEFT, sideFlame > 0);
        Burn(FlameCtrl.RIGHT, sideFlame < 0);

        void Burn(int group, bool yes)
        {
            if (yes)
                jets.Thrust(group);
            else
                jets.Shutdown(group);
        }
    }
}
