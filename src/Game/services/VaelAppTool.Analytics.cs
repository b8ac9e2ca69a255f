public partial class VaelAppTool
{
    /// <summary>Null until <see cref="AnalyticsInit"/>; events before that are lost.</summary>
    private static List<IVaelAnalytics>? _analytics;

    public static void AnalyticsInit()
    {
        // The services are made once, but each call runs Init on all of them again.
        _analytics ??= VaelChlFactory.CreateAnalysis(channel);
        foreach (var (i, service) in _analytics.Index())
            service.Init(channel, i);
    }

    public static void AnalyticsSetNewInstall() => _analytics?.ForEach(a => a.SetNewInstall());

    /// <summary>
    /// Hands the event to the services one after another; an exception from one keeps it from those
    /// behind it. A call with a name alone takes the overload below, which C# prefers to an empty
    /// params array.
    /// </summary>
    public static void AnalyticsEvent(string eventName, params VaelAnalyticsParameter[] parameters) => _analytics?.ForEach(a => a.Event(eventName, parameters));
    public static void AnalyticsEvent(string eventName) => _analytics?.ForEach(a => a.Event(eventName));

    public static void AnalyticsEvent(string eventName, string parameterName, string parameterValue) =>
        _analytics?.ForEach(a => a.Event(eventName, parameterName, parameterValue));

    /// <summary>
    /// Whole numbers land here, since C# prefers long to double for an int: 3 comes here, 0.5f goes
    /// to the double overload.
    /// </summary>
    public static void AnalyticsEvent(string eventName, string parameterName, long parameterValue) =>
        _analytics?.ForEach(a => a.Event(eventName, parameterName, parameterValue));

    public static void AnalyticsEvent(string eventName, string parameterName, double parameterValue) =>
        _analytics?.ForEach(a => a.Event(eventName, parameterName, parameterValue));

    /// <summary>
    /// The meaning of the three values depends on the event. Level events send id, name and score
    /// or percent, advertisement reports the network's index and name.
    /// </summary>
    public static void AnalyticsEvent(VaelAnalyticsServerInterface interfaceType, int valueInt = 0, string valueStr = "", float valueFloat = 0) =>
        _analytics?.ForEach(a => a.Event(interfaceType, valueInt, valueStr, valueFloat));

    public static void AnalyticsLevelStart(string levelName, int levelId) => AnalyticsEvent(VaelAnalyticsServerInterface.Event_LevelStart, levelId, levelName);
    /// <summary>
    /// Sends a score of 0, which looks the same as a level finished with 0.
    /// </summary>
    public static void AnalyticsLevelFinish(string levelName, int levelId) => AnalyticsLevelFinish(levelName, levelId, 0);

    public static void AnalyticsLevelFinish(string levelName, int levelId, float score) =>
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_LevelFinish, levelId, levelName, score);

    /// <param name="percent">How far the player came.</param>
    public static void AnalyticsLevelFail(string levelName, int levelId, float percent = 0) =>
        AnalyticsEvent(VaelAnalyticsServerInterface.Event_LevelFail, levelId, levelName, percent);

    /// <summary>
    /// The count travels in the whole-number value, where level events carry their id.
    /// </summary>
    public static void AnalyticsItemUse(string itemName, int count = 1) => AnalyticsEvent(VaelAnalyticsServerInterface.Event_Item_Use, count, itemName);
}
