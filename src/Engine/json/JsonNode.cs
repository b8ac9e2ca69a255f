using System.Globalization;

public enum JsonKind { NULL, STRING, NUMBER, OBJECT, ARRAY, BOOL, BAKED }

/// <summary>One JSON value. Objects keep their fields in the order in which they came; nodes are shared, not copied.</summary>
/// <remarks>Reading never throws: a missing child is null, and a form that the kind lacks reads as null, 0 or false.</remarks>
public sealed class JsonNode
{
    private readonly OrderedDictionary<string, JsonNode>? _fields;
    private readonly List<JsonNode>? _items;
    private readonly string? _text;
    private readonly double _number;
    private readonly long _integer;

    /// <summary>Makes an empty object.</summary>
    public JsonNode() : this(JsonKind.OBJECT) { }

    private JsonNode(JsonKind kind, string? text = null, double number = 0, long integer = 0)
    {
        this.kind = kind;
        _text = text;
        _number = number;
        _integer = integer;
        if (kind == JsonKind.OBJECT)
            _fields = [];
        else if (kind == JsonKind.ARRAY)
            _items = [];
    }

    public JsonKind kind { get; }

    public bool isNull => kind == JsonKind.NULL;
    public bool isString => kind == JsonKind.STRING;
    public bool isNumber => kind == JsonKind.NUMBER;
    public bool isObject => kind == JsonKind.OBJECT;
    public bool isArray => kind == JsonKind.ARRAY;
    public bool isBool => kind == JsonKind.BOOL;

    /// <summary>A number that was given without a fraction and fits 64 bits; it keeps all its digits.</summary>
    public bool isInteger { get; private init; }

    public string? asString => isString ? _text : null;
    public double asDouble => _number;
    public float asFloat => (float)_number;

    /// <summary>The number if it is a whole one, else 0: 2.0 is 2, but 2.5 has no integer form.</summary>
    public long asLong => _integer;

    /// <summary>The low 32 bits of <see cref="asLong"/>.</summary>
    public int asInt => unchecked((int)_integer);

    public bool asBool { get; private init; }

    /// <summary>Number of fields or items.</summary>
    public int count => _fields?.Count ?? _items?.Count ?? 0;

    /// <summary>The field names of an object, in order.</summary>
    public IReadOnlyList<string> names => _fields is null ? [] : _fields.Keys;

    /// <summary>The items of an array or the values of an object, in order.</summary>
    public IReadOnlyList<JsonNode> items => _items ?? (IReadOnlyList<JsonNode>?)_fields?.Values ?? [];

    /// <summary>A field of an object. Setting replaces the value and keeps the field's place; null becomes a JSON null.</summary>
    public JsonNode? this[string name]
    {
        get => _fields is not null && _fields.TryGetValue(name, out var value) ? value : null;
        set
        {
            if (_fields is not null)
                _fields[name] = value ?? NewNull();
        }
    }

    /// <summary>An item of an array, or a field of an object by its place. Setting outside the array does nothing.</summary>
    public JsonNode? this[int index]
    {
        get => index >= 0 && index < count ? items[index] : null;
        set
        {
            if (_items is not null && index >= 0 && index < _items.Count)
                _items[index] = value ?? NewNull();
        }
    }

    public bool Has(string name) => _fields is not null && _fields.ContainsKey(name);

    public bool Remove(string name) => _fields is not null && _fields.Remove(name);

    /// <summary>Appends to an array; other kinds take no items.</summary>
    public void Add(JsonNode? item) => _items?.Add(item ?? NewNull());

    /// <summary>The array in this field, made when there is none.</summary>
    public JsonNode NeedArray(string name) => this[name] is { isArray: true } array ? array : Put(name, Array());

    /// <summary>The object in this field, made when there is none.</summary>
    public JsonNode NeedObject(string name) => this[name] is { isObject: true } inner ? inner : Put(name, new JsonNode());

    public JsonNode Copy()
    {
        // Plain values never change, so both trees can hold the same ones.
        if (_fields is null && _items is null)
            return this;
        var copy = new JsonNode(kind);
        if (_fields is not null)
            foreach (var (name, value) in _fields)
                copy._fields!.Add(name, value.Copy());
        else
            foreach (var item in _items!)
                copy._items!.Add(item.Copy());
        return copy;
    }

    /// <summary>Compact JSON text.</summary>
    public override string ToString() => JsonText.Print(this);

    /// <summary>Reads a text. One that is no JSON gives a null node; <see cref="TryParse"/> tells what is wrong.</summary>
    public static JsonNode Parse(string? text) => TryParse(text, out var node, out _) ? node : NewNull();

    /// <param name="error">Place and kind of the mistake; empty when there is none.</param>
    public static bool TryParse(string? text, out JsonNode node, out string error) => JsonText.TryParse(text, out node, out error);

    public static JsonNode Array(params ReadOnlySpan<JsonNode?> items)
    {
        var array = new JsonNode(JsonKind.ARRAY);
        foreach (var item in items)
            array.Add(item);
        return array;
    }

    /// <summary>Holds a text that is JSON already and is printed as it stands.</summary>
    public static JsonNode Baked(string json) => new(JsonKind.BAKED, json);

    /// <summary>The node for a value of whatever type a script or a list hands over.</summary>
    public static JsonNode From(object? value) => value switch
    {
        null => NewNull(),
        JsonNode node => node,
        string text => text,
        bool flag => flag,
        float number => number,
        double number => number,
        Enum member => member.ToString(),
        IConvertible number => number.ToInt64(CultureInfo.InvariantCulture),
        _ => throw new ArgumentException($"A {value.GetType().Name} has no JSON form."),
    };

    public static implicit operator JsonNode(string? value) => value is null ? NewNull() : new(JsonKind.STRING, value);

    public static implicit operator JsonNode(bool value) => new(JsonKind.BOOL) { asBool = value };

    public static implicit operator JsonNode(int value) => (long)value;

    public static implicit operator JsonNode(long value) => new(JsonKind.NUMBER, number: value, integer: value) { isInteger = true };

    public static implicit operator JsonNode(double value) =>
        new(JsonKind.NUMBER, number: value, integer: double.IsInteger(value) ? (long)value : 0);

    // By way of the text, so that 0.1f stays 0.1 and does not become 0.10000000149011612.
    public static implicit operator JsonNode(float value) =>
        double.Parse(value.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);

    internal string? bakedText => kind == JsonKind.BAKED ? _text : null;

    internal static JsonNode NewNull() => new(JsonKind.NULL);

    private JsonNode Put(string name, JsonNode value)
    {
        this[name] = value;
        return value;
    }
}
