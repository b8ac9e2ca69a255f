/// <summary>
/// Checks the resource manager's loaders against files in plain folders: single texts, bytes,
/// deserialized objects, XML documents and whole-folder loads. Begin creates a manager before each
/// test; the test then writes what it needs with Write and compares results. Failed loads are
/// judged by their null result and by the messages found in log or matched with ExpectError.
/// </summary>
public class VaelResourceManagerTest : ResourceFolders
{
    private VaelResourceManager _resources = null!;

    [SetUp]
    public void Begin() => _resources = VaelResourceManager.Create_Resources();

    [Test]
    public void PlainFoldersGiveEveryKindOfText()
    {
        Write("Data/Small.xml", "<Crane reach=\"3\"/>");
        Write("Data/Big.xml", "<Crane reach=\"9\"/>");
        Write("Data/Broken.xml", "<Crane");
        Write("Data/Below/Other.xml", "<Crane reach=\"7\"/>");

        Assert.That(VaelResourceManager.instance, Is.SameAs(_resources));
        Assert.That(_resources.LoadText("Data", "Small", "xml"), Is.EqualTo("<Crane reach=\"3\"/>"));
        // Small.xml holds 18 ASCII characters, so this length means that nothing was added or cut.
        Assert.That(_resources.LoadLua("Data", "Small"), Has.Length.EqualTo(18));
        Assert.That(_resources.LoadXmlData<Crane>("Data", "Big")!.reach, Is.EqualTo(9));
        Assert.That(_resources.LoadXmlDoc("Data", "Big")!.DocumentElement!.GetAttribute("reach"), Is.EqualTo("9"));
        // Broken is left out because it does not parse, and Other because it lies in a subfolder.
        Assert.That(_resources.LoadAllXmlDoc("Data").Keys, Is.EqualTo((string[])["Big", "Small"]));

        var reaches = new List<string>();
        _resources.LoadAllXmlData<Crane>("Data", (name, crane) => reaches.Add($"{name} {crane?.reach}"));
        // Unlike the documents above, a file that fails to deserialize still reaches the callback,
        // with null, so nothing follows the space after Broken.
        Assert.That(reaches, Is.EqualTo((string[])["Big 9", "Broken ", "Small 3"]));
        ExpectError("Data/Broken is no valid XML: ");
        ExpectError("[Data/Broken] Deserialize");
    }

    [Test]
    public void WhatIsMissingIsNull()
    {
        Assert.That(_resources.LoadText("Data", "None"), Is.Null);
        Assert.That(_resources.LoadXmlData<Crane>("..", "None"), Is.Null);
        Assert.That(_resources.LoadAsset_SceneObject("GUI", "None") == null);
        Assert.That(_resources.LoadSubAssets<AudioClip>("GUI", "None"), Is.Null);
        Assert.That(_resources.LoadAssetBundleManual("voice"), Is.Null);
        // Single throws unless there is exactly one entry, so the four misses before the bundle
        // must have stayed silent.
        Assert.That(log.Single().text, Does.Contain("not supported : voice"));
    }

    [Test]
    public void AFolderGivesItsAssetsAndNotThoseBelow()
    {
        Write("Data/A.txt", "a");
        Write("Data/Below/B.txt", "b");
        var names = new List<string>();
        _resources.LoadAll<TextAsset>("Data", asset => names.Add(asset.name), exclusionSubdirAsset: true);
        Assert.That((names, log.Count), Is.EqualTo(((string[])["A"], 0)));
        _resources.LoadAll("Data", asset => names.Add(asset.name), exclusionSubdirAsset: false, typeof(TextAsset));
        Assert.That(log.Single().text, Does.EndWith("VaelResourceManager_Resources.LoadAll: exclusionSubdirAsset==false is not supported: Data"));
    }
}
