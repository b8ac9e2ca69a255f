/// <summary>The player's base, whose level opens most of the game.</summary>
public class DataPlayerBase
{
    public int level { get; set; } = 1;
}
