/// <summary>Chinese letters are as wide as the text is high, which makes the widths below easy to count.</summary>
public class TextLayoutTest : EngineTest
{
    readonly TextLayout _layout = new() { size = 10 };

    [TestCase("摧毁敌方要塞", 30, "摧毁敌|方要塞", TestName = "Chinese breaks anywhere")]
    [TestCase("摧毁敌，方要塞", 30, "摧毁|敌，方|要塞", TestName = "No comma begins a line")]
    [TestCase("先摧毁，敌方要塞", 50, "先摧毁，敌|方要塞", TestName = "Chinese lines are full, wherever phrases end")]
    [TestCase("摧毁敌方要塞。", 50, "摧毁敌方|要塞。", TestName = "No Chinese letter ends a text alone")]
    [TestCase("伤害提高 +6.8%，好", 70, "伤害提高 |+6.8%，好", TestName = "Numbers keep their signs")]
    [TestCase("摧毁「敌方」塞", 30, "摧毁|「敌|方」塞", TestName = "No opening mark ends a line")]
    [TestCase("fire at will", 32, "fire at |will", TestName = "English breaks at blanks, which hang over the edge")]
    [TestCase("hits 10 s", 37, "hits |10 s", TestName = "A number keeps its unit")]
    [TestCase("射程 70 千米", 45, "射程 |70 千米", TestName = "A number keeps its Chinese unit")]
    [TestCase("overdrive", 20, "over|driv|e", TestName = "A word too long for the line breaks where it must")]
    [TestCase("舰队one队", 30, "舰队|one队", TestName = "Words stay whole between Chinese")]
    [TestCase("一\n\n二", 100, "一||二", TestName = "Empty lines count")]
    [TestCase("<color=red>摧毁敌</color>方要塞", 30, "摧毁敌|方要塞", TestName = "Tags take no room")]
    [TestCase("", 30, "", TestName = "Nothing is one empty line")]
    public void Wraps(string text, float width, string lines)
    {
        _layout.Lay(text, new Rect(0, 0, width, 100));
        Assert.That(Lines(), Is.EqualTo(lines));
        Assert.That(_layout.lines.Max(l => l.width), Is.LessThanOrEqualTo(width));
        foreach (var line in _layout.lines.Where(l => l.end > l.start))
            Assert.That(_layout.letters[line.start..line.end].ToArray().Select(l => l.place.X),
                Is.Ordered.And.All.InRange(0, width + 10), "letters follow each other from the left");
    }

    [TestCase("先摧毁，敌方要塞", 50, "先摧毁，|敌方要塞")]
    [TestCase("先摧毁，升到 9 级", 70, "先摧毁，|升到 9 级")]
    [TestCase("攻击+9   船体防御\u00a0+9", 80, "攻击+9   |船体防御\u00a0+9")]
    public void CenteredChineseKeepsItsLastPhraseWhole(string text, float width, string lines)
    {
        _layout.align = TextAlign.Center;
        _layout.Lay(text, new Rect(0, 0, width, 100));
        Assert.That(Lines(), Is.EqualTo(lines));
    }

    [TestCase("<color=#ff0000>a</color>b", "a ff0000|b")]
    [TestCase("<color=#FF000080>a", "a ff000080")]
    [TestCase("<color=red><color=lime>a</color>b</color>c", "a 00ff00|b ff0000|c")]
    [TestCase("<color=red>a<b>b</color>c</b>d", "a ff0000|b ff0000 bold|c bold|d")]
    [TestCase("<size=20>a</size>b", "a 20|b")]
    [TestCase("<b><i>a</i></b>", "a bold italic")]
    [TestCase("<material=x>a</material>", "a")]
    [TestCase("a<b", "a|<|b")]
    [TestCase("<x>", "<|x|>")]
    [TestCase("<color=nope>", "<|c|o|l|o|r|=|n|o|p|e|>")]
    [TestCase("</b>a</color>", "a")]
    [TestCase("<size=-3>a", "<|s|i|z|e|=|-|3|>|a")]
    public void ReadsTagsAndKeepsWhatIsNone(string text, string letters)
    {
        _layout.Lay(text, new Rect(0, 0, 1000, 100));
        Assert.That(string.Join('|', _layout.letters.ToArray().Select(Describe)), Is.EqualTo(letters));
    }

    [Test]
    public void QuadsLeaveRoomForPictures()
    {
        _layout.Lay("一 <quad size=20 width=1.5 y=18  />二", new Rect(0, 0, 100, 100));
        var quad = _layout.Build().Slice(4, 4);
        Assert.That(quad[1].position.X - quad[0].position.X, Is.EqualTo(30).Within(0.01));
        Assert.That(quad[3].position.Y - quad[0].position.Y, Is.EqualTo(20).Within(0.01));
        Assert.That(quad[0].color, Is.Zero, "the picture is somebody else's");
        Assert.That(_layout.Build().Length, Is.EqualTo(12), "blanks have no corners");
    }

    [TestCase(TextAlign.TopLeft, 0, 100)]
    [TestCase(TextAlign.Center, 40, 55)]
    [TestCase(TextAlign.BottomRight, 80, 10)]
    public void Aligns(TextAlign align, float left, float top)
    {
        _layout.align = align;
        _layout.Lay("一二", new Rect(0, 0, 100, 100));
        var slack = _layout.lines[0].height - 10;
        Assert.That(_layout.letters[0].place.X, Is.EqualTo(left).Within(0.1));
        Assert.That(_layout.letters[0].place.Y + _layout.lines[0].ascent, Is.EqualTo(top).Within(slack + 0.1));
    }

    [Test]
    public void ShrinksUntilItFits()
    {
        _layout.size = 40;
        _layout.smallestSize = 8;
        _layout.Lay("摧毁敌方要塞核心", new Rect(0, 0, 100, 40));
        Assert.That(_layout.usedSize, Is.InRange(12, 24));
        Assert.That(_layout.extent.X, Is.LessThanOrEqualTo(100));
        Assert.That(_layout.extent.Y, Is.LessThanOrEqualTo(40));

        _layout.Lay("摧毁敌方要塞核心", new Rect(0, 0, 10, 10));
        Assert.That(_layout.usedSize, Is.EqualTo(8), "no smaller than allowed, even if it doesn't fit");
    }

    [Test]
    public void ShrinksBeforeItBreaksAWord()
    {
        _layout.size = 40;
        _layout.smallestSize = 8;
        _layout.Lay("Old Patience", new Rect(0, 0, 100, 200));
        Assert.That((Lines(), _layout.breaksWords), Is.EqualTo(("Old |Patience", false)));

        _layout.Lay("Patience", new Rect(0, 0, 10, 200));
        Assert.That(_layout.breaksWords, Is.True, "too long for any size");
    }

    [Test]
    public void MeasuresWithoutAndWithWrapping()
    {
        Assert.That(_layout.PreferredWidth("摧毁敌方要塞"), Is.EqualTo(60).Within(0.1));
        var line = _layout.PreferredHeight("摧", 1000);
        Assert.That(_layout.PreferredHeight("摧毁敌方要塞", 30), Is.EqualTo(line * 2).Within(0.1));
    }

    [Test]
    public void CutsOffWhatLiesBelow()
    {
        _layout.cutsOff = true;
        _layout.Lay("一\n二\n三", new Rect(0, 0, 100, 25));
        Assert.That(Lines(), Is.EqualTo("一|二"));
    }

    [Test]
    public void ChangedCornersStayChanged()
    {
        _layout.Lay("一二", new Rect(0, 0, 100, 100));
        _layout.Build()[0].color = 7;
        Assert.That(_layout.Build()[0].color, Is.EqualTo(7));
    }

    [Test]
    public void AllLettersMoveWhenTheirTextureIsFullAndBeginsAnew()
    {
        var texture = GlyphAtlas.texture;
        Vertex[] corners = [];
        for (var size = 130; GlyphAtlas.texture == texture; size++)
        {
            _layout.size = size;
            _layout.Lay("摧毁敌方要塞核心护盾能量舰队火力攻击防守修理", new Rect(0, 0, 1000, 1000));
            corners = _layout.Build().ToArray();
        }

        Assert.That(corners.Select(corner => corner.uv.Y), Is.All.LessThan(0.25f), "those set before it was full, too");
    }

    string Lines() => string.Join('|', _layout.lines.Select(line =>
        string.Concat(_layout.letters[line.start..line.end].ToArray().Select(l => char.ConvertFromUtf32(l.code)))));

    static string Describe(Letter letter)
    {
        var text = char.ConvertFromUtf32(letter.code);
        if (letter.color is { } c)
            text += $" {(int)(c.r * 255):x2}{(int)(c.g * 255):x2}{(int)(c.b * 255):x2}" + (c.a < 1 ? $"{(int)(c.a * 255):x2}" : "");
        if (letter.size != 10)
            text += $" {letter.size}";
        return text + (letter.isBold ? " bold" : "") + (letter.isItalic ? " italic" : "");
    }
}
