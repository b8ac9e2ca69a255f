using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

/// <summary>Reads elements, numbers, references and transforms out of SVG text.</summary>
internal static partial class SvgText
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    public static XElement Parse(string path, string text)
    {
        try
        {
            return XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new ArtFault(path, e.LineNumber, e.Message);
        }
    }

    public static ArtFault Fault(string path, XElement at, string what) => new(path, ((IXmlLineInfo)at).LineNumber, what);

    public static string? Id(XElement e) => (string?)e.Attribute("id");

    public static string? Target(XElement e) =>
        ((string?)e.Attribute("href") ?? (string?)e.Attribute(XName.Get("href", "http://www.w3.org/1999/xlink")))?.TrimStart('#');

    public static IEnumerable<string> References(XElement e)
    {
        if (Target(e) is { } target)
            yield return target;
        foreach (var attribute in e.Attributes())
            foreach (Match match in UrlReference().Matches(attribute.Value))
                yield return match.Groups[1].Value;
    }

    public static float[] Numbers(string path, XElement e, string attribute, int count)
    {
        var words = ((string?)e.Attribute(attribute) ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = words.Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        if (numbers.Length != count || numbers.Any(float.IsNaN))
            throw Fault(path, e, $"{attribute}=\"{string.Join(' ', words)}\" should be {count} numbers");
        return numbers;
    }

    public static Matrix3x2 Transform(string path, XElement e)
    {
        var all = Matrix3x2.Identity;
        foreach (Match match in TransformCall().Matches((string?)e.Attribute("transform") ?? ""))
        {
            var n = match.Groups[2].Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
                .Select(word => float.Parse(word, CultureInfo.InvariantCulture)).ToArray();
            var one = (match.Groups[1].Value, n.Length) switch
            {
                ("translate", 1) => Matrix3x2.CreateTranslation(n[0], 0),
                ("translate", 2) => Matrix3x2.CreateTranslation(n[0], n[1]),
                ("scale", 1) => Matrix3x2.CreateScale(n[0]),
                ("scale", 2) => Matrix3x2.CreateScale(n[0], n[1]),
                ("rotate", 1) => Matrix3x2.CreateRotation(float.DegreesToRadians(n[0])),
                ("rotate", 3) => Matrix3x2.CreateRotation(float.DegreesToRadians(n[0]), new(n[1], n[2])),
                ("matrix", 6) => new Matrix3x2(n[0], n[1], n[2], n[3], n[4], n[5]),
                _ => throw Fault(path, e, $"can't follow transform=\"{match.Value}\""),
            };
            all = one * all;
        }

        return all;
    }

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex UrlReference();

    [GeneratedRegex(@"(\w+)\s*\(([^)]*)\)")]
    private static partial Regex TransformCall();
}
