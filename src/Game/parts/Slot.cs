using System.Xml.Serialization;

/// <summary>A place for one kind of part.</summary>
public class Slot : EngineComponent
{
    public PartSub slotEnable = PartSub.WeaponLight;

    /// <summary>Seconds by which its weapon fires later, so that a broadside rolls.</summary>
    public float weaponFireDiffDelay;

    public int starRequire, levelRequire, permissionRequire;
    public bool isCaptainHero;
    [XmlIgnore] public Part? partPlugin;

    /// <summary>By the hull that it is on: enough stars or levels, where they are asked for.</summary>
    public bool IsUnlock(int star, int level) =>
        starRequire <= 0 && levelRequire <= 0 && permissionRequire <= 0
        || starRequire > 0 && star >= starRequire
        || levelRequire > 0 && level >= levelRequire;
}
