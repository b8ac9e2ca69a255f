/// <summary>What works on one ship, as a row of icons.</summary>
public class UIBattleBuffIconListPanel : EngineComponent
{
    /// <summary>So many have their full size. More of them grow smaller: beside them captains speak.</summary>
    private const int FullSized = 5;

    public UIBattleBuffIconGridPanel iconTemplate;

    private readonly List<UIBattleBuffIconGridPanel> _list = [];

    public void Show(Unit unit)
    {
        Clear();
        foreach (var buff in unit.GetBuffList())
            OnBuffAdd(buff);
    }

    public void Clear()
    {
        while (_list.Count > 0)
            Remove(_list[^1]);
    }

    public void OnBuffAdd(Buff buff)
    {
        if (!buff.IsShowBattleIcon())
            return;
        var icon = iconTemplate.sceneObject.Copy(transform).Get<UIBattleBuffIconGridPanel>()!;
        icon.Init(buff);
        _list.Add(icon);
        Fit();
    }

    public void OnBuffCancel(Buff buff)
    {
        var icon = _list.Find(icon => icon.buff == buff);
        if (icon != null)
            Remove(icon);
    }

    public override void Update()
    {
        // Nothing is told about a buff that gives way to a better one.
        for (var i = _list.Count - 1; i >= 0; i--)
            if (_list[i].isOver)
                Remove(_list[i]);
    }

    /// <summary>Whether an icon lies over this part of the screen.</summary>
    internal bool Covers(Rect area)
    {
        var row = rect!.GetWorldArea();
        return _list.Count > 0 && (row with { width = row.height * _list.Count }).Overlaps(area);
    }

    private void Remove(UIBattleBuffIconGridPanel icon)
    {
        _list.Remove(icon);
        icon.sceneObject.Destroy();
        Fit();
    }

    private void Fit() => transform.localScale = new Vector3(new Vector2(Math.Min(1, (float)FullSized / Math.Max(1, _list.Count))), 1);
}
