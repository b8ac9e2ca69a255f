/// <summary>A switch with a mark that shows when it is on.</summary>
public class Toggle : Control, IPointerClick
{
    private ToggleGroup? _joined;

    /// <summary>Shown while the toggle is on.</summary>
    public SceneObject? mark { get; set; }

    /// <summary>Only one toggle of a group is on.</summary>
    public ToggleGroup? group
    {
        get;
        set
        {
            field = value;
            if (isLive)
                Join(value);
        }
    }

    [Kept] private bool _isOn;

    /// <summary>Setting it tells the listeners if it changes something.</summary>
    public bool isOn
    {
        get => _isOn;
        set => Set(value, tells: true);
    }

    public event Action<bool>? onChange;

    /// <summary>Sets the value and the look, and tells nobody.</summary>
    public void SetQuietly(bool value) => Set(value, tells: false);

    public override void OnEnable()
    {
        base.OnEnable();
        Join(group);
        ShowMark();
    }

    public override void OnDisable() => Join(null);

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (isUsable)
            isOn = !isOn;
    }

    private void Set(bool value, bool tells)
    {
        if (_isOn == value || (!value && _joined.Live()?.IsOnlyOne(this) == true))
            return;
        _isOn = value;
        ShowMark();
        if (value)
            _joined.Live()?.SwitchOffOthers(this, tells);
        if (tells)
            onChange?.Invoke(value);
    }

    private void Join(ToggleGroup? joined)
    {
        _joined.Live()?.members.Remove(this);
        _joined = joined;
        joined?.members.Add(this);
        if (_isOn)
            joined?.SwitchOffOthers(this, tells: true);
    }

    private void ShowMark()
    {
        if (mark.Live() is { } shown)
            shown.isActive = _isOn;
    }
}

/// <summary>Toggles of which at most one is on. The last one cannot be switched off.</summary>
public sealed class ToggleGroup : EngineComponent
{
    internal readonly List<Toggle> members = [];

    public Toggle? active => members.Find(t => t.isOn);

    internal bool IsOnlyOne(Toggle toggle) => !members.Exists(t => t.isOn && t != toggle);

    internal void SwitchOffOthers(Toggle on, bool tells)
    {
        foreach (var other in members.ToArray())
            if (other != on && other.isOn)
            {
                if (tells)
                    other.isOn = false;
                else
                    other.SetQuietly(false);
            }
    }
}
