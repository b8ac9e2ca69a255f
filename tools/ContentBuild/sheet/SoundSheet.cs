using System.Numerics;
using SkiaSharp;

/// <summary>Sounds to look at: the wave, below it which pitches sound when, and the figures that ears would notice.</summary>
internal static class SoundSheet
{
    private const int Width = 1600;
    private const int Column = 520;
    private const int WaveHeight = 60;
    private const int PitchHeight = 130;
    private const int Window = 2048;

    public static int Draw(string content, string image, string[] words)
    {
        var output = Path.Combine(Path.GetDirectoryName(content)!, "build", "content");
        var result = ContentBuild.Run(content, output);
        var audio = Path.Combine(output, "Audio");
        var files = Directory.GetFiles(audio, "*.wav", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(path => (path, name: Path.ChangeExtension(Path.GetRelativePath(audio, path), null)))
            .Where(file => words.Length == 0 || words.Any(file.name.Contains)).ToList();
        using var letters = SKTypeface.FromFile(Directory.GetFiles(Path.Combine(content, "Fonts"), "*.ttf")[0]);
        using var font = new SKFont(letters, 14);
        using var pixels = new SKBitmap(Width, (files.Count + 2) / 3 * (WaveHeight + PitchHeight + 40) + 10);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(new(0xff0a0e16));
        foreach (var (index, (path, name)) in files.Index())
        {
            var (x, y) = (10 + index % 3 * (Column + 10), 10 + index / 3 * (WaveHeight + PitchHeight + 40));
            var wave = Wave.Load(path);
            var figures = Figures(wave);
            using var text = new SKPaint { Color = new(0xffece8df), IsAntialias = true };
            canvas.DrawText($"{name}  {figures}", x, y + 14, SKTextAlign.Left, font, text);
            Console.WriteLine($"{name,-28} {figures}");
            DrawWave(canvas, wave, x, y + 20);
            DrawPitches(pixels, wave, x, y + 20 + WaveHeight);
        }

        Picture.SavePng(pixels, image);
        return result;
    }

    /// <summary>Length, highest sample, loudness of the loudest fifth of a second as ears hear it, offset, and the step from end to beginning.</summary>
    private static string Figures(Wave wave)
    {
        var all = wave.channels.SelectMany(c => c).ToArray();
        var heard = new Filter("high", 200, 0.5f, wave.rate).Run([.. wave.channels[0]], wave.rate, false);
        var span = Math.Min(heard.Length, wave.rate / 5);
        var loudest = heard.Chunk(span).Max(part => part.Sum(s => s * s) / span);
        var step = MathF.Abs(wave.channels[0][^1] - wave.channels[0][0]);
        var (peak, loud) = (Decibel(all.Max(MathF.Abs)), Decibel(MathF.Sqrt(loudest)));
        var seconds = (float)wave.channels[0].Length / wave.rate;
        return FormattableString.Invariant($"{seconds:0.00} s  peak {peak:0.0}  loud {loud:0.0}  offset {all.Average():0.0000}  step {step:0.000}");
    }

    private static float Decibel(float value) => 20 * MathF.Log10(value + 0.000001f);

    private static void DrawWave(SKCanvas canvas, Wave wave, int x, int y)
    {
        using var paint = new SKPaint { Color = new(0xff4aa8ff) };
        var samples = wave.channels[0];
        for (var i = 0; i < Column; i++)
        {
            var part = samples.AsSpan((int)((long)i * samples.Length / Column), Math.Max(1, samples.Length / Column));
            var (low, high) = (1f, -1f);
            foreach (var s in part)
                (low, high) = (Math.Min(low, s), Math.Max(high, s));
            canvas.DrawRect(x + i, y + (1 - high) * WaveHeight / 2, 1, Math.Max(1, (high - low) * WaveHeight / 2), paint);
        }
    }

    /// <summary>Left to right is time, bottom to top 30 Hz to 15 kHz, brightness is strength.</summary>
    private static unsafe void DrawPitches(SKBitmap pixels, Wave wave, int x, int y)
    {
        var samples = wave.channels[0];
        var to = (SKColor*)pixels.GetPixels();

        Parallel.For(0, Column, i =>
        {
            var buffer = new Complex[Window];
            var start = (int)((long)i * samples.Length / Column) - Window / 2;
            for (var k = 0; k < Window; k++)
            {
                var inside = start + k >= 0 && start + k < samples.Length;
                buffer[k] = inside ? samples[start + k] * (0.5 - 0.5 * Math.Cos(Math.Tau * k / Window)) : 0;
            }

            Transform(buffer);
            for (var row = 0; row < PitchHeight; row++)
            {
                var pitch = 30 * MathF.Pow(500, 1 - (float)row / PitchHeight);
                var bin = Math.Min(Window / 2 - 1, (int)(pitch * Window / wave.rate));
                var strength = Math.Clamp((Decibel((float)buffer[bin].Magnitude / Window * 4) + 75) / 75, 0, 1);
                to[(y + row) * pixels.Width + x + i] = new((byte)(255 * strength), (byte)(200 * strength * strength), (byte)(90 * MathF.Sqrt(strength)));
            }
        });
    }

    /// <summary>The usual fast transform, in place.</summary>
    private static void Transform(Complex[] x)
    {
        for (int i = 1, j = 0; i < x.Length; i++)
        {
            var bit = x.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (x[i], x[j]) = (x[j], x[i]);
        }

        for (var size = 2; size <= x.Length; size *= 2)
            for (var k = 0; k < size / 2; k++)
            {
                var turn = Complex.FromPolarCoordinates(1, -Math.Tau * k / size);
                for (var i = k; i < x.Length; i += size)
                {
                    var odd = x[i + size / 2] * turn;
                    (x[i], x[i + size / 2]) = (x[i] + odd, x[i] - odd);
                }
            }
    }
}
