/// <summary>Battle sounds, each on a source of its own from a pool.</summary>
public partial class ZTAudioPlayer
{
    private const string SourceName = "Audio";
    private const int SourcePriority = 196;

    /// <summary>Free sources, the one that has waited longest first.</summary>
    public static readonly LinkedList<ZTAudioHelper> m_Recycle = [];

    /// <summary>Gives the source, so that a loop can be stopped; none when nothing is heard.</summary>
    public static ZTAudioHelper? PlayBattle(ZTAudio audio, bool loop = false, float volumnScale = 1) =>
        PlayBattle($"{audio}", loop, volumnScale);

    public static ZTAudioHelper? PlayBattle(string? audioName, bool loop = false, float volumnScale = 1) =>
        instance.Live()?.Find(audioName) is { } found ? PlayBattle(found.clip, loop, volumnScale * found.volume) : null;

    public static ZTAudioHelper? PlayBattle(AudioClip? clip, bool loop = false, float volumnScale = 1)
    {
        if (clip == null || !GameState.isInBattle || !battleSoundEnable)
            return null;
        var free = _Get();
        if (free == null)
            return null;
        free.source.clip = clip;
        free.source.loops = loop;
        free.source.volume = instance!.battleAudioVolumn * volumnScale;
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
            return first.Value;
        }

        if (player.transform.childCount > ConfigSystem._.MaxAudioSourceCount)
            return null;
        var made = new SceneObject(SourceName, player.transform);
        var source = made.Add<AudioSource>();
        source.priority = SourcePriority;
        var helper = made.Add<ZTAudioHelper>();
        helper.source = source;
        return helper;
    }

    /// <summary>Puts a source back. Freeing it twice does no harm.</summary>
    public static void Free(ZTAudioHelper helper)
    {
        if (!helper.sceneObject.isActive)
            return;
        helper.sceneObject.isActive = false;
        m_Recycle.AddLast(helper);
    }

    /// <summary>Fades out every battle sound.</summary>
    public void ClearAll()
    {
        foreach (var helper in GetAllBelow<ZTAudioHelper>())
            Tween.Value(helper.source.volume, 0, 0.25f, volume => helper.source.volume = volume).Unscaled().For(helper).Then(helper.Stop);
    }
}
