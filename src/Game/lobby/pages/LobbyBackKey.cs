/// <summary>Escape leads back, unless a window, a hint, a field or the guide has the keys.</summary>
public class LobbyBackKey : EngineComponent
{
    // As it was before this frame's keys: the one that closes a window must not go on to the page.
    private bool _isTaken, _isInPageDialog;

    private static bool isInPageDialog => LobbyPageManager.pageMDManager.Live()?.IsInModel() ?? false;

    public override void Update()
    {
        if (Input.WasPressed(Key.Escape) && !_isTaken && !_isInPageDialog)
            ZTUIUtils.GlobalCloseOrBackGo();
    }

    public override void LateUpdate()
    {
        // A dialog of the page that has no answer to the key is left like a page.
        if (Input.WasPressed(Key.Escape) && !_isTaken && _isInPageDialog && isInPageDialog)
            ZTUIUtils.GlobalCloseOrBackGo();
        _isInPageDialog = isInPageDialog;
        _isTaken = VaelModalDialogManager.inModel || PopupMessage.hasEscape || VaelUIGuide.holdsTouches
            || LobbyPageManager.InSwitching || PointerEvents.selected.Live()?.Get<InputField>() != null;
    }
}
