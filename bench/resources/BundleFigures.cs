using System.IO.Compression;

/// <summary>What the game pays for its files being in bundles.</summary>
internal static class BundleFigures
{
    /// <summary>Opening a bundle with 2,000 files and taking one of them out.</summary>
    [Figure(20, FigureAttribute.Milliseconds)]
    public static double BundleOpen()
    {
        var path = Path.GetTempFileName();
        using (var zip = new ZipArchive(File.Create(path), ZipArchiveMode.Create))
            for (var i = 0; i < 2000; i++)
            {
                using var writer = new StreamWriter(zip.CreateEntry($"Ships/Ship{i}.xml").Open());
                writer.Write($"<Ship name=\"{i}\" hull=\"{i * 7}\" />");
            }

        var time = Measure.Milliseconds(() =>
        {
            var bundle = ResourceBundle.FromFile(path)!;
            bundle.Load<TextAsset>("ships/ship1000");
            bundle.Close();
        });
        File.Delete(path);
        return time;
    }

    /// <summary>A text by type and name.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double TextLookup()
    {
        VaelLocalization.InitEnv();
        VaelLocalization.LoadFromResources();
        return Measure.Bytes(() => VaelLocalization.GetUI("Button", "OK"));
    }
}
