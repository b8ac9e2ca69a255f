/// <summary>Opens a list with what is rarely wanted.</summary>
public class OperButtonInfoMore : OperButtonInfo
{
    public OperButtonInfoMore(SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] buttonInfos,
        object? data1, object? data2, object? data3)
    {
        name = "More";
        waiting = () => buttonInfos.Sum(static info => info.waiting?.Invoke() ?? 0);
        onClick = button => PopupOperButtonListWindow.ShowWindow(button.rect!).Init(template, parentWindow, srcObject, buttonInfos, data1, data2, data3);
    }
}

/// <summary>The list above a button "More". It closes when the player has chosen.</summary>
public class PopupOperButtonListWindow : VaelModalDialogPopup
{
    private const string Window = nameof(PopupOperButtonListWindow);

    public OperButtonList operButtonList;

    public static PopupOperButtonListWindow ShowWindow(RectTransform touched)
    {
        if (VaelModalDialogManager.IsWindowInShown(Window))
            HideWindow();
        var popup = (PopupOperButtonListWindow)VaelModalDialogManager.ShowWindow(Window)!;
        popup.Show(VaelPopupWindowHelper.GetPopupScreenPoint(touched, new Vector2(-1, 1)), upperOrDownInScreen: false);
        return popup;
    }

    /// <summary>Also when something that was chosen here lies above it.</summary>
    public static void HideWindow() => VaelModalDialogManager.ExitWindowForce(Window, ModalDialogExitCode.Close);

    public void Init(SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] buttonInfos,
        object? data1, object? data2, object? data3)
    {
        operButtonList.Show(template, parentWindow, srcObject, buttonInfos, data1, data2, data3);
        foreach (var entry in operButtonList.GetAllBelow<OperButton>())
            entry.AddAdditionalListener(static _ => HideWindow());
    }
}
