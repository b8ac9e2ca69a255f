/// <summary>Chooses a role where an account plays many, with a search.</summary>
public class ZTFirstLoadingUserSelectRobotMsgBox : ZTFirstLoadingUserSelectMsgBox
{
    private List<ServerInfo.User> _users = [];

    public InputField inputfield;
    public Button? buttonSearch;

    public static new UserSelectResult ShowWindow(ServerEntryInfo serverEntryInfo) => Open("MessageBoxFirstLoadingUserSelectRobot", serverEntryInfo);

    public override void Awake() => buttonSearch.Live()?.onClick += OnClickSearch;

    public override UserSelectResult Init(ServerEntryInfo serverEntryInfo)
    {
        _users = serverEntryInfo.server!.users;
        return base.Init(serverEntryInfo);
    }

    public void OnClickSearch()
    {
        var wanted = inputfield.text.Trim();
        foreach (var (user, role) in _users.Zip(_roles))
            role.sceneObject.isActive = Has(user.robotName) || Has(user.nickName);

        bool Has(string name) => name.Contains(wanted, StringComparison.OrdinalIgnoreCase);
    }
}
