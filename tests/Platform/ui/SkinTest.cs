/// <summary>The pieces of the skin under a finger, the wheel and keys: a rectangle that lies wrongly shows here.</summary>
public class SkinTest : PictureTest
{
    protected override (int width, int height) size => (540, 960);

    private SceneObject _page = null!;

    [SetUp]
    public void OpenPage()
    {
        Screen.Resize(size.width, size.height);
        File.WriteAllText(Path.Combine(DataFolder.persistent, "Page.xml"), """
            <Object rect="fill">
              <Use template="GUI/Skin/Toggle" name="Toggle" rect="top 0,-20 800x80" text="Music" />
              <Use template="GUI/Skin/Checkbox" name="Checkbox" rect="top 0,-120 800x80" text="Damage" />
              <Use template="GUI/Skin/Slider" name="Slider" rect="top 0,-220 800x80" />
              <Use template="GUI/Skin/InputField" name="Field" rect="top 0,-320 800x88" />
              <Use template="GUI/Skin/Dropdown" name="Choice" rect="top 0,-420 800x88" options="Slow,Fast" value="0" />
              <Object name="Tabs" rect="top 0,-820 800x88">
                <HorizontalLayout fillsWidth="true" /> <ToggleGroup />
                <Use template="GUI/Skin/Tab" name="First" text="Arms" isOn="true" group=".." />
                <Use template="GUI/Skin/Tab" name="Second" text="Armour" group=".." />
              </Object>
              <Use template="GUI/Skin/ScrollView" name="List" rect="top 0,-1000 800x400">
                <At path="Content">
                  <Use template="GUI/Skin/Row" text="1" /> <Use template="GUI/Skin/Row" text="2" /> <Use template="GUI/Skin/Row" text="3" />
                  <Use template="GUI/Skin/Row" text="4" /> <Use template="GUI/Skin/Row" text="5" /> <Use template="GUI/Skin/Row" text="6" />
                </At>
              </Use>
            </Object>
            """);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        _page = Resources.Load<SceneObject>("Page")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        RunFrames(2);
    }

    [TestCase("Toggle", 0.02f)]
    [TestCase("Toggle", 0.95f)]
    [TestCase("Checkbox", 0.02f)]
    [TestCase("Checkbox", 0.95f)]
    public void ASwitchTakesATouchAnywhereOnItsRow(string name, float across)
    {
        Tap(Place(name, across));
        Assert.That(_page.transform.Find(name)!.Get<Toggle>()!.isOn);
    }

    [Test]
    public void TabsFollowTheFinger()
    {
        Tap(Place("Tabs/Second", 0.5f));
        Assert.That(Part<ToggleGroup>("Tabs").active!.name, Is.EqualTo("Second"));
        Assert.That(_page.transform.Find("Tabs/First/On")!.sceneObject.isActive, Is.False);
    }

    [Test]
    public void ASliderKeepsItsKnobUnderTheFinger()
    {
        Swipe(Place("Slider", 0.1f), Place("Slider", 0.75f));
        var knob = _page.transform.Find("Slider/Way/Knob")!.position.X;
        Assert.That(knob, Is.EqualTo(Place("Slider", 0.75f).X).Within(2));
    }

    [Test]
    public void AFieldTakesATouchAndKeys()
    {
        Tap(Place("Field", 0.5f));
        InputQueue.Type("第三舰队");
        RunFrames(2);
        Assert.That(Part<InputField>("Field").text, Is.EqualTo("第三舰队"));
    }

    [Test]
    public void AListOffersItsEntriesBelowIt()
    {
        Tap(Place("Choice", 0.5f));
        // The second row: 88 for the field, 4 between, 12 inside, 80 for a row and 6 between two, at half size.
        Tap(Place("Choice", 0.5f) - new Vector2(0, (44 + 4 + 12 + 86 + 40) / 2));
        Assert.That(Part<Dropdown>("Choice").value, Is.EqualTo(1));
    }

    [Test]
    public void ALongListScrollsToItsEntry()
    {
        var choice = Part<Dropdown>("Choice");
        choice.options = [.. Enumerable.Range(0, 30).Select(i => $"Zone {i}")];
        choice.value = 20;
        Tap(Place("Choice", 0.5f));
        Assert.That(choice.list.rect!.size.Y, Is.EqualTo(960), "half the screen");

        // The chosen entry is in sight, and one row above it the entry before.
        Tap(SceneObject.Find("Zone 20")!.transform.position.Flat() + new Vector2(0, 43));
        Assert.That(choice.value, Is.EqualTo(19));
    }

    [Test]
    public void RowsScrollByFingerWheelAndBar()
    {
        var list = Part<ScrollView>("List");
        Swipe(Place("List", 0.5f), Place("List", 0.5f) + new Vector2(0, 30));
        Run(seconds: 1);
        Assert.That(list.position.Y, Is.LessThan(0.9f));
        InputQueue.MoveMouse(Place("List", 0.5f));
        InputQueue.Scroll(new Vector2(0, 9));
        RunFrames(2);
        Assert.That(list.position.Y, Is.EqualTo(1).Within(0.01f));
        Tap(Place("List", 0.99f) - new Vector2(0, 98));
        Assert.That(list.position.Y, Is.EqualTo(0).Within(0.05f));
    }

    private T Part<T>(string path) where T : class => _page.transform.Find(path)!.Get<T>()!;

    /// <summary>A point on the middle line of an object, in pixels.</summary>
    private Vector2 Place(string path, float across)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        ((RectTransform)_page.transform.Find(path)!).GetWorldCorners(corners);
        return Vector2.Lerp((corners[0] + corners[1]) / 2, (corners[2] + corners[3]) / 2, across);
    }

    private static void Tap(Vector2 at)
    {
        InputQueue.Touch(1, TouchPhase.Began, at);
        InputQueue.Touch(1, TouchPhase.Ended, at);
        RunFrames(12);
    }

    private static void Swipe(Vector2 from, Vector2 to)
    {
        InputQueue.Touch(1, TouchPhase.Began, from);
        for (var i = 1; i <= 6; i++)
        {
            RunFrames();
            InputQueue.Touch(1, TouchPhase.Moved, Vector2.Lerp(from, to, i / 6f));
        }

        RunFrames();
        InputQueue.Touch(1, TouchPhase.Ended, to);
        RunFrames(2);
    }
}
