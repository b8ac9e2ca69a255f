using System.Xml.Serialization;

/// <summary>Kinds of things that a player has an amount of.</summary>
public enum AmountClazz
{
    Account,
    Blueprint,
    PlayerItem,
    PlayerCollection,
    TopUpPoint,
    ScPlayerItem,
}

/// <summary>So much of one thing that a player has, to be given or taken.</summary>
public class AmountChange
{
    [XmlAttribute] public AmountClazz clazz { get; set; }
    [XmlAttribute, Goods] public string name { get; set; } = "";
    [XmlAttribute] public int amount { get; set; }

    /// <summary>Another name for <see cref="name"/>.</summary>
    [XmlAttribute, Goods] public string type { get => name; set => name = value; }
}

public class AmountChangeList
{
    [XmlElement("Amount")] public List<AmountChange> amountChanges = [];
}
