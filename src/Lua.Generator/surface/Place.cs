using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

/// <summary>A line of a list, for errors.</summary>
internal readonly struct Place(string file, int line)
{
    public readonly string file = file;
    public readonly int line = line;

    public Location ToLocation()
    {
        var start = new LinePosition(line, 0);
        return Location.Create(file, new TextSpan(0, 0), new LinePositionSpan(start, start));
    }
}
