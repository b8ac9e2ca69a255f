using System.Security.Cryptography;

/// <summary>This program's own text. Drawings and sounds are made again when the code that makes them has changed.</summary>
internal static class SourceCode
{
    public static string HashOf(string folder)
    {
        var assembly = typeof(SourceCode).Assembly;
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var file = assembly.GetManifestResourceStream(name)!;
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            hash.AppendData(bytes);
        }

        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
