/// <summary>A plain shield: a bubble that breathes, and lights up on the side that is hit.</summary>
public class ShieldNormal : Shield
{
    private const int Shines = 3;
    private const float BubbleSize = 1.05f;

    /// <summary>Shields of a greater radius are paler, or they would outshine their ships.</summary>
    private const float BigRadius = 250;

    private readonly List<ShieldShineEffect> _shines = [];
    private ShieldOnEffect? _bubble;

    public override void Init(Unit unit)
    {
        base.Init(unit);
        if (_bubble != null)
            return;
        _bubble = Make<ShieldOnEffect>(transform, BubbleSize, 0);
        if (_bubble == null)
            return;
        for (var i = 0; i < Shines; i++)
            if (Make<ShieldShineEffect>(_bubble.transform, 1, -30) is var shine && shine != null)
                _shines.Add(shine);
        _bubble.sceneObject.isActive = isActive;
    }

    public override void Active(bool showAnim = true, bool forceCloseFirst = false)
    {
        base.Active(showAnim, forceCloseFirst);
        Show();
    }

    public override void Deactive(bool showAnim = true)
    {
        base.Deactive(showAnim);
        Show();
    }

    protected override void OnTakeDamageEffect(in Hit hit, int realDamage)
    {
        if (!DisplayEffectDetailOption.shieldHitOnEffect || _shines.Count == 0)
            return;
        // The one that is dark, or else the one that is next.
        var free = _shines[0];
        foreach (var shine in _shines)
            if (shine.playLeftTime < free.playLeftTime)
                free = shine;
        const float sector = 60;
        free.Play(MathF.Round(VaelDir2D.DirToAngle(hit.target.point - transform.position.Flat()) / sector) * sector);
    }

    private void Show()
    {
        if (_bubble != null)
            _bubble.sceneObject.isActive = isActive;
    }

    private T? Make<T>(Transform under, float size, float angle) where T : ShieldMesh
    {
        var template = VaelResourceManager.instance!.LoadAsset<SceneObject>("Shield", typeof(T).Name);
        if (template == null)
            return null;
        var effect = template.Copy().Get<T>()!;
        effect.transform.SetParent(under, keepWorld: false);
        effect.transform.localPosition = default;
        effect.transform.localAngle = angle;
        effect.transform.localScale = new Vector3(size);
        effect.alphaScale = shieldRadiusX > BigRadius ? 0.66f : 1;
        effect.SetColor(useFactionColor && unit!.model.Live() is { } hull ? hull.color : color);
        Effect.SetOrder(unit!.mainFrame, effect.sceneObject, Const.SortingOrder_Shield);
        return effect;
    }
}
