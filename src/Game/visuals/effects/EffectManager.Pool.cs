/// <summary>Effects that have ended wait under their name until one like them is wanted.</summary>
public sealed partial class EffectManager
{
    private static readonly Dictionary<(string style, string type, SceneObject template), string> _keys = [];

    private readonly Spares<string, Effect> _free = new()
    {
        onLost = static () => VaelLog.Warning("EffectManager._GetFromRecycle: get null from Recycle"),
    };

    /// <summary>The battle is over: what was not used in it goes, what is still to be seen waits for the next one.</summary>
    public static void Clear()
    {
        if (manager == null)
            return;
        var battle = manager.sceneCounter;
        manager._free.Drop(e => e.sceneCounter != battle, static e => e.Delete());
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
        _free.Add(effect.name, effect);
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
        if (!_free.TryTake(name, out var effect))
            return null;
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
