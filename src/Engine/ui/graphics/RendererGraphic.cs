/// <summary>Shows a thing of the world, such as a particle system, among the UI objects of a canvas.</summary>
public sealed class RendererGraphic : Graphic
{
    private Renderer? _renderer;

    public override void Awake()
    {
        isTarget = false;
        _renderer = Get<Renderer>();
        if (_renderer is null)
            return;
        _renderer.isOnCanvas = true;
        RenderQueue.Remove(_renderer);
    }

    // It moves by itself: drawn anew in each frame.
    public override void LateUpdate() => MarkVertices();

    protected override void Draw(Batcher batch, in Matrix3x2 place)
    {
        if (_renderer.Live() is { isActiveAndEnabled: true } shown)
            shown.Draw(batch);
    }
}
