/// <summary>The engines of a ship or missile, in groups by where they push.</summary>
public class FlameCtrl
{
    public const int MAIN = 0;
    public const int BACK = 1;
    public const int LEFT = 2;
    public const int RIGHT = 3;

    /// <summary>All groups; for shutting down and for asking whether that is done.</summary>
    public const int ALL = -1;

    private const string Flame = "Flame";
    private static readonly string[] _groups = ["FlameMain", "FlameBack", "FlameLeft", "FlameRight"];

    private readonly List<EffectFlame>[] _flames = [[], [], [], []];

    public bool isEnable { get; private set; } = true;

    /// <summary>Whether a model has engines.</summary>
    public static bool HasFlameChild(Transform transform)
    {
        for (var i = 0; i < transform.childCount; i++)
            if (IsFlameNode(transform.Child(i)))
                return true;
        return false;
    }

    /// <summary>Gives each engine of a model its flame. The name of the node says to which group it belongs.</summary>
    public void AddEffect(Transform transform, Model model)
    {
        if (!DisplayEffectDetailOption.flameEffect)
            return;
        for (var i = 0; i < transform.childCount; i++)
        {
            var node = transform.Child(i);
            if (IsFlameNode(node) && node.childCount == 0 && EffectManager.CreateChildAttachEffect(Flame, model, node) is EffectFlame flame)
                _flames[Math.Max(MAIN, Array.FindIndex(_groups, node.name.StartsWith))].Add(flame);
        }
    }

    public void Idle(int flameType) => Tell(flameType, f => f.Idle());
    public void Thrust(int flameType) => Tell(flameType, f => f.Thrust());
    public void Sprint(int flameType) => Tell(flameType, f => f.Sprint());
    public void Shutdown(int flameType) => Tell(flameType, f => f.Shutdown());
    public void Reset() => Tell(ALL, f => f.Reset());

    /// <summary>Takes the flames away for good.</summary>
    public void Clear() => Tell(ALL, f => f.Delete());

    public void EnableEffect(bool yes)
    {
        isEnable = yes;
        Tell(ALL, yes ? f => f.sceneObject.isActive = true : f => f.sceneObject.isActive = false);
    }

    public bool IsShutdownComplete(int flameType)
    {
        foreach (var group in Groups(flameType))
            foreach (var flame in group)
                if (flame != null && !flame.IsShutdownComplete())
                    return false;
        return true;
    }

    private void Tell(int flameType, Action<EffectFlame> what)
    {
        foreach (var group in Groups(flameType))
            foreach (var flame in group)
                if (flame != null)
                    what(flame);
    }

    private ReadOnlySpan<List<EffectFlame>> Groups(int flameType) => flameType == ALL ? _flames : _flames.AsSpan(flameType, 1);

    private static bool IsFlameNode(Transform node) => node.sceneObject.tag == Const.Tag_ChildrenEffectNodeFlame && node.name.StartsWith(Flame);
}
