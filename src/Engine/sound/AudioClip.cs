/// <summary>A sound or a piece of music. It stays packed and is unpacked while it plays.</summary>
public sealed class AudioClip : EngineObject
{
    private readonly SoundFile _file;

    public AudioClip(byte[] file)
        : this(new SoundFile(file))
    {
    }

    private AudioClip(SoundFile file)
    {
        _file = file;
        if (isOgg)
            OggPages.Check(file.all);
        var reader = Open();
        length = reader.frames / (float)reader.rate;
    }

    /// <summary>Seconds.</summary>
    public float length { get; }

    private bool isOgg => _file.all.AsSpan().StartsWith("OggS"u8);

    internal static AudioClip Read(Stream stream) => new(SoundFile.Read(stream));

    /// <summary>Each voice reads the sound for itself.</summary>
    internal AudioReader Open() => isOgg ? new OggReader(_file.all!) : new WavReader(_file);
}
