/// <summary>Shows that a request is under way, then its result or what went wrong.</summary>
public class VaelRequestWaitingController : EngineComponent
{
    private Func<IVaelRequest, SuccProcessResult>? _judge;

    /// <summary>How often it was asked to wait: only the latest request counts.</summary>
    private int _turn;

    /// <summary>Whether an answer is of use, and if not, why.</summary>
    public struct SuccProcessResult(bool succ, string msg = "")
    {
        public bool succ = succ;
        public string msg = msg;
    }

    public SceneObject waiting;
    public SceneObject? error;

    /// <summary>What the player waits for.</summary>
    public SceneObject target;

    public Text? textErrorMsg;

    /// <param name="onSuccProcess">Fills the target from the answer.</param>
    public void StartRequest(IVaelRequest request, Func<IVaelRequest, SuccProcessResult>? onSuccProcess)
    {
        var turn = ++_turn;
        _judge = onSuccProcess;
        if (request.isRsp)
        {
            if (request.rspCode == RspCodeBasic.Succ)
                OnRspSucc(request);
            else
                OnRspFail(request);
            return;
        }

        Show(waiting);
        request.AddRspSucc(answered => Hear(answered, OnRspSucc)).AddRspFail(answered => Hear(answered, OnRspFail));

        void Hear(IVaelRequest answered, Action<IVaelRequest> show)
        {
            if (turn == _turn)
                show(answered);
        }
    }

    public void SkipAndShow() => Show(target);

    public virtual void OnRspSucc(IVaelRequest request)
    {
        if (isGone)
            return;
        Show(target);
        try
        {
            if (_judge?.Invoke(request) is { succ: false } refusal)
                ShowError(refusal.msg);
        }
        catch (Exception e)
        {
            VaelLog.Error("VaelRequestWaitingController: ex=", e, this);
            ShowError("");
        }
    }

    public virtual void OnRspFail(IVaelRequest request)
    {
        if (!isGone)
            ShowError(RspCodeBasic.GetMsg(request.rspCode));
    }

    private void ShowError(string message)
    {
        Show(error);
        if (textErrorMsg != null)
            textErrorMsg.text = message;
    }

    private void Show(SceneObject? shown)
    {
        waiting.isActive = waiting == shown;
        target.isActive = target == shown;
        if (error != null)
            error.isActive = error == shown;
    }
}
