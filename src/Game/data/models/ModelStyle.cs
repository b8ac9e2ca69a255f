/// <summary>The model that a name stands for in one style.</summary>
public class ModelStyle
{
    /// <summary>A definition, or a template that has none.</summary>
    [StandsIn("", "model"), RefersTo(typeof(InfoModel))] public string modelName = "";

    /// <summary>None while it is transparent.</summary>
    [StandsIn] public Color color;

    /// <summary>None at 0.</summary>
    [StandsIn] public float scale;

    /// <summary>Empty for the default.</summary>
    [StandsIn] public string style = "";

    public InfoModel? infoModel => InfoModel.GetIfHas(modelName);
}

/// <summary>The models that one name stands for.</summary>
public class ModelStyleSet
{
    private readonly Dictionary<string, ModelStyle> _byStyle = [];

    public void Add(ModelStyle item) => _byStyle[item.style] = item;

    public ModelStyle? Get(string style) => _byStyle.GetValueOrDefault(style) ?? _byStyle.GetValueOrDefault("");
}
