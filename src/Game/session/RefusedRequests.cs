// Requests that were never sent. Whoever waits for one is told at once that it failed.

/// <summary>The game's own check refused the change.</summary>
public class VaelRequestDataCheckError : VaelRequestError
{
    public VaelRequestDataCheckError(string msg) => GameClient.SetClientReqDataCheckError(msg);
}

/// <summary>The session takes no changes at the moment.</summary>
public class VaelRequestGameClientError : VaelRequestError
{
    public VaelRequestGameClientError() : this("maybe on login") { }
    public VaelRequestGameClientError(string msg) => VaelLog.Error(Describe(msg));

    internal static string Describe(string msg) =>
        $"GameClient error, {msg}.\nZTWordData.isDataOK={ZTWorldData.isDataOK}\nGameClient's state={GameClient.stateDebugMsg}";
}

/// <summary>A script asked for a change while the session takes none.</summary>
public class VaelRequestGameClientLuaError : VaelRequestError
{
    public VaelRequestGameClientLuaError() : this("maybe on login") { }
    public VaelRequestGameClientLuaError(string msg) => VaelLog.ErrorLua(VaelRequestGameClientError.Describe(msg));
}

/// <summary>A web request that was refused before it was sent.</summary>
public class VaelStdWebServiceRequestError : VaelStdWebServiceRequest
{
    public VaelStdWebServiceRequestError(string msg)
    {
        VaelLog.Error("VaelStdWebServiceRequestError:" + msg);
        SetError(RspCodeBasic.ClientReqDataCheckError, msg);
    }

    public override IVaelRequest AddRspFail(Action<IVaelRequest> onRspFail)
    {
        onRspFail(this);
        return this;
    }
}

/// <summary>The account's data does not allow it.</summary>
public class VaelStdWebServiceRequestDataCheckError : VaelStdWebServiceRequestError
{
    public VaelStdWebServiceRequestDataCheckError(string msg) : base(msg) => GameClient.SetClientReqDataCheckError(msg);
}
