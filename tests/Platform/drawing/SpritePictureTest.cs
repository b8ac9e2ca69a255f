/// <summary>
/// Checks how sprites look and which of them lies on top. Show from PictureTest places them; one
/// test compares a whole picture, while the others tint a white texture, draw one frame and read
/// the middle pixel.
/// </summary>
public class SpritePictureTest : PictureTest
{
    [Test]
    public void SpritesAreTintedTurnedFlippedAndAdded()
    {
        var arrow = Arrow();
        Show(arrow, -44, 44);
        Show(arrow, 0, 44, new Color(1, 0.4f, 0.3f)).transform.angle = 30;
        Show(arrow, 44, 44, new Color(0.3f, 0.7f, 1)).flipX = true;
        Show(arrow, -44, 0).flipY = true;
        // The negative width mirrors the arrow as well as stretching it.
        Show(arrow, 0, 0, new Color(0.3f, 1, 0.5f, 0.5f)).transform.localScale = new Vector3(-1.5f, 0.7f, 1);

        // Three lights in the same place grow brighter, whatever the order.
        foreach (var color in (Color[])[new Color(0.5f, 0, 0), new Color(0, 0.5f, 0), new Color(0, 0, 0.9f)])
            Show(arrow, 44, 0, color).isLight = true;
        Show(arrow, -44, -44, new Color(1, 1, 1, 0.25f));
        ExpectPicture("sprites");
    }

    [Test]
    public void ACopyLooksLikeItsTemplate()
    {
        var template = Show(new Sprite(Texture.white, 0.05f), 0, 0, new Color(0, 1, 0)).sceneObject;
        template.Copy();
        // The template goes before the frame is drawn, so the green pixel can come only from the
        // copy.
        template.DestroyImmediate();
        GameLoop.Step(0);
        Assert.That(PixelAt(64, 64), Is.EqualTo(new Color(0, 1, 0)));
    }

    /// <summary>Each case draws red and green at one place; green must lie on top.</summary>
    [TestCase("Front", 0, 0f, "Back", 5, -1f, TestName = "Layer before order and depth")]
    [TestCase("Back", 99_950, 0f, "Back", 99_949, -1f, TestName = "Order before depth, beyond 16 bits")]
    [TestCase("Back", 3, -0.01f, "Back", 3, 0f, TestName = "Nearer before farther")]
    [TestCase("Back", -1, -0.01f, "Back", -1, 0.01f, TestName = "Nearer before farther across zero")]
    [TestCase("Back", 3, 0f, "Back", 3, 0f, TestName = "Later before earlier")]
    public void WhatLiesOnTop(string layer, int order, float z, string lowerLayer, int lowerOrder, float lowerZ)
    {
        // Listed from back to front: in the first case order 0 in Front must beat order 5 in Back.
        SortingLayers.Define("Back", "Front");
        // White without green has full red and blue, so the middle pixel would not be pure green
        // if this rival came out on top.
        var rivals = new[] { (lowerLayer, lowerOrder, lowerZ, Color.white with { g = 0 }), (layer, order, z, new Color(0, 1, 0)) };
        // With different depths, green is added first, so that it cannot win merely by being the
        // later one. With equal depths, being later is what must decide, and green is added last.
        foreach (var (name, rank, depth, color) in lowerZ == z ? rivals : rivals.Reverse())
        {
            var shown = Show(new Sprite(Texture.white, 0.05f), 0, 0, color);
            shown.sortingLayerName = name;
            shown.order = rank;
            shown.transform.position = new Vector3(0, 0, depth);
        }

        GameLoop.Step(0);
        Assert.That(PixelAt(64, 64), Is.EqualTo(new Color(0, 1, 0)));
    }
}
