/*
 * Converts single values to and from text, with one form per type. Of looks a type up in _forms,
 * which starts with the built-in types; Make adds enums, nullables and parsable types when they
 * are first asked for. Read answers null for a text that does not fit, and Complain then words the
 * mistake. Numbers are read and written independently of the machine's culture, so a file means
 * the same everywhere.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Xml;

/// <summary>
/// How values of one type are written in an attribute or as the text of an element. A type of the game gets a form by being <see cref="IParsable{T}"/>.
/// </summary>
public sealed class TextForm
{
    /// <summary>
    /// Allows outer spaces, a sign, a point and an exponent, but no thousands separators: "1,5" is
    /// refused instead of being read as 15.
    /// </summary>
    private const NumberStyles Fraction = NumberStyles.Float;

    /// <summary>
    /// A null entry marks a type without a form, so that it is examined only once. Threads that ask
    /// for the same new type together may each run Make, but all get the one result that was
    /// stored. A Vector3 from "1,2" gets 0 for z.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, TextForm?> _forms = new()
    {
        [typeof(string)] = new("a text", t => t, v => (string)v),
        [typeof(bool)] = new("true or false", t => t.Trim() switch { "true" or "1" => true, "false" or "0" => false, _ => null },
            v => (bool)v ? "true" : "false"),
        [typeof(int)] = Number("a whole number", t => int.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : null),
        [typeof(long)] = Number("a whole number", t => long.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : null),
        [typeof(short)] = Number("a whole number up to 32767", t => short.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : null),
        [typeof(byte)] = Number("a whole number from 0 to 255", t => byte.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : null),
        [typeof(uint)] = Number("a whole number from 0", t => uint.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : null),
        [typeof(ulong)] = Number("a whole number from 0", t => ulong.TryParse(t, CultureInfo.InvariantCulture, out var n) ? n : null),
        [typeof(float)] = new("a number", t => ReadFloat(t), v => XmlConvert.ToString((float)v)),
        [typeof(double)] = new("a number", t => double.TryParse(t, Fraction, CultureInfo.InvariantCulture, out var n) && double.IsFinite(n) ? n : null,
            v => XmlConvert.ToString((double)v)),
        [typeof(decimal)] = new("a number", t => decimal.TryParse(t, Fraction, CultureInfo.InvariantCulture, out var n) ? n : null,
            v => XmlConvert.ToString((decimal)v)),
        [typeof(DateTime)] = new("a date such as 2030-12-31T23:59:59", ReadDate,
            v => XmlConvert.ToString((DateTime)v, XmlDateTimeSerializationMode.RoundtripKind)),
        [typeof(Vector2)] = new("two numbers \"x,y\"", t => ReadFloats(t, 2, 2) is [var x, var y] ? new Vector2(x, y) : null,
            v => Join(((Vector2)v).X, ((Vector2)v).Y)) { hasCommas = true },
        [typeof(Vector3)] = new("two or three numbers \"x,y,z\"", t => ReadFloats(t, 2, 3) is { } n ? new Vector3(n[0], n[1], n.Length > 2 ? n[2] : 0) : null,
            v => Join(((Vector3)v).X, ((Vector3)v).Y, ((Vector3)v).Z)) { hasCommas = true },
        [typeof(Vector4)] = new("four numbers \"x,y,z,w\"", t => ReadFloats(t, 4, 4) is { } n ? new Vector4(n) : null,
            v => Join(((Vector4)v).X, ((Vector4)v).Y, ((Vector4)v).Z, ((Vector4)v).W)) { hasCommas = true },
        [typeof(Rect)] = new("four numbers \"x,y,width,height\"", t => ReadFloats(t, 4, 4) is [var x, var y, var w, var h] ? new Rect(x, y, w, h) : null,
            v => Join(((Rect)v).x, ((Rect)v).y, ((Rect)v).width, ((Rect)v).height)) { hasCommas = true },
        [typeof(Color)] = new("a colour such as #ff8000 or #ff800080", ReadColor, WriteColor),
        [typeof(AnimationCurve)] = new("a curve such as 0,0;0.5,1;1,0", AnimationCurve.Parse, v => v.ToString()!) { hasCommas = true },
    };

    /// <summary>
    /// Null means failure, so a form cannot have null as a proper value.
    /// </summary>
    private readonly Func<string, object?> _read;
    private readonly Func<string, string>? _complain;

    /// <param name="what">Completes "is not ...".</param>
    /// <param name="read">Gives null for a text that is no such value.</param>
    /// <param name="complain">In place of "is not ...", for forms that can name better ones.</param>
    public TextForm(string what, Func<string, object?> read, Func<object, string> write, Func<string, string>? complain = null)
    {
        this.what = what;
        _read = read;
        _complain = complain;
        this.write = write;
    }

    public string what { get; }

    /// <summary>
    /// Expects a boxed value of the form's own type: the built-in number forms such as float unbox
    /// by a cast, and a boxed int given to that one throws.
    /// </summary>
    public Func<object, string> write { get; }

    /// <summary>Values of this form have commas inside, so a list of them is separated by spaces.</summary>
    public bool hasCommas { get; init; }

    /// <summary>The form of a type, or null for one that is no single text, such as a record.</summary>
    public static TextForm? Of(Type type) => _forms.GetOrAdd(type, Make);

    public object? Read(string text) => _read(text);

    /// <summary>What is wrong with a text that gave no value.</summary>
    public string Complain(string text) => _complain?.Invoke(text) ?? $"is not {what}";

    /// <summary>
    /// Both bounds are inclusive, and one bad part spoils the whole: with 2 to 3 allowed, "1, 2"
    /// gives two numbers, while "1,,2" and an empty text give null.
    /// </summary>
    public static float[]? ReadFloats(string text, int least, int most)
    {
        var parts = text.Split(',');
        if (parts.Length < least || parts.Length > most)
            return null;
        var numbers = new float[parts.Length];
        // The check for finite numbers is needed because parsing accepts "NaN" and turns a number
        // that is too large into infinity instead of failing.
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], Fraction, CultureInfo.InvariantCulture, out numbers[i]) || !float.IsFinite(numbers[i]))
                return null;
        return numbers;
    }

    private static TextForm? Make(Type type)
    {
        if (type.IsEnum)
            return EnumForm.Make(type);
        // A nullable shares the form of its inner type. That works for writing too, as a nullable
        // with a value is boxed as the plain value.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Of(inner);
        // The type must be parsable as itself, or the constraint on Parsable would make the
        // generic call throw. A class that only inherits IParsable of its base gets no form.
        if (!Array.Exists(type.GetInterfaces(), i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IParsable<>)
            && i.GetGenericArguments()[0] == type))
            return null;
        // The type is known only at run time, hence reflection. The flags find Parsable only while
        // it is static and not public.
        return (TextForm)typeof(TextForm).GetMethod(nameof(Parsable), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(type).Invoke(null, null)!;
    }

    private static TextForm Parsable<T>() where T : IParsable<T> =>
        new($"a {typeof(T).Name}", t => T.TryParse(t, CultureInfo.InvariantCulture, out var value) ? value : null, v => v.ToString()!);

    /// <summary>
    /// The invariant culture keeps signs the same whatever the thread's culture is.
    /// </summary>
    private static TextForm Number(string what, Func<string, object?> read) =>
        new(what, read, v => ((IFormattable)v).ToString(null, CultureInfo.InvariantCulture));

    /// <summary>
    /// Infinity is taken only as "INF" and "-INF", the way XmlConvert writes it, so such a value
    /// survives writing and reading; "Infinity" and "NaN" are refused.
    /// </summary>
    private static float? ReadFloat(string text)
    {
        if (float.TryParse(text, Fraction, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number))
            return number;

        // Endless only for who says so: 1e39 is a slip.
        return text.Trim() switch { "INF" => float.PositiveInfinity, "-INF" => float.NegativeInfinity, _ => null };
    }

    private static object? ReadDate(string text)
    {
        try
        {
            // Keeps the kind of time: a final Z gives UTC, and no zone gives an unspecified kind.
            return XmlConvert.ToDateTime(text, XmlDateTimeSerializationMode.RoundtripKind);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private static object? ReadColor(string text)
    {
        // The leading # may be missing.
        var digits = text.Trim().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return null;
        // Six digits have no alpha, so they move up one byte and get a full one: ff8000 becomes
        // ff8000ff, which is red 1, green 128/255, blue 0, alpha 1.
        if (digits.Length == 6)
            bits = bits << 8 | 0xff;
        return new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
    }

    private static string WriteColor(object value)
    {
        var c = (Color)value;
        // Alpha is written even when full, so the result has eight digits, which ReadColor takes
        // back.
        return $"#{Byte(c.r):x2}{Byte(c.g):x2}{Byte(c.b):x2}{Byte(c.a):x2}";
    }

    /// <summary>
    /// Clamped so that two hex digits are enough: 1.5 gives 255. A share of 0.5 is 127.5 and rounds
    /// to 128, written as 80.
    /// </summary>
    private static int Byte(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    /// <summary>
    /// Needs at least one number. The commas match what ReadFloats splits at.
    /// </summary>
    private static string Join(params ReadOnlySpan<float> numbers)
    {
        var text = XmlConvert.ToString(numbers[0]);
        foreach (var number in numbers[1..])
            text += "," + XmlConvert.ToString(number);
        return text;
    }
}
