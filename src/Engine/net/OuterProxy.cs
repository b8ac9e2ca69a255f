using System.Net;

/// <summary>The proxy of the system, but never for this device: none finds the way to the game's own server.</summary>
public sealed class OuterProxy : IWebProxy
{
    private static IWebProxy system => HttpClient.DefaultProxy;

    public ICredentials? Credentials { get => system.Credentials; set => system.Credentials = value; }

    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : system.GetProxy(destination);
    public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
}
