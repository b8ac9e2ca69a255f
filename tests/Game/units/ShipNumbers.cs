using System.Collections;
using System.Reflection;

/// <summary>All numbers of a ship that battles read: of its hull, shield, guns and skills. To compare it with another one, or with itself.</summary>
public static class ShipNumbers
{
    /// <summary>They say how far a thing is, not what it does.</summary>
    private static readonly string[] _ranks = ["level", "star", "quality"];

    private static readonly Type[] _lists = [typeof(ResistanceList), typeof(AntiList)];
    private static readonly Dictionary<Type, FieldInfo[]> _fields = [];

    public static string Of(Unit ship) => Of(ship, ship.skillList.skills);

    public static string Of(Unit ship, IEnumerable<Skill> skills) => string.Join('\n',
    [
        .. Read(ship, ship.cardPointMax, ship.cardPointInit, ship.shield.Live()),
        .. ship.GetAllBelow<Weapon>().SelectMany(weapon => Read(weapon, weapon.attackInfoOrgin)),
        .. skills.Select(skill => string.Join(' ', Read(skill.name, skill, skill.attackInfo, skill.medicInfo, skill.attr.attr.Values))).Order(),
    ]);

    private static IEnumerable<string> Read(params IEnumerable<object?> things) => things.Select(thing => thing switch
    {
        null => "",
        string or float or int or bool => $"{thing}",
        IEnumerable many => string.Join(' ', many.Cast<object>()),
        _ => string.Join(' ', Read(FieldsOf(thing.GetType()).Select(field => field.GetValue(thing)))),
    });

    private static FieldInfo[] FieldsOf(Type type) => _fields.TryGetValue(type, out var known) ? known : _fields[type] = [.. type.GetFields()
        .Where(f => !f.IsStatic && !_ranks.Contains(f.Name) && (f.FieldType.IsPrimitive || f.FieldType.IsArray || _lists.Contains(f.FieldType)))];
}
