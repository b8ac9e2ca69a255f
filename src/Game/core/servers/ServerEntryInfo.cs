/// <summary>An entry of the server list, as the player picks it. Several may lead to the same game server.</summary>
public class ServerEntryInfo
{
    public const int State_Normal = 0;
    public const int State_Crowd = 1;

    /// <summary>Only those who have a role there get in.</summary>
    public const int State_Full = 2;
    public const int State_Offline = 101;
    public const int State_Stop = 102;

    public string entryId = "";
    public int serverId;

    /// <summary>In the language that was chosen when the list came.</summary>
    public string name = "";

    /// <summary>The name in all languages.</summary>
    public Dictionary<string, string> langNames = [];

    public int state;

    /// <summary>The higher the better; 0 and less are not recommended.</summary>
    public int recommond;

    /// <summary>Tab of the server list.</summary>
    public int catogory;

    public float order;

    public bool isValid => state is State_Normal or State_Crowd or State_Full;
    public bool isFull => state == State_Full;
    public ServerInfo? server => MainServerList.GetServer(serverId);
    public string fullName => FullName(name, entryId);
    public string shortName => ShortName(name, entryId);

    public static string FullName(string name, string id) => $"{name} {id}";
    public static string FullNumber(string name, string id) => id;

    /// <summary>"s12" for the id "0012".</summary>
    public static string ShortName(string name, string id) => "s" + id.Trim().TrimStart('0');

    public string GetLocaleName(string lang) => langNames.GetValueOrDefault(lang) ?? langNames.GetValueOrDefault(MainServerList.defaultLang, name);
}
