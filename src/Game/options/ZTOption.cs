public enum DisplayFrameLevel { High = 0, Middle = 1 }

public enum TextureQuality { Normal = 0, Low = 1 }

/// <summary>What the bar over a ship or part tells.</summary>
public enum ZT2GenericInfoShowMode { All = 0, Infor = 1 }

public enum PartListViewQualityFilterType { Common0 = 0, Good1 = 1, Epic2 = 2, Legendary5 = 3, Rare3 = 4, Golden4 = 5, All = 15 }

/// <summary>What the player has chosen on this device. Each change is kept at once.</summary>
public static class ZTOption
{
    public static readonly VaelPerfString languageChoice = new("ZTOption_languageChoice");
    public static readonly VaelPerfBool soundEnable = new("ZTOption_soundEnable");
    public static readonly VaelPerfBool musicEnable = new("ZTOption_musicEnable");

    public static readonly VaelPerfEnum<DisplayEffectLevel> displayEffectLevel = new("ZTOption_displayEffectLevel");

    /// <summary>How much of the effects is shown while a battle runs faster than usual.</summary>
    public static readonly VaelPerfEnum<DisplayEffectLevel> displayEffectLevelFastSpeed = new("ZTOption_displayEffectLevelFastSpeed");

    public static readonly VaelPerfEnum<DisplayFrameLevel> displayFrameLevel = new("ZTOption_displayFrameLevel");

    /// <summary>Until the player chooses, the machine decides.</summary>
    public static readonly VaelPerfEnum<TextureQuality> textureQuality = new("ZTOption_textureQuality");

    public static readonly VaelPerfBool battleShowHpBar = new("ZTOption_battleShowHpBar");

    /// <summary>Numbers over ships: 0 none, 1 important ones, 2 all.</summary>
    public static readonly VaelPerfInt battleShowPopMode = new("ZTOption_battleShowPopMode");

    /// <summary>0: as it is; above it: faster.</summary>
    public static readonly VaelPerfInt battlePlaySpeedBattle = new("ZTOption_battlePlaySpeedBattle");

    // On pages of parts and ships.
    public static readonly VaelPerfBool partInfoOtherCharShow = new("ZTOption_partInfoOtherCharShow");
    public static readonly VaelPerfBool skillAttrDetailShow = new("ZTOption_skillAttrDetailShow");
    public static readonly VaelPerfBool partViewInfoShowMode = new("ZTOption_partViewInfoShowMode");
    public static readonly VaelPerfBool fleetShowLevelOrBlueprint = new("ZTOption_fleetShowLevelOrBlueprint");
    public static readonly VaelPerfBool partSellQ0 = new("ZTOption_partSellQ0");
    public static readonly VaelPerfBool partSellQ1 = new("ZTOption_partSellQ1");
    public static readonly VaelPerfEnum<ZT2GenericInfoShowMode> genericInfoShowMode = new("ZTOption_genericInfoShowMode");

    static ZTOption()
    {
        Load();
        GameLoop.onReset += Load;
    }

    public static void Load()
    {
        languageChoice.Load("Default");
        displayEffectLevel.Load(DisplayEffectLevel.High);
        displayEffectLevelFastSpeed.Load(DisplayEffectLevel.High);
        displayFrameLevel.Load(DisplayFrameLevel.High);
        textureQuality.Load(TextureQuality.Normal);
        genericInfoShowMode.Load(ZT2GenericInfoShowMode.All);
        battleShowPopMode.Load(1);
        battlePlaySpeedBattle.Load(0);
        foreach (var isOn in new[] { soundEnable, musicEnable, battleShowHpBar, fleetShowLevelOrBlueprint, partViewInfoShowMode })
            isOn.Load(true);
        foreach (var isOff in new[] { partInfoOtherCharShow, skillAttrDetailShow, partSellQ0, partSellQ1 })
            isOff.Load(false);
    }
}
