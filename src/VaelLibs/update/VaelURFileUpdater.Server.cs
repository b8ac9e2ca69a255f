using System.Collections;

/// <summary>Talking with the server: its index, the comparison, the download.</summary>
public partial class VaelURFileUpdater
{
    /// <summary>Until the player hears that no server answers, and for one question to it.</summary>
    private const int LongestWait = 28, IndexSeconds = 10;

    private const int QuickRetries = 10;

    /// <summary>Makes the files here what the server's index says, and ends the run, unless those of the game have to be unpacked.</summary>
    private IEnumerator UpdateResource(VaelURFileUpdateWait wait, bool verify)
    {
        wait.state = VaelURFileUpdateWait.State.Compare;
        var local = URIndex.FromFile(VaelURConfig.updatableResourceIndexPath);
        if (!VaelURConfig.updateMode)
        {
            yield return KeepLocal(wait, local, verify);
            yield break;
        }

        var fetched = new Fetched();
        yield return FetchIndex(wait, fetched);
        if (initialize)
            yield break;

        if (fetched.index is not { } index || index.time < (local?.time ?? 0))
        {
            wait.messageImp = "update-resource check time, local > server, no need update.";
            yield return KeepLocal(wait, local, verify);
            yield break;
        }

        // Nobody has signed the index. Whoever answers in the server's place must not take away what a game at home can't start without.
        if (isOptional && local is not null)
            index = index.With(local);

        var missing = new List<URIndexEntry>();
        yield return Compare(wait, index, missing);
        if (missing.Count == 0 && isGameBroken)
            yield break;
        if (missing.Count > 0)
        {
            yield return Confirm(missing, fetched.dataUrl);
            if (!_downloadConfirmResult)
            {
                wait.messageImp = "Download cancel";
                End(wait);
                yield break;
            }

            yield return Download(wait, missing, fetched.dataUrl);
            if (initialize)
                yield break;
        }

        // All in one frame, for new scripts do not get on with old tables. The index goes first: if this breaks off, it tells what is missing.
        var fault = Attempt(() => SafeFile.Write(VaelURConfig.updatableResourceIndexPath, index.text));
        foreach (var entry in missing)
            fault ??= PutInPlace(entry, wait);
        if (fault is not null)
        {
            FailDownload(wait, VaelURFileUpdateWait.ErrorType_File, "index", fault.Message);
            yield break;
        }

        if (missing.Count > 0)
            yield return DeleteUnused(wait, index);
        End(wait);
    }

    /// <summary>Nobody has newer files. Those here may be damaged all the same.</summary>
    private IEnumerator KeepLocal(VaelURFileUpdateWait wait, URIndex? local, bool verify)
    {
        if (isGameBroken)
            yield break;
        if (verify)
            yield return VerifyLocalFile(wait, local!);
        else
            End(wait);
    }

    private IEnumerator FetchIndex(VaelURFileUpdateWait wait, Fetched fetched)
    {
        var platform = VaelURConfig.runtimePlatform.ToLowerInvariant() + (_useTestIndex ? "-test/" : "/");
        var end = EngineTime.realTime + LongestWait;
        for (var tries = 0; ; tries++)
        {
            // The stamp keeps caches on the way from giving an old index.
            var url = $"{_indexUrl}{platform}{VaelURConfig.updatableResourceIndexFileName}?v={DateTime.Now:yyyyMMddHHmmss}";
            var request = EngineWebRequest.Get(url);
            request.timeout = Math.Clamp((int)(end - EngineTime.realTime), 1, IndexSeconds);
            yield return request.Send();
            if (!request.isError)
            {
                fetched.dataUrl = _downloadUrl + platform;
                Read(wait, request, fetched);
                yield break;
            }

            if (_useTestIndex && request.status == 404)
            {
                VaelLog.Info($"Download file index fail use test-index, use normal and try again: url={url} :: error={request.error}");
                _useTestIndex = false;
                platform = VaelURConfig.runtimePlatform.ToLowerInvariant() + "/";
                continue;
            }

            if (isOptional || EngineTime.realTime >= end - 1)
            {
                wait.messageImp = $"Download file index fail : url={url} :: error={request.error}";
                GiveUpIndex(wait, $"({request.status}){request.error}");
                yield break;
            }

            VaelLog.Info($"Download file index fail,try again: url={url} :: error={request.error}");
            yield return new WaitRealSeconds((tries < QuickRetries ? 0.25f : 0.5f) * (request.isHttpError ? 2 : 1));
        }
    }

    private void Read(VaelURFileUpdateWait wait, EngineWebRequest request, Fetched fetched)
    {
        var index = new URIndex(request.text);
        if (index.time == 0)
            wait.messageImp = "update-resource check time, not !!time in server's index file";
        if ((index.time == 0 ? "it has no time" : index.FindMistake()) is { } mistake)
        {
            // In a hotel its welcome page answers in place of the server.
            GiveUpIndex(wait, mistake);
            return;
        }

        wait.messageImp = $"check URData time, _serverTime={index.time}";
        fetched.index = index;
    }

    private void GiveUpIndex(VaelURFileUpdateWait wait, string reason)
    {
        if (isOptional)
            VaelLog.Info($"There is no update today: {wait.messsage} {reason}");
        else
            Fail(wait, VaelURFileUpdateWait.ErrorType_Download, "index", reason);
    }

    private IEnumerator Compare(VaelURFileUpdateWait wait, URIndex index, List<URIndexEntry> missing)
    {
        wait.total = index.entries.Count;
        foreach (var entry in index.entries)
        {
            if (++wait.current % kFileProcessCountPerFrame == 0)
                yield return null;
            wait.messageImp = "Compare " + entry.name;
            if (FaultOf(entry) is not null)
                missing.Add(entry);
        }

        wait.messageImp = "Compare Complete";
    }

    private IEnumerator Confirm(List<URIndexEntry> missing, string dataUrl)
    {
        var list = $"Download File: url = {dataUrl}\n{string.Concat(missing.Select(e => $"{SizeText(e.size)}: {e.remoteName}\n"))}";
        if (_useTestIndex)
            VaelLog.Warning(list);
        else
            VaelLog.Info(list);
        if (_downloadConfirmCallback is { } confirm)
            yield return confirm(missing.Sum(e => e.size), this);
    }

    private IEnumerator Download(VaelURFileUpdateWait wait, List<URIndexEntry> missing, string dataUrl)
    {
        wait.state = VaelURFileUpdateWait.State.Download;
        wait.totalSize = missing.Sum(e => e.size);
        var tasks = new Dictionary<VaelURUpdateFileTask, URIndexEntry>();
        _downloader.Init(_downloadConcurrency);
        foreach (var entry in missing)
        {
            if (Attempt(() => MakeRoom(entry)) is { } fault)
            {
                FailDownload(wait, VaelURFileUpdateWait.ErrorType_File, entry.remoteName, fault.Message);
                yield break;
            }

            var task = TaskOf(entry, dataUrl);
            tasks[task] = entry;
            _downloader.AddTask(task);
        }

        while (true)
        {
            // One file that cannot be had is enough: nobody waits for the others.
            var isDone = _downloader.IsDone() || _downloader.IsError();
            wait.currentSize = _downloader.DownloadedSize();
            var (arrived, entry) = tasks.FirstOrDefault(t => t.Key.state == VaelURUpdateFileTask.State_Downloaded);
            if (arrived is null && isDone)
                break;
            if (arrived is not null)
            {
                if (Unpack(entry, wait) is { } fault)
                {
                    var type = fault is InvalidDataException ? VaelURFileUpdateWait.ErrorType_Download : VaelURFileUpdateWait.ErrorType_File;
                    FailDownload(wait, type, entry.remoteName, fault.Message);
                    yield break;
                }

                arrived.state = VaelURUpdateFileTask.State_Processed;
            }

            yield return null;
        }

        if (_downloader.IsError())
        {
            var type = tasks.Keys.Any(t => t.isUnwritten) ? VaelURFileUpdateWait.ErrorType_File : VaelURFileUpdateWait.ErrorType_Download;
            FailDownload(wait, type, _downloader.GetErrorFile(), _downloader.GetError());
            yield break;
        }

        _downloader.Free();
        wait.messageImp = "Download Complete";
    }

    private void FailDownload(VaelURFileUpdateWait wait, int type, string file, string reason)
    {
        wait.messageImp = $"Download Fail: {file}";
        _downloader.Free();
        Attempt(DeleteArrivals);
        Fail(wait, type, file, reason);
    }

    private static VaelURUpdateFileTask TaskOf(URIndexEntry entry, string dataUrl) => new()
    {
        abName = entry.name,
        fileName = entry.remoteName,
        fileNameOut = entry.packedName,
        url = dataUrl + entry.remoteName,
        savePath = ArrivalOf(entry),
        isGZ = entry.packedName != entry.name,
        abHash = entry.hash,
        abSign = entry.sign,
        disableTextEnc = entry.disableTextEnc,
        size = entry.size,
    };

    private static string SizeText(long bytes) => bytes switch
    {
        > 1024 * 1024 => $"{bytes / 1048576f:F2}MB",
        > 1024 => $"{bytes / 1024f:F2}KB",
        _ => $"{bytes}B",
    };

    /// <summary>What the server said.</summary>
    private sealed class Fetched
    {
        public URIndex? index;
        public string dataUrl = "";
    }
}
