/// <summary>The options as the rest of the game asks for them.</summary>
public static class SystemOptionHelper
{
    private static readonly List<IDisplayEffectLevelChangeObserver> _observers = [];
    private static bool _isInit;

    static SystemOptionHelper() => GameLoop.onReset += () =>
    {
        _isInit = false;
        displayEffectLevel = DisplayEffectLevel.High;
        _observers.Clear();
    };

    /// <summary>The level of effects in force.</summary>
    public static DisplayEffectLevel displayEffectLevel { get; private set; }

    public static bool soundEnable => ZTOption.soundEnable;
    public static bool musicEnable => ZTOption.musicEnable;

    /// <summary>Weak machines, with the simplest effects, are spared the noise of battle.</summary>
    public static bool battleSoundEnable => soundEnable && displayEffectLevel != DisplayEffectLevel.PowerSaving;

    /// <summary>Of fast battles. Until the player chooses, they look like all others: a weak machine must not get more to draw.</summary>
    public static DisplayEffectLevel fastLevel =>
        ZTOption.displayEffectLevelFastSpeed.isChosen ? ZTOption.displayEffectLevelFastSpeed : ZTOption.displayEffectLevel;

    private static DisplayEffectLevel wanted =>
        GameState.isInBattleAndVisible && ZTOption.battlePlaySpeedBattle.value > 0 ? fastLevel : ZTOption.displayEffectLevel;

    /// <summary>Puts the stored options to work. Called once at the start, when they are loaded.</summary>
    public static void Init()
    {
        _isInit = true;
        GameState.onBattleVisible -= ApplyDisplayEffectLevel;
        GameState.onBattleVisible += ApplyDisplayEffectLevel;
        Apply(ZTOption.displayEffectLevel);
        ApplyTextureQuality();
    }

    public static void ApplyTextureQuality()
    {
        var isLow = ZTOption.textureQuality == TextureQuality.Low;
        if (!ZTOption.textureQuality.isChosen || Texture.isThrifty == isLow)
            return;
        Texture.isThrifty = isLow;
        Sprites.Renew();
    }

    public static void ApplyDisplayFrame()
    {
        var isSlow = GraphicsDevice.current.isSoftware && !ZTOption.displayEffectLevel.isChosen && !ZTOption.displayFrameLevel.isChosen;
        var saves = displayEffectLevel == DisplayEffectLevel.PowerSaving || ZTOption.displayFrameLevel == DisplayFrameLevel.Middle;
        Screen.framesPerSecond = isSlow || saves ? 30 : 60;
    }

    /// <summary>After a change of the options, of the speed of a battle, or of what is seen.</summary>
    public static void ApplyDisplayEffectLevel()
    {
        if (!_isInit || wanted == displayEffectLevel)
            return;
        Apply(wanted);
        foreach (var observer in _observers.ToArray())
            observer.OnLevelChange(displayEffectLevel);
    }

    /// <summary>Tells the present level at once, and each later one.</summary>
    public static void RegisterDisplayEffectLevelChangeObserver(IDisplayEffectLevelChangeObserver observer)
    {
        if (!_isInit)
            return;
        _observers.Add(observer);
        observer.OnLevelChange(displayEffectLevel);
    }

    public static void RemoveDisplayEffectLevelChangeObserver(IDisplayEffectLevelChangeObserver observer) => _observers.Remove(observer);

    private static void Apply(DisplayEffectLevel level)
    {
        displayEffectLevel = level;
        DisplayEffectDetailOption.Setup(level);
        ApplyDisplayFrame();
        ZTAudioPlayer.ApplyOption();
        DefineEffectStyle.ApplyOption();
    }
}
