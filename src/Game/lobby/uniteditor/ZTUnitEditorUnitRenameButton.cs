/// <summary>Turns the name of the ship into a field.</summary>
public class ZTUnitEditorUnitRenameButton : UnitPageWidget
{
    private const float Rest = 0.25f;

    private CustomUnit? _unit;

    public InputField inputField;
    public AssembleUnitInfo_NickName infoName;

    /// <summary>Gives way to the field.</summary>
    public SceneObject goName;

    private Button button => Get<Button>()!;

    public override void Awake()
    {
        button.onClick += Begin;
        inputField.onEndEdit += End;
        ShowField(false);
    }

    /// <summary>A name that was refused stays with its ship.</summary>
    public override void SceneInit()
    {
        base.SceneInit();
        page.onUnitChange += _ =>
        {
            if (_unit != null)
                Close();
        };
    }

    /// <summary>Whoever leaves the page has given up the name.</summary>
    public override void OnDisable()
    {
        if (_unit == null)
            return;
        Close();
        button.interactable = true;
    }

    private void Begin()
    {
        if (!page.canEdit || _unit != null || page.unit is var ship && ship == null)
            return;
        _unit = ship;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        ShowField(true);
        inputField.text = _unit!.nickName;
        inputField.Focus();
        button.interactable = false;
    }

    private void End(string text)
    {
        if (_unit == null)
            return;
        VaelPopupTextWindow.HideMsg(this); // what was wrong with the last try
        var wanted = string.Concat(text.Where(c => c is not ('"' or '\'' or '<' or '>' or '\n' or '\r' or '\t')));
        if (wanted != _unit.nickName && wanted.Trim() != "")
        {
            if (!ZTUtils.NameInputCheck(wanted, out var problem, out var needClean))
            {
                VaelPopupTextWindow.ShowMsg(problem, VaelPopupWindowHelper.GetPopupScreenPoint(inputField.rect!, new Vector2(0, 1)), callerId: this);
                // Another try, unless nobody should read it. Whoever touched something else by now is not called back.
                if (!needClean)
                {
                    if (Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter))
                        inputField.Resume();
                    return;
                }
            }
            else
            {
                _unit.SetNickName(wanted);
                WorldData.customUnits.LazyPush();
                infoName.MC_Show(_unit);
            }
        }

        Close();
    }

    private void Close()
    {
        _unit = null;
        ShowField(false);
        Tween.After(Rest, () => button.interactable = true).For(this).Unscaled();
    }

    private void ShowField(bool yes) => (inputField.sceneObject.isActive, goName.isActive) = (yes, !yes);
}
