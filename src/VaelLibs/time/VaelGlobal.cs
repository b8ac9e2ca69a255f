/// <summary>Whether the game is paused. <see cref="VaelPauseManager"/> alone writes it.</summary>
public class VaelGlobal
{
    public static bool pause;
}
