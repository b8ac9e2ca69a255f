/// <summary>Three lights over an arrow that go on one after the other, once a second.</summary>
public class ArrowLightAnim : EngineComponent
{
    /// <summary>After a longer frame the lights would jump.</summary>
    private const float LongestFrame = 0.5f;

    private readonly List<Image> _lights = [];
    private float _time;

    public SceneObject typeArrowLight1;
    public SceneObject typeArrowLight2;
    public SceneObject typeArrowLight3;

    public override void Awake()
    {
        foreach (var template in (SceneObject[])[typeArrowLight1, typeArrowLight2, typeArrowLight3])
        {
            var light = template.Copy(transform);
            light.rect!.Fill();
            light.isActive = true;
            light.transform.localAngle = 0;
            light.transform.localScale = Vector3.One;
            _lights.Add(light.Get<Image>()!);
        }

        Show();
    }

    public override void Update()
    {
        if (EngineTime.unscaledDeltaTime > LongestFrame)
            return;
        _time = (_time + EngineTime.unscaledDeltaTime) % 1;
        Show();
    }

    private void Show()
    {
        for (var i = 0; i < _lights.Count; i++)
            _lights[i].enabled = _time > (i + 1) / 4f;
    }
}
