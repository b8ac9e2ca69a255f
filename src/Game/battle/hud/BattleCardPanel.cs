/// <summary>One card in the hand. Dragged up and let go it is played; a touch tells what it does.</summary>
public class BattleCardPanel : EngineComponent, IPointerDown, IDrag, IPointerUp
{
    private const float InitTime = 0.5f, TapTime = 0.5f, DescTime = 5, VeilTime = 0.2f, VeilAlpha = 0.85f, CameraRestTime = 1;
    private const float RiseTime = 0.15f, FlyTime = 0.45f, SparksTime = 0.8f;

    /// <summary>Of the way home in a second: it hurries at first, and settles softly.</summary>
    private const float GlideSpeed = 14;

    private enum State
    {
        /// <summary>Whoever touches it now meant the one that lay there before.</summary>
        New,

        InHand,
        Dragged,
        Played,
    }

    public CanvasGroup canvasSubInfo;
    public Image icon, frame, attr, highLight, blackMask;
    public Text textCost, textName;

    /// <summary>On a card that the player could pay, once the veil has come down.</summary>
    public Text textWhy;
    public SceneObject panelFriendCard;

    /// <summary>Light around a card that can be played, and the burst with which it begins.</summary>
    public SceneObject partical, psEffectCooldown;

    /// <summary>Sparks that a played card leaves behind on its way.</summary>
    public SceneObject psEffectPlay;

    /// <summary>The picture wears it on its way into the ship.</summary>
    public Material hologram;

    private CanvasGroup _canvas = null!;
    private Color _costColor;
    private BattleCardPlayPanel? _bar;
    private RectTransform? _slot;
    private State _state;
    private bool _available;
    private float _touchTime;

    public BattleCard card { get; private set; } = null!;

    public override void Awake()
    {
        _canvas = sceneObject.Need<CanvasGroup>();
        _costColor = textCost.color;
    }

    /// <param name="bar">The hand in which it lies; without one it can only be looked at.</param>
    public void New(BattleCard card, BattleCardPlayPanel? bar)
    {
        this.card = card;
        _bar = bar;
        sceneObject.name = card.skill.name;
        icon.sprite = card.iconCard;
        attr.sprite = card.iconPosition;
        frame.color = highLight.color = ConstCommon.partQualityColors[Math.Clamp(card.quality, 0, ConstCommon.partQualityColors.Length - 1)];
        textCost.text = $"{card.pointCost:00}";
        textName.text = card.nameText;
        textWhy.text = "";
        panelFriendCard.isActive = card.isFriendCard;
        blackMask.sceneObject.isActive = true;
        blackMask.color = blackMask.color.WithAlpha(VeilAlpha);
        partical.isActive = psEffectCooldown.isActive = false;
        highLight.sceneObject.isActive = false;
        Tween.After(InitTime, () => _state = State.InHand).Unscaled().For(this);
    }

    public void SetSlot(RectTransform slot) => _slot = slot;

    public override void Update()
    {
        switch (_state)
        {
            case State.New:
                Glide();
                break;
            case State.InHand:
                Glide();
                ShowState();
                break;
            case State.Dragged when card.isPlayable && Battle.isRunning:
                card.OnUpdateDrag();
                break;
            case State.Dragged:
                ForceStopDrag();
                TellWhy();
                break;
        }
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (_state != State.InHand)
            return;
        if (_bar == null)
        {
            VaelPopupHyperFixWidthWindow.ShowMsg(card.descText, VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)), DescTime, this);
            return;
        }

        BattleCardPlayPanel.ShowCardDesc(this);
        if (_available && _bar.dragged == null)
            StartDrag();
        else
            BattleCardPlayPanel.HideCardDesc(DescTime);
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (_state == State.Dragged)
            transform.position = eventData.position.WithDepth(transform.position.Z);
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (_state != State.Dragged)
            return;
        if (eventData.isCanceled)
        {
            ForceStopDrag();
            return;
        }

        var isHigh = transform.position.Y >= PlaceOf(_slot!).Y + rect!.size.Y / 2 * transform.parent!.worldScale.Y;
        EndDrag(card.skill.castEffectCameraAnim ? 0 : CameraRestTime);
        var isPlayed = isHigh && card.Play();
        if (isPlayed)
            Battle.statistics.cardsPlayed++;
        card.OnEndDrag(isPlayed);
        BattleCardPlayPanel.HideCardDesc(!isHigh && EngineTime.unscaledTime - _touchTime < TapTime ? DescTime : 0);
    }

    /// <summary>Back into the hand, whatever the finger does.</summary>
    public void ForceStopDrag()
    {
        EndDrag(CameraRestTime);
        card.OnEndDrag(useOrCancel: false);
        BattleCardPlayPanel.HideCardDesc(0);
    }

    /// <summary>It has been played: it lights up, flies to its ship and is gone.</summary>
    public void PlayEffect(Unit ship)
    {
        Tween.Stop(this);
        _state = State.Played;
        textWhy.text = "";
        _canvas.interactable = false;
        _canvas.blocksPointer = false;
        highLight.sceneObject.isActive = true;
        blackMask.sceneObject.isActive = partical.isActive = false;
        psEffectPlay.isActive = true;
        Tween.Scale(transform, 1.12f, RiseTime).Ease(Ease.OutQuad).Unscaled().For(this).Then(() =>
        {
            var goal = ship == null ? transform.position : BattleCameraController.Camera.WorldToScreen(ship.position) with { Z = transform.position.Z };
            Tween.Fade(canvasSubInfo, 0, RiseTime).Unscaled().For(this);
            Tween.Move(transform, goal, FlyTime).Ease(Ease.InQuad).Unscaled().For(this);
            Tween.Scale(transform, 0.15f, FlyTime).Ease(Ease.InQuad).Unscaled().For(this);
            Tween.Fade(_canvas, 0, FlyTime).Ease(Ease.InQuad).Unscaled().For(this);
            Tween.After(FlyTime + SparksTime, sceneObject.Destroy).Unscaled().For(this);
            var light = icon.material = new Material(hologram);
            Tween.Value(0, 1, FlyTime / 2, share => light.SetFloat("_HologramFade", share)).Unscaled().For(this);
        });
    }

    public override void OnDestroy()
    {
        Tween.Stop(this);
        VaelPopupHyperFixWidthWindow.HideMsg(this);
    }

    private void StartDrag()
    {
        _state = State.Dragged;
        _touchTime = EngineTime.unscaledTime;
        highLight.sceneObject.isActive = true;
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICardPick);
        _bar!.Lift(this);
        BattleCameraController.DisableAllCameraAnim(true);
        BattleCameraController.EnableManualMode(false);
        card.OnStartDrag();
    }

    private void EndDrag(float cameraRest)
    {
        _state = State.InHand;
        highLight.sceneObject.isActive = false;
        _bar!.PutDown(this);
        BattleCameraController.EnableManualMode(true);
        BattleCameraController.DisableAllCameraAnim(false);
        BattleCameraController.DisableAllCameraAnimForTime(cameraRest);
    }

    /// <summary>Why it left the finger. Pauses can be seen, and of lost ships others tell.</summary>
    private void TellWhy()
    {
        if (!Battle.isRunning || card.skill.CheckUnit() == null)
            return;
        var why = _bar!.CanPay(card) ? card.whyNotText : VaelLocalization.GetScene("BattleMsg", "SkillCardPointNotEnough");
        if (why != "")
            VaelMsgScrollManager.ShowMsg(why);
    }

    private void Glide()
    {
        if (_slot != null)
            transform.position = Vector3.Lerp(transform.position, PlaceOf(_slot), 1 - MathF.Exp(-GlideSpeed * EngineTime.unscaledDeltaTime));
    }

    private static Vector3 PlaceOf(RectTransform slot) => Vector2.Transform(slot.rectangle.center, slot.localToWorld).WithDepth(slot.position.Z);

    private void ShowState()
    {
        if (card.isPlayable != _available)
        {
            SetAvailable(!_available);
            _bar.Live()?.Describe(this);
        }

        if (_bar == null)
            return;
        var canPay = _bar.CanPay(card);
        textCost.color = canPay ? _costColor : TextUtils.errorTextColor;
        textWhy.text = canPay && blackMask.color.a >= VeilAlpha ? card.whyNotText : "";
    }

    private void SetAvailable(bool yes)
    {
        _available = yes;
        partical.isActive = psEffectCooldown.isActive = yes && _bar != null;
        if (yes && _bar != null)
            ZTAudioPlayer.PlayOneShot(ZTAudio.UICardAvaliable);
        Tween.Fade(blackMask, yes ? 0 : VeilAlpha, VeilTime).Ease(Ease.OutQuad).Unscaled().For(this);
    }
}
