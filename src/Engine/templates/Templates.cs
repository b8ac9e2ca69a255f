/// <summary>Objects that are described in text files. Each is read once; copies of it are made by <see cref="SceneObject.Copy"/>.</summary>
public static class Templates
{
    /// <summary>The file that names looks for use everywhere: <c>style="title"</c> is the text called "title" in it.</summary>
    public const string Styles = "Styles";

    private const string SceneFolder = "Scenes/";

    private static readonly Dictionary<(AssetSource, string), Template?> _read = [];
    private static readonly List<string> _reading = [];

    static Templates() => GameLoop.onReset += Reset;

    /// <summary>Names that templates use for the layers 0 to 31.</summary>
    public static Dictionary<string, int> layers { get; } = [];

    /// <summary>Where mistakes in templates are told; the log, unless somebody gathers them.</summary>
    internal static Action<Mistake> tell { get; set; } = m => EngineLog.Error(m.ToString());

    /// <summary>The template of this name, to be copied; null when there is no such file or it is no template.</summary>
    public static SceneObject? Find(string name) => Read(name, Resources.source)?.root;

    /// <summary>What fills a scene with its objects; null when there is no file for the scene.</summary>
    public static Action<Scene>? FindScene(string name)
    {
        if ((Find(SceneFolder + name) ?? ResourceBundle.FindScene(SceneFolder + name)) is not { } all)
            return null;
        return scene =>
        {
            // Copied as one tree, so that references from one topmost object to another follow.
            var made = TreeCopy.Of(all);
            foreach (var child in made.transform.children.ToArray())
            {
                child.Unlink();
                child.sceneObject.MoveTo(scene);
            }
        };
    }

    /// <summary>What a source lacks, such as the skins of a downloaded dialog, comes from the game's own content.</summary>
    internal static Template? Read(string name, AssetSource source)
    {
        if (_read.TryGetValue((source, name), out var known))
            return known;
        try
        {
            return ReadFile(name, source);
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            tell(new Mistake($"{name}.xml", 0, $"cannot be read: {e.Message}"));
            return _read[(source, name)] = null;
        }
    }

    private static Template? ReadFile(string name, AssetSource source)
    {
        using var file = AssetSource.IsInside(name) ? source.Open($"{name}.xml") : null;
        if (file is null)
            return _read[(source, name)] = source == Resources.source ? null : Read(name, Resources.source);

        _reading.Add(name);
        try
        {
            var mistakes = new List<Mistake>();
            var template = new TemplateReader(name, source, mistakes).Read(file);
            foreach (var mistake in mistakes.OrderBy(m => m.line))
                tell(mistake);
            return _read[(source, name)] = template;
        }
        finally
        {
            _reading.Remove(name);
        }
    }

    /// <summary>Lets go of all templates that came from this source, and of the source.</summary>
    internal static void Forget(AssetSource source)
    {
        foreach (var key in _read.Keys)
            if (key.Item1 == source)
                _read.Remove(key);
    }

    /// <summary>The chain of templates that leads back to this one, or null when it is not being read.</summary>
    internal static string? CircleTo(string name) =>
        _reading.Contains(name) ? string.Join(" > ", _reading.SkipWhile(n => n != name).Append(name)) : null;

    private static void Reset()
    {
        _read.Clear();
        layers.Clear();
    }
}
