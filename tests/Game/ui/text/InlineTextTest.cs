public class InlineTextTest : TextTest
{
    [TestCase("a [#Money] b", "a <quad size=36 width=1 /> b")]
    [TestCase("[0#Crystal][1#FuelBox]", "<quad size=36 width=1 /><quad size=36 width=1 />")]
    [TestCase("[H#Shop]", "<color=#A8FAFDFF>[Shop]</color>")]
    [TestCase("[H#Shop#open#FF0000FF]", "<color=#FF0000FF>[Shop]</color>")]
    [TestCase("[12#FuelBox] [ok] #", "[12#FuelBox] [ok] #")]
    [TestCase("[\u0663#Money]", "[\u0663#Money]", TestName = "a digit of another script is none")]
    [TestCase("", "")]
    public void TagsBecomePicturesAndLinks(string written, string shown)
    {
        Assert.That(Show<InlineText>(written).text, Is.EqualTo(shown));
    }

    [Test]
    public void TagsThatNeverEndTakeNoTime()
    {
        var written = string.Concat(Enumerable.Repeat("[#a", 3000));
        var before = Environment.CpuUsage.TotalTime;
        Assert.That((Show<InlineText>(written).text, Show<InlineText0>(written).text), Is.EqualTo((written, written)));
        Assert.That((Environment.CpuUsage.TotalTime - before).TotalSeconds, Is.LessThan(2), "own work, whatever else the machine does");
    }

    [Test]
    public void AnUnknownPictureShowsAsWrittenAndLeavesTheRest()
    {
        var text = Show<InlineText>("[#nosuch] costs [#Money]");
        ExpectError("tag not found: nosuch");
        Assert.That(text.text, Does.StartWith("[#nosuch] costs <quad"));
    }

    [Test]
    public void EachAssetDrawsItsPicturesAtOnce()
    {
        var text = Show<InlineText>("[#Money] [#Crystal] [#FuelBox]");
        Assert.That(Graphics(text), Is.EqualTo((int[])[0, 1]));

        var copy = text.sceneObject.Copy(canvas.transform).Get<InlineText>()!;
        Assert.That((copy.text, Graphics(copy).Length), Is.EqualTo((text.text, 2)));
        var before = text.text;
        text.text = "[#FuelBox]";
        Assert.That(Graphics(text), Is.EqualTo((int[])[1]));
        text.text = before;
        Assert.That(Graphics(text), Is.EqualTo((int[])[0, 1]), "a label that was something else for a while");
        text.text = "none";
        Assert.That(text.transform.childCount, Is.Zero);

        static int[] Graphics(Text of) => [.. of.GetAllBelow<SpriteGraphic>().Select(g => g.spriteAsset!.Id)];
    }

    [Test]
    public void AStillPictureStaysAmongMovingOnes()
    {
        var folder = Path.Combine(DataFolder.persistent, "GUI/CommonIcon/InlineIcon");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "Icon32_0.xml"), """
            <SpriteAsset Id="0" IsStatic="false">
              <Group Tag="Alarm"> <Frame Name="icons/new" /> <Frame Name="icons/info" /> <Frame Name="icons/none" /> </Group>
              <Group Tag="Lock"> <Frame Name="icons/lock" /> </Group>
            </SpriteAsset>
            """);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        InlineManager.Init(0);

        var asset = InlineManager.instance!.GetSpriteAsset(0)!;
        var still = InlineManager.instance.GetSpriteInforGroup(0, "Lock")!.ListSpriteInfor[0];
        Assert.That((asset.CellAmount, still.Uv[0].X, still.Uv[1].X), Is.EqualTo((3, 0f, 1 / 3f)).Within(0.0001f));
    }

    [Test]
    public void ALinkIsTouchedOnEachOfItsLines()
    {
        var touched = new List<string>();
        var text = Show<InlineText>("[H#a rather long link that needs two lines#far#] and [H#near#near]", width: 500);
        text.OnHrefClick += (name, link, _) => touched.Add($"{name} {link.Boxes.Count}");

        Click(-200, 190);
        Click(-200, 150);
        Click(240, 0);
        Assert.That(touched, Is.EqualTo((string[])["far 2", "far 2"]));
    }

    [Test]
    public void TheOtherFormNumbersItsLinksAndSharesItsPictures()
    {
        var manager = Box("Manager", 0, 0);
        manager.isActive = false;
        var shared = manager.Add<SpriteGraphic0>();
        shared.m_spriteAsset = InlineManager.instance!.GetSpriteAsset(1)!;
        shared.m_spriteAsset.ListSpriteGroup.Insert(0, new SpriteInforGroup { Tag = "FuelBox" }); // has no frame, and hides none
        manager.Add<InlineManager0>()._spriteGraphics = [shared];
        manager.isActive = true;

        var text = Show<InlineText0>("[-7#Help] [0001#FuelBox] [2#none]");
        Assert.That(text.text, Is.EqualTo("<color=#4AA8FFFF>[Help]</color> <quad size=36 width=1 /> [2#none]"));
        var touched = "";
        text.OnHrefClick += (name, id) => touched = $"{name} {id}";
        Click(-380, 185);
        Assert.That((touched, shared.pictureCount), Is.EqualTo(("Help 7", 1)));

        text.sceneObject.isActive = false;
        Assert.That(shared.pictureCount, Is.Zero);
    }

    [Test]
    public void EachSceneDrawsThePicturesOfItsPages()
    {
        var scene = new SceneObject("Scene") { isActive = false };
        var ui = Resources.Load<SceneObject>("GUI/Prefab/SceneUI")!.Copy(scene.transform);
        new SceneObject("Price", ui.transform.Find("Pages")).Add<InlineText0>().text = "[0#Money] 5 [2#Kinetic]";
        scene.isActive = true;
        RunFrames(2);
        Assert.That(ui.GetAllBelow<SpriteGraphic0>().Select(g => g.pictureCount), Is.EqualTo((int[])[1, 0, 1]));
    }
}
