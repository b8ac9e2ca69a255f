using System.Xml.Serialization;

/// <summary>
/// Pictures for lines of text, in one texture so that a text draws all of them at once. The file names drawings of the
/// game; the texture is made from them before the first text shows one.
/// </summary>
[XmlRoot("SpriteAsset")]
public class SpriteAsset : EngineObject
{
    /// <summary>Pixels of a picture on each side: sharp in the largest texts.</summary>
    private const int Cell = 96;

    /// <summary>By this number texts name the asset.</summary>
    [XmlAttribute] public int Id;

    /// <summary>Off: each picture goes through its frames.</summary>
    [XmlAttribute] public bool IsStatic = true;

    /// <summary>Frames a second.</summary>
    [XmlAttribute] public float Speed = 8;

    [XmlElement("Group")] public List<SpriteInforGroup> ListSpriteGroup = [];

    [XmlIgnore] public Texture? TexSource { get; private set; }

    /// <summary>How many frames lie side by side in the texture.</summary>
    public int CellAmount { get; private set; } = 1;

    /// <summary>Null draws plainly.</summary>
    [XmlIgnore] public Material? material { get; private set; }

    static SpriteAsset() => Resources.Register(typeof(SpriteAsset), new FileImporter(Read, ".xml"));

    private static SpriteAsset Read(Stream file)
    {
        var asset = XmlMapper.Read<SpriteAsset>(file, "SpriteAsset");
        asset.ListSpriteGroup.ForEach(g => g.asset = asset);
        if (!asset.IsStatic)
            asset.Animate();
        return asset;
    }

    private void Animate()
    {
        CellAmount = Math.Max(1, ListSpriteGroup.Select(g => g.ListSpriteInfor.Count).DefaultIfEmpty().Max());
        material = new Material("Hidden/VaelUI/InlineText");
        material.SetKeyword("EMOJI_ANIMATION", true);
        material.SetFloat("_CellAmount", CellAmount);
        material.SetFloat("_Speed", Speed);
    }

    /// <summary>Once, for it takes long.</summary>
    internal void MakeTexture()
    {
        if (TexSource != null)
            return;
        var sheet = new RenderTexture(CellAmount * Cell, ListSpriteGroup.Count * Cell, TextureOptions.Mipmaps) { name = name };
        var before = Drawing.active;
        Drawing.SetTarget(sheet);
        Drawing.Clear(Color.clear);

        var batch = new Batcher();
        batch.Look(new Matrix3x2(2 / sheet.size.X, 0, 0, 2 / sheet.size.Y, -1, -1), sheet.size);
        for (var row = 0; row < ListSpriteGroup.Count; row++)
        {
            var frames = ListSpriteGroup[row].ListSpriteInfor;
            for (var column = 0; column < CellAmount && frames.Count > 0; column++)
            {
                var frame = frames[column % frames.Count];
                var place = new Rect(column * Cell, row * Cell, Cell, Cell);
                if (column < frames.Count)
                    frame.Uv = Corners(place, sheet.size);
                var drawing = Resources.Load<Sprite>(frame.Name);
                if (drawing == null)
                    EngineLog.Error($"There is no drawing {frame.Name} for the picture {ListSpriteGroup[row].Tag} of texts");
                else
                    batch.AddStretched(drawing, Matrix3x2.Identity, place, new SpriteInk(Color.white));
            }
        }

        batch.Flush();
        Drawing.SetTarget(before);
        TexSource = sheet;
    }

    /// <summary>In the order of the corners of a letter; textures count from their upper edge.</summary>
    private static Vector2[] Corners(Rect place, Vector2 size)
    {
        var (low, high) = (place.min / size, place.max / size);
        return [new(low.X, 1 - low.Y), new(high.X, 1 - low.Y), new(high.X, 1 - high.Y), new(low.X, 1 - high.Y)];
    }
}

/// <summary>One picture of an asset under its name.</summary>
public class SpriteInforGroup
{
    [XmlAttribute] public string Tag = "";

    /// <summary>The height of its place in a text, in the units of text sizes.</summary>
    [XmlAttribute] public float Size = 28;

    /// <summary>The width, in heights.</summary>
    [XmlAttribute] public float Width = 1;

    [XmlIgnore] public SpriteAsset asset { get; internal set; } = null!;

    /// <summary>One for a picture that stands still.</summary>
    [XmlElement("Frame")] public List<SpriteInfor> ListSpriteInfor = [];
}

/// <summary>One frame of a picture.</summary>
public class SpriteInfor
{
    /// <summary>The drawing.</summary>
    [XmlAttribute] public string Name = "";

    /// <summary>Where it lies in the texture: lower left, lower right, upper right, upper left.</summary>
    [XmlIgnore] public Vector2[] Uv = new Vector2[4];
}
