/// <summary>Writes files block by block as they arrive. What fails is not tried again.</summary>
public class VaelEngineChunkedDownloader : VaelEngineDownloader
{
    protected override int maxFailCount => -1;

    protected override EngineWebRequest MakeRequest(VaelURUpdateFileTask task) =>
        new(task.url) { receiver = new VaelEngineChunkedDownloadHandler(task.savePath) };
}

/// <summary>A file that grows while it arrives. It has its name once it is whole, and ".temp" behind it before.</summary>
public sealed class VaelEngineChunkedDownloadHandler(string path) : WebReceiver, IDisposable
{
    private FileStream? _file;

    private string tempPath => path + ".temp";

    // Not earlier: where nothing can be written, the request fails and not the game's frame.
    public override void ReceiveLength(long length) => _file = File.Create(tempPath);

    public override bool ReceiveData(byte[] block, int length)
    {
        if (length == 0)
            return false;
        _file!.Write(block, 0, length);
        return true;
    }

    public override void Complete()
    {
        Dispose();
        File.Move(tempPath, path, overwrite: true);
    }

    public void Dispose() => _file?.Dispose();
}
