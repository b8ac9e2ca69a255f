/// <summary>
/// How an amount is shown, such as a price: <c>new VaelAmount(12500).Abbreviate().Postfix("Gold")</c> is "12.5K Gold".
/// </summary>
public class VaelAmount(int a)
{
    /// <summary>All languages count in thousands. A script may ask for the Chinese way.</summary>
    public const bool useChinese = false;

    public const int K = 1000;
    public const int M = 1000000;
    public const int B = 1000000000;
    public const int CW = 10000;
    public const int CY = 100000000;

    /// <summary>The colour of what the player cannot pay.</summary>
    public static string ErrorColorStr = "grey";

    public int amount = a;
    public Format format;
    public bool error;
    public string prefix = "";
    public string postfix = "";

    /// <summary>Put around everything: {0} is the text, {1} is <see cref="textFormatParam1"/>.</summary>
    public string textFormat = "";

    public string textFormatParam1 = "";

    static VaelAmount() => GameLoop.onReset += () => ErrorColorStr = "grey";

    public enum Format
    {
        None = 0,

        /// <summary>12.5K</summary>
        Abbreviated = 1,

        /// <summary>12,500</summary>
        ThousandSeparated = 2,
    }

    public enum Unit
    {
        K = 0,
        M = 1,
        B = 2,
    }

    public enum UnitChinese
    {
        CW = 0,
        CY = 1,
    }

    public static implicit operator int(VaelAmount amount) => amount.amount;

    public VaelAmount Abbreviate() => With(() => format = Format.Abbreviated);
    public VaelAmount ThousandSeparate() => With(() => format = Format.ThousandSeparated);
    public VaelAmount ErrorCheck(bool error) => With(() => this.error = error);
    public VaelAmount Prefix(string x) => With(() => prefix = x);
    public VaelAmount Postfix(string x) => With(() => postfix = x);
    public VaelAmount TextFormat(string x, string param1 = "") => With(() => (textFormat, textFormatParam1) = (x, param1));

    public override string ToString() => Decorated(Number(amount));

    /// <summary>The amount, and in brackets what the player has.</summary>
    public string ToString(int balance, bool useBalanceLabel = false) =>
        Decorated($"{Number(amount)}({(useBalanceLabel ? VaelLocalization.Get("VaelAmount", "BalanceLabel") : "")}{Number(balance)})");

    /// <summary>At most four digits and a unit; 9999 is still written out.</summary>
    public static string FormatAbbreviate(int amount, bool useChinese)
    {
        if (useChinese)
            return amount < 10 * CW ? $"{amount}" : FourDigits((decimal)amount / CW) + VaelLocalization.Get("VaelAmount", "ChineseWan");
        if (amount < 10 * K)
            return $"{amount}";
        return amount < 10 * M ? $"{Math.Min((float)amount / K, 9999):G4}{Unit.K}" : $"{(float)amount / M:G4}{Unit.M}";
    }

    public static string FormatThousandSeparated(int amount) => $"{amount:N0}";

    private VaelAmount With(Action change)
    {
        change();
        return this;
    }

    private string Number(int number) => format switch
    {
        Format.Abbreviated => FormatAbbreviate(number, useChinese),
        Format.ThousandSeparated => FormatThousandSeparated(number),
        _ => $"{number}",
    };

    private string Decorated(string text)
    {
        text = prefix + text;
        if (postfix != "")
            text += " " + postfix;
        if (textFormat != "")
            text = VaelStringFormat.FormatOrPlain(textFormat, text, textFormatParam1);
        return error ? $"<color={ErrorColorStr}>{text}</color>" : text;
    }

    /// <summary>Cut, not rounded: nobody has more than it says.</summary>
    private static string FourDigits(decimal number)
    {
        var places = Math.Max(0, 4 - $"{decimal.Truncate(number)}".Length);
        return $"{Math.Round(number, places, MidpointRounding.ToZero):0.###}";
    }
}
