/// <summary>One of them.</summary>
public abstract class PositionIndicator : EngineComponent
{
    public bool inShown, autoFreeWhenHidden;
    public bool inUse { get; internal set; }

    public abstract PositionIndicator Show(float size, Vector3 p1, Vector3 p2, Color color, object? data = null);
    public abstract PositionIndicator Hide(float time);
    public abstract PositionIndicator ShowEmpty();
}
