/// <summary>
/// A mark whose template holds one script: its class has the functions New, Init, Show, ShowEmpty and Hide. It fades by itself,
/// and tells the marks of its ship, which New hands over, when it is gone.
/// </summary>
public class PositionIndicatorLuaBridge : PositionIndicator
{
    private bool _isKnown;

    public override PositionIndicator Show(float size, Vector3 p1, Vector3 p2, Color color, object? data = null)
    {
        if (Begin("Show", out var call))
            call.With(size).With(p1).With(p2).With(color).With(data).Run();
        return this;
    }

    public override PositionIndicator ShowEmpty()
    {
        if (Begin("ShowEmpty", out var call))
            call.Run();
        return this;
    }

    public override PositionIndicator Hide(float time)
    {
        if (Begin("Hide", out var call))
            call.With(time).Run();
        return this;
    }

    public override void Update() { }

    protected override void Init(PositionIndicatorCtrl ctrl)
    {
        if (!_isKnown && Begin("New", out var made))
            made.With(ctrl).Run();
        _isKnown = true;
        if (Begin("Init", out var call))
            call.Run();
    }

    protected override void Draw(float size, Vector3 p1, Vector3 p2, Color color, object? data) { }
    protected override void Fade(float alpha) { }

    private bool Begin(string function, out LuaCall call)
    {
        call = default;
        return Get<BridgeComponent>()?.Table is { } table && table.TryBegin(function, out call);
    }
}
