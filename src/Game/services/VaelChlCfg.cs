/*
 * Reads the channel file into plain fields and a table of switches. Init takes the file from the
 * game's resources and InitTest from a path, and both hand it to Take. VaelChlFactory later makes
 * services from the class names, and the services find their parameters by index. Switches come in
 * layers: the local file first, then LoadAppConfigJson and LoadAppConfigFromNet, where a later
 * value replaces an earlier one of the same name. Key lowers the names on writing and on reading,
 * so any new access to the table must use it too.
 */
using System.Globalization;
using System.Text;

/// <summary>What differs between the places where the game is sold: services, products, addresses and switches.</summary>
public class VaelChlCfg
{
    /// <summary>
    /// Runs parallel to adsParamsList: the name at index i belongs to the parameters at index i.
    /// Change both together.
    /// </summary>
    public List<string> adsClassNameList = [];
    public List<Dictionary<string, string>> adsParamsList = [];
    /// <summary>
    /// Empty means that the channel names no such service, and the factory then uses the base
    /// class.
    /// </summary>
    public string iapClassName = "";
    public Dictionary<string, string> iapParams = [];
    /// <summary>
    /// Parallel to analyticsParamsList, from which AnalyticsSelfServer picks its parameters by the
    /// index given to Init.
    /// </summary>
    public List<string> analyticsClassNameList = [];
    public List<Dictionary<string, string>> analyticsParamsList = [];
    public string shareClassName = "";
    public Dictionary<string, string> shareParams = [];
    public string userAgentClassName = "";
    public Dictionary<string, string> userAgentParams = [];
    public string systemUtilsClassName = "";
    public Dictionary<string, string> systemUtilsParams = [];

    /// <summary>The switches were fetched from a server as well.</summary>
    public bool isAppConfigFromNet;

    /// <summary>
    /// Also a folder in the address that LoadAppConfigFromNet builds; when empty, that folder is
    /// left out.
    /// </summary>
    public string appConfigVerison = "Default";
    public string appName = "";

    /// <summary>The page on which the game can be rated and updated.</summary>
    public string appUrl = "";

    public string chlName = "";
    /// <summary>
    /// Stays null when the channel file lists no products or names no purchase service.
    /// </summary>
    public List<ChlCfgIAPProduct>? iapProducts;

    /// <summary>Prices by place in the list of items, for places without a list of products.</summary>
    public float[]? itemsPrice;

    /// <summary>The switches. Names count in any spelling.</summary>
    private readonly VaelINIFile _appConfig = new();

    /// <summary>A thing that costs money.</summary>
    public class ChlCfgIAPProduct
    {
        public string id = "";

        /// <summary>What the shop outside calls it.</summary>
        public string payProductId = "";

        public string priceString = "";
        public string title = "";
        public string description = "";
        public string isoCurrencyCode = "";
        public decimal price;
    }

    public void Init()
    {
        var file = Resources.Load<TextAsset>("ChannelConfig");
        if (file == null)
            EngineLog.Error("Load ChannlConfig fail !");
        else
            Take(XmlMapper.Read<ChannelFile>(file.bytes, "ChannelConfig.xml"));
    }

    /// <summary>
    /// A missing file throws here, whereas Init only logs an error.
    /// </summary>
    public void InitTest(string testFilePath) => Take(XmlMapper.Read<ChannelFile>(File.ReadAllBytes(testFilePath), testFilePath));

    /// <summary>The parameters of the first network of this class.</summary>
    public Dictionary<string, string>? GetAdsParams(string name) => adsParamsList.ElementAtOrDefault(adsClassNameList.IndexOf(name));

    public bool HasAppConfig(string name) => _appConfig.configDict.ContainsKey(Key(name));
    public string GetAppConfig(string name, string defaultValue = "") => _appConfig.Get(Key(name), defaultValue);
    public int GetAppConfigInt(string name, int defaultValue = 0) => _appConfig.GetInt(Key(name), defaultValue);
    public bool GetAppConfigBool(string name, bool defaultValue = false) => _appConfig.GetBool(Key(name), defaultValue);

    /// <summary>A row of switches such as "0110". What is set may be shorter: the rest stays as it is by default.</summary>
    public bool[] GetAppConfigBoolFlag(string name, string defaultFlag)
    {
        // An unset switch gives "" and so the whole default. With "1" set and "0110" as default,
        // "1" + "110" gives "1110", that is true, true, true, false. A longer setting is not cut,
        // so the result can have more entries than the default.
        var flags = GetAppConfig(name);
        if (flags.Length < defaultFlag.Length)
            flags += defaultFlag[flags.Length..];
        return [.. flags.Select(flag => flag == '1')];
    }

    /// <summary>What the entry service tells goes over what came with the game.</summary>
    public void LoadAppConfigJson(JsonNode json)
    {
        var text = new StringBuilder("VaelChlCfg.LoadAppConfigJson:\n");
        foreach (var name in json.names)
        {
            var value = json[name]!;
            // Other kinds, such as nested objects, have no place in a flat table of texts and are
            // skipped.
            if (value.kind is not (JsonKind.STRING or JsonKind.NUMBER or JsonKind.BOOL))
                continue;
            var told = value.asString ?? value.ToString();
            // This name must match in exact spelling and the value must be a text, so a number
            // can't become the address. The value is stored as a switch as well.
            if (name == "appUrl" && value.isString)
                appUrl = told;
            _appConfig.configDict[Key(name)] = told;
            text.Append($"receive: {name}={told}\n");
        }

        VaelLog.Debug($"{text}AppConfig:\n{Switches()}");
    }

    /// <summary>Fetches more switches, once.</summary>
    /// <param name="prefix">Address of the folder in which each channel has its file.</param>
    /// <param name="useCertHandler">Kept for scripts: certificates are always checked.</param>
    public StepTask LoadAppConfigFromNet(string prefix = "", bool useCertHandler = true, Action? onLoadFinishCallback = null, Action? onLoadFailCallback = null)
    {
        return VaelResourceManager.instance.StartTask(Load());

        System.Collections.IEnumerator Load()
        {
            // After one successful fetch a further call skips the request and goes straight to the
            // finish callback.
            if (!isAppConfigFromNet)
            {
                // With prefix "p/", appName "VaelFleet", version "Default" and chlName "x" the
                // address is "p/VaelFleet/Default/x.ini"; with an empty version it is
                // "p/VaelFleet/x.ini".
                var folder = appConfigVerison == "" ? "" : appConfigVerison + "/";
                var request = new EngineWebRequest($"{prefix}{appName}/{folder}{chlName}.ini") { timeout = 5 };
                request.Send();
                // Yielding between checks lets the game run on while the answer is awaited.
                while (!request.isDone)
                    yield return null;

                var about = $"{appName}({appConfigVerison})@{chlName}\n{request.url}\nGet AppConfig INI ";
                // isAppConfigFromNet stays false on failure, so a later call tries again. The
                // finish callback is not called in this case.
                if (request.isError)
                {
                    onLoadFailCallback?.Invoke();
                    VaelLog.Info($"{about}fail {request.error}");
                    yield break;
                }

                VaelLog.Info($"{about}OK :\n{request.text}");
                isAppConfigFromNet = true;
                // The answer is read into a table of its own, because its names may come in any
                // spelling. Copying them through Key makes them match, and switches that the
                // answer doesn't mention keep their values.
                var file = new VaelINIFile();
                file.LoadStr(request.text);
                foreach (var (name, value) in file.configDict)
                    _appConfig.configDict[Key(name)] = value;
            }

            onLoadFinishCallback?.Invoke();
        }
    }

    private void Take(ChannelFile file)
    {
        appName = file.AppName ?? "VaelFleet";
        chlName = file.ChannelName;
        appUrl = file.AppURL;
        (adsClassNameList, adsParamsList) = Services(file.Ads);
        (analyticsClassNameList, analyticsParamsList) = Services(file.Analytics);
        shareClassName = file.Share.BridgeClassName;
        shareParams = file.Share.Params();
        userAgentClassName = file.UserAgent.BridgeClassName;
        userAgentParams = file.UserAgent.Params();
        systemUtilsClassName = file.SystemUtils.BridgeClassName;
        systemUtilsParams = file.SystemUtils.Params();
        // Without a class name the products and prices in the file are ignored too.
        if (file.IAP.BridgeClassName != "")
            TakePurchases(file.IAP);

        appConfigVerison = file.AppConfig.Version;
        // ToDictionary throws if two names differ only in case, and it does so before any switch
        // is copied.
        foreach (var (name, value) in file.AppConfig.Param.ToDictionary(p => Key(p.name), p => p.text))
            _appConfig.configDict[name] = value;
        VaelLog.Debug($"AppConfig(Local):\n{Switches()}");
    }

    private void TakePurchases(ChannelFile.Purchases purchases)
    {
        iapClassName = purchases.BridgeClassName;
        iapParams = purchases.Params();
        if (purchases.Product.Count > 0)
            iapProducts = [.. purchases.Product.Where(p => p.id != "").Select(p => p.ToProduct())];
        // A price that can't be read becomes 0 instead of being dropped, since prices belong to
        // places: "0.99", "x", "4.99" gives 0.99, 0, 4.99.
        if (purchases.ItemsPrice.Length > 0)
            itemsPrice = [.. purchases.ItemsPrice.Select(text => TextValue.TryFloat(text, out var price) ? price : 0)];
        // Parameters are texts, so the list is joined: "a" and "b" become "a,b". An entry with a
        // comma in it could not be told from two.
        if (purchases.ItemsMapping.Length > 0)
            iapParams["itemsMapping"] = string.Join(',', purchases.ItemsMapping);
    }

    private static (List<string>, List<Dictionary<string, string>>) Services(List<ChannelFile.Service> services)
    {
        // Both lists come from the same filtered list, which keeps their indexes equal. If the
        // second of three services has no class name, the third one is at index 1 in both.
        var named = services.FindAll(s => s.BridgeClassName != "");
        return (named.ConvertAll(s => s.BridgeClassName), named.ConvertAll(s => s.Params()));
    }

    private string Switches() => string.Concat(_appConfig.configDict.Select(entry => $"{entry.Key}={entry.Value}\n"));

    /// <summary>
    /// The invariant culture matters: under Turkish rules "I" becomes a dotless letter, and the
    /// same name would give another key on such a device.
    /// </summary>
    private static string Key(string name) => name.ToLower(CultureInfo.InvariantCulture);
}
