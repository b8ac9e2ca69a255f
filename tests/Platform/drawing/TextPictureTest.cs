/// <summary>
/// Draws Chinese and Latin text in several sizes, with markup, colour and a turn, and compares it
/// with one stored picture.
/// </summary>
public class TextPictureTest : PictureTest
{
    protected override (int width, int height) size => (320, 200);

    [Test]
    public void TextIsSharpAtEachSize()
    {
        Text("第三舰队 Third Fleet 12/15", 0, 80, 14);
        Text("护盾能量 <color=#7fe0a0>+420</color> <b>Shield</b> <i>slanted</i>", 0, 55, 20);
        // The size in the markup holds for the number alone: 44, beside 32 for the rest.
        Text("暴击 <size=44>-3150</size>", 0, 15, 32).color = new Color(1, 0.71f, 0.28f);
        var turned = Text("摧毁要塞 Strike!", 0, -50, 28);
        turned.transform.angle = 8;
        turned.isBold = true;
        GameLoop.Step(0);
        ExpectPicture("text");
    }

    static TextRenderer Text(string text, float x, float y, float size)
    {
        var shown = Add<TextRenderer>();
        shown.text = text;
        shown.size = size;
        shown.transform.position = new Vector3(x, y, 0);
        return shown;
    }
}
