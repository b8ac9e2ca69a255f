using System.Xml.Serialization;

/// <summary>Something that the player can make in the forge: what goes in, what comes out, what else it changes.</summary>
[XmlRoot("Forge")]
public class InfoForgeFormula : InfoOffer
{
    [XmlAttribute, IsName, HasText("Reinforce", when = nameof(isOfStores)), HasAsset(typeof(Sprite), "GUI/ForgeIcon", when = nameof(isIconOfStores))]
    public string name = "";

    /// <summary>In place of the one that is called like the formula.</summary>
    [XmlAttribute, HasAsset(typeof(Sprite), "GUI/ForgeIcon", when = nameof(isOfStores))] public string icon = "";

    [XmlAttribute, RefersTo(typeof(InfoPartSet), when = nameof(isOfSet)), IsNeeded(when = nameof(isOfSet))] public string type = "";
    [XmlAttribute] public string createMode = "Common";

    /// <summary>It needs no mission.</summary>
    [XmlAttribute] public bool openAlways;

    [XmlAttribute] public bool hideWhenLimited;

    /// <summary>Seconds that the yard works at a part. Supplies are there at once.</summary>
    [XmlAttribute] public float createWaitTime = 1.25f;

    /// <summary>How many are made at once; -1 for one by one.</summary>
    [XmlAttribute, HasNoEffect("the workshop makes one at a time")] public int batch = -1;

    [XmlElement("Controller")] public InfoControllerParam? infoController;
    [XmlElement("RandomReward")] public InfoControllerParam? infoRandomGen;
    [XmlElement("Reward")] public InfoReward[] rewards = [];
    [XmlElement("Consume")] public InfoConsume[] consumes = [];
    [XmlElement("VarSet")] public InfoVarSet[] varSet = [];
    [XmlElement("StateSet")] public InfoVarSet[] stateSet = [];
    [XmlElement("ScStateSet")] public InfoVarSet[] scStateSet = [];
    [XmlIgnore] public string forgeMainTypeName = "";

    /// <summary>The mission that has to be won before; empty for none.</summary>
    public string waitsFor => openAlways ? "" : openCondition;

    public bool isOfStores => forgeMainTypeName == "Stores";
    public bool isIconOfStores => isOfStores && icon == "";

    /// <summary>The type is that of a set of parts.</summary>
    public bool isOfSet => forgeMainTypeName == "Build";

    /// <summary>Variables of a formula that end when this one begins: of one type only the last one works, and of one help only one strength.</summary>
    public string[] Ends(InfoForgeFormula other) => type != "" && other.type == type && other.name != name
        ? Array.ConvertAll(other.varSet, set => set.name)
        : [.. Strengths().Intersect(other.Strengths())];

    /// <summary>Null where the formula sets no variables.</summary>
    public PlayerVarValueSet?[]? GetVarSets(float mulDuration = 1, float mulIntAdd = 1) =>
        varSet is not { Length: > 0 } ? null : Array.ConvertAll(varSet, s => (PlayerVarValueSet?)s.ToVarSet(mulDuration, mulIntAdd));

    /// <summary>Null where the formula sets no states; null in it for a state that does not exist.</summary>
    public PlayerStateValueSet?[]? GetStateSets(float mulDuration = 1, float mulIntAdd = 1) => StateSets(stateSet, mulDuration, mulIntAdd);

    /// <inheritdoc cref="GetStateSets"/>
    public PlayerStateValueSet?[]? GetScStateSets(float mulDuration = 1, float mulIntAdd = 1) => StateSets(scStateSet, mulDuration, mulIntAdd);

    protected override void Change(JsonNode data)
    {
        InfoReward[] newRewards = [.. ItemsOf(data, "rewards").Select(r => new InfoReward(r))];
        InfoConsume[] newConsumes = [.. ItemsOf(data, "consumes").Select(c => new InfoConsume(c))];
        rewards = newRewards;
        consumes = newConsumes;
        data.Take("createMode", ref createMode);
        data.Take("createWaitTime", ref createWaitTime);
        data.Take("recordController", ref infoController);
    }

    /// <summary>Variables that it sets to a number of its own.</summary>
    private IEnumerable<string> Strengths() => varSet.Where(set => set.valueInt != InfoVarSet.InvalidValue).Select(set => set.name);

    private static PlayerStateValueSet?[]? StateSets(InfoVarSet[] sets, float mulDuration, float mulIntAdd) =>
        sets is not { Length: > 0 } ? null : Array.ConvertAll(sets, s => s.ToStateSet(mulDuration, mulIntAdd));

    private static IReadOnlyList<JsonNode> ItemsOf(JsonNode data, string name) =>
        data[name]?.items ?? throw new FormatException($"a formula of the server has no \"{name}\"");
}

/// <summary>The formulas of one kind of forge.</summary>
[XmlRoot("ForgeList")]
public class InfoForgeFormulaList : List<InfoForgeFormula>
{
    /// <summary>Each has a file.</summary>
    public static readonly string[] kinds = ["Stores", "Build", "Traits"];

    [XmlAttribute] public string typeName = "";

    public int GetCount() => Count;

    /// <summary>What can be made there. Nobody keeps it: the page and the server read it when they need it.</summary>
    public static bool Init(string kind, Action<InfoForgeFormulaList> use) => Tables.Load<InfoForgeFormulaList>("Data/Define/Forge", kind, list =>
    {
        list.ForEach(formula => formula.forgeMainTypeName = kind);
        use(list);
    });
}
