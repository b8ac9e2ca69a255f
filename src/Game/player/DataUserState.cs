/// <summary>What the player has seen so far.</summary>
public class DataUserState
{
    /// <summary>Story scenes.</summary>
    public HashSet<string> dialog = [];

    public bool tutorialMainFinish;
}
