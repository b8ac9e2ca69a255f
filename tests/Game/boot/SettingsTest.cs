/// <summary>Files of the content that say how the game runs, and where its servers are.</summary>
public class SettingsTest : EngineTest
{
    [TestCase("Entry.URL = http://127.0.0.1:9/\nUnivEntry.URL =", "http://127.0.0.1:9/", true)]
    [TestCase("Entry.URL = local\nUnivEntry.URL = https://fleet.example/entry/", "https://fleet.example/entry/", false)]
    public void AnEmptyAddressCountsAsNone(string settings, string asked, bool isAtHome)
    {
        Write("Data/Net/Server.ini", settings);
        Assert.That((ServerINI.entryUrl, ServerINI.isAtHome), Is.EqualTo((asked, isAtHome)));
    }

    [TestCase("URConfig.DevMode", true, false, false)]
    [TestCase("GameUR.UseTestIndex", false, true, false)]
    [TestCase("LuaConfig.RunFromSource", false, false, true)]
    public void ThreeSwitchesSayHowTheGameRuns(string name, bool isDevMode, bool usesTestIndex, bool runsFromSource)
    {
        Write("Data/Config/Main.ini", name + " = true");
        GameMainCfg.Load();
        Assert.That((VaelURConfig.devMode, GameMainCfg.urUseTestIndex, CompiledLuaConfig.runFromSource),
            Is.EqualTo((isDevMode, usesTestIndex, runsFromSource)));
    }

    private static void Write(string path, string settings)
    {
        var file = Path.Combine(DataFolder.persistent, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, settings);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
    }
}
