using System.IO.Compression;

/// <summary>Packs and unpacks gzip, from stream to stream or from file to file.</summary>
public static class GZipTool
{
    private const int BufferSize = 4096;

    public static void Decompress(Stream inStream, Stream outStream, bool isStreamOwner)
    {
        CheckStreams(inStream, outStream);
        using var target = isStreamOwner ? outStream : null;
        using var unpacked = new GZipStream(inStream, CompressionMode.Decompress, leaveOpen: !isStreamOwner);
        unpacked.CopyTo(outStream, BufferSize);
    }

    /// <summary>Never overwrites a file. The level plays no part.</summary>
    /// <param name="most">More bytes than this are refused: a small file can hold endless zeros.</param>
    public static void Decompress(string inFile, string outFile, int bufferSize = BufferSize, int level = 6, long most = long.MaxValue)
    {
        using var unpacked = new GZipStream(File.OpenRead(inFile), CompressionMode.Decompress);
        using var target = new FileStream(outFile, FileMode.CreateNew);
        try
        {
            var block = new byte[bufferSize];
            for (int length; (length = unpacked.Read(block)) > 0; target.Write(block, 0, length))
                if (target.Length + length > most)
                    throw new InvalidDataException($"it unpacks to more than {most} bytes");
            if (new FileInfo(inFile).Length == 0)
                throw new InvalidDataException("it is empty");
        }
        catch
        {
            // Half a file would look like a whole one, and would stand in the way of the next try.
            target.Dispose();
            File.Delete(outFile);
            throw;
        }
    }

    public static void Compress(Stream inStream, Stream outStream, bool isStreamOwner, int bufferSize = BufferSize, int level = 6)
    {
        CheckStreams(inStream, outStream);
        if (bufferSize < 512)
            throw new ArgumentOutOfRangeException(nameof(bufferSize), "Deflate buffer size must be >= 512");
        GZipOutputStream2.CheckLevel(level);
        using var source = isStreamOwner ? inStream : null;
        using var packed = new GZipOutputStream2(outStream) { isStreamOwner = isStreamOwner };
        packed.SetLevel(level);
        inStream.CopyTo(packed, bufferSize);
    }

    public static void Compress(string inFile, string outFile, int bufferSize = BufferSize, int level = 6)
    {
        GZipOutputStream2.CheckLevel(level);
        using var source = File.OpenRead(inFile);
        using var packed = new GZipOutputStream2(File.Create(outFile));
        packed.SetLevel(level);
        source.CopyTo(packed, bufferSize);
    }

    private static void CheckStreams(Stream inStream, Stream outStream)
    {
        if (inStream == null)
            throw new ArgumentNullException(nameof(inStream), "Input stream is null");
        if (outStream == null)
            throw new ArgumentNullException(nameof(outStream), "Output stream is null");
    }
}
