/// <summary>Lets one of its toggles be on at a time. With a name it remembers which one.</summary>
public class VaelToggleGroup : EngineComponent
{
    private VaelPerfString? _kept;
    private bool _isBegun;

    /// <summary>The player may turn off the one that is on.</summary>
    public bool allowAllOff;

    /// <summary>In the order in which they came.</summary>
    public List<VaelToggle> toggles = [];

    public string perfName = "";

    public override void Start() => InitDefaultInStart();

    public override void OnEnable()
    {
        if (_isBegun)
            foreach (var toggle in toggles.ToArray())
                toggle.OnNotifyEnable();
    }

    /// <summary>Turns on the one that was on in the last game, else the default one, else the first.</summary>
    public void InitDefaultInStart()
    {
        if (_isBegun || toggles.Count == 0)
            return;
        var chosen = toggles.Find(t => t.defaultState);
        if (perfName != "")
        {
            _kept = VaelPerfString.Create(key, chosen == null ? "" : chosen.perfValue);
            if (_kept.value != "" && toggles.Exists(t => t.perfValue == _kept.value))
                chosen = toggles.Find(t => t.perfValue == _kept.value);
        }

        Begin(chosen == null && !allowAllOff ? toggles[0] : chosen);
    }

    /// <summary>Begins with this one on, or with none; later the same as setting it on quietly.</summary>
    public void InitWithSpecialOn(VaelToggle? toggleOn)
    {
        if (_isBegun)
        {
            if (toggleOn != null)
                SetOn(toggleOn, false);
            return;
        }

        if (perfName != "" && _kept is null)
            _kept = new VaelPerfString(key) { value = toggleOn == null ? "" : toggleOn.perfValue };
        Begin(toggleOn);
    }

    public void SetOn(VaelToggle toggleOn, bool callback) => toggleOn.SetValue(true, callback);

    /// <summary>Remembers the one that goes on, and turns off all others.</summary>
    /// <param name="selected">Null turns off all.</param>
    public void ToggleTurnOn(VaelToggle? selected, bool valueChangeCallback, int triggerType)
    {
        _kept?.Set(selected == null ? "" : selected.perfValue);
        foreach (var toggle in toggles.ToArray())
            if (toggle != selected)
                toggle.OnNotifyOff(valueChangeCallback, triggerType);
    }

    public void _Register(VaelToggle toggle, bool register = true)
    {
        if (!register)
            toggles.Remove(toggle);
        else if (!toggles.Contains(toggle))
            toggles.Add(toggle);
    }

    /// <summary>For toggles that code makes: between begin and end.</summary>
    public void ManualRegister(VaelToggle toggle, bool register = true)
    {
        _Register(toggle, register);
        toggle.toggleGroup = register ? this : null;
    }

    public void BeginManualRegister(bool clearToggles = false)
    {
        if (clearToggles)
            toggles.Clear();
    }

    public void EndManualRegister(VaelToggle? toggle)
    {
        _isBegun = false;
        InitWithSpecialOn(toggle);
    }

    private string key => $"VaelToggleGroup_{perfName}";

    private void Begin(VaelToggle? chosen)
    {
        foreach (var toggle in toggles.ToArray())
            if (toggle != chosen)
                toggle.OnNotifyInit(false);
        if (chosen != null)
            chosen.OnNotifyInit(true);
        _isBegun = true;
    }
}
