/// <summary>All drawings of the game by name, as the content build packed them.</summary>
public static class Sprites
{
    private static readonly Dictionary<string, Sprite> _all = [];
    private static GraphicsDevice? _device;
    private static Texture[] _pages = [];

    /// <summary>A drawing such as "hulls/halberd", or one layer of it as "hulls/halberd#glow"; null when there is none.</summary>
    public static Sprite? Find(string name)
    {
        if (_device != GraphicsDevice.current)
            Load(ContentFolder.PathOf("pictures.txt"));
        if (_all.TryGetValue(name, out var found))
        {
            foreach (var drawn in found.layers)
                drawn.texture.Prepare();
            return found;
        }

        if (name.Split('#') is not [var whole, var layer] || Find(whole)?.Layer(layer) is not { } part)
            return null;
        return _all[name] = part;
    }

    /// <summary>The names of all drawings.</summary>
    public static IEnumerable<string> names => _all.Keys;

    /// <summary>Follows a change of <see cref="Texture.isThrifty"/> or of the window's size, one page after the other while the game goes on.</summary>
    public static void Renew()
    {
        foreach (var page in _pages)
            page.Renew();
    }

    /// <summary>Reads the description of the atlases. Their pages are unpacked while the game goes on, late ones when they are asked for.</summary>
    public static void Load(string path)
    {
        _device = GraphicsDevice.current;
        _all.Clear();
        if (!File.Exists(path))
        {
            EngineLog.Error($"There are no pictures: {Path.GetFileName(path)} is missing. Building the solution makes it.");
            return;
        }

        var lines = File.ReadAllLines(path);
        _pages =
        [
            .. lines.Where(line => line.StartsWith("page ")).Select(line => line[5..].Trim().Split(' '))
                .Select(words => Texture.FromPngFile(Path.Combine(Path.GetDirectoryName(path)!, words[0]), TextureOptions.Mipmaps, words.Contains("late"))),
        ];
        var reader = new SpriteReader(_pages);
        for (var i = 0; i < lines.Length; i++)
            try
            {
                reader.Read(lines[i]);
            }
            catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
            {
                EngineLog.Error($"{Path.GetFileName(path)}({i + 1}): \"{lines[i]}\" says nothing about a picture: {e.Message}");
                reader.Drop();
            }

        foreach (var sprite in reader.Finish())
            _all[sprite.name] = sprite;
    }
}

/// <summary>Reads the description of atlases, one fact on a line.</summary>
internal sealed class SpriteReader(Texture[] pages)
{
    private readonly List<Sprite> _done = [];
    private readonly List<SpriteLayer> _layers = [];
    private readonly List<SpritePlace> _places = [];
    private readonly List<Vector2[]> _solids = [];
    private readonly List<(string name, LayerInk ink, int page, Rect pixels, Vector2 corner)> _found = [];
    private string _name = "";
    private float _scale = 1;
    private Rect _box;
    private Vector4 _border;

    public void Read(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0)
            return;
        float Number(int i) => TextForm.ReadFloats(words[i], 1, 1) is [var number] ? number : throw new FormatException($"\"{words[i]}\" is no number");

        switch (words[0])
        {
            case "picture":
                End();
                _name = words[1];
                _scale = Number(2);
                break;
            case "layer":
                var ink = (words[2].Contains("tint") ? LayerInk.Tint : 0) | (words[2].Contains("add") ? LayerInk.Light : 0);
                if ((int)Number(3) is var page && (page < 0 || page >= pages.Length))
                    throw new FormatException($"there is no page {page}");
                _found.Add((words[1], ink, page, new Rect(Number(4), Number(5), Number(6), Number(7)), new Vector2(Number(8), Number(9))));
                break;
            case "box":
                _box = new Rect(Number(1), Number(2) - Number(4), Number(3), Number(4));
                break;
            case "slice":
                _border = new Vector4(Number(1), Number(2), Number(3), Number(4));
                break;
            case "place":
                _places.Add(new SpritePlace(words[1], new Vector2(Number(2), Number(3)), Number(4), Number(5)));
                break;
            case "solid":
                _solids.Add([.. Enumerable.Range(0, words.Length / 2).Select(i => new Vector2(Number(i * 2 + 1), Number(i * 2 + 2)))]);
                break;
        }
    }

    /// <summary>Forgets the picture that is being read, and passes over what follows of it.</summary>
    public void Drop()
    {
        _name = "";
        Clear();
    }

    public List<Sprite> Finish()
    {
        End();
        return _done;
    }

    private void End()
    {
        if (_name == "")
        {
            // What is left of a dropped one.
            Clear();
            return;
        }

        foreach (var (name, ink, page, pixels, corner) in _found)
        {
            var size = pixels.size / _scale;
            pages[page].fineness = pages[page].fineness == 0 ? _scale : Math.Min(pages[page].fineness, _scale);
            _layers.Add(new SpriteLayer(name, ink, pages[page], pixels, new Rect(corner - new Vector2(0, size.Y), size), _box));
        }

        _done.Add(new Sprite
        {
            name = _name, box = _box, border = _border, layers = [.. _layers], places = [.. _places], solids = [.. _solids],
        });
        Clear();
    }

    private void Clear()
    {
        _found.Clear();
        _layers.Clear();
        _places.Clear();
        _solids.Clear();
        _border = default;
    }
}
