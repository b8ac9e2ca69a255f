/// <summary>The controls over a battle: they come when it starts and go with its result.</summary>
public class BattleScreen : VaelView
{
    public BattleBasicControlMainPanel controls;
    public Button buttonPause, buttonAuto;

    /// <summary>Blue while the captains play their cards themselves.</summary>
    public Text autoSign;

    /// <summary>Only there while the battle can be steered.</summary>
    public SceneObject buttons;

    /// <summary>Lies over all of it while the field is filled or has been cleared.</summary>
    public Image curtain;

    /// <summary>The word lies over the fight, and whoever leaves the cards to his captains touches nothing that would close it.</summary>
    private const float AutoWordTime = 3;

    private Color _autoColor;
    private bool _isShown;

    public override void Awake()
    {
        RegisterNsMultiMessage(BattleMessage.NS, [BattleMessage.BattleEnter, BattleMessage.BattleStart, BattleMessage.BattleStop, BattleMessage.BattleQuit]);
        RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
        buttonPause.onClick += Pause;
        buttonAuto.onClick += ChangeAuto;
        _autoColor = autoSign.color;
        buttons.isActive = false;
    }

    public override void OnMessage(IVaelMessage message)
    {
        switch (message.name)
        {
            case BattleMessage.BattleEnter:
                Tween.Fade(curtain, 0, 0.3f).Unscaled();
                break;
            case BattleMessage.BattleStart or BattleMessage.BattleStop:
                Show(message.name == BattleMessage.BattleStart);
                break;
            case BattleMessage.BattleQuit:
                Tween.Stop(curtain);
                curtain.color = curtain.color.WithAlpha(1);
                break;
            default:
                if (message is BattleRecordMessage { recordType: BattleRecordType.UnitLeave } record)
                    BattleResultWindow.RememberLook(record.targetUnit);
                break;
        }
    }

    public override void Update()
    {
        if (!_isShown)
            return;
        autoSign.color = BattleHumanMainUnitSelect.MainUnitAIIsInAutoControl() ? TextUtils.secondTextColor : _autoColor;
        if (Input.WasPressed(Key.Escape) && !VaelModalDialogManager.inModel && !PopupMessage.hasEscape)
            Pause();
    }

    private void Show(bool yes)
    {
        _isShown = buttons.isActive = yes;
        // Also at the end: what hurried this battle is no concern of the next one.
        ZT2BattlePlaySpeedButton.LoadState();
        if (!yes)
        {
            controls.Hide();
            VaelMsgScrollManager.Clear();
            return;
        }

        BattleResultWindow.RememberFleet();
        controls.Show();
    }

    private static void Pause()
    {
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        VaelModalDialogManager.ShowWindow("MessageBoxBattlePause");
    }

    private void ChangeAuto()
    {
        var isAuto = !BattleHumanMainUnitSelect.MainUnitAIIsInAutoControl();
        ZTAudioPlayer.PlayOneShot(isAuto ? ZTAudio.UIRobotSystemOnline : ZTAudio.UIRobotSystemOffline);
        BattleHumanMainUnitSelect.MainUnitChangeAutoControl(isAuto);
        VaelPopupTextWindow.ShowBeside(VaelLocalization.GetUI("Battle", isAuto ? "AutoOn" : "AutoOff"), buttonAuto.rect!, AutoWordTime);
    }
}
