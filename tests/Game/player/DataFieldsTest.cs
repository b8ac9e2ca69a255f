public class DataFieldsTest : EngineTest
{
    [Test]
    public void NotesComeBackAndCanBeKeptAgain()
    {
        var notes = DataFields.Load("Arena-1");
        notes.Set("ships", "1,2");
        notes.Set("ships", "3");
        notes.Set("share", 0.5f);
        notes.Save();
        var read = DataFields.Load("Arena-1");
        read.Set("said", "\"<&\"");
        read.Save();
        read = DataFields.Load("Arena-1");
        Assert.That((read.name, read["ships"], read.GetFloat("share"), read["said"]), Is.EqualTo(("Arena-1", "3", 0.5f, "\"<&\"")));
    }

    [Test]
    public void WhoeverCannotKeepNotesGoesOnWithoutThem()
    {
        Directory.CreateDirectory(Path.Combine(DataFolder.persistent, "Arena-1.xmld"));
        new DataFields { name = "Arena-1" }.Save();
        Assert.That(log.Select(line => line.text), Has.Some.Contain("The notes Arena-1 cannot be saved"));
    }
}
