/// <summary>What both kinds of HTTP requests share.</summary>
public abstract class WebRequestBase : RequestBase
{
    /// <summary>The present try; null before the first one.</summary>
    public EngineWebRequest? request { get; protected set; }

    public bool isWebRequestDone => request is { isDone: true };
    public bool isWebRequestError => request is { isError: true };

    /// <summary>Deals with everything but a whole answer of the server. True when there is one to read.</summary>
    protected bool HasAnswer(bool isSilent = false)
    {
        timeRsp = DateTime.Now;
        if (giveUp)
        {
            if (!isSilent)
                VaelLog.MInfo2(module, "already giveUp, drop data");
        }
        else if (rspState == RspState.Error)
        {
            if (!isSilent)
                VaelLog.MInfo(module, $"[{milliseconds:F0}ms] : rspState ==Error, send error");
            Fail(RspState.Error, rspCode);
        }
        else if (request!.isError)
        {
            LogWebError();
            Fail(RspState.Error, request.isNetworkError ? RspCodeBasic.WebNetworkError : RspCodeBasic.WebHttpError - request.status);
        }
        else
        {
            if (!isSilent)
                Trace($"Rsp[{eventName}][{milliseconds:F0}ms]:", request.text);
            return true;
        }

        return false;
    }

    protected void LogWebError() => VaelLog.MInfo(
        module,
        $"Rsp[{eventName}][{milliseconds:F0}ms]: isHttpError={request!.isHttpError},isNetworkError={request.isNetworkError},httpCode={request.status}");
}
