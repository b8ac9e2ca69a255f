/// <summary>What the player has chosen on this device. Each change is kept at once.</summary>
public static class ZTOption
{
    public static readonly VaelPerfString languageChoice = new("ZTOption_languageChoice");
    public static readonly VaelPerfBool soundEnable = new("ZTOption_soundEnable");
    public static readonly VaelPerfBool musicEnable = new("ZTOption_musicEnable");
    public static readonly VaelPerfEnum<DisplayEffectLevel> displayEffectLevel = new("ZTOption_displayEffectLevel");

    /// <summary>Numbers over ships: 0 none, 1 the important ones, 2 all.</summary>
    public static readonly VaelPerfInt battleShowPopMode = new("ZTOption_battleShowPopMode");

    public static readonly VaelPerfBool battleShowHpBar = new("ZTOption_battleShowHpBar");

    /// <summary>Step of the speed button.</summary>
    public static readonly VaelPerfInt battlePlaySpeedBattle = new("ZTOption_battlePlaySpeedBattle");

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
        battleShowPopMode.Load(1);
        battleShowHpBar.Load(true);
        battlePlaySpeedBattle.Load(0);
    }
}
