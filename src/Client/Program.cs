GameLoop.Reset();
using var window = OpenWindow();
if (window is null)
    return 1;
_ = new WindowInput(window);
using var sound = new SoundDevice(window);

new SceneObject("Scripts").Add<LuaWrapBoot>();
Scenes.Load("ZTFirstLoading");
return MainLoop.Run(window);

static GameWindow? OpenWindow()
{
    try
    {
        return GameWindow.OpenPortrait("Vael Fleet");
    }
    catch (PlatformNotSupportedException e)
    {
        EngineLog.Error($"The game needs a display with OpenGL 3.3: {e.Message}");
        return null;
    }
}
