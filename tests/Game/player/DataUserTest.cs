public class DataUserTest : EngineTest
{
    private static readonly string[] _files = ["User.xd", "UserCopy.xd"];

    [SetUp]
    public void Keys() => Resources.source = new FolderSource(ContentFolder.roots);

    [Test]
    public void AnAccountOutlivesABrokenFile([Values("", "half", null)] string? broken, [Values(0, 1)] int file)
    {
        new DataUser { gid = "7", id = "1001", password = "Secret", loginMode = UserLoginMode.SocialPlatform, rnPass = true, rnAgeLimit = 2 }.Save();
        Assert.That(_files.Select(Read), Is.All.Not.Contain("Secret"));

        if (broken is null)
            File.Delete(PathOf(_files[file]));
        else
            File.WriteAllText(PathOf(_files[file]), broken);
        DataUser.LoadLocalData();
        var user = DataUser.instance;
        Assert.That((user.gid, user.id, user.password, user.loginMode, user.rnPass), Is.EqualTo(("7", "1001", "Secret", UserLoginMode.SocialPlatform, false)));
        Assert.That(user.rnAgeLimit, Is.EqualTo(2), "a minor stays one");
    }

    [Test]
    public void WhoeverCannotBeSavedPlaysOn()
    {
        Directory.CreateDirectory(PathOf("User.xd"));
        DataUser.instance.gid = "7";
        DataUser.instance.Save();
        ExpectError("User cannot be saved");
        Assert.That(DataUser.Load().gid, Is.EqualTo("7"), "from the copy");
    }

    [Test]
    public void AFileOfAnEarlierGameIsReadAndThenLocked()
    {
        File.WriteAllText(PathOf("User.xml"), "<User><Gid>7</Gid><Password>Secret</Password></User>");
        DataUser.LoadLocalData();
        Assert.That(DataUser.instance.gid, Is.EqualTo("7"));
        DataUser.instance.Save();
        Assert.That(File.Exists(PathOf("User.xml")), Is.False, "nobody can read it any more");
    }

    [Test]
    public void WhatARoleKeptHereGoesWithIt()
    {
        DataUser.serverId = 1;
        DataUser.instance.gid = "7";
        DataUser.instance.id = "1001";
        DataUser.instance.Save();
        VaelSavingFile.SetSaveSlot("1-1002");
        VaelSavingFile.SetSaveSlot("1-1001");
        VaelSavingFile.Save("Progress", "txt", "far");

        DataUser.instance.DeleteLocalData();
        Assert.That(Directory.GetFileSystemEntries(DataFolder.persistent).Select(Path.GetFileName), Is.EqualTo(new[] { "1-1002" }));
        Assert.That(DataUser.instance.isGuest && DataUser.Load().gid == "");
    }

    [TestCase("../1002")]
    [TestCase("a/b")]
    [TestCase("a\\b")]
    public void AnIdNeverLeadsToOtherFolders(string id)
    {
        DataUser.instance.id = id;
        Assert.That(() => DataUser.instance.DeleteLocalData(), Throws.ArgumentException);
        Assert.That(() => ZTWorldData.OnDataLoaded(""), Throws.ArgumentException);
    }

    private static string PathOf(string file) => Path.Combine(DataFolder.persistent, file);
    private static string Read(string file) => File.ReadAllText(PathOf(file));
}
