/// <summary>Shows ships behind a page, each at one of its places. They go back when the page hides.</summary>
public class ShipStage : EngineComponent
{
    /// <summary>Seconds that a ship takes to its place, and how far from below it comes.</summary>
    public const float RiseTime = 1.5f;

    private const float RiseHeight = 20;

    /// <summary>How far ships leave their places: they fly.</summary>
    public float sway = 5;

    /// <summary>By rank, the first ship first.</summary>
    public List<Transform> places;

    /// <summary>For each ship, to all sides. Larger ones are shown smaller.</summary>
    public float room = float.PositiveInfinity;

    private readonly ZT2GenericSource?[] _shown = new ZT2GenericSource?[8];

    private readonly float[] _below = new float[8];

    // Ships may take their places before the stage is seen.
    private Vector3[] rest => field ??= [.. places.Select(place => place.localPosition)];
    private Vector3[] scales => field ??= [.. places.Select(place => place.localScale)];

    /// <summary>The one that lies in an object of the world.</summary>
    public static ShipStage? In(SceneObject world)
    {
        var stage = world.GetBelow<ShipStage>(inactive: true);
        if (stage == null)
            VaelLog.Error($"ShipStage: there is none in \"{world.name}\", so it shows no ships");
        return stage;
    }

    public override void Update()
    {
        for (var i = 0; i < places.Count; i++)
        {
            var time = EngineTime.unscaledTime * 0.4f + i * 7;
            places[i].localPosition = rest[i] + new Vector3(MathF.Sin(time) * sway, MathF.Sin(time * 1.3f) * sway - _below[i], 0);
        }
    }

    /// <summary>Nobody, or an empty source, frees the place.</summary>
    /// <param name="rises">The ship comes from below, and unfolds when it is there.</param>
    public void Show(int place, ZT2GenericSource? source, bool rises = false)
    {
        if (_shown[place] == source && (source is null || source.isShown))
            return;
        // It may have moved to another place meanwhile.
        if (_shown[place] is { isUnitCreated: true } old && old.unit!.transform.parent == places[place])
            ZT2GenericSourceList.Hide(old);
        _shown[place] = source is { isEmpty: false } ? source : null;
        if (_shown[place] is not { } ship)
            return;
        ZT2GenericSourceList.Show(ship, places[place], this, unfolds: rises, delay: RiseTime);
        Tween.Change(places[place], "rise", () => _below[place], below => _below[place] = below, 0, RiseTime)
            .From(rises ? RiseHeight : 0).Ease(Ease.OutCircular).Unscaled();
        if (ship.unit.Live() is { } unit)
            places[place].localScale = scales[place] * MathF.Min(1, room / (unit.boundRadius * scales[place].Y));
    }

    public override void OnDisable()
    {
        for (var i = 0; i < places.Count; i++)
            Show(i, null);
    }
}
