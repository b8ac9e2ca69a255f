using System.Xml.Serialization;

/// <summary>One scene of the story.</summary>
[XmlRoot("Stage")]
public class ZTDialogStage
{
    [XmlAttribute, IsName] public string name = "";
    [XmlAttribute] public ZTDialogCondition condition;

    /// <summary>What the moment is about, such as the number of a mission.</summary>
    [XmlAttribute]
    [RefersTo(typeof(InfoMissionList.Mission), group = "", when = nameof(isOfMission)), AtLeast(1, when = nameof(isOfMission))]
    public int conditionParam = -1;

    [XmlAttribute] public bool oneTimeOnly = true;
    [XmlAttribute] public bool disableSkip;
    [XmlElement("d")] public ZTDialogItem[] dialogItems = [];
    [XmlElement("c")] public DialogActor[] dialogActors = [];

    public bool isOfMission => condition is ZTDialogCondition.MissionPrepare or ZTDialogCondition.BattleWin or ZTDialogCondition.BattleLose;
}

public enum DialogPositionMode
{
    Left,
    Right,
}

public enum BgEffect
{
    Null,
    Lightning,
    MoveShock,
}

/// <summary>One line, and how the screen looks while it is said.</summary>
public class ZTDialogItem
{
    [XmlAttribute("i"), IsBeside(nameof(ZTDialogStage.dialogActors), nameof(DialogActor.actorId))] public int actorId;
    [XmlText] public string content = "";
    [XmlAttribute] public string face = "", uiShow = "", background = "";

    /// <summary>How the speaker appears.</summary>
    [XmlAttribute, RefersTo(typeof(BattleHeroWordEmoji))] public string emotion = "";

    /// <summary>The speaker is heard and not seen.</summary>
    [XmlAttribute] public bool hide;

    [XmlAttribute] public bool lr, isSearchL, isSearchR;
    [XmlAttribute] public DialogPositionMode position;
    [XmlAttribute] public BgEffect bgEffect;
}

/// <summary>Someone who speaks in a scene.</summary>
public class DialogActor
{
    [XmlAttribute("i")] public int actorId;
    /// <summary>The hero, as a part.</summary>
    [XmlAttribute("n"), RefersTo(typeof(PartDefine))] public string actorName = "";
}
