/// <summary>A shape of coloured triangles. Texture coordinates count from the lower left, as its places do.</summary>
public sealed class Mesh : EngineObject
{
    private uint[] _packed = [];

    public Vector2[] vertices { get; set; } = [];

    /// <summary>Empty: all lie at (0, 0).</summary>
    public Vector2[] uv { get; set; } = [];

    /// <summary>Three vertex numbers for each triangle.</summary>
    public int[] triangles { get; set; } = [];

    /// <summary>One for each vertex, or none for white. Assign the same array again after changing it.</summary>
    public Color[] colors
    {
        get;
        set
        {
            field = value;
            if (_packed.Length != value.Length)
                _packed = new uint[value.Length];
            for (var i = 0; i < value.Length; i++)
                _packed[i] = value[i].Pack();
        }
    } = [];

    /// <summary>A rectangle of this size around the origin.</summary>
    public static Mesh Quad(Vector2 size) => new()
    {
        vertices = [-size / 2, new Vector2(size.X, -size.Y) / 2, size / 2, new Vector2(-size.X, size.Y) / 2],
        uv = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY],
        triangles = [0, 1, 2, 0, 2, 3],
    };

    internal void AddTo(Batcher batch, Texture texture, in Matrix3x2 place, Material? material)
    {
        // A triangle is a quad with two corners in one place.
        var corners = batch.Add(triangles.Length / 3, texture, material);
        for (int i = 0, at = 0; i + 2 < triangles.Length; i += 3, at += 4)
        {
            corners[at] = Corner(triangles[i], place);
            corners[at + 1] = Corner(triangles[i + 1], place);
            corners[at + 2] = corners[at + 3] = Corner(triangles[i + 2], place);
        }
    }

    private Vertex Corner(int index, in Matrix3x2 place)
    {
        var spot = index < uv.Length ? uv[index] : Vector2.Zero;
        var color = index < _packed.Length ? _packed[index] : uint.MaxValue;
        return new Vertex(Vector2.Transform(vertices[index], place), new Vector2(spot.X, 1 - spot.Y), spot, color);
    }
}
