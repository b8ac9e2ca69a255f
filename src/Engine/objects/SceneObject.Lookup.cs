/// <summary>Searches: by class, base class or interface, by name, by tag.</summary>
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.isGone)
                return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component) && !component.isGone)
                return component;
        return null;
    }

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>The first one on this object or below it, parents before children.</summary>
    public T? GetBelow<T>(bool inactive = false) where T : class
    {
        if (isGone || !(inactive || isActiveInScene))
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in transform.children)
            if (child.sceneObject.GetBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All on this object and below it, parents before children.</summary>
    public List<T> GetAllBelow<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, inactive);
        return found;
    }

    /// <summary>Adds them to a list that the caller keeps, so that nothing is allocated.</summary>
    public void GetAllBelow<T>(List<T> found, bool inactive = false) where T : class
    {
        if (isGone || !(inactive || isActiveInScene))
            return;
        Collect(found);
        foreach (var child in transform.children)
            child.sceneObject.GetAllBelow(found, inactive);
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = transform; at is not null; at = at.parent)
            if (at.sceneObject.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>An active object of the loaded scenes, by name or by a path "A/B"; a leading "/" means a topmost object.</summary>
    public static SceneObject? Find(string nameOrPath)
    {
        var slash = nameOrPath.IndexOf('/', 1);
        var first = slash < 0 ? nameOrPath : nameOrPath[..slash];
        var onlyRoots = first.StartsWith('/');
        foreach (var scene in Scenes.all)
            foreach (var root in scene.roots)
                if (root.FindActive(onlyRoots ? first[1..] : first, slash < 0 ? null : nameOrPath[(slash + 1)..], onlyRoots) is { } found)
                    return found;
        return null;
    }

    /// <summary>The first active component of this kind in the loaded scenes.</summary>
    public static T? FindOne<T>() where T : class
    {
        foreach (var scene in Scenes.all)
            foreach (var root in scene.roots)
                if (root.GetBelow<T>() is { } found)
                    return found;
        return null;
    }

    private SceneObject? FindActive(string wanted, string? rest, bool onlyHere)
    {
        if (isGone || !isActiveInScene)
            return null;
        if (name == wanted)
        {
            if (rest is null)
                return this;
            if (transform.Find(rest) is { } end && end.sceneObject.isActiveInScene)
                return end.sceneObject;
        }

        if (onlyHere)
            return null;
        foreach (var child in transform.children)
            if (child.sceneObject.FindActive(wanted, rest, false) is { } found)
                return found;
        return null;
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.isGone)
                found.Add(wanted);
    }
}
