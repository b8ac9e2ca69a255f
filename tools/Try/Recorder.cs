/*
 * Start opens the file, each LateUpdate appends the mixer's 16-bit stereo sound for that frame's
 * unscaled time, and Finish must come last to fill in the header.
 */
using System.Text;

/// <summary>Writes what loudspeakers would play into a WAV file, as long as the game passes.</summary>
public sealed class Recorder : EngineComponent
{
    private const int HeadLength = 44;

    private readonly float[] _pairs = new float[AudioMixer.Rate * 2];
    private BinaryWriter _file = null!;

    public static Recorder Start(string path)
    {
        AudioMixer.hasDevice = true;
        var recorder = new SceneObject("Recorder").Add<Recorder>();
        recorder.sceneObject.KeepAcrossScenes();
        recorder._file = new BinaryWriter(File.Create(path));
        // Keeps room for the header, whose sizes are known only in Finish.
        recorder._file.Write(new byte[HeadLength]);
        return recorder;
    }

    public override void LateUpdate()
    {
        // Capped at one second, which is all _pairs holds; doubling after the cast keeps the count
        // even, so left and right stay paired.
        var pairs = _pairs.AsSpan(0, (int)(Math.Min(1, EngineTime.unscaledDeltaTime) * AudioMixer.Rate) * 2);
        AudioMixer.Mix(pairs);
        foreach (var sample in pairs)
            _file.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    public void Finish()
    {
        var length = (int)_file.BaseStream.Length;
        _file.BaseStream.Position = 0;
        _file.Write("RIFF"u8);
        _file.Write(length - 8);
        _file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        // Two 16-bit fields share an int, low half first: 1 | 2 << 16 is PCM, then two channels.
        foreach (var number in new[] { 16, 1 | 2 << 16, AudioMixer.Rate, AudioMixer.Rate * 4, 4 | 16 << 16 })
            _file.Write(number);
        _file.Write("data"u8);
        _file.Write(length - HeadLength);
        _file.Dispose();
    }
}
