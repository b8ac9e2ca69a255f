/*
 * Turns the XML of one template into a tree of scene objects. Build starts Make on the top
 * element; Make creates an object or copies another template, and Describe then applies attributes
 * and walks the children, calling Make or AddComponent for them. Settings of component fields are
 * only queued in _fields on that walk and run once the tree is complete. Mistakes are gathered
 * while reading goes on. The queue and the list of made components are not emptied afterwards, so
 * each file needs its own reader.
 */
using System.Xml;
using System.Xml.Linq;

/// <summary>Builds the objects of one template file: first all objects and components, then their fields.</summary>
internal sealed partial class TemplateReader(string name, AssetSource source, List<Mistake> mistakes) : XmlRecordReader($"{name}.xml", mistakes)
{
    private int _depth;

    // A reference may point at an object further down in the file, so fields wait until all objects are there.
    private readonly List<Action> _fields = [];
    /// <summary>
    /// Components to check for unset fields, each with the element where a gap is reported: its
    /// own, or the Use element that brought it in from a partial template.
    /// </summary>
    private readonly List<(Component component, XElement element)> _made = [];

    public Template Read(Stream file)
    {
        // Reads nest: a Use element can start another reader in the middle of this one. Restoring
        // the outer reader at the end, even after an exception, lets later mistakes reach the
        // right file.
        var outer = current;
        current = this;
        try
        {
            using var reader = ((XmlSource)file).Open();
            var top = XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
            // Taken off the element, or Describe would treat it as an attribute of the object. A
            // value other than "true" stays and goes that way.
            var isPartial = top.Attribute("partial") is { Value: "true" } mark && Remove(mark);
            return new Template(Build(top, isPartial), isPartial);
        }
        catch (XmlException e)
        {
            AddBroken(e);
            return new Template(null, isPartial: false);
        }
        finally
        {
            current = outer;
        }
    }

    private SceneObject? Build(XElement top, bool isPartial)
    {
        // Scene is built just like Object, for Make only tells Use apart.
        if (top.Name.LocalName is not ("Object" or "Use" or "Scene"))
        {
            Add(top, $"the file holds <{top.Name.LocalName}>, not <Object>, <Use> or <Scene>");
            return null;
        }

        var root = Make(top, null);
        // Runs in the order of queueing. An action must not queue another one, for a list that
        // changes during foreach throws.
        foreach (var field in _fields)
            field();
        // A partial template may leave fields unset; CopyOther hands its components to the
        // template that uses it, to be checked there.
        if (!isPartial)
            foreach (var (component, element) in _made)
                ReportUnset(component, element);
        return root;
    }

    /// <summary>Makes an object with all below it; null when it is another template that does not exist.</summary>
    private SceneObject? Make(XElement element, SceneObject? parent)
    {
        var isUse = element.Name.LocalName == "Use";
        // An object below one with a rectangle gets a rectangle too, even if its own element does
        // not ask for it.
        var made = isUse ? CopyOther(element) : new SceneObject("Object", parent?.rect is not null || ObjectForm.IsRect(element));
        if (made is null)
            return null;

        if (!isUse && parent is not null)
            made.rect?.Fill();
        // Pools and scripts know an object by the name of its file.
        if (parent is null)
            made.name = source.ShortName(name);
        else
            made.transform.SetParent(parent.transform, keepWorld: false);
        // Comes last, so that the element can override the defaults set above, and so that
        // children find their parent already in place.
        Describe(made, element, isThere: isUse);
        return made;
    }

    /// <summary>
    /// Gives true so that it can stand inside a condition.
    /// </summary>
    private static bool Remove(XAttribute attribute)
    {
        attribute.Remove();
        return true;
    }

    private SceneObject? CopyOther(XElement element)
    {
        if (element.Attribute("template") is not { } other)
        {
            Add(element, "<Use> needs template=\"...\", the name of another template");
            return null;
        }

        // Must come before the read: a template is stored only when finished, so a circle would be
        // read without end. If A uses B and B uses A, this gives "A > B > A".
        if (Templates.CircleTo(other.Value) is { } circle)
        {
            Add(other, $"template=\"{other.Value}\" leads back to itself: {circle}");
            return null;
        }

        if (Templates.Read(other.Value, source) is not { } template)
        {
            var near = Suggestion.For(other.Value, AssetsNear(other.Value, typeof(SceneObject)), canList: false);
            Add(other, $"template=\"{other.Value}\": there is no such template{near}");
            return null;
        }

        // No mistake is added here, for the reading of that template has already told why it has
        // no root.
        if (template.root is not { } root)
            return null;
        // Describe changes the result, and the stored template must stay as it was for the next
        // use.
        var made = TreeCopy.Of(root);
        if (template.isPartial)
            _made.AddRange(Outward(made).SelectMany(o => o.allComponents).Select(c => (c, element)));
        return made;
    }

    /// <summary>Gives an object what its element says.</summary>
    /// <param name="isThere">The object comes from another template: its components are changed before new ones are added.</param>
    private void Describe(SceneObject target, XElement element, bool isThere)
    {
        // Leaves before the count is raised, so _depth stays balanced. Other templates are counted
        // by their own readers.
        if (_depth >= DeepestLevel)
        {
            Add(element, $"<{element.Name.LocalName}> is nested too deeply");
            return;
        }

        _depth++;
        foreach (var attribute in element.Attributes())
            SetOnObject(target, attribute, isThere);
        foreach (var text in element.Nodes().OfType<XText>())
            Add(text, $"\"{text.Value.Trim()}\" stands in no component");

        // Only components that were there before the children are read; AddComponent takes each
        // one out once it is matched.
        var old = isThere ? target.allComponents.ToList() : [];
        // An array, because Unfold removes the child from its parent during the loop.
        foreach (var child in element.Elements().ToArray())
            switch (child.Name.LocalName)
            {
                case "Object" or "Use":
                    Make(child, target);
                    break;
                case "At":
                    DescribeFurtherIn(target, child);
                    break;
                case var name when (child.Attribute("name") ?? child.Attribute("rect")) is not null && ComponentNames.Find(name) is { } type:
                    Make(Unfold(child, XmlRecordClass.Of(type)), target);
                    break;
                default:
                    AddComponent(target, child, old);
                    break;
            }

        _depth--;
    }

    /// <summary>A component with a name or a rectangle is short for an object that holds it: this gives the long form.</summary>
    private static XElement Unfold(XElement element, XmlRecordClass component)
    {
        var whole = new XElement("Object");
        // What the component has itself stays with it; only the rest moves to the object. A Label
        // with name="Title" becomes an Object of that name around a Label, if Label has no "name"
        // of its own.
        var ofObject = element.Attributes().Where(a => ObjectForm.Knows(a.Name.LocalName) && component.Attribute(a.Name.LocalName) is null).ToArray();
        var content = element.Elements().Where(e => component.Element(e.Name.LocalName) is null).ToArray();
        element.Remove();
        whole.Add(element);

        // Taken out first, for what still hangs somewhere is copied and forgets its line.
        foreach (var attribute in ofObject)
            attribute.Remove();
        foreach (var part in content)
            part.Remove();
        whole.Add(ofObject, content);
        return whole;
    }

    private void SetOnObject(SceneObject target, XAttribute attribute, bool isThere)
    {
        var name = attribute.Name.LocalName;
        // CopyOther and DescribeFurtherIn have already used these two.
        if (attribute.IsNamespaceDeclaration || isThere && name is "template" or "path")
            return;

        // "Title.Icon.sprite" reaches further in.
        if (isThere && name.LastIndexOf('.') is > 0 and var end)
        {
            // Split at the last dot: "Title.Icon.sprite" gives the path "Title/Icon" and the name
            // "sprite".
            if (Follow(target.transform, name[..end].Replace('.', '/'), out var miss) is not { } inner)
            {
                Add(attribute, $"{name}{miss}");
                return;
            }

            target = inner.sceneObject;
            name = name[(end + 1)..];
        }

        if (ObjectForm.Knows(name))
        {
            if (ObjectForm.Set(target, name, attribute.Value) is { } problem)
                Add(attribute, $"{name}=\"{attribute.Value}\" {problem}");
        }
        else if (isThere)
            _fields.Add(() => SetNearest(target, attribute, name));
        else
            Add(attribute, $"<{attribute.Parent!.Name.LocalName}> has no \"{name}\"{Suggestion.For(name, ObjectForm.names)}");
    }

    /// <summary>
    /// The path is followed at once, not queued, so it finds only objects that exist when this
    /// element is reached.
    /// </summary>
    private void DescribeFurtherIn(SceneObject target, XElement element)
    {
        var path = element.Attribute("path");
        if (path is null)
            Add(element, "<At> needs path=\"...\", an object further in");
        else if (Follow(target.transform, path.Value, out var problem) is { } found)
            Describe(found.sceneObject, element, isThere: true);
        else
            Add(path, $"path=\"{path.Value}\"{problem}");
    }

    private void AddComponent(SceneObject target, XElement element, List<Component> old)
    {
        var className = element.Name.LocalName;
        if (ComponentNames.Find(className) is not { } type)
        {
            Add(element, $"there is no component <{className}>{Suggestion.For(className, ComponentNames.all, canList: false)}");
            return;
        }

        // Only the exact type matches, not a derived one. With one Label in the copy, a first
        // Label element changes it and a second adds another.
        if (old.Find(c => c.GetType() == type) is { } there)
        {
            old.Remove(there);
            _fields.Add(() => SetFields(there, element));
            return;
        }

        try
        {
            var component = target.Add(type);
            _made.Add((component, element));
            _fields.Add(() => SetFields(component, element));
        }
        catch (Exception e)
        {
            // The inner exception is preferred, since creation by reflection can wrap the real
            // cause.
            Add(element, $"<{className}> cannot be made: {(e.InnerException ?? e).Message}");
        }
    }
}
