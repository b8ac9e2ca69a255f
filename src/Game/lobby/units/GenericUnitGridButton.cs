/// <summary>A unit as a cell of a list: what lies on it hears MC_Show. A touch opens the unit's card.</summary>
public class GenericUnitGridButton : EngineComponent, IPointerClick
{
    private Action? _onUnitModified;
    private Action<bool, bool>? _onWindowChange;
    private ZT2GenericSource? _source;

    public bool isEmpty => _source is null or { isEmpty: true };

    public void Show(ZT2GenericSource source, Action? onUnitModified = null, Action<bool, bool>? onWindowChange = null)
    {
        (_source, _onUnitModified, _onWindowChange) = (source, onUnitModified, onWindowChange);
        sceneObject.isActive = true;
        Refresh();
    }

    public void ShowEmpty() => Show(ZT2GenericSource.EMPTY);

    public void Refresh()
    {
        if (_source is not null)
            sceneObject.Broadcast("MC_Show", _source);
    }

    public void Hide()
    {
        ClearSource();
        sceneObject.isActive = false;
    }

    public void ClearSource() => _source = null;

    public void OnPointerClick(PointerEvent? eventData = null)
    {
        if (isEmpty)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, rect!);
        GenericUnitInfoPopupWindowHelper.ShowPopupWindow(_source!, point, upper, this, _onWindowChange, () =>
        {
            Refresh();
            _onUnitModified?.Invoke();
        });
    }
}
