/// <summary>Moves a unit without a body: place and heading are set directly.</summary>
public abstract class TransformUnitMainCtrl(Unit unit) : UnitMainCtrl(unit)
{
    private const float ArriveDistance = 0.1f, SideFlameAngle = 5;

    private float _speed;
    private Vector3 _velocity;

    public override float speed => _speed;
    public override Vector3 velocity => _velocity;

    /// <summary>Degrees a second, clockwise.</summary>
    protected float rotateSpeed { get; private set; }

    /// <summary>Left jet 1, right jet -1.</summary>
    protected int sideFlame;

    public override void OnInit()
    {
        _speed = 0;
        _velocity = default;
        rotateSpeed = 0;
        sideFlame = 0;
    }

    protected void Drift(Vector3 velocity) => (_speed, _velocity) = (velocity.Length(), velocity);

    /// <summary>True on course.</summary>
    protected bool RotateToDir(Vector3 way, float seconds)
    {
        var wanted = Transform.HeadingOf(way.Flat());
        var left = EngineMath.DeltaAngle(wanted, unit.rotateZ);
        if (Math.Abs(left) < Const.FLOAT_DIFF_TUNE)
        {
            rotateSpeed = 0;
            return true;
        }

        unit.MoveCtrlRotateZ(EngineMath.MoveTowardsAngle(unit.rotateZ, wanted, unit.rotateSpeed * seconds));
        rotateSpeed = Math.Sign(left) * unit.rotateSpeed;
        if (Math.Abs(left) >= SideFlameAngle)
            sideFlame = left < 0 ? -1 : 1;
        return false;
    }

    /// <summary>Along its nose. From rest it takes a frame to get going.</summary>
    protected void MoveInUpDir(float seconds)
    {
        unit.MoveCtrlPosition(unit.position + unit.up * (_speed * seconds));
        Drift(unit.up * unit.moveSpeedBuffed);
    }

    protected bool HasArrived(Vector3 place)
    {
        if ((place - unit.position).Flat().LengthSquared() > ArriveDistance * ArriveDistance)
            return false;
        _speed = 0;
        return true;
    }

    /// <summary>Straight to a place, wherever it looks. True when there.</summary>
    protected bool MoveToDestInAnyDir(Vector3 place, float seconds)
    {
        if (HasArrived(place))
            return true;
        var from = unit.position.Flat();
        unit.MoveCtrlPosition(from.MoveTowards(place.Flat(), _speed * seconds).WithDepth(0));
        Drift((place.Flat() - from).Direction().WithDepth(0) * unit.moveSpeedBuffed);
        return false;
    }
}
