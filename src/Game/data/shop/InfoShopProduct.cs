using System.Xml.Serialization;

/// <summary>Something that the shop sells.</summary>
[XmlRoot("Product")]
public class InfoShopProduct : InfoOffer
{
    [XmlAttribute, IsName, HasText("Shop", start = "Note_", when = nameof(isPaidInGame))] public string name = "";
    [XmlAttribute] public string icon = "", type = "";

    /// <summary>"IAP" for what is paid with real money.</summary>
    [XmlAttribute] public string costType = "Game";

    [XmlAttribute] public string showGameBuySucc = "";
    [XmlAttribute, HasNoEffect("the shop recommends the first ship that the player lacks")] public bool isRecommend;
    [XmlAttribute, HasNoEffect("the shop hides only what the player has for good")] public bool hideWhenBought;
    [XmlAttribute] public bool showConfirmBox = true;
    [XmlAttribute, HasNoEffect("goods have a quality of their own")] public int quality = -1;
    [XmlAttribute, HasNoEffect("<GameCost> is what the player pays")] public int discount = 70;
    [XmlAttribute] public ZTAudio audio = ZTAudio.UIGetItem;
    [XmlElement("RecordController")] public InfoControllerParam? infoRecordController;
    [XmlElement("GameCost"), IsNeeded(when = nameof(isPaidInGame))] public AmountChange? gameCost;
    [XmlElement("PurchaseController")] public InfoControllerParam? infoPurchaseController;

    /// <summary>What the store calls the product.</summary>
    [XmlElement("IAPProductId")] public VaelXmlField<string> iapProductId = new("");

    [XmlElement("Param")] public VaelXmlParam[]? paramList;
    [XmlElement("Reward"), IsNeeded] public InfoReward[]? rewardList;
    [XmlIgnore] public string shopMainTypeName = "";

    /// <summary>With what the player has, not with real money.</summary>
    public bool isPaidInGame => costType != "IAP";

    public void SetReward(InfoReward info) => rewardList = [info];

    protected override void Change(JsonNode data)
    {
        var newCost = data["gameCost"] is { } cost ? CostOf(cost) : gameCost;
        var newRewards = data["rewards"] is { } rewards ? [.. rewards.items.Select(r => new InfoReward(r))] : rewardList;
        gameCost = newCost;
        rewardList = newRewards;

        costType = VaelJSONObjectReader.ReadStr(data, "costType", costType) ?? costType;
        isRecommend = VaelJSONObjectReader.ReadBool(data, "isRecommend", isRecommend);
        showConfirmBox = VaelJSONObjectReader.ReadBool(data, "showConfirmBox", showConfirmBox);
        data.Take("icon", ref icon);
        data.Take("showGameBuySucc", ref showGameBuySucc);
        data.Take("iapProductId", ref iapProductId.value);
        if (VaelJSONObjectReader.ReadInt(data, "quality", -1) is >= 0 and var newQuality)
            quality = newQuality;
        if (VaelJSONObjectReader.ReadInt(data, "discount") is > 0 and var newDiscount)
            discount = newDiscount;

        data.Take("recordController", ref infoRecordController);
        data.Take("purchaseController", ref infoPurchaseController);
        infoPurchaseController ??= new InfoControllerParam { name = costType == "IAP" ? "PurchaseIAPRecordServer" : "PurchaseCommonReward" };
    }

    private static AmountChange CostOf(JsonNode cost) => new()
    {
        clazz = VaelJSONObjectReader.ReadEnum(cost, "clazz", AmountClazz.Account),
        name = VaelJSONObjectReader.ReadStr(cost, cost.Has("name") ? "name" : "type") ?? "",
        amount = VaelJSONObjectReader.ReadInt(cost, "amount"),
    };
}

[XmlRoot("ShopProductList")]
public class InfoShopProductList : List<InfoShopProduct>
{
    public int GetCount() => Count;

    /// <summary>What the shop sells. Nobody keeps it: the page and the server read it when they need it.</summary>
    public static bool Init(Action<InfoShopProductList> use) => Tables.Load("Data/Define", "ShopProduct", use);
}
