using System.Xml.Serialization;

/// <summary>What a skill does.</summary>
public enum SkillCategory
{
    None = 0,
    Damage = 1,
    Support = 2,
    Modify = 3,
    Mine = 5,
    Quantum = 6,
}

/// <summary>Who casts a skill, and how.</summary>
public enum SkillUseMode
{
    SelfCard,
    FriendCard,
    Auto,
    Carrier,
    Frigate,
    SkillCaster,
    Ctrl,
    Special,
}

public partial class InfoSkill
{
    public class Controller
    {
        [XmlAttribute("class")] public string clazz = "";

        /// <summary>Class that adjusts what is shown of the skill; empty for none.</summary>
        [XmlAttribute] public string modifier = "";
    }

    public class Specific
    {
        /// <summary>Skills of the same mark shut each other out; empty leaves it to the skill's class.</summary>
        [XmlAttribute] public string exclusive = "";

        /// <summary>A unit keeps all skills of this kind that its parts bring, not only the one of the highest level.</summary>
        [XmlAttribute] public bool allowMulti;

        // "true" or "false"; all else leaves it to the skill's class.
        [XmlAttribute] public string forbidAvoid = "";
        [XmlAttribute] public string cancelable = "";

        /// <summary>Share of the cooldown that is left when a battle begins.</summary>
        [XmlAttribute] public float initCDRatio;

        [XmlAttribute] public int quality = -1;
    }

    public class Category
    {
        [XmlAttribute] public SkillCategory category;
        [XmlAttribute] public SkillUseMode useMode;

        /// <summary>One of <see cref="SkillInstructionType"/> for orders that every ship has; else empty.</summary>
        [XmlAttribute] public string instructionType = "";

        /// <summary>What the card is good for, of <see cref="CardUsageType"/>, joined by "|", the main use first.</summary>
        [XmlAttribute] public string cardUsage = "";

        [XmlAttribute] public string positionCategory = "";

        [XmlIgnore] public string cardMainUsage = "";
        [XmlIgnore] public string[]? cardUsageList;
    }

    /// <summary>Times in seconds; 0 for none.</summary>
    public class Generic
    {
        [XmlAttribute] public float cooldown;
        [XmlAttribute] public float minCooldown;
        [XmlAttribute] public float prepareTime;
        [XmlAttribute] public int cardPointCost;
        [XmlAttribute] public int minCardPointCost;
        [XmlAttribute] public int maxCastCount;
        [XmlAttribute] public float duration;
    }

    /// <summary>What is seen from the start of a cast to its end.</summary>
    public class CastEffect
    {
        [XmlAttribute] public string effect = "";
        [XmlAttribute] public string anim = "";

        /// <summary>Of the skill's own list, in place of <see cref="anim"/>.</summary>
        [XmlAttribute] public string combin = "";

        [XmlAttribute] public string unitAction = "";
        [XmlAttribute] public bool cameraAnim;
        [XmlAttribute] public float cameraAnimTime;
        [XmlAttribute] public bool cameraAnimMerge;
        [XmlAttribute] public bool cameraAnimSlowDown;
        [XmlAttribute] public string prepareEffect = "SkillPrepare";
    }

    public class Misc
    {
        // Empty for the name of the skill.
        [XmlAttribute] public string destTextKey = "";
        [XmlAttribute] public string nameTextKey = "";

        /// <summary>For skills without a picture of their own name.</summary>
        [XmlAttribute, HasAsset(typeof(Sprite), "GUI/SkillIcon")] public string icon = "";

        [XmlAttribute] public bool battleDisableBuffIcon;
        [XmlAttribute] public bool battleDisabeBuffPopText;
    }

    public class Target
    {
        [XmlAttribute] public string inputType = "";

        /// <summary>Class that finds the targets.</summary>
        [XmlAttribute] public string finder = "";

        [XmlAttribute] public float castDistance;
        [XmlAttribute] public float castRadius;

        /// <summary>Template that shows where the player aims.</summary>
        [XmlAttribute] public string indicator = "";

        [XmlAttribute] public float indicatorCastStayTime;
    }

    /// <summary>Adds a share of one of the unit's values to the numbers of the skill.</summary>
    public class GainUnitSummaryAttr
    {
        [XmlAttribute] public UnitSummaryAttrType type;

        /// <summary>Empty for all numbers that gain.</summary>
        [XmlAttribute] public string name = "";

        [XmlAttribute] public float factor = 1;
    }
}
