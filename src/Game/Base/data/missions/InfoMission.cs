/// <summary>Finds missions. The main list is there from the start, those of other types are read when first asked for.</summary>
public class InfoMission
{
    private const string Folder = "Data/Define";

    public static InfoMissionList defaultMissionList = new();
    public static Dictionary<string, InfoMissionList> customMissionList = [];

    public static int misssionLength => defaultMissionList.missions.Count;

    /// <summary>The last place in the main list, not the number of missions.</summary>
    public static int misssionCount => misssionLength - 1;

    static InfoMission() => GameLoop.onReset += () => customMissionList = [];

    public static bool Init() => Tables.Load<InfoMissionList>(Folder, "MissionDefine", list =>
    {
        list.Check("");
        defaultMissionList = list;
    }, nameof(InfoMission));

    public static InfoMissionList.Mission? Get(int id) =>
        Find(defaultMissionList.missions, m => m.id == id, $"InfoMission.Get by id={id}.result is null.");

    public static InfoMissionList.Mission? Get(string name) =>
        Find(defaultMissionList.missions, m => m.name == name, $"InfoMission.Get by name={name}.result is null.");

    /// <param name="missionType">"Mission", or none at all, for the main list.</param>
    public static InfoMissionList.Mission? Get(string? missionType, int id) => missionType is null or "" or "Mission"
        ? Get(id)
        : Find(GetMissionList(missionType), m => m.id == id, $"InfoMission({missionType}) Get:  find by id={id}. result is null.");

    /// <inheritdoc cref="Get(string?, int)"/>
    public static InfoMissionList.Mission? Get(string? missionType, string name) => missionType is null or "" or "Mission"
        ? Get(name)
        : Find(GetMissionList(missionType), m => m.name == name, $"InfoMission({missionType}) Get:  find by name={name}. result is null.");

    public static List<InfoMissionList.Mission>? GetMissionList(string missionType)
    {
        if (!customMissionList.TryGetValue(missionType, out var list))
            Tables.Load<InfoMissionList>(Folder, "MissionDefine_" + missionType, found =>
            {
                found.Check(missionType);
                customMissionList[missionType] = list = found;
            }, $"InfoMission({missionType})");
        return list?.missions;
    }

    /// <summary>The first that fits; none in a list that is there is worth a complaint.</summary>
    private static InfoMissionList.Mission? Find(List<InfoMissionList.Mission>? missions, Predicate<InfoMissionList.Mission> fits, string complaint)
    {
        var found = missions?.Find(fits);
        if (missions is not null && found is null)
            VaelLog.Error(complaint);
        return found;
    }
}
