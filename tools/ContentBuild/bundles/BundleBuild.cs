using System.IO.Compression;
using System.Security.Cryptography;

/// <summary>Packs folders of the content into bundles and signs them, for the resource server and for the game's own first start.</summary>
public static class BundleBuild
{
    /// <summary>The game's keys come with the game and are not for any web server.</summary>
    private const string Secrets = "Keys.ini";

    // These kinds travel packed. The game knows it too: VaelURConfig.TravelsPacked.
    private static readonly string[] _packedKinds = ["abb", "abd", "abe", "abm"];

    /// <summary>No game takes a larger one. The game knows it too: URIndex.LargestFile.</summary>
    private const int LargestBundle = 64 * 1024 * 1024;

    /// <param name="output">
    /// Gets the index and the bundles. What has not changed since the index that is there keeps its time, so that nobody loads it again.
    /// Older bundles stay: players may be loading them at this moment.
    /// </param>
    /// <param name="keyFile">The private key; made if there is none.</param>
    /// <param name="time">A later one is newer.</param>
    /// <returns>The other half of the key, which the game needs.</returns>
    public static string Run(string content, string output, string keyFile, long time)
    {
        using var key = ReadKey(keyFile);
        var list = Path.Combine(output, "index.list");
        var known = File.Exists(list) ? File.ReadLines(list).Skip(1).Select(line => line.Split('|')).ToDictionary(fields => fields[0]) : [];
        var index = new List<string>();
        var newest = 0L;
        foreach (var (folder, kind) in FoldersIn(content))
        {
            var name = $"{(folder.StartsWith("_URBase/") ? folder[8..] : folder).ToLowerInvariant()}.{kind}";

            // With the time that it had, an unchanged bundle comes out the same again.
            var old = known.GetValueOrDefault(name);
            var version = old?[1] ?? "";
            var bundle = Pack(content, folder, kind, $"{name}|{version}");
            if (old?[4] != HashOf(bundle))
            {
                version = $"{time}";
                bundle = Pack(content, folder, kind, $"{name}|{version}");
            }

            if (bundle.Length > LargestBundle)
                throw new InvalidDataException($"{folder} makes a bundle of {bundle.Length >> 20} MB, and games take {LargestBundle >> 20}: spread it over several folders");

            var sign = Convert.ToBase64String(key.SignData(bundle, HashAlgorithmName.MD5, RSASignaturePadding.Pkcs1));
            newest = Math.Max(newest, long.Parse(version));

            var isPacked = _packedKinds.Contains(kind);
            var path = Path.Combine(output, $"{name}{(isPacked ? ".za" : "")}.{version}");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, isPacked ? Gzip(bundle) : bundle);
            index.Add($"{name}|{version}|1|0|{HashOf(bundle)}|{sign}|{new FileInfo(path).Length}|");
        }

        // After the bundles, for players may ask at any moment.
        var beside = Path.Combine(output, "index.new");
        File.WriteAllLines(beside, [$"!!{newest}", .. index]);
        File.Move(beside, list, overwrite: true);
        return Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());
    }

    /// <summary>The list "bundles.txt": a folder and its kind in each line. "/**" means each folder in it and below.</summary>
    private static IEnumerable<(string folder, string kind)> FoldersIn(string content)
    {
        foreach (var line in File.ReadLines(Path.Combine(content, "bundles.txt")))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [] or [['#', ..], ..])
                continue;
            if (words is not [var folder, var kind])
                throw new InvalidDataException($"bundles.txt: \"{line}\" is no folder and kind");

            string[] folders = folder.EndsWith("/**")
                ? [folder[..^3], .. Directory.GetDirectories(Path.Combine(content, folder[..^3]), "*", SearchOption.AllDirectories)
                    .Select(f => Path.GetRelativePath(content, f))]
                : [folder];
            foreach (var one in folders.Order(StringComparer.Ordinal))
                if (Directory.EnumerateFiles(Path.Combine(content, one)).Any())
                    yield return (one.Replace('\\', '/'), kind);
        }
    }

    private static string HashOf(byte[] bundle) => Convert.ToHexStringLower(MD5.HashData(bundle));

    /// <param name="label">Name and time, as in the index. Being signed with the rest, it tells whether a bundle is the one that was asked for.</param>
    private static byte[] Pack(string content, string folder, string kind, string label)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create) { Comment = label })
            foreach (var file in Directory.GetFiles(Path.Combine(content, folder)).Where(f => Path.GetFileName(f) != Secrets).Order(StringComparer.Ordinal))
            {
                // Scenes are known by their folder. The same content always gives the same bytes, so the date is fixed.
                var entry = zip.CreateEntry(kind is "sb" or "sm" ? $"{folder}/{Path.GetFileName(file)}" : Path.GetFileName(file));
                entry.LastWriteTime = new DateTime(2000, 1, 1);
                using var stream = entry.Open();
                stream.Write(File.ReadAllBytes(file));
            }

        return bytes.ToArray();
    }

    private static byte[] Gzip(byte[] data)
    {
        var bytes = new MemoryStream();
        using (var gzip = new GZipStream(bytes, CompressionLevel.Optimal))
            gzip.Write(data);
        return bytes.ToArray();
    }

    private static RSA ReadKey(string file)
    {
        // The length that the signatures in every index have.
        var key = RSA.Create(1024);
        if (File.Exists(file))
        {
            key.ImportFromPem(File.ReadAllText(file));
            return key;
        }

        // Whoever has mistyped the name of his key must hear of it: no game that he has given away would take this one.
        Console.Error.WriteLine($"There was no key, so a new one was made: {Path.GetFullPath(file)}");
        File.WriteAllText(file, key.ExportPkcs8PrivateKeyPem());
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        return key;
    }
}
