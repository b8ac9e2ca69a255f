public class VaelColorTest
{
    [TestCase("#FF0000FF", 1, 0, 0, 1)]
    [TestCase("ff0000ff", 1, 0, 0, 1)]
    [TestCase("00FF00", 0, 0, 1, 0)]
    [TestCase("", 0, 0, 0, 0)]
    [TestCase("red", 0, 0, 0, 0)]
    [TestCase("#1FF0000FF", 0, 0, 0, 0)]
    public void HexTextIsAColour(string text, float r, float g, float b, float a) =>
        Assert.That(VaelColor.HexStrToColor(text), Is.EqualTo(new Color(r, g, b, a)));

    [Test]
    public void ColoursAreWrittenInRange() =>
        Assert.That(VaelColor.ColorToHexStr(new Color(2, 0.5f, -1, 1), true), Is.EqualTo("#FF7F00FF"));
}
