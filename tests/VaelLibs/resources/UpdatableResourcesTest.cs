using System.Text;

public class UpdatableResourcesTest : BundleFolder
{
    private VaelResourceManager _resources = null!;

    [SetUp]
    public void Begin() => _resources = VaelResourceManager.Create_Updatable();

    [Test]
    public void BundlesComeBeforeWhatTheGameBrought()
    {
        Pack("data.abb", ["A.xml=<Crane reach=\"1\"/>", "Broken.xml=<Crane"]);
        Write("_URBase/data/A.xml", "<Crane reach=\"2\"/>");
        Write("_URBase/data/B.xml", "<Crane reach=\"3\"/>");
        Write("_URBase/data/Broken.xml", "<Crane reach=\"4\"/>");
        Write("data/C.xml", "<Crane reach=\"5\"/>");
        Init();

        Assert.That(((string[])["A", "B", "C"]).Select(n => _resources.LoadXmlData<Crane>("data", n)?.reach), Is.EqualTo((int?[])[1, 3, null]));
        Assert.That(_resources.LoadAllXmlDoc("data").Select(d => d.Key + d.Value.DocumentElement!.GetAttribute("reach")),
            Is.EquivalentTo((string[])["A1", "B3", "Broken4"]));
        var records = new List<string>();
        _resources.LoadAllXmlData<Crane>("data", (name, crane) => records.Add(name + crane?.reach));
        Assert.That(records, Is.EqualTo((string[])["A1", "Broken", "B3"]));
        ExpectError("data/Broken is no valid XML: ");
        ExpectError("[data/Broken] Deserialize");
    }

    [Test]
    public void AWholeFolderGivesEachNameOnceAndWarnsOnce()
    {
        Pack("data.abb", ["A.txt=bundle"]);
        Write("data/A.txt", "own");
        Write("data/B.txt", "own");
        Init();

        var texts = new List<string>();
        _resources.LoadAll<TextAsset>("data", asset => texts.Add(asset.name + asset.text), exclusionSubdirAsset: false);
        _resources.LoadAll<TextAsset>("data", _ => { }, exclusionSubdirAsset: false);
        Assert.That(texts, Is.EqualTo((string[])["Abundle", "Bown"]));
        Assert.That(log.Single().text, Does.Contain("LoadAll<T>: some asset is in base-resource").And.EndsWith("path=data"));
    }

    [Test]
    public void TextsAreDecryptedUnlessTheirBundleSaysOtherwise()
    {
        Write("Data/Config/Keys.ini", $"LocalFile.Key={new string('1', 48)}\nLocalFile.Pattern=01010101");
        VaelURConfig.textFileEncMode = VaelFile.EncryptionMode.XOr;
        VaelURConfig.luaFileEncModeBaseResource = VaelFile.EncryptionMode.XOr;
        var hidden = Encoding.UTF8.GetString(VaelFile.Encryption("ship"u8.ToArray(), VaelFile.EncryptionMode.XOr));
        Pack("hidden.abb", [$"a.txt={hidden}"]);
        Pack("clear.abb", ["a.txt=ship"], inClear: "1");
        Pack("half.abb", [$"a.txt={hidden}"], inClear: " 1");
        Write("_URBase/cfg/Main.lua", hidden);
        Write("_URBase/cfg/Main.64.bytes", hidden);
        Init();

        Assert.That(((string[])["hidden", "clear", "half"]).Select(folder => _resources.LoadText(folder, "a")), Is.All.EqualTo("ship"));
        Assert.That(_resources.LoadLua("cfg", "Main"), Is.EqualTo("ship"u8.ToArray()));

        VaelURConfig.luaBitCodeMode = VaelURConfig.luaBitCodeMode_BitCode64;
        Assert.That(_resources.LoadLua("cfg", "Main"), Is.EqualTo(Encoding.UTF8.GetBytes(hidden)));
        Assert.That(_resources.LoadLua("cfg", "Other"), Is.Null);
        ExpectError("VaelResourceManager_Updatable, loadLua fail: Other.64");
    }
}
