using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

/// <summary>Tells whether the system trusts the certificate of a server. Requests see to that themselves, and to the name of the host, too.</summary>
public class URCertificateHandler : EngineCertificateHandler
{
    /// <summary>The purpose that says "may prove to be a server".</summary>
    private const string ServerPurpose = "1.3.6.1.5.5.7.3.1";

    public static URCertificateHandler instance { get; } = new();

    public bool ValidateCertificate(byte[] certificateData)
    {
        try
        {
            using var certificate = X509CertificateLoader.LoadCertificate(certificateData);
            using var chain = new X509Chain();
            chain.ChainPolicy.RevocationMode = X509RevocationMode.NoCheck;
            chain.ChainPolicy.ApplicationPolicy.Add(new Oid(ServerPurpose));
            return chain.Build(certificate);
        }
        catch (CryptographicException)
        {
            return false;
        }
    }
}
