/// <summary>Lets the start of the game wait until the player has signed in.</summary>
public class UserSignInResult : WaitInstruction
{
    public bool isDone;

    public override bool keepWaiting => !isDone;
}

/// <summary>Lets it wait until the player has chosen a role.</summary>
public class UserSelectResult : WaitInstruction
{
    public string userId = "";
    public bool isDone;

    public override bool keepWaiting => !isDone;
}
