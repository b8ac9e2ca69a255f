using System.Xml;
using System.Xml.Linq;

/// <summary>Finds the classes that tables name: what drives ships, weapons, shots and skills is chosen there by its class.</summary>
internal static class NamedClasses
{
    private static readonly string[] _attributes = ["class", "unitAI", "skillAI"];

    /// <summary>Each name with its place.</summary>
    public static IEnumerable<(string file, int line, string name)> In(string content) =>
        from file in Directory.EnumerateFiles(Path.Combine(content, "Data"), "*.xml", SearchOption.AllDirectories)
        from element in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants()
        from attribute in element.Attributes()
        where _attributes.Contains(attribute.Name.LocalName) || attribute.Name == "name" && element.Name.LocalName.EndsWith("Controller")
        from name in attribute.Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        select (Path.GetRelativePath(content, file).Replace('\\', '/'), ((IXmlLineInfo)attribute).LineNumber, name);
}
