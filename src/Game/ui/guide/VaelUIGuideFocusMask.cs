/// <summary>Darkens everything but what the step shows. The holes close in from afar, then they breathe.</summary>
public class VaelUIGuideFocusMask : VaelUIGuideMask
{
    private const float CloseTime = 0.5f, BreathTime = 0.2f;

    /// <summary>How many times larger the holes are when they begin to close.</summary>
    private const float Wide = 5;

    /// <summary>Half sizes of holes against those of the places that they show.</summary>
    private const float Tight = 0.75f;

    private const float NoHole = 10000;

    private float _alpha, _beginTime;
    private Material _veil = null!;

    public override void Awake()
    {
        base.Awake();
        _alpha = image.color.a;
        image.material = _veil = new Material("Hidden/VaelUI/UIGuide-FocusMask");
    }

    public override void Show()
    {
        base.Show();
        Open();
    }

    public override void Hide()
    {
        base.Hide();
        Open();
    }

    /// <summary>Nothing is accepted before the holes have closed in.</summary>
    public override void Execute(VaelUIGuideFocus[] focus, VaelUIGuideInfoMask infoMask, Action? onLeave, float inputDelay)
    {
        base.Execute(focus, infoMask, onLeave, inputDelay > 0 ? inputDelay : CloseTime);
        _beginTime = EngineTime.unscaledTime;
        Tween.Fade(image, _alpha, CloseTime).Unscaled();
        LateUpdate();
    }

    /// <summary>The holes follow what they show.</summary>
    public override void LateUpdate()
    {
        if (focus is null)
            return;
        var area = rect!.rectangle;
        _veil.SetVector("_Rect", new Vector4(area.min, area.width, area.height));
        Place(focus[0], "");
        Place(focus[1], "2");
        image.MarkVertices();
    }

    /// <summary>A step without a place to show darkens nothing.</summary>
    private void Place(VaelUIGuideFocus place, string hole)
    {
        place.UpdatePosition();
        if (!place.isValid)
            return;
        var center = transform.FromScreen(place.position);
        var size = (transform.FromScreen(place.position + place.size) - center) * Tight * Breath();
        _veil.SetVector("_Center" + hole, new Vector4(center, 0, 0));
        _veil.SetFloat("_Width" + hole, size.X);
        _veil.SetFloat("_Height" + hole, size.Y);
    }

    private float Breath()
    {
        var time = EngineTime.unscaledTime - _beginTime;
        if (time < CloseTime)
            return Wide + (1 - Wide) * (time / CloseTime);
        var breath = (time - CloseTime) / BreathTime % 2;
        return 1 + 0.1f * (breath < 1 ? breath : 2 - breath);
    }

    private void Open()
    {
        Tween.Stop(image);
        image.color = image.color.WithAlpha(0);
        _veil.SetFloat("_Width", NoHole);
        _veil.SetFloat("_Height", NoHole);
        _veil.SetFloat("_Width2", 0);
    }
}
