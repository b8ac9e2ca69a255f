/// <summary>A game server, and the roles that the player has there.</summary>
public partial class ServerInfo
{
    public const int UserDataLoadState_Fail_N1 = -1;
    public const int UserDataLoadState_NoStart_0 = 0;
    public const int UserDataLoadState_NoUser_1 = 1;
    public const int UserDataLoadState_HasUser_2 = 2;

    /// <summary>Address of the game itself.</summary>
    public string mainURL = "";

    /// <summary>Address of what can be asked before a role is chosen.</summary>
    public string liteURL = "";

    public int serverId;
    public string entryId = "";
    public List<User> users = [];
    public int userDataLoadState;

    /// <summary>One role of the player.</summary>
    public class User
    {
        public string id = "";
        public string nickName = "";
        public string avatar = "";
        public int level;
        public string robotName = "";
    }

    public ServerEntryInfo? mainEntry => MainServerList.GetServerEntry(entryId);
    public List<ServerEntryInfo> allEntries => MainServerList.GetServerEntryWithServer(serverId);
    public bool isUserDataLoaded => userDataLoadState is UserDataLoadState_NoUser_1 or UserDataLoadState_HasUser_2;
    public bool hasUser => userDataLoadState == UserDataLoadState_HasUser_2;
    public bool isUserDataLoadFail => userDataLoadState == UserDataLoadState_Fail_N1;
}
