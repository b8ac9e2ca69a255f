using System.Globalization;
using System.Text.RegularExpressions;

// How single things of a battle are called.
public sealed partial class BattleText
{
    /// <summary>In one line. A lesson's hand has lights that move, and guns, cards and points fill by themselves.</summary>
    public static string Words(SceneObject? part)
    {
        var words = part == null ? "" : Hand().Replace(Lines().Replace(SeenText.Of([part]).Trim(), " "), "hand");
        words = Gauge().Replace(words, gauge => $"{5 * int.Parse(gauge.Groups[1].Value, CultureInfo.InvariantCulture)}%");
        return Near().Replace(Filling().Replace(words, ""), "~$0");
    }

    private static IEnumerable<Renderer> Renderers() => Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<Renderer>())
        .Where(shown => shown.isActiveAndEnabled && shown is not ParticleSystem && (shown as IColored)?.color.a is null or > 0.02f);

    private static string Describe(Unit ship)
    {
        // Bars have the names of their ships. Of two with the same name the first one came first.
        var name = ship.sceneObject.name;
        var bars = Below("Field/Bars").Where(bar => bar.name.EndsWith(name, StringComparison.Ordinal));
        var bar = bars.ElementAtOrDefault(ships.Where(other => other.sceneObject.name == name).ToList().IndexOf(ship));
        var place = Camera.main!.WorldToViewport(ship.position);
        return $"{NameOf(ship)} {Words(bar)}".TrimEnd() + (place is { X: > 0 and < 1, Y: > 0 and < 1 } ? "" : " beside the picture");
    }

    private static string Sign(Renderer shown) => shown switch
    {
        MarkRow row => $"arrows{ColorOf(row.color)} {At(row.from)}".TrimEnd(),
        SectorFan fan => $"{(fan.inner > 0 ? "reach" : "room")}{ColorOf(fan.color)} {At(fan.transform.position.Flat())}".TrimEnd(),
        TextRenderer word when word.GetAbove<PositionIndicator>() != null => $"\"{word.text}\"",
        SpriteRenderer { sprite: { } sprite } ring when sprite.name.Contains("/mark-", StringComparison.Ordinal) =>
            $"{SeenText.Describe(shown).Replace(" faint", "", StringComparison.Ordinal)} {At(ring.transform.position.Flat())}".TrimEnd(),
        _ => "",
    };

    private static string At(Vector2 place) => ships.MinBy(ship => Vector2.Distance(ship.position.Flat(), place)) is { } ship
        && Vector2.Distance(ship.position.Flat(), place) < ship.boundRadius * 1.2f ? NameOf(ship) : "";

    private static string ColorOf(Color color) => SeenText.In(color with { a = 1 });

    /// <summary>With level and stars, as the missions write it.</summary>
    private static string NameOf(Unit unit) =>
        unit is CustomUnit { nickName: not "" and var name } ? name : $"{unit.unitName}.{unit.level}" + (unit.star > 0 ? $".{unit.star}" : "");

    private static string WordOf(TextRenderer word) => word.text.Any(char.IsLetter) ? $"\"{word.text}\"" : "number" + ColorOf(word.color);

    [GeneratedRegex(@"(?<= orange) \d+%| ""\d\.\d""|^""\d+<size=30>\.\d</size>""")]
    private static partial Regex Filling();

    /// <summary>Shares of hulls, and what counts up or down.</summary>
    [GeneratedRegex(@"\b\d+(?=%)|(?<=Ore: |left: |left: \d+:)\d+(\.\d)?")]
    private static partial Regex Near();

    /// <summary>A ship's bar as it was before the last hits, and as it is. A full one shows a fifth of its picture.</summary>
    [GeneratedRegex(@"hp-fill(?: \w+)* \d+% hp-fill(?: \w+)* (\d+)%")]
    private static partial Regex Gauge();

    [GeneratedRegex(@"ring orange glow .*hand blue")]
    private static partial Regex Hand();

    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex Lines();
}
