/// <summary>One battle sound. Its source goes back to the pool when the sound has ended.</summary>
[UpdateOrder(1000)]
public class ZTAudioHelper : EngineComponent
{
    public AudioSource source;

    private bool _isHeldBack;

    /// <summary>Does nothing once the sound has ended: its source may have another one by then.</summary>
    public void Stop()
    {
        if (this == null)
            return;
        source.Stop();
        ZTAudioPlayer.Free(this);
    }

    public override void OnEnable() => _isHeldBack = false;

    /// <summary>A battle that stands still is silent, and goes on where it was: a held beam would hum on and on.</summary>
    public override void LateUpdate()
    {
        // What goes on and on would be heard although the player has switched it off.
        source.mute = !ZTAudioPlayer.battleSoundEnable;
        var standsStill = GameTime.pause || EngineTime.timeScale == 0;
        if (standsStill && !_isHeldBack)
            source.Pause();
        else if (!standsStill && _isHeldBack)
            source.Resume();
        _isHeldBack = standsStill;
        if (!standsStill && !source.isPlaying)
            ZTAudioPlayer.Free(this);
    }

    public override void OnDisable() => Tween.Stop(this);
}
