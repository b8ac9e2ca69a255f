using System.Text;

public class VaelLuaLoaderTest : EngineTest
{
    [TestCase("lobby/Hangar", false, "game")]
    [TestCase("lobby.Hangar", true, "work")]
    [TestCase("lobby/Deck.lua", true, "written", TestName = "from a folder of a tool")]
    [TestCase("Main", true, "main", TestName = "what is not under work comes from the game")]
    [TestCase("../Secret", true, null)]
    public void FindsScripts(string name, bool isDevelopment, string? expected)
    {
        Write("_URBase/cfg/dbx/lobby/Hangar", "game");
        Write("_URBase/cfg/dbx/Main", "main");
        Write("Lua/lobby/Hangar", "work");
        Write("Lua/lobby/_gen/Deck", "written");
        Write("Lua/lobby/gen/Deck", "other");
        Write("Secret", "secret");
        Resources.source = new FolderSource(DataFolder.persistent);
        VaelResourceManager.Create_Resources();
        VaelURConfig.devMode = isDevelopment;

        var loader = new VaelLuaLoader { developmentFolder = DataFolder.persistent + "/Lua" };
        Assert.That(loader.ReadFile(name) is { } script ? Encoding.UTF8.GetString(script) : null, Is.EqualTo(expected));
        Assert.That(loader.HasFile(name), Is.EqualTo(expected is not null));
    }

    [Test]
    public void AWholePathNamesTheFileItself()
    {
        Write("tools.of/Deck", "own");
        VaelURConfig.devMode = true;
        var (loader, file) = (new VaelLuaLoader(), $"{DataFolder.persistent}/tools.of/Deck.lua");
        foreach (var name in new[] { file, file[..^4] })
            Assert.That((loader.FindFile(name), Encoding.UTF8.GetString(loader.ReadFile(name)!)), Is.EqualTo((file, "own")));
        Assert.That(loader.FindFile(""), Is.Empty);
    }

    private static void Write(string name, string text)
    {
        var file = Path.Combine(DataFolder.persistent, name + ".lua");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
