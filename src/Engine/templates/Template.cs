/// <summary>A template that was read, and what it was made from.</summary>
/// <param name="root">Null when the file could not be read at all.</param>
/// <param name="isPartial">Fields may stay empty here; whoever uses the template must fill them.</param>
/// <param name="parts">Other templates in this one.</param>
internal sealed record Template(SceneObject? root, string name, AssetSource source, DateTime written, bool isPartial, List<Template> parts)
{
    /// <summary>Whether one of the files is newer by now, or gone.</summary>
    public bool isChanged
    {
        get
        {
            using var file = source.Open($"{name}.xml");
            return file is null || TimeOf(file) != written || parts.Exists(p => p.isChanged);
        }
    }

    public static DateTime TimeOf(Stream file) => file is FileStream real ? File.GetLastWriteTimeUtc(real.Name) : default;
}

/// <summary>Templates as assets: <c>Resources.Load&lt;SceneObject&gt;("Model/MainFrame/Halberd")</c>.</summary>
internal sealed class TemplateImporter : AssetImporter
{
    private const string Ending = ".xml";

    public override EngineObject? Load(AssetSource source, string name) =>
        Templates.Read(name.EndsWith(Ending, StringComparison.OrdinalIgnoreCase) ? name[..^Ending.Length] : name, source)?.root;

    public override IEnumerable<string> List(AssetSource source, string folder) =>
        source.List(folder).Where(f => f.EndsWith(Ending)).Select(f => f[..^Ending.Length]);
}
