/// <summary>What all requests share: state, codes, and who is told. A task can wait for the answer.</summary>
public abstract class RequestBase : WaitInstruction, IVaelRequest
{
    public string eventName { get; protected set; } = "";
    public JsonNode? dataReq { get; protected set; }
    public JsonNode? dataRsp { get; protected set; }
    public Action<IVaelRequest>? onRspSucc { get; protected set; }
    public Action<IVaelRequest>? onRspFail { get; protected set; }
    public int rspCode { get; protected set; } = RspCodeBasic.Unknown;
    public int rspCodeApp { get; protected set; }
    public RspState rspState { get; protected set; } = RspState.NoStart;
    public bool giveUp { get; protected set; }
    public DateTime timeReq { get; protected set; }
    public DateTime timeRsp { get; protected set; }
    public string? remark { get; protected set; }
    public bool allowError { get; set; }

    public virtual bool isWaitingOrNoStart => rspState is RspState.Waiting or RspState.NoStart;
    public virtual bool isRsp => !isWaitingOrNoStart;
    public virtual bool isRspOK => rspState == RspState.RspSucc;
    public virtual bool isRspFailOrError => rspState is RspState.RspFail or RspState.Error;
    public virtual bool isError => rspState == RspState.Error;
    public override bool keepWaiting => !isRsp;

    /// <summary>Who speaks in the log.</summary>
    protected abstract string module { get; }

    protected double milliseconds => (timeRsp - timeReq).TotalMilliseconds;

    /// <summary>Ends a request that waits. Whoever hopes for its success is told that it failed.</summary>
    public virtual IVaelRequest GiveUp()
    {
        if (rspState != RspState.Waiting)
            return this;
        VaelLog.MDebug2(module, $"request give up, and ev={eventName}, rspState={rspState}");
        giveUp = true;
        Fail(RspState.Error, RspCodeBasic.GiveUp);
        return this;
    }

    /// <summary>Marks the request as failed and tells nobody.</summary>
    public virtual void SetError(int rspCode, string remark)
    {
        VaelLog.MDebug2(module, $"SetError rspCode={rspCode}, remark={remark}");
        rspState = RspState.Error;
        this.rspCode = rspCode;
        this.remark = remark;
    }

    public virtual IVaelRequest AllowError(bool yes = true)
    {
        allowError = yes;
        return this;
    }

    public virtual IVaelRequest AddRspSucc(Action<IVaelRequest> onRspSucc)
    {
        this.onRspSucc += onRspSucc;
        return this;
    }

    public virtual IVaelRequest AddRspFail(Action<IVaelRequest> onRspFail)
    {
        this.onRspFail += onRspFail;
        return this;
    }

    public virtual IVaelRequest RemoveRspSucc(Action<IVaelRequest> onRspSucc)
    {
        this.onRspSucc -= onRspSucc;
        return this;
    }

    public virtual IVaelRequest RemoveRspFail(Action<IVaelRequest> onRspFail)
    {
        this.onRspFail -= onRspFail;
        return this;
    }

    /// <summary>Written at the finest level only; otherwise the text is not even made.</summary>
    protected void Trace(string what, object? json)
    {
        if (VaelLog.level <= VaelLogLevel.Debug2)
            VaelLog.MDebug2(module, $"{what}{json ?? "null"}");
    }

    /// <summary>Takes over what the server said: code 0 is success, all others are failures.</summary>
    /// <param name="wantsAppCode">Whether a failure's second code counts too.</param>
    protected virtual void Settle(JsonNode? answer, bool wantsAppCode = false)
    {
        dataRsp = answer;
        if (answer?["rspCode"] is not { isNumber: true } code)
        {
            End(RspState.Error, RspCodeBasic.NoCodeError);
            return;
        }

        var isOK = (int)code.asDouble == RspCodeBasic.Succ;
        if (isOK || wantsAppCode)
            rspCodeApp = VaelJSONObjectReader.ReadInt(answer, "rspCodeApp");
        End(isOK ? RspState.RspSucc : RspState.RspFail, (int)code.asDouble);
    }

    /// <summary>Ends without an answer.</summary>
    protected void Fail(RspState state, int code)
    {
        dataRsp = null;
        End(state, code);
    }

    protected void End(RspState state, int code)
    {
        rspState = state;
        rspCode = code;
        foreach (var tell in Delegate.EnumerateInvocationList(state == RspState.RspSucc ? onRspSucc : onRspFail))
            try
            {
                tell(this);
            }
            catch (Exception e)
            {
                // The button that was pressed, and the sign that the game waits, hear of the answer too.
                EngineLog.Exception(e);
            }
    }
}
