public class ToggleTest : WidgetTest
{
    private readonly List<string> _told = [];

    [Test]
    public void OneOfAGroupIsOn()
    {
        var (group, a, b, c) = Group();
        Assert.That(_told, Is.EqualTo((string[])["B False 3", "C False 3", "A True 3"]));
        _told.Clear();

        Tap(b.transform);
        Assert.That(_told, Is.EqualTo((string[])["A False 0", "B True 0"]));
        Assert.That((IsRefused(() => Tap(b.transform)), b.isOn), Is.EqualTo((true, true)));

        group.allowAllOff = true;
        Assert.That((IsRefused(() => Tap(b.transform)), b.isOn), Is.EqualTo((false, false)));
        c.SetValue(true, false);
        Assert.That((a.isOn, b.isOn, c.isOn, _told.Count), Is.EqualTo((false, false, true, 3)));
    }

    [Test]
    public void AToggleWithoutAPictureDropsTheOneThatSaysOn()
    {
        var (_, a, b, _) = Group();
        Assert.That(b.imageMain!.sprite == null);
        b.Get<Button>()!.look = ControlLook.Sprite;
        b.spriteOn = Resources.Load<Sprite>("icons/check");
        Tap(b.transform);
        Assert.That(b.imageMain.sprite, Is.EqualTo(b.spriteOn).And.Not.Null);
        Tap(a.transform);
        Assert.That(b.imageMain.sprite == null);
    }

    /// <summary>Scripts don't know which page is open.</summary>
    [Test]
    public void AToggleCanBeBlockedBeforeItIsSeenAndWhenItIsGone()
    {
        var (_, a, b, _) = Group();
        var page = new SceneObject("Page");
        page.isActive = false;
        var hidden = b.sceneObject.Copy(page.transform).Get<VaelToggle>()!;
        Assert.That(hidden.interactable);
        hidden.onCheck = _ => -1;
        hidden.UpdateState();
        page.isActive = true;
        Assert.That(hidden.interactable, Is.False);

        a.sceneObject.Destroy();
        RunFrames();
        a.interactable = false;
    }

    [TestCase("B", "", "B")]
    [TestCase("gone", "C", "C")]
    [TestCase("gone", "", "A")]
    public void AGroupRemembersItsChoice(string kept, string byDefault, string on)
    {
        Preferences.SetString("VaelToggleGroup_Pages", kept);
        var (_, a, b, c) = Group("Pages", byDefault);
        Assert.That(new[] { a, b, c }.Single(t => t.isOn).name, Is.EqualTo(on));
        Tap(a.transform);
        Tap(b.transform);
        Assert.That(Preferences.GetString("VaelToggleGroup_Pages", ""), Is.EqualTo("B"));
    }

    [Test]
    public void ADisabledToggleGreysAndOnlyHearsItsClicks()
    {
        var (_, a, b, _) = Group();
        var label = b.textLabel!;
        var state = 0;
        b.onCheck = _ => state;
        b.onClick = _ => _told.Add("click");
        b.onDisableClick = _ => _told.Add("disabled");
        b.UpdateState();
        _told.Clear();
        Assert.That((IsRefused(() => Tap(b.transform)), b.isOn, label.color), Is.EqualTo((true, false, VaelUISetting.DisableColor.WithAlpha(ink.a))));
        Assert.That(_told, Is.EqualTo((string[])["click", "disabled"]));

        state = 1;
        b.UpdateState();
        Tap(b.transform);
        Assert.That((b.isOn, a.isOn, label.color), Is.EqualTo((true, false, ink)));

        // Somebody has to be on, so it keeps the choice even when it can't be used any more.
        state = 0;
        b.UpdateState();
        Assert.That((b.isOn, b.disable, b.imageOn!.enabled), Is.EqualTo((true, true, false)));
    }

    /// <summary>Two ways to switch it off, and each darkens the words once.</summary>
    [TestCase(true, false)]
    [TestCase(false, true)]
    [TestCase(true, true)]
    public void ASwitchThatIsOffCanBeRead(bool disable, bool blocked)
    {
        var toggle = Resources.Load<SceneObject>("GUI/Prefab/Toggle")!.Copy(manager.transform).Get<VaelSingleToggle>()!;
        var (picture, words) = (toggle.imageMain!, toggle.textLabel!);
        var ink = words.color;
        if (disable)
            toggle.disable = true;
        if (blocked)
            toggle.interactable = false;
        Assert.That(picture.color.a, Is.Zero, "nothing lies over the words");
        Assert.That(words.color.Equals(ink), Is.EqualTo(blocked), "a blocked button dims all that lies on it");
    }

    [Test]
    public void ASingleToggleKeepsItsState()
    {
        VaelSingleToggle Make()
        {
            var box = ButtonBox("Sound");
            var made = box.Add<VaelSingleToggle>();
            made.perfName = "Sound";
            made.defaultState = true;
            made.fade = true;
            made.imageOn = Part<Image>("On", box);
            Show(box);
            return made;
        }

        var first = Make();
        Assert.That(first.isOn, Is.True);
        Tap(first.transform);
        Run(seconds: 0.2f);
        Assert.That(first.imageOn!.color.a, Is.Zero);
        first.sceneObject.Destroy();
        Assert.That(Make().isOn, Is.False);
    }

    private (VaelToggleGroup group, VaelToggle a, VaelToggle b, VaelToggle c) Group(string kept = "", string byDefault = "")
    {
        var top = Box("Group");
        var group = top.Add<VaelToggleGroup>();
        group.perfName = kept;
        var made = new[] { "A", "B", "C" }.Select((name, i) =>
        {
            var box = ButtonBox(name, i * 250 - 250, 0, top.transform);
            var toggle = box.Add<VaelToggle>();
            toggle.toggleGroup = group;
            toggle.defaultState = name == byDefault;
            toggle.imageOn = Part<Image>("On", box);
            Part<Text>("Label", box);
            toggle.onValueChanged = (t, isOn, trigger) => _told.Add($"{t.name} {isOn} {trigger}");
            box.isActive = true;
            return toggle;
        }).ToArray();
        Show(top);
        return (group, made[0], made[1], made[2]);
    }
}
