/// <summary>A type of ready-made unit and how far it has grown.</summary>
public class DataGenericUnit
{
    /// <summary>For scripts.</summary>
    public int fleetArrayCount;

    public DataGenericUnit() { }
    public DataGenericUnit(string name) : this(name, 1) { }
    public DataGenericUnit(JsonNode obj) => (name, level, star) = (obj.NeedText("name"), obj.NeedInt("level"), obj.NeedInt("star"));
    public DataGenericUnit(string name, int level) : this(name, level, 0) { }
    public DataGenericUnit(string name, int level, int star) => (this.name, this.level, this.star) = (name, level, star);

    public string name { get; set; } = "";
    public int star { get; set; }

    /// <summary>0 until the player has it.</summary>
    public int level { get; set; }

    public static int GetScore_(string name, int level, int star) =>
        (int)MathF.Ceiling(ConfigGenericUnit._.ScoreUnitBase * (0.1f * (level - 1) + 0.1f * star + 1));

    public virtual int GetScore() => GetScore_(name, level, star);

    public JsonNode ToJsonObject() => new() { ["name"] = name, ["level"] = level, ["star"] = star };
}
