using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

/// <summary>The window with its OpenGL context. Without a display it draws all the same, but nobody sees it.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const float LeastHeight = 720;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly float _shape;
    private string _title;
    private int _left, _top;

    public GameWindow(string title, int width, int height, bool isHidden = false)
    {
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (isHidden && OperatingSystem.IsWindows())
            flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN; // it lacks a library that draws without a display
        else if (isHidden)
            SDL_SetHint("SDL_VIDEO_DRIVER", "offscreen");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8); // text fields show what is being put together
        Check(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, 1);

        _title = title;
        _shape = (float)width / height;
        _window = SDL_CreateWindow(title, width, height, flags);
        Check(_window != null);
        if (SDL_GetCurrentVideoDriver() != "wayland") // or it would show all at its left edge when maximised
            SDL_SetWindowAspectRatio(_window, _shape, _shape);
        var least = Math.Min(1, LeastHeight / height); // smaller, and nobody can read
        SDL_SetWindowMinimumSize(_window, (int)(width * least), (int)(height * least));
        _context = SDL_GL_CreateContext(_window);
        // Windows without a graphics driver gives one of OpenGL 1.1, whatever was asked for.
        if (_context == null || SDL_GL_GetProcAddress("glDrawElementsBaseVertex") == 0)
        {
            var reason = SDL_GetError();
            SDL_DestroyWindow(_window); // or it would stand empty behind the message
            throw new PlatformNotSupportedException(reason);
        }

        SDL_GL_SetSwapInterval(1);
        device = new OpenGlDevice(name => SDL_GL_GetProcAddress(name));
        GraphicsDevice.current = device;
        Screen.title = title;
        Measure();
        device.ClearWindow(); // it is shown once before anything is drawn
    }

    /// <summary>Raised for everything that the system tells, before the frame that follows it.</summary>
    public event Action<SDL_Event>? onEvent;

    /// <summary>Raised once for each frame, after all events.</summary>
    public event Action? onFrame;

    public OpenGlDevice device { get; }

    public bool isMinimized { get; private set; }

    /// <summary>In its own coordinates, which may be larger than pixels.</summary>
    public Vector2 size
    {
        get
        {
            int width, height;
            SDL_GetWindowSize(_window, &width, &height);
            return new Vector2(width, height);
        }
    }

    /// <summary>How often a second the screen shows a picture; 0 when it doesn't tell.</summary>
    public float refreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
            return mode == null ? 0 : mode->refresh_rate;
        }
    }

    private float density => SDL_GetWindowPixelDensity(_window);

    internal SDL_Window* handle => _window;

    /// <summary>A portrait window as high as the desktop allows.</summary>
    public static GameWindow OpenPortrait(string title)
    {
        SDL_SetAppMetadata(title, null, title.Replace(" ", "")); // or task bars would show the name of the runtime
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_Rect room;
        var height = SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) ? room.h * 9 / 10 : 960;
        if (SDL_GetCurrentVideoDriver() != "x11")
            return new GameWindow(title, height * 9 / 16, height);

        // A driver that doesn't fit the system answers with an X error, at which the game would end without a word.
        var ending = XSetErrorHandler((nint)(delegate* unmanaged<nint, nint, int>)&Ignore);
        var window = new GameWindow(title, height * 9 / 16, height);
        _ = XSetErrorHandler(ending);
        return window;
    }

    /// <summary>Tells the player why there will be no game, in a box of the system where it has any.</summary>
    public static void TellWhyNot(string title, string reason)
    {
        EngineLog.Error(reason);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, reason, null);
    }

    /// <summary>Shown by task bars and in the title.</summary>
    public void SetIcon(Bitmap icon)
    {
        fixed (byte* pixels = icon.pixels)
        {
            var surface = SDL_CreateSurfaceFrom(icon.width, icon.height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, icon.width * 4);
            SDL_SetWindowIcon(_window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Takes all events that wait. Waits up to so many milliseconds for the first one.</summary>
    public void TakeEvents(int patience = 0)
    {
        SDL_Event e;
        for (var isThere = patience > 0 ? SDL_WaitEventTimeout(&e, patience) : SDL_PollEvent(&e); isThere; isThere = SDL_PollEvent(&e))
        {
            Take(e);
            onEvent?.Invoke(e);
        }

        onFrame?.Invoke();
        if (_title != Screen.title)
            SDL_SetWindowTitle(_window, _title = Screen.title);
    }

    public void Present()
    {
        SDL_GL_SwapWindow(_window);
        if (_left > 0 || _top > 0)
            device.ClearWindow();
    }

    /// <summary>From the window's own coordinates, in which the system counts the mouse, to a point of the screen.</summary>
    public Vector2 ToScreen(float x, float y) => new(x * density - _left, Screen.height + _top - y * density);

    /// <summary>The way back: upper left corner and size in the window's own coordinates.</summary>
    public Rect ToWindow(Rect area) =>
        new((area.x + _left) / density, (Screen.height + _top - area.max.Y) / density, area.width / density, area.height / density);

    public void Dispose()
    {
        GraphicsDevice.current = new NullGraphicsDevice();
        device.Dispose();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                GameLoop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                Hide(true);
                break;
            // Wayland tells no program that it was minimised, only that nobody sees it.
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED or SDL_EventType.SDL_EVENT_WINDOW_EXPOSED when SDL_GetCurrentVideoDriver() == "wayland":
                Hide(e.Type == SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                Hide(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                GameLoop.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                GameLoop.Focus(false);
                break;
        }
    }

    private void Hide(bool isHidden)
    {
        if (isHidden == isMinimized)
            return;
        isMinimized = isHidden;
        GameLoop.Pause(isHidden);
    }

    /// <summary>Some desktops give a window any shape they like; the picture then keeps its own between black bars.</summary>
    private void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        var (shownWidth, shownHeight) = (Math.Min(width, (int)MathF.Round(height * _shape)), Math.Min(height, (int)MathF.Round(width / _shape)));
        _left = (width - shownWidth) / 2;
        _top = (height - shownHeight) / 2;
        device.PlaceWindow(height, _left, _top);
        Screen.Resize(shownWidth, shownHeight);
    }

    [UnmanagedCallersOnly] private static int Ignore(nint display, nint error) => 0;

    [DllImport("libX11.so.6")] private static extern nint XSetErrorHandler(nint handler);

    private static void Check(bool isDone)
    {
        if (!isDone)
            throw new PlatformNotSupportedException(SDL_GetError());
    }
}
