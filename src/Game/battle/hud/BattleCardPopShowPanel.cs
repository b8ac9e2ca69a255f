/// <summary>A small card beside the ship that played it. It counts down until the skill acts, then goes into the ship.</summary>
public class BattleCardPopShowPanel : EngineComponent
{
    private const float OwnScale = 0.5f, RestTime = 0.53f, FadeTime = 0.2f, ShrinkTime = 0.4f, EdgeOfScreen = 0.8f, Distance = 6;

    /// <summary>Room for its name at both sides of the screen.</summary>
    private const float Margin = 0.12f;

    private static readonly Color _friend = VaelColor.HexStrToColor("4AA8FFFF"), _foe = VaelColor.HexStrToColor("FF5A46FF");

    public Image icon, frame, glow, fill;
    public Text textName;

    private CanvasGroup _canvas = null!;
    private Action<BattleCardPopShowPanel> _onComplete = null!;
    private Unit? _target;
    private Vector3 _offset;
    private float _prepareTime, _left;
    private bool _isLeaving;

    public override void Awake() => _canvas = sceneObject.Need<CanvasGroup>();

    public void Show(BattleCard card, Unit target, Action<BattleCardPopShowPanel> onComplete)
    {
        _target = target;
        _onComplete = onComplete;
        _isLeaving = false;
        _prepareTime = card.skill.prepareTime;
        _left = RestTime + _prepareTime;
        icon.sprite = card.iconCard;
        frame.color = glow.color = target.playerId == BattlePlayerId.PlayerId_MainPlayer ? _friend : _foe;
        textName.text = card.nameText;
        fill.sceneObject.isActive = _prepareTime > 0;

        var seen = BattleCameraController.Camera.WorldToViewport(target.position);
        var side = seen.X > EdgeOfScreen ? -1 : 1;
        _offset = new Vector3(side * (target.boundRadius + Distance), side < 0 || seen.Y > 0.5f ? -Distance : Distance, 0);
        _canvas.alpha = 0;
        transform.localScale = new Vector3(OwnScale, OwnScale, 1);
        Follow(_offset);
        sceneObject.isActive = true;
        Tween.Fade(_canvas, 1, FadeTime).Ease(Ease.OutQuad).For(this);
    }

    public override void LateUpdate()
    {
        if (_isLeaving)
            return;
        Follow(_offset);
        _left -= GameTime.deltaTime;
        fill.fillAmount = _prepareTime > 0 ? Math.Min(1, _left / _prepareTime) : 0;
        if (_left <= 0)
            Leave();
    }

    public override void OnDestroy() => Tween.Stop(this);

    private void Leave()
    {
        _isLeaving = true;
        if (_target != null && _target.isAlive)
            Tween.Move(transform, PlaceOf(Vector3.Zero), ShrinkTime).Ease(Ease.InQuad).Unscaled().For(this);
        Tween.Scale(transform, 0, ShrinkTime).Ease(Ease.InQuad).Unscaled().For(this).Then(() =>
        {
            sceneObject.isActive = false;
            _onComplete(this);
        });
    }

    private void Follow(Vector3 offset)
    {
        if (_target != null && _target.isAlive)
            transform.position = PlaceOf(offset);
    }

    private Vector3 PlaceOf(Vector3 offset)
    {
        var place = BattleCameraController.Camera.WorldToScreen(_target!.position + offset);
        var edge = Drawing.screenSize.X * Margin;
        return new Vector3(Math.Clamp(place.X, edge, Drawing.screenSize.X - edge), place.Y, transform.position.Z);
    }
}
