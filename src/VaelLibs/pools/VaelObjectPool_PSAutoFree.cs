/// <summary>Plays the particles of a pooled effect, and gives it back when the longest of them has run.</summary>
public class VaelObjectPool_PSAutoFree : EngineComponent
{
    private ParticleSystem[] _ps = [];
    private float _maxDuration;
    private float _timer;

    public override void Awake()
    {
        _ps = [.. sceneObject.GetAllBelow<ParticleSystem>(inactive: true)];
        _maxDuration = _ps.Select(p => p.duration).DefaultIfEmpty(0).Max();
    }

    public override void OnEnable()
    {
        _timer = 0;
        foreach (var particles in _ps)
            particles.Play(withChildren: false);
    }

    public override void Update()
    {
        _timer += EngineTime.deltaTime;
        if (_timer > _maxDuration)
            VaelObjectPool.Free(sceneObject);
    }
}
