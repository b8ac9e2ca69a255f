/// <summary>Writes files block by block as they arrive, and tells how far each is. What fails is not tried again.</summary>
public class VaelEngineChunkedDownloader : VaelEngineDownloader
{
    protected override int maxFailCount => -1;

    /// <summary>It needs no <see cref="Init"/>: without one the files come one after the other.</summary>
    public override void Awake()
    {
    }

    /// <summary>The files that wait stay.</summary>
    public override void Init(int concurrency) => this.concurrency = concurrency;

    public override void Free() => Clear();

    protected override EngineWebRequest MakeRequest(VaelURUpdateFileTask task)
    {
        var file = new VaelEngineChunkedDownloadHandler(task.savePath, continueOnTempFile: false);
        var request = new EngineWebRequest(task.url) { receiver = file };
        request.SetHeader("Range", $"bytes={file.downloadedSize}-");
        return request;
    }
}

/// <summary>A file that grows while it arrives. It has its name once it is whole, and ".temp" behind it before.</summary>
public sealed class VaelEngineChunkedDownloadHandler : WebReceiver, IDisposable
{
    private readonly FileMode _mode;
    private FileStream? _file;
    private Action<long>? _eventTotalLength;
    private Action<float>? _eventProgress;
    private Action<string>? _eventComplete;

    /// <param name="continueOnTempFile">Goes on where an earlier transfer ended. The request must ask for the rest only.</param>
    public VaelEngineChunkedDownloadHandler(string path, bool continueOnTempFile)
    {
        saveFilePath = path.Replace('\\', '/');
        _mode = continueOnTempFile ? FileMode.Append : FileMode.Create;
        if (continueOnTempFile && File.Exists(tempFilePath))
            downloadedSize = new FileInfo(tempFilePath).Length;
    }

    public string saveFilePath { get; }
    public string tempFilePath => saveFilePath + ".temp";

    /// <summary>Bytes in the file, those of earlier transfers too.</summary>
    public long downloadedSize { get; private set; }

    /// <summary>Bytes that the whole file has.</summary>
    public long contentLength { get; private set; }

    public void AddReceiveTotalLengthCallback(Action<long>? callback) => _eventTotalLength += callback;
    public void AddProgressCallback(Action<float>? callback) => _eventProgress += callback;
    public void AddCompleteCallback(Action<string>? callback) => _eventComplete += callback;

    public override void ReceiveContentLength(long length)
    {
        // Not earlier: where nothing can be written, the request fails and not the game's frame.
        _file = new FileStream(tempFilePath, _mode);
        contentLength = downloadedSize + length;
        _eventTotalLength?.Invoke(contentLength);
        EngineLog.Log($"收到头部信息==>>数据总长度{length}");
    }

    public override bool ReceiveData(byte[] block, int length)
    {
        if (length == 0)
            return false;
        _file!.Write(block, 0, length);
        downloadedSize += length;
        _eventProgress?.Invoke((float)downloadedSize / contentLength);
        EngineLog.Log($"ReceiveData,l={length}");
        return true;
    }

    public override void CompleteContent()
    {
        DoDispose();
        File.Move(tempFilePath, saveFilePath, overwrite: true);
        _eventComplete?.Invoke(saveFilePath);
        EngineLog.Log("CompleteContent");
    }

    /// <summary>Closes the file.</summary>
    public void DoDispose() => _file?.Dispose();

    void IDisposable.Dispose() => DoDispose();
}
