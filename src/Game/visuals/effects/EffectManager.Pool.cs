/// <summary>Effects that have ended wait under their name until one like them is wanted.</summary>
public sealed partial class EffectManager
{
    private static readonly Dictionary<(string style, string type, SceneObject template), string> _keys = [];

    private readonly Dictionary<string, Queue<Effect>> _free = [];

    /// <summary>The battle is over: what was not used in it goes, what is still to be seen waits for the next one.</summary>
    public static void Clear()
    {
        if (manager == null)
            return;
        foreach (var waiting in manager._free.Values)
            for (var i = waiting.Count; i > 0; i--)
            {
                var effect = waiting.Dequeue();
                if (effect == null)
                    continue;
                if (effect.sceneCounter == manager.sceneCounter)
                    waiting.Enqueue(effect);
                else
                    effect.Delete();
            }

        for (var i = manager._public.childCount - 1; i >= 0; i--)
            manager.PutAway(manager._public.Child(i).sceneObject);
    }

    public static void Free(Effect effect)
    {
        if (effect.isFree)
            VaelLog.Info2("EffectManager.Free: already free: " + effect.name);
        else if (effect == null)
            return;
        else if (!effect.recyclable)
            VaelLog.Warning("EffectManager.Free: a not recyclable effect call Free: " + effect.name);
        else if (manager == null || effect.sceneCounter != manager.sceneCounter)
            effect.Delete();
        else
            manager.Keep(effect);
    }

    private void Keep(Effect effect)
    {
        effect.isFree = true;
        effect.sceneObject.isActive = false;
        effect.transform.SetParent(_recycle);
        if (!_free.TryGetValue(effect.name, out var waiting))
            _free[effect.name] = waiting = new Queue<Effect>();
        waiting.Enqueue(effect);
    }

    private void PutAway(SceneObject left)
    {
        var effect = left.Get<Effect>();
        if (effect is { recyclable: true, isFree: false })
        {
            effect.Free();
            return;
        }

        if (effect is not null)
            VaelLog.Warning(effect.isFree
                ? "EffectManager: an already free effect found in goRecyclable!"
                : "EffectManager: a not recyclable effect found in goRecyclable!");
        left.Destroy();
    }

    private Effect? TakeFree(string name)
    {
        if (!_free.TryGetValue(name, out var waiting) || !waiting.TryDequeue(out var effect))
            return null;
        if (effect == null)
        {
            VaelLog.Warning("EffectManager._GetFromRecycle: get null from Recycle");
            return null;
        }

        effect.sceneObject.isActive = true;
        return effect;
    }

    /// <summary>Put together once: shots must not leave texts behind.</summary>
    private static string KeyOf(string style, string type, SceneObject template)
    {
        if (!_keys.TryGetValue((style, type, template), out var key))
            _keys[(style, type, template)] = key = $"{style}.{type}.{template.name}";
        return key;
    }
}
