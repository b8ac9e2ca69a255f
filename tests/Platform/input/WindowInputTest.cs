/*
 * Pushes SDL events into the system's queue and checks what the game's Input makes of them. Each
 * test opens a hidden window with a WindowInput, pushes its events and has TakeEvents collect them
 * in one go. RunFrames then moves Input on, and the tests look at it after each frame, because
 * events that came together may have to show in different frames.
 */
using SDL;
using static SDL.SDL3;

/// <summary>Sends events of the system through the real window.</summary>
public unsafe class WindowInputTest : EngineTest
{
    [Test]
    public void MouseFingersAndKeysArrive()
    {
        using var window = new GameWindow("Input", 200, 400, isHidden: true);
        _ = new WindowInput(window);
        var size = Screen.size;
        PushMouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        PushMouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP);
        PushFinger();
        Push(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_RETURN, down = true } });
        window.TakeEvents();

        RunFrames();
        // The left mouse button counts as touch 0. The system measures y from the top and Input
        // from the bottom, so 100 becomes size.Y - 100.
        Assert.That(Input.touches, Is.EqualTo(new[] { new Touch(0, new Vector2(30, size.Y - 100), Vector2.Zero, TouchPhase.Began) }));
        RunFrames();
        // The release came in the same batch as the press but shows a frame later, so a quick
        // click is not lost. The finger, pushed after it, begins in that frame, with id 1 instead
        // of the system's 77.
        Assert.That(Input.touches.Select(t => (t.id, t.phase)), Is.EqualTo(new[] { (0, TouchPhase.Ended), (1, TouchPhase.Began) }));
        Assert.That(Input.touches[1].position, Is.EqualTo(size * new Vector2(0.5f, 0.75f)));
        Assert.That(Input.WasPressed(Key.Return), Is.True);
    }

    [Test]
    public void NothingStaysPressedWhenTheWindowLosesTheKeys()
    {
        using var window = new GameWindow("Input", 200, 400, isHidden: true);
        _ = new WindowInput(window);
        Push(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_LCTRL, down = true } });
        PushFinger();
        PushMouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        // No key, finger or button is released by an event of its own; losing the focus has to do
        // it.
        Push(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST });
        window.TakeEvents();

        RunFrames();
        // The presses still show for one frame, although the focus was lost in the same batch.
        Assert.That((Input.WasPressed(Key.Control), Input.IsMouseHeld(0), Input.touches.Count), Is.EqualTo((true, true, 2)));
        RunFrames();
        Assert.That((Input.WasReleased(Key.Control), Input.WasMouseReleased(0)), Is.EqualTo((true, true)));
        // Canceled instead of Ended, so that losing the window does not pass for a finished tap.
        Assert.That(Input.touches.Select(t => t.phase), Is.All.EqualTo(TouchPhase.Canceled));
        RunFrames();
        Assert.That((Input.IsHeld(Key.Control), Input.IsMouseHeld(0), Input.touches.Count), Is.EqualTo((false, false, 0)));
    }

    private static void PushMouse(SDL_EventType type)
    {
        var isDown = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN;
        Push(new SDL_Event { button = new SDL_MouseButtonEvent { type = type, button = 1, down = isDown, x = 30, y = 100 } });
    }

    private static void PushFinger()
    {
        const SDL_EventType down = SDL_EventType.SDL_EVENT_FINGER_DOWN;
        // SDL gives fingers as shares of the window, not in pixels like the mouse: y = 0.25 from
        // the top is 0.75 from the bottom.
        Push(new SDL_Event { tfinger = new SDL_TouchFingerEvent { type = down, fingerID = (SDL_FingerID)77, x = 0.5f, y = 0.25f } });
    }

    /// <summary>
    /// The parameter lives on the stack, so its address can be taken without fixed, and SDL copies
    /// the event into its queue. A refused event fails here and not later as missing input.
    /// </summary>
    private static void Push(SDL_Event e) => Assert.That((bool)SDL_PushEvent(&e), Is.True, SDL_GetError());
}
