/// <summary>
/// The searches. They find living units only. A radius reaches to the inner circle of a unit; 0 is no limit. A mask with large and
/// small kinds finds only the large ones.
/// </summary>
public partial class UnitManager
{
    /// <summary>By side, what the lists hold and in their order, but quicker to walk.</summary>
    private static readonly Roster[] _rosters = [.. Enumerable.Range(0, BattlePlayerId.MaxPlayerMax).Select(_ => new Roster())];

    private static readonly List<(float distance, Unit unit)> _byDistance = [];
    private static readonly List<Unit> _found = [];

    private sealed class Roster
    {
        public readonly List<Unit> all = [], large = [], small = [];
    }

    /// <summary>Nearest first. The list is filled anew by the next search.</summary>
    public static List<Unit> SearchNearestUnits(Vector3 pos, int playerId, float radius, UnitType unitType)
    {
        _byDistance.Clear();
        _found.Clear();
        foreach (var unit in Candidates(playerId, unitType))
            if (IsMeant(unit, unitType) && !unit.specialStateIgnore && IsNear(unit, pos, radius))
                _byDistance.Add((FlatDistance(unit, pos), unit));
        _byDistance.Sort(static (a, b) => a.distance.CompareTo(b.distance));
        foreach (var (_, unit) in _byDistance)
            _found.Add(unit);
        return _found;
    }

    public static List<Unit> SearchNearestMineUnits(Vector3 pos, float radius) =>
        SearchNearestUnits(pos, BattlePlayerId.PlayerId_EnvOther, radius, UnitType.Mine);
    public static Unit? SearchNearestMineUnit(Vector3 pos, float radius) => SearchNearestUnit(pos, BattlePlayerId.PlayerId_EnvOther, radius, UnitType.Mine);
    public static Unit? SearchNearestUnit(Vector3 position, int playerId, float radius, UnitType unitType) =>
        SearchNearestUnitWithCheck(position, playerId, radius, unitType, null);

    // What runs often should pass static lambdas: a captured variable is an object per call.
    public static Unit? SearchNearestUnitWithCheck(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, bool>? checkFunc)
    {
        var (nearest, best) = ((Unit?)null, float.MaxValue);
        foreach (var unit in Candidates(playerId, unitType))
            if (FlatDistance(unit, position) is var distance && distance < best && IsMeant(unit, unitType) && !unit.specialStateIgnore
                && IsNear(unit, position, radius) && checkFunc?.Invoke(unit) != false)
            {
                nearest = unit;
                best = distance;
            }

        return nearest;
    }

    public static bool ExistUnit(Vector3 pos, int playerId, float radius, int unitType) => ExistUnit(pos, playerId, radius, (UnitType)unitType);

    public static bool ExistUnit(Vector3 pos, int playerId, float radius, UnitType unitType)
    {
        foreach (var unit in Candidates(playerId, unitType))
            if (IsMeant(unit, unitType) && !unit.specialStateIgnore && IsNear(unit, pos, radius))
                return true;
        return false;
    }

    // From here on, units that hits pass over count too.
    public static void ForEachUnit(Vector3 position, int playerId, float radius, UnitType unitType, Action<Unit> action)
    {
        var units = Candidates(playerId, unitType);
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            if (!IsMeant(unit, unitType) || !IsNear(unit, position, radius))
                continue;
            action(unit);
            if (i < units.Count && units[i] != unit)
                i--;
        }
    }

    public static Unit? SearchUnitCurHpLowest(Vector3 position, int playerId, float radius, UnitType unitType) =>
        SearchUnitMinValueWithCheck(position, playerId, radius, unitType, static u => u.curHp, null);

    public static Unit? SearchUnitCurHpLowestWithCheck(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, bool>? checkFunc) =>
        SearchUnitMinValueWithCheck(position, playerId, radius, unitType, static u => u.curHp, checkFunc);

    public static Unit? SearchUnitMinValue(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> funcGetValue) =>
        SearchUnitMinValueWithCheck(position, playerId, radius, unitType, funcGetValue, null);

    public static Unit? SearchUnitMaxValue(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> funcGetValue) =>
        SearchUnitMaxValueWithCheck(position, playerId, radius, unitType, funcGetValue, null);

    public static Unit? SearchUnitMinValueWithCheck(Vector3 position, int playerId, float radius, UnitType unitType,
        Func<Unit, float> funcGetValue, Func<Unit, bool>? checkFunc) =>
        SearchBest(position, playerId, radius, unitType, funcGetValue, -1, checkFunc);

    public static Unit? SearchUnitMaxValueWithCheck(Vector3 position, int playerId, float radius, UnitType unitType,
        Func<Unit, float> funcGetValue, Func<Unit, bool>? checkFunc) =>
        SearchBest(position, playerId, radius, unitType, funcGetValue, 1, checkFunc);

    /// <summary>Never the one at the place itself: that is the one who asks. A value of 0 counts as none, and any other one is better.</summary>
    private static Unit? SearchBest(Vector3 position, int playerId, float radius, UnitType unitType, Func<Unit, float> valueOf,
        int sign, Func<Unit, bool>? check)
    {
        var (found, best) = ((Unit?)null, 0f);
        foreach (var unit in Candidates(playerId, unitType))
            if (IsMeant(unit, unitType) && !unit.position.Near(position) && IsNear(unit, position, radius) && check?.Invoke(unit) != false
                && valueOf(unit) * sign is var value && (best == 0 || value > best))
            {
                found = unit;
                best = value;
            }

        return found;
    }

    private static List<Unit> Candidates(int playerId, UnitType unitType)
    {
        if (playerId is < 0 or >= BattlePlayerId.MaxPlayerMax)
            return [];
        var roster = _rosters[playerId];
        return (unitType & UnitType.LvLarge) != 0 ? roster.large : unitType != 0 ? roster.small : roster.all;
    }

    private static bool IsMeant(Unit unit, UnitType unitType) => unit != null && unit.isAlive && (unitType == 0 || unit.IsTypeUnit(unitType));

    private static bool IsNear(Unit unit, Vector3 place, float radius)
    {
        if (radius <= 0)
            return true;
        var reach = unit.boundRadius2 + radius;
        return (unit.position - place).LengthSquared() < reach * reach;
    }

    private static float FlatDistance(Unit unit, Vector3 place) => (unit.position - place).Flat().LengthSquared();
}
