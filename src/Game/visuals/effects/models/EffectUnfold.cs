/// <summary>A large ship comes with its plates drawn in ("Folded"), then they slide out and its guns rise.</summary>
public sealed class EffectUnfold : Effect
{
    public const string Folded = "Folded";

    private readonly List<(Transform gun, Vector3 size)> _guns = [];
    private readonly List<Effect> _lamps = [];
    private FoldedHull _plates = null!;
    private SpriteRenderer? _hull;
    private bool _isOpening;

    public override void Awake()
    {
        base.Awake();
        _plates = Get<FoldedHull>()!;
        _plates.enabled = false;
    }

    public override void Play(string playKeys = "")
    {
        base.Play(playKeys);
        if (_hull == null)
            Fold();
        _isOpening = playKeys != Folded;
    }

    public override void Stop()
    {
        base.Stop();
        End();
    }

    public override void Reset(string playKeys = "")
    {
        base.Reset(playKeys);
        End();
    }

    public override void Update()
    {
        if (!_isOpening || _hull == null)
            return;
        _plates.open += GameTime.deltaTime / effectPlayDurationTime;
        for (var i = 0; i < _guns.Count; i++)
            if (_guns[i].gun != null)
                _guns[i].gun.localScale = _guns[i].size * Math.Clamp((_plates.open - 0.3f - 0.3f * i / _guns.Count) / 0.3f, 0.01f, 1);
        if (_plates.open >= 1)
            End();
    }

    /// <summary>For pictures of the ship, which show it with its guns out. It goes on unfolding as if nothing had been.</summary>
    public void WithGunsOut(Action look)
    {
        var sizes = _guns.ConvertAll(static g => g.gun == null ? default : g.gun.localScale);
        foreach (var (gun, size) in _guns)
            if (gun != null)
                gun.localScale = size;
        look();
        for (var i = 0; i < _guns.Count; i++)
            if (_guns[i].gun != null)
                _guns[i].gun.localScale = sizes[i];
    }

    private void Fold()
    {
        _hull = model!.mainRenderer as SpriteRenderer;
        if (_hull == null)
            return;
        _plates.Take(_hull);
        _plates.open = 0;
        _plates.enabled = true;
        PictureLook.Of(_hull).Wear(this, Cover.Unfolding, null, opacity: 0);
        // Its lamps would hang where the plates are not yet. Those of a ship that comes to battle are off until it wakes.
        _lamps.AddRange(model.modelEffects.Where(static e => e != null && e.sceneObject.isActive));
        _lamps.ForEach(static lamp => lamp.sceneObject.isActive = false);
        foreach (var gun in model.childModels)
            if (gun != null)
            {
                _guns.Add((gun.transform, gun.transform.localScale));
                gun.transform.localScale *= 0.01f;
            }
    }

    /// <summary>Whatever comes between, the ship is as it was drawn.</summary>
    private void End()
    {
        if (_hull != null)
            PictureLook.Of(_hull).TakeOff(this);
        foreach (var (gun, size) in _guns)
            if (gun != null)
                gun.localScale = size;
        foreach (var lamp in _lamps)
            if (lamp != null)
                lamp.sceneObject.isActive = true;
        _guns.Clear();
        _lamps.Clear();
        _hull = null;
        _isOpening = false;
        _plates.enabled = false;
    }
}
