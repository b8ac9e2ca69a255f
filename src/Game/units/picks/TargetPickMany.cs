/// <summary>Everything within a circle or along a beam. Each unit is hit once, on its shield if that works; one area hit takes at most one missile.</summary>
public class TargetPickMany
{
    private const int Most = 128;

    // A spare one that still knew what it has hit would keep the ships of past battles.
    private static readonly ObjectPool<TargetPickMany> _spare = new(actionOnRelease: static search => search.Forget());

    private readonly Hit2D[] _hits = new Hit2D[Most];
    private readonly TargetPickFilter _filter = new();

    public TargetPick[] picks = [.. Enumerable.Range(0, Most).Select(_ => new TargetPick())];
    public int count { get; private set; }

    // These lists are for scripts. Own code attacks at once and makes no list.
    public static LinkedList<TargetPick> PickCircle(Vector3 position, float radius, int mask) => PickRay(position, radius, default, 0, mask);

    public static LinkedList<TargetPick> PickRay(Vector3 position, float radius, Vector3 dir, float distance, int mask)
    {
        var search = Begin(position, radius, dir, distance, mask);
        var list = new LinkedList<TargetPick>();
        for (var i = 0; i < search.count; i++)
            list.AddLast(CopyOf(search.picks[i]));
        _spare.Release(search);
        return list;
    }

    /// <summary>Returns the hits on shields.</summary>
    public static LinkedList<TargetPick> PickRayAndAttack(Vector3 position, float radius, Vector3 dir, float distance, int mask,
        AttackInfo attackInfo, Unit? fromUnit)
    {
        var search = Begin(position, radius, dir, distance, mask);
        var list = new LinkedList<TargetPick>();
        for (var i = 0; i < search.count; i++)
            if (search.picks[i].isOnShield)
                list.AddLast(CopyOf(search.picks[i]));
        search.Attack(position, attackInfo, fromUnit);
        return list;
    }

    /// <summary>The attack knows its radius.</summary>
    public static void QuickPickCircleAndAttack(Vector3 position, float radius, int mask, AttackInfo attackInfo, Unit? fromUnit) =>
        Begin(position, attackInfo.aoeRadius, default, 0, mask).Attack(position, attackInfo, fromUnit);

    private static TargetPickMany Begin(Vector3 position, float radius, Vector3 dir, float distance, int mask)
    {
        // A blast can set off another one: each has picks of its own.
        var search = _spare.Get();
        search.Search(position.Flat(), radius, dir.Flat(), distance, mask);
        return search;
    }

    private static TargetPick CopyOf(TargetPick pick)
    {
        var copy = new TargetPick();
        copy.CopyFrom(pick);
        return copy;
    }

    private void Search(Vector2 place, float radius, Vector2 dir, float distance, int mask)
    {
        var hits = Physics2D.CircleCastAll(place, radius, dir, distance, mask, _hits);

        // Shields first, so that no hull behind one is hit as well.
        foreach (var onShield in (ReadOnlySpan<bool>)[true, false])
            for (var i = 0; i < hits && count < Most; i++)
            {
                var pick = picks[count];
                if (!pick.From(_hits[i], (_hits[i].point - place).Direction()))
                    continue;
                pick.ToShield();
                if (pick.isOnShield == onShield && _filter.Test(pick))
                    count++;
            }

        _hits.AsSpan(0, hits).Clear();
    }

    private void Forget()
    {
        // The last one may have been tried without being kept.
        foreach (var pick in picks.AsSpan(0, Math.Min(count + 1, Most)))
            pick.Clear();
        _filter.Clear();
        count = 0;
    }

    private void Attack(Vector3 position, AttackInfo attackInfo, Unit? fromUnit)
    {
        for (var i = 0; i < count; i++)
            picks[i].TakeAttack(attackInfo, fromUnit, position);
        _spare.Release(this);
    }
}
