/// <summary>A set of objects that come and go together.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> roots = [];

    public string name { get; } = name;

    public bool isLoaded { get; internal set; }

    /// <summary>The topmost objects, in the order of the scene file.</summary>
    public IReadOnlyList<SceneObject> rootObjects => roots;

    internal void Activate()
    {
        isLoaded = true;
        foreach (var root in roots.ToArray())
            if (!root.isGone)
                root.Refresh();
    }

    internal void Clear()
    {
        foreach (var root in roots.ToArray())
            root.DestroyImmediate();
        isLoaded = false;
    }
}
