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
}
