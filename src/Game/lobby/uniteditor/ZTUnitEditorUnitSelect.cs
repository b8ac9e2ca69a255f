/// <summary>Leads to the ships before and after this one.</summary>
public class ZTUnitEditorUnitSelect : UnitPageWidget
{
    private List<int> _order = [];
    private int _pagesBefore;

    public Button buttonNext, buttonPrev;

    /// <summary>The ships to which the buttons lead.</summary>
    public Image? shipNext, shipPrev;

    public override void Awake()
    {
        buttonNext.onClick += () => Go(1);
        buttonPrev.onClick += () => Go(-1);
    }

    public override void OnEnable() => _pagesBefore = LobbyPageManager.GetCallHistoryCount();

    /// <summary>Ships may have grown when the player comes again. Whoever only went on to a further page finds the order that he knows.</summary>
    public override void OnDisable()
    {
        if (LobbyPageManager.GetCallHistoryCount() <= _pagesBefore)
            _order = [];
    }

    public override void SceneInit()
    {
        base.SceneInit();
        page.onUnitChange += id =>
        {
            // The order stays while the player pages through it, whatever he changes.
            if (!_order.Contains(id) || _order.Count != page.unitOrder.Count)
                _order = page.unitOrder;
            var at = _order.IndexOf(id);
            buttonNext.sceneObject.isActive = buttonPrev.sceneObject.isActive = _order.Count > 1;
            buttonPrev.interactable = ShowShip(shipPrev, at - 1);
            buttonNext.interactable = ShowShip(shipNext, at + 1);
        };
    }

    /// <summary>False where there is none.</summary>
    private bool ShowShip(Image? picture, int at)
    {
        var isThere = at >= 0 && at < _order.Count;
        if (picture == null)
            return isThere;
        var ship = isThere ? page.sources.GetCustomUnitSource(_order[at])?.unit : null;
        picture.sprite = ship == null ? null : BattleUnitIconPanel.PictureOf(ship);
        picture.enabled = picture.sprite != null;
        return isThere;
    }

    private void Go(int step)
    {
        if (page.inDragging)
            return;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        page.UnitChange(_order[_order.IndexOf(page.curUnitId) + step], page.curSlotLayer);
    }
}
