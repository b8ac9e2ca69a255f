using ConditionType = VaelUIGuideInfoCondition.ConditionType;
using MaskMode = VaelUIGuideInfoMask.MaskMode;

/// <summary>Runs one step of a lesson: waits until it may begin, shows it, and waits until it is done. All on the clock that never stands still.</summary>
public class VaelUIGuideItemExcutor : EngineComponent
{
    private const float CheckInterval = 0.05f;

    /// <summary>A step whose target is missing must not hold the player for ever.</summary>
    private const float LostTargetTime = 5;

    // What the step waits for, and what happens then.
    private Func<bool>? _isMet;
    private Action? _next;
    private float _checkTime;

    private VaelTimeScaleSetting? _timeScale;
    private VaelPauseSetting? _pause;
    private string _countdown = "";
    private float _countdownEnd;

    public bool inWorking { get; private set; }
    public List<VaelUIGuideFunction> function { get; } = [];
    public VaelUIGuideFocus[]? focus { get; private set; }
    public VaelUIGuidePointer? pointer { get; private set; }
    public VaelUIGuideInfoItem? item { get; private set; }

    /// <summary>The lesson with the number of the step.</summary>
    public string curStageName { get; private set; } = "";

    /// <summary>Only what the step shows can be touched.</summary>
    internal bool isVeiled => item is { isVeiled: true };

    private static VaelUIGuide guide => VaelUIGuide.instance!;

    private VaelUIGuideMask? mask => item?.mask?.mode switch
    {
        MaskMode.Focus => guide.focusMask,
        MaskMode.AllAndBG => guide.maskBG,
        MaskMode.All => guide.maskNoBG,
        _ => null,
    };

    public void Excute(string name, VaelUIGuideInfoItem item)
    {
        if (inWorking)
            return;
        inWorking = true;
        curStageName = name;
        this.item = item;
        _isMet = null;
        if (item.pause)
        {
            _timeScale = VaelTimeScaleManager.Pause();
            _pause = VaelPauseManager.Pause();
        }

        guide.enablePopupWindowTouchToClose = item.enablePopupWindowTouchToClose;
        guide.inputBlock.isActive = false;
        mask.Live()?.Show();
        try
        {
            Begin(item);
        }
        catch (Exception e)
        {
            GiveUp(e);
        }
    }

    private void Begin(VaelUIGuideInfoItem item)
    {
        function.Clear();
        foreach (var info in item.function ?? [])
            if (info.name != "" && VaelUIGuideFunction.Find(info.name, guide.nodeFunction).Live() is { } found)
            {
                found.Init(info, item);
                function.Add(found);
            }

        pointer = item.pointer is { name: not "" } hand ? guide.nodePointer.Find(hand.name)?.Get<VaelUIGuidePointer>() : null;
        Await(item.enterCondition, isEnter: true, _Execute);
    }

    /// <summary>Ends the step as it is.</summary>
    public void End()
    {
        if (inWorking)
            _EndExcute();
    }

    public void _Execute()
    {
        VaelLog.MInfo2(nameof(VaelUIGuide), "_Execute" + curStageName);
        var (step, leave) = (item!, item!.leaveCondition);
        focus = [new(step.focus?.ElementAtOrDefault(0)), new(step.focus?.ElementAtOrDefault(1))];
        if (leave.isInputAction)
            mask.Live()?.Execute(focus, step.mask!, _EndExcute, leave.seconds);
        else
            mask.Live()?.Execute(focus, step.mask!, null, 0);

        function.ForEach(f => f.OnFocusCheck(focus));
        if (pointer != null)
            pointer.Show(focus, step.pointer!);
        function.ForEach(f => f.Show(focus));
        ShowWords(step);
        guide.PlaceSkip(focus);

        if (leave.isInputAction && step.input is not (VaelUIGuideInputActionType.None or VaelUIGuideInputActionType.TouchAnywhere) && !focus[0].isValid)
        {
            VaelLog.Error("VaelUIGuideItem is input action but focus is invalid : " + curStageName);
            After(LostTargetTime, _EndExcute);
            return;
        }

        Await(leave, isEnter: false, _EndExcute);
    }

    public void _EndExcute()
    {
        VaelLog.MInfo2(nameof(VaelUIGuide), "_EndExcute:" + curStageName);
        if (!inWorking)
            return;
        inWorking = false;
        _isMet = null;
        focus = null;
        VaelUISoundPlayer.Stop();
        guide.HideText();
        guide.touchContinueTips.isActive = guide.inputWaitTips.isActive = false;
        mask.Live()?.Hide();
        guide.inputBlock.isActive = isVeiled;
        function.ForEach(HideFunction);
        if (pointer != null)
            pointer.Hide();
        VaelTimeScaleManager.Unset(_timeScale);
        VaelPauseManager.Unset(_pause);
        _timeScale = null;
        _pause = null;
    }

    public override void Update()
    {
        ShowCountdown();
        if (_isMet is null || EngineTime.unscaledTime < _checkTime)
            return;
        _checkTime = EngineTime.unscaledTime + CheckInterval;
        try
        {
            if (!_isMet())
                return;
            _isMet = null;
            _next!();
        }
        catch (Exception e)
        {
            GiveUp(e);
        }
    }

    /// <summary>After a faulty script the others end all the same, and the game goes on.</summary>
    private void HideFunction(VaelUIGuideFunction ended)
    {
        try
        {
            ended.Hide();
        }
        catch (Exception e)
        {
            VaelLog.Error($"The step {curStageName} could not end {ended.name}: ", e);
        }
    }

    /// <summary>A faulty script must not hold the player for ever.</summary>
    private void GiveUp(Exception fault)
    {
        VaelLog.Error($"The step {curStageName} failed: {fault}");
        End();
    }

    private void ShowWords(VaelUIGuideInfoItem step)
    {
        if (step.mask is not { textKey: not "" } words)
            guide.HideText();
        else
            guide.ShowText(words.textKey, words.textPosition, words.textKeyPosYAdjust, step.panelIdx, step.voicePlay, words.npc);
        if (step.mask is null || !step.leaveCondition.isInputAction)
            return;

        // Whoever has to wait sees how long, and then that a touch will do.
        var seconds = step.leaveCondition.seconds;
        if (seconds > 0)
        {
            ShowTip(guide.inputWaitTips, step.mask);
            _countdown = "";
            _countdownEnd = EngineTime.unscaledTime + seconds;
            ShowCountdown();
        }

        if (step.input != VaelUIGuideInputActionType.TouchAnywhere)
            return;
        if (seconds > 0)
            Tween.After(seconds, () => ShowTipOf(step)).Unscaled().For(this);
        else
            ShowTipOf(step);
    }

    private void ShowTipOf(VaelUIGuideInfoItem step)
    {
        if (inWorking && item == step)
            ShowTip(guide.touchContinueTips, step.mask!);
    }

    private static void ShowTip(SceneObject tip, VaelUIGuideInfoMask mask)
    {
        if (tip.transform.Find("Mask") is { } panel)
            panel.sceneObject.isActive = mask.inputWaitTipsShowMaskPanel;
        tip.isActive = true;
    }

    private void ShowCountdown()
    {
        if (!guide.inputWaitTips.isActive)
            return;
        var left = $"{MathF.Ceiling(_countdownEnd - EngineTime.unscaledTime)}";
        if (EngineTime.unscaledTime >= _countdownEnd)
            guide.inputWaitTips.isActive = false;
        else if (left != _countdown)
            guide.inputWaitTipsText.Refresh(_countdown = left);
    }

    private void Await(VaelUIGuideInfoCondition wanted, bool isEnter, Action next)
    {
        switch (wanted.condition)
        {
            // A step that ends at once would never be seen: it stays until the lesson is closed.
            case ConditionType.AtOnce when isEnter: next(); break;
            case ConditionType.WaitingTime: After(wanted.seconds, next); break;
            case ConditionType.ObjectActive: Until(() => IsActive(wanted.value), next); break;
            case ConditionType.ObjectUnactive: Until(() => !IsActive(wanted.value), next); break;
            case ConditionType.Function when function.Count == 0:
                VaelLog.Error("VaelUIGuideItem's function not found:" + curStageName);
                next();
                break;
            case ConditionType.Function:
                var asked = function.Find(f => f.infoFunction.name == wanted.value).Live() ?? function[0];
                Until(isEnter ? asked.EnterCondition : asked.LeaveCondition, next);
                break;
        }
    }

    private void After(float seconds, Action next)
    {
        var end = EngineTime.unscaledTime + seconds;
        Until(() => EngineTime.unscaledTime >= end, next);
    }

    private void Until(Func<bool> isMet, Action next) => (_isMet, _next, _checkTime) = (isMet, next, 0);

    private static bool IsActive(string path) => SceneObject.Find(path) is { } found && found.isActiveInScene;
}
