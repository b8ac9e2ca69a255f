/// <summary>Textures by name that belong to no atlas: "White", the clouds "Noise1", "Noise2" ... and files in Textures.</summary>
public static class Textures
{
    private static readonly Dictionary<string, Texture?> _known = [];
    private static GraphicsDevice? _device;

    /// <summary>Null when there is none of this name.</summary>
    public static Texture? Find(string name)
    {
        if (_device != GraphicsDevice.current)
            _known.Clear();
        _device = GraphicsDevice.current;
        if (name == "White")
            return Texture.white;
        if (!_known.TryGetValue(name, out var found))
            _known[name] = found = Make(name);
        return found;
    }

    private static Texture? Make(string name)
    {
        if (name.StartsWith("Noise") && int.TryParse(name.AsSpan(5), out var seed))
            return MakeNoise(name, seed);
        var file = ContentFolder.PathOf($"Textures/{name}.png");
        return !name.Contains("..") && File.Exists(file) ? Texture.FromPngFile(file, TextureOptions.Repeat) : null;
    }

    /// <summary>Clouds with values spread evenly from 0 to 1, which can be repeated without a seam.</summary>
    private static Texture MakeNoise(string name, int seed)
    {
        const int size = 128;
        var state = (uint)seed * 2654435769 + 1;
        var sum = new float[size * size];
        for (var (cells, strength) = (8, 1f); cells <= 64; (cells, strength) = (cells * 2, strength / 2))
        {
            var corners = new float[cells * cells];
            foreach (ref var corner in corners.AsSpan())
            {
                // An own row of numbers: the clouds are the same in each game, whatever was drawn by chance before.
                state = state * 1664525 + 1013904223;
                corner = (state >> 8) / (float)(1 << 24) * strength;
            }

            for (var i = 0; i < sum.Length; i++)
                sum[i] += Smooth(corners, cells, i % size * (float)cells / size, i / size * (float)cells / size);
        }

        // By rank: every value is as frequent as any other, so that a fade from 0 to 1 eats up a hull at an even pace.
        var order = Enumerable.Range(0, sum.Length).OrderBy(i => sum[i]).ToArray();
        var pixels = new byte[sum.Length * 4];
        for (var rank = 0; rank < order.Length; rank++)
        {
            var value = (byte)(rank * 256L / order.Length);
            var other = order[rank] + size / 2 * (size + 1);
            pixels[order[rank] * 4] = value;
            pixels[other % sum.Length * 4 + 1] = value;
            pixels[order[rank] * 4 + 3] = 255;
        }

        var made = new Texture(size, size, TextureOptions.Repeat) { name = name };
        made.Fill(0, 0, size, size, pixels);
        return made;
    }

    private static float Smooth(float[] corners, int cells, float x, float y)
    {
        var (left, top) = ((int)x, (int)y);
        var (a, b) = (Ease(x - left), Ease(y - top));
        float At(int column, int row) => corners[row % cells * cells + column % cells];
        return float.Lerp(float.Lerp(At(left, top), At(left + 1, top), a), float.Lerp(At(left, top + 1), At(left + 1, top + 1), a), b);

        static float Ease(float share) => share * share * (3 - 2 * share);
    }
}
