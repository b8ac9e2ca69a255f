/// <summary>Brings files to the disk, several at a time, and tries again while that fails.</summary>
public class VaelEngineDownloader : EngineComponent, IVaelHttpDownloader
{
    /// <summary>A server that sends less than this in so many seconds has failed too.</summary>
    private const int LeastBytes = 10 * 1024, SilentSeconds = 10;

    /// <summary>A file for which the player has waited in vain for so many seconds, over all its tries, is given up.</summary>
    private const int Patience = 30;

    /// <summary>From one try of a file to the next. Where nothing answers, all tries would otherwise be used up within a second.</summary>
    public float retrySeconds = 0.5f;

    private readonly List<Task> _tasks = [];

    /// <summary>So many files come at once.</summary>
    protected int concurrency { get; set; } = 1;

    /// <summary>A file that has been sent for so many more times is given up when it fails again.</summary>
    protected virtual int maxFailCount => 60;

    private IEnumerable<Task> failed => _tasks.Where(t => t.isError);

    public override void Awake() => enabled = false;

    public virtual void Init(int concurrency)
    {
        Clear();
        this.concurrency = concurrency;
        enabled = true;
    }

    public void AddTask(VaelURUpdateFileTask task) => _tasks.Add(new Task(task));

    public bool IsDone() => _tasks.TrueForAll(t => t.isDone);
    public bool IsError() => failed.Any();
    public long DownloadedSize() => _tasks.Sum(t => t.request?.receivedBytes ?? 0);

    public string GetErrorMsg() => string.Join('\n', failed.Select(t => $"[{t.task.url}]({t.request!.status}):{t.request.error}"));
    public string GetError() => string.Join('\n', failed.Select(t => $"({t.request!.status}){t.request.error}"));
    public string GetErrorFile() => string.Join('\n', failed.Select(t => t.task.fileName));

    public void Clear()
    {
        _tasks.ForEach(t => t.Close());
        _tasks.Clear();
    }

    public virtual void Free()
    {
        Clear();
        enabled = false;
    }

    public override void OnDestroy() => Free();

    public override void Update()
    {
        var running = 0;
        foreach (var task in _tasks)
            if (task is { isStart: true, isDone: false } && !HasEnded(task))
                running++;

        foreach (var task in _tasks)
        {
            if (running >= concurrency)
                return;
            if (task.isStart)
                continue;
            VaelLog.Debug2("Download Start: " + task.task.url);
            task.Send(RequestFor(task.task));
            running++;
        }
    }

    protected virtual EngineWebRequest MakeRequest(VaelURUpdateFileTask task) => new(task.url) { savePath = task.savePath };

    private EngineWebRequest RequestFor(VaelURUpdateFileTask task)
    {
        var request = MakeRequest(task);
        if (task.size > 0)
            request.mostBytes = task.size;
        return request;
    }

    private bool HasEnded(Task task)
    {
        var request = task.request!;
        if (!request.isDone)
        {
            if (task.Silence() > SilentSeconds)
                request.Abort("The server is silent");
            return false;
        }

        // A full disk stays full, however often the file comes.
        if (request.isError && !request.isFileError && task.tryCount <= maxFailCount && task.lostSeconds + task.Silence() < Patience)
        {
            if (task.Silence() < retrySeconds)
                return false;
            VaelLog.Warning($"EngineDownloader task fail[{request.url}]: {request.error}, and try again!");
            task.tryCount++;
            task.Send(RequestFor(task.task));
            return false;
        }

        if (request.isError)
            VaelLog.Error($"EngineDownloader task fail[{request.url}]: {request.error}, give up!");
        else
            VaelLog.Debug2("EngineDownloader task done: " + request.url);
        task.Close();
        task.isDone = true;
        task.isError = request.isError;
        task.task.isUnwritten = request.isFileError;
        task.task.state = request.isError ? VaelURUpdateFileTask.State_Error : VaelURUpdateFileTask.State_Downloaded;
        return true;
    }

    private sealed class Task(VaelURUpdateFileTask task)
    {
        public readonly VaelURUpdateFileTask task = task;
        public EngineWebRequest? request;
        public bool isDone, isError;
        public int tryCount;
        public double lostSeconds;
        private long _received;
        private double _heardAt;

        public bool isStart => request is not null;

        /// <summary>Seconds since it was sent, or since the last bytes worth the name came.</summary>
        public double Silence()
        {
            if (request!.receivedBytes >= _received + LeastBytes)
            {
                _received = request.receivedBytes;
                _heardAt = EngineTime.realTime;
            }

            return EngineTime.realTime - _heardAt;
        }

        public void Send(EngineWebRequest newRequest)
        {
            lostSeconds += isStart ? Silence() : 0;
            Close();
            request = newRequest;
            request.Send();
            _received = 0;
            _heardAt = EngineTime.realTime;
        }

        public void Close()
        {
            request?.Dispose();
            (request?.receiver as IDisposable)?.Dispose();
        }
    }
}
