using System.Globalization;

/// <summary>The hand at the lower edge: the cards of the commanded ship, and the points that pay them.</summary>
public partial class BattleCardPlayPanel : VaelCompiledLuaView
{
    private const float SlideTime = 0.3f, FadeTime = 0.25f, DelayAfterPlay = 0.2f;

    /// <summary>Whoever reaches for a card as his ship is lost means one that is gone.</summary>
    private const float PauseAfterLoss = 0.5f;

    private static readonly string[] _messages =
    [
        BattleCardTable.MessageName_BattleCardDraw, BattleCardTable.MessageName_BattleCardRemove,
        BattleCardTable.MessageName_BattleCardPlay, BattleCardTable.MessageName_BattleCardClearAll,
        BattleCameraController.Message_ManualModeTouchBegin, BattleCameraController.Message_ManualModeTouchEnd,
    ];

    public static BattleCardPlayPanel? instance;

    /// <summary>What a card does, and how to keep one that is being dragged.</summary>
    public CanvasGroup canvasCardDesc, canvasPutBackTip;

    /// <summary>Beside the card that is held.</summary>
    public RectTransform putBackWords;

    /// <summary>Holds the cards, and the one that is dragged, above everything.</summary>
    public RectTransform rootCard, rootDrag;

    /// <summary>Where new cards come from.</summary>
    public RectTransform transWait;

    public Image sliderEnergy;
    public Text textEnergy, textEnergyRecover, textCardDesc;

    /// <summary>Light around points that can't grow any more: from now on they are lost.</summary>
    public SceneObject full;

    /// <summary>One of them parts a point from the next.</summary>
    public RectTransform rootMarks;
    public SceneObject mark;

    /// <summary>Shows the cards that may still be drawn.</summary>
    public Button buttonWaitCards;

    /// <summary>Places of cards, from the left.</summary>
    public List<RectTransform> slots;

    private readonly VaelGradientNumber _cardPointValue = new(0, 1, 0.6f);
    private readonly List<BattleCardPanel> _hand = [];
    private readonly List<BattleCard> _toAdd = [];
    private SceneObject _cardTemplate = null!;
    private Unit? _unit, _marked;
    private BattleCardPlayer? _player;
    private bool _shown, _isChanging;
    private float _addDelay, _descTimer;

    /// <summary>The one card that a finger holds.</summary>
    public BattleCardPanel? dragged { get; private set; }

    private float height => rect!.size.Y;

    public override void Awake()
    {
        instance = this;
        SetMessageNamespace(BattleMessage.NS);
        _cardTemplate = VaelResourceManager.instance.LoadAsset<SceneObject>("GUI/Prefab", "BattleCardPanel")!;
        canvasCardDesc.sceneObject.isActive = false;
        canvasPutBackTip.alpha = 0;
        rect!.anchoredPosition = new Vector2(0, -height);
        buttonWaitCards.onClick += ShowWaitCards;
        sceneObject.isActive = false;
    }

    public void Show()
    {
        if (_shown)
            return;
        _shown = true;
        sceneObject.isActive = true;
        RegisterMultiMessage(_messages);
        TakeShip(BattleHumanMainUnitSelect.mainUnit);
    }

    public void Hide()
    {
        if (!_shown)
            return;
        _shown = false;
        RemoveMultiMessage(_messages);
        Slide(-height).Then(() => sceneObject.isActive = false);
        Clear();
    }

    public void Clear()
    {
        ClearHand();
        // Those that are just being played belong to it as well.
        for (var i = rootDrag.childCount - 1; i >= 0; i--)
            rootDrag.Child(i).sceneObject.Destroy();
        MarkShip(false);
        _unit = null;
        _player = null;
    }

    public override void OnMessage(IVaelMessage message)
    {
        if (message.name is BattleCameraController.Message_ManualModeTouchBegin or BattleCameraController.Message_ManualModeTouchEnd)
        {
            var isTouched = message.name == BattleCameraController.Message_ManualModeTouchBegin;
            MarkShip(isTouched);
            if (isTouched)
                HideCardDesc(0);
        }

        if (message.body is not BattleCardTable.UnitCardChangeMessage change || change.unit != _unit)
            return;
        switch (message.name)
        {
            case BattleCardTable.MessageName_BattleCardDraw when !_toAdd.Contains(change.card!):
                _toAdd.Add(change.card!);
                break;
            case BattleCardTable.MessageName_BattleCardPlay:
                _toAdd.Remove(change.card!);
                CardPlay(change.card!);
                break;
            case BattleCardTable.MessageName_BattleCardRemove:
                _toAdd.Remove(change.card!);
                Remove(change.card!).Live()?.sceneObject.Destroy();
                break;
            case BattleCardTable.MessageName_BattleCardClearAll:
                ClearHand();
                break;
        }
    }

    public override void Update()
    {
        ShowTip();
        if (!_shown || !Battle.isRunning || _isChanging)
            return;
        var main = BattleHumanMainUnitSelect.mainUnit.Live();
        if (_unit != main || _player != PlayerOf(main))
        {
            TakeShip(main);
            return;
        }

        if (_player == null)
            return;
        _addDelay = Math.Max(0, _addDelay - GameTime.deltaTime);
        if (_toAdd.Count > 0 && _addDelay == 0)
        {
            var card = _toAdd[0];
            _toAdd.RemoveAt(0);
            DrawCard(card);
        }

        ShowPoints();
    }

    public override void OnDestroy() => Tween.Stop(this);

    /// <summary>The cards of another ship are dealt at once. After a loss the hand sinks first, and without a ship it stays below.</summary>
    private void TakeShip(Unit? ship)
    {
        var isLost = _player != null && (_unit == null || !_unit.isAlive);
        var isUp = _player != null && !isLost;

        // Forgotten at once: the last ship plays on by itself, and what it draws meanwhile is not for this hand.
        Clear();
        if (isUp && PlayerOf(ship) != null)
        {
            Deal(ship);
            return;
        }

        _isChanging = true;
        Slide(-height).Then(() => Tween.After(isLost ? PauseAfterLoss : 0, () =>
        {
            _isChanging = false;
            Deal(ship);
            if (_player != null)
                Slide(0);
        }).Unscaled().For(this));
    }

    private void Deal(Unit? ship)
    {
        _unit = ship;
        _player = PlayerOf(ship);
        if (_player == null)
            return;
        _toAdd.AddRange(_player.GetHandCardList());
        _cardPointValue.Init(_player.cardPoint);
        LayMarks((int)_player.cardPointMax);
        ShowPoints();
        ZTAudioPlayer.PlayOneShot("CardShuffle");
    }

    /// <summary>Whoever looks around finds his ship again.</summary>
    private void MarkShip(bool yes)
    {
        _marked.Live()?.viewCtrl.Live()?.indicatorSet.CloseSelfMarkIndicator(this);
        _marked = yes ? _unit : null;
        _marked.Live()?.viewCtrl.Live()?.indicatorSet.OpenSelfMarkIndicator_HumanCtrl(this, autoHide: false);
    }

    private static BattleCardPlayer? PlayerOf(Unit? ship) => ship.Live()?.aiLogic.Live()?.cardPlayer;

    private ValueTween Slide(float y)
    {
        Tween.Stop(this);
        return Tween.SlideY(rect!, y, SlideTime).Ease(y < 0 ? Ease.InQuad : Ease.OutQuad).Unscaled().For(this);
    }

    private void LayMarks(int points)
    {
        for (var i = rootMarks.childCount - 1; i >= 0; i--)
            rootMarks.Child(i).sceneObject.Destroy();
        for (var i = 1; i < points; i++)
        {
            var line = mark.Copy(rootMarks).rect!;
            line.anchorMin = line.anchorMax = new Vector2((float)i / points, 0.5f);
            line.anchoredPosition = Vector2.Zero;
        }
    }

    private void ShowPoints()
    {
        var player = _player!;
        // Faster than they come, also in a quick battle: a card must not light up before the number has reached its price.
        _cardPointValue.Set(player.cardPoint, 4 * player.cardPointRsp);
        _cardPointValue.Update(EngineTime.unscaledDeltaTime);
        var tenths = (int)(Math.Max(0, _cardPointValue.Get()) * 10 + 0.001f);
        textEnergy.text = PointsText(tenths);
        sliderEnergy.fillAmount = player.cardPointMax > 0 ? tenths / 10f / player.cardPointMax : 0;
        full.isActive = player.cardPoint >= player.cardPointMax;
        textEnergyRecover.text = sliderEnergy.fillAmount >= 1 ? "" : GainText((int)MathF.Round(player.cardPointRsp * 10));
    }

    // Both stand there each frame and change seldom.
    private (int, string) _points, _gain;

    private string PointsText(int tenths) =>
        (_points = _points.Item2 != null && _points.Item1 == tenths ? _points : (tenths, $"{tenths / 10}<size=30>.{tenths % 10}</size>")).Item2;

    private string GainText(int tenths) =>
        (_gain = _gain.Item2 != null && _gain.Item1 == tenths ? _gain : (tenths, string.Create(CultureInfo.InvariantCulture, $"+{tenths / 10f:0.0}/s"))).Item2;
}
