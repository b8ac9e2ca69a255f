public class MessageBoxesTest : GameUiTest
{
    [Test]
    public void ALongMessageIsScrolledAndCanStillBeAnswered()
    {
        var box = VaelModalDialogManager.ShowWindow_MessageBoxOK()!;
        Run(seconds: 0.1f);
        box.ShowMsgWithText(string.Join('\n', Enumerable.Repeat("All ships return to the dock.", 80)));
        Run(seconds: 0.4f);
        var scroll = box.GetBelow<ScrollView>()!;
        Assert.That(scroll.position.Y, Is.EqualTo(1), "begins at the top");
        Assert.That((scroll.rect!.size.Y, scroll.content.size.Y > 2000), Is.EqualTo((1100f, true)));
        Tap(box.transform.Find("Box/Answers/OK")!);
        Assert.That(box.shown, Is.False);
    }

    [Test]
    public void ABoxSpeaksTheLanguageOfThePlayer()
    {
        GameLoader.LoadTexts("ChineseSimplified");
        var box = VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowLabel("ConnectionLost").ShowYes("").ShowOK("OK").ShowMsg(null).ShowNoWithText(null);
        Assert.That((box.textLabel!.text, box.textYes!.text, box.textMessage!.text, box.textNo!.text), Is.EqualTo(("连接已断开", "是", "", "")));
    }

    [Test]
    public void AnotherLanguageIsKeptForTheNextStart()
    {
        ZTOption.languageChoice.Set("English");
        ZTMsgBoxOption.ShowSubWindow();
        var languages = SceneObject.FindOne<ZTMsgBoxOption>()!.dropdownLanguage;
        Assert.That(languages.options[languages.value], Is.EqualTo("English"));
        languages.value = 1;
        Assert.That(VaelPopupTextWindow.IsShown(), Is.False, "nothing new");
        languages.value = 2;
        Assert.That((ZTOption.languageChoice.value, VaelPopupTextWindow.IsShown()), Is.EqualTo(("ChineseSimplified", true)));
        Run(seconds: 0.4f);
        VaelModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
        Assert.That(VaelPopupTextWindow.IsShown(), Is.False);
    }

    [Test]
    public void AStoryTypesItselfAndATapGoesToTheEndOfTheLine()
    {
        var dialog = manager.Show("MessageBoxStory")!;
        var story = dialog.Get<ZTMsgBoxStory>()!;
        story.Init("S0");
        string Typed() => story.textContent.text.Split("<color=#00000000>")[0];

        Tap(540, 900);
        Assert.That(Typed(), Is.Empty, "a short rest first");
        Run(seconds: 0.7f);
        RunFrames(4);
        Assert.That(Typed(), Is.EqualTo("The"));
        Tap(540, 900);
        Assert.That(Typed().Trim(), Does.EndWith("and no order."));
        Run(seconds: 0.2f);
        Assert.That(Typed(), Does.Contain("and no order.\n\nWe b"));
        Tap(540, 900);
        Tap(540, 900);
        Assert.That(Typed().Trim(), Does.EndWith("are waiting."), "at the end of a line the next one");
        for (var taps = 0; !story.textContinue.sceneObject.isActive; taps++)
        {
            Tap(540, 900);
            Assert.That(taps, Is.LessThan(20));
            Run(seconds: 0.1f);
        }

        Assert.That((Typed(), dialog.shown), Is.EqualTo((VaelLocalization.Get(4, "Default", "S0"), true)));
        Assert.That(story.textContinue.text, Is.EqualTo("Click to go on"));
        Tap(540, 900);
        Assert.That((dialog.shown, dialog.exitCode), Is.EqualTo((false, ModalDialogExitCode.Ok)));
    }

    [Test]
    public void ASceneGoesOnWithEachTapOnceTheLineIsWritten()
    {
        VaelResourceManager.Create_Resources();
        var dialog = manager.Show("MessageBoxScene")!;
        var scene = dialog.Get<ZTMsgBoxScene>()!;
        string[] lines = ["The first two are bait.", "Then let's eat the bait quickly."];
        scene.Show(new ZTDialogStage { dialogItems = [.. lines.Select(line => new ZTDialogItem { content = line })] });
        Run(seconds: 0.2f);
        string Said() => scene.words.Get<Text>()!.text;
        Assert.That(Said(), Does.Contain("<color=#00000000>"));
        Tap(540, 900);
        Assert.That(Said(), Is.EqualTo(lines[0]));
        Tap(540, 900);
        Run(seconds: 5);
        Assert.That(Said(), Is.EqualTo(lines[1]));
        Tap(540, 900);
        Assert.That(dialog.shown, Is.False);
    }

    /// <summary>Nobody speaks from a fight in which his ship has no part.</summary>
    [TestCase("MH_Navigator,MH_Corsair", "MH_Corsair", "MH_Navigator")]
    [TestCase("MH_Navigator,MH_Wingleader", "MH_Wingleader", "MH_Navigator")]
    [TestCase("MH_Wingleader,MH_Marksman", "MH_Wingleader", "MH_Marksman")]
    [TestCase("MH_Wingleader", "MH_Wingleader", "MH_Wingleader")]
    [TestCase("", "MH_Corsair", "MH_Navigator")]
    public void CaptainsAboardSpeakForThoseAtHome(string crew, string first, string second)
    {
        VaelResourceManager.Create_Resources();
        ConfigPartQuality.Init();
        ConstCommon.Init();
        PartDefine.Init();
        InfoStyle.Init();
        InfoFaction.Init();
        var scene = manager.Show("MessageBoxScene")!.Get<ZTMsgBoxScene>()!;
        scene.SetCrew(crew.Split(',', StringSplitOptions.RemoveEmptyEntries));
        scene.Show(new ZTDialogStage
        {
            dialogActors = [new DialogActor { actorId = 1, actorName = "MH_Corsair" }, new DialogActor { actorId = 2, actorName = "MH_Navigator" }],
            dialogItems = [new ZTDialogItem { actorId = 1, content = "At towers?" }, new ZTDialogItem { actorId = 2, content = "Take the cannons." }],
        });
        Assert.That(scene.textName.text, Is.EqualTo(PartDefine.GetNameText(first)));
        scene.words.Finish();
        scene.OnPointerDown(new PointerEvent());
        Assert.That(scene.textName.text, Is.EqualTo(PartDefine.GetNameText(second)));
        Assert.That(scene.imageSpeaker.enabled);

        scene.SetCrew([]);
        scene.Show(new ZTDialogStage { dialogActors = [new DialogActor { actorName = "MH_Stranger" }], dialogItems = [new ZTDialogItem { content = "Who am I?" }] });
        Assert.That(scene.imageSpeaker.enabled, Is.False, "without a picture he is only heard");
    }

    [Test]
    public void AnEmptyStoryClosesByItself()
    {
        var texts = new System.Xml.XmlDocument();
        texts.LoadXml("<Lang><Default><Nothing></Nothing></Default></Lang>");
        VaelLocalization.LoadDocManaul(texts, VaelLocalization.UseDefineStart);
        var dialog = manager.Show("MessageBoxStory")!;
        dialog.Get<ZTMsgBoxStory>()!.Init("Nothing");
        Run(seconds: 0.5f);
        Assert.That((dialog.shown, manager.IsInModel()), Is.EqualTo((false, false)));
    }
}
