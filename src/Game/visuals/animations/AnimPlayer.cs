/// <summary>Several frame animations of one picture, of which one plays at a time.</summary>
public sealed class AnimPlayer
{
    public readonly Dictionary<string, Anim> anims = [];

    public void Add(string name, Sprite[] s, float duration, TransparentRamp transparentRamp)
    {
        var anim = anims[name] = new Anim();
        anim.Init(s, duration, transparentRamp);
    }

    public void Play(string name, int loopTimes, bool showLast, float loopInterval)
    {
        foreach (var (other, anim) in anims)
            if (other != name)
                anim.Stop();
        anims.GetValueOrDefault(name)?.Play(loopTimes, showLast, loopInterval);
    }

    public void Stop(string name) => anims.GetValueOrDefault(name)?.Stop();

    public void StopAll()
    {
        foreach (var anim in anims.Values)
            anim.Stop();
    }

    public void OnUpdate(SpriteRenderer renderer)
    {
        foreach (var anim in anims.Values)
            anim.OnUpdate(renderer);
    }

    public bool isPlaying(string name) => anims.GetValueOrDefault(name)?.isPlay == true;

    public bool NothingPlaying() => !anims.Values.Any(a => a.isPlay);
}
