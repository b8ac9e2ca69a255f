using System.Text;

/// <summary>Writes files so that a crash or a full disk leaves either the old or the new content, never half of it. Only their owner may read them.</summary>
public static class SafeFile
{
    /// <summary>Makes the folder too. Throws like <see cref="File.WriteAllBytes(string, byte[])"/>; the old file is untouched then.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // A name of its own for each writer: two at once would mix their bytes.
        var beside = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.new";
        try
        {
            using (var file = new FileStream(beside, FileMode.Create, FileAccess.Write))
            {
                KeepPrivate(beside);
                file.Write(bytes);
                // On the disk before the old file goes, or a power cut could leave an empty one.
                file.Flush(flushToDisk: true);
            }

            TakePlace(beside, path);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>Puts a file that was written beside another in its place.</summary>
    public static void Replace(string path, string beside)
    {
        // On the disk before the old file goes, or a power cut could leave an empty one.
        using (var file = File.OpenHandle(beside, FileMode.Open, FileAccess.ReadWrite))
            RandomAccess.FlushToDisk(file);
        TakePlace(beside, path);
    }

    /// <summary>On Windows no file can go while another program has it open, such as a virus scanner. That takes a moment only.</summary>
    private static void TakePlace(string beside, string path)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                File.Move(beside, path, overwrite: true);
                return;
            }
            catch (Exception e) when (tries < 10 && e is IOException or UnauthorizedAccessException)
            {
#pragma warning disable VF003 // whoever saves counts on it afterwards
                Thread.Sleep(50);
#pragma warning restore VF003
            }
        }
    }

    /// <summary>Whether this is why something could not be written.</summary>
    public static bool IsDiskFull(Exception fault)
    {
        const int onUnix = 28, onWindows = unchecked((int)0x80070070);
        return fault is IOException { HResult: onUnix or onWindows };
    }

    /// <summary>Nobody else on this machine may read the file any more.</summary>
    public static void KeepPrivate(string path)
    {
        try
        {
            // On Windows the player's folder sees to it.
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Some disks know no owners.
        }
    }

    /// <summary>Writes UTF-8 without a mark in front.</summary>
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));
}
