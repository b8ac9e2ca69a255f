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
