/// <summary>What all built-in beams and fields share. They strike every half second while they last.</summary>
public abstract class VirtualBulletCtrlBase(VirtualBullet bullet) : VirtualBulletCtrl
{
    protected readonly VirtualBullet bullet = bullet;
    protected Model model = null!;
    protected Unit unit = null!;

    /// <summary>How far it reaches; 0 for no limit.</summary>
    [Value] public float distance;

    private float _nextLook;

    protected Transform transform => bullet.transform;
    protected Vector3 position => transform.position;
    protected Vector3 up => new(transform.up, 0);

    public override void OnNew(Model model, InfoBullet infoBullet, Unit unit)
    {
        base.OnNew(model, infoBullet, unit);
        this.model = model;
        this.unit = unit;
    }

    protected F3DBeamPlayer PlayerOf(InfoBullet info) =>
        bullet.Get<F3DBeamPlayer>() ?? throw new InvalidDataException($"{info.name} is a beam, but its model is none");

    public override void OnUpdate()
    {
        OnTimeUpdate(GameTime.deltaTime, GameTime.time);
        if (_nextLook <= 0)
        {
            OnLUTUpdate(GameTime.LogicUnitTime, GameTime.time);
            _nextLook += GameTime.LogicUnitTime;
        }
        _nextLook -= GameTime.deltaTime;
    }

    /// <summary>Near enough to begin. A beam that burns follows its target further.</summary>
    protected bool Reaches(BulletTarget target) => distance <= 0 || target.IsInDistance(position, distance);

    /// <summary>
    /// Finds the place where the beam strikes its target. A gun fires as soon as it looks at any part of that, and may pass a slender hull at first.
    /// </summary>
    protected bool Pick(TargetPick pick, BulletTarget target, bool ignoreShield)
    {
        if (!pick.PickAppointed(target, position, up, distance, ignoreShield) && !pick.From(target, position.Flat()))
            return false;
        pick.OffsetOnDir(up.Flat(), target.hitDepthOffset);
        return true;
    }

    protected virtual void OnTimeUpdate(float deltaTime, float time) { }

    /// <param name="lutDeltaTime">Always 0.05, however long the frame was.</param>
    protected virtual void OnLUTUpdate(float lutDeltaTime, float time) { }
}
