/// <summary>The dialogs and messages of the game as players see them, in both languages.</summary>
[TestFixture("English")]
[TestFixture("ChineseSimplified")]
public class UiPicturesTest(string language) : PictureTest
{
    private static readonly string _folder = Path.GetFullPath(Path.Combine(TestContext.CurrentContext.TestDirectory, "../../../ui/pictures"));

    protected override (int width, int height) size => (1080, 1920);

    [SetUp]
    public void BeginUi()
    {
        GameLoader.LoadTexts(language);
        Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy();
        RunFrames(2);
    }

    [Test]
    public void Question()
    {
        VaelModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowLabel("ConnectionLost").ShowMsg("LineCut").ShowYes("Quit").ShowNo("Cancel");
        Expect("question");
    }

    [Test]
    public void Languages()
    {
        ZTMsgBoxOption.ShowSubWindow();
        RunFrames();
        SceneObject.FindOne<ZTMsgBoxOption>()!.dropdownLanguage.value = 2;
        Expect("languages");
    }

    [Test]
    public void Story()
    {
        var story = VaelModalDialogManager.ShowWindow("MessageBoxStory")!.Get<ZTMsgBoxStory>()!;
        story.Init("S0");
        Pass(seconds: 1);
        for (var taps = 0; taps < 2; taps++)
        {
            story.OnPointerDown(new PointerEvent());
            Pass(seconds: 0.1f);
        }

        Expect("story");
    }

    [Test]
    public void MenusAndMessages()
    {
        VaelMsgScrollSimple.ShowMsg(VaelLocalization.Get("InitState", "URUpdate_Download"));
        foreach (var key in new[] { "GameNewLoad", "GameInitLoad", "UserLogin" })
        {
            VaelMsgScrollManager.ShowMsg(VaelLocalization.Get("InitState", key));
            Pass(seconds: 0.4f);
        }

        VaelPopupMenu.ShowPopupMenu(new Vector2(560, 1500), list =>
        {
            foreach (var key in new[] { "OK", "Cancel", "Quit" })
                list.AddButton(key)!.InitNormal(VaelLocalization.GetUI("Button", key), null).interactable = key != "Cancel";
        });
        VaelPopupTextWindow.ShowMsg(VaelLocalization.GetUI("Button", "Quit"), new Vector2(300, 1300));
        VaelPopupFixWidthWindow.ShowMsg(VaelLocalization.GetUI("InitUI", "DownloadNewVerisonText"), new Vector2(60, 300));
        VaelResourceManager.Create_Resources();
        ConfigInlineIcon.Init();
        InlineManager.Init(ConfigInlineIcon.maxId);
        var price = $"{ConfigInlineIcon.Get("Money")} 3,150  {ConfigInlineIcon.Get("Crystal")} 20";
        VaelPopupHyperFixWidthWindow.ShowMsg($"{price}\n[H#{VaelLocalization.GetUI("Button", "Close")}#shop#]", new Vector2(60, 1050));
        VaelPopupFixWindow.ShowMsg(VaelLocalization.GetUI("InitUI", "DoNotQuit"), new Vector2(400, 560));
        Expect("messages");
    }

    [Test]
    public void Widgets()
    {
        VaelResourceManager.Create_Resources();
        ConfigInlineIcon.Init();
        InlineManager.Init(ConfigInlineIcon.maxId);
        QualityEffectManager.Create();
        QualityEffectManager.ResObjectLoad();
        Resources.source = new FolderSource([Path.Combine(_folder, "../widgets"), .. ContentFolder.roots]);
        var shown = Resources.Load<SceneObject>("Widgets")!.Copy(VaelModalDialogManager.instance!.transform);
        foreach (var text in shown.GetAllBelow<Text>())
            if (text.text.Split('.') is ["UI" or "Core", _, _])
                text.text = VaelLocalization.GetWithFullKey(text.text);

        shown.GetAllBelow<VaelButton>().FindAll(b => b.name.EndsWith("Off")).ForEach(b => b.interactable = false);
        shown.GetAllBelow<VaelToggle>()[2].disable = true;
        shown.GetBelow<ProgressButton>()!.Show(4, null);
        for (var quality = 0; quality < 6; quality++)
        {
            var icon = Resources.Load<SceneObject>("GUI/Pieces/RewardLook")!.Copy(shown.transform.Find("Column/Icons"));
            QualityEffectManager.Get(icon.rect!, quality, quality * 5);
        }

        Pass(seconds: 1);
        Expect("widgets");
    }

    [Test]
    public void ListsAndLinks()
    {
        VaelResourceManager.Create_Resources();
        ConfigInlineIcon.Init();
        InlineManager.Init(ConfigInlineIcon.maxId);
        Resources.source = new FolderSource([Path.Combine(_folder, "../widgets"), .. ContentFolder.roots]);
        var shown = Resources.Load<SceneObject>("Lists")!.Copy(SceneObject.Find("SceneUI/Pages")!.transform);
        string[] keys = ["OK", "Cancel", "Quit", "Close", "Yes", "No"];
        var list = shown.GetBelow<ListView>()!;
        foreach (var key in keys)
            list.CreateTextButton(VaelLocalization.GetUI("Button", key));
        list.SetItemInteractable("ItemTextButton_" + VaelLocalization.GetUI("Button", "Cancel"), false);

        shown.GetBelow<InlineText0>()!.text =
            $"[1#FuelBox] 2\n{VaelLocalization.GetUI("InitUI", "DoNotQuit")} [-7#{VaelLocalization.GetUI("Button", "Close")}]";

        var menu = PopupMenu.Create("First", 400, shown, null, null);
        menu.Show(new Vector2(120, 700));
        var entries = keys.Take(4).Select(key => menu.Get<ListView>()!.CreateItemButton(VaelLocalization.GetUI("Button", key))).ToList();
        var next = entries[1].InitPopup("Second", 360, shown, menu, clickOrEnter: true);
        foreach (var key in keys.Take(3))
            next.Get<ListView>()!.CreateItemButton(VaelLocalization.GetUI("Button", key));
        entries[1].OnActionPopup();
        Pass(seconds: 0.7f);
        Expect("lists");
    }

    [Test]
    public void LongHelp()
    {
        var box = (VaelMessageBox)VaelModalDialogManager.ShowWindow("MessageBoxHelp")!;
        box.ShowOK("OK").ShowLabel("ConnectionLost").ShowMsgWithText(string.Join("\n",
            Enumerable.Repeat(VaelLocalization.GetUI("InitUI", "DownloadNewVerisonText"), 40)));
        Expect("help");
    }

    [Test]
    public void Waiting()
    {
        var wait = Resources.Load<SceneObject>("GUI/Prefab/FullScreenWait")!.Copy(VaelModalDialogManager.instance!.transform);
        wait.Get<VaelFullScreenBlockDelay>()!.Show(hard: false);
        Pass(seconds: 1);
        Expect("waiting");
    }

    [Test]
    public void FirstStart()
    {
        ZTOption.languageChoice.Set(language);
        new SceneObject("Scripts").Add<LuaWrapBoot>();
        Scenes.Load("ZTFirstLoading");
        Pass(seconds: 4);
        Expect("start");
    }

    /// <summary>Long frames, for each one is drawn.</summary>
    private static void Pass(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.1f)
            GameLoop.Step(0.1f);
    }

    private void Expect(string name)
    {
        Pass(seconds: 0.9f);
        PictureCheck.Compare(PictureCheck.Smaller(screen.Read()), Path.Combine(_folder, $"{name}-{language}.png"));
    }
}
