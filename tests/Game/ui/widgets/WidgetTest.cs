/// <summary>Widgets made of plain boxes in the middle of the screen.</summary>
public abstract class WidgetTest : GameUiTest
{
    protected static readonly Color ink = new(0.2f, 0.4f, 0.6f, 0.8f);

    /// <summary>Its music is read once for all tests, for it is long.</summary>
    private static readonly FolderSource _content = new(ContentFolder.roots);

    [SetUp]
    public void BeginSounds()
    {
        var sounds = VaelAudioClipManager.CreateManager();
        VaelResourceManager.Create_Resources();
        var usual = Resources.source;
        Resources.source = _content;
        sounds.LoadFromResourceManager("Audio/Music");
        Resources.source = usual;
        VaelUISoundPlayer.Create(sounds);

        // Only errors can be heard, and for long: a real device may play them while the test goes on.
        VaelUISoundId.Click = "silent";
        VaelUISoundId.Error = "Lobby";
    }

    /// <summary>Inactive until <see cref="Show{T}"/>, so that it can be filled like a template.</summary>
    protected static SceneObject Box(string name, float x = 0, float y = 0, Transform? parent = null)
    {
        var box = new SceneObject(name, parent ?? manager.transform) { isActive = false };
        box.rect!.sizeDelta = new Vector2(200, 100);
        box.rect.anchoredPosition = new Vector2(x, y);
        return box;
    }

    /// <summary>A part of a widget, in a colour of its own.</summary>
    protected static T Part<T>(string name, SceneObject of) where T : Graphic, new()
    {
        var part = Box(name, parent: of.transform);
        part.isActive = true;
        var drawn = part.Add<T>();
        drawn.color = ink;
        drawn.isTarget = false;
        return drawn;
    }

    protected static SceneObject ButtonBox(string name, float x = 0, float y = 0, Transform? parent = null)
    {
        var box = Box(name, x, y, parent);
        box.Add<Image>();
        box.Add<Button>();
        return box;
    }

    protected static void Show(SceneObject box)
    {
        box.isActive = true;
        RunFrames();
    }

    /// <summary>Whether an error sounds while this is done.</summary>
    protected static bool IsRefused(Action act)
    {
        var source = VaelUISoundPlayer.instance!.Get<AudioSource>()!;
        source.Stop();
        act();
        return source.isPlaying;
    }
}
