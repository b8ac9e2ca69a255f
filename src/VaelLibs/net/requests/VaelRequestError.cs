/// <summary>A request that had failed before it was sent. Whoever wants to hear of that is told at once.</summary>
public class VaelRequestError : VaelRequest
{
    public string errMsg;

    public VaelRequestError(string msg = "", int rspCode = -1, int rspCodeApp = -1)
    {
        errMsg = msg;
        this.rspCode = rspCode;
        this.rspCodeApp = rspCodeApp;
        rspState = RspState.Error;
        VaelLog.Log(
            rspCode == RspCodeBasic.Succ ? VaelLogLevel.Info : VaelLogLevel.Warning,
            $"VaelRequestError create: msg=[{msg}] rspCode=[{rspCode}], rspCodeApp=[{rspCodeApp}]");
    }

    public override bool isError => true;

    public override VaelRequest Init()
    {
        eventName = "";
        dataReq = null;
        onRspSucc = null;
        onRspFail = null;
        return this;
    }

    public override VaelRequest Start(string ev, JsonNode? dataReq) => Ignore("act-ion is invalid (Start)");
    public override VaelRequest StartNextFrame(string ev, JsonNode? dataReq) => Ignore("action is invalid (StartNextFrame)");
    public override void OnRsp(JsonNode? data) => Ignore("action is invalid (OnRsp)");

    public override IVaelRequest AddRspSucc(Action<IVaelRequest> onRspSucc)
    {
        if (rspCode != RspCodeBasic.Succ)
            return this;
        Ignore("action is invalid (AddRspSucc),but  succ-callback called right now");
        onRspSucc(this);
        return this;
    }

    public override IVaelRequest AddRspFail(Action<IVaelRequest> onRspFail)
    {
        if (rspCode == RspCodeBasic.Succ)
            return this;
        onRspFail(this);
        return Ignore("action is invalid (AddRspFail),but  fail-callback called right now");
    }

    private VaelRequestError Ignore(string what)
    {
        VaelLog.Info2("This is VaelRequestError. all " + what);
        return this;
    }
}
