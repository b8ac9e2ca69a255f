using System.Xml.Serialization;

/// <summary>What a set of parts gives as soon as so many of them are on one ship.</summary>
public class PartSetCountChar
{
    [XmlAttribute] public CharType name;
    [XmlAttribute] public float value;
    [XmlAttribute] public string target = "";
    [XmlAttribute] public int count;

    [XmlAttribute, HasNoEffect("a set gives to its own parts (Self) or to all aboard (Global)", when = nameof(isForNobody))]
    public CharScope scope;

    public bool isForNobody => scope is not (CharScope.Self or CharScope.Global);

    public string text => CharTypeValueHelper.GetText(name, value);
}
