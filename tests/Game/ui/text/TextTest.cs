/// <summary>Texts on a canvas, with the words and pictures of the game.</summary>
public abstract class TextTest : UiTest
{
    [SetUp]
    public void LoadPictures()
    {
        VaelResourceManager.Create_Resources();
        ConfigInlineIcon.Init();
        InlineManager.Init(ConfigInlineIcon.maxId);
    }

    protected static void LoadTexts(params (string name, string text)[] texts)
    {
        VaelLocalization.InitEnv("English");
        VaelLocalization.LoadFromResources();
        VaelLocalization.langIndexDicts[VaelLocalization.UI]["Test"] = texts.ToDictionary(t => t.name, t => t.text);
    }

    protected T Show<T>(string text, float width = 800) where T : Text, new()
    {
        var shown = Box("Text", 0, 0, width, 400).Add<T>();
        shown.text = text;
        RunFrames();
        return shown;
    }
}
