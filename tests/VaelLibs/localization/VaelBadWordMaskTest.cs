public class VaelBadWordMaskTest : EngineTest
{
    private readonly VaelBadWordMask _words = new();

    [TestCase("ab,abc", "xabcx", "x**cx")]
    [TestCase("abc", "xabcx", "x***x")]
    [TestCase(" Foo, bar,,\nBAR\n#x", "FOO x Bar", "*** x ***")]
    [TestCase("$split=|\na|b,c\n$split=", "b,c,a", "***,*")]
    [TestCase("pirate", "MyPirateShip", "My******Ship")]
    [TestCase("pirat,pirate", "pirate", "*****e")]
    [TestCase("pirates,pirate", "pirates", "*******")]
    [TestCase("海盗", "我是海盗", "我是**")]
    [TestCase("abcdef", "abcde", "abcde")]
    [TestCase("", "abc", "abc")]
    public void StarsHideListedWords(string list, string text, string masked)
    {
        var words = new VaelBadWordMask();
        words.Init(list);
        Assert.That((words.Mask(text, out var matched), matched, words.Check(text)), Is.EqualTo((masked, masked != text, masked == text)));
    }

    [Test]
    public void ListsAddUpAndTheLastLetterAloneIsFree()
    {
        _words.Init("a");
        _words.Init("xy");
        Assert.That((_words.Check("ba"), _words.Check("ab"), _words.Check("1xy"), _words.Check("a")), Is.EqualTo((true, false, false, true)));
        Assert.That(_words.Mask("ba", out _), Is.EqualTo("b*"));
        Assert.That(_words.Check(null!));
        ExpectError("VaelBadWordMask.Check Exception: ");
    }
}
