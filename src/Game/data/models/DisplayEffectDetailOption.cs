public enum DisplayEffectLevel
{
    High,
    Low,
    PowerSaving,
}

/// <summary>How much of the effects the player sees, by the level that the options name.</summary>
public class DisplayEffectDetailOption
{
    static DisplayEffectDetailOption() => GameLoop.onReset += () => Set(0, false, false, false, false);

    /// <summary>0 for no lamps and trails, 1 for some, 2 for all.</summary>
    public static int childEffectCreateLevel { get; private set; }

    /// <summary>0 for no effects of hits, 1 for some, 2 for all.</summary>
    public static int hitEffectCreateLevel { get; private set; }

    public static bool shieldHitOnEffect { get; private set; }
    public static bool flameEffect { get; private set; }
    public static bool hullDamageEffect { get; private set; }
    public static bool effectStyleUseLowQuality { get; set; }
    public static bool postProcessingEffect { get; private set; }

    public static void Setup(DisplayEffectLevel level)
    {
        if (level is DisplayEffectLevel.High)
            Set(2, true, true, true, false);
        else if (level is DisplayEffectLevel.Low)
            Set(1, true, false, false, false);
        else if (level is DisplayEffectLevel.PowerSaving)
            Set(0, true, false, false, true);
    }

    private static void Set(int amount, bool flames, bool damage, bool glow, bool simple)
    {
        childEffectCreateLevel = amount;
        hitEffectCreateLevel = amount;
        flameEffect = flames;
        hullDamageEffect = damage;
        shieldHitOnEffect = damage;
        postProcessingEffect = glow;
        effectStyleUseLowQuality = simple;
    }
}
