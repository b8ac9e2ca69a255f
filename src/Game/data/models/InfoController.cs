using System.Xml;
using System.Xml.Serialization;

/// <summary>Names the class that drives something, native or a script.</summary>
[XmlRoot("Controller")]
public class InfoController
{
    [XmlAttribute] public string name = "";
}

/// <summary>Names a class that drives something, with whatever settings it takes.</summary>
[XmlRoot("ControllerParam")]
public class InfoControllerParam : VaelXmlParam;
