/// <summary>A sound or a piece of music. The file stays packed in memory and is unpacked while it plays.</summary>
public sealed class AudioClip : EngineObject
{
    private readonly byte[] _file;

    public AudioClip(byte[] file)
    {
        _file = file;
        if (isOgg)
            OggPages.Check(file);
        var reader = Open();
        length = reader.frames / (float)reader.rate;
    }

    /// <summary>Seconds.</summary>
    public float length { get; }

    private bool isOgg => _file.AsSpan().StartsWith("OggS"u8);

    internal static AudioClip Read(Stream stream) => new(Resources.ReadAll(stream));

    /// <summary>Each voice reads the sound for itself.</summary>
    internal AudioReader Open() => isOgg ? new OggReader(_file) : new WavReader(_file);
}
