/// <summary>Lets a thing of the battle sound by itself whenever it appears.</summary>
public class ZTAudioPlayerSource : EngineComponent
{
    public string audioName = "";

    /// <summary>Given outright, instead of a name.</summary>
    public AudioClip? audioClip;

    /// <summary>Plays on a source of this object instead of one from the pool.</summary>
    public bool independentAudioSource;

    public bool autoPlay = true;
    public bool loop;

    /// <summary>Seconds before the sound begins.</summary>
    public float delay;

    public float volumeScale = 1;
    public AudioSource? source;

    private bool _init, _started;
    private float _timer;
    private ZTAudioHelper? _helper;

    public bool isPlaying => independentAudioSource ? source.Live()?.isPlaying ?? false : _helper.Live()?.source.isPlaying ?? false;

    /// <summary>Gives an object a sound. One that has a sound keeps it as it is.</summary>
    public static ZTAudioPlayerSource CreateSource(SceneObject sceneObject, string audioName, bool loop, float delay, float volumeScale,
        bool autoPlay, bool independentAudioSource)
    {
        if (sceneObject.Get<ZTAudioPlayerSource>() is { } known)
            return known;
        var made = sceneObject.Add<ZTAudioPlayerSource>();
        made.audioName = audioName;
        made.loop = loop;
        made.delay = delay;
        made.volumeScale = volumeScale;
        made.autoPlay = autoPlay;
        made.independentAudioSource = independentAudioSource;
        return made;
    }

    public void Play()
    {
        _Init();
        if (!independentAudioSource)
        {
            _timer = delay;
            if (delay <= 0)
                PlayPooled();
        }
        else if (ZTAudioPlayer.battleSoundEnable)
        {
            source!.PlayDelayed(Math.Max(0, delay));
        }
    }

    public void Stop()
    {
        if (independentAudioSource)
            source.Live()?.Stop();
        else
            _helper.Live()?.Stop();
        _helper = null;
        _timer = 0;
    }

    public override void Start()
    {
        _Init();
        _started = true;
        Begin();
    }

    public override void OnEnable()
    {
        if (_started)
            Begin();
    }

    public override void Update()
    {
        if (_timer > 0 && (_timer -= GameTime.deltaTime) <= 0)
            PlayPooled();
    }

    public override void OnDisable()
    {
        EndLoop();
        _helper = null;
        _timer = 0;
    }

    private void Begin()
    {
        if (autoPlay)
            Play();
    }

    private void PlayPooled()
    {
        EndLoop();
        _helper = audioClip != null ? ZTAudioPlayer.PlayBattle(audioClip, loop, volumeScale) : ZTAudioPlayer.PlayBattle(audioName, loop, volumeScale);
    }

    /// <summary>Nobody could do it later. All other sounds end by themselves.</summary>
    private void EndLoop()
    {
        if (_helper != null && _helper.source.loops)
            _helper.Stop();
    }

    private void _Init()
    {
        if (_init)
            return;
        _init = true;

        var own = Get<AudioSource>();
        if (!independentAudioSource)
        {
            // A source placed on the object by hand, with its own sound and volume, is meant to be used.
            if (own == null)
                return;
            independentAudioSource = true;
            source = own;
        }
        else
        {
            source = source.Live() ?? own ?? sceneObject.Add<AudioSource>();
            if (audioClip != null)
            {
                source.clip = audioClip;
            }
            else if (ZTAudioPlayer.instance.Live()?.clipManager.GetClip(audioName) is { } found)
            {
                source.clip = found.clip;
                source.volume = volumeScale * found.volume;
            }
        }

        source.loops = loop;
        source.isLevelled = true;
        source.playsWhenActive = false;
    }
}
