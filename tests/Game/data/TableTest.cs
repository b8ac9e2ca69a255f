using System.Text;

/// <summary>Loads tables from texts that the test gives, and everything else from the content.</summary>
public abstract class TableTest : EngineTest
{
    private readonly Dictionary<string, string> _files = [];

    [SetUp]
    public void BeginTables() => Resources.source = new TextSource(_files);

    /// <summary>Puts a text in place of a file, such as "Data/Config/Misc.xml"; an empty one hides the file.</summary>
    protected void Given(string file, string text)
    {
        _files[file] = text;
        Resources.source = new TextSource(_files);
    }

    /// <summary>Lets the signed-in player have something that must be unlocked.</summary>
    protected void GivenPermission(string name)
    {
        Given("Data/Define/PlayerPermission.xml", $"<PlayerPermissionList><PlayerPermission name='{name}'/></PlayerPermissionList>");
        Assert.That(InfoPlayerPermission.Init() && ZTWorldData.permissions.AS_Add(new PlayerPermissionObtain(name, 1), new JsonNode()));
    }

    private sealed class TextSource(Dictionary<string, string> files) : AssetSource
    {
        private readonly FolderSource _content = new(ContentFolder.roots);

        public override Stream? Open(string file)
        {
            if (!files.TryGetValue(file, out var text))
                return _content.Open(file);
            return text == "" ? null : new MemoryStream(Encoding.UTF8.GetBytes(text));
        }

        public override IEnumerable<string> List(string folder) =>
            files.Keys.Where(f => f[..Math.Max(0, f.LastIndexOf('/'))] == folder).Select(f => Path.GetFileName(f)).Union(_content.List(folder));
    }
}
