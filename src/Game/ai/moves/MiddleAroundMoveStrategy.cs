/// <summary>Through the enemy and back again, or from side to side before him.</summary>
public class MiddleAroundMoveStrategy(Unit unit, MiddleUnitAIMTool aimTool) : MiddleMoveStrategy(unit, aimTool)
{
    /// <summary>Through the target, or from side to side before it.</summary>
    public const int Mode_FB = 0, Mode_LR = 1;

    private const float Swing = 30, PassSpread = 25, Margin = 3;

    private float _stayTime = 2;
    private int _mode;
    private bool _isLeft;

    protected override float stayTime => _stayTime;
    protected override bool isInPlace => CalcDistance(target!.position) < aroundDistance;

    public override void Free()
    {
        base.Free();
        _mode = Mode_FB;
    }

    public void SetParam_StayTime(float stayTime) => _stayTime = stayTime;
    public void SetParam_Mode(int mode) => _mode = mode;

    protected override Vector3 NextOffset()
    {
        var way = (unit.position - target!.position).Direction();
        if (CalcDistance(target.position) >= aroundDistance + 1)
            return way * (keepDistance - Margin);
        return _mode == Mode_FB ? OnFarSide(way) * (keepDistance + Margin) : OnOtherSide(way) * (keepDistance - Margin);
    }

    /// <summary>A wing crosses over, so that nobody is in another one's way.</summary>
    private Vector3 OnFarSide(Vector3 way)
    {
        if (!unit.IsInUnitGroup())
            return -Turned(way, VaelRandom.Range(-PassSpread, PassSpread));
        var middle = target!.position - unit.GetUnitGroupCenter();
        return Turned(middle, -VaelDir2D.Angle(middle, -way)).Direction();
    }

    /// <summary>A wing swings together: its leader turns it.</summary>
    private Vector3 OnOtherSide(Vector3 way)
    {
        if (!unit.IsInUnitGroup())
        {
            _isLeft = !_isLeft;
            return Turned(way, _isLeft ? Swing : -Swing);
        }

        var flag = unit.GetUnitGroupFlag1();
        if (unit.IsUnitGroupLeader())
            unit.SetUnitGroupFlag1(1 - flag);
        return Turned(way, flag != 0 ? Swing : -Swing);
    }

    private static Vector3 Turned(Vector3 way, float degrees) => way.Flat().Turned(degrees).WithDepth(0);
}
