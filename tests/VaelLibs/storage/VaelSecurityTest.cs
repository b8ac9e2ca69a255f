/*
 * Holds the hashes, AES and RSA code against known digests and the openssl tool, so that an error
 * made alike in both directions cannot hide. Keys and data pass through files in a temporary
 * folder, and RSA keys enter the classes as the Base64 body of a PEM file. PrivateKey has to run
 * before PublicKey, which derives its key from private.pem. RemoveFolder deletes the folder
 * afterwards.
 */
using System.Security.Cryptography;
using System.Text;

public class VaelSecurityTest
{
    /// <summary>
    /// The last character takes 3 bytes in UTF-8, so the text has 9 characters but 11 bytes, and
    /// mixing up the two counts would show.
    /// </summary>
    private const string Text = "Halberd 戟";

    private readonly Folder _folder = new();

    [TearDown]
    public void RemoveFolder() => _folder.Dispose();

    [TestCase("", "D41D8CD98F00B204E9800998ECF8427E")]
    [TestCase("message digest", "F96B697D7CB7938D525A2F31AAF161D0")]
    public void Md5IsThePublishedOne(string text, string digest)
    {
        var file = _folder.Write("a", Encoding.UTF8.GetBytes(text));
        Assert.That(VaelSecurity.MD5(text), Is.EqualTo(digest));
        Assert.That(VaelSecurity.MD5Password(text), Is.EqualTo(digest));
        // The digest of a file comes in lower case, that of a text in upper case.
        Assert.That(VaelSecurity.MD5File(file), Is.EqualTo(digest.ToLowerInvariant()));
        // A missing file, an empty path and null must all end in the same kind of exception.
        foreach (var none in new[] { _folder["b"], "", null! })
            Assert.That(() => VaelSecurity.MD5File(none), Throws.InstanceOf<IOException>().With.Message.StartsWith("md5file() fail, error:"));
    }

    /// <summary>
    /// Padding always adds 1 to 16 bytes: 0 becomes 16, 16 becomes 32 and 100 becomes 112. The key
    /// lengths select AES-128, AES-192 and AES-256.
    /// </summary>
    [TestCase(16, 0, 16)]
    [TestCase(24, 16, 32)]
    [TestCase(32, 100, 112)]
    public void OpensslReadsOurCipher(int keyLength, int length, int cipherLength)
    {
        var key = RandomNumberGenerator.GetBytes(keyLength);
        var plain = RandomNumberGenerator.GetBytes(length);
        var cipher = VaelSecurity.Encrypt(key, plain);
        Assert.That(cipher, Has.Length.EqualTo(cipherLength));

        _folder.Write("cipher", cipher);
        _folder.Run("openssl", $"enc -d -aes-{keyLength * 8}-cbc -K {Convert.ToHexString(key)} -iv {new string('0', 32)} -in cipher -out plain");
        Assert.That(File.ReadAllBytes(_folder["plain"]), Is.EqualTo(plain));
        Assert.That(VaelSecurity.Decrypt(key, cipher), Is.EqualTo(plain));
        Assert.That(VaelSecurity.Decrypt(key, VaelSecurity.Encrypt(key, Text)), Is.EqualTo(Text));
    }

    [Test]
    public void OpensslAndWeTrustEachOther()
    {
        // Arguments are evaluated from left to right, so private.pem exists when PublicKey reads
        // it.
        var rsa = new VaelSecurityRSA(PrivateKey(2048), PublicKey());
        var file = _folder.Write("data", Encoding.UTF8.GetBytes(Text));

        _folder.Write("sign", Convert.FromBase64String(rsa.SignFile(file)));
        // The tool exits with an error when the signature does not fit, and Run asserts an exit
        // code of zero, so no further check is needed.
        _folder.Run("openssl", "dgst -md5 -verify public.pem -signature sign data");

        _folder.Run("openssl", "dgst -md5 -sign private.pem -out sign2 data");
        var sign = Convert.ToBase64String(File.ReadAllBytes(_folder["sign2"]));
        Assert.That(rsa.VerifyFileSign(file, sign), Is.True);
        _folder.Write("data", "changed"u8);
        Assert.That(rsa.VerifyFileSign(file, sign), Is.False);

        _folder.Write("cipher", Convert.FromBase64String(rsa.Encrypt(Text)));
        // Without options pkeyutl expects PKCS#1 v1.5 padding, so Encrypt must use it.
        Assert.That(_folder.Run("openssl", "pkeyutl -decrypt -inkey private.pem -in cipher"), Is.EqualTo(Text));
        Assert.That(rsa.Decrypt(rsa.Encrypt(Text)), Is.EqualTo(Text));
    }

    [Test]
    public void BareRsaIsAPowerOfTheText()
    {
        var rsa = new VaelSecurityRSADotNetCore(PrivateKey(1024), PublicKey());
        _folder.Write("cipher", Convert.FromBase64String(rsa.Encrypt(Text)));
        // A 1024-bit key works on blocks of 128 bytes. The text has 11, so 117 zeros stand before
        // it, and Decrypt returns them too.
        var padded = new string('\0', 128 - Encoding.UTF8.GetByteCount(Text)) + Text;

        Assert.That(_folder.Run("openssl", "pkeyutl -decrypt -inkey private.pem -in cipher -pkeyopt rsa_padding_mode:none"), Is.EqualTo(padded));
        Assert.That(rsa.Decrypt(rsa.Encrypt(Text)), Is.EqualTo(padded));
        // 129 bytes are one more than the block holds.
        Assert.That(() => rsa.Encrypt(new string('x', 129)), Throws.InstanceOf<CryptographicException>());
    }

    [Test]
    public void KeysThatAreNoneAreRefused()
    {
        // This replaces private.pem with an elliptic curve key, so the public key derived from it
        // is no RSA key. The constructor accepts it, and only Encrypt complains, just as Decrypt
        // does for the private key that is null.
        _folder.Run("openssl", "ecparam -name prime256v1 -genkey -out private.pem");
        var rsa = new VaelSecurityRSA(null, PublicKey());
        var wrongVersion = Convert.ToBase64String([0x30, 0x82, 1, 0, 2, 1, 1, .. new byte[200]]);

        Assert.That(() => rsa.Encrypt("a"), Throws.InvalidOperationException.With.Message.EqualTo("_publicKeyRsaProvider is null"));
        Assert.That(() => rsa.Decrypt("a"), Throws.InvalidOperationException.With.Message.EqualTo("_privateKeyRsaProvider is null"));
        // A malformed private key, in contrast, already fails in the constructor.
        Assert.That(() => new VaelSecurityRSA(wrongVersion, null), Throws.InstanceOf<CryptographicException>());
    }

    /// <summary>
    /// Spaces around the text do not count, and blank text passes both checks. Three characters are
    /// neither a multiple of four for Base64 nor an even number for hex.
    /// </summary>
    [TestCase("YQ==", true, false)]
    [TestCase("abc", false, false)]
    [TestCase(" abcd ", true, true)]
    [TestCase("  ", true, true)]
    public void KnowsTheLookOfItsCodecs(string text, bool base64, bool hex)
    {
        Assert.That(VaelSecurity.IsBase64String(text), Is.EqualTo(base64));
        Assert.That(VaelSecurity.IsHexString(text), Is.EqualTo(hex));
    }

    private string PrivateKey(int bits)
    {
        // The -traditional option asks for the PKCS#1 form of the key. The file stays in the
        // folder, where PublicKey and the openssl calls read it.
        _folder.Run("openssl", $"genrsa -traditional -out private.pem {bits}");
        return Body("private.pem");
    }

    private string PublicKey()
    {
        _folder.Run("openssl", "pkey -in private.pem -pubout -out public.pem");
        return Body("public.pem");
    }

    /// <summary>With its line ends, as people copy it.</summary>
    private string Body(string pem) => string.Join('\n', File.ReadAllLines(_folder[pem]).Where(line => !line.StartsWith('-')));
}
