/// <summary>A category of incidents, and how long it rests after one of them.</summary>
public class InfoIncidentList
{
    public static List<InfoIncidentList> list = [];
    public static Dictionary<string, InfoIncidentList> dict = [];

    public int id;
    public string name = "", category = "";
    public int triggerCD;
    public List<string> incidentTypeList = [];

    /// <summary>
    /// Both collections are emptied first, so a load that fails or never reaches the callback
    /// leaves them empty, not filled from an earlier run.
    /// </summary>
    public static void Init()
    {
        (list, dict) = ([], []);
        Tables.LoadText<InfoIncidentList>("Data/Define", "IncidentList", "json", text =>
        {
            var all = new VaelLuaJson(text);
            var read = Enumerable.Range(0, all.ArrayLength).Select(i => From(all.Read(i)!)).ToList();
            // ToDictionary throws on a repeated name. It runs before either field is set, so they
            // are filled together or not at all.
            dict = read.ToDictionary(c => c.name);
            list = read;
        });
    }

    /// <summary>
    /// With "Content", "a|b" gives two entries and a missing randomParam gives one empty entry, not
    /// an empty list.
    /// </summary>
    private static InfoIncidentList From(VaelLuaJson json) => new()
    {
        id = json.ReadInt("id"),
        name = json.ReadStr("name") ?? "",
        category = json.ReadStr("category") ?? "",
        triggerCD = json.ReadInt("triggerCD"),
        incidentTypeList = json.ReadStr("randomMode") switch
        {
            "Content" => [.. (json.ReadStr("randomParam") ?? "").Split('|')],
            "Name" => [json.ReadStr("randomParam") ?? ""],
            _ => [],
        },
    };
}
