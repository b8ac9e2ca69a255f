using System.Runtime.InteropServices;

/// <summary>How the machine's own libraries keep memory.</summary>
public static class SystemMemory
{
    private const int LargeBlockSize = -3;

    /// <summary>
    /// Below it are the buffers that a driver without a graphics card takes anew in each frame:
    /// with fresh memory a frame costs six times as much.
    /// </summary>
    private const int Large = 4 << 20;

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
            _ = mallopt(LargeBlockSize, Large);
        }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException)
        {
            // A Linux with another C library: it has its own ways.
        }
    }

    [DllImport("libc")] private static extern int mallopt(int what, int value);
}
