/// <summary>What a screen full of texts and pictures costs, with a device that draws nothing.</summary>
internal static class UiFigures
{
    private const int Count = 2000;

    /// <summary>2,000 elements of which nothing changes.</summary>
    [Figure(0.2, FigureAttribute.Milliseconds)]
    public static double StillScreen()
    {
        MakeScreen();
        return Measure.Milliseconds(Frame);
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double StillScreenBytes()
    {
        MakeScreen();
        return Measure.Bytes(Frame);
    }

    /// <summary>How many texts are set again when 100 of 1,000 change.</summary>
    [Figure(100, "texts")]
    public static double ChangedTexts()
    {
        var texts = MakeScreen();
        Frame();
        var before = Counted.drawn;
        for (var i = 0; i < 100; i++)
            texts[i * 7].text = $"舰队 {i + 5000}";
        Frame();
        return Counted.drawn - before;
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double ChangedTextBytes()
    {
        var (texts, turn) = (MakeScreen(), 0);
        string[] words = ["舰队 3150", "舰队 6420"];
        return Measure.Bytes(() =>
        {
            turn ^= 1;
            for (var i = 0; i < 100; i++)
                texts[i * 7].text = words[turn];
            Frame();
        });
    }

    /// <summary>A full screen with one object that is switched on and off in turn.</summary>
    [Figure(0.4, FigureAttribute.Milliseconds)]
    public static double BlinkingScreen()
    {
        var blinks = MakeScreen()[500].sceneObject;
        return Measure.Milliseconds(() =>
        {
            blinks.isActive = !blinks.isActive;
            Frame();
        });
    }

    private static void Frame() => GameLoop.Step(1 / 60f);

    private static List<Text> MakeScreen()
    {
        new SceneObject("Camera").Add<Camera>();
        var top = Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy();
        var texts = new List<Text>();
        for (var i = 0; i < Count / 2; i++)
        {
            var box = new SceneObject("Row", top.transform);
            box.rect!.sizeDelta = new Vector2(60, 30);
            box.rect.anchoredPosition = new Vector2(i % 20 * 60 - 600, i / 20 * 30 - 750);
            box.Add<Image>().color = new Color(0.2f, 0.3f, 0.4f);
            var label = new SceneObject("Text", box.transform);
            label.rect!.Fill();
            var text = label.Add<Counted>();
            text.text = $"舰队 {i}";
            text.size = 14;
            texts.Add(text);
        }

        Frame();
        return texts;
    }

    private sealed class Counted : Text
    {
        public static int drawn;

        protected override void OnLetters(Span<Vertex> corners) => drawn++;
    }
}
