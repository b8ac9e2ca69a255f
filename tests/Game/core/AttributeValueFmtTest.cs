using System.Text.RegularExpressions;
using static AttributeValueFmt;

public class AttributeValueFmtTest
{
    [Test]
    public void HalvesAreRoundedToTheEvenDigit() =>
        Assert.That(new[] { F(0.25f), F(0.15f), F(0.35f), F2(1.005f) }, Is.EqualTo(new[] { 0.2f, 0.2f, 0.3f, 1f }));

    // [ ] stand for the highlight, { } for that of the second colour.
    [Test]
    public void ValuesShowWhatBonusesAdd()
    {
        var written = new[]
        {
            Float(7.5f, 2.5f), Float(5, 5), Float(0, 0), Percent(0, 0), Percent(12.34f), FloatAddOnly(0), Float(3, -1.5f),
            Int(10f, 0.5f), Int(10f, -0.5f), Int(10, 3), Int(10, 0, 3), Int(2, 2, 3), Int(5, 2, 3), Int(12, 2, 3), Int(12, 2, 0), Int(12, 2, -3),
            IntWithSign(0), IntWithSign(1500), FloatWithSign(-0.04f), IntSub(9, 2), FloatSub(9, 0),
        };
        Assert.That(written.Select(Short), Is.EqualTo(new[]
        {
            "7.5 [(+2.5)]", "[5]", "0", "0%", "12.3%", "", "3 [(-1.5)]",
            "10", "10 [(-0)]", "10 [(+3)]", "10 [(+3)]", "{2}", "{5} [(+3)]", "12 [({+2}+3)]", "12", "12 [({+2}-3)]",
            "+0", "+1,500", "-0", "9 [(-2)]", "9",
        }));
    }

    private static string Short(string text) =>
        Regex.Replace(Regex.Replace(text, "<color=#E7E780FF>(.*?)</color>", "{$1}"), "<color=#A8FAFDFF>(.*?)</color>", "[$1]");
}
