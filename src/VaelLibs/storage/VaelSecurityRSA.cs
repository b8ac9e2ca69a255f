using System.Security.Cryptography;
using System.Text;

/// <summary>Encrypts short texts and signs files with RSA. Each key may be missing; what needs it then fails.</summary>
public class VaelSecurityRSA(string? privateKey, string? publicKey)
{
    private readonly RSA? _privateKeyRsaProvider = RsaKey.Private(privateKey);
    private readonly RSA? _publicKeyRsaProvider = RsaKey.Public(publicKey);

    /// <summary>Whether there is a public key that signatures can be checked with.</summary>
    public bool canVerify => _publicKeyRsaProvider is not null;

    private RSA ownKey => _privateKeyRsaProvider ?? throw new InvalidOperationException("_privateKeyRsaProvider is null");
    private RSA peerKey => _publicKeyRsaProvider ?? throw new InvalidOperationException("_publicKeyRsaProvider is null");

    public string Encrypt(string text) =>
        Convert.ToBase64String(peerKey.Encrypt(Encoding.UTF8.GetBytes(text), RSAEncryptionPadding.Pkcs1));

    public string Decrypt(string cipherText) =>
        Encoding.UTF8.GetString(ownKey.Decrypt(Convert.FromBase64String(cipherText), RSAEncryptionPadding.Pkcs1));

    public string SignFile(string filePath)
    {
        using var file = File.OpenRead(filePath);
        return Convert.ToBase64String(ownKey.SignData(file, HashAlgorithmName.MD5, RSASignaturePadding.Pkcs1));
    }

    public bool VerifyFileSign(string filePath, string sign)
    {
        using var file = File.OpenRead(filePath);
        return peerKey.VerifyData(file, Convert.FromBase64String(sign), HashAlgorithmName.MD5, RSASignaturePadding.Pkcs1);
    }
}
