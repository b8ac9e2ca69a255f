#pragma warning disable SA1649, SA1402 // one picture of a pointer for taps, one for drags

/// <summary>A hand, circles around the place that it touches, and four marks that point there.</summary>
public abstract class PointerPicture(float reach) : EngineComponent
{
    private const float TurnAngle = 30, TurnTime = 0.25f;

    private static readonly Vector2[] _outwards = [new(-1, 0), new(0, 1), new(1, 0), new(0, -1)];

    public Image mouse, pointCircle, pointCircleInner, pointCircleInner1, pointCircleInner2;
    public Transform triangleRoot;

    /// <summary>Left, up, right, down.</summary>
    public Transform[] triangles;

    /// <summary>How far the marks move.</summary>
    public float triangleMoveValue = reach;

    private Vector2[] _places = [];

    public override void Awake()
    {
        _places = Array.ConvertAll(triangles, mark => mark.localPosition.Flat());
        Connect(Get<VaelUIGuidePointer>()!);
    }

    public override void OnEnable()
    {
        foreach (var turning in (Transform[])[pointCircle.transform, triangleRoot])
            Tween.Turn(turning, TurnAngle, TurnTime).Relative().Loop(LoopMode.GoOn).Unscaled().For(this);
    }

    public override void OnDisable() => Tween.Stop(this);

    protected abstract void Connect(VaelUIGuidePointer pointer);

    protected void Appear(float time, float marks)
    {
        pointCircle.transform.localScale = triangleRoot.localScale = new Vector3(marks, marks, 1);
        mouse.transform.localScale = new Vector3(0, 0, 1);
        Grow(mouse.transform, 1, time, 0);
    }

    protected void Grow(Transform what, float scale, float time, float delay) => Tween.Scale(what, scale, time).Delay(delay).Unscaled().For(this);

    /// <summary>Moves the marks: 0 is where they rest, 1 the furthest out.</summary>
    protected void MoveMarks(float far, float scale, float time, float delay)
    {
        foreach (var (i, mark) in triangles.Index())
        {
            Tween.MoveLocal(mark, MarkPlace(i, far), time).Delay(delay).Unscaled().For(this);
            Grow(mark, scale, time, delay);
        }
    }

    private protected Vector3 MarkPlace(int mark, float far) => new(_places[mark] + _outwards[mark] * triangleMoveValue * far, 0);
}

public class Pointer_NormalClick() : PointerPicture(30)
{
    public float duration = 0.2f;

    protected override void Connect(VaelUIGuidePointer pointer) =>
        (pointer.onShow, pointer.onLoop, pointer.onPress) = (time => Appear(time, 1), _ => Tap(), _ => Tap());

    private void Tap()
    {
        Grow(mouse.transform, 0.8f, duration, 0);
        Grow(mouse.transform, 1, duration, 0.3f);
        MoveMarks(1, 1, duration, 0);
        MoveMarks(0, 0.5f, duration, 0.3f);
        foreach (var (i, circle) in new[] { pointCircleInner2, pointCircleInner1, pointCircleInner }.Index())
        {
            Grow(circle.transform, 1, duration, 0.1f * i);
            Grow(circle.transform, 0, duration, 0.2f + 0.1f * i);
        }
    }
}

public class Pointer_NormalDrag() : PointerPicture(50)
{
    private const float Closed = 0.55f, Closest = 0.45f, ClosingTime = 0.1f, BreathTime = 0.2f, Swollen = 1.15f;

    public Text text;

    public override void OnEnable()
    {
        base.OnEnable();
        text.transform.localScale = Vector3.One;
        Tween.Scale(text.transform, Swollen, BreathTime).Loop(LoopMode.ThereAndBack).Unscaled().For(this);
    }

    protected override void Connect(VaelUIGuidePointer pointer)
    {
        pointer.onShow = time => Appear(time, 0);
        pointer.onDragPress = (time, _) => Press(time);
        pointer.onDragMove = _ => Move();
        pointer.onDragRelease = Release;
    }

    private void Press(float time)
    {
        Tween.Stop(pointCircle);
        triangleRoot.localScale = Vector3.One;
        Grow(mouse.transform, 0.8f, time, 0);
        MoveMarks(1, 1, time, 0);

        // It opens, closes around the finger, and breathes while that holds.
        var circle = pointCircle.transform;
        circle.localScale = new Vector3(0, 0, 1);
        Grow(circle, 1, time * 0.66f, 0);
        Grow(circle, Closed, time * 0.33f, time * 0.66f);
        ForPhase(Tween.Scale(circle, 0.85f, BreathTime)).Delay(time).Loop(LoopMode.ThereAndBack);
        Circles(1, time, pointCircleInner2, pointCircleInner1, pointCircleInner);
    }

    /// <summary>The marks close around the finger, and hold it until the release.</summary>
    private void Move()
    {
        Tween.Stop(pointCircle);
        foreach (var (i, mark) in triangles.Index())
        {
            ForPhase(Tween.MoveLocal(mark, MarkPlace(i, 1) * Closest, ClosingTime));
            ForPhase(Tween.Scale(mark, Closest, ClosingTime));
            ForPhase(Tween.MoveLocal(mark, MarkPlace(i, 0) * Closed, BreathTime)).Delay(ClosingTime).Loop(LoopMode.ThereAndBack);
            ForPhase(Tween.Scale(mark, Closed, BreathTime)).Delay(ClosingTime).Loop(LoopMode.ThereAndBack);
        }
    }

    private void Release(float time)
    {
        Tween.Stop(pointCircle);
        Grow(mouse.transform, 1, time, 0);
        MoveMarks(0, 0, time, 0);
        Circles(Closed, time, pointCircleInner, pointCircleInner1, pointCircleInner2);
    }

    /// <summary>Ends when the hand does something else.</summary>
    private ValueTween ForPhase(ValueTween tween) => tween.Unscaled().For(this).For(pointCircle);

    /// <summary>One after the other.</summary>
    private void Circles(float scale, float time, params Image[] circles)
    {
        foreach (var (i, circle) in circles.Index())
            Grow(circle.transform, scale, time, 0.15f * i);
    }
}
