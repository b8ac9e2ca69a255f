using System.Xml.Serialization;

/// <summary>Something that the player can make in the forge: what goes in, what comes out, what else it changes.</summary>
[XmlRoot("Forge")]
public class InfoForgeFormula
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public string content = "", icon = "", itemPanelName = "", openCondition = "", verison = "", type = "", target = "";
    [XmlAttribute] public string showColumn = "Other";
    [XmlAttribute] public string createMode = "Common";
    [XmlAttribute] public bool enable = true;

    /// <summary>The server has changed the formula.</summary>
    [XmlAttribute] public bool fromServer;

    [XmlAttribute] public bool openAlways, hideWhenLimited;
    [XmlAttribute] public bool hideWhenOpenConditionFail = true;

    /// <summary>Seconds that the work takes.</summary>
    [XmlAttribute] public float createWaitTime = 1.25f;

    /// <summary>How many are made at once; -1 for one by one.</summary>
    [XmlAttribute] public int batch = -1;

    [XmlAttribute] public float sort, paramFloat;
    [XmlAttribute] public int number, paramInt;
    [XmlAttribute] public string? paramStr;

    [XmlElement("Controller")] public InfoControllerParam? infoController;
    [XmlElement("RandomReward")] public InfoControllerParam? infoRandomGen;
    [XmlElement("Reward")] public InfoReward[] rewards = [];
    [XmlElement("Consume")] public InfoConsume[] consumes = [];
    [XmlElement("VarSet")] public InfoVarSet[] varSet = [];
    [XmlElement("StateSet")] public InfoVarSet[] stateSet = [];
    [XmlElement("ScStateSet")] public InfoVarSet[] scStateSet = [];
    [XmlIgnore] public string forgeMainTypeName = "";

    /// <summary>Takes over what the server says of the formula; nothing at all means that it is not offered.</summary>
    /// <exception cref="FormatException">The rewards or the costs are missing. The formula stays as it was.</exception>
    public void LoadFromServer(JsonNode? data)
    {
        if (data is null || !VaelJSONObjectReader.ReadBool(data, "enable", true))
        {
            enable = false;
            return;
        }

        InfoReward[] newRewards = [.. ItemsOf(data, "rewards").Select(r => new InfoReward(r))];
        InfoConsume[] newConsumes = [.. ItemsOf(data, "consumes").Select(c => new InfoConsume(c))];
        (enable, fromServer, rewards, consumes) = (true, true, newRewards, newConsumes);

        data.Take("content", ref content);
        data.Take("showColumn", ref showColumn);
        data.Take("version", ref verison);
        data.Take("createMode", ref createMode);
        data.Take("prefab", ref itemPanelName);
        data.Take("sort", ref sort);
        data.Take("createWaitTime", ref createWaitTime);
        data.Take("recordController", ref infoController);
    }

    /// <summary>Null where the formula sets no variables.</summary>
    public PlayerVarValueSet?[]? GetVarSets(float mulDuration = 1, float mulIntAdd = 1) =>
        varSet.Length == 0 ? null : Array.ConvertAll(varSet, s => (PlayerVarValueSet?)s.ToVarSet(mulDuration, mulIntAdd));

    /// <summary>Null where the formula sets no states; null in it for a state that does not exist.</summary>
    public PlayerStateValueSet?[]? GetStateSets(float mulDuration = 1, float mulIntAdd = 1) => StateSets(stateSet, mulDuration, mulIntAdd);

    /// <inheritdoc cref="GetStateSets"/>
    public PlayerStateValueSet?[]? GetScStateSets(float mulDuration = 1, float mulIntAdd = 1) => StateSets(scStateSet, mulDuration, mulIntAdd);

    private static PlayerStateValueSet?[]? StateSets(InfoVarSet[] sets, float mulDuration, float mulIntAdd) =>
        sets.Length == 0 ? null : Array.ConvertAll(sets, s => s.ToStateSet(mulDuration, mulIntAdd));

    private static IReadOnlyList<JsonNode> ItemsOf(JsonNode data, string name) =>
        data[name]?.items ?? throw new FormatException($"a formula of the server has no \"{name}\"");
}

/// <summary>The formulas of one kind of forge.</summary>
[XmlRoot("ForgeList")]
public class InfoForgeFormulaList : List<InfoForgeFormula>
{
    [XmlAttribute] public string typeName = "";

    public int GetCount() => Count;
}
