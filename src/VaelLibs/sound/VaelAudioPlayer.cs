/// <summary>Plays the audio source beside it, fading in and out.</summary>
public class VaelAudioPlayer : EngineComponent
{
    /// <summary>
    /// How near the volume must come to its target, full or zero, before a fade counts as done.
    /// </summary>
    private const float Silence = 0.001f;

    /// <summary>Seconds of the fade-in and of the fade-out; 0 for none.</summary>
    public float startTime, endTime;

    private AudioSource _source = null!;
    private float _fullVolume;
    private State _state;

    // When the fade-out of a sound that does not loop must begin.
    private float _stopAt = float.PositiveInfinity;

    private enum State { None, Starting, Playing, Ending }

    public override void Awake()
    {
        _source = sceneObject.Get<AudioSource>()!;
        // Read once, as the measure for all later fades; a volume set on the source afterwards is
        // not taken over.
        _fullVolume = _source.volume;
        if (_source.playsWhenActive)
            _state = startTime > 0 ? State.Starting : State.Playing;
    }

    public void Play()
    {
        // A sound that is still fading out counts as playing, so a new Play does nothing until End
        // has stopped the source.
        if (_source.clip == null || _source.isPlaying)
            return;

        _state = startTime > 0 ? State.Starting : State.Playing;
        _source.volume = startTime > 0 ? 0 : _fullVolume;
        _source.Play();
        // A 10 second clip with an endTime of 2, started at time 100, begins its fade at 108 and
        // is silent as the clip runs out.
        _stopAt = !_source.loops && endTime > 0 ? EngineTime.time + _source.clip.length - endTime : float.PositiveInfinity;
    }

    public void Stop()
    {
        if (_source.clip == null || !_source.isPlaying)
            return;

        // Cleared so that Update does not ask for the stop again on each frame of the fade.
        _stopAt = float.PositiveInfinity;
        if (endTime > 0)
            _state = State.Ending;
        else
            End();
    }

    public override void Update()
    {
        if (EngineTime.time >= _stopAt)
            Stop();

        if (_state == State.Starting && FadeTo(_fullVolume, startTime))
            _state = State.Playing;
        else if (_state == State.Ending && FadeTo(0, endTime))
            End();
    }

    /// <summary>True once the volume is there.</summary>
    private bool FadeTo(float volume, float seconds)
    {
        // The pace is a share of the full volume, not of the way left: with 0.8 over 2 seconds it
        // is 0.4 per second, so a Stop at volume 0.4 is silent after 1 second.
        _source.volume = EngineMath.MoveTowards(_source.volume, volume, _fullVolume / seconds * EngineTime.deltaTime);
        if (Math.Abs(_source.volume - volume) >= Silence)
            return false;
        _source.volume = volume;
        return true;
    }

    private void End()
    {
        _source.Stop();
        _state = State.None;
    }
}
