public class UIUtilsTest : GameUiTest
{
    [SetUp]
    public void LoadTables()
    {
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        ConstCommon.Init();
    }

    /// <summary>Four cells of 144 fit side by side.</summary>
    [TestCase(600, 8, 308)]
    [TestCase(600, 9, 462)]
    [TestCase(100, 3, 154)]
    public void AGridGrowsWithItsCells(float width, int count, float height)
    {
        var grid = List<GridLayout>(width);
        grid.Get<GridLayout>()!.spacing = new Vector2(0, 10);
        for (var i = 0; i < count; i++)
            UIUtils.CreatePartButton(grid, Element("""<WL_Flak quality="2" />"""));
        Assert.That(((RectTransform)grid).size, Is.EqualTo(new Vector2(width, height)));
    }

    [TestCase("""<Nest quality="2" star="3" new="" />""", "New Star1 Star2 Star3")]
    [TestCase("""<Nest quality="2" star="7" />""", "Star1 Star2 Star3 Star4 Star5")]
    [TestCase("""<Nest quality="0" />""", "")]
    public void ARowTellsWhatItsElementSays(string xml, string marks)
    {
        var row = UIUtils.CreatePartTextButton(List<VerticalLayout>(600), Element(xml));
        Assert.That(row.transform.Find("Text")!.Get<Text>()!.text, Is.EqualTo("Nest"));
        Assert.That(string.Join(' ', row.GetAllBelow<Image>().Skip(1).Select(mark => mark.name)), Is.EqualTo(marks));
    }

    /// <summary>Words that say nothing about quality have a colour of their own.</summary>
    [Test]
    public void APartStandsInTheColourOfItsQuality()
    {
        var part = Part.CreateSinglePartForData(new DataPart(PartDefine.GetItem("WL_Flak")!) { quality = 2, star = 1 })!;
        var (rows, cells) = (List<VerticalLayout>(600), List<GridLayout>(600));
        Assert.That(ColorOf(UIUtils.CreatePartTextButton(rows, part), "Text"), Is.EqualTo(ConstCommon.partQualityColors[2]));
        Assert.That(ColorOf(UIUtils.CreateItemTextButton(rows, "Others"), "Text"), Is.EqualTo(VaelColor.HexStrToColor("A9DDFDFF")));
        Assert.That(ColorOf(UIUtils.CreatePartButton(cells, part), "Quality"), Is.EqualTo(ConstCommon.partQualityColors[2].WithAlpha(0.8f)));

        static Color ColorOf(SceneObject item, string path) => item.transform.Find(path)!.Get<Graphic>()!.color;
    }

    private static Transform List<T>(float width) where T : LayoutGroup, new()
    {
        var list = new SceneObject("List", SceneObject.Find("SceneUI/Pages")!.transform);
        list.Add<T>();
        list.rect!.size = new Vector2(width, 0);
        return list.transform;
    }

    private static System.Xml.XmlElement Element(string xml)
    {
        var document = new System.Xml.XmlDocument();
        document.LoadXml(xml);
        return document.DocumentElement!;
    }
}
