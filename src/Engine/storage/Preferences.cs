using System.Diagnostics.CodeAnalysis;

/// <summary>Small settings by key that outlive the game. A change counts at once and is on the disk a moment later.</summary>
public static class Preferences
{
    private const float SaveAfter = 1, SaveAgainAfter = 10;

    private static JsonNode? _values;
    private static double _saveAt = double.PositiveInfinity;
    private static Task _saving = Task.CompletedTask;

    /// <summary>The last try to save has failed.</summary>
    private static volatile bool _isUnsaved;

    /// <summary>There is a file, but something else holds it. What it says is added as soon as it can be read, and until then nothing is saved.</summary>
    private static bool _isUnread;

    static Preferences() => GameLoop.onReset += () =>
    {
        _saving.Wait();
        _isUnsaved = false;
        _isUnread = false;
        _values = null;
        _saveAt = double.PositiveInfinity;
    };

    private static string path => Path.Combine(DataFolder.persistent, "preferences.json");

    public static int GetInt(string key, int defaultValue = 0) => values[key] is { isNumber: true } value ? value.asInt : defaultValue;
    public static float GetFloat(string key, float defaultValue = 0) => values[key] is { isNumber: true } value ? value.asFloat : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetString(string key, string? defaultValue = "") => values[key]?.asString ?? defaultValue;

    public static void SetInt(string key, int value) => Set(key, value);
    public static void SetFloat(string key, float value) => Set(key, value);
    public static void SetString(string key, string value) => Set(key, value);

    public static bool Has(string key) => values.Has(key);

    /// <summary>Puts all changes on the disk before it returns.</summary>
    public static void Save()
    {
        _saving.Wait();
        if (_isUnsaved || !double.IsPositiveInfinity(_saveAt))
            BeginSave();
        _saving.Wait();
    }

    internal static void EndFrame()
    {
        if (EngineTime.realTime >= _saveAt)
            BeginSave();
    }

    private static JsonNode values
    {
        get
        {
            if (_values is not null)
                return _values;
            var read = Read(out var error);
            _isUnread = read is null;
            if (_isUnread)
                EngineLog.Error($"The preferences cannot be read, which is tried again: {error}");
            return _values = read ?? new JsonNode();
        }
    }

    private static void Set(string key, JsonNode value)
    {
        values[key] = value;
        SaveSoon();
    }

    private static void SaveSoon() => _saveAt = Math.Min(_saveAt, EngineTime.realTime + SaveAfter);

    /// <summary>Writes beside the game, because a slow disk would hold up the frame.</summary>
    private static void BeginSave()
    {
        _saveAt = double.PositiveInfinity;
        if (_isUnread && !ReadLate())
        {
            _saveAt = EngineTime.realTime + SaveAgainAfter;
            return;
        }

        var (file, text) = (path, values.ToString());
        _saving = _saving.ContinueWith(_ =>
        {
            try
            {
                SafeFile.Write(file, text);
                _isUnsaved = false;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                var isKnown = _isUnsaved;
                _isUnsaved = true;
                MainThread.Post(() => TryAgainLater(isKnown ? null : e.Message));
            }
        }, TaskScheduler.Default);
    }

    private static void TryAgainLater(string? news)
    {
        _saveAt = Math.Min(_saveAt, EngineTime.realTime + SaveAgainAfter);
        if (news is not null)
            EngineLog.Error($"The preferences could not be saved, which is tried again: {news}");
    }

    /// <summary>What was set meanwhile counts.</summary>
    private static bool ReadLate()
    {
        if (Read(out _) is not { } old)
            return false;
        foreach (var name in old.names.Where(name => !values.Has(name)))
            values[name] = old[name]!;
        _isUnread = false;
        return true;
    }

    /// <summary>Null when the file cannot be read at this moment.</summary>
    private static JsonNode? Read(out string error)
    {
        error = "";
        try
        {
            if (!File.Exists(path))
                return new JsonNode();
            if (JsonNode.TryParse(File.ReadAllText(path), out var read, out error) && read.isObject)
                return read;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            error = e.Message;
            return null;
        }

        try
        {
            // Kept for whoever wrote something into it by hand.
            File.Move(path, path + ".broken", overwrite: true);
            EngineLog.Error($"The preferences are damaged and begin anew; the old ones are in {Path.GetFileName(path)}.broken. {error}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The preferences are damaged: {error}");
        }

        return new JsonNode();
    }
}
