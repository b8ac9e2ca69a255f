/// <summary>Makes the services that the channel names. Where one can't be made, the base of its kind takes its place.</summary>
public static class VaelChlFactory
{
    /// <summary>
    /// Throws when no class is found, and Activator needs a public constructor without parameters.
    /// Create turns such failures into null, but whoever calls this method directly must handle
    /// them.
    /// </summary>
    public static T CreateInstance<T>(string className) where T : class =>
        GameClasses.Find(className, typeof(T)) is { } type
            ? (T)Activator.CreateInstance(type)!
            : throw new InvalidOperationException("Type not found: " + className);

    public static List<IVaelAds> CreateAdsList(VaelChlCfg cfg) => CreateList<IVaelAds, VaelAdsBase>(cfg.adsClassNameList);
    public static List<IVaelAnalytics> CreateAnalysis(VaelChlCfg cfg) => CreateList<IVaelAnalytics, VaelAnalyticsBase>(cfg.analyticsClassNameList);
    public static IVaelIAP CreateIAP(VaelChlCfg cfg) => Create<IVaelIAP>(cfg.iapClassName) ?? new VaelIAPBase();
    public static IVaelShare CreateShare(VaelChlCfg cfg) => Create<IVaelShare>(cfg.shareClassName) ?? new VaelShareBase();
    public static IVaelSystemUtils CreateSystemUtils(VaelChlCfg cfg) => Create<IVaelSystemUtils>(cfg.systemUtilsClassName) ?? new VaelSystemUtilsBase();
    /// <summary>
    /// The one kind without a base in its place: null tells VaelAppTool that there is no sign-in.
    /// </summary>
    public static IVaelUserAgent? CreateUserAgent(VaelChlCfg cfg) => Create<IVaelUserAgent>(cfg.userAgentClassName);

    private static T? Create<T>(string className) where T : class
    {
        // A channel without this service is normal, so nothing is logged.
        if (className == "")
            return null;
        // Failures of the lookup and of the constructor end here as a log entry and null, so that
        // the callers can choose a replacement.
        try
        {
            return CreateInstance<T>(className);
        }
        catch (Exception e)
        {
            EngineLog.Error(e.Message);
            return null;
        }
    }

    /// <summary>All or none: weights and parameters belong to places in the list.</summary>
    private static List<T> CreateList<T, TBase>(List<string> classNames) where T : class where TBase : T, new()
    {
        // If "A" can be made but "B" can't, both names are logged and the result is two base
        // services. The length stays that of classNames, so the indexes still fit the parameter
        // lists.
        var made = classNames.ConvertAll(Create<T>);
        if (!made.Contains(null))
            return made.ConvertAll(service => service!);
        classNames.ForEach(name => EngineLog.Error(name + " not created"));
        return classNames.ConvertAll(_ => (T)new TBase());
    }
}
