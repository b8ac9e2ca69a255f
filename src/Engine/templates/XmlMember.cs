using System.Reflection;

/// <summary>A public field or property of a record.</summary>
internal sealed class XmlMember(MemberInfo member)
{
    private readonly FieldInfo? _field = member as FieldInfo;
    private readonly PropertyInfo? _property = member as PropertyInfo;

    public readonly MemberInfo info = member;
    public readonly string name = member.Name;
    public readonly Type type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    public bool canSet => _property is null || _property.SetMethod is { IsPublic: true };

    public object? Get(object record) => _field is not null ? _field.GetValue(record) : _property!.GetValue(record);

    public void Set(object record, object? value)
    {
        if (_field is not null)
            _field.SetValue(record, value);
        else
            _property!.SetValue(record, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }
}

/// <summary>A name in XML that leads to a member.</summary>
/// <param name="type">What stands under the name: the member's value, or one item of it.</param>
/// <param name="isRun">Each element of this name is one item of the member's list.</param>
/// <param name="items">The items inside, where their names differ from those of their types.</param>
internal sealed record XmlSlot(string name, XmlMember member, Type type, bool isRun = false, XmlItem[]? items = null)
{
    /// <summary>A member that holds this value is not written.</summary>
    public object? omitted { get; init; }

    /// <summary>One text can hold the whole value.</summary>
    public bool isText { get; } = !isRun && TextList.Holds(type);
}

/// <summary>Name and type of one kind of item in a list.</summary>
internal sealed record XmlItem(string name, Type type);
