/*
 * Brings the WAV files in line with the sound texts and returns the faults found on the way. Run
 * first compares a hash for each text with the key stored at its last success, then plays the
 * changed ones in parallel, and at last deletes each WAV that no text stands for. A missing sounds
 * folder counts as one without texts, so all WAVs go.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

/// <summary>Plays sounds whose text has changed into WAV files: sounds/Game/Cannon.txt becomes Audio/Game/Cannon.wav.</summary>
internal static class SoundBuild
{
    public static List<SoundFault> Run(string sounds, string output)
    {
        var faults = new ConcurrentBag<SoundFault>();
        var code = SourceCode.HashOf("sounds");
        var audio = Path.Combine(output, "Audio");
        var wanted = new HashSet<string>();
        var changed = new List<(string path, string text, string wav, string keyFile, string key)>();
        foreach (var path in Directory.Exists(sounds) ? Directory.GetFiles(sounds, "*.txt", SearchOption.AllDirectories) : [])
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(sounds, path), null);
            var (wav, keyFile) = (Path.Combine(audio, name + ".wav"), Path.Combine(output, "cache", "sounds", name + ".key"));
            var text = File.ReadAllText(path);
            // The hash of the code is part of the key, so a change in either code or text plays
            // the sound again.
            var key = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(code + text)));
            wanted.Add(wav);
            if (!File.Exists(wav) || !File.Exists(keyFile) || File.ReadAllText(keyFile) != key)
                changed.Add((path, text, wav, keyFile, key));
        }

        // Long texts start first and workers fetch one at a time, so that no big piece is left
        // waiting behind others at the end.
        Parallel.ForEach(Partitioner.Create(changed.OrderByDescending(sound => sound.text.Length), EnumerablePartitionerOptions.NoBuffering), sound =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(sound.wav)!);
            Directory.CreateDirectory(Path.GetDirectoryName(sound.keyFile)!);
            // The key goes before the work and returns only after the WAV is saved, so a sound
            // that failed or was interrupted is tried, and its fault told, again next time.
            File.Delete(sound.keyFile);
            try
            {
                SoundText.Play(sound.path, sound.text).Save(sound.wav);
                File.WriteAllText(sound.keyFile, sound.key);
            }
            catch (Exception e) when (e is not (IOException or UnauthorizedAccessException))
            {
                // Silence instead of the old sound, which would hide the mistake.
                new Wave([new float[4410]], 44100).Save(sound.wav);
                faults.Add(e as SoundFault ?? new SoundFault(sound.path, 1, e.Message));
            }
        });
        foreach (var old in Directory.Exists(audio) ? Directory.GetFiles(audio, "*.wav", SearchOption.AllDirectories).Where(wav => !wanted.Contains(wav)) : [])
            File.Delete(old);
        return [.. faults.OrderBy(fault => fault.Message, StringComparer.Ordinal)];
    }
}
