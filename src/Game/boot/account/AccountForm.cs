/// <summary>A form of the account: when all of its fields are filled it can be sent, and it closes once the answer is good.</summary>
public abstract class AccountForm : ModalDialogMoveShow
{
    protected const int passwordMinLength = 6;

    private InputField[] _fields = [];
    private VaelModalDialogBlockExit? _shade;

    /// <summary>Where the player types; below 0 once he has left it with Escape.</summary>
    private int _last;

    public VaelNetButton buttonModify;

    /// <summary>From above.</summary>
    protected abstract InputField[] fields { get; }

    /// <summary>Return sends a complete form from its last field only.</summary>
    protected virtual bool isSentFromAnywhere => false;

    /// <summary>Something is there that would be lost if the form closed.</summary>
    protected virtual bool isTyped => Array.Exists(_fields, static typed => typed.text != "");

    private bool isComplete => Array.TrueForAll(_fields, f => f.text != "");

    public override void Awake()
    {
        _fields = fields;
        _shade = GetBelow<VaelModalDialogBlockExit>(inactive: true);
        buttonModify.AddListenerRspMode(OnClickModify);
    }

    public override void Show(float animTime)
    {
        base.Show(animTime);
        Empty();
    }

    /// <summary>Sends the form, or says what is wrong with it.</summary>
    public abstract void OnClickModify(VaelButton b);

    public override void Update()
    {
        base.Update();
        buttonModify.interactable = isComplete;
        _shade.Live()?.enabled = !isTyped;
        if (!isTop || buttonModify.inWaiting)
            return;
        var current = Array.FindIndex(_fields, field => field.hasFocus);
        if (Input.WasPressed(Key.Escape))
            _last = -1;
        else if (current >= 0)
            _last = current;
        else if (_last >= 0 && PointerEvents.selected == null)
            // A touch beside the fields takes the keys from nobody who types.
            _fields[_last].Resume();
        var isReturn = Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter);
        if (isReturn && isComplete && (isSentFromAnywhere || current == _fields.Length - 1))
            buttonModify.OnClick();
        else if (isReturn && current >= 0 && current < _fields.Length - 1)
            _fields[current + 1].Focus();
    }

    /// <summary>As servers know it; what was typed stays here.</summary>
    protected static string Hash(string password) => VaelSecurity.MD5(password, true);

    protected void Empty()
    {
        foreach (var field in _fields)
            field.text = "";
        _last = 0;
        _fields[0].Focus();
    }

    protected static void Refuse(string key, Component where, InputField? toMend = null)
    {
        Tips.Refuse(where, "UserErrorMsg", key);
        toMend.Live()?.Focus();
    }

    /// <summary>Nothing else can be touched until the answer comes.</summary>
    /// <param name="onFail">Gets the code after the player has read what went wrong.</param>
    protected void Send(VaelButton b, IVaelRequest request, Action? onSucc = null, Action<int>? onFail = null)
    {
        // What was wrong the last time may be right now.
        VaelPopupTextWindow.HideMsg(null);
        request.AddRspSucc(_ =>
        {
            ExitCloseWait(ModalDialogExitCode.Ok);
            onSucc?.Invoke();
        });
        request.AddRspFail(r =>
        {
            Tips.Below(b, RspCodeBasic.GetMsg(r.rspCode));
            onFail?.Invoke(r.rspCode);
        });
        buttonModify.ClickRspMode_Request(request);
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(request);
    }
}
