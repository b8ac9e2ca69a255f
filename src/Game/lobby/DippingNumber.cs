/// <summary>A number that dips out of its place and comes back changed.</summary>
public class DippingNumber : EngineComponent
{
    private const float Seconds = 0.1f;

    public float way = 70;

    private float? _rest;

    public void Change(Action write)
    {
        // A quick second press finds it on its way.
        var rest = _rest ??= rect!.anchoredPosition.Y;
        Tween.Stop(rect!);
        Tween.SlideY(rect!, rest - way, Seconds).Unscaled().Then(() =>
        {
            write();
            Tween.SlideY(rect!, rest, Seconds).Unscaled();
        });
    }
}
