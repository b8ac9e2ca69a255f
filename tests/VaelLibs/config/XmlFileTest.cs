using System.Xml.Serialization;

public class XmlFileTest : EngineTest
{
    public record User
    {
        [XmlAttribute] public string name = "";
        [XmlAttribute] public int level = 1;
    }

    [TestCase(VaelFile.EncryptionMode.Normal, true, "User.xd User.xml")]
    [TestCase(VaelFile.EncryptionMode.XOr, false, "User.xd")]
    [TestCase(VaelFile.EncryptionMode.None, true, "User.xml")]
    public void RecordsComeBack(VaelFile.EncryptionMode mode, bool clearCopy, string files)
    {
        VaelPersistentFile.defaultMode = mode;
        VaelPersistentFile.saveClearTextWhenUseEncryption = clearCopy;
        VaelXmlFile.SaveData(new User { name = "舰队", level = 3 }, "User");

        Assert.That(string.Join(' ', VaelFile.GetFileNames(DataFolder.persistent, "User*").Order()), Is.EqualTo(files));
        Assert.That(VaelXmlFile.GetFileName(""), Is.EqualTo((string[])["User"]));
        Assert.That(VaelXmlFile.LoadData<User>("User"), Is.EqualTo(new User { name = "舰队", level = 3 }));
        VaelXmlFile.Delete("User");
        Assert.That(VaelFile.GetFileNames(DataFolder.persistent, "User*"), Is.Empty);
    }

    [Test]
    public void ABrokenFileIsNamedAndTheOthersAreRead()
    {
        VaelPersistentFile.defaultMode = VaelFile.EncryptionMode.None;
        VaelSavingFile.SetSaveSlot("1-77");
        VaelXmlSavingFile.SaveData(new User { level = 2 }, "a");
        File.WriteAllText(Path.Combine(VaelSavingFile.savePath, "b.xml"), "<User level=\"x\"/>");

        var levels = new Dictionary<string, int?>();
        VaelXmlSavingFile.LoadAllData<User>("", (name, user) => levels[name] = user?.level);
        Assert.That(levels, Is.EquivalentTo(new Dictionary<string, int?> { ["a"] = 2, ["b"] = null }));
        ExpectError("b.xml(1): level=\"x\" is not a whole number");
    }

    [Test]
    public void DocumentsBeginEmptyWhereARootIsNamed()
    {
        Assert.That(VaelXmlFile.LoadDoc("none"), Is.Null);
        var document = VaelXmlFile.LoadDoc("none", "Root")!;
        Assert.That(log.Select(l => l.text), Has.Exactly(1).Contains(" failed: ").And.Exactly(1).Contains(" failed and create empty one: "));

        document.DocumentElement!.SetAttribute("a", "1");
        VaelXmlFile.SaveDoc(document, "none");
        Assert.That(VaelXmlFile.LoadAllDoc("")["none"].OuterXml, Does.EndWith("<Root a=\"1\" />"));
        Assert.That(VaelXmlRead.ReadBytes([1, 2, 3], "", VaelFile.EncryptionMode.None), Is.Null);
    }
}
