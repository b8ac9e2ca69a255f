/// <summary>Destroys objects in two steps: absent for everybody at once, cleaned up at the end of the frame.</summary>
internal static class Removal
{
    private static readonly List<EngineObject> _waiting = [];

    static Removal() => GameLoop.onReset += _waiting.Clear;

    public static void Queue(EngineObject leaving) => _waiting.Add(leaving);

    public static void MarkTree(SceneObject top)
    {
        top.presence = Presence.Leaving;
        foreach (var component in top.components)
        {
            component.presence = Presence.Leaving;
            component.Silence();
        }

        foreach (var child in top.transform.children)
            if (!child.isGone)
                MarkTree(child.sceneObject);
    }

    public static void EndFrame()
    {
        // Clean-up hooks may destroy more; that goes in the same frame.
        for (var i = 0; i < _waiting.Count; i++)
            if (_waiting[i].presence == Presence.Leaving)
                Finish(_waiting[i]);
        _waiting.Clear();
    }

    public static void Finish(EngineObject leaving)
    {
        if (leaving is Component component)
        {
            component.presence = Presence.CleaningUp;
            component.CleanUp();
            component.presence = Presence.Gone;
            component.sceneObject.components.Remove(component);
            return;
        }

        var top = (SceneObject)leaving;
        using var parts = Scratch<Component>.Take();
        Gather(top, parts.list);
        foreach (var part in parts.list)
            part.CleanUp();
        foreach (var part in parts.list)
        {
            part.presence = Presence.Gone;
            part.sceneObject.presence = Presence.Gone;
        }

        top.transform.Unlink();
    }

    private static void Gather(SceneObject at, List<Component> parts)
    {
        if (at.presence == Presence.Gone)
            return;
        at.presence = Presence.CleaningUp;
        foreach (var component in at.components)
        {
            if (component.presence == Presence.Gone)
                continue;
            component.presence = Presence.CleaningUp;
            parts.Add(component);
        }

        foreach (var child in at.transform.children)
            Gather(child.sceneObject, parts);
    }
}
