/// <summary>What the player has chosen on this device. Each change is kept at once.</summary>
public static class ZTOption
{
    public static readonly VaelPerfString languageChoice = new("ZTOption_languageChoice");
    public static readonly VaelPerfBool soundEnable = new("ZTOption_soundEnable");
    public static readonly VaelPerfBool musicEnable = new("ZTOption_musicEnable");
    public static readonly VaelPerfEnum<DisplayEffectLevel> displayEffectLevel = new("ZTOption_displayEffectLevel");

    static ZTOption()
    {
        Load();
        GameLoop.onReset += Load;
    }

    public static void Load()
    {
        languageChoice.Load("Default");
        soundEnable.Load(true);
        musicEnable.Load(true);
        displayEffectLevel.Load(DisplayEffectLevel.High);
    }
}

/// <summary>The options as the rest of the game asks for them.</summary>
public static class SystemOptionHelper
{
    static SystemOptionHelper() => GameLoop.onReset += () => displayEffectLevel = DisplayEffectLevel.High;

    /// <summary>The level of effects in force.</summary>
    public static DisplayEffectLevel displayEffectLevel { get; private set; }

    public static bool soundEnable => ZTOption.soundEnable;
    public static bool musicEnable => ZTOption.musicEnable;

    /// <summary>Weak machines, with the simplest effects, are spared the noise of battle.</summary>
    public static bool battleSoundEnable => soundEnable && displayEffectLevel != DisplayEffectLevel.PowerSaving;

    /// <summary>Puts the stored options to work. Called once at the start, when they are loaded.</summary>
    public static void Init()
    {
        displayEffectLevel = ZTOption.displayEffectLevel;
        DisplayEffectDetailOption.Setup(displayEffectLevel);
        Screen.framesPerSecond = displayEffectLevel == DisplayEffectLevel.PowerSaving ? 30 : 60;
        ZTAudioPlayer.ApplyOption();
        DefineEffectStyle.ApplyOption();
    }
}
