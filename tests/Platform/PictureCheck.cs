/// <summary>Compares drawn pictures with stored ones. Drivers round differently, so that a few pixels may differ a little.</summary>
public static class PictureCheck
{
    /// <summary>
    /// Largest difference in one channel, from 0 to 255, at which a pixel still counts as equal: 20
    /// passes, 21 does not.
    /// </summary>
    private const int Tolerance = 20;
    /// <summary>
    /// Share of pixels that may differ: of 128 by 128, which is 16,384, up to 49.
    /// </summary>
    private const float ShareAllowed = 0.003f;

    public static readonly string folder = FindFolder();

    public static void Compare(Bitmap drawn, string path)
    {
        var actual = Path.ChangeExtension(path, ".actual.png");
        // Removes the result of an earlier run, so that a picture lies there only if this
        // comparison failed.
        File.Delete(actual);
        if (!File.Exists(path))
        {
            PngFile.Write(drawn, actual);
            Assert.Fail($"There is no {Path.GetFileName(path)}. If {Path.GetFileName(actual)} beside it is right, rename it.");
        }

        var stored = PngFile.Read(File.ReadAllBytes(path));
        // Pictures of different size count as wholly different. This also keeps Difference to
        // arrays of equal length, which it needs because it indexes both by the length of the
        // first.
        var differing = (stored.width, stored.height) == (drawn.width, drawn.height) ? Difference(stored.pixels, drawn.pixels) : 1;
        if (differing <= ShareAllowed)
            return;
        PngFile.Write(drawn, actual);
        Assert.Fail($"{differing:P1} of {Path.GetFileName(path)} looks different; see {Path.GetFileName(actual)} beside it.");
    }

    /// <summary>A half or a third of the size: enough to see what is wrong, and little to store.</summary>
    public static Bitmap Smaller(Bitmap whole)
    {
        var by = whole.width > 540 ? 3 : 2;
        var small = new Bitmap(whole.width / by, whole.height / by, new byte[whole.width / by * (whole.height / by) * 4]);
        for (var i = 0; i < small.pixels.Length; i++)
        {
            // i counts bytes: i / 4 is the small pixel and i % 4 its channel. With by = 2 and a
            // small width of 10, i = 45 is channel 1 of pixel 11, whose square starts at x = 2, y
            // = 2.
            var (x, y) = (i / 4 % small.width * by, i / 4 / small.width * by);
            var sum = 0;
            for (var n = 0; n < by * by; n++)
                sum += whole.pixels[((y + n / by) * whole.width + x + n % by) * 4 + i % 4];
            small.pixels[i] = (byte)(sum / (by * by));
        }

        return small;
    }

    private static float Difference(byte[] a, byte[] b)
    {
        var differing = 0;
        for (var i = 0; i < a.Length; i += 4)
            for (var c = i; c < i + 4; c++)
                if (Math.Abs(a[c] - b[c]) > Tolerance)
                {
                    differing++;
                    // A pixel counts once, however many of its channels differ.
                    break;
                }

        return differing * 4f / a.Length;
    }

    private static string FindFolder()
    {
        var at = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the folder of the built tests to the nearest one named Platform, or to the
        // root if there is none.
        while (at.Parent is not null && at.Name != "Platform")
            at = at.Parent;
        return Path.Combine(at.FullName, "drawing", "pictures");
    }
}
