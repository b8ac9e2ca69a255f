/// <summary>One battle sound. Its source goes back to the pool when the sound has ended.</summary>
[UpdateOrder(1000)]
public class ZTAudioHelper : EngineComponent
{
    public AudioSource source;

    public void Stop()
    {
        source.Stop();
        ZTAudioPlayer.Free(this);
    }

    public override void LateUpdate()
    {
        if (!source.isPlaying)
            ZTAudioPlayer.Free(this);
    }

    public override void OnDisable() => Tween.Stop(this);
}
