using System.Globalization;

/// <summary>Shots that can stand in for each other.</summary>
internal readonly record struct BulletPoolKey(string name, string style, int faction, float scale)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{name}-{style}-{faction}-{scale:f2}");
}
