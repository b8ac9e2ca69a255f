using System.Reflection;
using System.Xml.Linq;
using System.Xml.Serialization;

/// <summary>Fields of components, and the references in them.</summary>
internal sealed partial class TemplateReader
{
    /// <summary>Where paths begin: the object whose fields are being set.</summary>
    private Transform _here = null!;
    private Component? _holder;

    protected override object? FromText(Type type, string text, out string? problem)
    {
        if (TextForm.Of(type) is not null || XmlNames.ItemTypeOf(type) is not null)
            return base.FromText(type, text, out problem);
        if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component)) || type.IsInterface)
            return Refer(type, text, out problem);
        if (!type.IsAssignableTo(typeof(EngineObject)))
            return base.FromText(type, text, out problem);
        // A field for anything takes an object of the file, or else an asset.
        if (type == typeof(EngineObject) && Follow(_here, text, out problem) is { } part)
            return part.sceneObject;

        var asset = source.Load(text, type) ?? Resources.Load(text, type);
        problem = asset == null ? $"is no {type.Name} that exists{Suggestion.For(text, AssetsNear(text, type), canList: false)}" : null;
        return asset;
    }

    private IEnumerable<string> AssetsNear(string name, Type type)
    {
        var folder = name[..Math.Max(0, name.LastIndexOf('/'))];
        if (folder != "" && !AssetSource.IsInside(folder))
            return [];
        return Resources.ImportersOf(type).SelectMany(i => i.List(source, folder)).Select(n => folder == "" ? n : $"{folder}/{n}");
    }

    private void SetFields(Component component, XElement element)
    {
        _here = component.transform;
        _holder = component;
        if (element.Attribute("style") is { } style && XmlRecordClass.Of(component.GetType()).Attribute("style") is null)
        {
            style.Remove();
            ApplyStyle(style, component);
        }

        using var reader = element.CreateReader();
        reader.Read();
        Fill(reader, component, XmlRecordClass.Of(component.GetType()));
    }

    /// <summary>Takes over what the component of this name in the file of styles has set, for the first one that can.</summary>
    private void ApplyStyle(XAttribute style, params Component[] takers)
    {
        var styles = Templates.CircleTo(Templates.Styles) is null ? Templates.Read(Templates.Styles, source) : null;
        var models = styles?.root?.transform.children.SelectMany(c => c.sceneObject.allComponents).Where(c => c is not Transform).ToArray() ?? [];
        foreach (var taker in takers)
            if (Array.Find(models, m => m.name == style.Value && m.GetType().IsInstanceOfType(taker)) is { } model)
            {
                var fresh = new SceneObject("", isRect: true).Add(model.GetType());
                model.componentClass.copier.CopyChanges(model, fresh, taker);
                return;
            }

        var known = models.Where(m => takers.Any(m.GetType().IsInstanceOfType)).Select(m => m.name);
        var wanted = string.Join(" or ", takers.Select(t => t.GetType().Name).Distinct());
        Add(style, $"style=\"{style.Value}\" is no {wanted} in {Templates.Styles}.xml{Suggestion.For(style.Value, known)}");
    }

    /// <summary>An attribute that is not the object's own goes to the nearest component that has it, on the object or further in.</summary>
    private void SetNearest(SceneObject target, XAttribute attribute, string field)
    {
        var all = Outward(target).SelectMany(o => o.allComponents).Where(c => c is not Transform).ToArray();
        var taker = Array.Find(all, c => XmlRecordClass.Of(c.GetType()).Attribute(field) is not null);
        if (taker is null && field == "style")
        {
            ApplyStyle(attribute, all);
            return;
        }

        if (taker is null)
        {
            var known = all.SelectMany(c => XmlRecordClass.Of(c.GetType()).attributeNames).Concat(ObjectForm.names).Distinct();
            Add(attribute, $"nothing on {target.name} or in it has \"{field}\"{Suggestion.For(field, known)}");
            return;
        }

        _here = target.transform;
        _holder = null;
        SetText(attribute, taker, XmlRecordClass.Of(taker.GetType()).Attribute(field)!, attribute.Value, field);
    }

    /// <summary>The object, then its children, then theirs.</summary>
    private static IEnumerable<SceneObject> Outward(SceneObject top)
    {
        for (List<Transform> level = [top.transform]; level.Count > 0; level = [.. level.SelectMany(t => t.children)])
            foreach (var transform in level)
                yield return transform.sceneObject;
    }

    /// <summary>An object or component of this file by path, or the top of another template.</summary>
    private object? Refer(Type type, string path, out string? problem)
    {
        var found = Follow(_here, path, out problem)?.sceneObject;
        if (found is null && Templates.CircleTo(path) is { } circle)
            problem = $"leads back to itself: {circle}";
        else if (found is null && Templates.Read(path, source) is { root: { } other })
        {
            found = other;
            problem = null;
        }

        if (found is null)
            return null;
        if (type == typeof(SceneObject))
            return found;
        var components = found.allComponents.Where(type.IsInstanceOfType).ToArray();
        if (components.Length == 0)
            problem = $": \"{found.name}\" has no {type.Name} ({string.Join(", ", found.allComponents.Select(c => c.GetType().Name))})";

        // "." on a component that takes its own kind means its neighbour.
        return Array.Find(components, c => !ReferenceEquals(c, _holder)) ?? components.FirstOrDefault();
    }

    private static Transform? Follow(Transform from, string path, out string? problem)
    {
        problem = null;
        var at = path.StartsWith('/') ? from.root : from;
        foreach (var step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            var next = step switch { "." => at, ".." => at.parent, _ => at.Find(step) };
            if (next is null)
            {
                problem = step == ".."
                    ? $": there is nothing above \"{at.name}\""
                    : $": \"{at.name}\" has no child \"{step}\"{Suggestion.For(step, at.children.Select(c => c.name).Distinct())}";
                return null;
            }

            at = next;
        }

        return at;
    }

    private void ReportUnset(Component component, XElement element)
    {
        var kind = XmlRecordClass.Of(component.GetType());
        foreach (var field in kind.needed)
            if (field.GetValue(component) is null && element.Attribute(field.Name) is null)
                Add(element, $"<{kind.type.Name}> needs {field.Name}, a {field.FieldType.Name}");
    }

    // References inside a record are followed later, so it cannot be judged yet.
    protected override void ReportUnset(object record, XmlRecordClass kind, int line)
    {
    }
}
