public class LocalizedTextTest : TextTest
{
    private static readonly (string, string)[] _texts = [("Ok", "Fine"), ("Count", "{0} ships")];

    [TestCase(LocalizedText.UISourceFrom.Text, "Ok", "", "Fine")]
    [TestCase(LocalizedText.UISourceFrom.Name, "Count", "12", "12 ships")]
    [TestCase(LocalizedText.UISourceFrom.Key, "Count", "", "{0} ships")]
    public void TheTextIsLookedUpByKeyNameOrWhatTheTemplateSays(LocalizedText.UISourceFrom from, string word, string param, string shown)
    {
        LoadTexts(_texts);
        var label = Label<VaelTextLocalize>(from, word);
        label.param = param;
        label.sceneObject.isActive = true;
        RunFrames();
        Assert.That(label.Get<Text>()!.text, Is.EqualTo(shown));

        // Rows are often copies of one that is already shown.
        var copy = label.sceneObject.Copy(canvas.transform);
        RunFrames();
        Assert.That(copy.Get<Text>()!.text, Is.EqualTo(shown));
    }

    [Test]
    public void WhatAPageWritesWhenItOpensStays()
    {
        LoadTexts(_texts);
        var label = Label<VaelTextLocalize>(LocalizedText.UISourceFrom.Text, "Ok");
        label.sceneObject.isActive = true;
        label.Get<Text>()!.text = "Five ships";
        RunFrames();
        Assert.That(label.Get<Text>()!.text, Is.EqualTo("Five ships"));
    }

    [Test]
    public void AnUnknownTextKeepsWhatTheTemplateSays()
    {
        LoadTexts(_texts);
        var label = Label<VaelTextLocalizeKN>(LocalizedText.UISourceFrom.Text, "Typed {0}");
        label.sceneObject.isActive = true;
        RunFrames();
        Assert.That(label.Get<Text>()!.text, Is.EqualTo("Typed {0}"));
        label.Set(VaelLocalization.UI, "Test", "Count", "3");
        Assert.That(label.Get<Text>()!.text, Is.EqualTo("3 ships"));
    }

    [Test]
    public void ALabelWaitsUnseenForItsTextAlsoWhenItIsClosedMeanwhile()
    {
        var label = Label<VaelTextLocalize>(LocalizedText.UISourceFrom.Text, "Ok");
        var text = label.Get<Text>()!;
        text.color = Color.white.WithAlpha(0.8f);
        label.sceneObject.isActive = true;
        RunFrames();
        Assert.That((text.text, text.color.a), Is.EqualTo(("", 0f)));

        label.sceneObject.isActive = false;
        LoadTexts(_texts);
        label.sceneObject.isActive = true;
        Assert.That((text.text, text.color.a), Is.EqualTo(("Fine", 0.8f)));
    }

    [TestCase("", 43, 20)]
    [TestCase("Cn,9; En,-10; E,-5", 38, 20)]
    [TestCase("En,4;En;En,8", 47, 27)]
    public void TheFontOfTheLanguageChangesTheSize(string adjust, float size, float smallest)
    {
        LoadTexts(_texts);
        var font = new Font("Other", File.ReadAllBytes(ContentFolder.PathOf("Fonts/wqy-gb2312.ttf")));
        VaelFontLocalizeMgr.fonts = [font];
        VaelFontLocalizeMgr.fontSizeAdjusts = [adjust == "" ? 0 : 3];
        var label = Label<VaelTextLocalize>(LocalizedText.UISourceFrom.Text, "Ok");
        var text = label.Get<Text>()!;
        text.size = adjust == "" ? 43 : 40;
        text.smallestSize = 20;
        label.specialCaseAdjust = adjust;
        label.sceneObject.isActive = true;
        RunFrames();
        Assert.That((text.font, text.size, text.smallestSize), Is.EqualTo((font, size, smallest)));
    }

    private T Label<T>(LocalizedText.UISourceFrom from, string word) where T : LocalizedText, new()
    {
        var box = Box(word, 0, 0);
        box.isActive = false;
        box.Add<Text>().text = word;
        var label = box.Add<T>();
        label.sourceFrom = from;
        label.type = "Test";
        label.key = word;
        return label;
    }
}
