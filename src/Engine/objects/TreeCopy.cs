/// <summary>Copies an object with all below it.</summary>
internal static class TreeCopy
{
    public static SceneObject Of(SceneObject original)
    {
        try
        {
            var made = Build(original);
            CopyFields(original);
            return made;
        }
        finally
        {
            Forget(original);
        }
    }

    private static SceneObject Build(SceneObject original)
    {
        var made = new SceneObject(original.name, original.rect is not null) { tag = original.tag, layer = original.layer };
        made.isActive = original.isActive;
        original.copy = made;
        original.transform.copy = made.transform;
        made.transform.CopyFrom(original.transform);

        foreach (var component in original.components)
        {
            if (component is Transform || component.isGone)
                continue;
            var twin = (Component)Activator.CreateInstance(component.componentClass.type)!;
            component.copy = twin;
            if (component is Renderer { ownMaterial: { } own })
                own.copy = new Material(own) { owner = (Renderer)twin };
            twin.sceneObject = made;
            made.components.Add(twin);
        }

        foreach (var child in original.transform.children)
            if (!child.isGone)
                Build(child.sceneObject).transform.SetParent(made.transform, keepWorld: false);
        return made;
    }

    private static void CopyFields(SceneObject original)
    {
        foreach (var component in original.components)
            if (component.copy is { } twin && component is not Transform)
                component.componentClass.copier.Copy(component, twin);
        foreach (var child in original.transform.children)
            if (child.copy is not null)
                CopyFields(child.sceneObject);
    }

    private static void Forget(SceneObject original)
    {
        original.copy = null;
        foreach (var component in original.components)
        {
            component.copy = null;
            if (component is Renderer { ownMaterial: { } own })
                own.copy = null;
        }

        foreach (var child in original.transform.children)
            Forget(child.sceneObject);
    }
}
