using System.Xml.Serialization;

/// <summary>Effects and animations that are played together under one name.</summary>
[XmlRoot("UseCombin")]
public class InfoUseCombin
{
    public const string Type_Effect = "Effect";
    public const string Type_Anim = "Anim";

    public string name = "";

    /// <summary>Seconds until the player is called back; 0 or less: with the first item.</summary>
    public float execTimePoint = -1;

    [XmlElement("Item")] public InfoUseCombinItem[] items = [];
}

public class InfoUseCombinItem
{
    /// <summary><see cref="InfoUseCombin.Type_Effect"/> or <see cref="InfoUseCombin.Type_Anim"/>.</summary>
    public string type = "";

    public string name = "";
    public float delay;
    public string playKey = "";
}

[XmlRoot("UseCombinList")]
public class InfoUseCombinList : NamedList<InfoUseCombin>;
