using System.Collections;

/// <summary>
/// Brings the bundles in the player's folder up to date: unpacks those that came with the game, asks the server for newer ones,
/// and lets nothing be used that our key has not signed.
/// </summary>
public partial class VaelURFileUpdater : EngineComponent
{
    /// <summary>Long lists are spread over frames.</summary>
    private const int kFileProcessCountPerFrame = 7;

    /// <summary>The setting that tells with which release of the game the files in the player's folder began.</summary>
    private const string ReleaseSetting = "URData_release";

    private static VaelURFileUpdater? _instance;

    private IVaelHttpDownloader _downloader = null!;
    private VaelSecurityRSA _key = null!;
    private Func<long, VaelURFileUpdater, IEnumerator>? _downloadConfirmCallback;
    private string _indexUrl = "", _downloadUrl = "";
    private int _downloadConcurrency;
    private bool _downloadConfirmResult = true, _useTestIndex;

    public static VaelURFileUpdater instance => _instance == null ? _instance = Create() : _instance;

    /// <summary>The game can be played without the server. If that doesn't answer at once, the files here will do.</summary>
    public bool isOptional { get; set; }

    /// <summary>The files here keep the game from starting. Where there are no newer ones, those that came with the game take their place.</summary>
    public bool isGameBroken { get; set; }

    /// <summary>Whether a run has ended, well or not.</summary>
    public bool initialize { get; private set; }

    /// <summary>The time of the bundles in the player's folder; "0" without any.</summary>
    public string urdataTime => $"{URIndex.FromFile(VaelURConfig.updatableResourceIndexPath)?.time ?? 0}";

    private static string folder => VaelURConfig.updatableResourcePath;

    /// <summary>The time of the bundles that came with the game; 0 without any.</summary>
    private static long shippedTime =>
        URIndex.FromFile($"{VaelURConfig.urShippedDataRuntimePath}/{VaelURConfig.updatableResourceIndexFileName}")?.time ?? 0;

    public static VaelURFileUpdater Create(SceneObject? attachTo = null)
    {
        if (attachTo == null)
        {
            attachTo = new SceneObject("VaelURFileDownloader");
            attachTo.KeepAcrossScenes();
        }

        return attachTo.Add<VaelURFileUpdater>();
    }

    public override void Awake() => SetDownloader(UpdateDownloader.Engine);

    /// <summary>Between two runs only.</summary>
    public void SetDownloader(UpdateDownloader kind)
    {
        (_downloader as VaelEngineDownloader).Live()?.Destroy();
        _downloader = kind switch
        {
            UpdateDownloader.Chunked => sceneObject.Add<VaelEngineChunkedDownloader>(),
            UpdateDownloader.Thread => new VaelThreadDownloader(),
            _ => sceneObject.Add<VaelEngineDownloader>(),
        };
    }

    /// <summary>Asks for the files that are being tried out.</summary>
    public void SetTest(bool isTest) => _useTestIndex = isTest;

    /// <summary>The player's answer to the question whether so many bytes may be loaded. It stays until the next one.</summary>
    public void SetDownloadConfirmResult(bool yes) => _downloadConfirmResult = yes;

    /// <summary>Begins a run. Only one goes on at a time.</summary>
    /// <param name="downloadConfirmCallback">Gets the bytes to load; its steps end when <see cref="SetDownloadConfirmResult"/> was called.</param>
    public VaelURFileUpdateWait InitAsync(string indexUrl, string downloadUrl, int downloadConcurrency,
        Func<long, VaelURFileUpdater, IEnumerator>? downloadConfirmCallback = null)
    {
        _indexUrl = WithSlash(indexUrl);
        _downloadUrl = WithSlash(downloadUrl);
        _downloadConcurrency = Math.Max(1, downloadConcurrency);
        _downloadConfirmCallback = downloadConfirmCallback;
        initialize = false;
        var wait = new VaelURFileUpdateWait();
        StartTask(Run(wait));
        return wait;
    }

    private static string WithSlash(string url) => url.EndsWith('/') ? url : url + "/";

    private IEnumerator Run(VaelURFileUpdateWait wait)
    {
        try
        {
            // The caller listens for changes of state from here on.
            yield return null;
            yield return Work(wait);
        }
        finally
        {
            // Whoever waits must hear the end of it even after a fault of our own, which is in the log by now.
            if (!wait.isDone)
            {
                _downloader.Free();
                wait.errorType = VaelURFileUpdateWait.ErrorType_File;
                wait.errorReason = "the update was broken off";
                wait.isErrorImp = true;
                End(wait);
            }
        }
    }

    private IEnumerator Work(VaelURFileUpdateWait wait)
    {
        if (ReadKey() is { } missing)
        {
            wait.isGameDamaged = true;
            Fail(wait, VaelURFileUpdateWait.ErrorType_File, "Keys.ini", missing);
            yield break;
        }

        Attempt(DeleteArrivals);
        var unpack = NeedsExtraction(wait);
        if (unpack is null)
        {
            End(wait);
            yield break;
        }

        if (unpack == false)
            yield return UpdateResource(wait, verify: true);

        // Nothing here yet, or files that are not what the index says or make no game: begin anew with those that came with it.
        if (!initialize)
            yield return ExtractResource(wait);

        // What the server has is broken, too.
        if (!initialize && isGameBroken)
            End(wait);
        else if (!initialize)
            yield return UpdateResource(wait, verify: false);
    }

    /// <summary>Why nothing can be checked; null when all is well.</summary>
    private string? ReadKey()
    {
        try
        {
            _key = new VaelSecurityRSA(null, VaelURConfig.rsaPublicKey);
            return _key.canVerify ? null : "URData.PublicKey of the settings is no public RSA key.";
        }
        catch (InvalidOperationException e)
        {
            return e.Message;
        }
    }

    /// <summary>Null when nothing came with the game that could be newer.</summary>
    private static bool? NeedsExtraction(VaelURFileUpdateWait wait)
    {
        if (URIndex.FromFile(VaelURConfig.updatableResourceIndexPath) is not { entries.Count: > 0 } local)
        {
            wait.messageImp = "No URData in localDataPath. need extract.";
            return true;
        }

        wait.messageImp = "check URData time, start...";
        if (local.time == 0)
        {
            wait.messageImp = "check URData time, not !!time in index file, need extract.";
            return true;
        }

        wait.messageImp = $"check URData time, _localUrdataTime={local.time}";
        var shipped = shippedTime;
        if (shipped == 0)
        {
            wait.messageImp = "check URData time fail. index file in ShippedData is invalid";
            return null;
        }

        wait.messageImp = $"check URData time, _appShippedDataTime={shipped}";

        // Newer files of another release don't do either: scripts fit only the program that they were made with.
        var isOld = shipped > local.time || local.FindMistake() is not null || Preferences.GetString(ReleaseSetting) != $"{shipped}";
        if (isOld)
            wait.messageImp = "check URData time,_appShippedDataTime > _localUrdataTime, need extract.";
        return isOld;
    }

    private void End(VaelURFileUpdateWait wait) => wait.isDoneImp = initialize = true;

    private void Fail(VaelURFileUpdateWait wait, int type, string file, string reason)
    {
        VaelLog.Error($"{wait.messsage} {reason}");
        wait.errorType = type;
        wait.errorFile = file;
        wait.errorReason = reason;
        wait.isErrorImp = true;
        End(wait);
    }
}
