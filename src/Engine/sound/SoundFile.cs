using Microsoft.Win32.SafeHandles;

/// <summary>The bytes of a sound. Short ones lie in memory; music, which would fill it, is read from the disk while it plays.</summary>
internal sealed class SoundFile
{
    private const int Short = 1 << 20;

    private readonly SafeFileHandle? _disk;

    public SoundFile(byte[] bytes)
    {
        all = bytes;
        length = bytes.Length;
    }

    private SoundFile(FileStream file)
    {
        // Whoever builds the content anew may put another file in its place meanwhile.
        _disk = File.OpenHandle(file.Name, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, FileOptions.SequentialScan);
        length = RandomAccess.GetLength(_disk);
    }

    public long length { get; }

    /// <summary>Null when it is read while it plays.</summary>
    public byte[]? all { get; }

    /// <summary>Packed sounds are short however long they last, and bundles are not read piece by piece.</summary>
    public static SoundFile Read(Stream stream) =>
        stream is FileStream { Length: > Short } file && file.Name.EndsWith(".wav", StringComparison.OrdinalIgnoreCase)
            ? new(file)
            : new(Resources.ReadAll(stream));

    /// <summary>Fewer at the end of the file. They hold until the same piece is filled again.</summary>
    public ReadOnlySpan<byte> Take(long at, int count, ref byte[] piece)
    {
        count = (int)Math.Clamp(length - at, 0, count);
        if (all is not null)
            return all.AsSpan((int)Math.Min(at, length), count);
        if (piece.Length < count)
            piece = new byte[count];
        return piece.AsSpan(0, RandomAccess.Read(_disk!, piece.AsSpan(0, count), at));
    }
}
