public class VaelAmountTest : EngineTest
{
    [TestCase(9999, "9999")]
    [TestCase(10000, "10K")]
    [TestCase(12500, "12.5K")]
    [TestCase(9999999, "9999K")]
    [TestCase(10000000, "10M")]
    [TestCase(123456789, "123.5M")]
    [TestCase(int.MaxValue, "2147M")]
    [TestCase(-50000, "-50000")]
    public void LargeAmountsGetAUnit(int amount, string text) => Assert.That($"{new VaelAmount(amount).Abbreviate()}", Is.EqualTo(text));

    [TestCase(99999, "99999")]
    [TestCase(123456, "12.34%VaelAmount.ChineseWan%")]
    [TestCase(123456789, "12345%VaelAmount.ChineseWan%")]
    public void ChineseAmountsCountInTenThousands(int amount, string text) => Assert.That(VaelAmount.FormatAbbreviate(amount, true), Is.EqualTo(text));

    [Test]
    public void AnAmountIsDecorated()
    {
        Assert.That(new VaelAmount(500).Prefix("x").Postfix("Gold").ErrorCheck(true).ToString(), Is.EqualTo("<color=grey>x500 Gold</color>"));
        Assert.That(new VaelAmount(1234567).ThousandSeparate().TextFormat("[{0}|{1}]", "a").ToString(), Is.EqualTo("[1,234,567|a]"));
        Assert.That(new VaelAmount(30).ToString(120), Is.EqualTo("30(120)"));
    }

    [TestCase("captain@fleet.example.org", true)]
    [TestCase("cap.tain+1@fleet.org", true)]
    [TestCase("captain@fleet", false)]
    [TestCase("captain@fleet.org\n", false)]
    [TestCase("@fleet.org", false)]
    public void KnowsMailAddresses(string text, bool isOne) => Assert.That(VaelStringTool.IsEmail(text), Is.EqualTo(isOne));

    [TestCase("\u200b\u200b\u200b", true, TestName = "nothing to see")]
    [TestCase("Vael\u200b", true, TestName = "another captain's name with a sign that nobody sees")]
    [TestCase("Vael\u202eleaV", true, TestName = "a sign that turns the texts behind it")]
    [TestCase("\u3164\u3164", true, TestName = "letters that are blanks")]
    [TestCase("\u0301\u0301", true, TestName = "accents on nothing")]
    [TestCase("旗舰é", false)]
    [TestCase("می\u200cخواهم", false, TestName = "a joiner between letters")]
    public void NamesCanBeSeen(string name, bool isRefused) => Assert.That(VaelStringTool.HasSpecChar(name), Is.EqualTo(isRefused));

    [Test, CancelAfter(10_000)]
    public void KnowsNumbersAndNames()
    {
        Assert.That(((string[])["1234567", "12345678", "+12345678"]).Select(VaelStringTool.IsPhoneNumber), Is.EqualTo((bool[])[false, true, false]));
        Assert.That(((string[])["", "Ab1", "a b", "a_b"]).Select(VaelStringTool.IsAlnum), Is.EqualTo((bool[])[true, true, false, false]));
        Assert.That((VaelStringTool.HasSpecChar("a，b"), VaelStringTool.HasSpecChar("a=b")), Is.EqualTo((true, false)));
        Assert.That(VaelStringTool.RemoveSpecChar(" 旗舰 [One]"), Is.EqualTo("旗舰One"));
        Assert.That(VaelStringTool.IsEmail("a@" + string.Concat(Enumerable.Repeat("a.", 50_000)) + "!"), Is.False);
    }
}
