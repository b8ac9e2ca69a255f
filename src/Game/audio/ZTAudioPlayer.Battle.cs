/// <summary>Battle sounds, each on a source of its own from a pool.</summary>
public partial class ZTAudioPlayer
{
    private const string SourceName = "Audio";
    private const int SourcePriority = 196;

    /// <summary>More than these of one sound at once are only noise, and take the sources of others.</summary>
    private const int MostOfOneSound = 4;

    /// <summary>Free sources, the one that has waited longest first.</summary>
    public static readonly LinkedList<ZTAudioHelper> m_Recycle = [];

    private static readonly List<ZTAudioHelper> _heard = [];

    /// <summary>Gives the source, so that a loop can be stopped; none when nothing is heard.</summary>
    public static ZTAudioHelper? PlayBattle(ZTAudio audio, bool loop = false, float volumnScale = 1) =>
        PlayBattle($"{audio}", loop, volumnScale);

    public static ZTAudioHelper? PlayBattle(string? audioName, bool loop = false, float volumnScale = 1) =>
        instance.Live()?.Find(audioName) is { } found ? PlayBattle(found.clip, loop, volumnScale * found.volume) : null;

    public static ZTAudioHelper? PlayBattle(AudioClip? clip, bool loop = false, float volumnScale = 1)
    {
        if (clip == null || !GameState.isInBattle || !battleSoundEnable || (!loop && CountHeard(clip) >= MostOfOneSound))
            return null;
        var free = _Get();
        if (free == null)
            return null;
        free.source.clip = clip;
        free.source.loops = loop;
        free.source.volume = instance!.battleAudioVolumn * volumnScale;
        free.source.isLeading = Array.IndexOf(instance.leading, clip) >= 0;
        free.source.Play();
        return free;
    }

    /// <summary>Takes a free source or makes one; none when there are enough.</summary>
    public static ZTAudioHelper? _Get()
    {
        if (instance.Live() is not { } player)
            return null;
        while (m_Recycle.First is { } first)
        {
            m_Recycle.RemoveFirst();
            if (first.Value == null)
                continue;
            first.Value.sceneObject.isActive = true;
            _heard.Add(first.Value);
            return first.Value;
        }

        if (player.transform.childCount > ConfigSystem._.MaxAudioSourceCount)
            return null;
        var made = new SceneObject(SourceName, player.transform);
        var source = made.Add<AudioSource>();
        source.priority = SourcePriority;
        source.isLevelled = true;
        var helper = made.Add<ZTAudioHelper>();
        helper.source = source;
        _heard.Add(helper);
        return helper;
    }

    /// <summary>Puts a source back. Freeing it twice does no harm.</summary>
    public static void Free(ZTAudioHelper helper)
    {
        if (helper == null || !helper.sceneObject.isActive)
            return;
        helper.sceneObject.isActive = false;
        _heard.Remove(helper);

        // Whoever still holds the old one would stop the next sound with it.
        var next = helper.sceneObject.Add<ZTAudioHelper>();
        next.source = helper.source;
        helper.Destroy();
        m_Recycle.AddLast(next);
    }

    /// <summary>Fades out every battle sound.</summary>
    public void ClearAll()
    {
        foreach (var helper in GetAllBelow<ZTAudioHelper>())
            Tween.Value(helper.source.volume, 0, 0.25f, volume => helper.source.volume = volume).Unscaled().For(helper).Then(helper.Stop);
    }

    /// <summary>Its variants count as the same sound; what goes on and on doesn't count.</summary>
    private static int CountHeard(AudioClip clip)
    {
        var sound = SoundOf(clip);
        var count = 0;
        foreach (var helper in _heard)
            if (!helper.source.loops && helper.source.clip.Live() is { } other && SoundOf(other).SequenceEqual(sound))
                count++;
        return count;
    }

    private static ReadOnlySpan<char> SoundOf(AudioClip clip) =>
        clip.name.IndexOf('~') is >= 0 and var sign ? clip.name.AsSpan(0, sign) : clip.name;
}
