public class DownloaderTest : BundleFolder
{
    private static readonly object[] _kinds =
    [
        new object[] { () => Eager<VaelEngineDownloader>(), 62 },
        new object[] { () => Eager<VaelEngineChunkedDownloader>(), 1 },
        new object[] { () => new VaelThreadDownloader(), 1 },
    ];

    [TestCaseSource(nameof(_kinds))]
    public void FilesComeInTheirOrderAndTheOthersAreTold(Func<IVaelHttpDownloader> make, int tries)
    {
        var site = Path.Combine(DataFolder.persistent, "site");
        using var server = new FolderServer(site);
        foreach (var name in new[] { "a", "b", "d", "e" })
            File.WriteAllText(Path.Combine(site, name), "file " + name);
        File.WriteAllText(Path.Combine(DataFolder.persistent, "a"), "old");

        var downloader = make();
        downloader.Init(2);
        Assert.That((downloader.IsDone(), downloader.IsError()), Is.EqualTo((true, false)));
        VaelURUpdateFileTask[] tasks = [.. "abcde".Select(name => new VaelURUpdateFileTask
        {
            url = $"{server.url}/{name}", fileName = $"{name}.1", savePath = Path.Combine(DataFolder.persistent, $"{name}"),
        })];
        foreach (var task in tasks)
            downloader.AddTask(task);
        Assert.That(downloader.IsDone(), Is.False);
        Until(downloader.IsDone);
        RunFrames();

        Assert.That(tasks.Select(t => t.state), Is.EqualTo((int[])[1, 1, -1, 1, 1]));
        Assert.That(File.ReadAllText(tasks[0].savePath) + File.ReadAllText(tasks[4].savePath), Is.EqualTo("file afile e"));
        Assert.That((downloader.IsError(), downloader.GetErrorFile(), downloader.DownloadedSize()), Is.EqualTo((true, "c.1", 4 * 6)));
        Assert.That(downloader.GetErrorMsg(), Does.StartWith($"[{server.url}/c]").And.Contain("404"));
        ExpectError("/c");

        Assert.That((server.requests.Count(r => r == "/c"), server.mostAtOnce), Is.EqualTo((tries, 2)).Or.EqualTo((tries, 1)));
        Assert.That(server.requests.Distinct().Order(), Is.EqualTo((string[])["/a", "/b", "/c", "/d", "/e"]));
        Assert.That(File.Exists(tasks[2].savePath), Is.False);
        downloader.Free();
        Assert.That((downloader.IsDone(), downloader.DownloadedSize()), Is.EqualTo((true, 0)));
    }

    [TestCaseSource(nameof(_kinds))]
    public void WhatCannotBeWrittenIsGivenUp(Func<IVaelHttpDownloader> make, int tries)
    {
        var site = Path.Combine(DataFolder.persistent, "site");
        using var server = new FolderServer(site);
        File.WriteAllText(Path.Combine(site, "a"), "file");

        var downloader = make();
        downloader.Init(1);
        var task = new VaelURUpdateFileTask
        {
            url = $"{server.url}/a", fileName = "a.1", savePath = Path.Combine(DataFolder.persistent, "no such folder", "a"),
        };
        downloader.AddTask(task);
        Until(downloader.IsDone);
        RunFrames();

        Assert.That((downloader.GetErrorFile(), task.state), Is.EqualTo(("a.1", VaelURUpdateFileTask.State_Error)));
        ExpectError("/a");
        downloader.Free();
    }

    [Test]
    public void TheOneThatWritesBlocksBeginsByItselfAndKeepsItsFiles()
    {
        var site = Path.Combine(DataFolder.persistent, "site");
        using var server = new FolderServer(site);
        var downloader = Eager<VaelEngineChunkedDownloader>();
        foreach (var name in new[] { "a", "b", "c" })
        {
            File.WriteAllText(Path.Combine(site, name), name);
            downloader.AddTask(new VaelURUpdateFileTask { url = $"{server.url}/{name}", savePath = Path.Combine(DataFolder.persistent, name) });
        }

        RunFrames();
        downloader.Init(1);
        Assert.That(downloader.IsDone(), Is.False);
        Until(downloader.IsDone);
        Assert.That((string.Concat(server.requests), server.mostAtOnce, downloader.IsError()), Is.EqualTo(("/a/b/c", 1, false)));
    }

    [Test]
    public void AFileGoesOnWhereItWasBrokenOff()
    {
        var path = Path.Combine(DataFolder.persistent, "a");
        File.WriteAllText(path + ".temp", "old");
        var told = new List<string>();
        var file = new VaelEngineChunkedDownloadHandler(path, continueOnTempFile: true);
        file.AddReceiveTotalLengthCallback(length => told.Add($"{length}"));
        file.AddProgressCallback(share => told.Add($"{share:0.0}"));
        file.AddCompleteCallback(saved => told.Add(Path.GetFileName(saved)));
        file.ReceiveContentLength(2);
        file.ReceiveData("er"u8.ToArray(), 2);
        file.CompleteContent();
        Assert.That((File.ReadAllText(path), string.Join(' ', told)), Is.EqualTo(("older", "5 1.0 a")));
    }

    /// <summary>Each letter is a sign of life, but so no file ever comes.</summary>
    [Test]
    public void AServerThatOnlyDripsIsGivenUp()
    {
        using var server = new FolderServer(Path.Combine(DataFolder.persistent, "site")) { answer = (_, _) => 1 };
        var downloader = Eager<VaelEngineChunkedDownloader>();
        downloader.Init(1);
        downloader.AddTask(new VaelURUpdateFileTask
        {
            url = $"{server.url}/a", fileName = "a.1", savePath = Path.Combine(DataFolder.persistent, "a"), size = 1_000_000,
        });
        Until(downloader.IsDone, secondsInAFrame: 1 / 60f);
        Assert.That(downloader.GetErrorFile(), Is.EqualTo("a.1"));
        ExpectError("/a");
    }

    /// <summary>Tries again at once, for the clock hardly moves here.</summary>
    private static T Eager<T>() where T : VaelEngineDownloader, new()
    {
        var downloader = Add<T>();
        downloader.retrySeconds = 0;
        return downloader;
    }
}
