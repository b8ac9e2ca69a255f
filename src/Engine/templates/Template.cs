/// <summary>A template that was read.</summary>
/// <param name="root">Null when the file could not be read at all.</param>
/// <param name="isPartial">Fields may stay empty here; whoever uses the template must fill them.</param>
internal sealed record Template(SceneObject? root, bool isPartial);

/// <summary>Templates as assets: <c>Resources.Load&lt;SceneObject&gt;("Model/MainFrame/Halberd")</c>.</summary>
internal sealed class TemplateImporter : AssetImporter
{
    private const string Ending = ".xml";

    public override EngineObject? Load(AssetSource source, string name) =>
        Templates.Read(name.EndsWith(Ending, StringComparison.OrdinalIgnoreCase) ? name[..^Ending.Length] : name, source)?.root;

    public override IEnumerable<string> List(AssetSource source, string folder) =>
        source.List(folder).Where(f => f.EndsWith(Ending)).Select(f => f[..^Ending.Length]);
}
