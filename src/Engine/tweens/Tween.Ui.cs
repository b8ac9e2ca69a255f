/// <summary>Changes of UI objects.</summary>
public partial class Tween
{
    /// <summary>Fades everything in a group together.</summary>
    public static ValueTween Fade(CanvasGroup what, float alpha, float seconds) =>
        Change(what, "alpha", () => what.alpha, a => what.alpha = a, alpha, seconds);

    /// <summary>Fills a picture up to this share.</summary>
    public static ValueTween Fill(Image what, float amount, float seconds) =>
        Change(what, "fill", () => what.fillAmount, a => what.fillAmount = a, amount, seconds);

    /// <summary>Moves a rectangle against its anchors.</summary>
    public static ValueTween Slide(RectTransform what, Vector2 to, float seconds) =>
        Change(what, "anchored", () => what.anchoredPosition, p => what.anchoredPosition = p, to, seconds);

    public static ValueTween SlideX(RectTransform what, float to, float seconds) =>
        Change(what, "anchoredX", () => what.anchoredPosition.X, x => what.anchoredPosition = what.anchoredPosition with { X = x }, to, seconds);

    public static ValueTween SlideY(RectTransform what, float to, float seconds) =>
        Change(what, "anchoredY", () => what.anchoredPosition.Y, y => what.anchoredPosition = what.anchoredPosition with { Y = y }, to, seconds);
}
