using SDL;
using static SDL.SDL3;

/// <summary>The window with its OpenGL context. Without a display it draws all the same, but nobody sees it.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;

    public GameWindow(string title, int width, int height, bool isHidden = false)
    {
        if (isHidden)
            SDL_SetHint("SDL_VIDEO_DRIVER", "offscreen");
        Check(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO));
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, 1);

        _window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        Check(_window != null);
        _context = SDL_GL_CreateContext(_window);
        Check(_context != null);
        device = new OpenGlDevice(name => SDL_GL_GetProcAddress(name));
        GraphicsDevice.current = device;
    }

    public OpenGlDevice device { get; }

    public void Present() => SDL_GL_SwapWindow(_window);

    public void Dispose()
    {
        GraphicsDevice.current = new NullGraphicsDevice();
        device.Dispose();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static void Check(bool isDone)
    {
        if (!isDone)
            throw new PlatformNotSupportedException(SDL_GetError());
    }
}
