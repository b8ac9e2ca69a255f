/// <summary>The purse from which a ship pays for its cards. The points themselves are the ship's.</summary>
public class BattleCardPointCtrl(AssembleUnit unit)
{
    private AssembleUnit? _unit = unit;

    public float cardPoint => _unit.Live()?.cardPoint ?? 0;
    public float cardPointRps => _unit.Live()?.cardPointRpsBuffed ?? 0;
    public float maxPoint => _unit.Live()?.cardPointMaxBuffed ?? 0;
    public float cardPointInit => _unit.Live()?.cardPointInit ?? 0;

    /// <summary>Pays, or is false and takes nothing.</summary>
    public bool Cost(int cost) => _unit.Live()?.CardPointCost(cost) ?? false;

    public void AddPoint(int point) => _unit.Live()?.CardPointAdd(point);

    /// <summary>Belongs to no ship any more.</summary>
    public void Clear() => _unit = null;
}
