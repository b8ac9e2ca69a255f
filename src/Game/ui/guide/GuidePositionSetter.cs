/// <summary>Stands beside a control, as the words or signs of a lesson do, and can lift the control out of what covers it.</summary>
public class GuidePositionSetter : EngineComponent
{
    private const float PulseTime = 0.25f;

    public RectTransform? target;

    /// <summary>In half sizes of the target: 1, 0 is its right edge.</summary>
    public Vector2 offset;

    /// <summary>What is lifted pulses: it grows, or else it fades.</summary>
    public bool showFocusAnim;

    public bool scaleOrFade = true;

    private RectTransform? _lifted;
    private Transform _home = null!;
    private int _index;
    private float _scale, _alpha;

    public void SetTarget(string path)
    {
        var found = SceneObject.Find(path)?.rect;
        if (found != null)
            SetTarget(found);
    }

    public void SetTarget(RectTransform found)
    {
        target = found;
        Place();
    }

    // What it points at may still be on its way, as the hand of cards is at the begin of a battle.
    public override void LateUpdate() => Place();

    /// <summary>Lays the target beside this object, in front of what covers it.</summary>
    public void MC_ShowFront()
    {
        if (_lifted != null || target == null)
            return;
        _lifted = target;
        _home = target.parent!;
        _index = target.siblingIndex;
        _scale = target.localScale.X;
        target.SetParent(transform.parent);
        if (showFocusAnim)
            Pulse(target).Ease(Ease.OutSine).Loop(LoopMode.ThereAndBack).Unscaled().For(this);
    }

    public void MC_Restore()
    {
        if (_lifted == null)
            return;
        Tween.Stop(this);
        _lifted.SetParent(_home);
        _lifted.siblingIndex = _index;
        if (showFocusAnim && scaleOrFade)
            _lifted.localScale = new Vector3(_scale, _scale, 1);
        else if (showFocusAnim)
            _lifted.sceneObject.Need<CanvasGroup>().alpha = _alpha;
        _lifted = null;
    }

    private ValueTween Pulse(RectTransform lifted)
    {
        if (scaleOrFade)
            return Tween.Scale(lifted, _scale * 1.2f, PulseTime);
        var group = lifted.sceneObject.Need<CanvasGroup>();
        _alpha = group.alpha;
        return Tween.Fade(group, 0.6f, PulseTime);
    }

    private void Place()
    {
        if (target == null)
            return;
        Span<Vector2> corners = stackalloc Vector2[4];
        target.GetWorldCorners(corners);
        transform.position = ((corners[0] + corners[2]) / 2 + (corners[2] - corners[0]) / 2 * offset).WithDepth(target.position.Z);
    }
}
