/*
 * Describes one shop offer, first filled from the XML tables and then, where the server has
 * something to say, changed in place by LoadFromServer. That method settles first whether the
 * product is for sale at all, then overwrites single values, and last fills in controllers, cost
 * and rewards. Values the server leaves out mostly keep what the table gave. The order matters in
 * one place: the default purchase controller is chosen by the cost type, which has to be read
 * before it.
 */
using System.Xml.Serialization;

/// <summary>Something that the shop sells. The server can change an offer or take it back.</summary>
[XmlRoot("Product")]
public class InfoShopProduct
{
    [XmlAttribute] public string? name;
    [XmlAttribute] public bool enable = true;

    /// <summary>The server has changed the offer.</summary>
    [XmlAttribute] public bool fromServer;

    [XmlAttribute] public string content = "", icon = "", itemPanelName = "", showGameBuySucc = "", openCondition = "", verison = "", type = "", target = "";
    [XmlAttribute] public string showColumn = "Other";

    /// <summary>"IAP" for what is paid with real money.</summary>
    [XmlAttribute] public string costType = "Game";

    [XmlAttribute] public bool isRecommend, hideWhenBought;
    [XmlAttribute] public bool showConfirmBox = true, hideWhenOpenConditionFail = true;
    [XmlAttribute] public int quality = -1;
    [XmlAttribute] public int discount = 70;
    [XmlAttribute] public float sort;
    [XmlAttribute] public ZTAudio audio = ZTAudio.UIGetItem;
    [XmlAttribute] public int number, paramInt;
    [XmlAttribute] public float paramFloat;
    [XmlAttribute] public string? paramStr;

    [XmlElement("RecordController")] public InfoControllerParam? infoRecordController;
    [XmlElement("GameCost")] public AmountChange? gameCost;
    [XmlElement("PurchaseController")] public InfoControllerParam? infoPurchaseController;

    /// <summary>What the store calls the product.</summary>
    [XmlElement("IAPProductId")] public VaelXmlField<string> iapProductId = new("");

    [XmlElement("Param")] public VaelXmlParam[]? paramList;
    [XmlElement("Reward")] public InfoReward[]? rewardList;
    [XmlIgnore] public string shopMainTypeName = "";

    /// <summary>
    /// Replaces the whole list, so earlier rewards are gone.
    /// </summary>
    public void SetReward(InfoReward info) => rewardList = [info];

    /// <summary>Takes over what the server says of the product; nothing at all means that it is not for sale.</summary>
    public void LoadFromServer(JsonNode? data)
    {
        // A missing "enable" counts as true, so the server has to write false, or send no data, to
        // withdraw the product.
        enable = data is not null && VaelJSONObjectReader.ReadBool(data, "enable", true);
        // A withdrawn product keeps its other values, fromServer included, as they were.
        if (data is null || !enable)
            return;

        fromServer = true;
        // The present value is both the default and the fallback for null, so costType is never
        // set to null here.
        costType = VaelJSONObjectReader.ReadStr(data, "costType", costType) ?? costType;
        isRecommend = VaelJSONObjectReader.ReadBool(data, "isRecommend", isRecommend);
        showConfirmBox = VaelJSONObjectReader.ReadBool(data, "showConfirmBox", showConfirmBox);

        data.Take("icon", ref icon);
        data.Take("showGameBuySucc", ref showGameBuySucc);
        data.Take("content", ref content);
        data.Take("showColumn", ref showColumn);
        // The server's keys differ from the field names here and in the next line: "version" fills
        // verison, "prefab" fills itemPanelName.
        data.Take("version", ref verison);
        data.Take("prefab", ref itemPanelName);
        data.Take("iapProductId", ref iapProductId.value);
        data.Take("sort", ref sort);
        // Quality 0 is a valid value, so -1 stands for "not sent" and anything below 0 is ignored.
        if (VaelJSONObjectReader.ReadInt(data, "quality", -1) is >= 0 and var newQuality)
            quality = newQuality;
        // Here 0 also means "not sent", so the server can't set a discount of 0; the old one,
        // initially 70, stays.
        if (VaelJSONObjectReader.ReadInt(data, "discount") is > 0 and var newDiscount)
            discount = newDiscount;

        data.Take("recordController", ref infoRecordController);
        data.Take("purchaseController", ref infoPurchaseController);
        // Applies only if neither the table nor the server named a controller. "IAP" gets the one
        // for real purchases, any other cost type the common one.
        infoPurchaseController ??= new InfoControllerParam { name = costType == "IAP" ? "PurchaseIAPRecordServer" : "PurchaseCommonReward" };

        // A cost from the server replaces the old one as a whole, with nothing merged. Its name is
        // taken from "name" if that key exists, otherwise from "type".
        if (data["gameCost"] is { } cost)
            gameCost = new AmountChange
            {
                clazz = VaelJSONObjectReader.ReadEnum(cost, "clazz", AmountClazz.Account),
                name = VaelJSONObjectReader.ReadStr(cost, cost.Has("name") ? "name" : "type") ?? "",
                amount = VaelJSONObjectReader.ReadInt(cost, "amount"),
            };
        // The list is replaced, not extended. An empty list from the server leaves no rewards,
        // while a missing one keeps those of the table.
        if (data["rewards"] is { } rewards)
            rewardList = [.. rewards.items.Select(r => new InfoReward(r))];
    }
}

[XmlRoot("ShopProductList")]
public class InfoShopProductList : List<InfoShopProduct>
{
    public int GetCount() => Count;
}
