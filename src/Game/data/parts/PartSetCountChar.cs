using System.Xml.Serialization;

/// <summary>What a set of parts gives as soon as so many of them are on one ship.</summary>
public class PartSetCountChar
{
    [XmlAttribute] public CharType name;
    [XmlAttribute] public float value;
    [XmlAttribute] public string target = "";
    [XmlAttribute] public int count;
    [XmlAttribute] public CharScope scope;

    public string text => CharTypeValueHelper.GetText(name, value);
}
