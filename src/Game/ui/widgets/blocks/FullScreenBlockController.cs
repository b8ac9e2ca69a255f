/// <summary>Blocks the whole screen while the game waits for something.</summary>
public class FullScreenBlockController : Manager<FullScreenBlockController>
{
    /// <summary>Takes touches without being seen.</summary>
    public VaelFullScreenBlock inputBlock;
}
