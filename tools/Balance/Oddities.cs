using System.Globalization;

/// <summary>
/// What a player would laugh at: large ships that stand about far from their enemies or turn their backs on them, are held on their way, drift to
/// and fro, or change their mind again and again. It tells how often each happened, and when and where it did first.
/// </summary>
public sealed class Oddities
{
    private const float Interval = 0.1f, LongestRest = 15, LongestAway = 40, LongestTouch = 2, LongestBack = 8;
    private const int Second = 10;

    /// <summary>Whoever comes no nearer than this to an enemy out of reach, in so many seconds, is held by something.</summary>
    private const int HeldTime = 15, LeastWay = 10;

    private readonly Dictionary<Unit, Track> _tracks = [];
    private readonly SortedDictionary<string, (int count, string first)> _seen = [];
    private float _next;

    private sealed class Track
    {
        public readonly List<Vector3> places = [];
        public readonly List<float> changes = [];
        public string mind = "";
        public float rest, away, held, covered, back;
    }

    public void Begin()
    {
        _tracks.Clear();
        _next = 0;
    }

    /// <summary>In each frame of a battle.</summary>
    public void Watch(string battle)
    {
        if (!Battle.isRunning || BattleFramework.gameTimer < _next)
            return;
        _next = BattleFramework.gameTimer + Interval;
        foreach (var ship in UnitManager.allUnits)
            if (ship != null && ship.isAlive && ship.aiLogic.unitAI is LargeMovableUnitAI mind)
                Watch(ship, mind.GetDebugMsg(), battle);
    }

    public void Print()
    {
        foreach (var (what, (count, first)) in _seen)
            Console.WriteLine($"  odd: {what}, {count} times, first in {first}");
        _seen.Clear();
    }

    private void Watch(Unit ship, string mind, string battle)
    {
        if (!_tracks.TryGetValue(ship, out var track))
            _tracks[ship] = track = new Track();
        var time = BattleFramework.gameTimer;
        track.places.Add(ship.position);
        if (mind != track.mind)
        {
            track.mind = mind;
            track.changes.Add(time);
            if (track.changes.Count > 10 && time - track.changes[^10] < 2)
                Note("changes its mind");
        }

        // Large ships turn on the spot for a while: that is no rest.
        var isFar = ship.mainTarget == null
            || (ship.mainTarget.position - ship.position).Length() > ship.fireDistance + ship.mainTarget.boundRadius2 + ship.boundRadius;
        isFar &= UnitManager.ExistUnit(ship.position, BattlePlayerId.Opposite(ship.playerId), 0, UnitType.LvLarge);
        var rests = isFar && ship.speed < 0.5f && Math.Abs(ship.rigidAngularVelocity) < 1;
        track.rest = rests ? track.rest + Interval : 0;
        if (track.rest > LongestRest)
        {
            track.rest = 0;
            Note("stands idle");
        }

        track.away = isFar ? track.away + Interval : 0;
        if (track.away > LongestAway)
        {
            track.away = 0;
            Note("finds nobody to fight");
        }

        track.held = isFar && ship.mainTarget != null ? track.held + Interval : 0;
        if (track.held > HeldTime && WayTo(ship.mainTarget!) < LeastWay)
        {
            track.held = 0;
            Note("gets nowhere");
        }

        var turnsAway = ship.mainTarget is var enemy && enemy != null && Vector3.Dot(ship.up, enemy.position - ship.position) < 0;
        track.back = turnsAway ? track.back + Interval : 0;
        if (track.back > LongestBack)
        {
            track.back = 0;
            Note("turns its back on its enemy");
        }

        if (track.places.Count % (2 * Second) == 0 && Turns(track.places) > 4)
            Note("trembles");

        var below = UnitManager.allUnits.FirstOrDefault(other => LiesOver(ship, other));
        track.covered = below == null ? 0 : track.covered + Interval;
        if (track.covered is > LongestTouch and <= LongestTouch + Interval)
            Note("lies over " + below!.unitName);

        float WayTo(Unit target) =>
            Vector3.Dot(ship.position - track.places[^(HeldTime * Second)], (target.position - ship.position).Direction());

        void Note(string what)
        {
            var first = string.Create(CultureInfo.InvariantCulture, $"{battle} after {time:0} s at {ship.position.X:0}, {ship.position.Y:0}");
            var key = $"{(ship is CustomUnit own ? own.nickName : ship.unitName)} ({mind}) {what}";
            _seen[key] = _seen.TryGetValue(key, out var seen) ? (seen.count + 1, seen.first) : (1, first);
        }
    }

    /// <summary>A tenth of its hull or more. Ships at work push each other apart, so it should not last.</summary>
    private static bool LiesOver(Unit ship, Unit? other)
    {
        const int columns = 5, rows = 12;
        if (other == null || other == ship || !other.isAlive || !other.isLvLarge || other.playerId > 1
            || (other.position - ship.position).Length() > ship.boundRadius + other.boundRadius)
            return false;
        var (hull, otherHull) = (ship.model!.mainCollider!, other.model!.mainCollider!);
        var (own, shared) = (0, 0);
        for (var i = 0; i < columns * rows; i++)
        {
            var aside = ship.up.Flat().Left() * ((i % columns / (columns - 1f) * 2 - 1) * ship.boundRadius2);
            var point = ship.position.Flat() + aside + ship.up.Flat() * ((i / columns / (rows - 1f) * 2 - 1) * ship.boundRadius);
            if (!hull.Contains(point))
                continue;
            own++;
            shared += otherHull.Contains(point) ? 1 : 0;
        }

        return shared * 10 > own;
    }

    /// <summary>How often it went back where it had come from, in the last two seconds.</summary>
    private static int Turns(List<Vector3> places)
    {
        var count = 0;
        for (var i = places.Count - 2 * Second + 2; i < places.Count; i++)
            if (Vector3.Dot(places[i] - places[i - 1], places[i - 1] - places[i - 2]) < -0.0004f)
                count++;
        return count;
    }
}
