/// <summary>What works on the commanded ship.</summary>
public class UIBattleBuffIconMainPanel : VaelView
{
    private static UIBattleBuffIconMainPanel? _instance;

    public UIBattleBuffIconListPanel mainUnitBuffIconListPanel;

    private CanvasGroup _shown = null!;
    private Unit? _unit;

    public override void Awake()
    {
        _instance = this;
        _shown = sceneObject.Need<CanvasGroup>();
        sceneObject.isActive = false;
    }

    /// <summary>Whether an icon lies over this part of the screen.</summary>
    internal static bool Covers(Rect area) => _instance.Live()?.mainUnitBuffIconListPanel.Covers(area) ?? false;

    public void Show()
    {
        if (sceneObject.isActive)
            return;
        sceneObject.isActive = true;
        RegisterNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
    }

    public void Hide()
    {
        if (!sceneObject.isActive)
            return;
        RemoveNsMessage(BattleRecordDispatcher.NS, BattleRecordMessage.MessageName);
        Take(null);
        sceneObject.isActive = false;
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (_unit == null || message is not BattleRecordMessage { buff: { } buff } record || buff.unitOn != _unit)
            return;
        if (record.recordType == BattleRecordType.BuffAdd)
            mainUnitBuffIconListPanel.OnBuffAdd(buff);
        else if (record.recordType == BattleRecordType.BuffCancel)
            mainUnitBuffIconListPanel.OnBuffCancel(buff);
    }

    public override void Update()
    {
        if (_unit != BattleHumanMainUnitSelect.mainUnit)
            Take(BattleHumanMainUnitSelect.mainUnit);

        // The words of a lesson lie over the icons, whose edges would look out.
        _shown.alpha = BattleHeroWordPanel.isLessonTold ? 0 : 1;
    }

    private void Take(Unit? unit)
    {
        _unit = unit.Live();
        if (_unit != null)
            mainUnitBuffIconListPanel.Show(_unit);
        else
            mainUnitBuffIconListPanel.Clear();
    }
}
