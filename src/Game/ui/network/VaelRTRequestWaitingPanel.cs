/// <summary>Lies over the screen while a request is under way. After a failure it stays, for its owner to say what follows.</summary>
public class VaelRTRequestWaitingPanel : EngineComponent
{
    protected IVaelRequest? _request;

    /// <summary>Kept for the caller while the request runs.</summary>
    protected object? _data;

    public override void Awake()
    {
        // An object that the template has switched off wakes only when it is shown.
        if (_request is null)
            sceneObject.isActive = false;
    }

    public virtual void Show(IVaelRequest request, object? data)
    {
        // Whoever asks again waits for the new answer.
        _request?.RemoveRspSucc(OnRspSucc).RemoveRspFail(OnRspFail);
        _request = request;
        _data = data;
        transform.localPosition = Vector3.Zero;
        sceneObject.isActive = true;
        request.AddRspSucc(OnRspSucc).AddRspFail(OnRspFail);
    }

    public virtual void OnRspSucc(IVaelRequest request)
    {
        sceneObject.isActive = false;
        _request = null;
        _data = null;
    }

    public virtual void OnRspFail(IVaelRequest request) => (_request, _data) = (null, null);
}
