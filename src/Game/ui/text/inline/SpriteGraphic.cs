/// <summary>Draws all pictures of one asset that a text shows.</summary>
public class SpriteGraphic : Graphic
{
    private readonly List<Vector2> _places = [];
    private readonly List<Vector2> _uvs = [];

    public SpriteAsset? spriteAsset { get; private set; }

    public bool inUse => spriteAsset != null;

    public int pictureCount => _places.Count / 4;

    public override void Awake() => isTarget = false;

    public void InitSpriteAsset(SpriteAsset? asset)
    {
        spriteAsset = asset;
        material = asset.Live()?.material;
        Clear();
    }

    public void NoUse() => InitSpriteAsset(null);

    internal void Clear()
    {
        _places.Clear();
        _uvs.Clear();
        MarkVertices();
    }

    internal void Add(TaggedText.SpriteTagInfo picture)
    {
        foreach (var corner in picture.Pos)
            _places.Add(Utility.TransformWorld2Point(transform, corner));
        _uvs.AddRange(picture.UVs);
        MarkVertices();
    }

    protected override void Draw(Batcher batch, in Matrix3x2 place)
    {
        if (_places.Count == 0)
            return;
        var ink = shownColor.Pack();
        var corners = batch.Add(_places.Count / 4, spriteAsset!.TexSource!, material);
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new Vertex(Vector2.Transform(_places[i], place), _uvs[i], default, ink);
    }
}
