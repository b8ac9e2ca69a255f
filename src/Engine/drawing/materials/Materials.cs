/*
 * Loads materials from XML by name and keeps them until the game loop resets. Find asks the cache
 * first, then Read parses the file, picks the shader and passes each remaining attribute to Set,
 * which converts the text by the kind the shader declares. Mistakes go to Templates.tell with
 * their line; a bad attribute is skipped and the rest of the material still loads.
 */
using System.Xml;
using System.Xml.Linq;

/// <summary>The materials of the content: one file in Materials for each, with a shader's name and its values.</summary>
public static class Materials
{
    /// <summary>
    /// Holds null for missing or broken files too, so each is tried and reported once until a
    /// reset.
    /// </summary>
    private static readonly Dictionary<string, Material?> _known = [];

    static Materials() => GameLoop.onReset += _known.Clear;

    /// <summary>The material of this name, shared by all who ask for it; null when there is none.</summary>
    public static Material? Find(string name)
    {
        if (!_known.TryGetValue(name, out var found))
            _known[name] = found = Read(name, ContentFolder.PathOf($"Materials/{name}.xml"));
        return found;
    }

    private static Material? Read(string name, string path)
    {
        if (name.Contains("..") || !File.Exists(path))
            return null;
        var file = $"Materials/{name}.xml";
        try
        {
            // Without SetLineInfo the attributes would carry no line numbers for the mistakes
            // reported below.
            return Read(XDocument.Load(path, LoadOptions.SetLineInfo).Root!, name, file);
        }
        catch (XmlException e)
        {
            Templates.tell(new Mistake(file, e.LineNumber, e.Message));
            return null;
        }
    }

    internal static Material Read(XElement element, string name, string file)
    {
        var shader = Shader.Find(element.Attribute("shader")?.Value ?? "Sprite");
        var made = new Material(shader) { name = name, isAsset = true, isLight = element.Attribute("isLight")?.Value == "true" };
        foreach (var attribute in element.Attributes())
        {
            var (key, text) = (attribute.Name.LocalName, attribute.Value);
            if (key is "shader" or "isLight")
                continue;
            if (key == "keywords")
            {
                foreach (var keyword in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    made.SetKeyword(keyword, true);
                continue;
            }

            // The shared shader header declares _MainTex, so the shader's own values may lack it;
            // its kind is therefore fixed here. A null kind means an unknown key.
            var kind = key == "_MainTex" ? ShaderValueKind.Texture : shader.values.Find(v => v.name == key)?.kind;
            var problem = kind is { } known
                ? Set(made, key, known, text)
                : $"the shader {shader.name} has no such value{Suggestion.For(key, shader.values.Select(v => v.name))}";
            if (problem is not null)
                Templates.tell(new Mistake(file, ((IXmlLineInfo)attribute).LineNumber, $"{key}=\"{text}\" {problem}"));
        }

        return made;
    }

    /// <summary>
    /// Returns null on success, otherwise the end of a sentence that the caller puts after key and
    /// text.
    /// </summary>
    private static string? Set(Material material, string value, ShaderValueKind kind, string text)
    {
        if (kind == ShaderValueKind.Texture)
        {
            // Setting null removes the entry, so reading it back shows whether the texture was
            // found.
            material.SetTexture(value, Textures.Find(text));
            return material.GetTexture(value) == null ? "is no texture" : null;
        }

        // Tested before the kind, so any value that is not a texture can be written as a colour.
        if (text.StartsWith('#'))
        {
            if (TextForm.Of(typeof(Color))!.Read(text) is not Color color)
                return "is no colour";
            material.SetColor(value, color);
            return null;
        }

        var length = kind switch { ShaderValueKind.Vector2 => 2, ShaderValueKind.Vector3 => 3, ShaderValueKind.Vector4 => 4, _ => 1 };
        if (TextForm.ReadFloats(text, length, length) is not { } numbers)
            return length == 1 ? "is not a number" : $"is not {length} numbers";
        // Vector4 needs four numbers, so the missing ones become 0: "3 4" for a vec2 is stored as
        // (3, 4, 0, 0).
        Array.Resize(ref numbers, 4);
        material.SetVector(value, new Vector4(numbers));
        return null;
    }
}
