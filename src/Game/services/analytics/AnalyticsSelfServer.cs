/*
 * Turns game events into JSON bodies and posts them to the channel's server. Both Event overrides
 * log through the base class, start from NewBody, add their own fields and end in Send. Named
 * events keep the types of their values, while events of a known kind are translated to name and
 * value texts by Describe. Login and logout events set login, which AnalyticsSelfServerTool checks
 * on Update to report through Online while somebody plays. The web service is static and is made
 * by the first instance to be initialised.
 */
using System.Globalization;
using static VaelAnalyticsServerInterface;

/// <summary>Reports to a server of the game's makers. The channel names it, its "url", and the "appName" under which it counts.</summary>
public class AnalyticsSelfServer : VaelAnalyticsBase
{
    private const int TimeOut = 1;

    /// <summary>One for all services of this kind.</summary>
    private static VaelStdWebService? _web;

    /// <summary>
    /// _lastLevel is the name from the latest level start, finish or fail. Purchase events carry
    /// it, to show where in the game a player bought something.
    /// </summary>
    private string _appName = "", _url = "", _chlName = "", _lastLevel = "";
    private bool _isNewInstall;

    /// <summary>Somebody plays.</summary>
    public bool login { get; private set; }

    public override void Init(VaelChlCfg cfg, int index)
    {
        // The index must be this service's place in the channel's list, or it reads another
        // service's parameters.
        var parameters = cfg.analyticsParamsList[index];
        _appName = GetValue(parameters, "appName", "");
        // Send puts "event" or "online" right behind this text, so the separator has to be part of
        // it.
        _url = GetValue(parameters, "url", "");
        _chlName = cfg.chlName;
        // Later instances find _web set and make no second host. The timer component therefore
        // reports for the instance that made it.
        if (_web == null)
        {
            var host = new SceneObject(nameof(AnalyticsSelfServer));
            // The host carries the web service and the timer, and both would be lost with the
            // scene otherwise.
            host.KeepAcrossScenes();
            _web = host.Add<VaelStdWebService>();
            host.Add<AnalyticsSelfServerTool>().Init(this);
        }

        VaelLog.MInfo(Module, "AnalyticsSelfServer Init OK, url=" + _url);
    }

    public override void SetNewInstall() => _isNewInstall = true;

    public override void Event(string name, VaelAnalyticsParameter[] parameters)
    {
        base.Event(name, parameters);
        // NewBody comes first, then the name, then the parameters, all in one flat object. A
        // parameter thus shares its names with fixed fields such as "chlName" and "deviceId".
        var body = NewBody();
        body["name"] = name;
        foreach (var parameter in parameters)
            body[parameter.name] = parameter.type switch
            {
                VaelAnalyticsParameter.ValueType.Long => parameter.valueLong,
                VaelAnalyticsParameter.ValueType.Double => parameter.valueDouble,
                _ => parameter.valueString,
            };
        // A real boolean, as this overload keeps types; SendMarked writes the text "true" instead.
        if (_isNewInstall)
            body["newInstall"] = true;
        Send("event", body);
    }

    /// <summary>Here all values are texts.</summary>
    public override void Event(VaelAnalyticsServerInterface interfaceType, int valueInt, string valueStr, float valueFloat)
    {
        base.Event(interfaceType, valueInt, valueStr, valueFloat);
        var body = NewBody();
        foreach (var (name, value) in Describe(interfaceType, Text(valueInt), valueStr, Text(valueFloat)))
            body[name] = value;
        // Set after the fields are described and before sending. From here on the timer component
        // starts or stops its reports.
        if (interfaceType is Event_Login or Event_Logout)
            login = interfaceType == Event_Login;
        SendMarked("event", body);
    }

    /// <summary>Somebody is still playing.</summary>
    public void Online()
    {
        var body = NewBody();
        body["name"] = "online";
        SendMarked("online", body);
    }

    /// <summary>
    /// The invariant culture keeps the point in numbers: 1.5 is sent as "1.5" even on a device that
    /// would write "1,5".
    /// </summary>
    private static string Text(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);

    /// <summary>
    /// The meaning of the three values depends on the kind. Event_LevelFinish with 3, "ice" and 120
    /// gives level_id "3", level_name "ice" and score "120". A purchase event after that has
    /// last_level_name "ice".
    /// </summary>
    private (string name, string value)[] Describe(VaelAnalyticsServerInterface kind, string number, string text, string amount)
    {
        // Not a pure translation: the level must be remembered here, because purchase events don't
        // bring it themselves.
        if (kind is Event_LevelStart or Event_LevelFinish or Event_LevelFail)
            _lastLevel = text;
        return kind switch
        {
            Event_LevelStart => [("name", "level_start"), ("level_name", text), ("level_id", number)],
            Event_LevelFinish => [("name", "level_finish"), ("level_name", text), ("level_id", number), ("score", amount)],
            Event_LevelFail => [("name", "level_fail"), ("level_name", text), ("level_id", number), ("progress", amount)],
            Event_PurchaseRequest => [("name", "purchase_request"), ("product_id", text), ("last_level_name", _lastLevel)],
            Event_PurchaseSuccess => [("name", "purchase_finish"), ("product_id", text), .. PriceOf(text, amount), ("last_level_name", _lastLevel)],
            Event_PurchaseFail => [("name", "purchase_fail"), ("product_id", text), ("last_level_name", _lastLevel)],
            Event_Ads_Interstitial_Request => Ad("interstitial", "request"),
            Event_Ads_Interstitial_Show => Ad("interstitial", "show", text),
            Event_Ads_Interstitial_Click => Ad("interstitial", "click", text),
            Event_Ads_Interstitial_LoadFail => Ad("interstitial", "load_fail", text),
            Event_Ads_RewardedVideo_Request => Ad("rewarded_video", "request"),
            Event_Ads_RewardedVideo_Show => Ad("rewarded_video", "show", text),
            Event_Ads_RewardedVideo_Click => Ad("rewarded_video", "click", text),
            Event_Ads_RewardedVideo_LoadFail => Ad("rewarded_video", "load_fail", text),
            Event_Ads_RewardedVideo_VideoReward => Ad("rewarded_video", "reward", text),
            Event_Ads_RewardedVideo_ShowFail => Ad("rewarded_video", "show_fail", text),
            Event_Tutorial_Start => [("name", "tutorial_start"), ("tutorial_name", text), ("tutorial_id", number)],
            Event_Tutorial_Step => [("name", "tutorial_step"), ("tutorial_step_name", text), ("tutorial_step_id", number)],
            Event_Tutorial_Finish => [("name", "tutorial_finish"), ("tutorial_name", text), ("tutorial_id", number)],
            Event_Login => [("name", "login")],
            Event_Logout => [("name", "logout")],
            _ => [],
        };
    }

    /// <summary>
    /// A request is made before a network is known to answer it, so it passes no network and
    /// "ads_name" is left out instead of being sent empty.
    /// </summary>
    private static (string name, string value)[] Ad(string kind, string what, string? network = null)
    {
        (string, string)[] said = [("name", "ads_event"), ("ads_type", kind), ("ads_event", what)];
        return network is null ? said : [.. said, ("ads_name", network)];
    }

    /// <summary>
    /// The shop's own price comes first, as it brings its currency. If the shop knows none, the
    /// amount from the event is sent without "currency_code".
    /// </summary>
    private static (string name, string value)[] PriceOf(string product, string otherwise) =>
        VaelAppTool.IAPGetProductPrice(product) is { } price
            ? [("price", Text(price.price)), ("currency_code", price.isoCurrencyCode)]
            : [("price", otherwise)];

    /// <summary>Who reports, with which game, on which device.</summary>
    private JsonNode NewBody()
    {
        var (body, user) = (new JsonNode(), DataUser.instance);
        // Identifiers that aren't known yet are left out, so a missing field means "not known" and
        // no empty text is sent.
        if (user.id != "")
            body["id"] = user.id;
        if (user.gid != "")
            body["gid"] = user.gid;
        if (user.useUserAgentLogin)
            body["aid"] = user.userAgentId;
        // The pattern also fails for null, so before the role is ready the body has no server
        // fields.
        if (ZTWorldData.user is { init: true } role)
        {
            body["serverId"] = role.serverId;
            body["entryId"] = role.serverEntryId;
        }

        // A local copy, since HandleCharForJSON takes it by ref to make it fit for JSON.
        string? model = Device.model;
        VaelLog.HandleCharForJSON(ref model);
        body["v"] = ZTConst.version;
        body["appVer"] = ZTConst.appVersion;
        body["appId"] = ZTConst.appId;
        body["appName"] = _appName;
        body["chlName"] = _chlName;
        body["deviceModel"] = model;
        body["deviceId"] = Device.id;
        return body;
    }

    private void SendMarked(string path, JsonNode body)
    {
        if (_isNewInstall)
            body["newInstall"] = "true";
        Send(path, body);
    }

    /// <summary>Nobody waits for the answer, and what is lost is lost.</summary>
    private void Send(string path, JsonNode body) => _web.Live()?.Post(_url + path, body, TimeOut);
}

/// <summary>Tells every 15 seconds that somebody is still playing.</summary>
public class AnalyticsSelfServerTool : EngineComponent
{
    private const float Interval = 15;

    /// <summary>
    /// Init has to follow Add at once, for Update uses this without a check.
    /// </summary>
    private AnalyticsSelfServer _analytics = null!;
    /// <summary>
    /// Starts at 0, so the first report goes out on the first Update after login.
    /// </summary>
    private float _timer;

    public void Init(AnalyticsSelfServer analytics) => _analytics = analytics;

    public override void Update()
    {
        // Unscaled time keeps the interval true when the game is paused or slowed. The countdown
        // goes on after logout and stops at 0: who leaves 5 seconds after a report and returns at
        // 8 is reported again at 15.
        _timer = Math.Max(0, _timer - EngineTime.unscaledDeltaTime);
        if (_timer > 0 || !_analytics.login)
            return;
        _analytics.Online();
        _timer = Interval;
    }
}
