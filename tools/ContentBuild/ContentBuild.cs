/// <summary>Brings everything in the output folder up to date with the content folder.</summary>
internal static class ContentBuild
{
    public static int Run(string content, string output)
    {
        Directory.CreateDirectory(output);
        using var turn = WaitForTurn(output);
        List<Exception> faults = [.. PictureBuild.Run(Path.Combine(content, "art"), output), .. SoundBuild.Run(Path.Combine(content, "sounds"), output)];
        foreach (var fault in faults)
            Console.Error.WriteLine(fault.Message);
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>Two builds at once would write the same files: the later one waits, and then finds little to do.</summary>
    private static FileStream WaitForTurn(string output)
    {
        for (; ; Thread.Sleep(50))
        {
            try
            {
                return new FileStream(Path.Combine(output, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
            }
            catch (IOException) when (File.Exists(Path.Combine(output, "lock")))
            {
            }
        }
    }
}
