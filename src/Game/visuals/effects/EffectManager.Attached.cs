/// <summary>Effects that hang on a point of a model for as long as it lives.</summary>
public sealed partial class EffectManager
{
    // Points of a model that get an effect by their names: from which level of detail on, and at the low level only every so many.
    private static readonly (string name, int level, int interval)[] _childKinds =
        [("Indicator", 1, 0), ("Drone", 1, 0), ("Light", 1, 2), ("Halo", 1, 4), ("Trail", 1, 2), ("MovePS", 2, 0)];

    private static readonly int[] _childCounters = new int[_childKinds.Length];

    public static Effect? CreateAttachEffect(string effectType, string effectSubName, Model model, Transform pointOn) =>
        CreateAttachEffect(effectType, effectSubName, model, pointOn, Color.clear, 0);

    /// <param name="effectColor">Where the style has none of its own; transparent for that of the point or the model.</param>
    /// <param name="effectScale">0 for none.</param>
    public static Effect? CreateAttachEffect(string effectType, string effectSubName, Model model, Transform pointOn, Color effectColor, float effectScale)
    {
        if (!FindLook(effectType, effectSubName, model.style, out var look, out var template))
            return null;
        var effect = look.recyclable ? manager!.TakeFree(template.name) : null;
        if (effect != null)
            effect.transform.localScale = template.transform.localScale;
        else
            effect = MakeNew(template, template.name, nameof(CreateAttachEffect));
        if (effect == null)
            return null;
        if (look.mode is EffectPlayMode.OneOff or EffectPlayMode.PlayOneTime)
            effect.SetDuration(look.duration, 0);
        return manager!.Attach(effect, look, model, pointOn, effectColor, effectScale, Vector3.Zero, look.recyclable);
    }

    /// <summary>The effect of a child node, whose name says which one: "Light", "Light.Red".</summary>
    public static Effect? CreateChildAttachEffect(string effectType, Model model, Transform child)
    {
        var name = GetStyleFromChildName(effectType, child.name);
        if (!FindLook(effectType, name, model.style, out var look, out var template))
            return null;
        if (look.mode == EffectPlayMode.OneOff)
        {
            VaelLog.Error($"CreateChildAttachEffect: cannot create OneOff Effect for child-attach-effect: {effectType}.{name}");
            return null;
        }

        if (MakeNew(template, template.name, nameof(CreateChildAttachEffect)).Live() is not { } effect)
            return null;

        // A little nearer than the hull it sits on.
        return manager!.Attach(effect, look, model, child, Color.clear, 0, new Vector3(0, 0, -0.01f), isRecyclable: false);
    }

    /// <summary>Gets an effect that a template has already going.</summary>
    public static void InitFixEffect(Effect effect, Model model)
    {
        var own = effect.Get<EffectParams>();
        var begun = Begin(effect.SortOrder(model, 0), own is { useColor: true } ? own.color : model.color, model);
        if (own is not null)
            begun.Live()?.ApplyParams(own);
    }

    /// <summary>Lamps, halos, trails: one effect for each node of the model that asks for one by its name.</summary>
    public static List<Effect> CreateChildrenEffects(Model model, List<Effect> effects)
    {
        for (var i = 0; i < model.transform.childCount; i++)
        {
            var child = model.transform.Child(i);
            if (child.sceneObject.tag != Const.Tag_ChildrenEffectNode)
                continue;
            for (var kind = 0; kind < _childKinds.Length; kind++)
            {
                var name = _childKinds[kind].name;
                if (!child.name.StartsWith(name) || !IsWanted(kind))
                    continue;
                if (child.childCount > 0)
                    child.Child(0).Get<Effect>()?.Play("");
                else if (CreateChildAttachEffect(name, model, child).Live() is { } effect)
                    effects.Add(effect);
            }
        }

        return effects;
    }

    /// <summary>What stands in the name of a node behind its type; "*" for nothing.</summary>
    public static string GetStyleFromChildName(string type, string n)
    {
        var sign = n.IndexOf('.') is >= 0 and var dot ? dot : n.IndexOf('_');
        return n == type || sign < 0 ? "*" : n[(sign + 1)..];
    }

    private static bool IsWanted(int kind)
    {
        var (_, least, interval) = _childKinds[kind];
        var level = DisplayEffectDetailOption.childEffectCreateLevel;
        if (level < least)
            return false;
        return level > 1 || interval < 1 || (_childCounters[kind] = (_childCounters[kind] + 1) % interval) == 0;
    }

    private Effect? Attach(Effect effect, EffectStyle look, Model model, Transform pointOn, Color color, float scale, Vector3 place, bool isRecyclable)
    {
        var own = pointOn.Get<EffectParams>();
        var size = effect.transform.localScale * (scale > 0 ? scale : 1) * (look.scale > 0 ? look.scale : 1);
        if (look.attachWithModelScale || own is { attachWithModelScale: true })
            size *= pointOn.localScale * model.refScale;
        if (own is { useScale: true })
            size *= own.scale;

        // Set while nothing is above it: this is its size in the world.
        effect.transform.localScale = size;
        effect.transform.SetParent(pointOn);
        effect.transform.localPosition = place;
        effect.transform.localAngle = 0;

        DealEffectAudio(effect, look, useAudio2: false);
        HandOut(effect, look, isRecyclable, model.sceneObject);
        effect.SortOrder(model, look.sortOrder);
        var begun = Begin(effect,
            look.color.a > 0 ? look.color : color.a > 0 ? color : own is { useColor: true } ? own.color : model.color, model);
        if (own is not null)
            begun.Live()?.ApplyParams(own);
        return begun;
    }
}
