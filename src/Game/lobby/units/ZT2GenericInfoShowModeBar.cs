/// <summary>Turns the card of a unit over: what it can do, or what it is. The next card opens on the same side.</summary>
public class ZT2GenericInfoShowModeBar : EngineComponent
{
    public VaelToggleGroup tgGroup;
    public VaelToggle toggleAll, toggleInfor;

    private Action? _onModeChanged;

    public ZT2GenericInfoShowMode mode => ZTOption.genericInfoShowMode.value;

    public override void Awake() => toggleAll.onValueChanged = toggleInfor.onValueChanged = OnValueChanged;

    public void Show(Action onModeChanged)
    {
        _onModeChanged = onModeChanged;
        tgGroup.InitWithSpecialOn(mode == ZT2GenericInfoShowMode.Infor ? toggleInfor : toggleAll);
    }

    private void OnValueChanged(VaelToggle toggle, bool isOn, int trigger)
    {
        if (!isOn || trigger != VaelToggle.TriggerType.UIClick)
            return;
        ZTOption.genericInfoShowMode.Set(toggle == toggleInfor ? ZT2GenericInfoShowMode.Infor : ZT2GenericInfoShowMode.All);
        _onModeChanged?.Invoke();
    }
}
