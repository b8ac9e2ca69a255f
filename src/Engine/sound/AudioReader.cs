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
    private readonly byte[] _file;
    private readonly int _start, _channels, _bytes;
    private readonly bool _isFloat;

    public WavReader(byte[] file)
    {
        _file = file;
        var size = 0;
        for (var at = 12; at + 8 <= file.Length && size == 0; at += 8 + Length(at) + (Length(at) & 1))
        {
            var data = file.AsSpan(at + 8);
            if (file.AsSpan(at, 4).SequenceEqual("fmt "u8) && data.Length >= 16)
            {
                _isFloat = BinaryPrimitives.ReadInt16LittleEndian(data) == 3;
                _channels = BinaryPrimitives.ReadInt16LittleEndian(data[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(data[4..]);
                _bytes = BinaryPrimitives.ReadInt16LittleEndian(data[14..]) / 8;
            }
            else if (file.AsSpan(at, 4).SequenceEqual("data"u8))
            {
                _start = at + 8;
                size = Length(at);
            }
        }

        if (!file.AsSpan().StartsWith("RIFF"u8) || _channels is < 1 or > 8 || rate is < 1000 or > 400_000 || _bytes is < 1 or > 4 || (_isFloat && _bytes != 4))
            throw new InvalidDataException("no WAV sound that can be read");
        frames = size / (_channels * _bytes);
    }

    public override int Read(long from, Span<float> pairs)
    {
        var count = (int)Math.Clamp(frames - from, 0, pairs.Length / 2);
        for (var i = 0; i < count; i++)
        {
            var at = _start + (int)(from + i) * _channels * _bytes;
            pairs[i * 2] = Sample(at);
            pairs[i * 2 + 1] = _channels > 1 ? Sample(at + _bytes) : pairs[i * 2];
        }

        return count;
    }

    /// <summary>A program that writes without knowing the end gives the greatest number there is.</summary>
    private int Length(int at) => (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(_file.AsSpan(at + 4)), (uint)(_file.Length - at - 8));

    private float Sample(int at) => _bytes switch
    {
        1 => (_file[at] - 128) / 128f,
        2 => BinaryPrimitives.ReadInt16LittleEndian(_file.AsSpan(at)) / 32768f,
        3 => (_file[at] << 8 | _file[at + 1] << 16 | _file[at + 2] << 24) / 2147483648f,
        _ when _isFloat => BinaryPrimitives.ReadSingleLittleEndian(_file.AsSpan(at)),
        _ => BinaryPrimitives.ReadInt32LittleEndian(_file.AsSpan(at)) / 2147483648f,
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
