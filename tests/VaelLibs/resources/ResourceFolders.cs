using System.Xml.Serialization;

/// <summary>A game whose content is a folder of this test.</summary>
public abstract class ResourceFolders : EngineTest
{
    protected static string content => Path.Combine(DataFolder.persistent, "content");

    [SetUp]
    public void UseOwnContent() => Resources.source = new FolderSource(content);

    protected static void Write(string file, string text)
    {
        var path = Path.Combine(content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>A record of a table, such as the ships and weapons have.</summary>
    [XmlRoot("Crane")]
    public class Crane
    {
        [XmlAttribute] public int reach;
    }
}
