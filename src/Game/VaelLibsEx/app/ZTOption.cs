/// <summary>What the player has chosen on this device. Each change is kept at once.</summary>
public static class ZTOption
{
    public static readonly VaelPerfString languageChoice = new("ZTOption_languageChoice");
    public static readonly VaelPerfBool soundEnable = new("ZTOption_soundEnable");
    public static readonly VaelPerfBool musicEnable = new("ZTOption_musicEnable");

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
    }
}

/// <summary>The options as the rest of the game asks for them.</summary>
public static class SystemOptionHelper
{
    public static bool soundEnable => ZTOption.soundEnable;
    public static bool musicEnable => ZTOption.musicEnable;

    /// <summary>Weak machines, with the simplest effects, are spared the noise of battle.</summary>
    public static bool battleSoundEnable => soundEnable && !DisplayEffectDetailOption.effectStyleUseLowQuality;
}
