/// <summary>A mark on the field. It comes and goes softly, and stands still with the battle.</summary>
public abstract class PositionIndicator : EngineComponent
{
    private const float FadeTime = 0.1f;

    private PositionIndicatorCtrl? _ctrl;
    private float _hideTimer, _shownTime;

    /// <summary>Taken, though it may be empty just now.</summary>
    public bool inShown;

    /// <summary>Goes back to its ship's spare marks when it is hidden.</summary>
    public bool autoFreeWhenHidden;

    public bool inUse { get; internal set; }

    /// <param name="size">Width, radius, angle or height of the letters, as the kind needs it.</param>
    public virtual PositionIndicator Show(float size, Vector3 p1, Vector3 p2, Color color, object? data = null)
    {
        if (!sceneObject.isActive)
            _shownTime = 0;
        sceneObject.isActive = true;
        if (size > 0 && color.a > 0)
            Draw(size, p1, p2, color, data);
        else
            ShowEmpty();
        return this;
    }

    /// <summary>At once, or after some seconds.</summary>
    public virtual PositionIndicator Hide(float time)
    {
        _hideTimer = time;
        if (time <= 0)
            End();
        return this;
    }

    public abstract PositionIndicator ShowEmpty();

    public override void Update()
    {
        if (GameTime.pause)
            return;
        _shownTime += GameTime.deltaTime;
        var left = _hideTimer > 0 ? _hideTimer -= GameTime.deltaTime : FadeTime;
        if (left <= 0)
            End();
        else
            Fade(Math.Min(1, Math.Min(_shownTime, left) / FadeTime));
    }

    internal void Take(PositionIndicatorCtrl ctrl, bool autoFree)
    {
        _ctrl = ctrl;
        autoFreeWhenHidden = autoFree;
        inUse = true;
        inShown = true;
        _hideTimer = 0;
        _shownTime = 0;

        // Also when there is nothing to draw yet: its time runs from now on.
        sceneObject.isActive = true;
        Init(ctrl);
    }

    /// <summary>At each new use.</summary>
    protected virtual void Init(PositionIndicatorCtrl ctrl) => ShowEmpty();

    protected abstract void Draw(float size, Vector3 p1, Vector3 p2, Color color, object? data);

    protected abstract void Fade(float alpha);

    private void End()
    {
        sceneObject.isActive = false;
        _ctrl.Live()?.OnHidden(this);
    }
}

/// <summary>One that shows a single thing.</summary>
public abstract class PositionIndicator<T> : PositionIndicator where T : Renderer, IColored
{
    public T shown;

    private Color _color;
    private float _alpha;

    public override PositionIndicator ShowEmpty()
    {
        shown.enabled = false;
        return this;
    }

    protected sealed override void Draw(float size, Vector3 p1, Vector3 p2, Color color, object? data)
    {
        shown.enabled = true;
        _color = color;
        Fade(_alpha);
        transform.position = p1 with { Z = 0 };
        Lay(size, p2, data);
    }

    protected sealed override void Fade(float alpha)
    {
        _alpha = alpha;
        shown.color = _color.WithAlpha(_color.a * alpha);
    }

    protected abstract void Lay(float size, Vector3 p2, object? data);
}

/// <summary>Arrows from one place to another.</summary>
public class PositionIndicatorLine : PositionIndicator<MarkRow>
{
    protected override void Lay(float size, Vector3 p2, object? data) =>
        (shown.from, shown.to, shown.markScale) = (transform.position.Flat(), p2.Flat(), size * 0.1f);
}

/// <summary>A ring, or the frame around a place. It may turn.</summary>
public class PositionIndicatorTarget : PositionIndicator<SpriteRenderer>
{
    /// <summary>Of the drawing, in its own pixels.</summary>
    public float radius = 40;

    public float rotateSpeedInDegree;

    public override void Update()
    {
        base.Update();
        if (!GameTime.pause)
            transform.localAngle += rotateSpeedInDegree * GameTime.deltaTime;
    }

    protected override void Lay(float size, Vector3 p2, object? data) => transform.localScale = new Vector3(size / radius, size / radius, 1);
}

/// <summary>How far guns reach. The place it points to has the inner radius for its depth.</summary>
public class PositionIndicatorSector : PositionIndicator<SectorFan>
{
    protected override void Lay(float size, Vector3 p2, object? data)
    {
        shown.angle = size;
        shown.inner = p2.Z;
        shown.outer = p2.Flat().Length();
        transform.up = p2.Flat();
    }
}

public class PositionIndicatorText : PositionIndicator<TextRenderer>
{
    /// <summary>Height of the letters for a size of 1.</summary>
    private const float LetterSize = 8;

    protected override void Lay(float size, Vector3 p2, object? data)
    {
        shown.text = data as string ?? "";
        shown.size = size * LetterSize;
        transform.up = p2.Flat();
    }
}
