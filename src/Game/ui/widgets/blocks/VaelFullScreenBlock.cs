/// <summary>
/// Takes all touches while the game is busy, without being seen. It can name who raised it and go by itself; one that has
/// a name and should have gone long ago is reported and taken away.
/// </summary>
public class VaelFullScreenBlock : EngineComponent
{
    private const float LongestWithMark = 5;

    private string _mark = "";
    private float _shownFor;

    /// <summary>Seconds left; null: until <see cref="Hide"/>.</summary>
    private float? _left;

    public bool shown { get; private set; }

    public override void Awake()
    {
        rect!.Fill();

        // An object that the template has switched off wakes only when it is shown.
        if (!shown)
            sceneObject.isActive = false;
    }

    public void Show() => Raise("", null);
    public void Show(float autoHide) => ShowFor(null, autoHide);
    public void Show(string mark) => Raise(mark, null);

    /// <summary>One that is up for a time already takes the new name, and the longer of both times.</summary>
    public void Show(string mark, float autoHide) => ShowFor(mark, autoHide);

    public void Hide()
    {
        if (!shown)
            return;
        shown = false;
        _left = null;
        sceneObject.isActive = false;
    }

    public override void OnDisable() => (_shownFor, _mark) = (0, "");

    public override void Update()
    {
        _shownFor += EngineTime.unscaledDeltaTime;
        if (_left is not { } left)
            return;
        _left = left -= EngineTime.unscaledDeltaTime;
        if (left > 0 && _shownFor > LongestWithMark && _mark != "")
        {
            VaelLog.Warning($"VaelFullScreenBlock show long time: {_mark},inAutoHide=True,autoHideTimer={left}");
            left = 0;
        }

        if (left <= 0)
            Hide();
    }

    private void ShowFor(string? mark, float seconds)
    {
        if (!shown)
        {
            Raise(mark ?? "", seconds);
        }
        else if (_left is { } left)
        {
            _mark = mark ?? _mark;
            _left = Math.Max(left, seconds);
        }
    }

    private void Raise(string mark, float? seconds)
    {
        if (shown)
            return;
        shown = true;
        _mark = mark;
        _left = seconds;
        sceneObject.isActive = true;
    }
}
