using System.Runtime.InteropServices;

/// <summary>How the machine's own libraries keep memory.</summary>
public static class SystemMemory
{
    private const int LargeBlockSize = -3;

    /// <summary>
    /// On Linux a freed picture leaves its 16 MB with the program, and the next one may not fit there. Whatever is large goes back to the
    /// system at once instead, which saves some 30 MB.
    /// </summary>
    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = mallopt(LargeBlockSize, 256 * 1024);
        }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException)
        {
            // A Linux with another C library: it has its own ways.
        }
    }

    [DllImport("libc")] private static extern int mallopt(int what, int value);
}
