/// <summary>Makes all shots and keeps the spare ones: by name, style, faction and scale, as numbers and not as a text.</summary>
[UpdateOrder(BattleOrder.BulletManager)]
public partial class BulletManager : Manager<BulletManager>, IBattleManager
{
    private const int BattleNumbers = 1000;

    public static BulletManager? manager { get => instance; set => instance = value; }

    /// <summary>Which battle it is. A spare shot that a whole battle did not need goes at its end.</summary>
    public int sceneCounter;

    private readonly Spares<BulletPoolKey, Bullet> _spare = new(newestFirst: true);
    private Transform _inFlight = null!, _atRest = null!;

    public override void Awake()
    {
        base.Awake();
        _atRest = new SceneObject("Recycle", transform).transform;
        _inFlight = new SceneObject("List", transform).transform;
    }

    public static void Init() => Create().BattleBegin();
    public static void Clear() => instance.Live()?.BattleEnd();

    /// <summary>Mind the order: way first, then place. Null without a name or a model.</summary>
    public static Bullet? CreateBullet(string bulletName, float scale, Vector3 dir, Vector3 position, Unit fromUnit,
        AttackInfo info, BulletTarget? target = null)
    {
        var bullet = Create().Take(bulletName, fromUnit.faction, fromUnit.model!.style, scale);
        if (bullet == null)
            return null;
        bullet.Init(position, dir, fromUnit.playerId, fromUnit, info, target);
        if (bullet.isMissile && bullet.valid)
            Register(bullet);
        return bullet;
    }

    public static Bullet? CreateBullet(string bulletName, Vector3 dir, Vector3 position, Unit fromUnit, AttackInfo info, BulletTarget? target = null) =>
        CreateBullet(bulletName, 0, dir, position, fromUnit, info, target);

    /// <summary>A blast. Nobody has fired it.</summary>
    public static Bullet? CreateAOEBullet(string bulletName, Vector3 position, AttackInfo info, int faction, string? style, int playerId)
    {
        var bullet = Create().Take(bulletName, faction, style ?? "", 0);
        if (bullet != null)
            bullet.Init(position, default, playerId, null, info, null);
        return bullet;
    }

    /// <summary>A beam, owned by whoever asks for it.</summary>
    /// <param name="parent">What it sits on; none for a place of its own.</param>
    public static VirtualBullet? CreateVirtualBullet(string bulletName, float scale, Unit unit, Transform? parent)
    {
        var info = string.IsNullOrEmpty(bulletName) ? null : InfoBullet.Get(bulletName);
        var model = info is null ? null : MakeModel(info, new(bulletName, unit.model!.style, unit.faction, scale));
        if (model == null)
        {
            VaelLog.Info("BulletManager.CreateVirtualBullet _Create fail : " + bulletName);
            return null;
        }
        // Ships are drawn to a scale of their own, which would make a thread of it.
        var size = model.transform.localScale;
        model.transform.SetParent(parent == null ? Create().transform : parent, keepWorld: false);
        model.transform.localPosition = default;
        model.transform.localAngle = 0;
        model.transform.localScale = size / model.transform.parent!.worldScale.X;
        model.Init();
        var beam = model.sceneObject.Add<VirtualBullet>();
        try
        {
            beam.New(model, info!, unit);
            return beam;
        }
        catch (InvalidDataException e)
        {
            VaelLog.Error("BulletManager.CreateVirtualBullet: ", e);
            beam.sceneObject.Destroy();
            return null;
        }
    }

    public static VirtualBullet? CreateVirtualBullet(string bulletName, Unit unit, Transform? parent) => CreateVirtualBullet(bulletName, 0, unit, parent);

    /// <summary>From <see cref="Bullet.Free"/> alone.</summary>
    public static void _Free(Bullet bullet)
    {
        var manager = Create();
        if (bullet.isMissile)
            Unregister(bullet);
        if (bullet.sceneCounter != manager.sceneCounter)
        {
            bullet.sceneObject.Destroy();
            return;
        }
        bullet.sceneObject.isActive = false;
        bullet.transform.SetParent(manager._atRest, keepWorld: false);
        bullet.transform.position = ConstBattle.FarAwayPosition;
        manager._spare.Add(bullet.poolKey, bullet);
    }

    public void BattleBegin()
    {
        playerMissiles.Clear();
        _toWarn = 1;
        sceneCounter = (sceneCounter + 1) % BattleNumbers;
    }

    public void BattleEnd()
    {
        for (var i = _inFlight.childCount - 1; i >= 0; i--)
            PutAway(_inFlight.Child(i).sceneObject);
        _spare.Drop(b => b.sceneCounter != sceneCounter, static b => b.sceneObject.Destroy());
        playerMissiles.Clear();
    }

    /// <summary>A fault in the controller of one must not leave the others in the next battle.</summary>
    private static void PutAway(SceneObject shot)
    {
        var bullet = shot.Get<Bullet>();
        try
        {
            if (bullet is { isFree: false })
            {
                bullet.Free();
                return;
            }
            // It failed when its flight ended.
            if (bullet is not null)
                VaelLog.Warning("BulletManager: an already free bullet found in goList!");
        }
        catch (Exception e)
        {
            EngineLog.Exception(e, bullet);
        }
        shot.Destroy();
    }

    private Bullet? Take(string bulletName, int faction, string style, float scale)
    {
        if (string.IsNullOrEmpty(bulletName))
            return null;
        var key = new BulletPoolKey(bulletName, style, faction, scale);
        if (_spare.TryTake(key, out var bullet))
        {
            bullet.transform.SetParent(_inFlight, keepWorld: false);
            bullet.sceneObject.isActive = true;
        }
        else
        {
            var info = InfoBullet.Get(bulletName);
            var model = info is null ? null : MakeModel(info, key);
            if (model == null)
                return null;
            model.transform.SetParent(_inFlight, keepWorld: false);
            bullet = model.sceneObject.Add<Bullet>();
            bullet.poolKey = key;
            bullet.New(model, info!);
        }
        bullet.sceneCounter = sceneCounter;
        return bullet;
    }

    private static Model? MakeModel(InfoBullet info, BulletPoolKey key)
    {
        var model = info.modelRef is { } modelRef ? Model.CreateModel(modelRef, key.faction, key.style, key.scale, 0, 0, info.infoEffectList)
            : info.modelStyleRef is { } styleRef ? Model.CreateStyleModel(styleRef, key.faction, key.style, key.scale, 0, 0, info.infoEffectList)
            : null;
        if (model == null)
        {
            VaelLog.Info("BulletFactory.Create fail : " + info.name);
            return null;
        }
        model.sceneObject.name = key.ToString();
        model.sceneObject.tag = Const.Tag_Flyer;
        return model;
    }
}
