/// <summary>The part of the screen without notches, in shares of it.</summary>
internal static class SafeView
{
    // Notches at the top alone are left to the layout: only a bar below cuts off buttons.
    public static bool isWhole => Screen.safeArea.y <= 0.01f;

    public static Rect Get()
    {
        if (isWhole)
            return new Rect(0, 0, 1, 1);
        var safe = Screen.safeArea;
        return new Rect(safe.min / Screen.size, Vector2.Min(safe.size, Screen.size) / Screen.size);
    }
}
