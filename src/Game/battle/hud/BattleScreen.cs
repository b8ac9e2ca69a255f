/// <summary>The controls over a battle: they come when it starts and go with its result.</summary>
public class BattleScreen : VaelView
{
    public BattleBasicControlMainPanel controls;
    public Button buttonPause, buttonAuto;

    /// <summary>Blue while the captains play their cards themselves.</summary>
    public Text autoSign;

    /// <summary>Only there while the battle can be steered.</summary>
    public SceneObject buttons;

    /// <summary>The word lies over the fight, and whoever leaves the cards to his captains touches nothing that would close it.</summary>
    private const float AutoWordTime = 3;

    private Color _autoColor;
    private bool _isShown;

    public override void Awake()
    {
        RegisterNsMultiMessage(BattleMessage.NS, [BattleMessage.BattleStart, BattleMessage.BattleStop]);
        RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
        buttonPause.onClick += Pause;
        buttonAuto.onClick += ChangeAuto;
        _autoColor = autoSign.color;
        buttons.isActive = false;
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (message is not BattleRecordMessage record)
            Show(message.name == BattleMessage.BattleStart);
        else if (record.recordType is BattleRecordType.UnitLeave)
            BattleResultWindow.RememberLook(record.targetUnit);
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
