/// <summary>How far an update is, and how it ended.</summary>
public class VaelURFileUpdateWait : VaelAsyncResourceWait
{
    /// <summary>The server failed, or what it sent was not genuine or made no sense.</summary>
    public const int ErrorType_Download = 1;

    /// <summary>Files here could not be read or written.</summary>
    public const int ErrorType_File = 2;

    private const float KiB = 1024, MiB = 1024 * 1024;

    /// <summary>Told each time that <see cref="state"/> is set.</summary>
    public Action<State>? stateChangeNotify;

    public bool isDoneImp, isErrorImp;

    /// <summary>0 while all is well.</summary>
    public int errorType;

    /// <summary>What failed: "index", or the names of files.</summary>
    public string errorFile = "";

    public string errorReason = "";

    /// <summary>The file came with the game and is damaged or gone: only a new copy of the game helps.</summary>
    public bool isGameDamaged;

    /// <summary>Steps of the present state.</summary>
    public int total, current;

    /// <summary>Bytes of the download.</summary>
    public long totalSize, currentSize;

    private string _messageImp = "";

    public enum State
    {
        /// <summary>What came with the game is unpacked.</summary>
        Extract = 0,

        Compare = 1,
        Download = 2,

        /// <summary>What nobody needs any more is deleted.</summary>
        Collate = 3,
    }

    public override bool isDone => isDoneImp;
    public override bool isError => isErrorImp;
    public override string messsage => _messageImp;

    public State state
    {
        get;
        set
        {
            field = value;
            total = 0;
            current = 0;
            currentSize = 0;
            stateChangeNotify?.Invoke(value);
        }
    }

    public string messageImp
    {
        set
        {
            _messageImp = $"[{state}] {value}";
            VaelLog.Debug2(_messageImp);
        }
    }

    public override float progress =>
        state == State.Download ? (totalSize < 1 ? 0 : Math.Min(1, (float)currentSize / totalSize))
        : total < 1 ? 0 : (float)current / total;

    public override string textProgress =>
        state != State.Download ? (total < 1 ? "" : $"{current}/{total}")
        : totalSize > MiB ? $"{currentSize / MiB:F1}mb/{totalSize / MiB:F1}mb"
        : $"{currentSize / KiB:F1}kb/{totalSize / KiB:F1}kb";
}
