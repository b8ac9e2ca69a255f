/// <summary>The way in for everything that a player does. The window fills it, and so do tests.</summary>
public static class InputQueue
{
    private static readonly Queue<InputEvent> _events = new();

    static InputQueue() => GameLoop.onReset += _events.Clear;

    public static void MoveMouse(Vector2 position) => Add(new(InputKind.MouseMove, position: position));

    /// <summary>Buttons: 0 left, 1 right, 2 middle.</summary>
    public static void PressMouse(int button, bool down, Vector2 position) => Add(new(InputKind.MouseButton, button, down, position));

    /// <summary>Lines turned, up and right positive.</summary>
    public static void Scroll(Vector2 lines) => Add(new(InputKind.Scroll, position: lines));

    /// <summary>A finger, numbered from 1. Number 0 is the mouse's.</summary>
    public static void Touch(int id, TouchPhase phase, Vector2 position) => Add(new(InputKind.Touch, id, position: position, phase: phase));

    public static void Press(Key key, bool down) => Add(new(InputKind.Key, (int)key, down));

    public static void Type(string text) => Add(new(InputKind.Text, text: text));

    /// <summary>Text that an input method is still putting together; empty when it is done or given up.</summary>
    public static void Compose(string text) => Add(new(InputKind.Composing, text: text));

    /// <summary>The window no longer hears of keys, buttons and fingers, so none of them stays pressed.</summary>
    public static void ReleaseAll() => Add(new(InputKind.ReleaseAll));

    internal static bool TryPeek(out InputEvent next) => _events.TryPeek(out next);

    internal static void Drop() => _events.Dequeue();

    private static void Add(InputEvent next) => _events.Enqueue(next);
}

internal enum InputKind { MouseMove, MouseButton, Scroll, Touch, Key, Text, Composing, ReleaseAll }

internal readonly record struct InputEvent(
    InputKind kind, int id = 0, bool down = false, Vector2 position = default, TouchPhase phase = default, string text = "");
