using System.Diagnostics.CodeAnalysis;

/// <summary>Makes all effects from the table of their styles, and keeps those that are used up for the next time.</summary>
public sealed partial class EffectManager : Manager<EffectManager>, IBattleManager
{
    /// <summary>Every so many hits show an effect where the player wants to see fewer.</summary>
    private const int HitInterval = 2;

    public static EffectManager? manager { get => instance; set => instance = value; }

    private static int _hits;

    /// <summary>Counts battles, up to 999 and again from 0.</summary>
    public int sceneCounter;

    /// <summary>Free ones wait here.</summary>
    private Transform _recycle = null!;

    /// <summary>Effects that stand free: those that can be used again, and those that cannot.</summary>
    private Transform _public = null!, _fix = null!;

    static EffectManager() => GameLoop.onReset += () =>
    {
        _hits = 0;
        _keys.Clear();
        Array.Clear(_childCounters);
    };

    public static void Init() => Create().BattleBegin();

    public void BattleBegin() => sceneCounter = (sceneCounter + 1) % 1000;
    public void BattleEnd() => Clear();

    public override void Awake()
    {
        base.Awake();
        _recycle = new SceneObject("Recycle", transform).transform;
        _public = new SceneObject("Public", transform).transform;
        _fix = new SceneObject("Fix", transform).transform;
    }

    /// <summary>An effect in the colour and style of a model.</summary>
    public static Effect? CreateEffect(string effectType, string effectSubName, Model model, Vector3 position, Transform? follow = null) =>
        CreateEffect(effectType, effectSubName, model.style, model.color, position, model, follow);

    public static Effect? CreateEffect(string effectType, string effectSubName, string style, Color effectColor, Vector3 position,
        Model? model = null, Transform? follow = null) =>
        CreateEffect(effectType, effectSubName, style, effectColor, 0, position, 0, 0, model, follow, null, useAudio2: false);

    /// <param name="effectColor">Where the style has none of its own.</param>
    /// <param name="effectScale">On top of those of template and style; 0 for none.</param>
    /// <param name="angle">Heading in the world.</param>
    /// <param name="requireDuration">Seconds in which it is to be done; 0 for its own.</param>
    /// <param name="follow">It moves with this; null for an effect that stays where it is.</param>
    public static Effect? CreateEffect(string effectType, string effectSubName, string style, Color effectColor, float effectScale,
        Vector3 position, float angle, float requireDuration, Model? model, Transform? follow, SceneObject? creater, bool useAudio2)
    {
        if (!FindLook(effectType, effectSubName, style, out var look, out var template))
            return null;
        var key = KeyOf(style, effectType, template);
        var effect = manager!.TakeFree(key);
        if (effect == null)
            effect = MakeNew(template, key, nameof(CreateEffect));
        if (effect == null)
            return null;

        if (look.mode is EffectPlayMode.OneOff or EffectPlayMode.PlayOneTime)
            effect.SetDuration(look.duration, requireDuration);

        // The size is that in the world, whatever the effect hangs on.
        var place = effect.transform;
        place.localScale = template.transform.localScale * (look.scale > 0 ? look.scale : 1) * (effectScale > 0 ? effectScale : 1);
        place.SetParent(follow != null ? follow : look.recyclable ? manager._public : manager._fix);
        place.position = position;
        place.angle = angle;

        DealEffectAudio(effect, look, useAudio2);
        manager.HandOut(effect, look, look.recyclable, creater);
        return Begin(effect, look.color.a > 0 ? look.color : effectColor, model);
    }

    public static Effect? CreateHitEffect(bool onShield, string hitEffectName, Model model, Vector3 position, Transform? follow = null) =>
        CreateHitEffect(onShield, hitEffectName, model.style, model.color, position, model, follow);

    public static Effect? CreateHitEffect(bool onShield, string hitEffectName, string style, Color effectColor, Vector3 position,
        Model? model = null, Transform? follow = null)
    {
        var level = DisplayEffectDetailOption.hitEffectCreateLevel;
        if (level < 1 || level == 1 && (_hits = (_hits + 1) % HitInterval) != 0)
            return null;
        return CreateEffect("Hit", hitEffectName, style, effectColor, 0, position, 0, 0, model, follow, null, useAudio2: onShield);
    }

    /// <summary>Sound and when to hear it.</summary>
    /// <param name="useAudio2">The second one: hits on a shield sound unlike those on a hull.</param>
    public static void DealEffectAudio(Effect effect, EffectStyle effectStyle, bool useAudio2)
    {
        // Also where there is none: one that is used again would sound as it did before.
        effect.audioName = (useAudio2 ? effectStyle.audio2 : effectStyle.audio) ?? "";
        effect.audioVolumeScale = effectStyle.audioVolumeScale;
        var isOnce = effectStyle.mode is EffectPlayMode.OneOff or EffectPlayMode.PlayOneTime;
        effect.audioDelay = !isOnce ? 0
            : effectStyle.audioDelayRatio > 0 ? effectStyle.audioDelayRatio * effect.actionRequireDuration
            : Math.Max(0, effectStyle.audioDelay);
    }

    private static bool FindLook(string type, string name, string style, [NotNullWhen(true)] out EffectStyle? look,
        [NotNullWhen(true)] out SceneObject? template)
    {
        look = name == "" ? null : DefineEffectStyle.Get(type, name, style);
        template = look?.protoType as SceneObject;
        Create();
        return template != null;
    }

    private static Effect? MakeNew(SceneObject template, string name, string operation)
    {
        var made = template.Copy();
        made.tag = Const.Tag_Effect;
        if (made.Get<Effect>() is { } effect)
        {
            made.WakeUp();
            made.name = name;
            return effect;
        }

        made.Destroy();
        VaelLog.Error($"EffectManager.{operation}: the template has no effect component: {name}");
        return null;
    }

    /// <summary>Null for one that lacks something: that costs only the effect, not the ship that shows it, nor what waits for it.</summary>
    private static Effect? Begin(Effect effect, Color color, Model? model)
    {
        try
        {
            effect.Init(color, model);
            return effect;
        }
        catch (Exception e)
        {
            VaelLog.Error($"EffectManager: {effect.name} cannot begin: ", e);
            effect.Delete();
            return null;
        }
    }

    private void HandOut(Effect effect, EffectStyle look, bool isRecyclable, SceneObject? creater)
    {
        effect.sceneCounter = sceneCounter;
        effect.isFree = false;
        effect.recyclable = isRecyclable;
        effect.creater = creater;
        effect.effectPlayMode = look.mode;
    }
}
