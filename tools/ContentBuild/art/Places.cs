using System.Numerics;
using System.Xml.Linq;

/// <summary>A spot in a picture where the game puts something: a weapon, a flame. In units from the origin, +Y up, turned counter-clockwise.</summary>
internal readonly record struct Place(string name, float x, float y, float angle, float scale);

/// <summary>Finds the uses of the kit's places in a picture, through groups, turns, mirrors and copies, in the order in which they are drawn.</summary>
internal sealed class PlaceFinder
{
    private readonly PictureFile _file;
    private readonly Dictionary<string, XElement> _byId;
    private readonly List<Place> _found = [];

    private PlaceFinder(PictureFile file)
    {
        _file = file;
        _byId = file.root.Descendants().Where(e => SvgText.Id(e) != null).GroupBy(e => SvgText.Id(e)!).ToDictionary(g => g.Key, g => g.First());
    }

    public static List<Place> In(PictureFile file)
    {
        var finder = new PlaceFinder(file);
        foreach (var layer in file.layers)
            finder.Walk(layer, Matrix3x2.Identity, 0);
        return finder._found;
    }

    private void Walk(XElement e, Matrix3x2 outside, int depth)
    {
        if (depth > 100)
            throw SvgText.Fault(_file.path, e, "uses itself");
        var here = SvgText.Transform(_file.path, e) * outside;
        if (e.Name == SvgText.Svg + "use" && SvgText.Target(e) is { } target)
        {
            here = Matrix3x2.CreateTranslation((float?)e.Attribute("x") ?? 0, (float?)e.Attribute("y") ?? 0) * here;
            if (_file.kit.places.TryGetValue(target, out var point))
                Add(target, point, here);
            else if (_byId.TryGetValue(target, out var copied))
                Walk(copied, here, depth + 1);
        }

        foreach (var child in e.Elements())
            Walk(child, here, depth + 1);
    }

    private void Add(string name, Vector2 point, Matrix3x2 matrix)
    {
        var at = Vector2.Transform(point, matrix);
        var up = Vector2.TransformNormal(-Vector2.UnitY, matrix);
        var angle = float.RadiansToDegrees(MathF.Atan2(-up.X, -up.Y));
        _found.Add(new(name, at.X, -at.Y, angle, MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()))));
    }
}
