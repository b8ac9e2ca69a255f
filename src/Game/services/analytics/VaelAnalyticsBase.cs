/// <summary>Hears what players do, so that the game's makers see where it can be better.</summary>
public interface IVaelAnalytics
{
    bool isInitOK { get; }
    void Free();

    /// <param name="index">Its place among the services of the channel.</param>
    void Init(VaelChlCfg cfg, int index);

    /// <summary>
    /// What the three values mean depends on interfaceType; for a level, AnalyticsSelfServer takes
    /// them as its number, its name and its score or progress.
    /// </summary>
    void Event(VaelAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat);
    void Event(string name, VaelAnalyticsParameter[] parameters);
    void Event(string name);
    void Event(string name, string parameterName, long parameterValue);
    void Event(string name, string parameterName, string parameterValue);
    void Event(string name, string parameterName, double parameterValue);

    /// <summary>From now on events say that the game is new on this device.</summary>
    void SetNewInstall();
}

/// <summary>Only writes to the log.</summary>
public class VaelAnalyticsBase : IVaelAnalytics
{
    /// <summary>
    /// The label under which these services write to the log.
    /// </summary>
    protected const string Module = "VaelAnalytics";

    public virtual bool isInitOK => true;
    public virtual void Init(VaelChlCfg cfg, int index) { }
    public virtual void Free() { }
    public virtual void SetNewInstall() { }

    /// <summary>
    /// An override that calls this first, as AnalyticsSelfServer does, keeps its events visible in
    /// the log.
    /// </summary>
    public virtual void Event(VaelAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat) =>
        VaelLog.MDebug(Module, $"Event: {interfaceType}: Int={valueInt}, Str={valueStr}, Float={valueFloat}");

    public virtual void Event(string name, VaelAnalyticsParameter[] parameters) =>
        VaelLog.MDebug(Module, $"Event: {name}: {ParametersToString(parameters)}");

    /// <summary>
    /// This and the three short forms below build an array and call the overload with parameters.
    /// That call is virtual, so a derived class overrides that one overload to catch them all.
    /// </summary>
    public virtual void Event(string name) => Event(name, []);
    public virtual void Event(string name, string parameterName, long parameterValue) => Event(name, [new(parameterName, parameterValue)]);
    public virtual void Event(string name, string parameterName, string parameterValue) => Event(name, [new(parameterName, parameterValue)]);
    public virtual void Event(string name, string parameterName, double parameterValue) => Event(name, [new(parameterName, parameterValue)]);

    // For those who derive: of several parameters with one name the first one counts.
    public static string ParametersGetStr(VaelAnalyticsParameter[]? parameters, string key, string defaultValue) =>
        Find(parameters, key)?.valueString ?? defaultValue;

    /// <summary>
    /// The type isn't checked, and the default counts only when the name is missing. For a
    /// parameter made with the double 2.5 this gives 0, because its valueLong was not set.
    /// </summary>
    public static long ParametersGetLong(VaelAnalyticsParameter[]? parameters, string key, long defaultValue) =>
        Find(parameters, key)?.valueLong ?? defaultValue;

    public static double ParametersGetDouble(VaelAnalyticsParameter[]? parameters, string key, double defaultValue) =>
        Find(parameters, key)?.valueDouble ?? defaultValue;

    /// <summary>
    /// A null dictionary, a missing key and a null value all give the default. An empty text that
    /// is present is returned as it is.
    /// </summary>
    public static string GetValue(Dictionary<string, string>? dict, string key, string defaultValue) => dict?.GetValueOrDefault(key) ?? defaultValue;
    /// <summary>
    /// Joins the ToString of the parameters, for example "level(Long)=3, time(Double)=1.5".
    /// </summary>
    public static string ParametersToString(VaelAnalyticsParameter[] parameters) => string.Join(", ", parameters.AsEnumerable());

    public static string DictionaryToString(Dictionary<string, string> dict) => string.Join(", ", dict.Select(pair => $"{pair.Key}={pair.Value}"));

    /// <summary>
    /// Null parameters are treated as an empty array, so the result is null and the getters above
    /// fall back to their default.
    /// </summary>
    private static VaelAnalyticsParameter? Find(VaelAnalyticsParameter[]? parameters, string key) => Array.Find(parameters ?? [], p => p.name == key);
}
