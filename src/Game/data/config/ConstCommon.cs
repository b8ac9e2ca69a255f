/// <summary>The colours of qualities and categories on all screens. Scripts may change them.</summary>
public class ConstCommon
{
    public const int Shop = 2;
    public const int Story = 4;
    public const int Book = 5;

    public static Color[] partQualityColors = [];
    public static Color[] unitQualityColors = [];
    public static Color[] driverQualityColors = [];
    public static Color[] affixQualityColors = [];
    public static Color[] blueprintColors = [];
    public static Color[] normalColors = [];
    public static Color[] rewardIconColors = [];

    public static Color normalQualityColor = VaelColor.HexStrToColor("E6E6E6FF");
    public static Color normalRewardIconQualityColor = normalQualityColor;
    public static Color normalCharColor = normalQualityColor;
    public static Color flawCharColor = VaelColor.HexStrToColor("C88E9DFF");
    public static Color diableCharColor = new(0.5f, 0.5f, 0.5f, 1);

    public static Color categorgyAttackColor = VaelColor.HexStrToColor("FF6245FF");
    public static Color categorgyDefenceColor = VaelColor.HexStrToColor("3C85FFFF");
    public static Color categorgySupportColor = VaelColor.HexStrToColor("86D120FF");
    public static Color categorgySkillColor = VaelColor.HexStrToColor("ED44FFFF");
    public static Color categorgyDefaultColor = normalQualityColor;

    /// <summary>Takes the colours from the table of part qualities. All else is coloured like parts, with a few exceptions.</summary>
    public static void Init()
    {
        TableMemory.Keep(typeof(ConstCommon));
        var part = partQualityColors = ConfigPartQuality._.color;
        unitQualityColors = [.. part];
        driverQualityColors = [.. part];
        affixQualityColors = [.. part];
        blueprintColors = [.. part];
        normalColors = [.. part];
        rewardIconColors = [.. part];

        unitQualityColors[3] = part[5];
        affixQualityColors[0] = part[1];
        affixQualityColors[2] = part[1];
        affixQualityColors[3] = part[2];
        affixQualityColors[4] = part[5];
        blueprintColors[0] = part[1];
        normalColors[0] = normalQualityColor;
        rewardIconColors[0] = normalRewardIconQualityColor;
    }

    /// <param name="category">One of <see cref="PositionCategory"/>.</param>
    public static Color GetCategoryColor(string category) => category switch
    {
        PositionCategory.Attack => categorgyAttackColor,
        PositionCategory.Defence => categorgyDefenceColor,
        PositionCategory.Support => categorgySupportColor,
        PositionCategory.Skill => categorgySkillColor,
        _ => categorgyDefaultColor,
    };
}
