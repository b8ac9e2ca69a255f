using System.Xml.Serialization;

/// <summary>
/// How a ship, a weapon, a shot or a thing in space looks.
/// Each is a file in one of the folders of Data/Info/Model, known by folder and name: "MainFrame/Halberd".
/// </summary>
[XmlRoot("Model")]
public class InfoModel
{
    private static readonly string[] _kinds = ["Bullet", "SimpleUnit", "MainFrame", "Weapon", "Skill", "BattleObject"];
    private static Dictionary<string, InfoModel> _models = [];

    /// <summary>The names of all models, in the order of loading.</summary>
    public static List<string> types = [];

    [XmlIgnore] public string name = "";
    [XmlElement("ModelBasic")] public InfoModelBasic infoBasic = new();
    [XmlElement("AnimList")] public InfoAnimList infoAnimList = [];
    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
    [XmlElement("UseCombinList")] public InfoUseCombinList infoUseCombinList = [];
    [XmlElement("ModelStyleList")] public InfoInModelStyleEffectList infoStyleEffectList = [];
    [XmlElement("Param")] public Param param = [];

    /// <summary>Its own effects, and those of the model whose effects it plays too.</summary>
    [XmlIgnore] public InfoEffectList allEffects => field ??= GatherEffects();

    public static bool Init()
    {
        _models = [];
        types = [];
        var isSound = true;
        foreach (var kind in _kinds)
            isSound &= Tables.LoadAll<InfoModel>("Data/Info/Model/" + kind, (file, model) => Add(kind, file, model));
        Tables.SetNames(typeof(InfoModel), types, "Data/Info/Model/");
        return isSound;
    }

    public static InfoModel? Get(string name) => Tables.Find(_models, name, "Get info fail: ");
    public static InfoModel? GetIfHas(string name) => _models.GetValueOrDefault(name);

    /// <summary>The template of a model: "MainFrame/Halberd" stands in Model/MainFrame.</summary>
    public static EngineObject? LoadModelType(string modelPath)
    {
        if (modelPath.Split('/') is [var folder, var template])
            return VaelResourceManager.instance.LoadAsset<SceneObject>("Model/" + folder, template);
        VaelLog.Error("model path is invalid:" + modelPath);
        return null;
    }

    private InfoEffectList GatherEffects()
    {
        // That one may do the same.
        List<InfoModel> models = [this];
        while (models[^1].infoBasic.effectsOf is not "" and var name && Get(name) is { } next && !models.Contains(next))
            models.Add(next);

        var all = new InfoEffectList();
        for (var i = models.Count - 1; i >= 0; i--)
            all.Merge(models[i].infoEffectList);
        return all;
    }

    private static void Add(string kind, string file, InfoModel model)
    {
        model.name = $"{kind}/{file}";
        types.Add(model.name);
        _models.Add(model.name, model);
    }
}

/// <summary>The template of a model, its size and its colour.</summary>
public class InfoModelBasic
{
    [XmlAttribute, IsNeeded, HasAsset(typeof(SceneObject), "Model")] public string prefab = "";

    /// <summary>0 for the size of the template.</summary>
    [XmlAttribute] public float scale;

    [XmlAttribute] public string color = "";

    /// <summary>Plays all effects of this one too, unless it has its own of the same name.</summary>
    [XmlAttribute, RefersTo(typeof(InfoModel), isOther = true)] public string effectsOf = "";

    private EngineObject? _template;

    /// <summary>Loaded when it is first needed.</summary>
    [XmlIgnore]
    public EngineObject? prefabType
    {
        get
        {
            if (_template == null)
                _template = InfoModel.LoadModelType(prefab);
            if (_template == null)
                EngineLog.Error("InfoModel.InfoModelBasic: model's prefab no found: " + prefab);
            return _template;
        }
    }
}

/// <summary>Effects that a model has only in one style.</summary>
[XmlRoot("StyleEffect")]
public class InfoInModelStyleEffect
{
    [XmlAttribute] public string name = "";
    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
}

[XmlRoot("ModelStyleList")]
public class InfoInModelStyleEffectList : VaelXmlDictionary_Item<InfoInModelStyleEffect>;
