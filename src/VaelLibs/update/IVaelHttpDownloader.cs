/// <summary>Who brings the files of an update.</summary>
public enum UpdateDownloader
{
    /// <summary>Tries again while a file does not come.</summary>
    Engine,

    /// <summary>Writes each block as it comes, and tries nothing again.</summary>
    Chunked,

    /// <summary>Also works while the game stands still, and tries nothing again.</summary>
    Thread,
}

/// <summary>Brings files from a server to the disk, several at a time, in the order in which they were added.</summary>
public interface IVaelHttpDownloader
{
    /// <summary>Forgets all files and begins to work, on so many at once.</summary>
    void Init(int concurrency);

    /// <summary>Breaks off what runs, forgets all files and rests.</summary>
    void Free();

    /// <summary>Breaks off what runs and forgets all files.</summary>
    void Clear();

    void AddTask(VaelURUpdateFileTask task);

    /// <summary>Whether every file has come or was given up.</summary>
    bool IsDone();

    /// <summary>Whether a file was given up.</summary>
    bool IsError();

    /// <summary>Address, status and reason of each file that was given up, one in a line.</summary>
    string GetErrorMsg();

    /// <summary>Status and reason alone.</summary>
    string GetError();

    /// <summary>The remote names of the files that were given up.</summary>
    string GetErrorFile();

    /// <summary>Bytes that have come so far.</summary>
    long DownloadedSize();
}
