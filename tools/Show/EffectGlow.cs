/// <summary>Lets only shots, beams and explosions shine, so that bright paint stays paint.</summary>
public sealed class EffectGlow : EngineComponent, IImageFilter
{
    private readonly CommandBuffer _draws = new() { name = "Glow" };
    private readonly BloomSettings _settings = new() { threshold = 0.15f, intensity = 0.35f, steps = 6 };

    /// <summary>
    /// Draws the chosen renderers alone into a borrowed picture and adds its bloom to the finished
    /// frame; ships never enter that picture.
    /// </summary>
    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        var lights = RenderTexture.Borrow(source.width, source.height);
        _draws.Clear();
        _draws.SetTarget(lights);
        _draws.ClearTarget(Color.clear);
        // Gathered anew each frame, since shots come and go.
        foreach (var root in Scenes.current.rootObjects)
            foreach (var renderer in root.GetAllBelow<Renderer>())
                if (renderer.sortingLayerName is "Effect" or "Flyer" || renderer.name == "effects/flame")
                    _draws.Draw(renderer);
        _draws.Run();

        // The plain picture must be there first, because the bloom is added onto it.
        Drawing.Copy(source, destination);
        Bloom.Add(lights, destination, _settings);
        RenderTexture.GiveBack(lights);
    }
}
