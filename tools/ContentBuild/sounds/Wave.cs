/*
 * Brings raw channels to a finished loudness and moves them to and from 16-bit sound files. Finish
 * builds a Wave from generated samples, Save writes it behind a 44-byte header, and Load reads
 * such a file back by fixed positions. The channels are taken to be equally long, since the first
 * one sets the length in Save.
 */
using System.Text;

/// <summary>A finished sound: one or two channels with samples from -1 to 1.</summary>
internal sealed record Wave(float[][] channels, int rate)
{
    private const float Loudest = 0.89f;

    /// <summary>Takes out what only moves the loudspeaker, brings the sound to its full volume and lets its end fade.</summary>
    public static Wave Finish(float[][] channels, int rate, float volume, bool loops)
    {
        channels = [.. channels.Select(samples => new Filter("high", 25, 0.7f, rate).Run(samples, rate, loops))];
        // One peak for all channels keeps their balance: with volume 1 the loudest sample of the
        // whole sound ends at 0.89.
        var peak = channels.Max(samples => samples.Max(MathF.Abs));
        foreach (var samples in channels)
        {
            // A hundredth of a second, so 441 samples at 44100; a loop gets none, as its end must
            // join its start.
            var fade = loops ? 0 : Math.Min(samples.Length, rate / 100);
            // The last sample becomes 0 without a loop. In a loop the added rate keeps the factor
            // at 1 throughout.
            for (var i = 0; i < samples.Length; i++)
                samples[i] *= Loudest * volume / peak * Math.Min(1, (float)(samples.Length - 1 - i + (loops ? rate : 0)) / Math.Max(1, fade));
        }

        return new(channels, rate);
    }

    public void Save(string path)
    {
        var bytes = channels[0].Length * channels.Length * 2;
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // Counts what follows this field: 4 bytes for WAVE, 24 for the format block, 8 for the
        // data heading, then the samples.
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels.Length);
        file.Write(rate);
        file.Write(rate * channels.Length * 2);
        file.Write((short)(channels.Length * 2));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        // Channels alternate sample by sample, left before right, as the format wants.
        for (var i = 0; i < channels[0].Length; i++)
            foreach (var samples in channels)
                file.Write((short)MathF.Round(samples[i] * short.MaxValue));
    }

    public static Wave Load(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path), Encoding.ASCII);
        // Channel count, rate and data size are read at 22, 24 and 40, which fits only the header
        // layout that Save writes.
        file.BaseStream.Position = 22;
        var channels = new float[file.ReadInt16()][];
        var rate = file.ReadInt32();
        file.BaseStream.Position = 40;
        var count = file.ReadInt32() / 2 / channels.Length;
        for (var c = 0; c < channels.Length; c++)
            channels[c] = new float[count];
        for (var i = 0; i < count; i++)
            foreach (var samples in channels)
                samples[i] = file.ReadInt16() / (float)short.MaxValue;

        return new(channels, rate);
    }
}
