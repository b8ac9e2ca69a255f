/// <summary>Reads all templates and scenes of the content and gives their mistakes.</summary>
public static class TemplateCheck
{
    /// <param name="folder">The top folder of the content; names of templates begin below it.</param>
    /// <param name="source">Where names in them lead; the game's own content, unless the folder is a bundle.</param>
    public static List<Mistake> Run(string folder, AssetSource? source = null)
    {
        var mistakes = new List<Mistake>();
        var tell = Templates.tell;
        Templates.tell = mistakes.Add;
        try
        {
            var lost = new HashSet<XmlMember>();
            foreach (var name in NamesIn(folder))
                if (Templates.Read(name, source ?? Resources.source)?.root is { } root)
                    CompareCopy($"{name}.xml", root, TreeCopy.Of(root), lost, mistakes);
        }
        finally
        {
            Templates.tell = tell;
        }

        return mistakes;
    }

    /// <summary>Of all templates and scenes.</summary>
    public static IEnumerable<string> NamesIn(string folder) =>
        from file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        where IsTemplate(file)
        select Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    private static bool IsTemplate(string file)
    {
        using var reader = ((XmlSource)File.OpenRead(file)).Open();
        try
        {
            reader.MoveToContent();
            return reader.LocalName is "Object" or "Use" or "Scene";
        }
        catch (System.Xml.XmlException)
        {
            return false;
        }
    }

    /// <summary>A component that forgets its settings when it is copied would fail only in the game.</summary>
    private static void CompareCopy(string file, SceneObject root, SceneObject copy, HashSet<XmlMember> lost, List<Mistake> mistakes)
    {
        foreach (var (component, twin) in root.allComponents.Zip(copy.allComponents))
        {
            if (component is Transform)
                continue;
            foreach (var slot in XmlRecordClass.Of(component.GetType()).elements)
                if (Compare(slot, component, twin) is { } problem && lost.Add(slot.member))
                    mistakes.Add(new Mistake(file, 0, $"{component.GetType().Name}.{slot.member.name} {problem}"));
        }

        foreach (var (child, twin) in root.transform.children.Zip(copy.transform.children))
            CompareCopy(file, child.sceneObject, twin.sceneObject, lost, mistakes);
    }

    private static string? Compare(XmlSlot slot, Component component, Component twin)
    {
        if (TextForm.Of(slot.type) is not null)
            return Equals(slot.member.Get(component), slot.member.Get(twin)) ? null : "is lost in copies: mark the field behind it [Kept]";
        if (TextList.Holds(slot.type) || slot.type.IsValueType || slot.type.IsDefined(typeof(RecordAttribute), false))
            return null;
        return XmlRecordClass.Of(slot.type).elements.Exists(e => e.type.IsAssignableTo(typeof(Component)) || e.type == typeof(SceneObject))
            ? $"refers to parts of the template even in copies: mark {slot.type.Name} with [Record]"
            : null;
    }
}
