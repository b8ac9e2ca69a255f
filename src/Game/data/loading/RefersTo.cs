using System.Diagnostics.CodeAnalysis;

/// <summary>
/// Says what must exist for the value of a field, or for the names of records that have a file each: there it stands on their class.
/// The content check looks, the game itself does not: KnownNames at what is written, RecordCheck at what is left out.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class, AllowMultiple = true)]
public abstract class ReferenceAttribute : Attribute
{
    /// <summary>Only values that begin like this are meant; the rest of them is the name: "PlayerItem." in "PlayerItem.FuelBox".</summary>
    public string prefix { get; init; } = "";

    /// <summary>Any of these letters stands between several names in one value.</summary>
    public string separators { get; init; } = ",";

    /// <summary>The member of the record that holds the first half of the name: effects are known by type and name.</summary>
    public string? within { get; init; }

    /// <summary>The first half itself, where it is always the same.</summary>
    public string? group { get; init; }

    /// <summary>Only records whose member of this name has the value <see cref="value"/> are meant. It may belong to the record around.</summary>
    public string? when { get; init; }

    public object? value { get; init; } = true;

    /// <summary>The value names something else than the record, even where there is a thing of the record's own name.</summary>
    public bool isOther { get; init; }
}

/// <summary>
/// By this value others find the record, so that no two may share it, and one with a mistake is left out alone. Only lists need the mark:
/// dictionaries and folders know the names of their records.
/// </summary>
public sealed class IsNameAttribute : ReferenceAttribute, IRecordName;

/// <summary>
/// A smaller number would stop the game, or turn it around. A record that leaves the number out has the one of its class, which is held
/// to this as well.
/// </summary>
public sealed class AtLeastAttribute(float least) : ReferenceAttribute
{
    public float least { get; } = least;
}

/// <summary>Records are numbered from 1 on without a gap: each but the first needs the one before it.</summary>
public sealed class IsCountedAttribute : ReferenceAttribute;

/// <summary>A record is no use without it.</summary>
public sealed class IsNeededAttribute : ReferenceAttribute;

/// <summary>There is no room for more of them, or for a larger number.</summary>
public sealed class AtMostAttribute(int most) : ReferenceAttribute
{
    public int most { get; } = most;
}

/// <summary>No neighbour in the same list has the same value: the first of them would always be taken for the other.</summary>
public sealed class IsAloneAttribute : ReferenceAttribute;

/// <summary>Nobody reads the value of such records, so that whoever wrote it expects something else than what happens.</summary>
/// <param name="why">What counts in its place.</param>
public sealed class HasNoEffectAttribute(string why) : ReferenceAttribute
{
    public string why { get; } = why;
}

/// <summary>The value names a neighbour: one of the records in a list that the nearest record around has.</summary>
/// <param name="list">The member that holds the list.</param>
/// <param name="name">The member by which its records are known.</param>
public sealed class IsBesideAttribute(string list, string name) : ReferenceAttribute
{
    public string list { get; } = list;
    public string name { get; } = name;
}

/// <summary>The value repeats this member of the record around: scripts take one for the other.</summary>
public sealed class RepeatsAttribute(string member) : ReferenceAttribute
{
    public string member { get; } = member;
}

/// <summary>The value as a whole is written like the example.</summary>
public sealed class HasFormAttribute : ReferenceAttribute
{
    public string pattern { get; }
    public string example { get; }

    public HasFormAttribute([StringSyntax(StringSyntaxAttribute.Regex)] string pattern, string example)
    {
        this.pattern = pattern;
        this.example = example;
        separators = "\0";
    }
}

/// <summary>A script has a line for each value in a table of this name, such as its sign: <c>icons = { Win = "mission" }</c>.</summary>
public sealed class IsInScriptAttribute(string script, string table) : ReferenceAttribute
{
    public string script { get; } = script;
    public string table { get; } = table;
}

/// <summary>A template has an object for each value, below the one at this path: a page shows them there.</summary>
public sealed class IsInTemplateAttribute(string template, string path) : ReferenceAttribute
{
    public string template { get; } = template;
    public string path { get; } = path;
}

/// <summary>The value names a definition of this type, a member of an enumeration, or one of the texts that a static class lists.</summary>
public sealed class RefersToAttribute(Type type) : ReferenceAttribute
{
    public Type type { get; } = type;
}

/// <summary>The value is the rest of a class's name, in C# or in a script.</summary>
public sealed class IsClassAttribute(string start) : ReferenceAttribute
{
    public string start { get; } = start;
}

/// <summary>The value names something that players are given or pay with; the record's "clazz" says what kind of thing.</summary>
public sealed class GoodsAttribute : ReferenceAttribute;

/// <summary>For each value there is an asset of this name in the folder, such as a picture.</summary>
public sealed class HasAssetAttribute(Type type, string folder) : ReferenceAttribute
{
    public Type type { get; } = type;
    public string folder { get; } = folder;
}

/// <summary>
/// The value names an effect that ships or shots play, so that their models have to list it. It stands also on the names that
/// the game plays by itself.
/// </summary>
public sealed class IsPlayedAttribute : Attribute;

/// <summary>The value names a sound, which may have variants.</summary>
public sealed class HasSoundAttribute : ReferenceAttribute;

/// <summary>For each value there is a text of each of these kinds in every language, or of the kind that stands before its point.</summary>
public sealed class HasTextAttribute(params string[] types) : ReferenceAttribute
{
    public string[] types { get; } = types;

    /// <summary>Stands before the value in the name of the text.</summary>
    public string start { get; init; } = "";

    /// <summary>So does the value that this member of the record around has: an answer is called after its question, "Dice_Won".</summary>
    public string? after { get; init; }
}

/// <summary>
/// The value has a name and a description among the texts of its own kind, such as "PlayerVar" and "PlayerVarDesc". One for its
/// first piece does for all that begin so; what stands for many names takes its words from what these are about.
/// </summary>
public sealed class HasOwnTextsAttribute : ReferenceAttribute;
