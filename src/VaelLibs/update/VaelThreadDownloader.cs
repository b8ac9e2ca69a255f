using System.Collections.Concurrent;

/// <summary>Brings files to the disk on threads of its own, which need no frames. What fails is not tried again.</summary>
public sealed class VaelThreadDownloader : IVaelHttpDownloader
{
    private const int BlockSize = 200 * 1024;

    /// <summary>A server that sends less than this in so many seconds has failed too.</summary>
    private const int LeastBytes = 30 * 1024, SilentSeconds = 30;

    /// <summary>For files that do not say their size.</summary>
    private const long MostBytes = 16 * 1024 * 1024;

    private static readonly HttpClient _client = new(new SocketsHttpHandler { Proxy = new OuterProxy() }) { Timeout = Timeout.InfiniteTimeSpan };

    private readonly List<Task> _tasks = [];
    private Workers? _workers;
    private int _concurrency = 1;

    public enum TaskState
    {
        NoStart = 0,
        Running = 1,
        Done = 2,
        Error = 3,
    }

    private IEnumerable<Task> failed => _tasks.Where(t => t.state == TaskState.Error);

    public void Init(int concurrency)
    {
        Free();
        _concurrency = concurrency;
        _workers = new Workers(concurrency);
    }

    public void Free()
    {
        _workers?.Stop();
        _workers = null;
        _tasks.Clear();
    }

    public void Clear() => Init(_concurrency);

    public void AddTask(VaelURUpdateFileTask task)
    {
        var added = new Task(task);
        _tasks.Add(added);
        _workers?.waiting.Add(added);
    }

    public bool IsDone() => _tasks.TrueForAll(t => t.state is TaskState.Done or TaskState.Error);
    public bool IsError() => failed.Any();
    public long DownloadedSize() => _tasks.Sum(t => Interlocked.Read(ref t.downloadedSize));
    public string GetErrorMsg() => string.Join('\n', failed.Select(t => $"[{t.task.url}]{t.error}"));
    public string GetError() => string.Join('\n', failed.Select(t => t.error));
    public string GetErrorFile() => string.Join('\n', failed.Select(t => t.task.fileName));

    private sealed class Task(VaelURUpdateFileTask task)
    {
        public readonly VaelURUpdateFileTask task = task;
        public string error = "";
        public long downloadedSize;
        public volatile TaskState state;
    }

    /// <summary>The threads of one run. Each takes the next file as soon as it is free.</summary>
    private sealed class Workers
    {
        public readonly BlockingCollection<Task> waiting = [];
        private readonly CancellationTokenSource _stop = new();

        public Workers(int count)
        {
            for (var i = 0; i < count; i++)
                new Thread(Work) { IsBackground = true, Name = nameof(VaelThreadDownloader) }.Start();
        }

        public void Stop() => _stop.Cancel();

        private void Work()
        {
            try
            {
                foreach (var task in waiting.GetConsumingEnumerable(_stop.Token))
                    Load(task);
            }
            catch (OperationCanceledException)
            {
                // Nobody wants the rest.
            }
        }

        private void Load(Task task)
        {
            task.state = TaskState.Running;
            Tell("Download Start: " + task.task.url);
            var beside = task.task.savePath + ".part";
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(_stop.Token);
            try
            {
                patience.CancelAfter(TimeSpan.FromSeconds(SilentSeconds));
                using var answer = _client.Send(new HttpRequestMessage(HttpMethod.Get, task.task.url),
                    HttpCompletionOption.ResponseHeadersRead, patience.Token);
                using var stopping = patience.Token.Register(answer.Dispose);
                answer.EnsureSuccessStatusCode();
                using (var file = File.Create(beside))
                    Copy(answer.Content.ReadAsStream(), file, task, patience);
                File.Move(beside, task.task.savePath, overwrite: true);
                Tell("Download Complete: " + task.task.url);
                task.task.state = VaelURUpdateFileTask.State_Downloaded;
                task.state = TaskState.Done;
            }
            catch (Exception e)
            {
                Forget(beside);
                if (_stop.IsCancellationRequested)
                    return;
                task.error = patience.IsCancellationRequested ? "The server is silent" : e.Message;
                task.task.state = VaelURUpdateFileTask.State_Error;
                MainThread.Post(() =>
                {
                    // In one step: whoever sees that it failed finds the reason in the log.
                    VaelLog.Error($"Download Fail: {task.task.url} {task.error}");
                    task.state = TaskState.Error;
                });
            }
        }

        private static void Tell(string line) => MainThread.Post(() => VaelLog.Debug2(line));

        private static void Copy(Stream from, Stream to, Task task, CancellationTokenSource patience)
        {
            var (block, most, heard) = (new byte[BlockSize], task.task.size > 0 ? task.task.size : MostBytes, 0L);
            for (int length; (length = from.Read(block)) > 0;)
            {
                var all = Interlocked.Add(ref task.downloadedSize, length);
                if (all > most)
                    throw new InvalidDataException($"The answer is longer than {most} bytes");
                if (all >= heard + LeastBytes)
                {
                    heard = all;
                    patience.CancelAfter(TimeSpan.FromSeconds(SilentSeconds));
                }

                to.Write(block, 0, length);
            }
        }

        private static void Forget(string file)
        {
            try
            {
                File.Delete(file);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // It lies where nothing can be written. The next transfer will say so.
            }
        }
    }
}
