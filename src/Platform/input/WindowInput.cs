using SDL;
using static SDL.SDL3;

/// <summary>Hands on what the player does in a window, and connects the clipboard, the browser and input methods.</summary>
public sealed unsafe class WindowInput
{
    private readonly GameWindow _window;
    private readonly Dictionary<SDL_FingerID, int> _fingers = [];
    private bool _takesText;

    public WindowInput(GameWindow window)
    {
        _window = window;

        // The mouse is a finger and a finger no mouse: that is our own rule, not the system's.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);

        // Whoever comes back from another window means the button that he clicks.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        window.onEvent += Take;
        window.onFrame += FollowText;
        Clipboard.system = (() => SDL_GetClipboardText() ?? "", text => SDL_SetClipboardText(text));
        Device.open = address => SDL_OpenURL(address);
        Device.language = PreferredLanguage();
    }

    private void Take(SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                InputQueue.MoveMouse(_window.ToScreen(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (e.button.Button is SDLButton.SDL_BUTTON_LEFT or SDLButton.SDL_BUTTON_RIGHT or SDLButton.SDL_BUTTON_MIDDLE)
                    InputQueue.PressMouse(
                        e.button.Button switch { SDLButton.SDL_BUTTON_LEFT => 0, SDLButton.SDL_BUTTON_RIGHT => 1, _ => 2 },
                        e.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, _window.ToScreen(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                InputQueue.Scroll(new Vector2(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Touch(e.tfinger, TouchPhase.Began);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Touch(e.tfinger, TouchPhase.Moved);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Touch(e.tfinger, TouchPhase.Ended);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e.tfinger, TouchPhase.Canceled);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                if (KeyOf(e.key.key) is { } key)
                    InputQueue.Press(key, e.Type == SDL_EventType.SDL_EVENT_KEY_DOWN);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                _fingers.Clear();
                InputQueue.ReleaseAll();
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                InputQueue.Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                InputQueue.Compose(e.edit.GetText() ?? "");
                break;
        }
    }

    private void Touch(in SDL_TouchFingerEvent finger, TouchPhase phase)
    {
        if (!_fingers.TryGetValue(finger.fingerID, out var number))
        {
            // The lowest free number from 1 on; 0 is the mouse.
            for (number = 1; _fingers.ContainsValue(number); number++) { }
            _fingers[finger.fingerID] = number;
        }

        if (phase is TouchPhase.Ended or TouchPhase.Canceled)
            _fingers.Remove(finger.fingerID);
        InputQueue.Touch(number, phase, _window.ToScreen(finger.x * _window.size.X, finger.y * _window.size.Y));
    }

    /// <summary>Switches the input method on while a text field has the keys, and tells it where.</summary>
    private void FollowText()
    {
        if (Input.textArea is { } area)
        {
            if (!_takesText)
                SDL_StartTextInput(_window.handle);
            var at = _window.ToWindow(area);
            var place = new SDL_Rect { x = (int)at.x, y = (int)at.y, w = Math.Max(1, (int)at.width), h = (int)at.height };
            SDL_SetTextInputArea(_window.handle, &place, 0);
        }
        else if (_takesText)
        {
            SDL_StopTextInput(_window.handle);
        }

        _takesText = Input.textArea is not null;
    }

    private static SystemLanguage PreferredLanguage()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        if (locales == null || count == 0)
            return SystemLanguage.English;
        var code = System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)locales[0]->language) ?? "en";
        var country = System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)locales[0]->country);
        SDL_free(locales);
        return Device.LanguageOf(country is null ? code : $"{code}-{country}");
    }

    private static Key? KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_RETURN => Key.Return,
        SDL_Keycode.SDLK_KP_ENTER => Key.KeypadEnter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        // Command on a Mac does what Control does elsewhere.
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL or SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Control,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_Z => Key.Z,
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_F2 => Key.F2,
        SDL_Keycode.SDLK_F3 => Key.F3,
        SDL_Keycode.SDLK_F4 => Key.F4,
        SDL_Keycode.SDLK_F5 => Key.F5,
        SDL_Keycode.SDLK_F11 => Key.F11,
        SDL_Keycode.SDLK_F12 => Key.F12,
        SDL_Keycode.SDLK_GRAVE => Key.BackQuote,
        _ => null,
    };
}
