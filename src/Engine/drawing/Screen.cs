/// <summary>What the game knows of its window. Points are in pixels from the bottom left.</summary>
public static class Screen
{
    static Screen() => GameLoop.onReset += () =>
    {
        width = 1080;
        height = 1920;
        framesPerSecond = 60;
        title = "";
    };

    public static int width { get; private set; } = 1080;
    public static int height { get; private set; } = 1920;
    public static Vector2 size => new(width, height);

    /// <summary>The part without notches and rounded corners: on a desktop all of it.</summary>
    public static Rect safeArea => new(0, 0, width, height);

    /// <summary>30 or 60.</summary>
    public static int framesPerSecond { get; set; } = 60;

    public static string title { get; set; } = "";

    /// <summary>Called by the window, and by tests that want another size.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Screen.width, Screen.height))
            return;
        (Screen.width, Screen.height) = (width, height);
        RenderTexture.FreeUnused();
        Sprites.Renew();
    }
}
