using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// A text whose pictures are drawn together with those of all others by the <see cref="InlineManager0"/> of the scene.
/// "[12#Money]" is a picture of asset 12, "[-7#Help]" the underlined link number 7.
/// </summary>
public partial class InlineText0 : TaggedText
{
    private static readonly Color _linkColor = VaelColor.HexStrToColor("4AA8FFFF");

    /// <summary>A link was touched: its text and its number.</summary>
    public event Action<string, int>? OnHrefClick;

    private protected override Regex tags => Tag();

    /// <summary>The texts of a scene wake up before the manager that lies over them.</summary>
    public override void Start() => Convert();

    public override void OnDisable()
    {
        base.OnDisable();
        InlineManager0.instance.Live()?.Forget(this);
    }

    private protected override bool Read(Match tag, StringBuilder output)
    {
        var (number, name) = (tag.Groups[1].Value, tag.Groups[2].Value);
        var id = 0;
        if (number is not ("" or "-") && !int.TryParse(number, out id))
            return false;
        return id < 0 ? AddLink(-id, name, name, _linkColor, output) : AddPicture(InlineManager0.instance.Live()?.Find(id, name), output);
    }

    private protected override void OnLink(HrefInfo link, PointerEvent eventData) => OnHrefClick?.Invoke(link.Name, link.Id);

    private protected override void OnPlaced() => InlineManager0.instance.Live()?.Show(this, pictures);

    protected override void Draw(Batcher batch, in Matrix3x2 place)
    {
        base.Draw(batch, place);
        foreach (var link in links)
            foreach (var box in link.Boxes)
                batch.Add(1, Texture.white, material).SetBox(
                    place, box.min - new Vector2(0, size * 0.08f), new Vector2(box.max.X, box.y - size * 0.03f), TextureArea.whole, _linkColor.Pack());
    }

    [GeneratedRegex(@"\[(-?[0-9]*)#([^\[\]]+)\]")]
    private static partial Regex Tag();
}
