/// <summary>One card in the hand. Dragged up and let go it is played; a touch tells what it does.</summary>
public class BattleCardPanel : EngineComponent, IPointerDown, IDrag, IPointerUp
{
    private const float InitTime = 0.25f, GlideTime = 0.4f, TapTime = 0.5f, DescTime = 5, VeilTime = 0.2f, VeilAlpha = 0.85f;
    private const float CameraRestTime = 1, RiseTime = 0.15f, FlyTime = 0.45f, SparksTime = 0.8f, ReasonTime = 5, AimRadius = 5, WaitTime = 6, SignsHeight = 96;

    /// <summary>What was promised is kept, also when the enemy takes longer to come into reach.</summary>
    private const float LongestWait = 40;

    /// <summary>So near to a ship, in its own size, a finger may still mean it.</summary>
    private const float Beside = 1.5f;

    /// <summary>So much less of its hull has a ship for which help is meant, even where another flies beside it.</summary>
    private const float MuchWorse = 0.2f;

    /// <summary>Most dark cards wait only for the one that is being played, and needn't say so at once.</summary>
    private const float SilentTime = 0.3f, BusyTime = 1;

    /// <summary>Seconds in which a finger may still mean what the card could do a moment ago.</summary>
    private const float JustNow = 2;

    public CanvasGroup canvasSubInfo;
    public Image icon, frame, attr, highLight, blackMask;
    public Text textCost, textName;

    /// <summary>On a dark card that the player could pay.</summary>
    public Text textWhy;
    public SceneObject panelFriendCard;

    /// <summary>The only ship that the card helps.</summary>
    public Image served;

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
    private Vector3 _glideFrom;
    private bool _available, _inPlaying, _wasWaiting, _isMeant;

    /// <summary>Nobody has drawn it, for the ship has no need of it.</summary>
    private bool _isHeldBack;

    private float _initTimer, _glideTimer, _touchTime, _darkTime;

    /// <summary>Seconds since it could last be played.</summary>
    private float _darkFor = float.PositiveInfinity;

    /// <summary>Where the finger is that pulls at it while it can't be lifted. It follows as soon as it can.</summary>
    private Vector2? _pulledTo;

    private string _toldWhy = "";

    public BattleCard card { get; private set; } = null!;

    /// <summary>Another own ship below the finger, although the card helps only the one that plays it.</summary>
    internal Unit? missed { get; private set; }

    private bool isDragged => _bar != null && _bar.dragged == this;
    private bool canLift => _bar != null && _bar.dragged == null && _glideTimer <= 0;

    /// <summary>How high it must be lifted.</summary>
    private float dropHeight => rect!.size.Y / 2 * transform.parent!.worldScale.Y;

    public override void Awake()
    {
        _canvas = sceneObject.Need<CanvasGroup>();
        _costColor = textCost.color;
    }

    /// <param name="bar">The hand in which it lies; without one it can only be looked at.</param>
    /// <param name="rest">So many seconds a touch is not meant for it.</param>
    public void New(BattleCard card, BattleCardPlayPanel? bar, float rest = 0)
    {
        this.card = card;
        _bar = bar;
        _initTimer = InitTime + rest;
        sceneObject.name = card.skill.name;
        icon.sprite = card.iconCard;
        attr.sprite = card.iconPosition;
        frame.color = ConstCommon.partQualityColors[Math.Clamp(card.quality, 0, ConstCommon.partQualityColors.Length - 1)];
        textCost.text = $"{card.pointCost:00}";
        textName.text = card.nameText;
        panelFriendCard.isActive = card.isFriendCard;
        served.sprite = card.onlyFor.Live() is { } ship ? BattleUnitIconPanel.PictureOf(ship) : null;
        served.sceneObject.isActive = served.sprite != null;
        blackMask.sceneObject.isActive = true;
        blackMask.color = blackMask.color.WithAlpha(VeilAlpha);
        partical.isActive = psEffectCooldown.isActive = false;
        highLight.sceneObject.isActive = false;
        _isHeldBack = bar == null && card.skill.IsStateReady() && !card.isNeeded;
        textWhy.text = _isHeldBack ? VaelLocalization.GetUI("BattleCard", "ComesWhenNeeded") : "";
    }

    public void SetSlot(RectTransform slot)
    {
        if (_slot == slot)
            return;
        _slot = slot;
        _glideFrom = transform.position;
        _glideTimer = GlideTime;
    }

    public override void Update()
    {
        if (_inPlaying)
            return;
        Glide();
        if (_initTimer > 0)
        {
            _initTimer -= EngineTime.unscaledDeltaTime;
            return;
        }

        var isPlayable = card.isPlayable && !_isHeldBack;
        if (isPlayable != _available)
            SetAvailable(isPlayable);
        _darkFor = isPlayable ? 0 : _darkFor + EngineTime.unscaledDeltaTime;
        var canPay = _bar == null || _bar.CanPay(card);
        textCost.color = canPay ? _costColor : TextUtils.errorTextColor;
        if (_bar != null)
            SayWhyDark(canPay && !_available && Battle.isPlaying);
        if (_pulledTo is { } finger && _available && canLift)
        {
            Lift();
            transform.position = finger.WithDepth(transform.position.Z);
        }

        if (_wasWaiting && !card.isWaiting)
            TellWhyNot(isPlayable ? VaelLocalization.GetScene("BattleMsg", "AwaitedInVain") : "");
        else if (card.isWaiting && !_available && card.whyNotText != _toldWhy)
            TellWhyItWaits(card.whyNotText);
        _wasWaiting = card.isWaiting;
        highLight.sceneObject.isActive = isDragged || card.isWaiting;
        if (_pulledTo.HasValue || isDragged)
            card.Reserve();
        if (!isDragged)
            return;
        if (_available && Battle.isRunning)
        {
            Point();
            card.OnUpdateDrag();
            return;
        }

        var held = transform.position.Flat();
        ForceStopDrag();
        if (!Battle.isRunning)
            return;
        _pulledTo = held;
        TellWhyNot();
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        _isMeant = _initTimer <= InitTime;
        if (_inPlaying || _initTimer > 0)
            return;
        if (_bar == null)
        {
            VaelPopupHyperFixWidthWindow.ShowMsg(card.descText, VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1)), DescTime, this);
            return;
        }

        if (!_available)
        {
            BattleCardPlayPanel.ShowCardDesc(this);
            BattleCardPlayPanel.HideCardDesc(DescTime);
            return;
        }

        if (canLift)
            Lift();
    }

    private void Lift()
    {
        _pulledTo = null;
        _bar!.Prefer(card);
        ZTAudioPlayer.PlayOneShot(ZTAudio.UICardPick);
        _touchTime = EngineTime.unscaledTime;
        _bar.Lift(this);
        BattleCardPlayPanel.ShowCardDesc(this);
        BattleCameraController.DisableAllCameraAnim(true);
        BattleCameraController.EnableManualMode(false);
        card.OnStartDrag();
    }

    public void OnDrag(PointerEvent eventData)
    {
        if (isDragged)
            transform.position = eventData.position.WithDepth(transform.position.Z);
        else if (_isMeant && !_inPlaying && Battle.isRunning)
            _pulledTo = eventData.position;
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        _pulledTo = null;
        if (!isDragged)
        {
            if (_bar != null && _isMeant && !_inPlaying && Battle.isRunning && eventData.position.Y > eventData.pressPosition.Y + dropHeight)
                PlaySoon(eventData.position.WithDepth(0));
            return;
        }

        var place = transform.position;
        var isHigh = place.Y >= PlaceOf(_slot!).Y + dropHeight;
        Point();
        var isMeant = missed == null;
        EndDrag(card.skill.castEffectCameraAnim ? 0 : CameraRestTime);
        if (isHigh && isMeant && !card.MustTurnTo(EnemyAt(place)) && card.PlayByHand())
        {
            BattleCardPlayPanel.HideCardDesc(0);
            return;
        }

        card.OnEndDrag(useOrCancel: false);
        if (isHigh)
            PlaySoon(place);
        else
            BattleCardPlayPanel.HideCardDesc(EngineTime.unscaledTime - _touchTime < TapTime ? DescTime : 0);
        GlideBack();
    }

    /// <summary>Whoever drops it a moment too early or too late need not do it again.</summary>
    private void PlaySoon(Vector3 onScreen)
    {
        _bar!.StopWaiting();
        var (enemy, other) = (EnemyAt(onScreen), MissedAt(onScreen));
        if (other != null || !card.IsPlayableWithin(WaitTime, enemy, wasInReach: _darkFor < JustNow))
        {
            TellWhyNot(other == null ? "" : BattleCardPlayPanel.OnlyFor(card, other));
            return;
        }

        if (card.MustTurnTo(enemy))
            TellWhyItWaits(VaelLocalization.GetScene("BattleMsg", "SkillTargetAside"));
        else if (!card.isPlayable)
            TellWhyItWaits(card.whyNotText);
        card.Await(enemy, LongestWait);
    }

    private void SayWhyDark(bool isDark)
    {
        var next = isDark ? _darkTime + EngineTime.unscaledDeltaTime : 0;
        if (!isDark)
            textWhy.text = "";
        else if ((int)(next / SilentTime) > (int)(_darkTime / SilentTime))
            textWhy.text = next < BusyTime && !card.skill.CanCast() ? "" : Skill.WithoutStop(card.whyNotText);
        _darkTime = next;
    }

    private void TellWhyItWaits(string reason)
    {
        _toldWhy = reason;
        TellWhyNot($"{_toldWhy}\n{VaelLocalization.GetScene("BattleMsg", "CardWaits")}");
    }

    internal void StopWaiting()
    {
        if (!card.isWaiting)
            return;
        card.StopWaiting();
        _wasWaiting = false;
        VaelPopupTextWindow.HideMsg(this);
    }

    /// <summary>Back into the hand, whatever the finger does.</summary>
    public void ForceStopDrag()
    {
        EndDrag(CameraRestTime);
        card.OnEndDrag(useOrCancel: false);
        BattleCardPlayPanel.HideCardDesc(0);
        GlideBack();
    }

    /// <summary>It goes back to those that wait.</summary>
    public void Leave(Vector3 place)
    {
        _inPlaying = true;
        _canvas.blocksPointer = false;
        Tween.Move(transform, place, GlideTime).Ease(Ease.InQuad).Unscaled().For(this);
        Tween.Fade(_canvas, 0, GlideTime).Ease(Ease.InQuad).Unscaled().For(this).Then(sceneObject.Destroy);
    }

    /// <summary>It has been played: it lights up, flies to its ship and is gone.</summary>
    public void PlayEffect(Unit ship)
    {
        _inPlaying = true;
        textWhy.text = "";
        VaelPopupTextWindow.HideMsg(this);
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
        VaelPopupTextWindow.HideMsg(this);
    }

    /// <summary>A card that is dropped and does nothing never leaves the player guessing.</summary>
    private void TellWhyNot(string reason = "")
    {
        // In place of the description, above the signs of the ship and the words of its captain.
        BattleCardPlayPanel.HideCardDesc(0);
        var point = VaelPopupWindowHelper.GetPopupScreenPoint(rect!, new Vector2(0, 1));
        var height = _bar!.noteBottom + SignsHeight * transform.parent!.worldScale.Y;
        VaelPopupTextWindow.ShowMsg(reason == "" ? card.whyNotText : reason, point with { Y = height }, ReasonTime, this);
    }

    /// <summary>Whoever holds a card over a ship means that one. It goes there, or comes back to him if it would only help another.</summary>
    private void Point()
    {
        card.Aim(EnemyAt(transform.position));
        card.Favour(BattleControlUnitSelectPanel.OwnShipAt(PlaceAt(transform.position).Flat()));
        var below = MissedAt(transform.position);
        if (below == missed)
            return;
        missed = below;
        _bar!.Describe(this);
    }

    /// <summary>
    /// Ships fly on below the finger: one with more of its hull left than the ship that needs the card only got in the way, and so did one
    /// beside that ship, unless it is much worse off.
    /// </summary>
    private Unit? MissedAt(Vector3 onScreen)
    {
        var (helped, place) = (card.onlyFor, PlaceAt(onScreen).Flat());
        var below = helped == null || !card.isCare ? null : BattleControlUnitSelectPanel.OwnShipAt(place);
        if (below == null || below == helped || below.hullShare > helped!.hullShare)
            return null;
        var reach = below.hullShare < helped!.hullShare - MuchWorse ? 0 : Beside * helped.boundRadius;
        return Vector2.Distance(helped.position.Flat(), place) < reach ? null : below;
    }

    private static Vector3 PlaceAt(Vector3 onScreen) => BattleCameraController.Camera.ScreenToWorld(onScreen) with { Z = 0 };

    /// <summary>The card hides whom the player means: beside the hull will do, for a ring shows who it is.</summary>
    internal static Unit? EnemyAt(Vector3 onScreen) =>
        UnitManager.SearchNearestUnit(PlaceAt(onScreen), BattlePlayerId.PlayerId_DefaultEnemy, AimRadius, UnitType.LvLarge);

    private void EndDrag(float cameraRest)
    {
        missed = null;
        _bar!.PutDown(this);
        BattleCameraController.EnableManualMode(true);
        BattleCameraController.DisableAllCameraAnim(false);
        BattleCameraController.DisableAllCameraAnimForTime(cameraRest);
    }

    private void GlideBack() => (_glideFrom, _glideTimer) = (transform.position, GlideTime / 2);

    private void Glide()
    {
        if (_slot == null || isDragged)
            return;
        _glideTimer = Math.Max(0, _glideTimer - EngineTime.unscaledDeltaTime);
        var left = _glideTimer / GlideTime;
        transform.position = Vector3.Lerp(PlaceOf(_slot), _glideFrom, left * left);
    }

    private static Vector3 PlaceOf(RectTransform slot) => Vector2.Transform(slot.rectangle.center, slot.localToWorld).WithDepth(slot.position.Z);

    private void SetAvailable(bool yes)
    {
        _available = yes;
        partical.isActive = psEffectCooldown.isActive = yes && _bar != null;
        if (_bar != null)
            _bar.Describe(this);
        if (yes && _bar != null)
            ZTAudioPlayer.PlayOneShot(ZTAudio.UICardAvaliable);
        Tween.Fade(blackMask, yes ? 0 : VeilAlpha, VeilTime).Ease(Ease.OutQuad).Unscaled().For(this);
    }
}
