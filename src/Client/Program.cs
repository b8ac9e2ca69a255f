const string Title = "Vael Fleet";

SystemMemory.GiveBackLargeBlocks();
GameLoop.Reset();
if (!DataFolder.isWritable)
{
    GameWindow.TellWhyNot(Title, $"The game keeps your fleet in {DataFolder.persistent}, but it may not write there.");
    return 1;
}

// Disposal runs backwards through the using lines: sound, window, server, then this claim, so the
// folder stays held until the server has ended.
using var folder = DataFolder.Claim();
if (folder is null)
{
    GameWindow.TellWhyNot(Title, $"{Title} is open already.");
    return 1;
}

WriteLogFiles();
using var server = StartServer();
using var window = OpenWindow();
if (window is null)
    return 1;
Texture.isThrifty = GraphicsDevice.current.isSoftware;
_ = new WindowInput(window);
PointerEvents.doublePressTime = 0.35f;
using var sound = new SoundDevice(window);

new SceneObject("Scripts").Add<LuaWrapBoot>();
Scenes.Load("ZTFirstLoading");
return MainLoop.Run(window);

// The settings name a server elsewhere, or want the game to bring its own.
static GameServer? StartServer()
{
    if (ServerINI.entryUrl != "local")
        return null;
    var server = GameServer.Start(Path.Combine(DataFolder.persistent, "Server"));
    // Replaces "local" with the address of the server just started; later readers of the setting
    // find a real one.
    ServerINI.entryUrl = server.entryUrl;
    return server;
}

static GameWindow? OpenWindow()
{
    try
    {
        var window = GameWindow.OpenPortrait(Title);
        using var icon = new MemoryStream();
        typeof(Program).Assembly.GetManifestResourceStream("icon.png")!.CopyTo(icon);
        window.SetIcon(PngFile.Read(icon.ToArray()));
        return window;
    }
    catch (PlatformNotSupportedException e)
    {
        GameWindow.TellWhyNot(Title, $"The game needs a display with OpenGL 3.3. A newer graphics driver may help.\n{e.Message}");
        return null;
    }
}

static void WriteLogFiles()
{
    VaelLog.Init();
    var log = new SceneObject("Log");
    // Scenes.Load comes later, and the log has to outlive it.
    log.KeepAcrossScenes();
    var files = log.Add<VaelLogReceiverFileWriter>();
    files.SetReceiveEnable(true);
    log.Add<VaelLogCollector>().AddRecevier(files);
    AppDomain.CurrentDomain.UnhandledException += (_, fault) => EngineLog.Exception((Exception)fault.ExceptionObject);
}
