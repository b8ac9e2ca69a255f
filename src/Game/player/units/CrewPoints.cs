/// <summary>
/// What the crew of a ship has learned beside its captains: a point for each five levels of the ship, for what the player likes.
/// The state of this name holds them, as {"3": "0,1,0,0,1,0"}: by the numbers of the ships, in the order of the captains' own points.
/// </summary>
public static class CrewPoints
{
    public const string State = "CrewPoints";
    public const int Kinds = 6;

    /// <summary>One does as much as so many of a captain: there are few of them.</summary>
    public const int Worth = 3;

    private const int LevelsForPoint = 5;

    public static int CountAll(DataCustomUnit ship) => ship.GetLevel() / LevelsForPoint;

    /// <summary>Of the player's own ships.</summary>
    public static int CountLeft(DataCustomUnit ship) => CountAll(ship) - Get(ZTWorldData.scStates, ship).Sum();

    public static int[] Get(PlayerStates? states, DataCustomUnit ship) => Read(states?.GetStr(State, false) ?? "").GetValueOrDefault(ship.id, new int[Kinds]);

    /// <exception cref="FormatException">Not what <see cref="Write"/> gives.</exception>
    public static Dictionary<int, int[]> Read(string text)
    {
        var all = new Dictionary<int, int[]>();
        if (text == "")
            return all;
        var json = JsonNode.Parse(text);
        foreach (var ship in json.names)
            all[TextValue.Int(ship)] = json[ship]!.asString?.Split(',') is { Length: Kinds } points ? Array.ConvertAll(points, TextValue.Int)
                : throw new FormatException($"{ship} has no points");
        return all;
    }

    public static string Write(Dictionary<int, int[]> all)
    {
        var json = new JsonNode();
        foreach (var (ship, points) in all)
            json[$"{ship}"] = string.Join(',', points);
        return $"{json}";
    }
}
