using System.Diagnostics;
using System.Reflection;

return args switch
{
    ["sheet", var image, .. var words] => ContactSheet.Draw(ContentRoot(), image, words),
    ["sounds", var image, .. var words] => SoundSheet.Draw(ContentRoot(), image, words),
    ["bundles", var output, var key] => PackBundles(output, key),
    [var content, var output] when Directory.Exists(content) => BuildContent(content, output),
    _ => Usage(),
};

static int BuildContent(string content, string output)
{
    try
    {
        return ContentBuild.Run(content, output);
    }
    catch (Exception e)
    {
        // Many work at once, and a full disk stops them all.
        var first = e is AggregateException all ? all.Flatten().InnerExceptions[0] : e;
        Console.Error.WriteLine($"ContentBuild : error CONTENT: {first.Message}");
        return 2;
    }
}

static int PackBundles(string output, string key)
{
    var content = ContentRoot();
    if (FindMistakes(Path.GetDirectoryName(content)!) is { } mistakes)
    {
        Console.Error.WriteLine(mistakes + "Nothing was packed.");
        return 1;
    }

    try
    {
        var time = long.Parse($"{DateTime.UtcNow:yyyyMMddHHmmss}");
        Console.WriteLine($"URData.PublicKey = {BundleBuild.Run(content, output, key, time)}");
        return 0;
    }
    catch (Exception e)
    {
        // A folder of the list that is gone, a file that is no key.
        Console.Error.WriteLine($"No update was made: {e.Message}");
        return 1;
    }
}

// With one mistake in a table, no game that takes the bundles would start. The check is another program, for it needs the game, whose build needs this one.
static string? FindMistakes(string clone)
{
    var configuration = Assembly.GetExecutingAssembly().GetCustomAttribute<AssemblyConfigurationAttribute>()!.Configuration;
    using var check = Process.Start(new ProcessStartInfo("dotnet", ["run", "-c", configuration, "--project", "tools/Content", "--", "check"])
    {
        WorkingDirectory = clone,
        RedirectStandardOutput = true,
    })!;
    var told = check.StandardOutput.ReadToEnd();
    check.WaitForExit();
    return check.ExitCode == 0 ? null : told;
}

static int Usage()
{
    Console.Error.WriteLine("""
        ContentBuild <content> <output>         draws and packs the pictures and plays the sounds that have changed
        ContentBuild sheet <image.png> [word..] shows all pictures, or those with one of the words in their names;
                                                x2 and x4 enlarge, marks shows places and solid pieces, armed puts weapons on hulls
        ContentBuild sounds <image.png> [word..] shows all sounds, with their length, loudness and pitches
        ContentBuild bundles <output> <key.pem> checks all content, packs and signs what content/bundles.txt lists, and tells the key for the game's settings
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
