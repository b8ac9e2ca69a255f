public class TemplatesTest : EngineTest
{
    private static readonly string _folder = Path.Combine(TestContext.CurrentContext.TestDirectory, "templates", "content");

    private static readonly string[] _brokenDialog =
    [
        "1): rect=\"centre 10x10\" is no place: write \"fill\" with margins, or a corner, edge or \"center\" with offset and size",
        "1): <Object> has no \"nme\"; did you mean \"name\"?",
        "2): title=\"Box/Titel\": \"Box\" has no child \"Titel\"; did you mean \"Title\"?",
        "2): answers=\"Box/Yes, Box/Nope\": \"Box/Nope\": \"Box\" has no child \"Nope\" (Title, Yes, Halberd, Object)",
        "2): <QuestionBox> needs message, a Caption",
        "3): template=\"Skin/Panell\": there is no such template; did you mean \"Skin/Panel\"?",
        "5): there is no component <Captoin>; did you mean \"Caption\"?",
        "6): nothing on Yes or in it has \"txt\"; did you mean \"text\"?",
        "6): answer=\"Yess\" is no Answer; did you mean \"Yes\"?",
        "7): rect=\"fill\" needs a rectangle, but Halberd is an object of the world",
        "8): path=\"Tilte\": \"Box\" has no child \"Tilte\"; did you mean \"Title\"?",
        "9): image=\"ui/pannel\" is no PictureFile that exists; did you mean \"ui/panel\"?",
        "10): color=\"red\" is not a colour such as #ff8000",
        "12): \"Text\" stands in no component",
        "12): template=\"Dialogs/Broken\" leads back to itself",
    ];

    [SetUp]
    public void OpenExamples()
    {
        string[] pictures = ["ui/panel", "ui/button", "ui/button-main", "ui/frame", "hulls/halberd"];
        Resources.Register(typeof(PictureFile), new NameImporter(n => pictures.Contains(n) ? new PictureFile { name = n } : null, () => pictures));
        Resources.source = new FolderSource(DataFolder.persistent, _folder);
        Templates.layers["Ships"] = 9;
    }

    [Test]
    public void WhatIsNestedForEverIsTold()
    {
        File.WriteAllText(Path.Combine(DataFolder.persistent, "Deep.xml"),
            string.Concat(Enumerable.Repeat("<Object>", 10_000)) + string.Concat(Enumerable.Repeat("</Object>", 10_000)));
        Templates.Find("Deep");
        ExpectError("Deep.xml(1): <Object> is nested too deeply");
    }

    [Test]
    public void ADialogIsMadeOfSkins()
    {
        var dialog = Templates.Find("Dialogs/YesNo")!.Copy();
        var box = dialog.Get<QuestionBox>()!;

        Assert.That(dialog.name, Is.EqualTo("YesNo"));
        Assert.That((box.title.name, box.message.text), Is.EqualTo(("Title", "Are you sure?")));
        Assert.That(box.answers.Select(a => (a.answer, a.Get<PushButton>()!.style, a.Get<PushButton>()!.caption!.text)),
            Is.EqualTo(new[] { (Answer.Yes, "main", "Yes"), (Answer.No, "plain", "No") }));
        Assert.That(box.answers.Select(a => (a.Get<Picture>()!.image!.name, a.rect!.size)),
            Is.EqualTo(new[] { ("ui/button-main", new Vector2(300, 110)), ("ui/button", new Vector2(380, 110)) }));
        Assert.That(box.answers[0].transform.IsWithin(dialog.transform), "the copy refers to its own parts");
    }

    [Test]
    public void ModelsHoldRecordsFlagsAndPoints()
    {
        var ship = Templates.Find("Models/Halberd")!.Copy();
        var hull = ship.Get<Hull>()!;
        var sparks = Templates.Find("Effects/Blast")!.Get<Sparks>()!;

        Assert.That((ship.tag, ship.layer, ship.rect), Is.EqualTo(("Unit", 9, (RectTransform?)null)));
        Assert.That(hull.outline, Has.Length.EqualTo(6).And.Contains(new Vector2(70, 60)));
        Assert.That(hull.firePoints.Select(p => (p.name, p.place, p.angle)),
            Is.EqualTo(new[] { ("Bow", new Vector2(0, 110), 0f), ("Port", new Vector2(-60, 0), 90f) }));
        Assert.That(hull.firePoints[1].glow, Is.SameAs(ship.transform.Find("PortGlow")!.sceneObject));
        Assert.That((sparks.targets, sparks.colors[1].color.g), Is.EqualTo((Targets.Ships | Targets.Mines, 96 / 255f)));
    }

    [Test]
    public void AStyleGivesWhatTheElementDoesNotSay()
    {
        Write("Help", """
            <Object rect='fill'>
              <Text name='Head' style='title' size='50'>
                Help
              </Text>
              <Text name='Foot' style='titel' />
            </Object>
            """);
        var text = Templates.Find("Help")!.transform.Find("Head")!.Get<Text>()!;

        Assert.That((text.text, text.size, text.isBold, text.color.b), Is.EqualTo(("Help", 50f, true, 160 / 255f)));
        ExpectError("Help.xml(5): style=\"titel\" is no Text in Styles.xml; did you mean \"title\"?");
    }

    [Test]
    public void AUseReachesIntoTheTemplate()
    {
        Write("Bar", "<Object rect='top 0,0 *x80'> <Text name='Text' size='30' /> <Object name='Side'> <Text name='Note' /> </Object> </Object>");
        Write("Page", """
            <Object rect='center 500x900'>
              <Use template='Bar' name='Head' rect='top 0,-20' text='Hangar' style='title' Side.Note.text='12' Side.active='false' />
              <Use template='Bar' Side.Nota.text='12' />
            </Object>
            """);
        var head = Templates.Find("Page")!.Copy().transform.Find("Head")!;
        var title = head.Find("Text")!.Get<Text>()!;

        Assert.That((title.text, title.isBold, head.Find("Side/Note")!.Get<Text>()!.text), Is.EqualTo(("Hangar", true, "12")));
        Assert.That((head.rect!.size, head.Find("Side")!.sceneObject.isActive), Is.EqualTo((new Vector2(500, 80), false)), "still as wide as the page");
        ExpectError("Page.xml(3): Side.Nota.text: \"Side\" has no child \"Nota\"; did you mean \"Note\"?");
    }

    [Test]
    public void AFieldMayTakeAnotherTemplate()
    {
        var list = Templates.Find("Dialogs/PartList")!.Copy().Get<RowList>()!;
        Assert.That(list.row.sceneObject.scene, Is.Null);

        var row = list.row.sceneObject.Copy(list.content).Get<PartRow>()!;
        Assert.That(row.rect!.size, Is.EqualTo(new Vector2(list.content.size.X, 140)));
        Assert.That(row.fit.caption!.text, Is.EqualTo("Fit"));
        Assert.That(row.icon.transform.Find("Frame")!.Get<Picture>()!.rect!.size, Is.EqualTo(new Vector2(100)));
    }

    [Test]
    public void ASceneIsFilledFromItsFile()
    {
        Scenes.Load("Lobby");
        RunFrames();

        Assert.That(Scenes.current.rootObjects.Select(o => o.name), Is.EqualTo(new[] { "Eye", "Flagship", "Screen" }));
        var target = SceneObject.FindOne<Follower>()!.target;
        Assert.That(target, Is.SameAs(SceneObject.Find("/Flagship/HpBar")!.transform));
        Assert.That(target.position.X, Is.EqualTo(-40).Within(0.001f), "turned with its ship");

        var question = SceneObject.Find("Screen")!.transform.Find("Question")!;
        Assert.That(question.sceneObject.isActive, Is.False);
        Assert.That(question.Find("Box/Message")!.Get<Caption>()!.text, Is.EqualTo("Leave the fleet?"));
        Assert.That(question.Find("Box/No")!.sceneObject.isActive, Is.False);
    }

    [Test]
    public void AllMistakesAreToldAndTheRestLoads()
    {
        var dialog = Templates.Find("Dialogs/Broken")!;
        Assert.That(dialog.transform.Find("Box/Yes")!.Get<AnswerButton>(), Is.Not.Null);
        foreach (var mistake in _brokenDialog)
            ExpectError($"Dialogs/Broken.xml({mistake}");
    }

    [Test]
    public void TheCheckFindsTheMistakesOfAllFiles()
    {
        var mistakes = TemplateCheck.Run(_folder);

        Assert.That(mistakes.Select(m => m.file).Distinct(), Is.EqualTo(new[] { "Dialogs/Broken.xml", "Skin/Forgetful.xml" }));
        Assert.That(mistakes.TakeLast(2).Select(m => m.text), Is.EqualTo(new[]
        {
            "Forgetful.mood is lost in copies: mark the field behind it [Kept]",
            "Forgetful.friends refers to parts of the template even in copies: mark Friend with [Record]",
        }));
    }

    [Test]
    public void APartialTemplateLeavesFieldsToItsUser()
    {
        Write("Tab", "<Object partial='true'><Follower /></Object>");
        Write("Good", "<Object><Use template='Tab' target='/' /></Object>");
        Write("Bad", "<Object>\n<Use template='Tab' /></Object>");

        Assert.That(Templates.Find("Good")!.transform.Child(0).Get<Follower>()!.target.name, Is.EqualTo("Good"));
        Templates.Find("Bad");
        ExpectError("Bad.xml(2): <Follower> needs target, a Transform");
    }

    [TestCase("fill 50,130,50,170", 50, 170, 900, 1500)]
    [TestCase("center 900x520", 50, 640, 900, 520)]
    [TestCase("top 0,-40 800x70", 100, 1690, 800, 70)]
    [TestCase("bottomright -10,20 100x50", 890, 20, 100, 50)]
    [TestCase("bottom *-80x90", 40, 0, 920, 90)]
    [TestCase("left *x*", 0, 0, 1000, 1800)]
    public void RectanglesArePlacedInFewWords(string rect, float x, float y, float width, float height)
    {
        Write("Screen", $"<Object anchorMin='0,0' anchorMax='0,0' pivot='0,0' sizeDelta='1000,1800'><Object name='In' rect='{rect}' /></Object>");
        var inside = Templates.Find("Screen")!.Copy().transform.Find("In")!;
        var corners = new Vector2[4];
        ((RectTransform)inside).GetWorldCorners(corners);
        Assert.That((corners[0], corners[2] - corners[0]), Is.EqualTo((new Vector2(x, y), new Vector2(width, height))));
    }

    [Test]
    public void ACircleOfTemplatesIsTold()
    {
        Write("A", "<Object><Use template='B' /></Object>");
        Write("B", "<Object><Use template='C' /></Object>");
        Write("C", "<Object><Use template='B' /></Object>");

        Assert.That(Templates.Find("A"), Is.Not.Null);
        ExpectError("C.xml(1): template=\"B\" leads back to itself: B > C > B");
    }

    private static void Write(string name, string xml) => File.WriteAllText(Path.Combine(DataFolder.persistent, $"{name}.xml"), xml);
}
