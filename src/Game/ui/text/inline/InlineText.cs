using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// A text that shows "[#Money]" as the picture of that name, "[0#Money]" as the picture "Money" of asset 0, and
/// "[H#Shop#open_shop#ff0000ff]" as a link with a name and a colour.
/// </summary>
public partial class InlineText : TaggedText
{
    private readonly List<SpriteGraphic> _graphics = [];

    /// <summary>Of links that name none.</summary>
    public Color defaultHyperColor = VaelColor.HexStrToColor("A8FAFDFF");

    /// <summary>A link was touched: its name, and all about it.</summary>
    public event Action<string, HrefInfo, PointerEvent>? OnHrefClick;

    public void RemoveAllListeners() => OnHrefClick = null;

    private protected override Regex tags => Tag();

    public void SetInlineTextDirty()
    {
        MarkVertices();
        MarkLayout();
    }

    /// <summary>Takes all pictures away until another text is set.</summary>
    public void ClearSpriteGraphic()
    {
        foreach (var graphic in _graphics)
            graphic.sceneObject.Destroy();
        _graphics.Clear();
    }

    private protected override bool Read(Match tag, StringBuilder output)
    {
        var (kind, name) = (tag.Groups[1].Value, tag.Groups[2].Value);
        if (kind == "H")
            return AddLink(1, name, tag.Groups[3].Value.Replace("#", ""), VaelColor.HexStrToColor(tag.Groups[4].Value, defaultHyperColor), output);
        if (kind != "")
            return AddPicture(InlineManager.instance?.GetSpriteInforGroup(int.Parse(kind), name), output);
        if (!ConfigInlineIcon.GetTag(name, out var asset, out var found))
            found = name;
        return AddPicture(InlineManager.instance?.GetSpriteInforGroup(Math.Max(0, asset), found), output);
    }

    private protected override void OnLink(HrefInfo link, PointerEvent eventData) => OnHrefClick?.Invoke(link.Name, link, eventData);

    /// <summary>Has one child for each asset that the text uses.</summary>
    private protected override void OnConverted()
    {
        var assets = pictures.Select(p => p.asset).Distinct().ToList();
        if (assets.Count == 0 && _graphics.Count == 0 && transform.childCount == 0)
            return;

        // A copy of a text brings the children of the original along.
        _graphics.Clear();
        foreach (var child in transform.GetChildren().ToArray())
            if (child.Get<SpriteGraphic>() is { } graphic)
            {
                if (_graphics.Count < assets.Count)
                    _graphics.Add(graphic);
                else
                    child.sceneObject.DestroyImmediate();
            }

        while (_graphics.Count < assets.Count)
        {
            var added = new SceneObject(nameof(SpriteGraphic), transform);
            added.rect!.Fill();
            _graphics.Add(added.Add<SpriteGraphic>());
        }

        for (var i = 0; i < assets.Count; i++)
            _graphics[i].InitSpriteAsset(assets[i]);
    }

    private protected override void OnPlaced()
    {
        foreach (var graphic in _graphics)
        {
            graphic.Clear();
            foreach (var picture in pictures)
                if (picture.isPlaced && picture.asset == graphic.spriteAsset)
                    graphic.Add(picture);
        }
    }

    // A tag has no bracket inside, so each letter is looked at once.
    [GeneratedRegex(@"\[(H|[0-9])?#([^#\[\]]+)(#[^#\[\]]+#?)?(#[^\[\]]+)?\]")]
    private static partial Regex Tag();
}
