/// <summary>A hand that shows again and again what to do. It follows what it points at, and tells its picture when to move.</summary>
public class VaelUIGuidePointer : EngineComponent
{
    private const float AppearTime = 0.3f;

    /// <summary>After a longer frame nobody has seen the last movement.</summary>
    private const float LongFrame = 0.5f;

    /// <summary>Where the hand stands, in half sizes of the target from its middle.</summary>
    public Vector2 dir;

    public Text? text;

    // What the picture does, and in how many seconds.
    public Action<float>? onShow, onLoop, onPress, onDragMove, onDragRelease;
    /// <summary>
    /// Gets the press and hold times apart, though both pass within the one Press phase, which
    /// lasts for their sum.
    /// </summary>
    public Action<float, float>? onDragPress;

    private VaelUIGuideFocus[]? _focus;
    private VaelUIGuideInfoPointer _info = null!;
    /// <summary>
    /// _timer holds the seconds left in the phase and may fall below zero. _moveTimer counts up
    /// instead, and only during Move.
    /// </summary>
    private float _timer, _moveTimer;
    private Phase _phase;

    private enum Phase { Begin, Loop, Press, Move, Release, Wait }

    private bool isDrag => _info.inputAction == VaelUIGuideInputActionType.Drag;

    /// <summary>
    /// focus[0] is what the hand points at. For a drag focus[1] is where it ends, and it is not
    /// read for other actions. Nothing appears if a needed focus is invalid or the action has no
    /// place to point at.
    /// </summary>
    public void Show(VaelUIGuideFocus[] focus, VaelUIGuideInfoPointer info)
    {
        _focus = focus;
        _info = info;
        if (!focus[0].isValid || info.inputAction is VaelUIGuideInputActionType.None or VaelUIGuideInputActionType.TouchAnywhere
            || (isDrag && !focus[1].isValid))
            return;
        _timer = AppearTime;
        _phase = Phase.Begin;
        sceneObject.isActive = true;
        Place();
        onShow?.Invoke(AppearTime);
        if (text.Live() is not { } words)
            return;
        words.text = VaelUIGuide.instance!.GetLangText(info.textKey);
        // The words stay hidden while the hand appears. Next switches them on when Begin ends.
        words.sceneObject.isActive = false;
    }

    public void Hide()
    {
        sceneObject.isActive = false;
        _focus = null;
    }

    public override void Update()
    {
        if (_focus is null)
            return;
        // A frame over half a second counts as no time, so the phase waits where it is instead of
        // running out unseen.
        var seconds = EngineTime.unscaledDeltaTime > LongFrame ? 0 : EngineTime.unscaledDeltaTime;
        _timer -= seconds;
        if (_phase == Phase.Move)
            _moveTimer += seconds;
        if (_timer <= 0)
            Next();
        // Comes after Next, so the hand already stands where the new phase wants it in this frame.
        Place();
    }

    /// <summary>
    /// Called when a phase has run out. A drag goes Begin, Press, Move, Release, Wait and back to
    /// Press. A press goes Begin, Loop, Press, Loop. Other actions stay in Loop and start it anew.
    /// </summary>
    private void Next()
    {
        // _phase is still the one that ends here. In a drag the words therefore show during Press
        // and are hidden from Move until Wait is over.
        if (text.Live() is { } words)
            words.sceneObject.isActive = !isDrag || _phase is Phase.Begin or Phase.Wait;
        switch (_phase)
        {
            case Phase.Begin or Phase.Wait when isDrag:
                Go(Phase.Press, _info.pressTime + _info.holdTime);
                onDragPress?.Invoke(_info.pressTime, _info.holdTime);
                break;
            case Phase.Press when isDrag:
                _moveTimer = 0;
                Go(Phase.Move, _info.dragTime);
                onDragMove?.Invoke(_info.dragTime);
                break;
            case Phase.Move:
                Go(Phase.Release, _info.pressTime);
                onDragRelease?.Invoke(_info.pressTime);
                break;
            case Phase.Release:
                Go(Phase.Wait, _info.loopTime);
                onLoop?.Invoke(_info.loopTime);
                break;
            case Phase.Loop when _info.inputAction == VaelUIGuideInputActionType.Press:
                Go(Phase.Press, _info.pressTime);
                onPress?.Invoke(_info.pressTime);
                break;
            default:
                // Read before Go overwrites the phase.
                var isFirst = _phase == Phase.Begin;
                Go(Phase.Loop, _info.loopTime);
                onLoop?.Invoke(_info.loopTime);
                // With a loopTime of 0 the first press follows in the same frame. The inner call
                // lands in the Press case, so it goes no deeper.
                if (isFirst && _timer <= 0 && _info.inputAction == VaelUIGuideInputActionType.Press)
                    Next();
                break;
        }
    }

    /// <summary>What the last phase took too long the next one has less.</summary>
    private void Go(Phase phase, float seconds)
    {
        _phase = phase;
        // Added, not set: with -0.02 left over and 0.5 seconds to come, the new phase gets 0.48.
        _timer += seconds;
    }

    private void Place()
    {
        // Share of the way from the first focus to the second: 0.5 seconds into a drag of 2 gives
        // 0.25. The lower bound of 0.001 keeps a dragTime of 0 from dividing by zero.
        var way = _phase switch
        {
            Phase.Move => Math.Clamp(_moveTimer / Math.Max(_info.dragTime, 0.001f), 0, 1),
            Phase.Release or Phase.Wait => 1,
            _ => 0,
        };
        var point = PointOf(_focus![0]);
        // Above 0 only in the phases of a drag, so a single focus is enough for the other actions.
        if (way > 0)
            point = Vector2.Lerp(point, PointOf(_focus[1]), way);
        transform.localPosition = new Vector3(transform.parent!.FromScreen(point), transform.localPosition.Z);
    }

    /// <summary>
    /// Brings the focus up to date first, which is how the hand follows a moving target. With
    /// position (100, 50), size (20, 10), dir (0, 1) and no offset the point is (100, 60).
    /// </summary>
    private Vector2 PointOf(VaelUIGuideFocus focus)
    {
        focus.UpdatePosition();
        return focus.position + (dir + focus.pointerOffset) * focus.size;
    }
}
