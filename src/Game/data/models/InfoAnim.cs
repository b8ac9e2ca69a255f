using System.Xml.Serialization;

public enum AnimComponent
{
    Animator,
    SpriteAnim,
}

public enum AnimPlayMode
{
    PlayOneTime,
    PlayLoop,
}

/// <summary>An animation that a model plays by name.</summary>
[XmlRoot("Anim")]
public class InfoAnim
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public AnimComponent component;
    [XmlAttribute] public AnimPlayMode playMode;

    /// <summary>When the player of the animation is called back, as a share of its length.</summary>
    [XmlAttribute] public float execTimePoint = 0.5f;

    [XmlAttribute] public float duration = 1;
    [XmlAttribute] public string animName = "", animator = "", parameter = "", state = "", stopState = "";
}

[XmlRoot("AnimList")]
public class InfoAnimList : NamedList<InfoAnim>;
