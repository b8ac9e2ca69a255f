/// <summary>Escape leads back, unless a window, a field or the guide has the keys.</summary>
public class LobbyBackKey : EngineComponent
{
    // As it was before this frame's keys: the one that closes a window must not go on to the page.
    private bool _isTaken;

    public override void Update()
    {
        if (Input.WasPressed(Key.Escape) && !_isTaken)
            ZTUIUtils.GlobalCloseOrBackGo();
    }

    public override void LateUpdate() =>
        _isTaken = VaelModalDialogManager.inModel || (LobbyPageManager.pageMDManager.Live()?.IsInModel() ?? false) || VaelUIGuide.holdsTouches
            || LobbyPageManager.InSwitching || PointerEvents.selected.Live()?.Get<InputField>() != null;
}
