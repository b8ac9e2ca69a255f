using System.Globalization;

/// <summary>
/// The list of all updatable files. Its first line is "!!" and its time, each other line tells of one file: fields separated by
/// "|", in the order of <see cref="IndexFileField"/>.
/// </summary>
internal sealed class URIndex
{
    private const string TimeMark = "!!";

    /// <summary>
    /// Far more than any bundle has. The index is not signed, and must not fill the disk; the first file that isn't ours ends the
    /// update, so all of them together need no limit.
    /// </summary>
    public const long LargestFile = 64 * 1024 * 1024;

    public readonly string text;

    /// <summary>Of a file that is listed twice, only the first line counts.</summary>
    public readonly List<URIndexEntry> entries = [];

    /// <summary>A later one is newer; 0 when the index does not say. At most that of the newest file that it wants everybody to have.</summary>
    public readonly long time;

    public URIndex(string text)
    {
        this.text = text;
        var stated = 0L;
        var names = new HashSet<string>();
        foreach (var raw in text.Split('\n'))
        {
            var line = raw.Trim();
            if (line.StartsWith(TimeMark, StringComparison.Ordinal))
            {
                if (entries.Count == 0)
                    _ = long.TryParse(line.AsSpan(TimeMark.Length), CultureInfo.InvariantCulture, out stated);
            }
            else if (line != "" && new URIndexEntry(line) is var entry && names.Add(entry.name))
            {
                entries.Add(entry);
            }
        }

        // Files tell their time under our signature, the index doesn't: a date of a far future would keep out all that come after it.
        time = Math.Min(stated, entries.Where(entry => entry.enableUpdate).Select(entry => entry.time).Append(1).Max());
    }

    /// <summary>Null when there is no such file.</summary>
    public static URIndex? FromFile(string path) => File.Exists(path) ? new URIndex(File.ReadAllText(path)) : null;

    /// <summary>This index, and after it the files that only the other one lists.</summary>
    public URIndex With(URIndex other) =>
        new(text + string.Concat(other.entries.ExceptBy(entries.Select(entry => entry.name), entry => entry.name).Select(entry => "\n" + entry.line)));

    /// <summary>Names the first file that cannot be brought here; null when the index is sound.</summary>
    public string? FindMistake()
    {
        // It would have all bundles deleted.
        if (entries.Count == 0)
            return "it lists no files";
        foreach (var entry in entries)
            if (!entry.isComplete || !entry.isInside || entry.size > LargestFile)
                return $"\"{entry.name}\" {(!entry.isInside ? "leads out of its folder" : entry.isComplete ? "is too large" : "lacks fields")}";
        return null;
    }
}

/// <summary>Where each field stands in a line of the index.</summary>
public static class IndexFileField
{
    public const int Name = 0;
    public const int VersionTime = 1;
    public const int EnableUpdate = 2;
    public const int DisableTextEnc = 3;
    public const int ABHash = 4;
    public const int FileSign = 5;
    public const int FileSize = 6;
    public const int Dependencies = 7;
}

internal sealed class URIndexEntry(string line)
{
    public readonly string line = line;
    private readonly string[] _fields = line.Split('|');

    /// <summary>The path below the folder of all these files.</summary>
    public string name => Field(IndexFileField.Name);

    /// <summary>Part of the file's name wherever it is not yet in use.</summary>
    public string versionTime => Field(IndexFileField.VersionTime);

    /// <summary>A date, such as 20261224063000; 0 when it is none.</summary>
    public long time => long.TryParse(versionTime, CultureInfo.InvariantCulture, out var time) ? time : 0;

    /// <summary>Whether an older file here is replaced.</summary>
    public bool enableUpdate => IsOn(IndexFileField.EnableUpdate);

    public bool disableTextEnc => IsOn(IndexFileField.DisableTextEnc);
    public string hash => Field(IndexFileField.ABHash);
    public string sign => Field(IndexFileField.FileSign);
    public long size => long.TryParse(Field(IndexFileField.FileSize), CultureInfo.InvariantCulture, out var size) ? size : -1;
    public string[] dependencies => Field(IndexFileField.Dependencies).Split(';', StringSplitOptions.RemoveEmptyEntries);

    public string ext => VaelAssetBundleExt.Of(name);
    public bool isComplete => name != "" && versionTime != "" && size >= 0;
    public bool isInside => VaelPath.IsInside(VaelURConfig.updatableResourcePath, name);

    /// <summary>The file as it travels.</summary>
    public string packedName => VaelURConfig.TravelsPacked(name) ? name + VaelURConfig.gzFilePostfix : name;

    /// <summary>The file as it lies on the server and beside the game.</summary>
    public string remoteName => $"{packedName}.{versionTime}";

    private string Field(int field) => field < _fields.Length ? _fields[field].Trim() : "";

    // Exactly 1: with a blank in front of it the switch is off.
    private bool IsOn(int field) => field < _fields.Length && _fields[field] == "1";
}
