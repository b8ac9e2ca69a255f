#pragma warning disable SA1649, SA1402 // small classes that the table of lessons names

/// <summary>Until "button" is gone, "targetActive" is there, or "timeOut" seconds have passed.</summary>
public class UIGuideFunction_ButtonClickOrTimeOut : VaelUIGuideFunction
{
    private float _beginTime;

    public override void Show(VaelUIGuideFocus[] focus)
    {
        base.Show(focus);
        _beginTime = EngineTime.unscaledTime;
    }

    public override bool LeaveCondition() =>
        !IsActive("button") || IsActive("targetActive") || EngineTime.unscaledTime - _beginTime > infoFunction.GetFloat("timeOut", 5);

    private bool IsActive(string parameter) =>
        infoFunction.GetStr(parameter) is { Length: > 0 } path && SceneObject.Find(path) is { } found && found.isActiveInScene;
}

public class UIGuideFunction_ClosePopupUnitInfoWindow : VaelUIGuideFunction
{
    private const string Window = "PopupUnitInfoWindow";

    public override bool LeaveCondition()
    {
        VaelModalDialogManager.ExitWindow(Window, ModalDialogExitCode.Close);
        return !VaelModalDialogManager.IsWindowInShown(Window);
    }
}

/// <summary>Until a script says that the player has done it.</summary>
public abstract class UIGuideFunctionAsksScript(string question) : VaelUIGuideFunction
{
    public override bool LeaveCondition() => VaelLuaClient.instance.Invoke<bool>("TutorialSystem." + question);
}

public class UIGuideFunction_FleetEdit() : UIGuideFunctionAsksScript("IsFleetEditor");
public class UIGuideFunction_FleetEdit2() : UIGuideFunctionAsksScript("IsFleetEditor2");
public class UIGuideFunction_InstallShieldGen() : UIGuideFunctionAsksScript("IsInstallShieldGen");
public class UIGuideFunction_InstallShieldGen1() : UIGuideFunctionAsksScript("IsInstallShieldGen1");

/// <summary>Until a script reports "key". What was reported before the step does not count.</summary>
public class UIGuideFunction_LeaveControl : VaelUIGuideFunction
{
    private static readonly HashSet<string> _conditionSet = [];

    static UIGuideFunction_LeaveControl() => GameLoop.onReset += _conditionSet.Clear;

    public static void ConditionAdd(string str) => _conditionSet.Add(str);

    public override void Show(VaelUIGuideFocus[] focus)
    {
        base.Show(focus);
        _conditionSet.Clear();
    }

    public override bool LeaveCondition() => _conditionSet.Contains(infoFunction.GetStr("key"));
}

/// <summary>A mark whose picture lies in the guide's template. What is to stand beside the step's first target goes there.</summary>
public abstract class UIGuideMark : VaelUIGuideFunction
{
    public override void Show(VaelUIGuideFocus[] focus)
    {
        base.Show(focus);
        var target = focus[0].target.Live()?.rect;
        if (target != null)
            sceneObject.GetAllBelow<GuidePositionSetter>().ForEach(sign => sign.SetTarget(target));
    }
}

/// <summary>Waits until the first target is there, and then as long as the enter condition says. Must be the first function of its step.</summary>
public class UIGuideFunction_WaitResourceLoad : VaelUIGuideFunction
{
    private float _foundTime = -1;

    public override void Init(VaelUIGuideInfoFunction infoFunction, VaelUIGuideInfoItem infoItem)
    {
        base.Init(infoFunction, infoItem);
        _foundTime = -1;
    }

    public override bool EnterCondition()
    {
        if (infoItem.focus is not [var first, ..] || SceneObject.Find(first.target) is not { isActiveInScene: true })
            return false;
        if (_foundTime < 0)
            _foundTime = EngineTime.time;
        return EngineTime.time - _foundTime >= infoItem.enterCondition.seconds;
    }
}
