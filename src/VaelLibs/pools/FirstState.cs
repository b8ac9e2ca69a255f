using System.Collections;
using System.Reflection;

/// <summary>Marks a field that goes on from one life of its object to the next.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LastingAttribute : Attribute;

/// <summary>How an object was when it had just been made. One that gets it back begins its next life as its first.</summary>
/// <remarks>
/// Numbers, flags and texts are given back, what pointed to nothing does so again, and lists that were empty are emptied.
/// Other objects that it is built of stay with it.
/// </remarks>
internal sealed class FirstState
{
    private static readonly Dictionary<Type, Field[]> _fields = [];

    private readonly Value[] _values;

    public FirstState(object made) => _values = [.. FieldsOf(made.GetType()).Select(f => f.Read(made)).OfType<Value>()];

    public void GiveBack(object used)
    {
        foreach (var value in _values)
            value.GiveBack(used);
    }

    private static Field[] FieldsOf(Type? type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        if (type is null)
            return [];
        if (!_fields.TryGetValue(type, out var known))
            _fields[type] = known = [.. FieldsOf(type.BaseType), .. type.GetFields(own).Where(f => !f.IsDefined(typeof(LastingAttribute))).Select(Field.Of)];
        return known;
    }

    private abstract class Field
    {
        public static Field Of(FieldInfo info) => (Field)Activator.CreateInstance(typeof(Field<>).MakeGenericType(info.FieldType), info)!;

        /// <summary>Null for what stays as it is.</summary>
        public abstract Value? Read(object made);
    }

    private abstract class Value
    {
        public abstract void GiveBack(object used);
    }

    private sealed class Field<T>(FieldInfo info) : Field
    {
        private readonly Reach<T> _reach = Reach.To<T>(info);

        public override Value? Read(object made)
        {
            var first = _reach(made);
            if (first is IList { Count: 0, IsFixedSize: false } or IDictionary { Count: 0 })
                return new Emptied<T>(_reach);
            return info.IsInitOnly || first is not (null or string or ValueType) ? null : new Kept<T>(_reach, first);
        }
    }

    private sealed class Kept<T>(Reach<T> reach, T first) : Value
    {
        public override void GiveBack(object used) => reach(used) = first;
    }

    private sealed class Emptied<T>(Reach<T> reach) : Value
    {
        public override void GiveBack(object used)
        {
            if (reach(used) is IList list)
                list.Clear();
            else
                (reach(used) as IDictionary)?.Clear();
        }
    }
}
