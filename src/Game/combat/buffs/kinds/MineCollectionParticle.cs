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

        var collector = _collector.Live();
        if (collector == null || collector.isFree)
        {
            Fade();
            return;
        }

        var way = collector.position - transform.position;
        if (!_isFading && way.Length() < collector.boundRadius + _mostSpeed * 0.25f)
        {
            ZTAudioPlayer.PlayBattle("OreCollect");
            Fade();
            return;
        }

        var seconds = GameTime.deltaTime;
        transform.position += _burst * (_burstSpeed * seconds) + way.Direction() * (_speed * seconds);
        _burstSpeed = Math.Max(0, _burstSpeed - Braking * seconds);
        _wait -= seconds;
        if (_wait <= 0)
            _speed = Math.Min(_mostSpeed, _speed + Pull * seconds);
    }

    private void Fade()
    {
        _isFading = true;
        if (_glow != null)
            _glow.Stop();
    }
}
