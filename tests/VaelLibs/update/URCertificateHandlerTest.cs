using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

public class URCertificateHandlerTest
{
    [Test]
    public void OnlyWhatTheSystemTrustsIsValid()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var own = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        Assert.That(IsValid(own), Is.False);
        Assert.That(URCertificateHandler.instance.ValidateCertificate([1, 2, 3]), Is.False);

        using var trusted = new X509Store(StoreName.Root, StoreLocation.LocalMachine);
        trusted.Open(OpenFlags.ReadOnly);
        Assume.That(trusted.Certificates, Is.Not.Empty);
        Assert.That(trusted.Certificates.Any(IsValid));
    }

    private static bool IsValid(X509Certificate2 certificate) => URCertificateHandler.instance.ValidateCertificate(certificate.RawData);
}
