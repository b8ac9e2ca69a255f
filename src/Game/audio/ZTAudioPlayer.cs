/// <summary>The game's one sound player: clicks of the interface, the noise of battle, and music.</summary>
public partial class ZTAudioPlayer : EngineComponent
{
    /// <summary>Set on the template: loudness of battle sounds and of those of the interface.</summary>
    public float battleAudioVolumn = 0.3f;

    public float uiAuidoVolumn = 1;
    public AudioSource? bgmSource;
    public AudioSource? bgmSubSource;

    /// <summary>Music that is there from the start; all other is read when it is first played. A piece may have variants: "Lobby.1", "Lobby.2".</summary>
    public AudioClip[] bgm = [];

    /// <summary>Battle sounds for which everything else steps back.</summary>
    public AudioClip[] leading = [];

    private VaelAudioClipManager _clipManager = null!;

    public static ZTAudioPlayer? instance { get; private set; }

    public VaelAudioClipManager clipManager => _clipManager;

    public AudioSource? commonAudioSource { get; private set; }

    public static bool soundEnable => SystemOptionHelper.soundEnable;

    /// <summary>Battles are heard only while they are seen.</summary>
    public static bool battleSoundEnable => SystemOptionHelper.battleSoundEnable && GameState.isBattleVisible;

    /// <summary>Makes the player from its template, unless there is one already.</summary>
    public static void Create(VaelAudioClipManager clipManager, string templatePath = "GlobalObject", string templateName = "AudioPlayer")
    {
        var player = SceneObject.Find(templateName);
        if (player == null)
        {
            var template = VaelResourceManager.instance.LoadAsset_SceneObject(templatePath, templateName).Live()
                ?? VaelResourceLoad.LoadAsset<SceneObject>($"{templatePath}/{templateName}");
            if (template == null)
            {
                VaelLog.Error($"ZTAudioPlayer: AudioPlayer template object \"{templatePath}/{templateName}\" not found.");
                return;
            }

            player = template.Copy();
            player.name = "AudioPlayer";
        }

        player.Get<ZTAudioPlayer>()?.Init(clipManager);
    }

    public static void ApplyOption() => instance.Live()?._ApplyOption();

    public static void PlayOneShot(ZTAudio audio, float volumnScale = 1)
    {
        if (audio == ZTAudio.None || instance.Live() is not { } player || !soundEnable)
            return;
        var found = player._clipManager.GetClip(audio);
        if (found.isNone)
            VaelLog.Warning($"ZTAudioPlyaer.PlayOneShot : {audio} not found.");
        PlayOneShot(found.clip, found.volume * volumnScale);
    }

    public static void PlayOneShot(string? audioName, float volumnScale = 1)
    {
        if (instance.Live()?.Find(audioName) is { } found)
            PlayOneShot(found.clip, found.volume * volumnScale);
    }

    public static void PlayOneShot(AudioClip? clip, float volumnScale = 1)
    {
        if (clip != null && soundEnable && instance.Live() is { } player)
            player.commonAudioSource.Live()?.PlayOneShot(clip, player.uiAuidoVolumn * volumnScale);
    }

    public void Init(VaelAudioClipManager clipManager)
    {
        _clipManager = clipManager;
        ApplyOption();
    }

    public void _ApplyOption()
    {
        if (commonAudioSource != null)
            commonAudioSource.mute = !soundEnable;
        if (bgmSource != null)
            bgmSource.mute = !SystemOptionHelper.musicEnable;
        if (bgmSubSource != null)
            bgmSubSource.mute = !SystemOptionHelper.musicEnable;
        VaelUISoundPlayer.SetMute(!soundEnable);
    }

    public override void Awake()
    {
        commonAudioSource = Get<AudioSource>();
        m_Recycle.Clear();
        _heard.Clear();
        instance = this;
        if (bgmSource != null)
            bgmSource.loops = true;
    }

    private VaelAudioClip? Find(string? audioName) =>
        string.IsNullOrEmpty(audioName) || audioName == nameof(ZTAudio.None) ? null : _clipManager.GetClip(audioName);
}
