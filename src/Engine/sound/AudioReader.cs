using System.Buffers.Binary;

/// <summary>Unpacks a sound piece by piece into left and right samples from -1 to 1.</summary>
internal abstract class AudioReader
{
    public int rate { get; protected init; }
    public long frames { get; protected init; }

    /// <summary>Fills pairs of samples from a place on; says how many pairs there were.</summary>
    public abstract int Read(long from, Span<float> pairs);
}

internal sealed class WavReader : AudioReader
{
    private readonly SoundFile _file;
    private readonly long _start;
    private readonly int _channels, _bytes;
    private readonly bool _isFloat;
    private byte[] _piece = [];

    public WavReader(SoundFile file)
    {
        _file = file;
        var size = 0L;
        for (var at = 12L; at + 8 <= file.length && size == 0; at += 8 + Length(at) + (Length(at) & 1))
        {
            if (Take(at, 4).SequenceEqual("fmt "u8) && Take(at + 8, 16) is { Length: 16 } data)
            {
                _isFloat = BinaryPrimitives.ReadInt16LittleEndian(data) == 3;
                _channels = BinaryPrimitives.ReadInt16LittleEndian(data[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(data[4..]);
                _bytes = BinaryPrimitives.ReadInt16LittleEndian(data[14..]) / 8;
            }
            else if (Take(at, 4).SequenceEqual("data"u8))
            {
                _start = at + 8;
                size = Length(at);
            }
        }

        if (!Take(0, 4).SequenceEqual("RIFF"u8) || _channels is < 1 or > 8 || rate is < 1000 or > 400_000 || _bytes is < 1 or > 4 || (_isFloat && _bytes != 4))
            throw new InvalidDataException("no WAV sound that can be read");
        frames = size / (_channels * _bytes);
    }

    public override int Read(long from, Span<float> pairs)
    {
        var frame = _channels * _bytes;
        var samples = Take(_start + from * frame, (int)Math.Clamp(frames - from, 0, pairs.Length / 2) * frame);
        var count = samples.Length / frame;
        for (var i = 0; i < count; i++)
        {
            pairs[i * 2] = Sample(samples[(i * frame)..]);
            pairs[i * 2 + 1] = _channels > 1 ? Sample(samples[(i * frame + _bytes)..]) : pairs[i * 2];
        }

        return count;
    }

    private ReadOnlySpan<byte> Take(long at, int count) => _file.Take(at, count, ref _piece);

    /// <summary>A program that writes without knowing the end gives the greatest number there is.</summary>
    private long Length(long at) => Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(Take(at + 4, 4)), _file.length - at - 8);

    private float Sample(ReadOnlySpan<byte> bytes) => _bytes switch
    {
        1 => (bytes[0] - 128) / 128f,
        2 => BinaryPrimitives.ReadInt16LittleEndian(bytes) / 32768f,
        3 => (bytes[0] << 8 | bytes[1] << 16 | bytes[2] << 24) / 2147483648f,
        _ when _isFloat => BinaryPrimitives.ReadSingleLittleEndian(bytes),
        _ => BinaryPrimitives.ReadInt32LittleEndian(bytes) / 2147483648f,
    };
}

internal sealed class OggReader : AudioReader
{
    private readonly NVorbis.VorbisReader _vorbis;
    private float[] _samples = [];

    public OggReader(byte[] file)
    {
        _vorbis = new NVorbis.VorbisReader(new MemoryStream(file));
        rate = _vorbis.SampleRate;
        frames = _vorbis.TotalSamples;
    }

    public override int Read(long from, Span<float> pairs)
    {
        if (from >= frames)
            return 0;
        if (_vorbis.SamplePosition != from)
            _vorbis.SeekTo(from);
        var channels = _vorbis.Channels;
        var wanted = pairs.Length / 2 * channels;
        if (_samples.Length < wanted)
            _samples = new float[wanted];
        var count = _vorbis.ReadSamples(_samples, 0, wanted) / channels;
        for (var i = 0; i < count; i++)
        {
            pairs[i * 2] = _samples[i * channels];
            pairs[i * 2 + 1] = _samples[i * channels + (channels > 1 ? 1 : 0)];
        }

        return count;
    }
}
