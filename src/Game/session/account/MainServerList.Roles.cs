public partial class MainServerList
{
    private static MainServerList? _instance;

    public static MainServerList? instance => _instance.Live();

    public static MainServerList Create(SceneObject? goAttachOn)
    {
        if (_instance == null)
            _instance = (goAttachOn == null ? new SceneObject("MainServerList") : goAttachOn).Add<MainServerList>();
        return _instance;
    }

    /// <summary>Asks each open server for the player's roles.</summary>
    public static void LoadUserData()
    {
        foreach (var server in serverList.Where(s => s.mainEntry is { isValid: true }))
            server.LoadUserData();
    }

    public override void Awake() => sceneObject.KeepAcrossScenes();

    public override void Update()
    {
        foreach (var server in serverList)
            server.OnUpdate();
    }
}

/// <summary>What the player chose from the list of servers.</summary>
public class ServerSelectResult : WaitInstruction
{
    public string serverEntryId = "";

    /// <summary>He wants another account instead.</summary>
    public bool isSignOut;

    public bool isDone;

    public override bool keepWaiting => !isDone;
}
