using System.ComponentModel;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

public enum Stance { Hold, Attack, [XmlEnum("fall-back")] FallBack }

[Flags]
public enum Targets { None = 0, Ships = 1, Towers = 2, Mines = 4 }

public class Named
{
    [XmlAttribute] public string name = "";
}

/// <summary>A record with everything that the tables of the game use.</summary>
[XmlRoot("Fleet")]
public class Fleet : Named
{
    [XmlAttribute("class")] public Stance stance;
    [XmlAttribute] public Targets targets;
    [XmlAttribute, DefaultValue(1f)] public float speed = 1;
    [XmlIgnore] public int secret = 7;
    public int crew = 3;
    public DateTime built = new(2030, 12, 31, 23, 59, 58, DateTimeKind.Utc);
    public Range2 range;
    [XmlElement("Ship")] public List<Ship> ships = [];
    [XmlArray("Ports"), XmlArrayItem("Port")] public string[] ports = ["Alpha"];
    public List<Named> guests = [];
    public Extras? Extras;

    [XmlAttribute("class2")]
    public Stance sameStance
    {
        get => stance;
        set => stance = value;
    }
}

public struct Range2
{
    [XmlAttribute] public int min, max;
}

public class Ship : Named
{
    [XmlAttribute]
    public int hull
    {
        get;
        set => field = value >= 0 ? value : throw new ArgumentOutOfRangeException(null, "a hull is 0 or more");
    } = 10;

    [XmlText] public string motto = "";
}

/// <summary>Reads its own element: all its attributes, whatever their names. It never looks at the end of its element.</summary>
public class Extras : Dictionary<string, string>, IXmlSerializable
{
    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        while (reader.MoveToNextAttribute())
            Add(reader.Name, reader.Value);
        reader.Read();
    }

    public void WriteXml(XmlWriter writer)
    {
        foreach (var (key, value) in this)
            writer.WriteAttributeString(key, value);
    }
}

/// <summary>Ships by name, each mapped as a whole.</summary>
[XmlRoot("Docks")]
public class Docks : Dictionary<string, Ship>, IXmlSerializable
{
    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        reader.Read();
        while (reader.NodeType == XmlNodeType.Element)
        {
            var ship = XmlMapper.ReadElement<Ship>(reader);
            if (!TryAdd(ship.name, ship))
                XmlMapper.Report($"\"{ship.name}\" is there already");
        }
    }

    public void WriteXml(XmlWriter writer)
    {
        foreach (var ship in Values)
            XmlMapper.WriteElement(writer, ship);
    }
}

/// <summary>A list with an attribute of its own.</summary>
[XmlRoot("Convoy")]
public class Convoy : List<Ship>
{
    [XmlAttribute] public string route = "";
}
