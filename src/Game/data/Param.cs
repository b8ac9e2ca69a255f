using System.Xml.Serialization;

/// <summary>The free attributes of a bullet, a model or a skill.</summary>
[XmlRoot("Param")]
public class Param : VaelXmlParam;
