using System.Xml.Serialization;

/// <summary>
/// Something that is seen and heard for a while: a burst, a flame, a lamp, a trail. It sits on the top object of its template;
/// what kind it is says the class. The manager makes effects, models and their owners play them.
/// </summary>
public abstract partial class Effect : EngineComponent
{
    /// <summary>It shines: its light spreads over what is around it.</summary>
    public bool postProcess;

    /// <summary>For effects that belong to a template; the manager sets that of all others.</summary>
    public EffectPlayMode effectPlayMode;

    /// <summary>Seconds; 0 for those of its style.</summary>
    public float effectPlayDurationTime;

    [XmlIgnore] public Model? model;
    [XmlIgnore] public Color mainColor;
    [XmlIgnore] public string audioName = "";
    [XmlIgnore] public float audioDelay;
    [XmlIgnore] public float audioVolumeScale = 1;

    /// <summary>The sound that goes on until the effect stops.</summary>
    [XmlIgnore] public ZTAudioHelper? audioHelper;

    /// <summary>The battle for which it was handed out.</summary>
    [XmlIgnore] public int sceneCounter;

    [XmlIgnore] public bool isFree;

    /// <summary>Goes back to the manager when it stops.</summary>
    [XmlIgnore] public bool recyclable;

    [XmlIgnore] public SceneObject? creater;

    /// <summary>Seconds in which whoever plays it wants it to be done.</summary>
    [XmlIgnore] public float actionRequireDuration;

    [XmlIgnore] public string curPlayKeys = "";

    private Renderer[]? _renderers;

    // That of the template. One that is used again may have another style than before.
    private float? _ownDuration;

    public bool isEffectEnabled { get; private set; }

    /// <summary>What the template says counts first, then the style, then half a second.</summary>
    public virtual void SetDuration(float durationFromConfig, float requireDuration)
    {
        _ownDuration ??= effectPlayDurationTime;
        effectPlayDurationTime = _ownDuration > 0 ? _ownDuration.Value : durationFromConfig > 0 ? durationFromConfig : 0.5f;
        actionRequireDuration = requireDuration > 0 ? requireDuration : effectPlayDurationTime;
    }

    public virtual void Free()
    {
        StopSound();
        EffectManager.Free(this);
    }

    public virtual void Delete() => sceneObject.Destroy();

    /// <summary>Once for each use, before the first play.</summary>
    public virtual void Init(Color color, Model? model)
    {
        mainColor = color;
        this.model = model;
        if (effectPlayMode == EffectPlayMode.OneOff)
            SoundOnce();
        else if (effectPlayMode is EffectPlayMode.OneOffLoop or EffectPlayMode.Always)
            SoundOn();
    }

    public virtual void Stop()
    {
        if (effectPlayMode is EffectPlayMode.OneOffLoop or EffectPlayMode.PlayLoop)
            StopSound();
        if (recyclable)
            Free();
        curPlayKeys = "";
    }

    public override void OnDisable()
    {
        StopSound();
        isEffectEnabled = false;
    }

    public override void OnEnable()
    {
        isEffectEnabled = true;
        if (effectPlayMode == EffectPlayMode.Always)
            SoundOn();
    }

    /// <param name="playKeys">Each kind has its own: "Disappear", "DamagePercent:0.5".</param>
    public virtual void Play(string playKeys = "")
    {
        curPlayKeys = playKeys;
        if (effectPlayMode == EffectPlayMode.PlayOneTime)
            SoundOnce();
        else if (effectPlayMode == EffectPlayMode.PlayLoop)
            SoundOn();
    }

    public virtual void Reset(string playKeys = "")
    {
        curPlayKeys = playKeys;
        StopSound();
        if (effectPlayMode == EffectPlayMode.Always)
            SoundOn();
    }

    /// <summary>Its object has jumped to another place.</summary>
    public virtual void PositionReset() { }

    public virtual float GetPlayDuration() => effectPlayDurationTime;

    public virtual void ApplyParams(EffectParams effectParams) { }

    // Messages that a model sends to everything below it.
    public void MC_EffectPlay(string playKeys) => Play(playKeys);
    public void MC_EffectStop() => Stop();
    public void MC_EffectFree() => Free();
    public void MC_EffectReset(string playKeys) => Reset(playKeys);
    public void MC_EffectPositionReset() => PositionReset();

    public void MC_EffectResetIncludePosition(string playKeys)
    {
        Reset(playKeys);
        PositionReset();
    }

    public override void Awake() => EffectPostProcessing.AddEffect(this);

    public override void OnDestroy() => EffectPostProcessing.RemoveEffect(this);

    // For kinds that scripts make.
    public virtual void Call(string method, object? data = null) { }
    public virtual object? Invoke(string method, object? data = null) => null;

    private void SoundOnce()
    {
        if (audioDelay > 0)
        {
            var (sound, volume) = (audioName, audioVolumeScale);
            BattleTimer.DelayCall(audioDelay, () => ZTAudioPlayer.PlayBattle(sound, false, volume), "Effect sound");
        }
        else
        {
            ZTAudioPlayer.PlayBattle(audioName, false, audioVolumeScale);
        }
    }

    private void SoundOn()
    {
        StopSound();
        audioHelper = ZTAudioPlayer.PlayBattle(audioName, true, audioVolumeScale);
    }

    private void StopSound()
    {
        audioHelper.Live()?.Stop();
        audioHelper = null;
    }
}
