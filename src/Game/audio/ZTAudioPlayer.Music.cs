/// <summary>Music: a main track, and a second one that may play over it. Whoever holds the lock is the only one who changes it.</summary>
public partial class ZTAudioPlayer
{
    /// <summary>Seconds in which a piece dies away, while the next one may begin.</summary>
    private const float MusicFade = 1.2f;

    private const string MusicFolder = "Audio/Music";

    /// <summary>Who has the music for himself; 0: nobody.</summary>
    public int bgmLockHolder;

    public string bgmLockHolderName = "";

    /// <summary>Neither a main track plays nor a piece that is heard once.</summary>
    public static bool isMusicOver =>
        instance.Live() is { } player && player.bgmSource.Live()?.isPlaying is false && player.bgmSubSource.Live()?.isPlaying is false;

    public static void PlayBGM(string bgmName, int holder = 0)
    {
        if (FindUnlocked(holder).Live() is not { } player)
            return;
        Silence(player.bgmSubSource);
        player.Play(player.bgmSource, bgmName, null, nameof(PlayBGM));
    }

    public static void PlayBGMSub(string bgmName, bool loop = true, int holder = 0)
    {
        if (FindUnlocked(holder).Live() is { } player)
            player.Play(player.bgmSubSource, bgmName, loop, nameof(PlayBGMSub));
    }

    public static void StopBGM(int holder = 0)
    {
        if (FindUnlocked(holder).Live() is not { } player)
            return;
        Silence(player.bgmSource);
        Silence(player.bgmSubSource);
    }

    /// <summary>A piece that is heard once, in place of all other music.</summary>
    public static void PlayBGMOnce(string bgmName)
    {
        StopBGM();
        PlayBGMSub(bgmName, loop: false);
    }

    public static void StopBGMSub(int holder = 0) => FindUnlocked(holder).Live()?.bgmSubSource.Live()?.Stop(MusicFade);

    public static void PauseBGM(int holder = 0)
    {
        if (FindUnlocked(holder).Live() is not { } player)
            return;
        player.bgmSource.Live()?.Pause();
        player.bgmSubSource.Live()?.Pause();
    }

    public static void UnpauseBGM(int holder = 0)
    {
        if (FindUnlocked(holder).Live() is not { } player)
            return;
        foreach (var source in new[] { player.bgmSource, player.bgmSubSource })
            if (source != null && source.clip != null && !source.isPlaying)
                source.Play();
    }

    public static bool LockBGM(int holder, string holderName)
    {
        if (instance.Live() is not { } player || player.IsLockedFor(holder, nameof(LockBGM), "bgm is already lock"))
            return false;
        if (player.bgmLockHolder == 0)
        {
            player.bgmLockHolder = holder;
            player.bgmLockHolderName = holderName;
        }

        return true;
    }

    public static bool UnlockBGM(int holder)
    {
        if (instance.Live() is not { } player || player.IsLockedFor(holder, nameof(UnlockBGM), "bgm is locked by others"))
            return false;
        player.bgmLockHolder = 0;
        player.bgmLockHolderName = "";
        return true;
    }

    private static ZTAudioPlayer? FindUnlocked(int holder) =>
        instance.Live() is { } player && (player.bgmLockHolder == 0 || player.bgmLockHolder == holder) ? player : null;

    private static void Silence(AudioSource? source)
    {
        if (source == null)
            return;
        source.Stop(MusicFade);
        source.clip = null;
    }

    private static bool IsVariant(AudioClip? clip, string bgmName) => clip != null && clip.name.StartsWith(bgmName + ".", StringComparison.Ordinal);

    private bool IsLockedFor(int holder, string operation, string reason)
    {
        if (bgmLockHolder == 0 || bgmLockHolder == holder)
            return false;
        VaelLog.Info($"ZTAudioPlayer.{operation}: {reason}. locker={bgmLockHolderName}");
        return true;
    }

    /// <summary>A piece that plays already goes on, whichever of its variants it is.</summary>
    private void Play(AudioSource? source, string bgmName, bool? loop, string operation)
    {
        if (source == null)
            return;
        if (!IsVariant(source.clip, bgmName))
        {
            var found = Array.Find(bgm, clip => clip.name == bgmName || IsVariant(clip, bgmName));
            if (found == null)
                found = VaelResourceManager.instance.LoadAsset_AudioClip(MusicFolder, bgmName);
            if (found == null)
            {
                VaelLog.Error($"ZTAudioPlayer.{operation} : {bgmName} not found.");
                return;
            }

            source.loops = loop ?? source.loops;
            if (source.clip != found)
            {
                source.Stop(MusicFade);
                source.clip = found;
            }
        }

        if (!source.isPlaying)
            source.Play();
    }
}
