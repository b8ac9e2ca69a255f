using System.Collections;
using System.Reflection;
using System.Reflection.Emit;

/// <summary>Marks a private field that belongs to the settings of a component, so that copies get its value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeptAttribute : Attribute;

/// <summary>Marks a plain class whose objects belong to one component: a copy of the component gets its own.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RecordAttribute : Attribute;

/// <summary>
/// Copies the settings of one object to another of its class: public fields, what stands behind public settable
/// properties, and private fields marked <see cref="KeptAttribute"/>. References into the copied tree follow it.
/// </summary>
internal sealed class FieldCopier
{
    // A class that is copied only now and then is not worth the compiler's time.
    private const int CompileAfter = 4;

    private static readonly Dictionary<Type, FieldCopier> _records = [];

    private readonly Type _type;
    private readonly List<(FieldInfo field, bool linked)> _fields = [];
    private Action<object, object>? _compiled;
    private int _uses;

    public FieldCopier(Type type)
    {
        _type = type;
        for (var t = type; t is not null && t != typeof(EngineComponent) && t != typeof(Component) && t != typeof(object); t = t.BaseType)
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (IsSetting(t, field))
                    _fields.Add((field, MayLink(field.FieldType)));
        if (type.IsSubclassOf(typeof(EngineComponent)))
            _fields.Add((typeof(EngineComponent).GetField("<enabled>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!, false));
    }

    public void Copy(object from, object to)
    {
        if (_compiled is null && ++_uses > CompileAfter && !_type.IsValueType)
            _compiled = Compile();
        if (_compiled is not null)
        {
            _compiled(from, to);
            return;
        }

        foreach (var (field, linked) in _fields)
        {
            var value = field.GetValue(from);
            field.SetValue(to, linked ? Follow(value) : value);
        }
    }

    /// <summary>Copies only what differs from a new object. Lists stay with their owner.</summary>
    public void CopyChanges(object from, object fresh, object to)
    {
        foreach (var (field, _) in _fields)
            if (field.GetValue(from) is var value and not IList && !Equals(value, field.GetValue(fresh)))
                field.SetValue(to, value);
    }

    /// <summary>What a copied field holds for this value: the copy of a tree member, an own list or record, or the value itself.</summary>
    public static T Follow<T>(T value) => (T)Follow((object?)value)!;

    private static object? Follow(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case EngineObject link:
                return link.copy ?? link;
            case Array array:
            {
                var made = (Array)array.Clone();
                if (MayLink(array.GetType().GetElementType()!))
                    for (var i = 0; i < made.Length; i++)
                        made.SetValue(Follow(made.GetValue(i)), i);
                return made;
            }
            case IList list when value.GetType().IsGenericType:
            {
                var made = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    made.Add(Follow(item));
                return made;
            }
            case IDictionary map when value.GetType().IsGenericType:
            {
                var made = (IDictionary)Activator.CreateInstance(value.GetType())!;
                foreach (DictionaryEntry entry in map)
                    made.Add(Follow(entry.Key)!, Follow(entry.Value));
                return made;
            }
        }

        var type = value.GetType();
        if (!IsRecord(type))
            return value;
        if (!_records.TryGetValue(type, out var copier))
            _records[type] = copier = new FieldCopier(type);
        var twin = Activator.CreateInstance(type)!;
        copier.Copy(value, twin);
        return twin;
    }

    private static bool IsSetting(Type type, FieldInfo field)
    {
        if (field.IsInitOnly || typeof(Delegate).IsAssignableFrom(field.FieldType))
            return false;
        if (field.IsPublic || field.IsDefined(typeof(KeptAttribute)))
            return true;
        return field.Name.StartsWith('<') && field.Name.EndsWith(">k__BackingField")
            && type.GetProperty(field.Name[1..field.Name.IndexOf('>')], BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                is { SetMethod.IsPublic: true } property
            && !property.SetMethod.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(System.Runtime.CompilerServices.IsExternalInit));
    }

    private static bool MayLink(Type type) =>
        type != typeof(string) && !type.IsPrimitive && !type.IsEnum && (!type.IsValueType || IsRecord(type));

    private static bool IsRecord(Type type)
    {
        if (!type.IsValueType)
            return type.IsDefined(typeof(RecordAttribute));
        if (type.IsPrimitive || type.IsEnum || Nullable.GetUnderlyingType(type) is not null)
            return false;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (!field.FieldType.IsValueType && field.FieldType != typeof(string))
                return true;
        return false;
    }

    private Action<object, object> Compile()
    {
        var method = new DynamicMethod("Copy" + _type.Name, null, [typeof(object), typeof(object)], _type, skipVisibility: true);
        var il = method.GetILGenerator();
        var follow = typeof(FieldCopier).GetMethods(BindingFlags.Static | BindingFlags.Public).Single(m => m.Name == nameof(Follow));
        foreach (var (field, linked) in _fields)
        {
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Castclass, field.DeclaringType!);
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Castclass, field.DeclaringType!);
            il.Emit(OpCodes.Ldfld, field);
            if (linked)
                il.Emit(OpCodes.Call, follow.MakeGenericMethod(field.FieldType));
            il.Emit(OpCodes.Stfld, field);
        }

        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }
}
