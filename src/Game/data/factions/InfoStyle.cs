using System.Xml;
using System.Xml.Serialization;

/// <summary>A look that ships and effects can have, with its colours for each side.</summary>
[XmlRoot("Style")]
public class InfoStyle : VaelXmlDictionary_Id_Item<InfoFactionColorSchema>
{
    public static InfoStyleList styles = [];

    public string name = "";

    public static bool Init() => Tables.Load<InfoStyleList>("Data/Define", "Style", list => styles = list, nameof(InfoStyle));

    public static InfoStyle? Get(string name) => Tables.Find(styles, name);

    public InfoFactionColorSchema? GetColorSchema(int factionId) => TryGetValue(factionId, out var colors) ? colors : null;

    public override void ReadXml(XmlReader reader)
    {
        name = reader.GetAttribute("name") ?? "";
        base.ReadXml(reader);
    }
}

[XmlRoot("StyleList")]
public class InfoStyleList : VaelXmlDictionary_Item<InfoStyle>;
