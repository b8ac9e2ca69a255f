/// <summary>Destroys objects in two steps: absent for everybody at once, cleaned up at the end of the frame.</summary>
internal static class Removal
{
    private static readonly List<EngineObject> _waiting = [];

    static Removal() => GameLoop.onReset += _waiting.Clear;

    public static void Queue(EngineObject leaving) => _waiting.Add(leaving);

    public static void MarkTree(SceneObject top)
    {
        using var parts = Scratch<Component>.Take();
        Mark(top, parts.list);

        // Ends their tasks, and with them runs code of the game: by now all of the tree is absent.
        foreach (var part in parts.list)
            part.Silence();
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

        // Until there is nothing new: hooks may make objects below the one that goes, and they go with it.
        using var parts = Scratch<Component>.Take();
        for (var cleaned = 0; Gather((SceneObject)leaving, parts.list) > cleaned;)
            while (cleaned < parts.list.Count)
                parts.list[cleaned++].CleanUp();

        foreach (var part in parts.list)
        {
            part.presence = Presence.Gone;
            part.sceneObject.Leave();

            // The topmost one, and whatever a hook took out of the tree.
            if (part is Transform { parent: not { presence: Presence.Gone } } loose)
                loose.Unlink();
        }
    }

    private static void Mark(SceneObject at, List<Component> parts)
    {
        at.presence = Presence.Leaving;
        foreach (var component in at.components)
            if (component.presence == Presence.Here)
            {
                component.presence = Presence.Leaving;
                parts.Add(component);
            }

        foreach (var child in at.transform.children)
            if (child.presence == Presence.Here)
                Mark(child.sceneObject, parts);
    }

    /// <summary>Adds what has not begun its clean-up; says how many there are by now.</summary>
    private static int Gather(SceneObject at, List<Component> parts)
    {
        if (at.presence == Presence.Gone)
            return parts.Count;
        at.presence = Presence.CleaningUp;
        foreach (var component in at.components)
            if (component.presence is Presence.Here or Presence.Leaving)
            {
                component.presence = Presence.CleaningUp;
                parts.Add(component);
            }

        foreach (var child in at.transform.children)
            Gather(child.sceneObject, parts);
        return parts.Count;
    }
}
