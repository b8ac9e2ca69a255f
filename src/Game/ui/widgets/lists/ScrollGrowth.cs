/// <summary>Makes the scroll view beside it as high as its content, up to a limit. What is longer has to be scrolled.</summary>
public class ScrollGrowth : EngineComponent, ILayoutElement, ILayoutController
{
    public float highest = 1000;

    private RectTransform content => Get<ScrollView>()!.content;

    public float Preferred(int axis) => axis == 0 ? -1 : Math.Min(Layout.Preferred(content, 1), highest);

    public void Arrange(int axis)
    {
        if (axis == 1)
            content.size = content.size with { Y = Math.Max(Layout.Preferred(content, 1), rect!.size.Y) };
    }

    public override void OnEnable()
    {
        content.anchoredPosition = Vector2.Zero;
        Layout.Mark(transform);
    }
}
