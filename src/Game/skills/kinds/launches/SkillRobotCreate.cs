/// <summary>Places machines around its target while it prepares, each on a beam. They wake when the cast begins.</summary>
public class SkillRobotCreate : Skill
{
    private const float FarthestAlone = 40, Distance = 30, Arc = 60, BeamReach = 80;
    private const float Room = 8, Aside = 8;

    [Value, RefersTo(typeof(SimpleUnitDefine))] public string unitName = "";

    /// <summary>One comes in any case.</summary>
    [Value(grows = true)] public int unitCount;

    [Value] public string createLinkModel = "Bullet/Beam";

    private readonly List<KeptUnit> _robots = [];
    private readonly List<Link> _links = [];

    private sealed record Link(Transform muzzle, F3DBeamPlayer beam, TargetPick pick);

    public override void OnNew()
    {
        mode = SkillCastMode.Trigger;
        // One alone has no beam.
        while (unitCount > 1 && _links.Count < unitCount && MakeLink() is { } link)
            _links.Add(link);
    }

    public override void StateUpdate()
    {
        base.StateUpdate();
        for (var i = 0; isInPreparing && i < Math.Min(_robots.Count, _links.Count); i++)
            if (_robots[i].Live() is var robot && robot != null)
                Point(_links[i], robot);
    }

    public override void OnStartPrepare()
    {
        var target = curTargetFinder?.GetUnit();
        if (target == null)
            return;
        var back = (unit.position - target.position).Flat();
        var way = back.Direction();
        if (unitCount <= 1)
            Place(target.position, way * Math.Min(back.Length(), FarthestAlone));
        for (var i = 0; unitCount > 1 && i < unitCount; i++)
        {
            Place(target.position, way.Turned(Arc / (unitCount - 1) * i - Arc / 2) * Distance);
            if (_robots.Count == 0 || _links.Count < _robots.Count)
                continue;
            var link = _links[_robots.Count - 1];
            Point(link, _robots[^1].Live()!);
            link.beam.Play(link.pick, oneShot: false, BeamReach);
        }
    }

    public override void OnStartCast()
    {
        foreach (var robot in _robots)
            robot.Live()?.Valid();
        _robots.Clear();
        foreach (var link in _links)
            BattleTimer.DelayCall(1, () => link.beam.Live()?.Stop());
    }

    /// <summary>Machines of a cast that was broken off before it began go again.</summary>
    public override void OnEndCast()
    {
        if (_robots.Count == 0)
            return;
        foreach (var robot in _robots)
            robot.Live()?.Disapper("");
        _robots.Clear();
        foreach (var link in _links)
            link.beam.Live()?.Stop();
    }

    public override void OnDelete()
    {
        foreach (var link in _links)
            link.muzzle.Live()?.sceneObject.Destroy();
        _links.Clear();
    }

    private void Place(Vector3 center, Vector2 offset)
    {
        var place = FindRoom(center.Flat(), offset).WithDepth(0);
        var robot = BattleUnitCreator.CreateSimpleUnitEx(false, unit.playerId, unitName, level, star, place, unit.faceAngle);
        if (robot != null)
            _robots.Add(new KeptUnit(robot));
    }

    /// <summary>Beside whoever is there already: a machine that stands in a hull would hold that ship fast.</summary>
    private Vector2 FindRoom(Vector2 center, Vector2 offset)
    {
        for (var i = 0; i * Aside < 180; i++)
            for (var side = -1; side <= 1; side += 2)
                if (center + offset.Turned(i * Aside * side) is var place && IsFree(place))
                    return place;
        return center + offset;
    }

    private bool IsFree(Vector2 place) =>
        Physics2D.OverlapCircle(place, Room, LayerManager.ALL_UNIT_HUGE_LAYER_MASH | LayerManager.ALL_UNIT_LARGE_LAYER_MASH) == null
        && !_robots.Exists(r => r.Live() is var robot && robot != null && (robot.position.Flat() - place).Length() < 2 * Room);

    private Link? MakeLink()
    {
        var model = Model.CreateStyleModel(createLinkModel, unit.faction, unit.style, Color.clear, 0, 0, 0, null);
        if (model == null)
        {
            VaelLog.Error("SkillRobotCreate.Create link-model fail : " + createLinkModel);
            return null;
        }
        if (model.Get<F3DBeamPlayer>() is not { } beam)
        {
            model.sceneObject.Destroy();
            VaelLog.Error("SkillRobotCreate.get F3DBeamPlayer fail : " + createLinkModel);
            return null;
        }
        var muzzle = new SceneObject("CreateLinkPoint", unit.tempEffectNode).transform;
        muzzle.localPosition = default;
        muzzle.localAngle = 0;
        model.transform.SetParent(muzzle, keepWorld: false);
        return new Link(muzzle, beam, new TargetPick());
    }

    private void Point(Link link, Unit robot)
    {
        link.muzzle.angle = VaelDir2D.DirToAngle(robot.position - unit.position);
        link.muzzle.position = unit.position + new Vector3(link.muzzle.up * (unit.boundRadius * 0.8f), 0);
        link.pick.From(robot, link.muzzle.position.Flat());
    }
}
