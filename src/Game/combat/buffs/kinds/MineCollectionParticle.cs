/// <summary>A piece of ore. It bursts out of the rock and is drawn to the ship that mined it.</summary>
public class MineCollectionParticle : EngineComponent
{
    private const float Braking = 50, Pull = 40, PullAfter = 0.1f;

    private ParticleSystem? _glow;
    private KeptUnit _collector;
    private Vector3 _burst;
    private float _burstSpeed, _speed, _mostSpeed, _wait;
    private bool _isFlying, _isFading;

    public override void Awake() => _glow = GetBelow<ParticleSystem>();

    public void Init(Unit? collectTarget)
    {
        _collector = new KeptUnit(collectTarget);
        _isFlying = true;
        _isFading = false;
        _burst = VaelDir2D.AngleToDir(ViewRandom.Range(0f, 360f)).WithDepth(0);
        _burstSpeed = ViewRandom.Range(7f, 15f);
        _speed = 0;
        _mostSpeed = ViewRandom.Range(30f, 40f);
        _wait = PullAfter;
    }

    public override void Update()
    {
        if (!_isFlying || GameTime.pause)
            return;
        if (_isFading && (_glow == null || !_glow.IsAlive()))
        {
            _isFlying = false;
            BattleObjectManager.DestroyObjectDirectly(sceneObject);
            return;
        }

        var seconds = GameTime.deltaTime;
        var collector = _collector.Live() is { isFree: false } ship ? ship : null;
        var isThere = collector != null;
        var way = isThere ? collector!.position - transform.position : default;
        if (!_isFading && (!isThere || way.Length() < collector!.boundRadius + _mostSpeed * 0.25f))
        {
            _isFading = true;
            if (isThere)
                ZTAudioPlayer.PlayBattle("OreCollect");
            if (_glow != null)
                _glow.Stop();
            return;
        }
        if (!isThere)
            return;

        transform.position += _burst * (_burstSpeed * seconds) + way.Direction() * (_speed * seconds);
        _burstSpeed = Math.Max(0, _burstSpeed - Braking * seconds);
        _wait -= seconds;
        if (_wait <= 0)
            _speed = Math.Min(_mostSpeed, _speed + Pull * seconds);
    }
}
