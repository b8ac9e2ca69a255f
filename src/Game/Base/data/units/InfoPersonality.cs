/// <summary>How a ship behaves whose captain is of this kind.</summary>
public class InfoPersonality
{
    /// <summary>
    /// Keyed by the name of the kind. Init fills it through Add, and Get only reads it, so before
    /// Init each name is unknown.
    /// </summary>
    private static Dictionary<string, InfoPersonality> _personalities = [];

    public string personality = "";
    public string unitAI = "";

    /// <summary>Without one of <see cref="cardPlayerAI"/>, this casts the ship's skills.</summary>
    public string skillAI = "";

    public string cardPlayerAI = "";
    public string buffType = "";
    public bool hideCardPlayPanel;
    public bool noLimitCardPoint;
    /// <summary>
    /// Add overwrites this with what ReadInt gives and passes the same 4 as its default, so change
    /// both together.
    /// </summary>
    public int handCardsCount = 4;

    public static bool Init()
    {
        // A second Init starts from an empty table; otherwise Add would report each entry as a
        // duplicate and keep the old one.
        _personalities = [];
        return Tables.LoadText<InfoPersonality>("Data/Define", "Personality", "json", text =>
        {
            foreach (var json in JsonNode.Parse(text).items)
                Add(new VaelJSONObject(json));
            // Runs after the loop, when the table holds each name that was read.
            Tables.SetNames(typeof(InfoPersonality), _personalities.Keys);
        });
    }

    /// <summary>Null for an unknown one.</summary>
    public static InfoPersonality? Get(string personality) => _personalities.GetValueOrDefault(personality);

    private static void Add(VaelJSONObject json)
    {
        var read = new InfoPersonality
        {
            personality = json.ReadStr("name")!,
            unitAI = json.ReadStr("unitAI")!,
            skillAI = json.ReadStr("skillAI")!,
            cardPlayerAI = json.ReadStr("cardPlayerAI")!,
            buffType = json.ReadStr("buff")!,
            hideCardPlayPanel = json.ReadBool("cardPlayer-hideCardPlayPanel"),
            noLimitCardPoint = json.ReadBool("cardPlayer-noLimitCardPoint"),
            handCardsCount = json.ReadInt("cardPlayer-handCardsCount", 4),
        };
        // Of two entries with one name the first stays; the later one is logged and dropped, and
        // loading goes on.
        if (!_personalities.TryAdd(read.personality, read))
            VaelLog.Error("InfoPersonality: two are called " + read.personality);
    }
}
