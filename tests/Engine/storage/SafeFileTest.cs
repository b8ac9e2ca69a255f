public class SafeFileTest : EngineTest
{
    [Test]
    public void AFailedWriteLeavesTheOldFile()
    {
        var path = Path.Combine(DataFolder.persistent, "saves", "1", "User");
        SafeFile.Write(path, "old and long");
        SafeFile.Write(path, "new");
        Assert.That(File.ReadAllText(path), Is.EqualTo("new"));
        Assert.That(Directory.GetFiles(Path.GetDirectoryName(path)!), Has.Length.EqualTo(1));

        Directory.CreateDirectory(path + ".new");
        Assert.That(() => SafeFile.Write(path, "lost"), Throws.InstanceOf<UnauthorizedAccessException>().Or.InstanceOf<IOException>());
        Assert.That(File.ReadAllText(path), Is.EqualTo("new"));
    }
}
