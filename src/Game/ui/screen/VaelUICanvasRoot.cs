/// <summary>Knows how large the whole UI was when it was made.</summary>
public class VaelUICanvasRoot : EngineComponent
{
    /// <summary>The one made last.</summary>
    public static VaelUICanvasRoot instance = null!;

    public RectTransform? rt;

    public static Vector2 SizeDelta => instance.sizeRect;

    public Vector2 sizeRect { get; private set; }

    public override void Awake()
    {
        instance = this;
        rt = rt.Live() ?? rect!;
        sizeRect = rt.size;
    }
}
