/// <summary>Says outright how large an object wants to be in the groups above it. Below 0: as its content says.</summary>
public sealed class LayoutElement : EngineComponent, ILayoutElement
{
    public float minWidth { get; set => Set(ref field, value); } = -1;
    public float minHeight { get; set => Set(ref field, value); } = -1;
    public float preferredWidth { get; set => Set(ref field, value); } = -1;
    public float preferredHeight { get; set => Set(ref field, value); } = -1;
    public float flexibleWidth { get; set => Set(ref field, value); } = -1;
    public float flexibleHeight { get; set => Set(ref field, value); } = -1;

    /// <summary>Groups pass over this object.</summary>
    public bool isIgnored { get; set; }

    public float Minimum(int axis) => axis == 0 ? minWidth : minHeight;
    public float Preferred(int axis) => axis == 0 ? preferredWidth : preferredHeight;
    public float Flexible(int axis) => axis == 0 ? flexibleWidth : flexibleHeight;

    public override void OnEnable() => Layout.Mark(transform);
    public override void OnDisable() => Layout.Mark(transform);

    private void Set(ref float field, float value)
    {
        field = value;
        if (isAwake)
            Layout.Mark(transform);
    }
}
