using System.Xml.Serialization;

/// <summary>A value of the player's own that rules can read: a number, a text and a time.</summary>
[XmlRoot("PlayerVar")]
public partial class InfoPlayerVar : PlayerGrantInfo<InfoPlayerVar>
{
    [XmlAttribute] public bool playerDataRequire;
    [XmlAttribute] public string refType = "", refName = "";

    public static bool Init() => Tables.Load<InfoPlayerVarList>("Data/Define", "PlayerVar", list => Fill(list.playerVars), nameof(InfoPlayerVar));

    /// <summary>Never null: a name without a definition gets one that says nothing more.</summary>
    public static InfoPlayerVar Get(string name)
    {
        if (Find(name) is { } found)
            return found;
        VaelLog.Error("InfoPlayerVar Get fail, skip new one instead:" + name);
        return new InfoPlayerVar { name = name };
    }

    protected override void OnLoaded()
    {
        effectType = kind;
        base.OnLoaded();
    }
}

[XmlRoot("PlayerVarList")]
public class InfoPlayerVarList
{
    [XmlElement("PlayerVar")] public List<InfoPlayerVar> playerVars = [];
}
