return args switch
{
    ["sheet", var image, .. var words] => ContactSheet.Draw(ContentRoot(), image, words),
    ["sounds", var image, .. var words] => SoundSheet.Draw(ContentRoot(), image, words),
    ["bundles", var output, var key] => PackBundles(output, key),
    [var content, var output] when Directory.Exists(content) => ContentBuild.Run(content, output),
    _ => Usage(),
};

static int PackBundles(string output, string key)
{
    var time = long.Parse($"{DateTime.UtcNow:yyyyMMddHHmmss}");
    Console.WriteLine($"URData.PublicKey = {BundleBuild.Run(ContentRoot(), output, key, time)}");
    return 0;
}

static int Usage()
{
    Console.Error.WriteLine("""
        ContentBuild <content> <output>         draws and packs the pictures and plays the sounds that have changed
        ContentBuild sheet <image.png> [word..] shows all pictures, or those with one of the words in their names;
                                                x2 and x4 enlarge, marks shows places and solid pieces, armed puts weapons on hulls
        ContentBuild sounds <image.png> [word..] shows all sounds, with their length, loudness and pitches
        ContentBuild bundles <output> <key.pem> packs and signs what content/bundles.txt lists, and tells the key for the game's settings
        """);
    return 2;
}

static string ContentRoot()
{
    for (var folder = Directory.GetCurrentDirectory(); folder != null; folder = Path.GetDirectoryName(folder))
    {
        if (Directory.Exists(Path.Combine(folder, "content", "art")))
            return Path.Combine(folder, "content");
    }

    throw new DirectoryNotFoundException("no content folder here or above");
}
