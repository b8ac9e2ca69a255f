using System.Globalization;
using System.Text.RegularExpressions;

// How single things of a battle are called.
public sealed partial class BattleText
{
    /// <summary>In one line. A lesson's hand has lights that move.</summary>
    public static string Words(SceneObject? part) => part == null ? "" : Coarse(Hand().Replace(Lines().Replace(SeenText.Of([part]).Trim(), " "), "hand"));

    private static IEnumerable<Renderer> Renderers() => Scenes.all.SelectMany(scene => scene.rootObjects).SelectMany(root => root.GetAllBelow<Renderer>())
        .Where(shown => shown.isActiveAndEnabled && shown is not ParticleSystem && (shown as IColored)?.color.a is null or > 0.02f);

    private static string Describe(Unit ship)
    {
        var turned = EngineMath.Repeat(ship.rotateZ - (ship.playerId == 0 ? 0 : 180) + 180, 360) - 180;

        // Bars have the names of their ships. Of two with the same name the first one came first.
        var name = ship.sceneObject.name;
        var bars = Below("Field/Bars").Where(bar => bar.name.EndsWith(name, StringComparison.Ordinal));
        var bar = Words(bars.ElementAtOrDefault(ships.Where(other => other.sceneObject.name == name).ToList().IndexOf(ship)));
        bar = Gauge().Replace(bar, gauge => $"~{5 * int.Parse(gauge.Groups[1].Value, CultureInfo.InvariantCulture)}%");
        return string.Create(CultureInfo.InvariantCulture, $"{NameOf(ship)} ~{ship.position.X:0}, ~{ship.position.Y:0}, ~{turned:0}° {bar}").TrimEnd();
    }

    /// <summary>Craft and rocks, and the middle of where they are.</summary>
    private static string Describe(IGrouping<string, Unit> kind) => string.Create(CultureInfo.InvariantCulture,
        $"~{kind.Count()} {kind.Key} ~{kind.Average(unit => unit.position.X):0}, ~{kind.Average(unit => unit.position.Y):0}");

    private static string Sign(Renderer shown) => shown switch
    {
        MarkRow row => $"arrows{ColorOf(row.color)} {At(row.from)} > {At(row.to)}",
        SectorFan fan => $"reach{ColorOf(fan.color)} {At(fan.transform.position.Flat())}",
        TextRenderer word when word.GetAbove<PositionIndicator>() != null => $"\"{word.text}\"",
        SpriteRenderer { sprite: { } sprite } ring when sprite.name.Contains("/mark-", StringComparison.Ordinal) =>
            $"{SeenText.Describe(shown).Replace(" faint", "", StringComparison.Ordinal)} {At(ring.transform.position.Flat())}",
        _ => "",
    };

    private static string At(Vector2 place) => ships.MinBy(ship => Vector2.Distance(ship.position.Flat(), place)) is { } ship
        && Vector2.Distance(ship.position.Flat(), place) < ship.boundRadius * 2 ? NameOf(ship) : "beyond";

    private static string ColorOf(Color color) => SeenText.In(color with { a = 1 });

    /// <summary>With level and stars, as the missions write it.</summary>
    private static string NameOf(Unit unit) =>
        unit is CustomUnit { nickName: not "" and var name } ? name : $"{unit.unitName}.{unit.level}" + (unit.star > 0 ? $".{unit.star}" : "");

    private static string WordOf(TextRenderer word) => word.text.Any(char.IsLetter) ? $"\"{word.text}\"" : "number" + ColorOf(word.color);

    private static string Coarse(string words) => Number().Replace(words, "~$1$2$3");

    /// <summary>Shares of bars, card points, whose tenths are smaller, and what counts up or down.</summary>
    [GeneratedRegex(@"\b(\d+)(?:<size=30>(\.\d)</size>|(?=%))|(?<=Ore: |left: |left: \d+:)(\d+(?:\.\d)?)")]
    private static partial Regex Number();

    [GeneratedRegex(@"ring orange glow .*hand blue")]
    private static partial Regex Hand();

    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex Lines();

    /// <summary>A bar as it was before the last hits, and as it is. A full one shows a fifth of its picture.</summary>
    [GeneratedRegex(@"hp-fill(?: \w+)* ~\d+% hp-fill(?: \w+)* ~(\d+)%")]
    private static partial Regex Gauge();
}
