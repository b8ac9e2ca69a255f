/*
 * Covers how file names become sounds with volumes, how loading and unloading change the known
 * names, and how a player fades its source. WriteSounds writes silent WAV files and points
 * Resources.source at their folder, so it has to run before anything is loaded. The fade test
 * moves time on with Run and reads the volume between the steps.
 */
using System.Text;

public class VaelAudioTest : EngineTest
{
    [Test]
    public void NamesTellSoundAndVolume()
    {
        WriteSounds("blast~80", "blast~120", "click", "hit~abc", "a~b~50", "ping.wav~30");
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResource("Audio");
        sounds.LoadFromResource("Audio");

        // The number after the last ~ is a percentage: a~b~50 is the sound a~b at 0.5. Without a
        // number, as in click or hit~abc, the volume is 1. The 30 of ping.wav~30 is not applied.
        Assert.That(((string[])["click", "hit", "a~b", "ping"]).Select(s => sounds.GetClip(s).volume), Is.EqualTo((float[])[1, 1, 0.5f, 1]));
        // Two files share the name blast, and GetClip picks among them, so repeated calls must
        // show both volumes. 120 stays 1.2 and is not cut to 1.
        Assert.That(Enumerable.Range(0, 50).Select(_ => sounds.GetClip("blast").volume).Distinct(), Is.EquivalentTo((float[])[0.8f, 1.2f]));
        Assert.That((sounds.GetClip("none").isNone, sounds.GetClip("none").volume), Is.EqualTo((true, 0f)));
    }

    [Test]
    public void AVoiceGoesWithItsLanguage()
    {
        WriteSounds("Adjutant~80", "Adjutant~90", "click");
        VaelResourceManager.Create_Resources();
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResourceManager("Audio");
        sounds.Unload("Audio");
        Assert.That((sounds.GetClip("Adjutant").isNone, sounds.names), Is.EqualTo((true, Array.Empty<string>())));
        // WriteSounds only adds files, so the two earlier Adjutant variants are still in the
        // folder.
        WriteSounds("Adjutant~50");
        sounds.LoadFromResourceManager("Audio");
        Assert.That(sounds.names, Has.Member("Adjutant"));
    }

    [Test]
    public void ASoundFadesInAndOut()
    {
        WriteSounds("long");
        var source = new SceneObject("Music").Add<AudioSource>();
        source.clip = Resources.Load<AudioClip>("Audio/long");
        // Fades run between 0 and the volume the source has before Play, here 0.6.
        source.volume = 0.6f;
        var player = source.sceneObject.Add<VaelAudioPlayer>();
        player.startTime = 1;
        player.endTime = 0.5f;

        player.Play();
        Assert.That((source.volume, source.isPlaying), Is.EqualTo((0, true)));
        Run(0.5f);
        Assert.That(source.volume, Is.EqualTo(0.3f).Within(0.02f));
        Run(0.9f);
        // At 1.4 s the fade-in is over, and the fade-out starts only at 1.5 s, 0.5 s before the
        // clip's end.
        Assert.That(source.volume, Is.EqualTo(0.6f));
        Run(0.35f);
        // At 1.75 s half of the fade-out has passed, which puts the volume near 0.3.
        Assert.That(source.volume, Is.InRange(0.1f, 0.4f));
        Run(0.3f);
        Assert.That(source.isPlaying, Is.False);

        // The end of the first play does not cut the second one short.
        player.startTime = 0;
        player.Play();
        Assert.That(source.volume, Is.EqualTo(0.6f));
        Run(0.2f);
        player.Stop();
        Run(0.6f);
        player.Play();
        // Counted from the second play, this ends at 0.2 + 0.6 + 1.3 = 2.1 s, so an end left over
        // from that play would show here. The third play itself is only at 1.3 s.
        Run(1.3f);
        Assert.That(source.volume, Is.EqualTo(0.6f));
    }

    /// <summary>Two seconds of silence under each name.</summary>
    private static void WriteSounds(params string[] names)
    {
        // 8000 samples a second, 2 bytes each, for 2 seconds give 32000 bytes.
        const int rate = 8000, bytes = rate * 2 * 2;
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        // The RIFF size counts all but the first 8 bytes of the 44-byte header, plus the data.
        writer.Write(36 + bytes);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(rate);
        writer.Write(rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(bytes);
        writer.Write(new byte[bytes]);

        var folder = Directory.CreateDirectory(Path.Combine(DataFolder.persistent, "Audio")).FullName;
        foreach (var name in names)
            File.WriteAllBytes(Path.Combine(folder, name + ".wav"), file.ToArray());
        Resources.source = new FolderSource(DataFolder.persistent);
    }
}
