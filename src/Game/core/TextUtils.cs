/// <summary>The colours and sizes of the game's texts.</summary>
public static class TextUtils
{
    public const int MiniFontSize = 24;
    public const int SmallFontSize = 28;
    public const int ControlTitleFontSize = 32;
    public const int ReadComfortableFontSize = 36;
    public const int ReadComfortableLargeTitleFontSize = 38;
    public const int Large1FontSize = 40;

    public static readonly Color disableTextColor = VaelColor.HexStrToColor("ACACACFF");
    public static readonly Color normalTextColor = VaelColor.HexStrToColor("E6E6E6FF");
    public static readonly Color normal2TextColor = VaelColor.HexStrToColor("D1F4FFFF");
    public static readonly Color highlightTextColor = VaelColor.HexStrToColor("A8FAFDFF");
    public static readonly Color highlight2TextColor = VaelColor.HexStrToColor("E7E780FF");
    public static readonly Color highlight3TextColor = VaelColor.HexStrToColor("CFB53BFF");
    public static readonly Color secondTextColor = VaelColor.HexStrToColor("00CCFFFF");
    public static readonly Color errorTextColor = VaelColor.HexStrToColor("FF7A6AFF");
    public static readonly Color warnTextColor = VaelColor.HexStrToColor("FF4A00FF");

    public static string TextColor(string text, Color color) => $"<color=#{VaelColor.ColorToHexStr(color)}>{text}</color>";
    public static string TextSize(string str, int size) => $"<size={size}>{str}</size>";

    public static string NormalText(string text) => TextColor(text, normalTextColor);
    public static string SecondText(string text) => TextColor(text, secondTextColor);
    public static string Highlight(string text) => TextColor(text, highlightTextColor);
    public static string Highlight2(string text) => TextColor(text, highlight2TextColor);

    // Not highlight3TextColor: that gold is too dark beside numbers.
    public static string Highlight3(string text) => TextColor(text, normal2TextColor);

    public static string DisableText(string text) => TextColor(text, disableTextColor);
    public static string ErrorText(string text) => TextColor(text, errorTextColor);

    /// <summary>What comes on top, such as free points: it wants to be seen.</summary>
    public static string Plus(int more) => $"<color=#ffb547>+{more}</color>";

    /// <summary>Behind a level, where "+1" would be one more of it.</summary>
    public static string Stars(int stars) => $"<color=#ffb547>★{stars}</color>";

    /// <summary>Words with a remark behind them, in the brackets of the language.</summary>
    public static string WithRemark(string words, string remark) => VaelLocalization.FormatDefault("WithRemark", words, remark);

    /// <summary>"Old Patience: gunnery +3", as the language writes it.</summary>
    public static string Labelled(string name, string what) => VaelLocalization.FormatDefault("Labelled", name, what);

    /// <summary>"Shields, hulls, stations", as the language writes it.</summary>
    public static string Listed(IEnumerable<string> things) =>
        things.DefaultIfEmpty("").Aggregate((list, next) => VaelLocalization.FormatDefault("Listed", list, next));

    /// <summary>Gives the colour marks in all languages their colours. Needed once, before the texts are loaded.</summary>
    public static void Setup()
    {
        VaelAmount.ErrorColorStr = Code(disableTextColor);

        // Qualities.
        VaelLocalization.cq0 = "#C6C6C6FF";
        VaelLocalization.cq1 = "#00CCFFFF";
        VaelLocalization.cq2 = "#9900ffff";
        VaelLocalization.cq3 = "#8dc120ff";
        VaelLocalization.cq4 = "#FFFFFFFF";
        VaelLocalization.cq5 = "#D28813FF";
        VaelLocalization.cq6 = "#FFFFFFFF";
        VaelLocalization.cq7 = "#ffe204ff";

        VaelLocalization.c0 = Code(normal2TextColor);
        VaelLocalization.c1 = Code(secondTextColor);
        VaelLocalization.c2 = Code(warnTextColor);
        VaelLocalization.ck0 = Code(highlightTextColor);
        VaelLocalization.ck1 = Code(highlight2TextColor);
        VaelLocalization.ck2 = Code(highlight3TextColor);

        // Damage: kinetic, energy, explosive, quantum, real, mine.
        VaelLocalization.cdk = "#3b85fdff";
        VaelLocalization.cde = "#3de900ff";
        VaelLocalization.cdx = "#ffc647ff";
        VaelLocalization.cdq = "#44fff9ff";
        VaelLocalization.cdr = "#ff502eff";
        VaelLocalization.cdm = "#ff44b8ff";
    }

    private static string Code(Color color) => VaelColor.ColorToHexStr(color, true);
}
