public class VaelLocalizationTest : BundleFolder
{
    private const string Languages = """
        # choice,name,folder,voices,tag,name as default
        English,English,English,EN,en,Default (English)
         # ChineseTraditional
        ChineseSimplified,简体中文,Chinese,CN,zh-Hans,默认
        """;

    [SetUp]
    public void WriteLanguages() => Write("Data/Lang/List.txt", Languages);

    [TestCase("Default", SystemLanguage.ChineseSimplified, "Chinese")]
    [TestCase("", SystemLanguage.Chinese, "Chinese")]
    [TestCase("Default", SystemLanguage.ChineseTraditional, "Chinese")]
    [TestCase("Klingon", SystemLanguage.French, "English")]
    [TestCase("English", SystemLanguage.Chinese, "English")]
    [TestCase("ChineseSimplified", SystemLanguage.French, "Chinese")]
    public void ThePlayerChoosesElseTheDevice(string choice, SystemLanguage device, string folder)
    {
        Device.language = device;
        VaelLocalization.InitEnv(choice);
        Device.language = SystemLanguage.English;
        Assert.That(VaelLocalization.langFileDirName, Is.EqualTo(folder));
        Assert.That(VaelLocalization.languageSupports.Select(l => l.languageChoice), Is.EqualTo((string[])["Default", "English", "ChineseSimplified"]));
        Assert.That(VaelLocalization.languageSupports[0].desc, Is.EqualTo(device is SystemLanguage.French ? "Default (English)" : "默认"));
    }

    [TestCase("English,only,three", "is no language with its six fields")]
    [TestCase("# nothing", "names no language")]
    public void ABadListIsReportedAndTheGameStarts(string list, string fault)
    {
        Write("Data/Lang/List.txt", list);
        VaelLocalization.InitEnv();
        VaelLocalization.LoadFromResources();
        ExpectError(fault);
        if (list[0] != '#')
            ExpectError("names no language");
        Assert.That((VaelLocalization.GetUI("Ok"), VaelLocalization.initializeAndNoError), Is.EqualTo(("%UI.Default.Ok%", true)));
    }

    [Test]
    public void LaterFilesWinAndMissingTextsAreHelpedOut()
    {
        Write("Data/Lang/English/Common.xml", "<Lang><Default><Ok>OK</Ok></Default><Unit><A>common</A></Unit></Lang>");
        Write("Data/Lang/English/Core.xml", "<Lang><Default><B>core default</B></Default><Unit><C>old</C></Unit></Lang>");
        Write("Data/Lang/English/Core-Shop.xml", "<Lang><Unit><C>new</C></Unit></Lang>");
        Write("Data/Lang/English/Scene.xml", "<Lang><Unit><A>scene</A></Unit></Lang>");
        Load(new() { [VaelLocalization.Core] = ["Core-Shop"] });

        Assert.That(VaelLocalization.Get("Unit", "A"), Is.EqualTo("scene"));
        Assert.That(VaelLocalization.GetCommon("Unit", "A"), Is.EqualTo("common"));
        Assert.That(((string[])["B", "C", "Ok", "None"]).Select(name => VaelLocalization.GetCore("Unit", name)),
            Is.EqualTo((string[])["core default", "new", "OK", "%Core.Unit.None%"]));
        Assert.That((VaelLocalization.Get("Unit", "None"), VaelLocalization.GetUI("Ok")), Is.EqualTo(("%Unit.None%", "OK")));
        Assert.That((VaelLocalization.GetEmptyIfNull(0, "Unit", "Ok"), VaelLocalization.GetNullIfNull("Unit", "Ok")), Is.EqualTo(("", (string?)null)));
        Assert.That(((string[])["Ok", "Unit.A", "Common.Unit.A", "a.b.c.d"]).Select(VaelLocalization.GetWithFullKey),
            Is.EqualTo((string[])["OK", "scene", "common", ""]));
        Assert.That(log.Count(l => l.type == LogEntryType.Warning), Is.EqualTo(2));
    }

    [Test]
    public void WhoeverAsksForNothingSeesAKey()
    {
        Load();
        Assert.That((VaelLocalization.GetUI(null!), VaelLocalization.Get(null!, "A"), VaelLocalization.GetNullIfNull("Unit", null!)),
            Is.EqualTo(("%UI.Default.%", "%.A%", (string?)null)));
    }

    [Test]
    public void EachSceneHasTextsOfItsOwn()
    {
        Write("Data/Lang/English/Scene.xml", "<Lang><Dock><A>dock</A></Dock><Yard><A>yard</A></Yard></Lang>");
        Load();
        Scenes.source = _ => _ => { };
        Scenes.Load("Dock");
        RunFrames();
        Assert.That(VaelLocalization.GetSceneCurrent("A"), Is.EqualTo("dock"));
        VaelLocalization.sceneName = "Yard";
        Assert.That(VaelLocalization.GetSceneCurrent("A"), Is.EqualTo("yard"));
        VaelLocalization.sceneName = null!;
        Assert.That(VaelLocalization.GetSceneCurrent("A"), Is.EqualTo("dock"), "a script takes its name back with nil");
    }

    [TestCase("", "[b]x[/b]", "[b]x[/b]")]
    [TestCase("rich=\"1\"", " [b]x[/b][n][p]y ", "<b>x</b>\n    y")]
    [TestCase("rich=\"1\"", "[c=#FF0000FF]x[/c][s=24]y[/s][cdk]", "<color=#FF0000FF>x</color><size=24>y</size>[cdk]")]
    [TestCase("hyper=\"1\"", "[cdk]x[/c] [ck]y[/c]", "<color=#3b85fdff>x</color> <color=#FFFFFFFF>y</color>")]
    [TestCase("lineTrim=\"yes\"", "\n   a\n\n   b\n", "a\n\nb")]
    [TestCase("", "@Fleet@ and @Scene.Default.Fleet@", "Fleet and %Scene.Default.Fleet2%")]
    [TestCase("", "@@", "%Default.%")]
    [TestCase("off=\"1\"", "x", "%Default.Text%")]
    public void TranslatorsWriteSignsForTags(string attributes, string written, string shown)
    {
        Write("Data/Lang/English/Common.xml", "<Lang><Default><Fleet>Fleet</Fleet></Default></Lang>");
        Write("Data/Lang/English/UI.xml", $"<Lang><Default><Text {attributes}>{written}</Text></Default></Lang>");
        Load();
        Assert.That(VaelLocalization.Get("Text"), Is.EqualTo(shown.Replace("%Scene.Default.Fleet2%", "Fleet")));
    }

    [Test]
    public void MistakesCostOnlyTheirText()
    {
        Write("Data/Lang/English/Common.xml", "<Lang><Default><A off=\"maybe\">a</A><B>@No.Default.A@</B><C>c</C></Default></Lang>");
        Write("Data/Lang/English/UI.xml", "<Texts><Default><D>d</D></Default></Texts>");
        Load();
        ExpectError("VaelLocalization: field[Default:A] from[Common:Common@Base] failed:");
        ExpectError("VaelLocalization: field[Default:B]");
        ExpectError("VaelLocalization: Load Lang file fail: ");
        Assert.That(VaelLocalization.allDicts["Default"].Keys, Is.EqualTo((string[])["C"]));
    }

    [Test]
    public void TheBundleOfTheLanguageComesOverTheBuiltInTexts()
    {
        Write("Data/Lang/English/Common.xml", "<Lang><Default><A>old</A><B>old</B></Default></Lang>");
        Write("Data/Lang/English/BadWord.txt", "pirate");
        Pack("data/lang/english.abm", ["Common.xml=<Lang><Default><A>new</A></Default></Lang>", "BadWord.txt=rogue"]);
        Load();
        Init();
        VaelResourceManager.Create_Updatable();

        Assert.That(VaelLocalization.LoadFromURAssetBundle()!.refCount, Is.EqualTo(1));
        Assert.That((VaelLocalization.Get("A"), VaelLocalization.Get("B"), VaelLocalization.initializeAndNoError), Is.EqualTo(("new", "old", true)));
        Assert.That((VaelLocalization.badWordMask.Check("pirate"), VaelLocalization.badWordMask.Check("rogue")), Is.EqualTo((false, false)));

        VaelLocalization.InitEnv("ChineseSimplified");
        Assert.That(VaelLocalization.LoadFromURAssetBundle(), Is.Null);
        ExpectError("no lang assetBundle found:Data/Lang/Chinese");
        Assert.That((VaelLocalization.initialize, VaelLocalization.initializeAndNoError), Is.EqualTo((true, false)));
    }

    [Test]
    public void TheLastStyleThatFitsGivesTheFonts()
    {
        var styles = new SceneObject(nameof(VaelFontLocalizeStyle));
        foreach (var (name, tag, size) in new[] { ("English", "", 1), ("", "en", 2), ("", "zh", 3) })
        {
            var style = styles.Add<VaelFontLocalizeStyle>();
            style.langName = name;
            style.langEigen = tag;
            style.fontSizeAdjust = [size];
        }

        Load();
        Assert.That((VaelFontLocalizeMgr.enableFontLocalize, VaelFontLocalizeMgr.fontSizeAdjusts), Is.EqualTo((true, (int[])[2])));
        Load(language: "ChineseSimplified");
        Assert.That(VaelFontLocalizeMgr.fontSizeAdjusts, Is.EqualTo((int[])[3]));
    }

    private static void Load(Dictionary<int, string[]>? parts = null, string language = "English")
    {
        VaelLocalization.InitEnv(language, subFileName: parts);
        VaelLocalization.LoadFromResources();
    }
}
