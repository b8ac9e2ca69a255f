using System.Globalization;

public enum VaelLuaDataBindType
{
    Array = 0,
    String = 1,
    Float = 2,
    Int = 3,
    Color = 4,
    Object = 5,
}

/// <summary>A value that a template gives to the Lua object of one of its components.</summary>
[Record]
public class VaelLuaDataBind
{
    /// <summary>The field of the Lua object.</summary>
    public string name = "";

    public VaelLuaDataBindType type;

    /// <summary>What an array holds.</summary>
    public VaelLuaDataBindType arrayType;

    /// <summary>Numbers in digits, colours as RRGGBBAA.</summary>
    public string value = "";

    public EngineObject? valueObject;
    public string[] valueArray = [];
    public EngineObject?[] valueObjectArray = [];

    /// <summary>Writes the value into the Lua object.</summary>
    public void Apply(LuaTable instance)
    {
        if (type != VaelLuaDataBindType.Array)
            instance.Set(name, Get());
        else if (arrayType == VaelLuaDataBindType.Object)
            instance.Set(name, valueObjectArray);
        else if (arrayType != VaelLuaDataBindType.Array)
            instance.Set(name, Elements());
    }

    /// <summary>The single value; null for an array.</summary>
    public object? Get() => type == VaelLuaDataBindType.Object ? valueObject : GetValue(type, value);

    public int GetLength() => type != VaelLuaDataBindType.Array ? 0
        : arrayType == VaelLuaDataBindType.Object ? valueObjectArray.Length : valueArray.Length;

    /// <summary>One value of an array; null outside of it.</summary>
    public object? GetElement(int index) => index < 0 || index >= GetLength() ? null
        : arrayType == VaelLuaDataBindType.Object ? valueObjectArray[index] : GetValue(arrayType, valueArray[index]);

    /// <summary>Reads a text as a value of this kind. What is no number is 0.</summary>
    public static object? GetValue(VaelLuaDataBindType type, string value) => type switch
    {
        VaelLuaDataBindType.String => value,
        VaelLuaDataBindType.Float => TextValue.TryFloat(value, out var number) ? number : 0f,
        VaelLuaDataBindType.Int => int.TryParse(value, CultureInfo.InvariantCulture, out var whole) ? whole : 0,
        VaelLuaDataBindType.Color => VaelColor.HexStrToColor(value),
        _ => null,
    };

    /// <summary>The text that <see cref="GetValue"/> reads back.</summary>
    public static string SetValue(VaelLuaDataBindType type, object? value) => type switch
    {
        VaelLuaDataBindType.String or VaelLuaDataBindType.Float or VaelLuaDataBindType.Int => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        VaelLuaDataBindType.Color => VaelColor.ColorToHexStr((Color)value!),
        _ => "",
    };

    /// <summary>An array of the right type, so that scripts may write into it.</summary>
    private Array Elements() => arrayType switch
    {
        VaelLuaDataBindType.Float => valueArray.Select(v => (float)GetValue(arrayType, v)!).ToArray(),
        VaelLuaDataBindType.Int => valueArray.Select(v => (int)GetValue(arrayType, v)!).ToArray(),
        VaelLuaDataBindType.Color => valueArray.Select(v => (Color)GetValue(arrayType, v)!).ToArray(),
        _ => valueArray,
    };
}
