/// <summary>A component that can be seen. Cameras draw by sorting layer, then order, then depth, nearest last.</summary>
public abstract class Renderer : EngineComponent
{
    [Kept] private Material? _material;

    internal int slot = -1;

    /// <summary>Drawn by a canvas in its own order, not by cameras.</summary>
    internal bool isOnCanvas;

    public int sortingLayer { get; set; }

    public string sortingLayerName
    {
        get => SortingLayers.Name(sortingLayer);
        set => sortingLayer = SortingLayers.Id(value);
    }

    public int order { get; set; }

    /// <summary>Null draws plainly. Whatever is written to a shared material shows on all who have it.</summary>
    public Material? sharedMaterial
    {
        get => _material.Live();
        set => _material = value;
    }

    /// <summary>
    /// This renderer's own material: a private copy from the first read on, so that fading one ship fades no other.
    /// An assigned material is taken as it is.
    /// </summary>
    public Material material
    {
        get
        {
            if (_material.Live() is { } known && (known.owner == null ? !known.isAsset : known.owner == this))
                return known;
            return _material = new Material(sharedMaterial ?? new Material(Shader.sprite)) { owner = this };
        }
        set => _material = value;
    }

    /// <summary>The private copy, if there is one.</summary>
    internal Material? ownMaterial => _material.Live() is { } known && known.owner == this ? known : null;

    /// <summary>Adds the quads of this thing in world units.</summary>
    public abstract void Draw(Batcher batch);

    /// <summary>Layer, order and depth in one number; smaller is drawn first.</summary>
    internal ulong sortKey
    {
        get
        {
            // The bits of a float sort like the number once the sign is turned; nearer things have the smaller depth.
            var depth = BitConverter.SingleToUInt32Bits(transform.position.Z);
            depth = (depth & 0x80000000) != 0 ? depth : ~depth & 0x7fffffff;
            return (ulong)SortingLayers.Rank(sortingLayer) << 56 | (ulong)((uint)order ^ 0x80000000) << 24 | depth >> 8;
        }
    }

    public override void OnEnable()
    {
        if (!isOnCanvas)
            RenderQueue.Add(this);
    }

    public override void OnDisable() => RenderQueue.Remove(this);
}
