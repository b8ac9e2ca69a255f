/// <summary>Keeps the pages together in the middle of a window that is wider than they are.</summary>
public class PageColumn : EngineComponent
{
    public float widest = 1080;

    public override void Update()
    {
        var over = Math.Max(0, ((RectTransform)transform.parent!).rectangle.width - widest) / 2;
        (rect!.offsetMin, rect.offsetMax) = (new Vector2(over, 0), new Vector2(-over, 0));
    }
}
