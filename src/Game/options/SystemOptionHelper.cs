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
        var isSlow = GraphicsDevice.current.isSoftware && !ZTOption.displayEffectLevel.isChosen;
        Screen.framesPerSecond = isSlow || displayEffectLevel == DisplayEffectLevel.PowerSaving ? 30 : 60;
        ZTAudioPlayer.ApplyOption();
        DefineEffectStyle.ApplyOption();
    }
}
