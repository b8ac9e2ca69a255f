/// <summary>The clipboard of the system; within the game alone until the window connects it.</summary>
public static class Clipboard
{
    private static string _text = "";

    static Clipboard() => GameLoop.onReset += () => _text = "";

    /// <summary>Set by the window.</summary>
    public static (Func<string> read, Action<string> write)? system { get; set; }

    public static string text
    {
        get => system is { } connected ? connected.read() : _text;
        set
        {
            _text = value;
            system?.write(value);
        }
    }
}
