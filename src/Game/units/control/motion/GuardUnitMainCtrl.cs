/// <summary>Flies craft that guard their ship: in a ring around it, and straight at their prey when it is lost.</summary>
public class GuardUnitMainCtrl(Unit unit) : SmallUnitMainCtrl(unit)
{
    /// <summary>Between the hull of the ship and the ring.</summary>
    private const float Gap = 7;

    private bool _isTold;

    public override void Command(int cmd, Vector3 p1, Vector3 p2, object? p3)
    {
        _isTold = true;
        if (cmd == UnitCtrlCmd.Carrier_MoveTo_Circle)
            base.Command(UnitCtrlCmd.Move, Around(p1), ConstBattle.InvalidVector, p3);
        else
            base.Command(cmd == UnitCtrlCmd.Carrier_MoveTo_Straigt ? UnitCtrlCmd.MoveTo : cmd, p1, p2, p3);
    }

    /// <summary>A craft that fires at something hears nothing from its mind, and stays with its ship.</summary>
    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!_isTold && unit.isValid && unit.creator != null && unit.creator.isAlive)
            Command(UnitCtrlCmd.Carrier_MoveTo_Circle, unit.creator.position, ConstBattle.InvalidVector, null);
        _isTold = false;
    }

    /// <summary>Along the ring, the more towards it the farther off.</summary>
    private Vector3 Around(Vector3 center)
    {
        var radius = Gap + (unit.creator == null ? 0 : unit.creator.boundRadius);
        var outward = (unit.position - center).Flat();
        var way = outward.Direction();
        return (way.Turned(90) + way * Math.Clamp((radius - outward.Length()) / Gap, -2, 2)).WithDepth(0);
    }
}
