using System.Numerics;
using System.Xml.Linq;

/// <summary>What all pictures share: paints, surfaces and small things. It is put into every file before drawing.</summary>
internal sealed class Kit
{
    public string text { get; }
    public XElement[] defs { get; }
    public HashSet<string> ids { get; }

    /// <summary>Things whose places in a picture the game wants to know, with the point meant, seen from their origin.</summary>
    public Dictionary<string, Vector2> places { get; }

    public Kit(string artFolder)
    {
        var path = Path.Combine(artFolder, "kit.svg");
        text = File.ReadAllText(path);
        var root = SvgText.Parse(path, text);
        defs = [.. root.Elements(SvgText.Svg + "defs")];
        ids = [.. defs.Descendants().Select(SvgText.Id).OfType<string>()];
        places = defs.Elements().Where(e => e.Attribute("data-place") != null).ToDictionary(e => SvgText.Id(e)!, e =>
        {
            var point = SvgText.Numbers(path, e, "data-place", 2);
            e.Attribute("data-place")!.Remove();
            return new Vector2(point[0], point[1]);
        });
    }
}
