using System.Text;

/// <summary>Text files of the player's own, plain or encrypted. Nothing in a file says how it was written: the reader must know.</summary>
public class VaelFile
{
    private static readonly EnumerationOptions _allFiles = new() { MatchType = MatchType.Simple, AttributesToSkip = 0, IgnoreInaccessible = false };

    public enum EncryptionMode
    {
        None = 0,
        /// <summary>AES-192 with a zero vector.</summary>
        Normal = 1,
        /// <summary>A pattern of four bytes, against curious eyes only.</summary>
        XOr = 2,
    }

    public static byte[] Encryption(byte[] data, EncryptionMode mode) => mode switch
    {
        EncryptionMode.Normal => VaelSecurity.Encrypt(key, data),
        EncryptionMode.XOr => Mixed(data),
        _ => data,
    };

    public static byte[] Decryption(byte[] data, EncryptionMode mode) => mode switch
    {
        EncryptionMode.Normal => VaelSecurity.Decrypt(key, data),
        EncryptionMode.XOr => Mixed(data),
        _ => data,
    };

    public static void SaveTextToFile(string fullPath, string dataStr, EncryptionMode mode) =>
        SafeFile.Write(fullPath, Encryption(Encoding.UTF8.GetBytes(dataStr), mode));

    /// <summary>Null for a file that is missing, or that cannot be read in this mode.</summary>
    public static string? LoadTextFromFile(string fullPath, EncryptionMode mode)
    {
        if (!File.Exists(fullPath))
            return null;
        try
        {
            return Encoding.UTF8.GetString(Decryption(File.ReadAllBytes(fullPath), mode));
        }
        catch (Exception e)
        {
            VaelLog.Error($"VaelFile: Load {fullPath} failed: {e.Message}");
            return null;
        }
    }

    /// <summary>The bare names of the files directly in a folder. "*" stands for any letters, "?" for exactly one.</summary>
    public static string[] GetFileNames(string dirPath, string searchPattern) =>
        [.. Directory.GetFiles(dirPath, searchPattern, _allFiles).Select(file => Path.GetFileName(file))];

    public static void AppendText(string fullPath, string text, bool endsWithNewLine = true) =>
        File.AppendAllText(fullPath, endsWithNewLine ? text + "\n" : text);

    public static void WriteAllText(string fullPath, string text) => SafeFile.Write(fullPath, text);
    public static void WriteAllLines(string fullPath, string[] text) => SafeFile.Write(fullPath, string.Concat(text.Select(line => line + "\n")));
    public static void WriteAllBytes(string fullPath, byte[] data) => SafeFile.Write(fullPath, data);

    private static byte[] key => VaelSecurity.HexStringToBytes(VaelKeys.Get("LocalFile.Key"));

    // A new array: the one that comes in may belong to an asset that others read too.
    private static byte[] Mixed(byte[] data)
    {
        var pattern = VaelSecurity.HexStringToBytes(VaelKeys.Get("LocalFile.Pattern"));
        var mixed = new byte[data.Length];
        for (var i = 0; i < data.Length; i++)
            mixed[i] = (byte)(data[i] ^ pattern[i % pattern.Length]);
        return mixed;
    }
}
