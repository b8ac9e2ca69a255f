/// <summary>What works on the commanded ship.</summary>
public class UIBattleBuffIconMainPanel : VaelView
{
    public UIBattleBuffIconGridPanel iconTemplate;

    private readonly List<UIBattleBuffIconGridPanel> _list = [];
    private Unit? _unit;

    public override void Awake() => sceneObject.isActive = false;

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
            Add(buff);
        else if (record.recordType == BattleRecordType.BuffCancel)
            Remove(_list.Find(i => i.buff == buff));
    }

    public override void Update()
    {
        if (_unit != BattleHumanMainUnitSelect.mainUnit)
            Take(BattleHumanMainUnitSelect.mainUnit);
    }

    private void Take(Unit? unit)
    {
        while (_list.Count > 0)
            Remove(_list[^1]);
        _unit = unit.Live();
        if (_unit != null)
            foreach (var buff in _unit.GetBuffList())
                Add(buff);
    }

    private void Add(Buff buff)
    {
        if (!buff.IsShowBattleIcon())
            return;
        var icon = iconTemplate.sceneObject.Copy(transform).Get<UIBattleBuffIconGridPanel>()!;
        icon.Init(buff);
        _list.Add(icon);
    }

    private void Remove(UIBattleBuffIconGridPanel? icon)
    {
        if (icon == null)
            return;
        _list.Remove(icon);
        icon.sceneObject.Destroy();
    }
}
