using System.Text.RegularExpressions;

// How single things are called.
public sealed partial class SeenText
{
    /// <summary>Fainter things are not there.</summary>
    private const float Unseen = 0.02f;

    private static string Describe(Graphic shown, float alpha)
    {
        // It comes and goes, and is there all the time.
        var own = shown.Get<ZTBreathLight>() != null ? 1
            : shown.Get<TweenAnimation>() is { what: TweenedValue.Alpha, turns: Tween.Endless } pulse ? Math.Max(pulse.from, pulse.to) : shown.color.a;
        var color = shown.color.WithAlpha(alpha * own);
        return color.a < Unseen ? "" : shown switch
        {
            Text text when text.text.Trim() != "" => $"\"{Plain(text.text.Trim())}\"" + In(color),
            Image image => Describe(image, In(color)),
            _ => "",
        };
    }

    private static string Describe(Image image, string color)
    {
        var share = image.fill == ImageFill.None ? "" : $" {image.fillAmount * 100:0}%";
        if (image.sprite is not { } sprite)
            return color is " black" or " dark" or " grey" || color.StartsWith(" faint", StringComparison.Ordinal) ? "" : "mark" + color + share;

        // Of the ground on which things lie, only a colour says something.
        var isGround = sprite.name.StartsWith("ui/", StringComparison.Ordinal) && color is "" or " grey" or " dark";
        return isGround && share == "" ? "" : ShortName(sprite) + color + share;
    }

    internal static string Describe(Renderer shown) => shown switch
    {
        SpriteRenderer { sprite: null } => "",
        SpriteRenderer { sprite: { } sprite } picture => sprite.name.StartsWith("space/", StringComparison.Ordinal) ? "" : ShortName(sprite) + In(picture.color),
        _ => shown.GetType().Name + In((shown as IColored)?.color ?? Color.white),
    };

    private static string ShortName(Sprite sprite) => sprite.name[(sprite.name.LastIndexOf('/') + 1)..];

    private static string Plain(string text) => ColorTag().Replace(text, tag => $"<{In(Parse(tag.Groups[1].Value)).Trim()}>")
        .Replace("</color>", "</>", StringComparison.Ordinal).Replace("\n", " / ", StringComparison.Ordinal);

    /// <summary>A colour as people call it, so that a new shade is no news. White has no name.</summary>
    internal static string In(Color color)
    {
        var (most, least) = (Math.Max(color.r, Math.Max(color.g, color.b)), Math.Min(color.r, Math.Min(color.g, color.b)));
        var isGrey = most - least < 0.4f * most;
        var name = most < 0.2f ? " black" : !isGrey ? HueOf(color, most, most - least) : most > 0.8f ? "" : most > 0.5f ? " grey" : " dark";
        return color.a < 0.65f ? " faint" + name : name;
    }

    private static string HueOf(Color color, float most, float range)
    {
        var hue = most == color.r ? (color.g - color.b) / range : most == color.g ? 2 + (color.b - color.r) / range : 4 + (color.r - color.g) / range;
        return hue switch { < -0.5f => " violet", < 0.3f => " red", < 0.8f => " orange", < 1.2f => " yellow", < 2.75f => " green", < 4.25f => " blue", _ => " violet" };
    }

    private static Color Parse(string digits)
    {
        float At(int place) => place < digits.Length ? Convert.ToInt32(digits.Substring(place, 2), 16) / 255f : 1;
        return new Color(At(0), At(2), At(4), At(6));
    }

    [GeneratedRegex("<color=#([0-9A-Fa-f]+)>")]
    private static partial Regex ColorTag();
}
