/// <summary>A panel that unfolds below its button, row by row, and folds at the next touch.</summary>
public class WindowShowWithEffect : EngineComponent
{
    private const float WholePicture = 2.5f;

    /// <summary>The finger came down on the panel.</summary>
    private bool _isOnPanel;

    public Button buttonShow;
    public SceneObject panel;

    /// <summary>Lets the panel's picture grow out of dots.</summary>
    public Material panelMaterial;

    /// <summary>Points the other way while the panel is open.</summary>
    public Image arrow;

    public CanvasGroup[] fadeGroups = [];
    public float showTime = 0.3f;
    public float delayTime = 0.2f;

    /// <summary>Between one row and the next.</summary>
    public float listTime = 0.02f;

    public bool shown { get; private set; }

    public bool isAni { get; private set; }

    public override void Awake()
    {
        buttonShow.onClick += OnClickButtonShow;

        // The material of the content belongs to everybody.
        var own = new Material(panelMaterial);
        foreach (var graphic in panel.GetAllBelow<Graphic>(inactive: true))
            if (graphic.material == panelMaterial)
                graphic.material = own;
        panelMaterial = own;
    }

    /// <summary>A page that comes back has its panels folded.</summary>
    public override void OnEnable()
    {
        Tween.Stop(this);
        Tween.Stop(arrow.transform);
        arrow.transform.localScale = Vector3.One;
        panel.isActive = shown = isAni = false;
    }

    public void OnClickButtonShow()
    {
        if (isAni || shown)
            return;
        panel.isActive = shown = isAni = true;
        Unfolded.Add(this, Hide);
        Turn(-1, 1);
        Unfold(0, WholePicture, 0, () => isAni = false);
        for (var i = 0; i < fadeGroups.Length; i++)
            FadeRow(fadeGroups[i], 0, 1, delayTime + listTime * i);
    }

    public void Hide()
    {
        if (!shown)
            return;
        shown = false;
        isAni = true;
        Unfolded.Remove(this);
        Turn(1, showTime);
        Unfold(WholePicture, 0, delayTime, () => panel.isActive = isAni = false);
        for (var i = 0; i < fadeGroups.Length; i++)
            FadeRow(fadeGroups[^(i + 1)], 1, 0, listTime * i);
    }

    public override void Update()
    {
        foreach (var touch in Input.touches)
        {
            // A row is chosen when the finger leaves it: until then it stays.
            if (touch.phase == TouchPhase.Began)
                _isOnPanel = !OutsideTouch.Began(panel.transform);

            // A double click on the button must not fold it again.
            if (touch.phase == TouchPhase.Began ? !_isOnPanel && !isAni : touch.isOver && _isOnPanel)
                Hide();
        }
    }

    private void Turn(float scaleY, float seconds) => Tween.Scale(arrow.transform, new Vector2(1, scaleY), seconds).Unscaled();

    private void Unfold(float from, float to, float delay, Action then)
    {
        Tween.Stop(this);
        Tween.Value(from, to, showTime, fade => panelMaterial.SetFloat("_HalftoneFade", fade)).Delay(delay).For(this).Unscaled().Then(then);
    }

    private void FadeRow(CanvasGroup row, float from, float to, float delay)
    {
        // It may still wait to be seen.
        Tween.Stop(row);
        Tween.Fade(row, to, showTime).From(from).Delay(delay).Unscaled();
    }
}
