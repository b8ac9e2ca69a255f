using System.Xml.Serialization;

/// <summary>Something that shop or forge offer, and how their screens show it. The server can change an offer or take it back.</summary>
public abstract class InfoOffer
{
    [XmlAttribute] public bool enable = true;

    /// <summary>The server has changed the offer.</summary>
    [XmlAttribute] public bool fromServer;

    [XmlAttribute] public string content = "", itemPanelName = "", verison = "", target = "";

    /// <summary>The mission that has to be won before.</summary>
    [XmlAttribute, RefersTo(typeof(InfoMissionList.Mission), group = ""), HasForm(@"^\d+$", "4")] public string openCondition = "";

    /// <summary>Off: the workshop shows it before that, closed, with the mission that it needs.</summary>
    [XmlAttribute] public bool hideWhenOpenConditionFail = true;

    [XmlAttribute] public string showColumn = "Other";
    [XmlAttribute] public float sort, paramFloat;
    [XmlAttribute] public int number, paramInt;
    [XmlAttribute] public string? paramStr;

    /// <summary>Takes over what the server says of the offer; nothing at all means that there is none.</summary>
    /// <exception cref="FormatException">The server's form is wrong. The offer stays as it was.</exception>
    public void LoadFromServer(JsonNode? data)
    {
        if (data is null || !VaelJSONObjectReader.ReadBool(data, "enable", true))
        {
            enable = false;
            return;
        }

        Change(data);
        enable = true;
        fromServer = true;
        data.Take("content", ref content);
        data.Take("showColumn", ref showColumn);
        data.Take("version", ref verison);
        data.Take("prefab", ref itemPanelName);
        data.Take("sort", ref sort);
    }

    /// <summary>Takes over what only this kind of offer has. What can fail comes before the first change.</summary>
    protected abstract void Change(JsonNode data);
}
