public class VaelINIFileTest : EngineTest
{
    private const string Text = "# note=1\r\nspeed = 1\n speed=2\nurl=\"ws://a/?b=c\"\nhalf = \"x\none = \"\nyes=On\nno=TRUE\n";

    [Test]
    public void TheLastLineForAKeyCounts()
    {
        var ini = new VaelINIFile();
        ini.LoadStr(Text);
        Assert.That(ini.configDict, Is.EqualTo(new Dictionary<string, string>
        {
            ["speed"] = "2", ["url"] = "ws://a/?b=c", ["half"] = "\"x", ["one"] = "\"", ["yes"] = "On", ["no"] = "TRUE",
        }));
        Assert.That((ini.GetBool("yes"), ini.GetBool("no", true), ini.GetBool("none", true)), Is.EqualTo((true, false, true)));
        Assert.That((ini.GetInt("speed"), ini.GetInt("url", 5), ini.GetFloat("none", 0.5f)), Is.EqualTo((2, 5, 0.5f)));
    }

    [Test]
    public void NewValuesStandInTheirOldPlaces()
    {
        var file = Path.Combine(DataFolder.persistent, "a.ini");
        File.WriteAllText(file, "# speed=0\n speed=1 \n\nname = a\n");
        var ini = new VaelINIFile();
        ini.Set(file, new() { ["speed"] = "3", ["other"] = "4" });
        Assert.That(File.ReadAllText(file), Is.EqualTo("# speed=0\nspeed = 3\n\nname = a\n"));
        ini.Load(file);
        Assert.That(ini.GetInt("speed"), Is.EqualTo(3));
    }

    [Test]
    public void WhatIsMissingIsTold()
    {
        var ini = new VaelINIFile();
        ini.Load("none.ini");
        ini.Set("none.ini", []);
        ini.LoadResource("Data/Config/None");
        ExpectError("Load fail: none.ini");
        ExpectError("Set fail: none.ini");
        ExpectError("LoadResource fail: Data/Config/None");
    }
}
