/// <summary>
/// Writes sound descriptions as text, builds them and measures the resulting wave files. Play does
/// this for a single sound that must build without complaint, and Pitch estimates its frequency.
/// The tests measure pitch, loudness, the joins of loops and the timing of notes, and look at what
/// faulty or deleted descriptions leave behind.
/// </summary>
public class SoundBuildTest : ContentFixture
{
    /// <summary>
    /// In the last case the pitch climbs evenly in octaves, not in hertz. From 261.6 to 523.3 the
    /// mean is then 261.6 / ln 2 = 377.4, where a straight climb would give 392.
    /// </summary>
    [TestCase("sine 1000 .5 fall 0", 1000)]
    [TestCase("saw a4 .5 fall 0", 440)]
    [TestCase("square eb3 .5 fall 0", 155.6f)]
    [TestCase("triangle c4>c5 1 fall 0", 377.4f)]
    public void SoundsHaveTheirPitch(string text, float expected)
    {
        var wave = Play(text);
        Assert.That(Pitch(wave), Is.EqualTo(expected).Within(expected * 0.02f));
    }

    [Test]
    public void SoundsAreAsLoudAsTheySayAndEndInSilence()
    {
        var wave = Play("""
            noise .3 low 4000>200   # a comment
            sine 80 .2 at .1 drive 4
            echo .05 .4
            volume .5
            """).channels[0];
        Assert.That(wave.Max(MathF.Abs), Is.EqualTo(0.445f).Within(0.01f));
        // The sine ends at .1 + .2 = .3 seconds, as does the noise; what lasts beyond .45 is the
        // echo dying away.
        Assert.That(wave.Length, Is.GreaterThan(0.45f * 44100));
        Assert.That(MathF.Abs(wave[^1]), Is.LessThan(0.001f));
        Assert.That(MathF.Abs(wave.Average()), Is.LessThan(0.002f));
    }

    [TestCase("loop .5\nsaw 111.3 detune 9 low 900\nnoise low 2000\ntremble 7.9")]
    [TestCase("loop 1\nsine 97.7\nroom 2 .5\necho .3 .5")]
    [TestCase("tempo 200\ninstrument a\nsine *1 *2 rise .1\nroom 1 .5\nsection s 1\na: . . c3 e3\nplay s")]
    public void LoopsHaveNoSeam(string text)
    {
        var wave = Play(text).channels[0];
        var steps = wave.Zip(wave.Skip(1), (a, b) => MathF.Abs(b - a)).ToArray();
        // When the loop starts over, the last sample is followed by the first. That jump may be no
        // bigger than the biggest step inside the wave, or it would be heard as a click.
        Assert.That(MathF.Abs(wave[0] - wave[^1]), Is.LessThanOrEqualTo(steps.Max()));

        // The sound is as loud around the seam as elsewhere.
        float Power(IEnumerable<float> part) => part.Select(s => s * s).Average();
        // Joins the last and first 2000 samples. A fade at either end would pass the test above
        // but lower the power here.
        Assert.That(Power([.. wave[..2000], .. wave[^2000..]]), Is.GreaterThan(Power(wave) / 8));
    }

    [Test]
    public void MusicPlaysNotesInTheirPlaces()
    {
        // Two bars of a second: a long note over one and a half, a beat, silence.
        var wave = Play("""
            tempo 240
            instrument tone
            sine *1 *1 fall 0
            section s 2
            tone: a3 - | - x+a5 . .
            play s
            """);
        bool Sounds(float from, float to) => wave.channels[0][(int)(from * wave.rate)..(int)(to * wave.rate)].Max(MathF.Abs) > 0.05f;
        Assert.That(wave.channels, Has.Length.EqualTo(2));
        Assert.That(wave.channels[0], Has.Length.EqualTo(2 * wave.rate));
        // Two entries halve the first bar and four quarter the second. So a3 holds until 1.25
        // seconds, x+a5 sounds from there to 1.5, and the rest is silent.
        Assert.That((Sounds(0, 0.1f), Sounds(1.1f, 1.2f), Sounds(1.3f, 1.45f), Sounds(1.55f, 1.95f)), Is.EqualTo((true, true, true, false)));
        // Only the first second is measured, where a3 sounds alone.
        Assert.That(Pitch(new([wave.channels[0][..wave.rate]], wave.rate)), Is.EqualTo(220).Within(5));
    }

    [TestCase("sine 440 .1\nlwo 200", "(2): ", "lwo")]
    [TestCase("sine 440 .1 low", "(1): ", "low takes")]
    [TestCase("fall 3", "(1): ", "fall")]
    [TestCase("sine 440 .1 noise .2", "(1): ", "own line")]
    [TestCase("volume .5", "(1): ", "nothing to hear")]
    [TestCase("tempo 100\ninstrument a\nsine *1 1\nsection s 1\nb: c3\nplay s", "(5): ", "b")]
    [TestCase("tempo 100\ninstrument a\nsine *1 1\nsection s 1\na: c3 h3\nplay s", "(5): ", "h3")]
    [TestCase("tempo 100\nplay s", "(2): ", "section s")]
    public void MistakesAreToldAndLeaveSilence(string text, params string[] told)
    {
        // A sound without faults stands beside the bad one, to show that a mistake does not stop
        // the others.
        Write("sounds/Game/Good.txt", "sine 440 .1");
        Write("sounds/Game/Bad.txt", text);
        var complaint = Build();
        Assert.That(told.Append("Bad.txt").Where(word => !complaint.Contains(word)), Is.Empty, complaint);
        // The file is still written, so whoever loads it finds a silent wave and not a missing
        // one.
        Assert.That(Wave.Load(Path.Combine(output, "Audio/Game/Bad.wav")).channels[0].Max(), Is.Zero);
        Assert.That(Wave.Load(Path.Combine(output, "Audio/Game/Good.wav")).channels[0].Max(), Is.Not.Zero);
    }

    [Test]
    public void DeletedSoundsGo()
    {
        Play("sine 440 .1");
        File.Delete(Path.Combine(content, "sounds/Game/Test.txt"));
        Build();
        Assert.That(File.Exists(Path.Combine(output, "Audio/Game/Test.wav")), Is.False);
    }

    Wave Play(string text)
    {
        Write("sounds/Game/Test.txt", text);
        Assert.That(Build(), Is.Empty);
        return Wave.Load(Path.Combine(output, "Audio/Game/Test.wav"));
    }

    /// <summary>Waves in a second, counted where they cross zero upwards.</summary>
    static float Pitch(Wave wave)
    {
        var s = wave.channels[0];
        // Crossings divided by the length in seconds: 500 in 22050 samples at a rate of 44100 make
        // 1000. A wave that starts at exactly zero does not count its start.
        return Enumerable.Range(1, s.Length - 1).Count(i => s[i - 1] < 0 && s[i] >= 0) * wave.rate / (float)s.Length;
    }
}
