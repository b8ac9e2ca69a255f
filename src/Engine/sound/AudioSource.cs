/// <summary>Plays sounds: one that can be paused and repeated, and any number of short ones over it.</summary>
public sealed class AudioSource : EngineComponent
{
    private readonly List<Voice> _shots = [];
    private Voice? _voice;

    public AudioClip? clip { get; set; }

    /// <summary>Counts from the next start on.</summary>
    public bool loops { get; set; }

    /// <summary>For sounds of which there may be two or a hundred: together they stay about as loud. Counts from the next start on.</summary>
    public bool isLevelled { get; set; }

    /// <summary>Everything else steps back for a moment when its sound begins. Counts from the next start on.</summary>
    public bool isLeading { get; set; }

    public float volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Tell();
        }
    } = 1;

    public bool mute
    {
        get;
        set
        {
            field = value;
            Tell();
        }
    }

    /// <summary>0 matters most. When too much sounds at once, high numbers fall silent.</summary>
    public int priority { get; set; } = 128;

    /// <summary>Begins by itself whenever its object becomes active.</summary>
    public bool playsWhenActive { get; set; }

    /// <summary>False while paused.</summary>
    public bool isPlaying => _voice is { isDone: false, isPaused: false } || _shots.Exists(s => !s.isDone);

    /// <summary>Starts the clip, or goes on where it was paused.</summary>
    public void Play() => PlayDelayed(0);

    public void PlayDelayed(float seconds)
    {
        if (_voice is { isPaused: true, isDone: false } paused)
        {
            paused.isPaused = false;
            return;
        }

        if (_voice is { } old)
            old.End();
        _voice = clip.Live() is { } chosen ? Begin(chosen, loops, seconds, 1) : null;
    }

    /// <summary>Plays a sound once, over all others of this source.</summary>
    public void PlayOneShot(AudioClip? shot, float volume = 1)
    {
        _shots.RemoveAll(s => s.isDone);
        if (shot.Live() is { } chosen && Begin(chosen, false, 0, volume) is { } voice)
            _shots.Add(voice);
    }

    public void Pause()
    {
        if (_voice is { } playing)
            playing.isPaused = true;
    }

    /// <summary>Goes on where it was paused. What had ended by then doesn't begin anew, as with <see cref="Play"/>.</summary>
    public void Resume()
    {
        if (_voice is { } paused)
            paused.isPaused = false;
    }

    /// <summary>Ends everything, the short sounds too.</summary>
    public void Stop() => Stop(fadeSeconds: 0);

    /// <summary>Lets the clip die away: it is still heard, though the source is free for another.</summary>
    public void Stop(float fadeSeconds)
    {
        if (_voice is { } playing)
            playing.End(fadeSeconds);
        foreach (var shot in _shots)
            shot.End();
        _shots.Clear();
        _voice = null;
    }

    public override void OnEnable()
    {
        if (playsWhenActive)
            Play();
    }

    public override void OnDisable() => Stop();

    private Voice? Begin(AudioClip chosen, bool loops, float delay, float volume)
    {
        // Its own hook may still be to come when another component of the object starts it.
        if (!enabled || !sceneObject.isActiveInScene || presence != Presence.Here)
            return null;
        var voice = new Voice(chosen.Open(), loops, delay)
        {
            clip = chosen, name = chosen.name, volume = volume, sourceVolume = mute ? 0 : this.volume,
            priority = priority, isLevelled = isLevelled, isLeading = isLeading,
        };
        AudioMixer.Play(voice);
        return voice;
    }

    private void Tell()
    {
        var now = mute ? 0 : volume;
        if (_voice is { } playing)
            playing.sourceVolume = now;
        foreach (var shot in _shots)
            shot.sourceVolume = now;
    }
}
