using System.Globalization;
using System.Xml;
using System.Xml.Serialization;

/// <summary>The colours of one side in one style, under names such as "mainColor".</summary>
[XmlRoot("FactionColorSchema")]
public class InfoFactionColorSchema : VaelXmlParam
{
    /// <summary>The side.</summary>
    public int id;

    public int colorSpriteIndex;

    public Color mainColor => GetColor("mainColor", Color.white);
    public Color lightColor => GetColor("lightColor", Color.white);

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        id = GetInt("id");
        colorSpriteIndex = GetInt("colorSpriteIndex");
        name = id.ToString(CultureInfo.InvariantCulture);

        // What is left are colours and texts.
        Remove("id");
        Remove("colorSpriteIndex");
    }
}
