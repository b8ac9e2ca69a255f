/// <summary>Opens a list with what is rarely wanted.</summary>
public class OperButtonInfoMore : OperButtonInfo
{
    public OperButtonInfoMore(SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] buttonInfos,
        object? data1, object? data2, object? data3)
    {
        name = "More";
        waiting = () => buttonInfos.Sum(static info => info.waiting?.Invoke() ?? 0);
        onClick = button => PopupOperButtonListWindow.ShowWindow(button.rect!).Init(template, parentWindow, srcObject,
            Array.FindAll(buttonInfos, static info => info.isThere?.Invoke() ?? true), data1, data2, data3);
    }
}

/// <summary>The list above a button "More". It closes when the player has chosen.</summary>
public class PopupOperButtonListWindow : VaelModalDialogPopup
{
    private const string Window = nameof(PopupOperButtonListWindow);

    private static readonly Vector2 _corner = new(-1, 1);

    public OperButtonList operButtonList;

    /// <summary>Above what was pressed last.</summary>
    public static PopupOperButtonListWindow ShowWindow() => ShowWindow(VaelPopupWindowHelper.GetCurrentSelectedPoint(_corner));

    public static PopupOperButtonListWindow ShowWindow(RectTransform touched) => ShowWindow(VaelPopupWindowHelper.GetPopupScreenPoint(touched, _corner));

    private static PopupOperButtonListWindow ShowWindow(Vector2 point)
    {
        if (VaelModalDialogManager.IsWindowInShown(Window))
            HideWindow();
        var popup = (PopupOperButtonListWindow)VaelModalDialogManager.ShowWindow(Window)!;
        popup.Show(point, upperOrDownInScreen: false);
        return popup;
    }

    /// <summary>Also when something that was chosen here lies above it.</summary>
    public static void HideWindow() => VaelModalDialogManager.ExitWindowForce(Window, ModalDialogExitCode.Close);

    /// <summary>A touch beside it closes the list alone: the ship's card stays, and whatever was touched there is pressed.</summary>
    public override bool ExitPopup() => Exit();

    public void Init(SceneObject template, SceneObject? parentWindow, SceneObject? srcObject, OperButtonInfo[] buttonInfos,
        object? data1, object? data2, object? data3)
    {
        operButtonList.Show(template, parentWindow, srcObject, buttonInfos, data1, data2, data3);
        foreach (var entry in operButtonList.GetAllBelow<OperButton>())
            entry.AddAdditionalListener(static _ => HideWindow());
    }
}
