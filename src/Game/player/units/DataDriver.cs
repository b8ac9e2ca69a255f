/// <summary>A pilot, who makes his type of unit better.</summary>
public class DataDriver
{
    // A star counts as so many levels.
    private const int LevelsOfAStar = 5;

    /// <summary>0 for one who belongs to no unit.</summary>
    public int id;

    public DataDriver() { }

    public DataDriver(JsonNode data)
    {
        id = data.NeedInt("id");
        name = data.NeedText("n");
        quality = data.NeedInt("q");
        level = data.NeedInt("l");
        star = data.NeedInt("s");
    }

    public string name { get; set; } = "";
    public int quality { get; set; }
    public int level { get; set; }
    public int star { get; set; }

    public InfoDriver info => InfoDriver.Get(name);
    public float value => (info.valueBase + info.valueLevelAdd * steps) * factor;
    public float value2 => (info.valueBase2 + info.valueLevelAdd2 * steps) * factor;
    public int valueInt => (int)value;
    public float scoreAddPercent => (ConfigGenericUnit._.ScoreDriverAddPercent + ConfigGenericUnit._.ScoreDriverLevelAddPercent * steps) * factor;

    public string desc => CharTypeValueHelper.GetText(info.charType, value)
        + (info.charType2 > 0 ? "\n" + CharTypeValueHelper.GetText(info.charType2, value2) : "");

    private int steps => level + LevelsOfAStar * star - 1;

    // One who is better than this game knows counts as the best.
    private float factor => ConfigDriver._.ValueFactor[Math.Clamp(quality, 0, ConfigDriver._.ValueFactor.Length - 1)];

    public JsonNode ToJsonObject() => new() { ["id"] = id, ["n"] = name, ["q"] = quality, ["l"] = level, ["s"] = star };

    public JsonNode ToJsonObject(int unitId) => new() { ["unitId"] = unitId, ["id"] = id, ["n"] = name, ["q"] = quality, ["l"] = level, ["s"] = star };

    public JsonNode ToJsonObject_IdOnly() => new() { ["id"] = id };

    public bool CheckData(JsonNode data) =>
        name == data["n"]?.asString && quality == data["q"]?.asInt && level == data["l"]?.asInt && star == data["s"]?.asInt;
}
