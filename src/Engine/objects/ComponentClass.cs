using System.Reflection;

[Flags]
internal enum Hooks
{
    None = 0,
    Awake = 1,
    OnEnable = 2,
    Start = 4,
    FixedUpdate = 8,
    Update = 16,
    LateUpdate = 32,
    OnDisable = 64,
    OnApplicationPause = 128,
    OnApplicationFocus = 256,
    OnApplicationQuit = 512,
}

/// <summary>What the engine knows of one component class; worked out once.</summary>
internal sealed class ComponentClass
{
    private static readonly Dictionary<Type, ComponentClass> _classes = [];

    public readonly Type type;
    public readonly int index;
    public readonly int order;
    public readonly Hooks hooks;
    private FieldCopier? _copier;

    private ComponentClass(Type type, int index)
    {
        this.type = type;
        this.index = index;
        order = type.GetCustomAttribute<UpdateOrderAttribute>(inherit: true)?.order ?? 0;
        if (!type.IsSubclassOf(typeof(EngineComponent)))
            return;
        foreach (var hook in Enum.GetValues<Hooks>())
            if (hook != Hooks.None && Overrides(type, hook.ToString()))
                hooks |= hook;
    }

    public FieldCopier copier => _copier ??= new FieldCopier(type);

    public bool Has(Hooks hook) => (hooks & hook) != 0;

    public static ComponentClass Of(Type type)
    {
        if (!_classes.TryGetValue(type, out var found))
            _classes[type] = found = new ComponentClass(type, _classes.Count);
        return found;
    }

    private static bool Overrides(Type type, string hook)
    {
        for (var t = type; t != typeof(EngineComponent); t = t!.BaseType)
            foreach (var method in t!.GetMember(hook, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (((MethodInfo)method).GetBaseDefinition().DeclaringType == typeof(EngineComponent))
                    return true;
        return false;
    }
}
