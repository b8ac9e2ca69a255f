/// <summary>Where an effect lies among ships, and its second picture, from which its light spreads.</summary>
public abstract partial class Effect
{
    /// <summary>As the template has them: an effect may be used on one ship after the other.</summary>
    private (Renderer renderer, int order)[]? _drawnOrders;

    /// <summary>Puts the effect among the pictures of a model. Halos stay where they are.</summary>
    public Effect SortOrder(Model? model, int effectOrderOffset)
    {
        if (model == null)
            return this;
        _drawnOrders ??= [.. GetAllBelow<Renderer>(inactive: true).Where(r => r.sortingLayer != Const.SortingLayerId_Halo).Select(r => (r, r.order))];
        foreach (var (renderer, order) in _drawnOrders)
        {
            renderer.sortingLayer = model.sortingLayerID;
            renderer.order = order + model.sortingOrderOffset + effectOrderOffset;
        }

        return this;
    }

    /// <summary>Sorts what surrounds a ship, such as its shield, by the picture of its hull.</summary>
    public static void SetOrder(EngineComponent? mainFrame, SceneObject goWithRenderer, int orderBase)
    {
        if (mainFrame == null || mainFrame.GetBelow<Renderer>(inactive: true) is not { } hull
            || goWithRenderer.GetBelow<Renderer>(inactive: true) is not { } target)
            return;
        target.sortingLayer = hull.sortingLayer;
        target.order += orderBase + hull.order;
    }

    public void RenderPostprocess(CommandBuffer cmd)
    {
        if (!sceneObject.isActiveInScene)
            return;
        foreach (var renderer in _renderers ??= [.. GetAllBelow<Renderer>(inactive: true).Where(Shines)])
            if (renderer != null && renderer.enabled)
                cmd.Draw(renderer);
    }

    /// <summary>Smoke and debris are lit by an explosion, but give no light of their own.</summary>
    private static bool Shines(Renderer renderer)
    {
        var particles = renderer as ParticleSystem;
        return particles == null || particles.sprite == null || Array.Exists(particles.sprite.layers, l => l.isLight);
    }
}
