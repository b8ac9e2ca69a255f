/// <summary>Fits the UI to the shape of the screen, also when the player pulls at the window, and a panel to the part without notches.</summary>
public class VaelUIScreenAdjust : EngineComponent
{
    public bool adjustSafeArea;
    public bool adjustMatch = true;

    /// <summary>For screens near the shape for which the game is laid out. 0: their width counts, 1: their height.</summary>
    public float matchWidthOrHeight = 0.5f;

    public CanvasScaler? canvasScaler;

    private Vector2 _fitted;

    public override void Awake()
    {
        if (canvasScaler == null)
            canvasScaler = GetAbove<CanvasScaler>() ?? SceneObject.FindOne<CanvasScaler>();
    }

    public override void Start() => Fit();

    public override void Update()
    {
        if (!_fitted.Equals(Screen.size))
            Fit();
    }

    private void Fit()
    {
        _fitted = Screen.size;
        if (canvasScaler.Live() is { } scaler)
        {
            scaler.match = adjustMatch ? MatchOf(Screen.safeArea.height / Screen.safeArea.width) : matchWidthOrHeight;
            // Whoever looks for a place on the screen in this frame needs the new size of its units.
            scaler.Get<Canvas>()?.FitScreen();
        }

        if (adjustSafeArea)
        {
            var shown = SafeView.Get();
            (rect!.anchorMin, rect.anchorMax) = (shown.min, shown.max);
            (rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.Zero);
        }
    }

    /// <summary>Wide screens would cut off what lies above and below, very high ones what lies at the sides.</summary>
    private float MatchOf(float heightToWidth) => heightToWidth switch
    {
        <= 1.61f => 1,
        <= 1.7877778f => 0.75f,
        > 2.2231481f => 0,
        _ => matchWidthOrHeight,
    };
}

/// <summary>Makes a panel as large as the whole UI, whatever its parent is.</summary>
public class VaelUIScreenAdjustForceFull : EngineComponent
{
    public float offsetX, offsetY;

    public override void Start()
    {
        rect!.anchorMin = rect.anchorMax = new Vector2(0.5f, 0.5f);
        rect.sizeDelta = VaelUICanvasRoot.SizeDelta + new Vector2(offsetX, offsetY);
        rect.anchoredPosition = Vector2.Zero;
    }
}
