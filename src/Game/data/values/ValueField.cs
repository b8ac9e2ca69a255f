using System.Reflection;

/// <summary>One declared value. It is reached without reflection, so that nothing is boxed.</summary>
internal abstract class ValueField(FieldInfo info, string word)
{
    public readonly FieldInfo info = info;
    public readonly string word = word;

    /// <summary>The value of a text, ready for any number of objects. Null with what is wrong, to stand behind the text.</summary>
    public abstract ReadyValue? Read(string text, out string problem);

    /// <summary>Some numbers only say yes or no.</summary>
    public bool isFlag => info.FieldType == typeof(bool);

    /// <param name="part">Whose level and stars count; null for a number that is finished.</param>
    public abstract void Grow(object target, Growth given, IGrowing? part);

    /// <summary>Gives the field back what its class gives it. The first object of a class, which is new, tells what that is.</summary>
    public abstract void Reset(object target);

    public static ValueField Of(FieldInfo info, string word) =>
        (ValueField)Activator.CreateInstance(typeof(ValueField<>).MakeGenericType(info.FieldType), info, word)!;
}

/// <summary>A value that was read from its text.</summary>
internal abstract class ReadyValue
{
    public abstract void Put(object target);
}

internal sealed class ValueField<T>(FieldInfo info, string word) : ValueField(info, word)
{
    private readonly Reach<T> _reach = Reach.To<T>(info);
    private T? _own;
    private bool _isOwnKnown;

    public override ReadyValue? Read(string text, out string problem) =>
        DocumentFields.Read(text, typeof(T), ',', out problem) is { } value ? new Ready(_reach, (T)value) : null;

    public override void Grow(object target, Growth given, IGrowing? part)
    {
        switch ((Delegate)_reach)
        {
            case Reach<float> number:
                number(target) = part.Live() is { } grown ? given.On(grown) : given.first;
                break;
            case Reach<int> number:
                number(target) = part.Live() is { } raised ? given.WholeOn(raised) : (int)given.first;
                break;
            case Reach<bool> flag:
                flag(target) = given.first >= 1;
                break;
            default:
                if (part.Live() is { } owner)
                    ((ILayeredValue)_reach(target)!).LoadBase(owner, given);
                break;
        }
    }

    public override void Reset(object target)
    {
        // Layers belong to one object.
        if (typeof(T).IsAssignableTo(typeof(ILayeredValue)))
            return;
        if (_isOwnKnown)
            _reach(target) = _own!;
        else
        {
            _own = _reach(target);
            _isOwnKnown = true;
        }
    }

    private sealed class Ready(Reach<T> reach, T value) : ReadyValue
    {
        public override void Put(object target) => reach(target) = value;
    }
}
