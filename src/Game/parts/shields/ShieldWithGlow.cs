using System.Xml.Serialization;

/// <summary>A shield that glows, opens like a flower and ripples where it is hit.</summary>
public class ShieldWithGlow : Shield
{
    [XmlIgnore] public ShieldGlow? glowEffect;

    /// <summary>What moves within the ball as long as it stands, if it has any of that.</summary>
    public ParticleSystem? psEffect;

    /// <summary>Of a ripple, in the world.</summary>
    public float defaultHitRadiusMin = 2.5f, defaultHitRadiusMax = 3;

    /// <summary>The most ripples at once.</summary>
    public int maxHitEffect = 30;

    public override void Awake()
    {
        base.Awake();
        glowEffect = Get<ShieldGlow>();
    }

    public override void Init(Unit unit)
    {
        base.Init(unit);
        var tint = useFactionColor ? unit.model!.color : color;
        if (psEffect != null)
        {
            Effect.SetOrder(unit.mainFrame, psEffect.sceneObject, Const.SortingOrder_Shield);
            if (useInputColor)
                psEffect.startColor = Color.Lerp(tint, Color.white, 0.4f);
        }

        if (glowEffect == null)
            return;
        Effect.SetOrder(unit.mainFrame, glowEffect.sceneObject, Const.SortingOrder_Shield);
        if (!useInputColor)
            return;
        glowEffect.mainColor = tint with { a = 0.5f };
        glowEffect.patternColor = Color.Lerp(tint, Color.white, 0.5f) with { a = 0.5f };
        glowEffect.textureColor = Color.Lerp(tint, Color.black, 0.6f) with { a = 1 };
        glowEffect.hitColor = tint with { a = glowEffect.hitColor.a };
    }

    public override void Active(bool showAnim = true, bool forceCloseFirst = false)
    {
        if (!isActive)
            EditMode_Active(showAnim, forceCloseFirst);
        base.Active(showAnim, forceCloseFirst);
    }

    public override void Deactive(bool showAnim = true)
    {
        if (isActive)
        {
            EditMode_Deactive(showAnim);
            glowEffect.Live()?.HideHits();
        }

        base.Deactive(showAnim);
    }

    public override void EditMode_Active(bool showAnim, bool forceCloseFirst)
    {
        if (forceCloseFirst)
            glowEffect.Live()?.Switch(false, isAnimated: false);
        glowEffect.Live()?.Switch(true, showAnim);
        psEffect.Live()?.Play();
    }

    public override void EditMode_Deactive(bool showAnim)
    {
        glowEffect.Live()?.Switch(false, showAnim);
        psEffect.Live()?.Stop();
    }

    public override void Update()
    {
        base.Update();
        if (unit == null || glowEffect == null)
            return;
        glowEffect.direction = unit.up.Flat();
        if (isActive)
            glowEffect.patternPower = hp > 0 ? 2f * curHp / hp : 0;
    }

    protected override void OnTakeDamageEffect(in Hit hit, int realDamage)
    {
        if (glowEffect != null && glowEffect.hitCount < maxHitEffect && DisplayEffectDetailOption.shieldHitOnEffect)
            glowEffect.Hit(hit.target.point.WithDepth(0), ViewRandom.Range(defaultHitRadiusMin, defaultHitRadiusMax));
    }
}
