using System.Xml.Serialization;

/// <summary>What the player is asked to do.</summary>
public enum VaelUIGuideInputActionType
{
    None = 0,
    Click = 1,
    Press = 2,
    Drag = 3,
    DownUp = 4,
    TouchAnywhere = 5,
}

/// <summary>All lessons of the guide by their names: Data/Info/UIGuide.</summary>
[XmlRoot("UIGuide")]
public class VaelUIGuideInfo : VaelXmlDictionary_Item<VaelUIGuideStage>
{
    public static VaelUIGuideInfo? instance;

    static VaelUIGuideInfo() => VaelResourceManager.onContentChange += () => instance = null;

    /// <summary>Once; further calls change nothing.</summary>
    public static void Init(string path = "Data/Info", string name = "UIGuide")
    {
        if (instance is null && !Tables.Load<VaelUIGuideInfo>(path, name, table => instance = table, nameof(VaelUIGuideInfo)))
            VaelLog.Error($"Load {path}/{name} fail");
    }

    /// <summary>From the resources that the game is built with.</summary>
    public static void InitFromResource(string filename = "Data/Info/UIGuide")
    {
        if (instance is null && (instance = VaelResourceLoad.LoadXmlData<VaelUIGuideInfo>(filename)) is null)
            VaelLog.Error($"Load {filename} fail");
    }

    public static VaelUIGuideStage? GetStage(string name) => instance?.GetValueOrDefault(name);
}

/// <summary>A lesson: steps that follow each other.</summary>
[XmlRoot("Stage")]
public class VaelUIGuideStage
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public bool isAllowSkip = true;
    [XmlElement("Item")] public List<VaelUIGuideInfoItem> items = [];
    [XmlElement("ShowCondition")] public VaelUIGuideInfoShowCondition? showCondition;
}

/// <summary>When scripts should begin a lesson by themselves.</summary>
public class VaelUIGuideInfoShowCondition
{
    [XmlAttribute] public bool isAutoShow = true;

    /// <summary>A page of the lobby, or "Battle".</summary>
    [XmlAttribute, HasAsset(typeof(SceneObject), "GUI/Page", when = nameof(isInLobby), isOther = true)] public string page = "";

    /// <summary>A question that has to be answered with yes; empty for none.</summary>
    [XmlAttribute, IsInScript("guide/Lessons", "TutorialSystem")] public string tutorialStateName = "";

    [XmlAttribute] public int playerLevel, missionPass, difficult;
    [XmlAttribute] public int questMainId = -1, questSideId = -1;

    public bool isInLobby => page != "Battle";
}

/// <summary>One step: what it hides, shows, says, and waits for.</summary>
public class VaelUIGuideInfoItem
{
    /// <summary>The game stands still meanwhile.</summary>
    [XmlAttribute] public bool pause;

    /// <summary>A touch beside a popup may close it.</summary>
    [XmlAttribute] public bool enablePopupWindowTouchToClose;

    /// <summary>Which of the panels speaks.</summary>
    [XmlAttribute] public int panelIdx;

    [XmlElement("Mask")] public VaelUIGuideInfoMask? mask;
    [XmlElement("Pointer")] public VaelUIGuideInfoPointer? pointer;
    [XmlElement("EnterCondition")] public VaelUIGuideInfoCondition enterCondition;
    [XmlElement("LeaveCondition")] public VaelUIGuideInfoCondition leaveCondition;
    [XmlElement("Function")] public VaelUIGuideInfoFunction[]? function;

    /// <summary>What is shown. Of a drag, the second one is where it ends.</summary>
    [XmlElement("Focus")] public VaelUIGuideInfoFocus[]? focus;

    [XmlElement("VoicePlay")] public VaelUIGuideInfoVoicePlay? voicePlay;

    internal VaelUIGuideInputActionType input => mask?.inputAction ?? VaelUIGuideInputActionType.None;

    /// <summary>Only what the step shows can be touched.</summary>
    internal bool isVeiled => mask is { mode: not VaelUIGuideInfoMask.MaskMode.No };
}

/// <summary>How much of the screen is veiled, which input gets through, and what is said.</summary>
public class VaelUIGuideInfoMask
{
    public enum MaskMode { No = 0, All = 1, AllAndBG = 2, Focus = 3 }
    public enum TextPosition { Lower = 0, Upper = 1, Middle = 2 }

    [XmlAttribute] public MaskMode mode;
    [XmlAttribute] public VaelUIGuideInputActionType inputAction;

    /// <summary>For scripts.</summary>
    [XmlAttribute] public string value = "";

    /// <summary>A text of the type "UIGuide", or "type.key".</summary>
    [XmlAttribute, HasText("UIGuide")] public string textKey = "";

    [XmlAttribute] public TextPosition textPosition;
    [XmlAttribute] public float textKeyPosYAdjust;
    [XmlAttribute] public bool inputWaitTipsShowMaskPanel = true;

    /// <summary>Who speaks; the adjutant unless told otherwise.</summary>
    [XmlAttribute, HasAsset(typeof(Sprite), "GUI/NPCIcon"), HasText("NPCName")] public string npc = "";
}

public class VaelUIGuideInfoPointer
{
    [XmlAttribute, IsInTemplate("GlobalObject/UIGuide", "Main/Pointers")] public string name = "";
    [XmlAttribute, HasText("UIGuide")] public string textKey = "";

    // Seconds.
    [XmlAttribute] public float loopTime = 1, pressTime = 0.5f, holdTime, dragTime = 1;
    [XmlAttribute] public VaelUIGuideInputActionType inputAction = VaelUIGuideInputActionType.Click;
}

/// <summary>What a step waits for before it begins, or ends.</summary>
public class VaelUIGuideInfoCondition
{
    public enum ConditionType { AtOnce = 0, InputAction = 1, WaitingTime = 2, ObjectActive = 3, ObjectUnactive = 4, Function = 5 }

    [XmlAttribute] public ConditionType condition;

    /// <summary>Seconds, the path of an object, or the name of a function.</summary>
    [XmlAttribute, AtMost(30)] public string value = "";

    public bool isInputAction => condition == ConditionType.InputAction;

    /// <summary>None where a function is named.</summary>
    internal float seconds => value == "" || (condition == ConditionType.Function && !TextValue.TryFloat(value, out _)) ? 0 : TextValue.Float(value);
}

/// <summary>A place that is shown: around an object, or a part of a screen of the guide's own size.</summary>
public class VaelUIGuideInfoFocus
{
    [XmlAttribute] public string target = "";
    [XmlAttribute] public float x = 960, y = 540;

    /// <summary>Half sizes, in place of the target's own.</summary>
    [XmlAttribute] public float w, h;

    [XmlAttribute] public float pointerOffsetX, pointerOffsetY;
    [XmlAttribute] public float scale = 1;
}

/// <summary>Calls a <see cref="VaelUIGuideFunction"/> by its name, with whatever else is written there.</summary>
[XmlRoot("Function")]
public class VaelUIGuideInfoFunction : VaelXmlParam;

/// <summary>A sound that goes with the words.</summary>
[XmlRoot("VoicePlay")]
public class VaelUIGuideInfoVoicePlay : VaelXmlParam;
