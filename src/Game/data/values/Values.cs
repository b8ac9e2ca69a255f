using System.Globalization;
using System.Runtime.CompilerServices;
using System.Xml;

/// <summary>
/// Gives the fields marked <see cref="ValueAttribute"/> what a definition says. Its texts are read once for each class; after that
/// filling an object allocates nothing.
/// </summary>
public static class Values
{
    private static readonly ConditionalWeakTable<object, Dictionary<Type, ReadyValues>> _ready = [];

    /// <param name="definition">Its attributes are the settings; what grows stands in AttrBase, AttrLevelUp and AttrStarUp below it.</param>
    /// <param name="part">Whose level and stars count. Without one only the settings are filled.</param>
    public static void Fill(object target, XmlElement definition, IGrowing? part = null)
    {
        var values = Find(definition, target.GetType()) ?? Keep(definition, target.GetType(), ValueTexts.Of(definition));
        values.Put(target);
        if (part.Live() is { } grown)
            values.Grow(target, grown);
    }

    /// <summary>Settings alone, as shots and skills have them.</summary>
    public static void Fill(object target, Param settings) =>
        (Find(settings, target.GetType())
            ?? Keep(settings, target.GetType(), ValueTexts.Of(settings) with { numbers = ValueTexts.Words.Of(settings) })).Put(target);

    /// <summary>Settings and finished numbers side by side, as a shot or a script has them.</summary>
    public static void FillAll(object target, Param given)
    {
        Fill(target, given);
        Find(given, target.GetType())!.Grow(target, null);
    }

    /// <summary>What the table says in the words of the class; its other fields are the script's own.</summary>
    public static void FillAll(object target, LuaTable given)
    {
        var texts = new Param { element = "table", file = $"{target.GetType().Name} of a script" };
        var kind = ValueClass.Of(target.GetType());
        foreach (var field in kind.settings.Concat(kind.numbers))
            if (given.Get<object>(field.word) is { } value)
                texts[field.word] = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        FillAll(target, texts);
    }

    /// <summary>Numbers that were worked out before, with all that raises them. Nothing stays of those that the object had in an earlier life.</summary>
    public static void Fill(object target, Dictionary<string, float> numbers)
    {
        foreach (var field in ValueClass.Of(target.GetType()).numbers)
        {
            field.Reset(target);
            if (numbers.TryGetValue(field.word, out var number))
                field.Grow(target, new Growth(number), null);
        }
    }

    private static ReadyValues? Find(object definition, Type type) =>
        _ready.TryGetValue(definition, out var classes) && classes.TryGetValue(type, out var values) ? values : null;

    /// <summary>A wrong text is told once, and the field keeps what its class gives it.</summary>
    private static ReadyValues Keep(object definition, Type type, ValueTexts texts) =>
        _ready.GetOrCreateValue(definition)[type] = new ReadyValues(type, texts, mistake => VaelLog.Error($"{mistake}"));
}

/// <summary>All that one definition says to one class.</summary>
internal sealed class ReadyValues
{
    private readonly List<ReadyValue> _settings = [];
    private readonly List<(ValueField field, Growth given)> _numbers = [];

    public ReadyValues(Type type, ValueTexts texts, Action<Mistake> complain)
    {
        var kind = ValueClass.Of(type);
        foreach (var field in kind.settings)
            if (texts.settings.Get(field.word) is { } text)
                if (field.Read(text, out var problem) is { } value)
                    _settings.Add(value);
                else
                    complain(texts.settings.Wrong(field.word, problem));
        foreach (var field in kind.numbers)
        {
            // All three, so that each of them is checked.
            var (first, perLevel, perStar) = (Number(texts.numbers, field), Number(texts.perLevel, field), Number(texts.perStar, field));
            if (first is not null)
                _numbers.Add((field, new Growth(first.Value, perLevel ?? 0, perStar ?? 0)));
        }

        float? Number(ValueTexts.Words words, ValueField field)
        {
            if (words.Get(field.word) is not { } text)
                return null;
            var number = DocumentFields.Read(text, field.isFlag ? typeof(bool) : typeof(float), ',', out var problem);
            if (number is null)
                complain(words.Wrong(field.word, problem));
            return number is bool flag ? flag ? 1 : 0 : (float?)number;
        }
    }

    public void Put(object target)
    {
        foreach (var value in _settings)
            value.Put(target);
    }

    /// <param name="part">Whose level and stars count; null for numbers that are finished.</param>
    public void Grow(object target, IGrowing? part)
    {
        foreach (var (field, given) in _numbers)
            field.Grow(target, given, part);
    }
}
