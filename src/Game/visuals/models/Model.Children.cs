/// <summary>Models on a model, and the pictures that all of them are made of.</summary>
public sealed partial class Model
{
    public void AddChildModel(Model model)
    {
        if (model == this || model.Holds(this))
            VaelLog.Error($"The model {model.name} cannot be a part of {name}, which is a part of it.");
        else if (!childModels.Contains(model))
            childModels.Add(model);
    }

    private bool Holds(Model model) => childModels.Exists(child => child != null && (child == model || child.Holds(model)));

    public void RemoveChildModel(Model model) => childModels.Remove(model);

    /// <summary>Keeps only those of the template.</summary>
    public void ClearChildModel() => childModels.RemoveAll(m => !m.innerChildModel);

    public void EnableChildModel(bool enable, bool includeInnerChildModel)
    {
        foreach (var child in childModels)
            if (child != null && (includeInnerChildModel || !child.innerChildModel))
                child.EnableModelSub(enable, includeMain: true);
    }

    /// <param name="includeMain">The main picture and the form that can be hit, too.</param>
    public void EnableModelSub(bool enable, bool includeMain)
    {
        foreach (var part in modelSubs)
            if (part != null)
                part.isActive = enable;
        if (!includeMain)
            return;
        if (mainRenderer != null)
            mainRenderer.enabled = enable;
        if (mainCollider != null)
            mainCollider.enabled = enable;
    }

    /// <summary>Adds the renderers of the body and of all child models to a list.</summary>
    public List<Renderer> GetModelRenderer(List<Renderer>? list = null)
    {
        list ??= [];
        list.AddRange(modelRenderers);
        foreach (var child in childModels)
            child.Live()?.GetModelRenderer(list);
        return list;
    }

    public Renderer[] GetModelRendererArray() => [.. GetModelRenderer()];

    public List<SpriteRenderer> GetModelSpriteRenderer(List<SpriteRenderer>? list = null, bool includeChildModels = true)
    {
        list ??= [];
        list.AddRange(modelRenderers.OfType<SpriteRenderer>());
        if (includeChildModels)
            foreach (var child in childModels)
                child.Live()?.GetModelSpriteRenderer(list);
        return list;
    }

    public SpriteRenderer[] GetModelSpriteRendererArray() => [.. GetModelSpriteRenderer()];
}
