/// <summary>Marks several ships, each with a ring of its own.</summary>
public abstract class SkillIndicatorMany : SkillTargetIndicator
{
    /// <summary>The first ring; all others are like it.</summary>
    public SpriteRenderer targetCircle;

    private readonly List<SpriteRenderer> _rings = [];
    private int _shown;

    public override void Awake() => _rings.Add(targetCircle);

    protected override void Draw(Unit ship)
    {
        _shown = 0;
        DrawMarks(ship);
        for (var i = _shown; i < _rings.Count; i++)
            _rings[i].sceneObject.isActive = false;
    }

    protected abstract void DrawMarks(Unit ship);

    protected void MarkNext(Unit target)
    {
        if (_shown == _rings.Count)
            _rings.Add(targetCircle.sceneObject.Copy(transform).Get<SpriteRenderer>()!);
        var ring = _rings[_shown++];
        ring.sceneObject.isActive = true;
        Mark(ring, target);
    }
}

/// <summary>For what knows neither friend nor foe: all ships have a ring, and arrows run to the place that is struck.</summary>
public class SkillIndicatorAll : SkillIndicatorMany
{
    public MarkRow arrows;

    protected override void DrawMarks(Unit ship)
    {
        arrows.sceneObject.isActive = finder.IsTargetFound();
        if (!finder.IsTargetFound())
            return;
        for (var side = BattlePlayerId.PlayerId_MainPlayer; side <= BattlePlayerId.PlayerId_DefaultEnemy; side++)
            foreach (var unit in UnitManager.GetUnits(side))
                if (unit != null && unit.isAlive)
                    MarkNext(unit);

        var (from, to) = (ship.position.Flat(), finder.GetPoint().Flat());
        arrows.from = from + (to - from).Direction() * ship.boundRadius;
        arrows.to = to;
        arrows.color = foe;
    }
}

/// <summary>For what comes from behind the own lines: a row of arrows up to each target.</summary>
public class SkillIndicatorEnemysLineAxisY : SkillIndicatorMany
{
    private const int BATTLEFIELD_LENGTHY = 120;

    /// <summary>The first row; all others are like it.</summary>
    public MarkRow arrows;

    private readonly List<MarkRow> _rows = [];

    public override void Awake()
    {
        base.Awake();
        _rows.Add(arrows);
    }

    protected override void DrawMarks(Unit ship)
    {
        var count = finder.GetMultiUnitCount();
        for (var i = 0; i < count; i++)
        {
            if (i == _rows.Count)
                _rows.Add(arrows.sceneObject.Copy(transform).Get<MarkRow>()!);
            var target = finder.GetMultiUnit(i);
            _rows[i].sceneObject.isActive = target != null;
            if (target == null)
                continue;
            MarkNext(target);
            var place = target.position.Flat();
            _rows[i].from = place - new Vector2(0, BATTLEFIELD_LENGTHY);
            _rows[i].to = place - new Vector2(0, target.boundRadius * 1.15f);
            _rows[i].color = foe;
        }
        for (var i = count; i < _rows.Count; i++)
            _rows[i].sceneObject.isActive = false;
    }
}
