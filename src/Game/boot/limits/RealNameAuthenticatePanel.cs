/// <summary>Asks for the player's real name and the number of his identity card.</summary>
public class RealNameAuthenticatePanel : EngineComponent
{
    private const float Width = 1080;
    private const float ErrorSeconds = 5;

    private Action _onAuthenticateSucc = () => { };
    private bool _isAsking;

    /// <summary>What slides.</summary>
    public RectTransform mainPanel;

    public VaelButton buttonCommit;
    public Button buttonQuit;
    public InputField inputRealname;
    public InputField inputIDCardNumber;
    public Text? textError;

    public override void Awake()
    {
        buttonCommit.AddListener(_ => OnClickCommit());
        buttonQuit.onClick += () => Hide(0.15f);
        inputRealname.onChange += _ => ClearError(0.15f);
        inputIDCardNumber.onChange += _ => ClearError(0.15f);
    }

    /// <param name="allowQuit">He may go on without it.</param>
    public void Show(Action onAuthenticateSucc, bool allowQuit, float animTime)
    {
        _onAuthenticateSucc = onAuthenticateSucc;
        _isAsking = false;
        sceneObject.isActive = true;
        buttonQuit.sceneObject.isActive = allowQuit;
        inputRealname.text = "";
        inputIDCardNumber.text = "";
        textError.Live()?.text = "";
        inputRealname.Focus();
        mainPanel.SlideIn(0, Width, animTime);
        if (allowQuit)
            Unfolded.Add(this, () => Hide(0.15f));
    }

    public void Hide(float animTime)
    {
        Unfolded.Remove(this);
        mainPanel.SlideOut(0, Width, animTime, () => sceneObject.isActive = false);
    }

    public override void Update()
    {
        var isComplete = inputRealname.text != "" && inputIDCardNumber.text != "";
        buttonCommit.interactable = isComplete && !_isAsking;
        var isReturn = Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter);
        if (isReturn && buttonCommit.interactable)
            buttonCommit.OnClick();
        else if (inputRealname.hasFocus && (isReturn || Input.WasPressed(Key.Tab)))
            inputIDCardNumber.Focus();
        else if (inputIDCardNumber.hasFocus && Input.WasPressed(Key.Tab))
            inputRealname.Focus();
    }

    public void OnClickCommit()
    {
        var (name, number) = (inputRealname.text.Trim(), inputIDCardNumber.text.Trim());
        if (VaelStringTool.HasSpecChar(name) || name.Any(char.IsAsciiLetterOrDigit))
        {
            ShowError(Words("WrongName"), inputRealname);
        }
        else if (!IDCardUtils.CheckIDCard(number))
        {
            ShowError(Words("WrongNumber"), inputIDCardNumber);
        }
        else
        {
            _isAsking = true;
            textError.Live()?.text = "";
            // Nobody is kept out because the service is silent; he is asked again at the next sign-in.
            UserGlobalServer.RealNameAuthenticate(name, number, () => Pass("Passed", "succ."), Refuse, () => Pass("Unchecked", "pending, skip it."));
        }
    }

    private static string Words(string key) => VaelLocalization.GetUI("RealName", key);

    private static void Note(string outcome) => VaelLog.Info("RealNameAuthenticatePanel.RealNameAuthenticate " + outcome);

    private void Pass(string message, string outcome)
    {
        Note(outcome);
        _isAsking = false;
        _onAuthenticateSucc();
        Hide(0.15f);
        VaelAppTool.SystemUtilsShowMessage(Words(message));
    }

    private void Refuse(string reason)
    {
        Note("fail: " + reason);
        _isAsking = false;
        ShowError(Words("Refused") + (reason == "" ? "" : $"\n{reason}"), inputRealname);
    }

    private void ShowError(string words, InputField toMend)
    {
        textError.Live()?.text = words;
        toMend.Focus();
        ClearError(ErrorSeconds);
    }

    private void ClearError(float seconds)
    {
        if (textError == null)
            return;
        Tween.Stop(textError);
        Tween.After(seconds, () => textError.text = "").For(textError).Unscaled();
    }
}
