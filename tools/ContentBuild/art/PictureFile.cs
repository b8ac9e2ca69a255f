using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

/// <summary>The SVG file of one picture: checks it, and draws its layers one by one.</summary>
internal sealed class PictureFile
{
    private static readonly string[] _layerNames = ["body", "tint", "glow"];

    public readonly string path;
    public readonly XElement root;
    public readonly Kit kit;
    public readonly SKRect box;
    public readonly float scale;

    public IEnumerable<XElement> layers => root.Elements().Where(e => e.Name != SvgText.Svg + "defs");

    public PictureFile(string path, string text, Kit kit, float scale)
    {
        this.path = path;
        this.kit = kit;
        root = SvgText.Parse(path, text);
        var view = SvgText.Numbers(path, root, "viewBox", 4);
        box = SKRect.Create(view[0], view[1], view[2], view[3]);
        this.scale = root.Attribute("data-scale") == null ? scale : SvgText.Numbers(path, root, "data-scale", 1)[0];
        if (box.Width <= 0 || box.Height <= 0 || box.Width * this.scale > Atlas.Largest || box.Height * this.scale > Atlas.Largest)
            throw SvgText.Fault(path, root, $"a picture has to be between 1 and {Atlas.Largest} pixels wide and high at {this.scale} pixels for one unit");
        CheckLayers();
        CheckReferences();
    }

    private void CheckLayers()
    {
        var last = -1;
        foreach (var layer in layers)
        {
            var place = Array.IndexOf(_layerNames, SvgText.Id(layer));
            if (layer.Name != SvgText.Svg + "g" || place < 0)
                throw SvgText.Fault(path, layer, $"<{layer.Name.LocalName} id=\"{SvgText.Id(layer)}\"> stands outside of the groups body, tint and glow");
            if (place <= last)
                throw SvgText.Fault(path, layer, "the groups come in the order body, tint, glow, each once");
            last = place;
        }

        if (last < 0)
            throw SvgText.Fault(path, root, "nothing to draw: there is no group body, tint or glow");
    }

    /// <summary>A name that leads nowhere draws nothing or black, without a word. Layers are drawn alone, so they share only defs.</summary>
    private void CheckReferences()
    {
        var shared = root.Elements(SvgText.Svg + "defs").Descendants().Select(SvgText.Id).OfType<string>().ToHashSet();
        foreach (var e in root.Descendants().Where(e => SvgText.Id(e) is { } id && kit.ids.Contains(id)))
            throw SvgText.Fault(path, e, $"id=\"{SvgText.Id(e)}\" belongs to the kit");
        foreach (var part in root.Elements())
        {
            var own = part.Descendants().Select(SvgText.Id).OfType<string>().ToHashSet();
            foreach (var e in part.DescendantsAndSelf())
                if (SvgText.References(e).FirstOrDefault(id => !own.Contains(id) && !shared.Contains(id) && !kit.ids.Contains(id)) is { } missing)
                    throw SvgText.Fault(path, e,
                        $"<{e.Name.LocalName}> uses #{missing}, which is neither in this group nor in the defs of this file or of the kit");
        }
    }

    public SKBitmap Draw(XElement layer)
    {
        var page = new XElement(SvgText.Svg + "svg",
            new XAttribute("viewBox", (string)root.Attribute("viewBox")!), new XAttribute("width", box.Width), new XAttribute("height", box.Height),
            kit.defs, root.Elements(SvgText.Svg + "defs"), layer);
        using var svg = new SKSvg();

        if (svg.FromSvg(page.ToString(SaveOptions.DisableFormatting)) == null)
            throw SvgText.Fault(path, layer, $"the group {SvgText.Id(layer)} can't be drawn");
        var (width, height) = ((int)MathF.Ceiling(box.Width * scale), (int)MathF.Ceiling(box.Height * scale));
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.DrawPicture(svg.Picture);
        return pixels;
    }
}
