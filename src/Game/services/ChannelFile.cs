/*
 * Mirrors the XML of a VaelChannelConfig document, so field names double as element and attribute
 * names, and renaming one changes what is read. Lists marked XmlElement take repeated elements
 * directly under their parent, without a wrapper. Params and ToProduct then turn the raw strings
 * into a dictionary and a typed product.
 */
using System.Globalization;
using System.Xml.Serialization;

/// <summary>The file ChannelConfig, as it is written.</summary>
[XmlRoot("VaelChannelConfig")]
public class ChannelFile
{
    public string? AppName;
    public string ChannelName;
    public string AppURL = "";
    public Purchases IAP = new();
    [XmlElement] public List<Service> Ads = [];
    [XmlElement] public List<Service> Analytics = [];
    public Service UserAgent = new();
    public Service Share = new();
    public Service SystemUtils = new();
    public Switches AppConfig = new();

    public class Named
    {
        [XmlAttribute] public string name = "";
        [XmlText] public string text = "";
    }

    public class Switches
    {
        public string Version = "Default";
        [XmlElement] public List<Named> Param = [];
    }

    /// <summary>The class that offers something, and what it has to know.</summary>
    public class Service
    {
        public string BridgeClassName = "";
        [XmlElement] public List<Named> Param = [];

        /// <summary>
        /// Without a class name the parameters are ignored and the result is empty. Otherwise each
        /// name may occur once, since ToDictionary throws on a duplicate.
        /// </summary>
        public Dictionary<string, string> Params() => BridgeClassName == "" ? [] : Param.ToDictionary(p => p.name, p => p.text);
    }

    public class Purchases : Service
    {
        [XmlElement] public List<Product> Product = [];
        /// <summary>
        /// Unlike Product, this array has a wrapping element, with one Item inside for each string.
        /// </summary>
        [XmlArrayItem("Item")] public string[] ItemsPrice = [];
        [XmlArrayItem("Item")] public string[] ItemsMapping = [];
    }

    public class Product
    {
        [XmlAttribute] public string id = "";
        [XmlAttribute] public string payProductId = "";
        [XmlAttribute] public string priceString = "";
        [XmlAttribute] public string price = "";
        [XmlAttribute] public string title = "";
        [XmlAttribute] public string description = "";
        [XmlAttribute] public string isoCurrencyCode = "";

        /// <summary>
        /// The price is read by invariant rules whatever the device's language: "0.99" gives 0.99,
        /// while a comma only groups digits, so "1,99" gives 199. Text that is no number gives 0.
        /// </summary>
        public VaelChlCfg.ChlCfgIAPProduct ToProduct() => new()
        {
            id = id,
            payProductId = payProductId,
            priceString = priceString,
            title = title,
            description = description,
            isoCurrencyCode = isoCurrencyCode,
            price = decimal.TryParse(price, CultureInfo.InvariantCulture, out var amount) ? amount : 0,
        };
    }
}
