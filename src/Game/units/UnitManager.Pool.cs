/// <summary>Spare units: three seconds after they were freed they can be used again.</summary>
public partial class UnitManager
{
    private const float SecondsToPool = 3;

    private static readonly Spares<PoolKey, SimpleUnit> _pool = new();
    private static readonly Queue<(Unit unit, float time)> _freed = [];

    /// <summary>What must be the same for a spare unit to do.</summary>
    private readonly record struct PoolKey(string name, int playerId, string style, int partId)
    {
        public static PoolKey Of(Unit unit) => new(unit.unitName, unit.playerId, unit.style, unit.partCreator == null ? 0 : unit.partCreator.id);
    }

    private static void PutAside(Unit unit)
    {
        unit.sceneObject.isActive = false;
        unit.transform.SetParent(instance!._spare);
        unit.transform.position = ConstBattle.FarAwayPosition;
        _freed.Enqueue((unit, GameTime.time));
    }

    private static void FillPool()
    {
        while (_freed.TryPeek(out var next) && (next.unit == null || GameTime.time > next.time + SecondsToPool))
        {
            _freed.Dequeue();
            if (next.unit is SimpleUnit { isGone: false } simple)
                _pool.Add(PoolKey.Of(simple), simple);
            else if (next.unit != null)
                next.unit.sceneObject.Destroy();
        }
    }

    private static SimpleUnit? TakeSpare(PoolKey key)
    {
        if (!_pool.TryTake(key, out var unit))
            return null;
        unit.sceneObject.isActive = true;
        unit.transform.SetParent(instance!._units);
        return unit;
    }
}
