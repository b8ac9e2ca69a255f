/*
 * Performs RSA as plain modular exponentiation: text or Base64 becomes a big-endian unsigned
 * number, Power raises it to the public or private exponent, and the result fills an array as long
 * as the modulus. Encrypt needs the public key and Decrypt the private one; either throws if its
 * key is missing.
 */
using System.Security.Cryptography;
using System.Text;

/// <summary>RSA without padding, for peers that expect the bare number.</summary>
public class VaelSecurityRSADotNetCore(string? privateKey, string? publicKey)
{
    private readonly RSA? _privateKeyRsa = RsaKey.Private(privateKey);
    private readonly RSA? _publicKeyRsa = RsaKey.Public(publicKey);

    public string Encrypt(string text)
    {
        var key = (_publicKeyRsa ?? throw new InvalidOperationException("_publicKeyRsaProvider is null")).ExportParameters(false);
        return Convert.ToBase64String(Power(Encoding.UTF8.GetBytes(text), key.Exponent!, key.Modulus!));
    }

    /// <summary>The text comes back behind as many zero characters as it was shorter than the key.</summary>
    public string Decrypt(string cipherText)
    {
        var key = (_privateKeyRsa ?? throw new InvalidOperationException("_privateKeyRsaProvider is null")).ExportParameters(true);
        return Encoding.UTF8.GetString(Power(Convert.FromBase64String(cipherText), key.D!, key.Modulus!));
    }

    private static byte[] Power(byte[] data, byte[] exponent, byte[] modulus)
    {
        var (number, limit) = (Number(data), Number(modulus));
        // Results are remainders of the modulus, so a larger number could not be recovered: with
        // modulus 33, 40 would come back as 7.
        if (number >= limit)
            throw new CryptographicException("The text is longer than the key.");

        var power = BigInteger.ModPow(number, Number(exponent), limit);
        var result = new byte[modulus.Length];
        // Aligned to the right, since leading zeros don't count in the number: 254 bytes under a
        // 256-byte modulus start at index 2.
        power.TryWriteBytes(result.AsSpan(modulus.Length - power.GetByteCount(isUnsigned: true)), out _, isUnsigned: true, isBigEndian: true);
        return result;
    }

    private static BigInteger Number(byte[] bytes) => new(bytes, isUnsigned: true, isBigEndian: true);
}
