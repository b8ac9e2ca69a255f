/// <summary>
/// A small card beside the ship that played it: a hologram that becomes solid, and counts down until the skill acts. Then it goes
/// into the ship that acts, which is a friend's if the card is lent.
/// </summary>
public class BattleCardPopShowPanel : EngineComponent
{
    private const float OwnScale = 0.5f, RestTime = 0.9f, FadeTime = 0.2f, ShrinkTime = 0.4f;
    private const float Hologram = 6, HologramSpeed = 18, Halftone = 12, HalftoneSpeed = 36;

    private static readonly Color _friend = VaelColor.HexStrToColor("4AA8FFFF"), _foe = VaelColor.HexStrToColor("FF5A46FF");
    private static readonly string?[] _seconds = new string[100];

    public Image icon, frame, glow, fill;

    /// <summary>From the card to the ship that acts.</summary>
    public Image link;

    public Text textCost, textName, textPrepare;

    /// <summary>Only there while the skill is prepared.</summary>
    public SceneObject panelPrepare;

    /// <summary>The picture wears it until it is solid.</summary>
    public Material hologram;

    private CanvasGroup _canvas = null!;
    private Material _solidifies = null!;
    private Action<BattleCardPopShowPanel> _onComplete = null!;
    private Unit? _target, _actor;
    private Vector2 _offset;
    private float _prepareTime, _shownFor, _hologram, _halftone;
    private bool _isLeaving;

    public override void Awake()
    {
        _canvas = sceneObject.Need<CanvasGroup>();
        _solidifies = new Material(hologram);
    }

    /// <param name="offset">Of its place from the ship, in units of the world.</param>
    public void Show(BattleCard card, Unit target, Vector2 offset, Action<BattleCardPopShowPanel> onComplete)
    {
        _target = target;
        _actor = card.skill.unit;
        _offset = offset;
        _onComplete = onComplete;
        _isLeaving = false;
        _prepareTime = card.skill.prepareTime;
        _shownFor = 0;
        icon.sprite = card.iconCard;
        icon.material = _solidifies;
        _hologram = Hologram;
        _halftone = 0;
        // Not in the colour of its quality: a legendary card of the player's own would look like one of the enemy.
        frame.color = glow.color = link.color = target.playerId == BattlePlayerId.PlayerId_MainPlayer ? _friend : _foe;
        textCost.text = $"{card.pointCost:00}";
        textName.text = card.nameText;
        panelPrepare.isActive = _prepareTime > 0;

        _canvas.alpha = 0;
        transform.localScale = new Vector3(OwnScale, OwnScale, 1);
        Follow();
        sceneObject.isActive = true;
        Tween.Fade(_canvas, 1, FadeTime).Ease(Ease.OutQuad).For(this);
    }

    public bool IsOf(Unit ship) => sceneObject.isActive && _target == ship;

    public bool IsAt(Vector2 place, float reach) =>
        sceneObject.isActive && _target != null && Vector2.Distance(_target.position.Flat() + _offset, place) < reach;

    /// <param name="reach">To both sides of the place.</param>
    public bool IsIn(Vector2 place, Vector2 reach) =>
        sceneObject.isActive && _target != null && Vector2.Abs(_target.position.Flat() + _offset - place) is var way && way.X < reach.X && way.Y < reach.Y;

    public override void LateUpdate()
    {
        if (_isLeaving)
            return;
        Follow();
        Solidify();
        _shownFor += GameTime.deltaTime;
        if (panelPrepare.isActive)
            CountDown(_prepareTime - _shownFor);
        if (_shownFor >= Math.Max(RestTime, _prepareTime))
            Leave();
    }

    public override void OnDestroy() => Tween.Stop(this);

    private void Solidify()
    {
        if (icon.material == null)
            return;
        _hologram = Math.Max(0, _hologram - HologramSpeed * GameTime.deltaTime);
        _halftone = Math.Min(Halftone, _halftone + HalftoneSpeed * GameTime.deltaTime);
        _solidifies.SetFloat("_HologramFade", _hologram);
        _solidifies.SetFloat("_HalftoneFade", _halftone);
        if (_hologram <= 0 && _halftone >= Halftone)
            icon.material = null;
    }

    private void CountDown(float left)
    {
        panelPrepare.isActive = left > 0;
        fill.fillAmount = left / _prepareTime;
        var tenths = Math.Clamp((int)MathF.Ceiling(left * 10), 0, _seconds.Length - 1);
        textPrepare.text = _seconds[tenths] ??= $"{tenths / 10}.{tenths % 10}";
    }

    private void Leave()
    {
        _isLeaving = true;
        link.enabled = false;

        // It would pass over the signs of the ship.
        textName.text = "";
        if (_actor != null && _actor.isAlive)
            Tween.Move(transform, PlaceOf(_actor), ShrinkTime).Ease(Ease.InQuad).Unscaled().For(this);
        Tween.Scale(transform, 0, ShrinkTime).Ease(Ease.InQuad).Unscaled().For(this).Then(Free);
    }

    public void Free()
    {
        Tween.Stop(this);
        sceneObject.isActive = false;
        _onComplete(this);
    }

    private void Follow()
    {
        if (_target == null || !_target.isAlive)
            return;
        transform.position = BattleCardPopShowManager.instance!.Keep(PlaceOf(_target, _offset), PlaceOf(_target));
        PointAtActor();
    }

    /// <summary>Ships fly close together: the line leaves no doubt who does it.</summary>
    private void PointAtActor()
    {
        link.enabled = _actor != null && _actor.isAlive;
        if (!link.enabled)
            return;
        var way = (PlaceOf(_actor!) - transform.position).Flat() / transform.worldScale.X;
        var length = way.Length() - link.rect!.anchoredPosition.X;
        link.enabled = length > 0;
        link.transform.parent!.localAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        link.rect.sizeDelta = link.rect.sizeDelta with { X = Math.Max(0, length) };
    }

    private Vector3 PlaceOf(Unit ship, Vector2 offset = default) =>
        BattleCameraController.Camera.WorldToScreen(ship.position + offset.WithDepth(0)) with { Z = transform.position.Z };
}
