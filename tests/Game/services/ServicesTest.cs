public class ServicesTest : EngineTest
{
    private static void Channel(string services)
    {
        var file = Path.Combine(DataFolder.persistent, "channel.xml");
        Directory.CreateDirectory(DataFolder.persistent);
        File.WriteAllText(file, $"<VaelChannelConfig><ChannelName>Test</ChannelName>{services}</VaelChannelConfig>");
        VaelAppTool.InitChlCfgTest(file);
    }

    [Test]
    public void OnADesktopEverythingIsReadyAndNothingIsForSale()
    {
        VaelAppTool.InitChlCfg();
        VaelAppTool.InitSystemUtils();
        VaelAppTool.AnalyticsInit();
        VaelAppTool.AutoAdsInit(null, null, null, null);
        VaelAppTool.InitUserAgent(null, null, null, null, null);
        VaelAppTool.IAPInit(["gem"], [], null, null);
        VaelAppTool.AutoAdsShowVideo();
        Assert.That((VaelAppTool.IsInitOK(), VaelAppTool.AutoAdsIsRewardedViedoReady(), VaelAppTool.userAgent),
            Is.EqualTo((true, false, (IVaelUserAgent?)null)));
        Assert.That((VaelAppTool.IAPGetPrice("gem"), VaelAppTool.IAPGetProductPrice("gem")), Is.EqualTo((0f, (VaelIAPProductPrice?)null)));
    }

    [Test]
    public void SwitchesOfTheServerGoOverThoseOfTheChannel()
    {
        Channel("""<AppConfig><Param name="Ads">yes</Param><Param name="Flags">1</Param><Param name="Level">x</Param></AppConfig>""");
        var cfg = VaelAppTool.cfg!;
        Assert.That((cfg.GetAppConfigBool("ADS"), cfg.GetAppConfigBool("none", true), cfg.GetAppConfigInt("level", 4)), Is.EqualTo((true, true, 4)));
        Assert.That(cfg.GetAppConfigBoolFlag("flags", "0110"), Is.EqualTo(new[] { true, true, true, false }));

        cfg.LoadAppConfigJson(JsonNode.Parse("""{"ads":false,"Level":3,"appUrl":"https://a.example","more":{}}"""));
        Assert.That((cfg.GetAppConfigBool("Ads"), cfg.GetAppConfigInt("Level"), cfg.appUrl, cfg.HasAppConfig("more")),
            Is.EqualTo((false, 3, "https://a.example", false)));
    }

    /// <summary>One that is no number leaves its network as it was, and there may be more than networks.</summary>
    [Test]
    public void EachNetworkHasItsOwnWeight()
    {
        const string network = "<Ads><BridgeClassName>VaelAdsBase</BridgeClassName></Ads>";
        Channel($"""{network}{network}<AppConfig><Param name="Films">0, x, 3</Param><Param name="Draw">yes</Param></AppConfig>""");
        VaelAppTool.AutoAdsInit(null, null, null, null);
        VaelAppTool.AutoAdsApplyFromAppConfig("Pages", "Films", "Draw");
        Assert.That(VaelAppTool.AutoAdsConfigDebug(), Is.EqualTo("adsInterstitialWeight={ 1 1 }\nadsRewardedVideoWeight={ 0 1 }\nadsWeightRandom=True\n"));
    }

    [TestCase("gem1", 1)]
    [TestCase("gem10", 8)]
    [TestCase("bonds_60", 5)]
    [TestCase("ship", 0)]
    public void EachProductHasItsOwnPriceOrThatOfItsFamily(string id, float price)
    {
        var shop = new VaelIAPBase();
        shop.Init(new VaelChlCfg { iapProducts = [new() { id = "gem1", price = 1 }, new() { id = "gem10", price = 8 }, new() { id = "bonds_.*", price = 5 }] },
            new());
        Assert.That(shop.GetPrice(id), Is.EqualTo(price));
    }

    [Test]
    public void APaidOrderIsStillKnownAfterACrash()
    {
        var orders = new IAPCache();
        orders.Add("Bonds", "gem", "1");
        orders.Add("Bonds", "gem", "2");
        orders.Save();

        var after = IAPCache.Load();
        Assert.That((after.TryRestore("gem", out var shop, out var order), shop, order), Is.EqualTo((true, "Bonds", "1")));
        after.RemoveLast("Bonds");
        Assert.That(IAPCache.Load().TryRestore("gem", out _, out _), Is.False);
    }

    private static readonly (Action report, string path, string told)[] _reports =
    [
        (() => VaelAppTool.AnalyticsLevelFinish("stage3", 3, 0.5f), "/event", """
            "name":"level_finish","level_name":"stage3","level_id":"3","score":"0.5","newInstall":"true"}
            """),
        (() => VaelAppTool.AnalyticsEvent(VaelAnalyticsServerInterface.Event_PurchaseSuccess, 1, "gem", 6), "/event", """
            "name":"purchase_finish","product_id":"gem","price":"6","last_level_name":"stage3","newInstall":"true"}
            """),
        (() => VaelAppTool.AnalyticsEvent("shop", [new("count", 5L), new("stage", "s1")]), "/event", """
            "name":"shop","count":5,"stage":"s1","newInstall":true}
            """),
        (() => DataPlayerBase.onLevelUp!(), "/event", """
            "name":"submitRoleData","userId":"","userAgentId":"","socialPlatformType":"","socialPlatformId":"","userName":"","userLevel":1,"serverId":"","serverName":"","vipLevel":0,"createTimestamp":"","newInstall":true}
            """),
        (() => VaelAppTool.AnalyticsEvent(VaelAnalyticsServerInterface.Event_Login), "/online", """
            "name":"online","newInstall":"true"}
            """),
    ];

    [Test]
    public void TheMakersHearWhatIsPlayedWhereTheChannelNamesTheirServer()
    {
        using var makers = new TinyServer();
        foreach (var path in new[] { "/event", "/online" })
            makers.Answer(path, "{\"rspCode\": 0}");
        Channel($"""
            <Analytics><BridgeClassName>AnalyticsSelfServer</BridgeClassName><Param name="appName">Fleet</Param><Param name="url">{makers.Url("/")}</Param></Analytics>
            """);
        VaelAppTool.AnalyticsInit();
        VaelAppTool.AnalyticsSetNewInstall();
        GameClient.Create();
        foreach (var (report, path, told) in _reports)
        {
            report();
            var limit = DateTime.UtcNow.AddSeconds(30);
            while (!(makers.lastRequest.StartsWith($"POST {path}") && makers.lastRequest.EndsWith(told.Trim())) && DateTime.UtcNow < limit)
            {
                GameLoop.Step(0.00001f);
                Thread.Yield();
            }

            Assert.That(makers.lastRequest, Does.StartWith($"POST {path}").And.EndWith(told.Trim()).And.Contain("\"appName\":\"Fleet\",\"chlName\":\"Test\""));
        }
    }

    [Test]
    public void OnlyServicesThatTakeTextsGetRoundedNumbers()
    {
        var parameter = new VaelAnalyticsParameter("speed", 1.256);
        Assert.That(($"{parameter}", parameter.ToValueString()), Is.EqualTo(("speed(Double)=1.256", "1.26")));
    }

    // What the game asks for, and what it hears that it has bought.
    [TestCase("gem", "gem")]
    [TestCase("stone", "stone")]
    [TestCase("a=1&transid=77", "ship")]
    public void AChannelWithoutAListSellsByThePlaceOfEachThing(string asked, string heard)
    {
        var (shop, bought) = (new MappedShop(), "");
        shop.Init(new VaelChlCfg(), new VaelIAPInitParams
        {
            items = ["gem", "ship"], onPurchaseSucc = (id, _, _) =>
            {
                bought = id;
                return true;
            },
        });
        Assert.That((shop.MapGameToPay("gem"), shop.MapPayToGame("pay.gem"), shop.MapGameToPay("stone")), Is.EqualTo(("pay.gem", "gem", "stone")));
        shop.SetSimMode();
        shop.Purchase(asked);
        Run(seconds: 1.6f);
        Assert.That(bought, Is.EqualTo(heard));
    }

    /// <summary>For testers, who have no money to spend.</summary>
    [Test]
    public void ASimulatedPurchaseSucceedsAfterItWasUsedUp()
    {
        var (shop, bought) = (new ConsumingShop(), new List<string>());
        shop.Init(new VaelChlCfg(), new VaelIAPInitParams
        {
            items = ["gem", "ship"], consumeItems = ["gem"], onPurchaseSucc = (id, _, _) =>
            {
                bought.Add(id);
                return true;
            },
        });
        shop.SetSimMode();
        shop.Purchase("gem");
        Run(seconds: 1.8f);
        Assert.That(bought, Is.Empty);
        Run(seconds: 0.4f);
        shop.Purchase("ship");
        Run(seconds: 1.6f);
        Assert.That(bought, Is.EqualTo(new[] { "gem", "ship" }));
    }

    private class MappedShop : VaelIAPBase
    {
        public MappedShop() => itemsMapping = ["pay.gem", "com.veldanoth.plorkin.bill1"];
    }

    private class ConsumingShop : VaelIAPBase
    {
        protected override bool hasConsumeAPI => true;
    }
}
