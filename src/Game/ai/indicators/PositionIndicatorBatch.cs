/// <summary>The marks of one purpose, each with a label. They are drawn anew each frame while one of them is shown.</summary>
/// <param name="isThere">Whether there is anything to draw: if not, they stay empty.</param>
public class PositionIndicatorBatch(Action<PositionIndicator, string> draw, Func<bool> isThere)
{
    private readonly List<(PositionIndicator indicator, string label)> _marks = [];

    public bool inShown => _marks.Exists(static m => m.indicator.inShown);

    /// <summary>A mark that could not be made is left out, with its label.</summary>
    public PositionIndicator? AddIndicator(PositionIndicator? indicator, string label)
    {
        if (indicator != null)
            _marks.Add((indicator, label));
        return indicator;
    }

    public void ShowAll()
    {
        foreach (var (indicator, label) in _marks)
            draw(indicator, label);
    }

    public void ShowEmptyAll()
    {
        foreach (var (indicator, _) in _marks)
            indicator.ShowEmpty();
    }

    /// <summary>Those that went back are forgotten: the next moment they may be somebody else's.</summary>
    public void HideAll(float time)
    {
        foreach (var (indicator, _) in _marks)
            indicator.Hide(time);
        _marks.RemoveAll(static m => !m.indicator.inUse);
    }

    public void Clear() => HideAll(0);

    /// <summary>False when nothing is shown any more.</summary>
    public bool Update()
    {
        _marks.RemoveAll(static m => !m.indicator.inUse);
        if (!inShown)
            return false;
        if (isThere())
            ShowAll();
        else
            ShowEmptyAll();
        return true;
    }
}
