/// <summary>Lets a task wait for a web request.</summary>
public class VaelWebRequest(EngineWebRequest request) : WaitInstruction
{
    public EngineWebRequest request { get; } = request;

    public override bool keepWaiting => !isDone;
    public bool isDone => request.isDone;
    public bool isError => request.isError;
}

/// <summary>Certificates are checked as strictly as the system does it, whatever the name says.</summary>
public class VaelNoCertificateHandler : EngineCertificateHandler;
