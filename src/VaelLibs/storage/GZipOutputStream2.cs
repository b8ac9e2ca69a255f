/*
 * Packs what is written to it as one gzip member: a fixed header, the deflated data, and a trailer
 * with checksum and length. The header goes out with the first Write, or with Finish if nothing
 * was written, and the deflater is made at that moment. Each Write updates checksum and length
 * from the unpacked bytes before it passes them on. Finish or Dispose must be called, since only
 * they complete the data and add the trailer. OutputState moves forward only and decides which
 * calls are still allowed.
 */
using System.Buffers.Binary;
using System.IO.Compression;

/// <summary>Writes gzip without time or name in its header, so that the same input always gives the same file.</summary>
public sealed class GZipOutputStream2(Stream baseOutputStream) : Stream
{
    private static readonly byte[] _header = [0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 0xFF];

    // The deflater is silent until there is something to pack.
    private static readonly byte[] _noData = [3, 0];

    private DeflateStream? _deflater;
    private OutputState _state;
    private int _level = 6;
    private uint _crc = uint.MaxValue;
    /// <summary>
    /// Counts unpacked bytes modulo 2^32, which is what the gzip trailer holds: 5 GiB are recorded
    /// as 1 GiB.
    /// </summary>
    private uint _length;

    /// <summary>
    /// The order matters, because the checks compare with Footer: up to there writing is allowed,
    /// beyond it no more. Footer means that the header is out and the trailer is still due.
    /// </summary>
    public enum OutputState { Header, Footer, Finished, Closed }

    public bool isStreamOwner { get; set; } = true;

    public int GetLevel() => _level;

    /// <summary>0 to 9, before the first byte is written.</summary>
    public void SetLevel(int level)
    {
        CheckLevel(level);
        // Read only when WriteHeader makes the deflater, so a later change has no effect on the
        // output.
        _level = level;
    }

    internal static void CheckLevel(int level)
    {
        if (level is < 0 or > 9)
            throw new ArgumentOutOfRangeException(nameof(level), "Compression level must be 0-9");
    }

    public override void Write(byte[] buffer, int offset, int count) => Write(buffer.AsSpan(offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        if (_state > OutputState.Footer)
            throw new InvalidOperationException("Write not permitted in current state");
        WriteHeader();
        _crc = Crc32.Add(_crc, buffer);
        _length += (uint)buffer.Length;
        _deflater!.Write(buffer);
    }

    public void Finish()
    {
        if (_state > OutputState.Footer)
            return;
        WriteHeader();
        // Set before the last writes, so that if one of them fails, the Finish inside Dispose does
        // not write an ending a second time.
        _state = OutputState.Finished;
        // Disposing pushes out the last deflated block, so it must come before the trailer. The
        // base stream stays open for it.
        _deflater!.Dispose();
        if (_length == 0)
            baseOutputStream.Write(_noData);

        Span<byte> trailer = stackalloc byte[8];
        BinaryPrimitives.WriteUInt32LittleEndian(trailer, ~_crc);
        BinaryPrimitives.WriteUInt32LittleEndian(trailer[4..], _length);
        baseOutputStream.Write(trailer);
    }

    /// <summary>
    /// Before the header there is no deflater, and nothing happens.
    /// </summary>
    public override void Flush() => _deflater?.Flush();

    protected override void Dispose(bool disposing)
    {
        if (!disposing || _state == OutputState.Closed)
            return;
        try
        {
            // Also completes a stream that was never written to, which gives a valid gzip of zero
            // bytes. If it throws, the stream is closed all the same and an owned base stream is
            // disposed.
            Finish();
        }
        finally
        {
            _state = OutputState.Closed;
            if (isStreamOwner)
                baseOutputStream.Dispose();
        }
    }

    private void WriteHeader()
    {
        if (_state != OutputState.Header)
            return;
        baseOutputStream.Write(_header);
        _deflater = new DeflateStream(baseOutputStream, new ZLibCompressionOptions { CompressionLevel = _level }, leaveOpen: true);
        _state = OutputState.Footer;
    }

    public override bool CanRead => false;
    public override bool CanSeek => false;
    public override bool CanWrite => _state <= OutputState.Footer;
    public override long Length => throw new NotSupportedException();
    public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }
    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();
}
