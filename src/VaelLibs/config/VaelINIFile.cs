/*
 * Keeps settings as texts in configDict, filled from a file, a game resource or a string, and
 * reads them back as text, numbers or flags. The loaders all pass their lines to ReadLine, which
 * splits them with TrySplit. Set uses the same split to rewrite a file but leaves configDict
 * alone, so new values count in memory only after another load. Errors while reading or writing a
 * file are logged and not thrown.
 */
using System.Globalization;
using System.Text;

/// <summary>Flat settings, one "key = value" in a line. Several loads add up; the last line for a key counts.</summary>
public class VaelINIFile
{
    private const string Module = "VaelINIFile";

    public Dictionary<string, string> configDict { get; } = [];

    public void Load(string filename)
    {
        try
        {
            // The file is read lazily, so after a fault midway the lines before it have already
            // taken effect.
            foreach (var line in File.ReadLines(filename))
                ReadLine(line);
        }
        catch (Exception e)
        {
            VaelLog.MError(Module, $"Load fail: {filename} ({e.Message})");
        }
    }

    /// <summary>Reads a text that comes with the game.</summary>
    public void LoadResource(string path)
    {
        var asset = Resources.Load<TextAsset>(path);
        if (asset == null)
        {
            VaelLog.MError(Module, "LoadResource fail: " + path);
            return;
        }

        foreach (var line in asset.text.ReplaceLineEndings("\n").Split('\n'))
            ReadLine(line);
    }

    public void LoadStr(string str)
    {
        // Trimming first lets an indented "#" open a comment. The other loaders pass lines
        // untrimmed, so there " # a = 1" sets the key "# a".
        foreach (var line in str.Split('\n'))
            ReadLine(line.Trim());
    }

    public string Get(string name, string defaultValue = "") => configDict.GetValueOrDefault(name, defaultValue);

    /// <summary>
    /// A missing name reads as an empty text, which fails to parse like any wrong one, so both give
    /// the default without an error.
    /// </summary>
    public int GetInt(string name, int defaultValue = 0) =>
        int.TryParse(Get(name), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public float GetFloat(string name, float defaultValue = 0) =>
        TextValue.TryFloat(Get(name), out var value) ? value : defaultValue;

    /// <summary>
    /// The default is for a missing name only; an empty or unknown word is false.
    /// </summary>
    public bool GetBool(string name, bool defaultValue = false) =>
        configDict.TryGetValue(name, out var text) ? text is "yes" or "Yes" or "true" or "True" or "on" or "On" or "1" : defaultValue;

    /// <summary>Puts new values into a file. Comments and order stay; keys that the file lacks are not added.</summary>
    public void Set(string filename, Dictionary<string, string> setValue)
    {
        try
        {
            var text = new StringBuilder();
            // All lines are read and the file is closed before the same name is written.
            foreach (var line in File.ReadAllLines(filename))
                text.Append(Replaced(line, setValue)).Append('\n');
            SafeFile.Write(filename, text.ToString());
        }
        catch (Exception e)
        {
            VaelLog.MError(Module, $"Set fail: {filename} ({e.Message})");
        }
    }

    /// <summary>
    /// With a new value 2 for "a", the line "a=1" becomes "a = 2"; the value is written as given,
    /// with no quotes added. Other lines are only trimmed, and comments stay as they are.
    /// </summary>
    private static string Replaced(string line, Dictionary<string, string> setValue) =>
        TrySplit(line, out var key, out _) && setValue.TryGetValue(key, out var value) ? $"{key} = {value}"
        : IsComment(line) ? line : line.Trim();

    private static bool IsComment(string line) => line.StartsWith('#');

    private static bool TrySplit(string line, out string key, out string value)
    {
        // The first "=" divides, so "url = x=y" has the value "x=y".
        var sign = IsComment(line) ? -1 : line.IndexOf('=');
        (key, value) = sign < 0 ? ("", "") : (line[..sign].Trim(), line[(sign + 1)..].Trim());
        return sign >= 0;
    }

    private void ReadLine(string line)
    {
        // Quotes are cut after trimming, so they can protect outer spaces. A lone quote mark
        // stays, as the pattern needs two.
        if (TrySplit(line, out var key, out var value))
            configDict[key] = value is ['"', .. var inner, '"'] ? inner : value;
    }
}
