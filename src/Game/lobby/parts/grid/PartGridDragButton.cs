/// <summary>A place from which parts are dragged: one of a ship, or one of the store.</summary>
public interface IPartSlot
{
    /// <summary>None for the store.</summary>
    Slot? slot { get; }

    DataPart? Get();

    /// <summary>The part has left.</summary>
    void Take();

    /// <summary>A part has come.</summary>
    void Put(DataPart part);
}

/// <summary>A part that can be dragged between the store and the places of a ship. Dropped anywhere else it goes back.</summary>
public class PartGridDragButton : PartCell, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>A little larger while it is in the air.</summary>
    private const float Lifted = 1.1f;

    private const float FlightTime = 0.2f;

    private static readonly Vector2 _middle = new(0.5f);

    private ZTUnitPage _page = null!;
    private Action<PartGridDragButton>? _onClick;
    private Transform? _orignParent;
    private Vector3 _home;

    public IPartSlot srcSlot { get; private set; } = null!;
    public bool inDragging { get; private set; }

    private CanvasGroup group => sceneObject.Need<CanvasGroup>();

    /// <summary>What was dropped, if it is a part.</summary>
    public static (PartGridDragButton button, DataPart part)? From(PointerEvent drop)
    {
        var button = drop.dragged.Live()?.Get<PartGridDragButton>();
        return button != null && button.inDragging ? (button, button.partData!) : null;
    }

    public void Init(ZTUnitPage page, Action<PartGridDragButton>? onClick, IPartSlot srcSlot) => (_page, _onClick, this.srcSlot) = (page, onClick, srcSlot);

    public void Show(DataPart part, bool showUserFlagIcon)
    {
        partData = part;
        this.showUserFlagIcon = showUserFlagIcon;
        sceneObject.isActive = true;
        Refresh();
    }

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (_onClick is null || inDragging)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _onClick(this);
    }

    /// <summary>A tap without its sound.</summary>
    public void ManualClick()
    {
        if (!inDragging)
            _onClick?.Invoke(this);
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (!_page.canEdit || partData is not { sub: not PartSub.MainFrame } part || _page.inDragging)
        {
            eventData.isDragging = false;
            return;
        }

        var problem = "";
        if (_page.unit is var ship && (ship == null || !PartFitting.MayCome(part, ship, out problem)))
        {
            eventData.isDragging = false;
            if (problem == "")
                return;
            Explain.Refuse(rect!, problem);
            VaelPopupTextWindow.inst.Live()?.OutlastTouch();
            return;
        }

        group.blocksPointer = false;
        _page.BeginDrag(this);
        inDragging = true;
        _orignParent = transform.parent;
        _home = transform.position;
        var size = rect!.size;
        transform.SetParent(_page.transform);
        rect.anchorMin = _middle;
        rect.anchorMax = _middle;
        rect.sizeDelta = size * Lifted;
        OnDrag(eventData);
    }

    public virtual void OnDrag(PointerEvent eventData)
    {
        if (!inDragging)
            return;
        transform.localPosition = new Vector3(_page.transform.FromScreen(eventData.position), 0);
        transform.ToLast();
        rect!.KeepInside();
    }

    /// <summary>After a drop; then there is nothing left to do. A part that nobody took flies back.</summary>
    public virtual void OnEndDrag(PointerEvent eventData)
    {
        if (!inDragging)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICancel);
        Tween.Move(transform, _home, FlightTime).Ease(Ease.OutCubic).Unscaled().Then(Drop);
    }

    /// <summary>A place has taken the part, or it is back.</summary>
    public void Drop()
    {
        if (!inDragging)
            return;
        var part = partData!;
        GoBack();
        _page.EndDrag(part);
    }

    public void CancelDrag()
    {
        if (inDragging)
            GoBack();
    }

    private void GoBack()
    {
        inDragging = false;
        Tween.Stop(transform);
        transform.SetParent(_orignParent, keepWorld: false);
        rect!.Fill();
        group.blocksPointer = true;
    }
}
