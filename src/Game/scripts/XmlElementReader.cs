using System.Xml;

/// <summary>Lets scripts read the attributes of a definition.</summary>
public class XmlElementReader(XmlElement node)
{
    public readonly XmlElement node = node;

    public string ReadInfoStr(string fieldName, string defaultValue) => VaelXmlUtils.ReadAttrStr(node, fieldName, defaultValue);
    public int ReadInfoInt(string fieldName, int defaultValue) => VaelXmlUtils.ReadAttrInt(node, fieldName, defaultValue);
    public float ReadInfoFloat(string fieldName, float defaultValue) => VaelXmlUtils.ReadAttrFloat(node, fieldName, defaultValue);
    public bool ReadInfoBool(string fieldName, bool defaultValue) => VaelXmlUtils.ReadAttrBool(node, fieldName, defaultValue);
}
