/// <summary>Ways to make a model: by name, by a reference, or by a name that stands for another model in each style.</summary>
public sealed partial class Model
{
    /// <param name="modelName">A definition, or a template that has none: "MainFrame/Halberd".</param>
    /// <param name="color">Transparent for that of the definition, or else of the side.</param>
    /// <param name="scale">On top of that of the definition; 0 for none.</param>
    public static Model? CreateModel(string modelName, int faction, string style, Color color, float scale, int sortingLayerId,
        int sortingOrderOffset, InfoEffectList? effectList)
    {
        var info = InfoModel.GetIfHas(modelName);
        return Copy(info, modelName, "Model.CreateModel: protoType is null: modelName=" + modelName).Live()?.Made(
            info, faction, style, FirstSeen(color, info), Product(info?.infoBasic.scale, scale), sortingLayerId, sortingOrderOffset, effectList);
    }

    public static Model? CreateModel(InfoModelRef modelRef, int faction, string style, float scale, int sortingLayerId,
        int sortingOrderOffset, InfoEffectList? effectList)
    {
        var info = InfoModel.GetIfHas(modelRef.name);
        return Copy(info, modelRef.name, "Model.CreateModel: protoType is null: modelRef.name=" + modelRef.name).Live()?.Made(
            info, faction, modelRef.style != "" ? modelRef.style : style, FirstSeen(VaelColor.HexStrToColor(modelRef.color), info),
            Product(info?.infoBasic.scale, modelRef.scale, scale), sortingLayerId, sortingOrderOffset, effectList);
    }

    public static Model? CreateStyleModel(InfoModelStyleRef modelStyleRef, int faction, string style, float scale,
        int sortingLayerId, int sortingOrderOffset, InfoEffectList? effectList)
    {
        var color = VaelColor.HexStrToColor(modelStyleRef.color);
        if (FindLook(modelStyleRef.name, faction, style) is not { } look)
            return CreateModel(modelStyleRef.name, faction, style, color, modelStyleRef.scale, sortingLayerId, sortingOrderOffset, effectList);
        return Copy(look.infoModel, look.modelName, "Model.CreateStyleModel: protoType is null: modelStyleRef.name=" + modelStyleRef.name).Live()?.Made(
            look, faction, style, color, Product(modelStyleRef.scale > 0 ? modelStyleRef.scale : look.scale, scale),
            sortingLayerId, sortingOrderOffset, effectList);
    }

    public static Model? CreateStyleModel(string modelStyleName, int faction, string style, Color color, float scale,
        int sortingLayerId, int sortingOrderOffset, InfoEffectList? effectList)
    {
        if (FindLook(modelStyleName, faction, style) is not { } look)
            return CreateModel(modelStyleName, faction, style, color, scale, sortingLayerId, sortingOrderOffset, effectList);
        return Copy(look.infoModel, look.modelName, "Mode.CreateStyleModel: protoType is null: modelStyleName=" + modelStyleName).Live()?.Made(
            look, faction, style, color, Product(look.scale, scale), sortingLayerId, sortingOrderOffset, effectList);
    }

    private static ModelStyle? FindLook(string name, int faction, string style) =>
        DefineModelStyle.Has(name) ? DefineModelStyle.Get(style, name) ?? DefineModelStyle.Get(InfoFaction.GetDefaultStyle(faction), name) : null;

    private static Model? Copy(InfoModel? info, string name, string problem)
    {
        if ((info is null ? InfoModel.LoadModelType(name) : info.infoBasic.prefabType) is SceneObject template)
            return template.Copy().Need<Model>();
        VaelLog.Error(problem);
        return null;
    }

    private Model Made(ModelStyle look, int faction, string style, Color color, float scale, int sortingLayerId,
        int sortingOrderOffset, InfoEffectList? effectList) =>
        Made(look.infoModel, faction, look.style != "" ? look.style : style, FirstSeen(color.a > 0 ? color : look.color, look.infoModel),
            Product(scale, look.infoModel?.infoBasic.scale), sortingLayerId, sortingOrderOffset, effectList);

    private Model Made(InfoModel? info, int faction, string style, Color color, float scale, int sortingLayerId,
        int sortingOrderOffset, InfoEffectList? effectList)
    {
        New(info, faction, style, color, scale, sortingLayerId, sortingOrderOffset, effectList);
        return this;
    }

    private static Color FirstSeen(Color color, InfoModel? info) => color.a > 0 ? color : VaelColor.HexStrToColor(info?.infoBasic.color);

    /// <summary>Whoever gives no scale gives 0.</summary>
    private static float Product(params ReadOnlySpan<float?> scales)
    {
        var product = 1f;
        foreach (var scale in scales)
            if (scale > 0)
                product *= scale.Value;
        return product;
    }
}
