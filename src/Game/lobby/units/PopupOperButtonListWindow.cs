/// <summary>Opens a list with what is rarely wanted.</summary>
public class OperButtonInfoMore : OperButtonInfo
{
    public OperButtonInfoMore(ZT2GenericInfoMainPanel card, OperButtonInfo[] buttonInfos)
    {
        name = "More";
        waiting = () => buttonInfos.Sum(static info => info.waiting?.Invoke() ?? 0);
        onClick = button => PopupOperButtonListWindow.ShowWindow(button.rect!).Init(card, buttonInfos);
    }
}

/// <summary>The list above a button "More". It closes when the player has chosen.</summary>
public class PopupOperButtonListWindow : VaelModalDialogPopup
{
    private const string Window = nameof(PopupOperButtonListWindow);

    public ZT2GenericOperButtonList operButtonList;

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

    public void Init(ZT2GenericInfoMainPanel card, OperButtonInfo[] buttonInfos)
    {
        operButtonList.Show(card, [.. buttonInfos.Reverse()]);
        foreach (var entry in operButtonList.GetAllBelow<ZT2GenericOperButton>())
            entry.AddAdditionalListener(static _ => HideWindow());
    }
}
