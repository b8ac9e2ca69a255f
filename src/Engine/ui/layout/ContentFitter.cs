/// <summary>Gives its own object the size that its content asks for.</summary>
public sealed class ContentFitter : EngineComponent, ILayoutController
{
    public bool fitsWidth { get; set => Set(ref field, value); }
    public bool fitsHeight { get; set => Set(ref field, value); } = true;

    /// <summary>Content that asks for more width gets this one; 0 for no limit.</summary>
    public float mostWidth;

    public void Arrange(int axis)
    {
        if (!(axis == 0 ? fitsWidth : fitsHeight))
            return;
        var size = rect!.size;
        size[axis] = Layout.Preferred(transform, axis);
        if (axis == 0 && mostWidth > 0)
            size.X = Math.Min(size.X, mostWidth);
        rect.size = size;
    }

    public override void OnEnable() => Layout.Mark(transform);

    private void Set(ref bool field, bool value)
    {
        field = value;
        if (isAwake)
            Layout.Mark(transform);
    }
}
