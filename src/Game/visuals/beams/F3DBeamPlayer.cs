/// <summary>How a beam comes and goes.</summary>
public enum F3DBeamGrowthType
{
    None,
    Width,
    Fade,
}

/// <summary>
/// A beam from its object to what it hits, with light at both ends. It grows in, shines for a while or until it is stopped,
/// and fades.
/// </summary>
public partial class F3DBeamPlayer : EngineComponent
{
    /// <summary>Seconds; 0 for one turn of its pictures.</summary>
    public float PlayDuration;

    public float GrowUpTime = 0.15f;
    public float GrowDownTime = 0.1f;
    public F3DBeamGrowthType GrowthType;

    /// <summary>Pictures that follow each other, each for so many seconds.</summary>
    public Sprite[] BeamFrames = [];
    public float FrameStep;

    /// <summary>How often its picture repeats in 10 units, where it does not stretch.</summary>
    public float beamScale;
    public bool materialTextureScale;

    /// <summary>The picture of its material that repeats and runs.</summary>
    public string materialTextureFieldName = MainTexture;

    /// <summary>Lets the picture run along the beam, so many lengths in a second.</summary>
    public bool AnimateUV;
    public float UVTime;

    // Lights at the far end and at the muzzle: particles, or else objects.
    public ParticleSystem? rayImpactPS;
    public ParticleSystem? rayMuzzlePS;
    public SceneObject? rayImpact;
    public SceneObject? rayMuzzle;

    /// <summary>Plays all beams below it, too.</summary>
    public bool multi;

    private const string MainTexture = "_MainTex";

    private enum State { Off, Growing, On, Fading }

    private protected LineRenderer _line = null!;
    private protected TargetPick? _pick;
    private List<F3DBeamPlayer> _others = [];
    private (float start, float end) _width, _alpha;
    private State _state;
    private float _growth, _distance, _run;
    private int _frame;

    /// <summary>Seconds of one shot.</summary>
    public float OneShotTime => PlayDuration + GrowDownTime;

    /// <summary>Whether there is anything to see.</summary>
    public bool inDoing => _state != State.Off;

    public override void Awake()
    {
        _line = Get<LineRenderer>()!;
        _line.sortingLayer = Const.SortingLayerId_Flyer;
        _line.enabled = false;
        _width = (_line.startWidth, _line.endWidth);
        _alpha = (_line.startColor.a, _line.endColor.a);
        if (materialTextureFieldName == "")
            materialTextureFieldName = MainTexture;
        if (AnimateUV)
            _run = ViewRandom.Range(0f, 10);
        else if (BeamFrames.Length > 0)
            _line.sprite = BeamFrames[0];
        if (PlayDuration <= 0)
            PlayDuration = FrameStep * BeamFrames.Length;
        if (PlayDuration <= 0)
            PlayDuration = 0.25f;
        if (GrowthType == F3DBeamGrowthType.None)
            GrowUpTime = GrowDownTime = 0;
        if (multi)
            _others = GetAllBelow<F3DBeamPlayer>(inactive: true).FindAll(p => p != this);
    }

    /// <param name="targetPick">Where it ends; null for a beam into space.</param>
    /// <param name="oneShot">False for a beam that is held until it is stopped.</param>
    /// <param name="attackDistance">How far it goes without a target.</param>
    public virtual void Play(TargetPick? targetPick, bool oneShot, float attackDistance)
    {
        _pick = targetPick;
        _distance = attackDistance;
        _state = State.Growing;
        _growth = 0;
        _line.enabled = true;
        ShowEnds(true);
        Aim(isFirst: true);
        BeginToStrike();
        Grow(GrowUpTime > 0 ? 0 : 1);

        BattleTimer.RemoveTimer(this);
        if (oneShot)
            BattleTimer.AddTimer(this, PlayDuration, 1, End, "Beam");
        if (BeamFrames.Length > 1)
        {
            _frame = 0;
            OnFrameStep();
            BattleTimer.AddTimer(this, FrameStep, oneShot ? BeamFrames.Length - 1 : 0, OnFrameStep, "Beam");
        }

        _others.ForEach(p => p.Play(targetPick, oneShot, attackDistance));
    }

    public void Stop()
    {
        if (_state is State.Growing or State.On)
            End();
    }

    public void OnFrameStep()
    {
        _line.sprite = BeamFrames[_frame];
        _frame = (_frame + 1) % BeamFrames.Length;
    }

    public override void Update()
    {
        if (_state == State.Off)
            return;
        if (AnimateUV)
            _line.material.SetTextureOffset(materialTextureFieldName, new Vector2(_run += GameTime.deltaTime * UVTime, 0));
        Aim(isFirst: false);
        ShareLight();

        _growth += GameTime.deltaTime;
        if (_state == State.Growing)
        {
            Grow(GrowUpTime > 0 ? Math.Min(1, _growth / GrowUpTime) : 1);
            if (_growth >= GrowUpTime)
                _state = State.On;
        }
        else if (_state == State.Fading)
        {
            Grow(1 - Math.Min(1, _growth / GrowDownTime));
            if (_growth >= GrowDownTime)
                Hide();
        }
    }

    public override void OnEnable() => Hide();

    public override void OnDisable() => Hide();

    /// <summary>Lays the beam from here to its target.</summary>
    private protected virtual void Aim(bool isFirst)
    {
        var from = transform.position;
        var length = _pick is { picked: true } ? Vector2.Distance(from.Flat(), _pick.point) : _distance <= 0 ? 80 : _distance * 0.75f;
        var impact = rayImpactPS != null ? rayImpactPS.transform : rayImpact.Live()?.transform;
        if (impact != null)
            impact.position = from + new Vector3(transform.up * length, 0);
        length /= transform.worldScale.Y;
        Lay(length, isFirst);
        if (isFirst && materialTextureScale)
            _line.material.SetTextureScale(materialTextureFieldName, new Vector2(length * beamScale / 10, 1));
    }

    private protected virtual void Lay(float length, bool isFirst) => _line.SetPoints(Vector2.Zero, new Vector2(0, length));

    private void End()
    {
        if (GrowDownTime > 0)
        {
            _state = State.Fading;
            _growth = 0;
        }
        else
            Hide();
        _others.ForEach(p => p.Stop());
    }

    private void Grow(float share)
    {
        if (GrowthType == F3DBeamGrowthType.Width)
            (_line.startWidth, _line.endWidth) = (_width.start * share, _width.end * share);
        else if (GrowthType == F3DBeamGrowthType.Fade)
            (_line.startColor, _line.endColor) = (_line.startColor.WithAlpha(_alpha.start * share), _line.endColor.WithAlpha(_alpha.end * share));
    }

    private void Hide()
    {
        BattleTimer.RemoveTimer(this);
        _state = State.Off;
        _striking.Remove(this);
        _pick = null;
        _line.enabled = false;
        ShowEnds(false);
    }

    private void ShowEnds(bool yes)
    {
        Show(rayImpactPS, rayImpact, yes);
        Show(rayMuzzlePS, rayMuzzle, yes);
    }

    private static void Show(ParticleSystem? ps, SceneObject? other, bool yes)
    {
        if (ps != null && yes)
            ps.Play();
        else if (ps != null)
            ps.Stop();
        else if (other != null)
            other.isActive = yes;
    }
}
