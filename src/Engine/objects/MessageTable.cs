using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;

/// <summary>Who handles one message: for each component class its methods of that name, looked up once.</summary>
internal sealed class MessageTable(string method)
{
    private static readonly Dictionary<string, MessageTable> _tables = [];

    private Handler[]?[] _handlers = new Handler[]?[64];

    public static MessageTable Of(string method)
    {
        if (!_tables.TryGetValue(method, out var table))
            _tables[method] = table = new MessageTable(method);
        return table;
    }

    /// <summary>A component that has the method. A value, for a list of those is filled without type checks.</summary>
    public readonly record struct Receiver(Component component, Handler[] handlers);

    /// <summary>Notes those components that have the method.</summary>
    public void Collect(List<Component> components, List<Receiver> receivers)
    {
        // The first one is the transform, which takes no messages.
        for (var i = 1; i < components.Count; i++)
            if (HandlersOf(components[i].componentClass) is { Length: > 0 } handlers)
                receivers.Add(new Receiver(components[i], handlers));
    }

    /// <summary>Calls all receivers that are still there when their turn comes; says whether anybody had the method.</summary>
    public static bool Deliver(List<Receiver> receivers, object? argument)
    {
        var handled = false;
        for (var i = 0; i < receivers.Count; i++)
        {
            // Around many calls, since going in and out for each one would cost more than the calls.
            try
            {
                for (; i < receivers.Count; i++)
                {
                    var (component, handlers) = receivers[i];
                    if (component.isGone || Choose(handlers, argument) is not { } handler)
                        continue;
                    handled = true;
                    handler.Call(component, argument);
                }
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, receivers[i].component);
            }
        }

        return handled;
    }

    /// <summary>The closest parameter type that takes the argument; a method without parameter takes any message.</summary>
    private static Handler? Choose(Handler[] handlers, object? argument)
    {
        foreach (var handler in handlers)
            if (handler.parameter is null || handler.Takes(argument))
                return handler;
        return null;
    }

    private Handler[] HandlersOf(ComponentClass componentClass)
    {
        var (known, index) = (_handlers, componentClass.index);
        return index < known.Length && known[index] is { } handlers ? handlers : Learn(componentClass);
    }

    private Handler[] Learn(ComponentClass componentClass)
    {
        var index = componentClass.index;
        if (index >= _handlers.Length)
            Array.Resize(ref _handlers, Math.Max(index + 1, _handlers.Length * 2));
        return _handlers[index] = Find(componentClass.type);
    }

    private Handler[] Find(Type type)
    {
        var found = new List<Handler>();
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType)
            foreach (var member in t.GetMember(method, MemberTypes.Method,
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member is MethodInfo { IsGenericMethod: false } candidate && candidate.GetParameters() is { Length: <= 1 } parameters
                    && !found.Exists(f => f.parameter == parameters.FirstOrDefault()?.ParameterType))
                    found.Add(Handler.Make(candidate, parameters.FirstOrDefault()?.ParameterType));

        // Derived parameter types before their bases, the method without parameter last.
        found.Sort((a, b) => b.depth.CompareTo(a.depth));
        return [.. found];
    }

    public abstract class Handler
    {
        public Type? parameter;
        public int depth;

        public abstract void Call(Component receiver, object? argument);

        /// <summary>Scripts have only one kind of numbers.</summary>
        public bool Takes(object? argument) => argument is null
            ? !parameter!.IsValueType
            : parameter!.IsInstanceOfType(argument) || (argument is double && (parameter == typeof(float) || parameter == typeof(int)));

        public static Handler Make(MethodInfo method, Type? parameter)
        {
            // A result is of no interest to the sender; such methods are rare enough for the slow way.
            var kind = method.ReturnType != typeof(void) ? typeof(WithResult)
                : parameter is null ? typeof(Plain<>).MakeGenericType(method.DeclaringType!)
                : typeof(WithArgument<,>).MakeGenericType(method.DeclaringType!, parameter);
            var handler = (Handler)Activator.CreateInstance(kind, method)!;
            handler.parameter = parameter;
            for (var t = parameter; t is not null; t = t.BaseType)
                handler.depth += 2;
            if (parameter is { IsInterface: true })
                handler.depth = 3;
            return handler;
        }
    }

    private sealed class Plain<T>(MethodInfo method) : Handler where T : Component
    {
        private readonly Action<T> _call = method.CreateDelegate<Action<T>>();

        public override void Call(Component receiver, object? argument) => _call(Unsafe.As<T>(receiver));
    }

    private sealed class WithArgument<T, A>(MethodInfo method) : Handler where T : Component
    {
        private readonly Action<T, A> _call = method.CreateDelegate<Action<T, A>>();

        public override void Call(Component receiver, object? argument) => _call(Unsafe.As<T>(receiver),
            argument is null or A ? (A)argument! : (A)Convert.ChangeType(argument, typeof(A), CultureInfo.InvariantCulture));
    }

    private sealed class WithResult(MethodInfo method) : Handler
    {
        public override void Call(Component receiver, object? argument) =>
            method.Invoke(receiver, BindingFlags.DoNotWrapExceptions, null, parameter is null ? null : [argument], null);
    }
}
