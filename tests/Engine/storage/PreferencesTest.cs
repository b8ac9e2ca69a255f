public class PreferencesTest : EngineTest
{
    private static string file => Path.Combine(DataFolder.persistent, "preferences.json");

    [Test]
    public void ChangesCountAtOnceAndOutliveACrash()
    {
        Preferences.SetInt("speed", 2);
        Preferences.SetFloat("volume", 0.3f);
        Preferences.SetString("name", "舰队 \"A\"");
        Assert.That(Preferences.GetInt("speed"), Is.EqualTo(2));

        Run(seconds: 1.1f);
        BeginAnew();

        Assert.That((Preferences.GetInt("speed"), Preferences.GetFloat("volume"), Preferences.GetString("name")), Is.EqualTo((2, 0.3f, "舰队 \"A\"")));
        Assert.That((Preferences.GetInt("new", 7), Preferences.GetString("new", null), Preferences.Has("new")), Is.EqualTo((7, (string?)null, false)));
    }

    [Test]
    public void TheLastChangesAreSavedAtTheEnd()
    {
        Preferences.SetInt("quit", 5);
        GameLoop.End();
        BeginAnew();
        Assert.That(Preferences.GetInt("quit"), Is.EqualTo(5));
    }

    [TestCase("{\"speed\":2,")]
    [TestCase("[]")]
    [TestCase("")]
    public void ABrokenFileIsToldAndPutAside(string text)
    {
        File.WriteAllText(file, text);
        Assert.That(Preferences.GetInt("speed", 1), Is.EqualTo(1));
        ExpectError("preferences.json.broken");
        Assert.That(File.ReadAllText(file + ".broken"), Is.EqualTo(text));
    }

    /// <summary>A virus scanner or a backup may hold the file for a moment.</summary>
    [Test]
    public void AFileThatCannotBeReadForAMomentLosesNothing()
    {
        File.WriteAllText(file, """{"speed": 2, "volume": 1}""");
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Preferences.SetInt("speed", 3);
            Run(seconds: 12);
            ExpectError("The preferences cannot be read, which is tried again");
        }

        Run(seconds: 12);
        BeginAnew();
        Assert.That((Preferences.GetInt("speed"), Preferences.GetInt("volume")), Is.EqualTo((3, 1)));
    }

    [Test]
    public void WhatCouldNotBeSavedIsTriedAgain()
    {
        Directory.CreateDirectory(file);
        Preferences.SetInt("speed", 2);
        for (var i = 0; i < 3; i++)
        {
            Run(seconds: 12);
            Preferences.Save();
        }

        ExpectError("could not be saved");
        Directory.Delete(file);
        Run(seconds: 12);
        BeginAnew();
        Assert.That(Preferences.GetInt("speed"), Is.EqualTo(2));
    }

    [Test]
    public void WithoutAPlaceToSaveTheGameGoesOn()
    {
        var blocked = Path.Combine(DataFolder.persistent, "blocked");
        File.WriteAllText(blocked, "");
        var old = DataFolder.persistent;
        DataFolder.persistent = Path.Combine(blocked, "below");
        Preferences.SetInt("speed", 2);
        Run(seconds: 2);
        Preferences.Save();
        RunFrames();
        DataFolder.persistent = old;
        Assert.That(Preferences.GetInt("speed"), Is.EqualTo(2));
        ExpectError("Nothing can be saved");
        ExpectError("could not be saved");
    }

    // What the next start of the game sees.
    private static void BeginAnew() => GameLoop.Reset();
}
