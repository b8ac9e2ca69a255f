using System.Text;

/// <summary>One HTTP request. It runs beside the game; what became of it is seen from a later frame on.</summary>
public sealed partial class EngineWebRequest(string url, string method = "GET") : IDisposable
{
    private readonly List<(string name, string value)> _headers = [];
    private readonly CancellationTokenSource _stop = new();
    private EngineWebRequestOperation? _operation;
    private long _receivedBytes;

    public string url { get; } = url;
    public string method { get; } = method;

    /// <summary>What a POST sends.</summary>
    public byte[]? body { get; set; }

    /// <summary>Whole seconds until the request is given up; 0 waits for ever.</summary>
    public int timeout { get; set; }

    /// <summary>A longer answer is cut off and counts as a network error: a server could send for ever.</summary>
    public long mostBytes { get; set; } = 16 * 1024 * 1024;

    /// <summary>Takes the answer piece by piece instead of <see cref="bytes"/>.</summary>
    public WebReceiver? receiver { get; set; }

    public bool isDone => _operation is { isDone: true };

    /// <summary>No whole answer came: no connection, a broken one, a bad certificate, a time-out, or stopped.</summary>
    public bool isNetworkError { get; private set; }

    /// <summary>The answer came, but could not be written here: the disk is full, say.</summary>
    public bool isFileError { get; private set; }

    /// <summary>The server answered that it cannot serve the request.</summary>
    public bool isHttpError { get; private set; }

    public bool isError => isNetworkError || isHttpError;

    /// <summary>The HTTP status; 0 without an answer.</summary>
    public int status { get; private set; }

    /// <summary>What went wrong, for people; empty when nothing did.</summary>
    public string error { get; private set; } = "";

    public byte[] bytes { get; private set; } = [];

    public string text => Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');

    /// <summary>Bytes of the answer that have come so far.</summary>
    public long receivedBytes => Interlocked.Read(ref _receivedBytes);

    public static EngineWebRequest Get(string url) => new(url);

    public static EngineWebRequest Post(string url, byte[] body, string contentType)
    {
        var request = new EngineWebRequest(url, "POST") { body = body };
        request.SetHeader("Content-Type", contentType);
        return request;
    }

    public void SetHeader(string name, string value) => _headers.Add((name, value));

    /// <summary>Sends the request. A task can wait for what this gives.</summary>
    public EngineWebRequestOperation Send()
    {
        if (_operation is not null)
            return _operation;
        _operation = new EngineWebRequestOperation(this);
        if (timeout > 0)
            _stop.CancelAfter(TimeSpan.FromSeconds(timeout));
        _ = Task.Run(Run);
        return _operation;
    }

    /// <summary>Gives the request up; it ends with a network error for this reason.</summary>
    public void Abort(string reason = "Stopped")
    {
        _whyAborted ??= reason;
        _stop.Cancel();
    }

    /// <summary>Gives up what still runs. What has come can still be read.</summary>
    public void Dispose() => Abort();
}

/// <summary>Waits for a request.</summary>
public sealed class EngineWebRequestOperation(EngineWebRequest request) : AsyncOperation
{
    public EngineWebRequest request { get; } = request;
}

/// <summary>Takes an answer while it arrives. All calls come on the main thread.</summary>
public abstract class WebReceiver
{
    /// <summary>The length that the server announced, before the first block.</summary>
    public virtual void ReceiveContentLength(long length) { }

    /// <summary>At most 200 KiB. False ends the transfer.</summary>
    public abstract bool ReceiveData(byte[] block, int length);

    /// <summary>After the last block of a whole answer.</summary>
    public virtual void CompleteContent() { }
}

/// <summary>Certificates are always checked the way the system does it. There is nothing to weaken here.</summary>
public class EngineCertificateHandler;
