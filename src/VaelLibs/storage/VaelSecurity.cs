/*
 * Turns text into bytes, Base64 or hex and back, encrypts with AES in CBC mode and computes MD5
 * hashes. The string methods are thin layers over the byte methods: text passes through
 * EncodingOf, which falls back to UTF-8, then through the cipher or hash, and comes out as hex.
 * Decrypting walks the same path backwards, so both directions must agree on key, vector and
 * encoding. Nothing is kept between calls.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Hash = System.Security.Cryptography.MD5;

/// <summary>Codecs, MD5 and AES for the client's own data.</summary>
public static partial class VaelSecurity
{
    // One key always turns the same text into the same file, so that copies can be compared.
    private static readonly byte[] _zeroVector = new byte[16];

    [GeneratedRegex(@"^[a-zA-Z0-9\+/]*={0,3}$")]
    private static partial Regex Base64 { get; }

    [GeneratedRegex("^[a-fA-F0-9]*$")]
    private static partial Regex Hex { get; }

    /// <param name="encode">A name such as "utf-8", which is also meant by null.</param>
    public static byte[] StringToBytes(string s, string? encode = null) => EncodingOf(encode).GetBytes(s);
    /// <summary>
    /// Bytes that are not valid UTF-8 become replacement characters under the default encoding, so
    /// only real text survives the way there and back. Carry other data as hex or Base64.
    /// </summary>
    public static string BytesToString(byte[] bytes, string? encode = null) => EncodingOf(encode).GetString(bytes);

    public static string BytesToBase64String(byte[] bytes) => Convert.ToBase64String(bytes);
    public static byte[] Base64StringToBytes(string s) => Convert.FromBase64String(s);
    public static string StringToBase64String(string str, string? encode = null) => BytesToBase64String(StringToBytes(str, encode));
    public static string Base64StringToString(string str, string? encode = null) => BytesToString(Base64StringToBytes(str), encode);

    public static byte[] HexStringToBytes(string s) => Convert.FromHexString(s);
    /// <summary>
    /// Null gives an empty string, like an empty array.
    /// </summary>
    public static string BytesToHexString(byte[]? bytes, bool upperOrLower = true) =>
        upperOrLower ? Convert.ToHexString(bytes ?? []) : Convert.ToHexStringLower(bytes ?? []);
    public static string StringToHexString(string str, string? encode = null) => BytesToHexString(StringToBytes(str, encode));
    public static string HexStringToString(string str, string? encode = null) => BytesToString(HexStringToBytes(str), encode);

    /// <summary>
    /// Judges the form alone, after trimming; an empty text passes. The decoder is not tried.
    /// </summary>
    public static bool IsBase64String(string s) => s.Trim() is var text && text.Length % 4 == 0 && Base64.IsMatch(text);
    public static bool IsHexString(string s) => s.Trim() is var text && text.Length % 2 == 0 && Hex.IsMatch(text);

    /// <param name="key">16, 24 or 32 bytes.</param>
    public static byte[] Encrypt(byte[] key, byte[] plainText)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        // The default PKCS7 padding always adds 1 to 16 bytes: 5 bytes of text give 16, and 16
        // give 32.
        return aes.EncryptCbc(plainText, _zeroVector);
    }

    public static byte[] Decrypt(byte[] key, byte[] cipherText)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        // Throws CryptographicException when the length is not a multiple of 16 or the padding
        // doesn't fit, which a wrong key usually causes.
        return aes.DecryptCbc(cipherText, _zeroVector);
    }

    /// <summary>The cipher text in hex.</summary>
    public static string Encrypt(byte[] key, string plainText) => BytesToHexString(Encrypt(key, StringToBytes(plainText)));
    public static string Decrypt(byte[] key, string cipherText) => BytesToString(Decrypt(key, HexStringToBytes(cipherText)));

    /// <summary>
    /// Gives 32 hex digits, upper case by default, whereas MD5File defaults to lower case. Ask for
    /// the same case before comparing the two as strings.
    /// </summary>
    public static string MD5(string strText, bool upperOrLower = true) => BytesToHexString(MD5(StringToBytes(strText)), upperOrLower);

    /// <summary>The bare 16 bytes; the case plays no part.</summary>
    public static byte[] MD5(byte[] data, bool upperOrLower = true) => Hash.HashData(data);

    public static string MD5Password(string source) => MD5(source);

    public static string MD5File(string filename, bool upperOrLower = false)
    {
        try
        {
            using var file = File.OpenRead(filename);
            // Hashes from the stream, so a large file is never held in memory whole.
            return BytesToHexString(Hash.HashData(file), upperOrLower);
        }
        catch (Exception e)
        {
            // Callers need to catch only IOException, whatever went wrong; the cause stays as the
            // inner exception.
            throw new IOException("md5file() fail, error:" + e.Message, e);
        }
    }

    private static Encoding EncodingOf(string? name) => name == null ? Encoding.UTF8 : Encoding.GetEncoding(name);
}
