/// <summary>Finds missions. The main list is there from the start, those of other types are read when first asked for.</summary>
public class InfoMission
{
    private const string Folder = "Data/Define";

    public static InfoMissionList defaultMissionList = new();
    public static Dictionary<string, InfoMissionList> customMissionList = [];

    public static int misssionLength => defaultMissionList.missions.Count;

    /// <summary>The last place in the main list, not the number of missions.</summary>
    public static int misssionCount => misssionLength - 1;

    public static bool Init() => Tables.Load<InfoMissionList>(Folder, "MissionDefine", list =>
    {
        list.Check("");
        defaultMissionList = list;
    }, nameof(InfoMission));

    public static InfoMissionList.Mission? Get(int id) =>
        ById(defaultMissionList.missions, id) ?? Tables.Missed<InfoMissionList.Mission>($"InfoMission.Get by id={id}.result is null.");

    public static InfoMissionList.Mission? Get(string name) =>
        ByName(defaultMissionList.missions, name) ?? Tables.Missed<InfoMissionList.Mission>($"InfoMission.Get by name={name}.result is null.");

    /// <param name="missionType">"Mission", or none at all, for the main list.</param>
    public static InfoMissionList.Mission? Get(string? missionType, int id)
    {
        if (missionType is null or "" or "Mission")
            return Get(id);
        return GetMissionList(missionType) is not { } missions ? null
            : ById(missions, id) ?? Tables.Missed<InfoMissionList.Mission>($"InfoMission({missionType}) Get:  find by id={id}. result is null.");
    }

    /// <inheritdoc cref="Get(string?, int)"/>
    public static InfoMissionList.Mission? Get(string? missionType, string name)
    {
        if (missionType is null or "" or "Mission")
            return Get(name);
        return GetMissionList(missionType) is not { } missions ? null
            : ByName(missions, name) ?? Tables.Missed<InfoMissionList.Mission>($"InfoMission({missionType}) Get:  find by name={name}. result is null.");
    }

    public static List<InfoMissionList.Mission>? GetMissionList(string missionType) =>
        (customMissionList.TryGetValue(missionType, out var known) ? known : Load(missionType))?.missions;

    private static InfoMissionList? Load(string missionType)
    {
        Tables.Load<InfoMissionList>(Folder, "MissionDefine_" + missionType, list =>
        {
            list.Check(missionType);
            customMissionList[missionType] = list;
        }, $"InfoMission({missionType})");
        return customMissionList.GetValueOrDefault(missionType);
    }

    private static InfoMissionList.Mission? ById(List<InfoMissionList.Mission> missions, int id) => Tables.First(missions, id, static (m, id) => m.id == id);

    private static InfoMissionList.Mission? ByName(List<InfoMissionList.Mission> missions, string name) =>
        Tables.First(missions, name, static (m, name) => m.name == name);
}
