/*
 * Keeps a list of paid orders in an XML file, so that a purchase can still be handed over after a
 * restart. Load reads and sorts the list, Add and TryRestore change it in memory, and Save writes
 * it. RemoveLast saves by itself, but after Add or TryRestore the caller has to call Save, or the
 * change is lost with the process.
 */
using System.Xml.Serialization;

/// <summary>Orders that were paid but not yet handed over. They outlive a crash.</summary>
public class IAPCache
{
    private const string File = nameof(IAPCache);
    private const string Module = "ShopPurchaseCache";

    /// <summary>Oldest first.</summary>
    [XmlElement("Item")] public List<IAPCacheItem> items = [];

    /// <summary>
    /// A missing file, or one from which LoadData gets null, yields an empty cache, so the result
    /// can be used without a check.
    /// </summary>
    public static IAPCache Load()
    {
        if (!VaelXmlSavingFile.Exists(File))
        {
            VaelLog.MInfo(Module, "no cache file");
            return new IAPCache();
        }

        var cache = VaelXmlSavingFile.LoadData<IAPCache>(File) ?? new IAPCache();
        // The order matters: TryRestore takes the first match and RemoveLast the last one.
        cache.items.Sort((a, b) => a.time.CompareTo(b.time));
        var list = string.Concat(cache.items.Select((item, i) => $"\n{i + 1}. {item.DebugMsg()} ;"));
        VaelLog.MInfo(Module, $"record count in file = {cache.items.Count}{list}");
        return cache;
    }

    public void Add(string shopName, string productId, string orderId) =>
        items.Add(new IAPCacheItem { shopName = shopName, productId = productId, orderId = orderId, time = DateTime.Now });

    /// <summary>Takes out the first order of this product.</summary>
    public bool TryRestore(string productId, out string shopName, out string orderId)
    {
        // When nothing is found, both out values are empty and the result is false.
        var found = items.Find(i => i.productId == productId);
        shopName = found?.shopName ?? "";
        orderId = found?.orderId ?? "";
        return found is not null && items.Remove(found);
    }

    /// <summary>
    /// Drops the newest order of this shop. If the shop has none, the file isn't written.
    /// </summary>
    public void RemoveLast(string shopName)
    {
        if (items.FindLast(i => i.shopName == shopName) is not { } last)
            return;
        items.Remove(last);
        Save();
    }

    public void Save() => VaelXmlSavingFile.SaveData(this, File);
}

/// <summary>
/// The XML serializer needs a public class with a parameterless constructor and public members, so
/// keep the fields public.
/// </summary>
public class IAPCacheItem
{
    public string productId = "";
    public string shopName = "";
    public string orderId = "";
    /// <summary>
    /// Local time from the device's clock, set in Add and used for sorting on Load.
    /// </summary>
    public DateTime time;

    public string DebugMsg() => $"productId={productId},shopName={shopName},orderId={orderId},time={time:yyyy-MM-dd HH:mm:ss}";
}
