/// <summary>A file of content as it was opened, with the time of its last change.</summary>
public sealed record TemplateFile(string path, XmlSource xml, DateTime changed = default);

/// <summary>Objects that are described in text files. Each is read once; copies of it are made by <see cref="SceneObject.Copy"/>.</summary>
public static class Templates
{
    private const string SceneFolder = "Scenes/";

    private static readonly Dictionary<string, Template?> _read = [];
    private static readonly List<string> _reading = [];

    static Templates() => GameLoop.onReset += Reset;

    /// <summary>Opens a template's file by its name without ending, such as "GUI/Skin/Button". Null when there is none.</summary>
    public static Func<string, TemplateFile?> open { get; set; } = OpenContent;

    /// <summary>Finds a picture, sound or other asset of this type by name. Null when there is none.</summary>
    public static Func<string, Type, EngineObject?> findAsset { get; set; } = Resources.Load;

    /// <summary>Names that templates use for the layers 0 to 31.</summary>
    public static Dictionary<string, int> layers { get; } = [];

    /// <summary>Looks before each use whether the file was changed. For development.</summary>
    public static bool isWatching { get; set; }

    /// <summary>Where mistakes in templates are told; the log, unless somebody gathers them.</summary>
    internal static Action<Mistake> tell { get; set; } = m => EngineLog.Error(m.ToString());

    /// <summary>The template of this name, to be copied; null when there is no such file or it is no template.</summary>
    public static SceneObject? Get(string name) => Read(name)?.root;

    /// <summary>What fills a scene with its objects; null when there is no file for the scene.</summary>
    public static Action<Scene>? GetScene(string name)
    {
        if (Get(SceneFolder + name) is not { } all)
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

    private static TemplateFile? OpenContent(string name)
    {
        // Some names come from servers; they never lead out of the content.
        if (name.StartsWith('/') || name.Contains("..") || name.Contains('\\') || name.Contains(':'))
            return null;
        var file = new FileInfo(ContentFolder.PathOf($"{name}.xml"));
        return file.Exists ? new TemplateFile($"{name}.xml", file, file.LastWriteTimeUtc) : null;
    }

    internal static Template? Read(string name)
    {
        if (_read.TryGetValue(name, out var known) && !(isWatching && known?.isChanged != false))
            return known;
        if (open(name) is not { } file)
            return _read[name] = null;

        _reading.Add(name);
        try
        {
            var mistakes = new List<Mistake>();
            var template = new TemplateReader(name, file, mistakes).Read();
            foreach (var mistake in mistakes.OrderBy(m => m.line))
                tell(mistake);
            return _read[name] = template;
        }
        finally
        {
            _reading.Remove(name);
        }
    }

    /// <summary>The chain of templates that leads back to this one, or null when it is not being read.</summary>
    internal static string? CircleTo(string name) =>
        _reading.Contains(name) ? string.Join(" > ", _reading.SkipWhile(n => n != name).Append(name)) : null;

    private static void Reset()
    {
        _read.Clear();
        layers.Clear();
        open = OpenContent;
        findAsset = Resources.Load;
        isWatching = false;
    }
}

/// <summary>A template that was read, and the files that it was made from.</summary>
/// <param name="root">Null when the file could not be read at all.</param>
/// <param name="isPartial">Fields may stay empty here; whoever uses the template must fill them.</param>
internal sealed record Template(SceneObject? root, string name, DateTime changed, bool isPartial, List<Template> parts)
{
    public bool isChanged => Templates.open(name)?.changed != changed || parts.Exists(p => p.isChanged);
}
