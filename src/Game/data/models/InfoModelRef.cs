using System.Xml.Serialization;

/// <summary>Shows a model, in a size and a colour of its own if given.</summary>
public class InfoModelRef
{
    [XmlAttribute, RefersTo(typeof(InfoModel))] public string name = "";
    [XmlAttribute] public float scale;
    [XmlAttribute] public string color = "";

    /// <summary>In place of the style of whoever shows it.</summary>
    [XmlAttribute] public string style = "";
}

/// <summary>Shows one of several models, according to the style of whoever shows it.</summary>
public class InfoModelStyleRef
{
    [XmlAttribute, RefersTo(typeof(DefineModelStyle))] public string name = "";
    [XmlAttribute] public float scale;
    [XmlAttribute] public string color = "";
}
