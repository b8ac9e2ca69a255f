/*
 * Turns Base64 text without its PEM header and footer lines into RSA objects, which the caller
 * then owns and disposes. Both methods give null for a null or empty text, but they differ on bad
 * input: Private throws, while Public gives null.
 */
using System.Security.Cryptography;

/// <summary>Reads RSA keys from the inner text of a PEM block.</summary>
internal static class RsaKey
{
    private const int LeastBits = 1024;

    public static RSA? Private(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;

        var der = Convert.FromBase64String(text);
        // Steps over the outer sequence tag and its length, of one byte after 0x81 or two after
        // 0x82, so that the version number comes next.
        ReadOnlySpan<byte> version = der switch
        {
            [0x30, 0x81, _, .. var rest] => rest,
            [0x30, 0x82, _, _, .. var rest] => rest,
            _ => throw new CryptographicException("Unexpected value read binr.ReadUInt16()"),
        };
        if (version is not [2, 1, ..])
            throw new CryptographicException("Unexpected version");
        if (version is not [_, _, 0, ..])
            throw new CryptographicException("Unexpected value read binr.ReadByte()");

        var key = RSA.Create();
        key.ImportRSAPrivateKey(der, out _);
        return key;
    }

    /// <summary>Null for a text that is no public RSA key, or one too short to trust.</summary>
    public static RSA? Public(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;

        var key = RSA.Create();
        try
        {
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(text), out _);
            // A 512-bit key parses well but still gives null.
            return key.KeySize >= LeastBits ? key : null;
        }
        catch (Exception e) when (e is CryptographicException or FormatException)
        {
            return null;
        }
    }
}
