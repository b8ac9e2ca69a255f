/// <summary>Plays the short sounds of buttons and dialogs. Without a player all is silent, and nobody needs to ask.</summary>
public class VaelUISoundPlayer : EngineComponent
{
    private AudioSource _source = null!;
    private VaelAudioClipManager _clips = null!;

    public static VaelUISoundPlayer? instance;

    public bool mute;

    static VaelUISoundPlayer() => VaelResourceManager.onContentChange += () => instance = null;

    /// <summary>Makes the player, once.</summary>
    public static VaelUISoundPlayer? Create(VaelAudioClipManager clipManager, string templatePath = "GlobalObject", string templateName = "VaelUISoundPlayer")
    {
        if (instance != null)
            return instance;
        var host = SceneObject.Find(templateName);
        if (host == null)
        {
            var template = VaelResourceManager.instance.LoadAsset<SceneObject>(templatePath, templateName);
            if (template == null)
            {
                VaelLog.Error("VaelUISoundPlayer prefab not found");
                return null;
            }

            host = template.Copy();
        }

        instance = host.Need<VaelUISoundPlayer>();
        instance.Init(clipManager);
        return instance;
    }

    /// <summary>Says whether there is such a sound, also while it is muted.</summary>
    public static bool Play(Enum value) => instance.Live()?.Play_($"{value}") ?? false;

    public static bool Play(string? audioName) =>
        !string.IsNullOrEmpty(audioName) && audioName != VaelUISoundId.None && (instance.Live()?.Play_(audioName) ?? false);

    public static bool Play(AudioClip audio) => instance.Live()?.PlayClip(audio, 1) ?? false;

    public static bool Stop()
    {
        if (instance.Live() is not { } player)
            return false;
        if (!player.mute)
            player._source.Stop();
        return true;
    }

    public static void SetMute(bool mute)
    {
        if (instance.Live() is { } player)
            player.mute = mute;
    }

    public void Init(VaelAudioClipManager clipManager) => _clips = clipManager;

    public bool Play_(string audioName) => _clips.GetClip(audioName) is { isNone: false } sound && PlayClip(sound.clip!, sound.volume);

    public override void Awake() => _source = sceneObject.Need<AudioSource>();

    private bool PlayClip(AudioClip clip, float volume)
    {
        if (!mute)
            _source.PlayOneShot(clip, volume);
        return true;
    }
}
