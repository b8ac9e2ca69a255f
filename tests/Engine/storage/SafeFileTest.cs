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

        // A name so long that nothing fits beside it.
        path = Path.Combine(Path.GetDirectoryName(path)!, new string('x', 250));
        File.WriteAllText(path, "new");
        Assert.That(() => SafeFile.Write(path, "lost"), Throws.InstanceOf<IOException>());
        Assert.That(File.ReadAllText(path), Is.EqualTo("new"));
        Assert.That(Directory.GetFiles(Path.GetDirectoryName(path)!), Has.Length.EqualTo(2));
    }

    [Test]
    public void TwoWritersAtOnceLeaveOneWholeFile()
    {
        var path = Path.Combine(DataFolder.persistent, "User");
        var texts = ((string[])["a", "b", "c"]).Select(letter => string.Concat(Enumerable.Repeat(letter, 100_000))).ToArray();
        Parallel.For(0, 30, i => SafeFile.Write(path, texts[i % 3]));
        Assert.That(texts, Does.Contain(File.ReadAllText(path)));
        Assert.That(Directory.GetFiles(DataFolder.persistent), Has.Length.EqualTo(1));
    }

    /// <summary>A virus scanner, say. Only a folder stands in the way on every system.</summary>
    [Test]
    public void WhatIsInTheWayForAMomentIsWaitedFor()
    {
        var path = Path.Combine(DataFolder.persistent, "User");
        Directory.CreateDirectory(path);
        var clearing = Task.Delay(100).ContinueWith(_ => Directory.Delete(path));
        SafeFile.Write(path, "new");
        clearing.Wait();
        Assert.That(File.ReadAllText(path), Is.EqualTo("new"));
    }

    [Test]
    public void OnlyOneGameHasTheFolder()
    {
        File.WriteAllText(Path.Combine(DataFolder.persistent, "User.77-1.new"), "half");
        var first = DataFolder.Claim();
        Assert.That(first, Is.Not.Null);
        Assert.That(Directory.GetFiles(DataFolder.persistent, "*.new"), Is.Empty);
        Assert.That(DataFolder.Claim(), Is.Null);
        first!.Dispose();
        using var next = DataFolder.Claim();
        Assert.That(next, Is.Not.Null);
    }

    [Test]
    public void AFolderThatCannotBeMadeIsNotWritable()
    {
        var folder = DataFolder.persistent;
        File.WriteAllText(Path.Combine(folder, "file"), "");
        var before = DataFolder.isWritable;
        DataFolder.persistent = Path.Combine(folder, "file", "VaelFleet");
        var below = DataFolder.isWritable;
        DataFolder.persistent = folder;
        Assert.That((before, below), Is.EqualTo((true, false)));
        ExpectError("Nothing can be saved: ");
    }
}
