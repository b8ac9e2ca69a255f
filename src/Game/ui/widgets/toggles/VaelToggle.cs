/// <summary>A toggle that shares its group's choice with others, such as the tab of a page.</summary>
public class VaelToggle : ToggleBase<VaelToggle>
{
    /// <summary>What caused a change, as callbacks and scripts get it.</summary>
    public static class TriggerType
    {
        public const int UIClick = 0;

        /// <summary>By code.</summary>
        public const int SetState = 1;

        /// <summary>It came into view.</summary>
        public const int Enable = 2;

        public const int Start = 3;
    }

    public VaelToggleGroup? toggleGroup;

    /// <summary>What the group remembers while this one is on; the name of the object if empty.</summary>
    public string perfValue = "";

    private protected override Color grey => VaelUISetting.DisableColor;

    public override void Awake()
    {
        if (perfValue == "")
            perfValue = name;
        if (toggleGroup != null)
            toggleGroup._Register(this);
        base.Awake();
        _SetGraphicState();
    }

    public override void OnEnable()
    {
        if (autoCheck)
            UpdateState();
    }

    public override void Start()
    {
        if (toggleGroup == null)
            VaelLog.Debug("VaelToggle: toggleGroup == null, if you want a single-toggle, use VaelSingleToggle instead for better", this);
    }

    public override void OnDestroy()
    {
        if (toggleGroup != null)
            toggleGroup._Register(this, false);
    }

    public override void _ChangeState(bool value, bool valueChangeCallback, int triggerType)
    {
        if (value == isOn)
            return;
        var isClick = triggerType == TriggerType.UIClick;
        if (toggleGroup != null)
        {
            if (!value && !toggleGroup.allowAllOff)
            {
                if (isClick)
                    VaelUISoundPlayer.Play(VaelUISoundId.Error);
                return;
            }

            // Turns this one off too, when it is the one that was on.
            toggleGroup.ToggleTurnOn(value ? this : null, valueChangeCallback, triggerType);
            if (isClick)
                VaelUISoundPlayer.Play(VaelUISoundId.Click);
            if (!value)
                return;
        }

        Become(value, valueChangeCallback, triggerType);
    }

    public override void UpdateState()
    {
        switch (Check())
        {
            case -1:
                interactable = false;
                break;
            case 0 when !disable:
                _ChangeState(false, false, TriggerType.SetState);
                disable = true;
                break;
            case not (null or 0) when disable:
                TakeClicks(true);
                disable = false;
                break;
        }
    }

    public override void _SetGraphicState()
    {
        // The mark goes at once, only what it stands for fades.
        if (imageOn != null && (disable || fade))
            imageOn.enabled = isOn && !disable;
        if (cgTargetOn != null && disable)
        {
            Tween.Stop(cgTargetOn);
            cgTargetOn.alpha = 0;
        }

        base._SetGraphicState();
    }

    /// <summary>Another one of the group is on now.</summary>
    public void OnNotifyOff(bool valueChangeCallback, int triggerType)
    {
        if (isOn)
            Become(false, valueChangeCallback, triggerType);
    }

    /// <summary>The group begins, or begins anew.</summary>
    public void OnNotifyInit(bool value) => Become(value, true, TriggerType.Start);

    /// <summary>The group came into view.</summary>
    public void OnNotifyEnable() => Tell(true, TriggerType.Enable);

    private void Become(bool value, bool tells, int trigger)
    {
        isOn = value;
        _SetGraphicState();
        Tell(tells, trigger);
    }
}
