/// <summary>What works on the commanded ship.</summary>
public class UIBattleBuffIconMainPanel : VaelView
{
    /// <summary>So many have their full size. More of them grow smaller: beside them captains speak.</summary>
    private const int FullSized = 5;

    private static UIBattleBuffIconMainPanel? _instance;

    public UIBattleBuffIconGridPanel iconTemplate;

    private readonly List<UIBattleBuffIconGridPanel> _list = [];
    private CanvasGroup _shown = null!;
    private Unit? _unit;

    public override void Awake()
    {
        _instance = this;
        _shown = sceneObject.Need<CanvasGroup>();
        sceneObject.isActive = false;
    }

    /// <summary>Whether an icon lies over this part of the screen.</summary>
    internal static bool Covers(Rect area) => _instance.Live()?.HasIcon(area) ?? false;

    private bool HasIcon(Rect area)
    {
        var row = rect!.GetWorldArea();
        return _list.Count > 0 && (row with { width = row.height * _list.Count }).Overlaps(area);
    }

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
        if (_unit != null && message is BattleRecordMessage { recordType: BattleRecordType.BuffAdd, buff: { } buff } && buff.unitOn == _unit)
            Add(buff);
    }

    public override void Update()
    {
        if (_unit != BattleHumanMainUnitSelect.mainUnit)
            Take(BattleHumanMainUnitSelect.mainUnit);

        // The words of a lesson lie over the icons, whose edges would look out.
        _shown.alpha = BattleHeroWordPanel.isLessonTold ? 0 : 1;

        // Nothing is told about a buff that gives way to a better one.
        for (var i = _list.Count - 1; i >= 0; i--)
            if (_list[i].isOver)
                Remove(_list[i]);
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
        Fit();
    }

    private void Remove(UIBattleBuffIconGridPanel icon)
    {
        _list.Remove(icon);
        icon.sceneObject.Destroy();
        Fit();
    }

    private void Fit() => transform.localScale = new Vector3(new Vector2(Math.Min(1, (float)FullSized / Math.Max(1, _list.Count))), 1);
}
