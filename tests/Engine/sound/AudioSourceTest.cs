using System.Text;

public class AudioSourceTest : EngineTest
{
    /// <summary>A sound of one steady value, so that the mix can be read off.</summary>
    private static AudioClip Steady(float value, float seconds, int rate = AudioMixer.Rate) => new(SteadyFile(value, seconds, rate));

    private static byte[] SteadyFile(float value, float seconds, int rate = AudioMixer.Rate)
    {
        var samples = (int)(seconds * rate);
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + samples * 2);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        foreach (var number in new[] { 16, 1 | 1 << 16, rate, rate * 2, 2 | 16 << 16 })
            writer.Write(number);
        writer.Write("data"u8);
        writer.Write(samples * 2);
        for (var i = 0; i < samples; i++)
            writer.Write((short)(value * 32767));
        return file.ToArray();
    }

    /// <summary>The loudness of the next piece, at its end.</summary>
    private static float Hear(float seconds = 0.05f)
    {
        var pairs = new float[(int)(seconds * AudioMixer.Rate) * 2];
        AudioMixer.Mix(pairs);
        return MathF.Round(pairs[^1], 2);
    }

    [Test]
    public void SoundsAddUpAndEnd()
    {
        var source = Add<AudioSource>();
        source.clip = Steady(0.2f, 0.5f, rate: 24000);
        source.Play();
        source.PlayOneShot(Steady(0.4f, 0.12f), volume: 0.5f);
        Assert.That((Hear(), Hear()), Is.EqualTo((0.4f, 0.4f)));
        Assert.That(Hear(), Is.EqualTo(0.2f));
        source.volume = 0.5f;
        Assert.That(Hear(), Is.EqualTo(0.1f));
        Run(seconds: 0.4f);
        Assert.That((source.isPlaying, Hear()), Is.EqualTo((false, 0f)));
    }

    [Test]
    public void OneSoundThatBeginsThriceAtOnceIsHeardOnce()
    {
        var source = Add<AudioSource>();
        var shot = Steady(0.2f, 1);
        source.PlayOneShot(shot, volume: 0.5f);
        source.PlayOneShot(shot);
        source.PlayOneShot(shot);
        Assert.That(Hear(), Is.EqualTo(0.2f));
        source.PlayOneShot(shot);
        Assert.That(Hear(), Is.EqualTo(0.4f), "a moment later it is another one");
    }

    /// <summary>Nobody could end it any more.</summary>
    [Test]
    public void WhatIsGoneStartsNoSound()
    {
        var source = Add<AudioSource>();
        source.clip = Steady(0.2f, 5);
        source.sceneObject.Add<LastWord>().source = source;
        source.sceneObject.Destroy();
        RunFrames();
        Assert.That(Hear(), Is.Zero);
    }

    private sealed class LastWord : EngineComponent
    {
        public AudioSource source = null!;

        public override void OnDisable() => source.Play();
    }

    [Test]
    public void MusicIsReadFromTheDiskWhileItPlays()
    {
        var path = Path.Combine(Directory.CreateTempSubdirectory("music").FullName, "long.wav");
        File.WriteAllBytes(path, [.. SteadyFile(0.2f, 30).SkipLast(AudioMixer.Rate * 2), .. SteadyFile(0.4f, 1).TakeLast(AudioMixer.Rate * 2)]);
        var before = GC.GetAllocatedBytesForCurrentThread();
        AudioClip clip;
        using (var file = File.OpenRead(path))
            clip = AudioClip.Read(file);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.LessThan(100_000));
        Assert.That(clip.length, Is.EqualTo(30));

        File.Delete(path); // as when the content is built anew
        var source = Add<AudioSource>();
        source.clip = clip;
        source.Play();
        Assert.That((Hear(), Hear(28.5f), Hear(1)), Is.EqualTo((0.2f, 0.2f, 0.4f)));
        Directory.Delete(Path.GetDirectoryName(path)!);
    }

    [Test]
    public void AfterHoursAwayWithoutADeviceOnlyASecondIsMadeUp()
    {
        var source = Add<AudioSource>();
        source.clip = Steady(0.2f, 2);
        source.Play();
        GameLoop.Step(10_000);
        Assert.That((source.isPlaying, Hear()), Is.EqualTo((true, 0.2f)));
    }

    [Test]
    public void MusicDiesAwayWhileTheNextPieceBegins()
    {
        var source = Add<AudioSource>();
        source.clip = Steady(0.4f, 5);
        source.Play();
        Hear();
        source.Stop(fadeSeconds: 1);
        source.clip = Steady(0.1f, 5);
        source.Play();
        Hear(0.5f);
        Assert.That(Hear(0.001f), Is.EqualTo(0.3f));
        Hear(0.5f);
        Assert.That((Hear(), source.isPlaying), Is.EqualTo((0.1f, true)));
    }

    /// <summary>A jump would click, as when the window is minimised.</summary>
    [Test]
    public void AllSoundsFallSilentByAndBy()
    {
        Add<AudioSource>().PlayOneShot(Steady(0.4f, 5));
        Hear();
        AudioMixer.volume = 0;
        var pairs = new float[400];
        AudioMixer.Mix(pairs);
        var after = Hear();
        AudioMixer.volume = 1;
        Hear();
        Assert.That((MathF.Round(pairs[0], 2), MathF.Round(pairs[200], 2), after, Hear()), Is.EqualTo((0.4f, 0.2f, 0f, 0.4f)));
    }

    /// <summary>Steady sounds, so that the mix tells how loud all of them are together.</summary>
    [TestCase(1, 0.11f, TestName = "A usual shot stays about as it is")]
    [TestCase(8, 0.32f, TestName = "Eight at once are not eight times as loud")]
    public void ManySoundsKeepTheirLoudness(int count, float together)
    {
        var source = Add<AudioSource>();
        source.isLevelled = true;
        for (var i = 0; i < count; i++)
            source.PlayOneShot(Steady(0.1f, 20));
        for (var i = 0; i < 200; i++)
            Hear();
        Assert.That(Hear(), Is.EqualTo(together).Within(0.011f));
    }

    [Test]
    public void AllElseStepsBackForAGreatSound()
    {
        var (music, blast) = (Add<AudioSource>(), Add<AudioSource>());
        music.PlayOneShot(Steady(0.5f, 5));
        Assert.That(Hear(), Is.EqualTo(0.5f));
        blast.isLeading = true;
        blast.PlayOneShot(Steady(0.1f, 5));
        Assert.That((Hear(0.03f), Hear(0.5f)), Is.EqualTo((0.3f, 0.3f)), "8 dB less, and the blast");
        Assert.That(Hear(0.6f), Is.EqualTo(0.6f));
    }

    private class BrokenFile : AudioReader
    {
        public BrokenFile() => (rate, frames) = (AudioMixer.Rate, 1000);
        public override int Read(long from, Span<float> pairs) => throw new InvalidDataException("half a file");
    }

    [Test]
    public void AFileThatIsBrokenFurtherOnSilencesOnlyItself()
    {
        AudioMixer.Play(new Voice(new BrokenFile(), loops: true, delay: 0) { name = "horn" });
        var source = Add<AudioSource>();
        source.clip = Steady(0.2f, 0.5f);
        source.Play();
        Assert.That((Hear(), Hear()), Is.EqualTo((0.2f, 0.2f)));
        RunFrames();
        ExpectError("horn breaks off: half a file");
    }

    [Test]
    public void APausedSoundGoesOnWhereItWas()
    {
        var source = Add<AudioSource>();
        source.clip = Steady(0.2f, 0.01f);
        source.loops = true;
        source.PlayDelayed(0.1f);
        Assert.That((Hear(), source.isPlaying), Is.EqualTo((0f, true)));
        Hear();
        Assert.That(Hear(), Is.EqualTo(0.2f));
        source.Pause();
        Hear();
        Assert.That((Hear(), source.isPlaying), Is.EqualTo((0f, false)));
        source.Play();
        Assert.That(Hear(), Is.EqualTo(0.2f));
        source.sceneObject.isActive = false;
        Assert.That(Hear(), Is.EqualTo(0f));
    }

    [Test]
    public void TheLeastImportantFallSilentWhenThereAreTooMany()
    {
        var music = Add<AudioSource>();
        music.clip = Steady(0.2f, 1);
        music.loops = true;
        music.priority = 0;
        music.Play();
        var shots = Add<AudioSource>();
        for (var i = 0; i < 100; i++)
            shots.PlayOneShot(Steady(0, 1));
        Assert.That((Hear(), music.isPlaying), Is.EqualTo((0.2f, true)));
    }

    [Test]
    public void BrokenSoundsAreRefused([Values("", "RIFF", "RIFF0000WAVEfmt \u0010\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0data", "OggS nonsense")] string file) =>
        Assert.That(() => new AudioClip(Encoding.Latin1.GetBytes(file)), Throws.Exception);

    private static byte[] horn => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "sound/horn.ogg"));

    [Test]
    public void AWholeFilePlays() => Assert.That(new AudioClip(horn).length, Is.EqualTo(0.5f).Within(0.01f));

    /// <summary>The decoder would search a damaged file for ever.</summary>
    [TestCase(100, -1, "page 1", TestName = "A wrong letter in the second page")]
    [TestCase(-1, 2000, "cut off", TestName = "Half a file")]
    [TestCase(-1, 20, "cut off", TestName = "Not even a head")]
    public void ADamagedFileIsRefused(int wrong, int length, string reason)
    {
        var file = horn;
        if (wrong >= 0)
            file[wrong] ^= 1;
        if (length >= 0)
            Array.Resize(ref file, length);
        Assert.That(() => new AudioClip(file), Throws.TypeOf<InvalidDataException>().With.Message.Contains(reason));
    }
}
