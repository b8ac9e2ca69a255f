/// <summary>A question to a server, by whichever way it goes.</summary>
public interface IVaelRequest
{
    /// <summary>0 for success; what else there is stands in <see cref="RspCodeBasic"/>.</summary>
    int rspCode { get; }

    int rspCodeApp { get; }
    RspState rspState { get; }
    bool isRspFailOrError { get; }
    bool isRsp { get; }
    bool isRspOK { get; }
    bool isWaitingOrNoStart { get; }

    /// <summary>Nobody wants the answer any more.</summary>
    bool giveUp { get; }

    bool isError { get; }
    string eventName { get; }
    JsonNode? dataReq { get; }
    JsonNode? dataRsp { get; }
    DateTime timeReq { get; }
    DateTime timeRsp { get; }
    string? remark { get; }

    /// <summary>Its failure stops nothing but itself.</summary>
    bool allowError { get; }

    void SetError(int rspCode, string remark);
    IVaelRequest AllowError(bool yes = true);
    IVaelRequest GiveUp();
    IVaelRequest AddRspSucc(Action<IVaelRequest> onRspSucc);
    IVaelRequest AddRspFail(Action<IVaelRequest> onRspFail);
    IVaelRequest RemoveRspSucc(Action<IVaelRequest> onRspSucc);
    IVaelRequest RemoveRspFail(Action<IVaelRequest> onRspFail);
    string? ToString();
}
