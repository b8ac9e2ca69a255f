/// <summary>How much of the effects the player wants to see.</summary>
public class DisplayEffectDetailOption
{
    public static bool effectStyleUseLowQuality { get; set; }
}
