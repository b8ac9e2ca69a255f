public class LayoutTest : UiTest
{
    private string Places(Transform group) => string.Join(" ", group.GetChildren().Cast<RectTransform>().Select(item =>
    {
        var corner = item.localPosition - new Vector3(item.size * item.pivot, 0);
        var outer = ((RectTransform)group).rectangle;
        return $"{corner.X - outer.x:0},{outer.max.Y - corner.Y - item.size.Y:0}:{item.size.X:0}x{item.size.Y:0}";
    }));

    private SceneObject Item(SceneObject group, float width, float height, float flexibleWidth = -1)
    {
        var item = new SceneObject("item", group.transform);
        var element = item.Add<LayoutElement>();
        element.preferredWidth = width;
        element.preferredHeight = height;
        element.flexibleWidth = flexibleWidth;
        return item;
    }

    [Test]
    public void RowsShareTheirRoom()
    {
        var row = Box("row", 0, 0, 400, 100);
        var layout = row.Add<HorizontalLayout>();
        layout.spacing = 10;
        layout.padding = new Vector4(5, 6, 7, 8);
        Item(row, 50, 20);
        Item(row, 100, 20, flexibleWidth: 1);
        var last = Item(row, 50, 20);
        RunFrames();
        Assert.That(Places(row.transform), Is.EqualTo("5,6:50x86 65,6:268x86 343,6:50x86"));
        last.isActive = false;
        RunFrames();
        Assert.That(Places(row.transform), Does.StartWith("5,6:50x86 65,6:328x86"));
    }

    [Test]
    public void AColumnGrowsWithItsTextsAndItsOwnerWithIt()
    {
        var panel = Box("panel", 0, 0, 300, 50);
        panel.Add<VerticalLayout>().padding = new Vector4(10, 10, 10, 10);
        panel.Add<ContentFitter>();
        var text = new SceneObject("text", panel.transform).Add<Text>();
        text.text = "one line";
        RunFrames();
        var before = panel.rect!.size.Y;
        text.text = string.Join(" ", Enumerable.Repeat("many words", 20));
        RunFrames();
        Assert.That(panel.rect.size.Y, Is.GreaterThan(before * 4));
        Assert.That(panel.rect.size.Y, Is.EqualTo(text.rect!.size.Y + 20));
    }

    [TestCase(0, "0,0:50x40 60,0:50x40 0,50:50x40")]
    [TestCase(1, "0,0:50x40 0,50:50x40 0,100:50x40")]
    public void GridsWrap(int columns, string expected)
    {
        var box = Box("grid", 0, 0, 130, 300);
        var grid = box.Add<GridLayout>();
        grid.cellSize = new Vector2(50, 40);
        grid.spacing = new Vector2(10, 10);
        grid.columns = columns;
        for (var i = 0; i < 3; i++)
            Item(box, 1, 1);
        Layout.Rebuild(box.transform);
        Assert.That(Places(box.transform), Is.EqualTo(expected));
    }
}
