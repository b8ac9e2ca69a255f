/// <summary>Shows a mesh at its object's place, with the main texture of its material.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? mesh { get; set; }

    public override void Draw(Batcher batch)
    {
        if (mesh is { } shape && !shape.isGone)
            shape.AddTo(batch, Texture.white, transform.localToWorld, sharedMaterial);
    }
}
