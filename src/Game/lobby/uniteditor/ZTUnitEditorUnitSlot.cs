/// <summary>One place of the ship: what sits there, what could, or when it opens. Parts are dropped on it.</summary>
public class ZTUnitEditorUnitSlot : EngineComponent, IPartSlot, IPointerClick, IDrop
{
    private const float Faded = 0.5f, Closed = 0.65f, PulseTo = 0.3f, Lifted = 1.3f, SnapTime = 0.25f;

    private ZTUnitPage _page = null!;
    private PartCardOpener? _cards;
    private float _highlightAlpha;

    public PartGridDragButton partButton;

    /// <summary>Pulses while a part that fits is dragged.</summary>
    public Image imageDropHighlight;

    /// <summary>What the place takes, or when it opens.</summary>
    public Text? textDesc;

    public Image imageSign;
    public Sprite spriteFree, spriteLock;
    public CanvasGroup canvasGroup;

    public Slot? slot { get; private set; }
    public bool isLock { get; private set; }

    private CustomUnit unit => _page.unit!;

    public override void Awake()
    {
        _highlightAlpha = imageDropHighlight.color.a;
        imageDropHighlight.enabled = false;
    }

    public void Set(ZTUnitPage page, Slot slot, bool isLock)
    {
        _page = page;
        this.slot = slot;
        this.isLock = isLock;
        _cards ??= new PartCardOpener(Changed, Gone);
        partButton.Init(page, _ => ShowCard(), this);
        page.onPartBeginDrag += BeginDrag;
        page.onPartEndDrag += EndDrag;
        imageSign.sprite = isLock ? spriteLock : spriteFree;
        canvasGroup.alpha = isLock ? Closed : 1;
        textDesc.Live()?.text = isLock ? LockTexts(slot, "Lock").First() : VaelLocalization.Get("PartSub", $"{slot.slotEnable}");
        if (!isLock && slot.partPlugin.Live()?.dataPart is { } part)
            ShowPart(part);
        else
            Take();
    }

    public override void OnDestroy()
    {
        if (_page == null)
            return;
        _page.onPartBeginDrag -= BeginDrag;
        _page.onPartEndDrag -= EndDrag;
    }

    public DataPart? Get() => isLock ? null : partButton.partData;

    public void Take()
    {
        partButton.Hide();
        textDesc.Live()?.enabled = true;
        imageSign.enabled = isLock || _page.canEdit;
    }

    public void Put(DataPart part)
    {
        if (part.isNew)
            part.DTRL_UnsetUserFlag_New();
        ShowPart(part);
        Tween.Scale(partButton.transform, 1, SnapTime).From(Lifted).Ease(Ease.OutBack).Unscaled();
    }

    public virtual void OnDrop(PointerEvent eventData)
    {
        if (PartGridDragButton.From(eventData) is not var (dragged, part) || dragged == partButton)
            return;
        if (isLock)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIError);
            return;
        }

        if (!PartFitting.Fits(part, unit, slot!, out var problem))
        {
            Explain.Refuse(rect!, problem == "" ? "PlaceOfOtherKind" : problem);
            return;
        }

        // A captain can only change places: no ship flies without one.
        if (dragged.srcSlot.slot.Live() is { isCaptainHero: true } && slot!.partPlugin == null)
        {
            Explain.Refuse(rect!, "CaptianRemoveForbid");
            return;
        }

        var (source, old) = (dragged.srcSlot, partButton.partData);
        dragged.Drop();
        if (!PartFitting.Install(part, unit, slot!))
            return;
        Put(part);
        if (old is null)
            source.Take();
        else
            source.Put(old);

        _page.UnitRecalc();
        ZTAudioPlayer.PlayOneShot(ZTAudio.PartInstall);
        if (unit.curPowerUsed > unit.powerSupply)
            VaelPopupTextWindow.ShowMsgWithKey("PowerSupplyOverLoad", VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1.25f)));
    }

    /// <summary>The store shows what fits here, and words say how it gets here.</summary>
    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (!_page.canEdit)
            return;
        if (isLock)
        {
            ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
            VaelPopupTextWindow.ShowBeside(string.Join('\n', LockTexts(slot!, "LockDesc")), rect!);
            return;
        }

        ZTAudioPlayer.PlayOneShot(ZTAudio.UIButtonClick);
        _page.SlotChange(slot!);
        if (_page is not ZTUnitEditorPage yard)
            return;
        yard.partWarehouseView.ShowFor(slot!.slotEnable);
        var how = !yard.partWarehouseView.isEmpty ? "DragPartHere" : slot.slotEnable == PartSub.ModuleHero ? "NoCaptainIsFree" : "NoPartIsFree";
        VaelPopupTextWindow.ShowMsgWithKey(how, VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)));
    }

    private void ShowPart(DataPart part)
    {
        partButton.Show(part, showUserFlagIcon: _page.canEdit);
        textDesc.Live()?.enabled = false;
        imageSign.enabled = false;
    }

    /// <summary>All that opens it: any of them will do.</summary>
    /// <param name="kind">"Lock" for a few words, "LockDesc" for sentences.</param>
    private static IEnumerable<string> LockTexts(Slot slot, string kind)
    {
        if (slot.isStarUpUnlock)
            yield return VaelLocalization.FormatUIDefault("Star" + kind, slot.starRequire);
        if (slot.isLevelUpUnlock)
            yield return VaelLocalization.FormatUIDefault("Level" + kind, slot.levelRequire);
        if (slot.isPermissionUnlock)
            yield return VaelLocalization.FormatUIDefault("Permission" + kind, slot.permissionRequire);
    }

    private void ShowCard()
    {
        if (!_page.canEdit)
        {
            var point = VaelPopupWindowHelper.GetPopupScreenPointAutoUpperOrLower(out var upper, partButton.rect!, 1.1f);
            PartInfoPopupWindow.Show(partButton.partData!, point, upper).ShowPVPView(_page.player, partButton.partData!, slot, null);
            return;
        }

        _page.SlotChange(slot!);
        _cards!.Show(partButton, slot);
    }

    private void Changed()
    {
        partButton.Refresh();
        _page.UnitRecalc();
    }

    private void Gone()
    {
        if (_page is ZTUnitEditorPage yard && yard != null)
            yard.partWarehouseView.Reload();
    }

    private void BeginDrag(DataPart part)
    {
        if (isLock)
            return;
        var fits = part.sub == slot!.slotEnable && part != partButton.partData;
        imageDropHighlight.enabled = fits;
        canvasGroup.alpha = fits ? 1 : Faded;
        if (!fits)
            return;
        imageDropHighlight.color = imageDropHighlight.color.WithAlpha(_highlightAlpha);
        Tween.Fade(imageDropHighlight, PulseTo, 1).Ease(Ease.OutQuad).Loop(LoopMode.ThereAndBack).Unscaled();
    }

    private void EndDrag(DataPart part)
    {
        if (isLock)
            return;
        Tween.Stop(imageDropHighlight);
        imageDropHighlight.enabled = false;
        canvasGroup.alpha = 1;
    }
}
