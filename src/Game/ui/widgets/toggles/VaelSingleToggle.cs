/// <summary>A toggle of its own. With a name it keeps its state from one game to the next.</summary>
public class VaelSingleToggle : ToggleBase<VaelSingleToggle>
{
    private VaelPerfBool? _kept;

    /// <summary>The numbers of <see cref="VaelToggle.TriggerType"/> under the name that scripts use for this class.</summary>
    public static class TriggerType
    {
        public const int UIClick = VaelToggle.TriggerType.UIClick;
        public const int SetState = VaelToggle.TriggerType.SetState;
        public const int Enable = VaelToggle.TriggerType.Enable;
        public const int Start = VaelToggle.TriggerType.Start;
    }

    /// <summary>Empty: begins with the default state each time.</summary>
    public string perfName = "";

    private protected override Color grey => new(0.5f, 0.5f, 0.5f);

    public override void Awake()
    {
        base.Awake();
        if (perfName != "")
        {
            _kept = VaelPerfBool.Create($"VaelSingleToggle_{perfName}", defaultState);
            defaultState = _kept.value;
        }

        isOn = defaultState;
        _SetGraphicState();
    }

    public override void OnEnable() => Tell(true, TriggerType.Enable);

    public override void Start() => Tell(true, TriggerType.Start);

    public override void _ChangeState(bool value, bool valueChangeCallback, int triggerType)
    {
        if (value == isOn)
            return;
        isOn = value;
        _kept?.Set(value);
        _SetGraphicState();
        Tell(valueChangeCallback, triggerType);
        if (triggerType == TriggerType.UIClick)
            VaelUISoundPlayer.Play(VaelUISoundId.Click);
    }

    public override void UpdateState()
    {
        switch (Check())
        {
            case -1:
                TakeClicks(false);
                break;
            case 0 when !disable:
                disable = true;
                break;
            case not (null or 0) when disable:
                disable = false;
                TakeClicks(true);
                break;
        }
    }
}
