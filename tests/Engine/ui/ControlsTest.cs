public class ControlsTest : UiTest
{
    private InputField Field()
    {
        var box = Box("field", 0, 0, 200, 60);
        box.Add<Image>();
        var label = Box("label", 0, 0, 200, 60, box.transform).Add<Text>();
        label.wraps = false;
        label.align = TextAlign.Left;
        var off = new SceneObject("field", box.transform) { isActive = false };
        var field = off.Add<InputField>();
        field.label = label;
        field.caret = Box("caret", 0, 0, 2, 40, label.transform).rect!;
        off.rect!.Fill();
        off.Add<Image>();
        off.isActive = true;
        return field;
    }

    private static void Press(params Key[] keys)
    {
        foreach (var key in keys)
            InputQueue.Press(key, true);
        foreach (var key in keys)
            InputQueue.Press(key, false);
        RunFrames(3);
    }

    [Test]
    public void AFieldTakesTextAndKeys()
    {
        var field = Field();
        var ended = "";
        field.onEndEdit += text => ended = text;
        Click(0, 0);
        Assert.That((field.hasFocus, Input.textArea is not null), Is.EqualTo((true, true)));
        InputQueue.Type("ship");
        InputQueue.Type("舰队");
        RunFrames();
        Press(Key.Left);
        Press(Key.Backspace);
        Assert.That(field.text, Is.EqualTo("ship队"));
        Press(Key.Control, Key.A);
        Press(Key.Control, Key.C);
        Press(Key.End);
        Press(Key.Control, Key.V);
        Press(Key.Return);
        Assert.That((field.text, ended, field.hasFocus), Is.EqualTo(("ship队ship队", "ship队ship队", false)));
    }

    [TestCase(0.35f, "x")]
    [TestCase(0, "oldx")]
    public void AQuickSecondPressMarksTheWholeText(float doublePressTime, string expected)
    {
        var field = Field();
        field.text = "old";
        PointerEvents.doublePressTime = doublePressTime;
        Click(90, 0);
        Click(90, 0);
        PointerEvents.doublePressTime = 0;
        InputQueue.Type("x");
        RunFrames();
        Assert.That(field.text, Is.EqualTo(expected));
    }

    [Test]
    public void LettersBeingComposedAreSeenAndKeepTheKeys()
    {
        var field = Field();
        field.marking = Box("marking", 0, 0, 2, 40, field.label.transform).rect!;
        Click(0, 0);
        InputQueue.Type("ship");
        InputQueue.Compose("jian");
        Press(Key.Backspace, Key.Return);
        Assert.That((field.text, field.label.text, field.marking.sceneObject.isActive), Is.EqualTo(("ship", "shipjian", true)));
        InputQueue.Compose("");
        InputQueue.Type("舰");
        RunFrames(3);
        Assert.That((field.text, field.label.text, field.marking.sceneObject.isActive), Is.EqualTo(("ship舰", "ship舰", false)));
    }

    /// <summary>Dialogs ask for these keys in their own frame hook, and pass the keys on.</summary>
    private class NextField : EngineComponent
    {
        public InputField from = null!, to = null!;

        public override void Update()
        {
            if (from.hasFocus && Input.WasPressed(Key.Return))
                to.Focus();
        }
    }

    [Test]
    public void ReturnCanLeadToTheNextField()
    {
        var (first, second) = (Field(), Field());
        var way = Add<NextField>();
        (way.from, way.to) = (first, second);
        first.Focus();
        Press(Key.Return);
        Assert.That((first.hasFocus, second.hasFocus), Is.EqualTo((false, true)));

        // What was typed is wrong, so the player stays with it.
        (way.from, way.to) = (second, second);
        Press(Key.Return);
        Assert.That(second.hasFocus);
    }

    /// <summary>Counts what it is told.</summary>
    private class Listener : EngineComponent
    {
        public readonly List<object> heard = [];
        public void Hear(string word) => heard.Add(word);
        public void Hear(bool isOn) => heard.Add(isOn);
    }

    [Test]
    public void TemplatesSayWhomAControlCalls()
    {
        var listener = Add<Listener>();
        var (button, toggle) = (Box("button", 0, 0), Box("toggle", 0, 200));
        foreach (var box in new[] { button, toggle })
        {
            box.isActive = false;
            box.Add<Image>();
            box.Add<Call>().target = listener.sceneObject;
            box.Get<Call>()!.method = "Hear";
        }

        button.Get<Call>()!.argument = "launch";
        button.Add<Button>();
        toggle.Add<Toggle>();
        button.isActive = toggle.isActive = true;
        Click(0, 0);
        Click(0, 200);
        Assert.That(listener.heard, Is.EqualTo(new object[] { "launch", true }));
    }

    [Test]
    public void KeysOfOneSlowFrameKeepTheirOrder()
    {
        var field = Field();
        Click(0, 0);
        InputQueue.Type("ab");
        RunFrames();
        foreach (var (key, down) in new[]
        {
            (Key.Control, true), (Key.A, true), (Key.A, false), (Key.C, true), (Key.Control, false), (Key.C, false), (Key.End, true), (Key.End, false),
        })
            InputQueue.Press(key, down);
        InputQueue.Type("c");
        InputQueue.Press(Key.Backspace, true);
        InputQueue.Press(Key.Backspace, false);
        InputQueue.Type("d");
        RunFrames(12);
        Assert.That((field.text, Clipboard.text), Is.EqualTo(("abd", "ab")));
    }

    [TestCase(FieldKind.Digits, "a1b2\n3", "123")]
    [TestCase(FieldKind.Any, "a\nb", "ab")]
    [TestCase(FieldKind.Password, "key", "key")]
    public void AFieldTakesOnlyWhatItShould(FieldKind kind, string typed, string expected)
    {
        var field = Field();
        field.kind = kind;
        Click(0, 0);
        InputQueue.Type(typed);
        RunFrames(2);
        Assert.That(field.text, Is.EqualTo(expected));
        Assert.That(field.label.text, Is.EqualTo(kind == FieldKind.Password ? "•••" : expected));
    }

    [Test]
    public void ASliderFollowsTheFinger()
    {
        var box = Box("slider", 0, 0, 400, 60);
        box.Add<Image>();
        var slider = box.Add<Slider>();
        slider.max = 10;
        var heard = new List<float>();
        slider.onChange += heard.Add;
        Drag((-200, 0), (0, 0), (500, 0));
        Assert.That(heard, Is.EqualTo(new[] { 5f, 10f }));
    }

    private ScrollView Scroll(float contentHeight)
    {
        var view = Box("view", 0, 0, 200, 400);
        view.Add<Image>();
        var content = Box("content", 0, 0, 200, contentHeight, view.transform);
        content.rect!.anchorMin = new Vector2(0.5f, 1);
        content.rect.anchorMax = new Vector2(0.5f, 1);
        content.rect.pivot = new Vector2(0.5f, 1);
        content.rect.anchoredPosition = Vector2.Zero;
        var scroll = view.Add<ScrollView>();
        scroll.content = content.rect;
        return scroll;
    }

    [Test]
    public void ContentThatFitsStaysAtTheTop()
    {
        var scroll = Scroll(contentHeight: 100);
        scroll.position = Vector2.Zero;
        Assert.That(scroll.content.localPosition.Y, Is.EqualTo(200));
    }

    [Test]
    public void AScrollViewIsDraggedFlungAndComesBack()
    {
        var scroll = Scroll(contentHeight: 1400);
        Assert.That(scroll.position.Y, Is.EqualTo(1));
        Drag((0, 0), (0, 50), (0, 100), (0, 150));
        Assert.That(scroll.position.Y, Is.InRange(0.5f, 0.9f));
        var left = scroll.position.Y;
        RunFrames(10);
        Assert.That(scroll.position.Y, Is.LessThan(left), "it glides on");
        scroll.position = Vector2.Zero;
        Assert.That(scroll.content.localPosition.Y, Is.EqualTo(1200).Within(0.01));
        Drag((0, 0), (0, 100), (0, 200));
        Assert.That(scroll.content.localPosition.Y, Is.GreaterThan(1200));
        Run(seconds: 2);
        Assert.That(scroll.content.localPosition.Y, Is.EqualTo(1200).Within(0.5));
        InputQueue.MoveMouse(Pixel(0, 0));
        InputQueue.Scroll(new Vector2(0, 1));
        RunFrames();
        Assert.That(scroll.content.localPosition.Y, Is.EqualTo(1080).Within(0.5));
    }

    [Test]
    public void TheFirstFingerScrolls()
    {
        var scroll = Scroll(contentHeight: 1400);
        foreach (var phase in new[] { TouchPhase.Began, TouchPhase.Moved, TouchPhase.Moved, TouchPhase.Ended })
        {
            InputQueue.Touch(1, phase, Pixel(0, phase == TouchPhase.Began ? 0 : 100));
            InputQueue.Touch(2, phase, Pixel(50, phase == TouchPhase.Began ? 0 : 100));
            RunFrames();
            if (phase == TouchPhase.Moved)
                Assert.That(scroll.content.localPosition.Y, Is.EqualTo(300).Within(0.5));
        }
    }

    [Test]
    public void AScrollViewThatIsHiddenInTheMiddleOfADragRestsAtItsEnd()
    {
        var scroll = Scroll(contentHeight: 1400);
        InputQueue.PressMouse(0, true, Pixel(0, 0));
        RunFrames();
        InputQueue.MoveMouse(Pixel(0, -100));
        RunFrames(2);
        scroll.sceneObject.isActive = false;
        InputQueue.PressMouse(0, false, Pixel(0, -100));
        RunFrames(2);
        scroll.sceneObject.isActive = true;
        Assert.That(scroll.content.localPosition.Y, Is.LessThan(199));
        Run(seconds: 2);
        Assert.That(scroll.content.localPosition.Y, Is.EqualTo(200).Within(0.5));
    }

    [Test]
    public void ADropdownTellsOnlyRealChanges()
    {
        var box = Box("language", 0, 0, 300, 80);
        box.isActive = false;
        box.Add<Image>();
        var dropdown = box.Add<Dropdown>();
        dropdown.label = Box("label", 0, 0, 300, 80, box.transform).Add<Text>();
        dropdown.list = Box("list", 0, -200, 300, 300, box.transform);
        dropdown.list.Add<VerticalLayout>().fillsWidth = true;
        var row = Box("row", 0, 0, 300, 80, dropdown.list.transform);
        row.Add<Image>();
        row.Add<LayoutElement>().preferredHeight = 80;
        Box("text", 0, 0, 300, 80, row.transform).Add<Text>().isTarget = false;
        dropdown.row = row.Add<Button>();
        dropdown.options = ["English", "中文"];
        box.isActive = true;

        var heard = new List<int>();
        dropdown.onChange += heard.Add;
        dropdown.value = -1;
        Assert.That(dropdown.label.text, Is.Empty);
        dropdown.SetQuietly(0);
        Click(0, 0);
        Click(0, -170);
        Assert.That((dropdown.label.text, dropdown.value), Is.EqualTo(("中文", 1)));
        Click(0, 0);
        Click(0, -170);
        Click(0, 0);
        Click(0, 900);
        Assert.That(heard, Is.EqualTo(new[] { 1 }));
        Assert.That(dropdown.list.isActive, Is.False);

        Click(0, 0);
        InputQueue.Press(Key.Escape, true);
        RunFrames();
        Assert.That((dropdown.list.isActive, dropdown.value), Is.EqualTo((false, 1)));
    }
}
