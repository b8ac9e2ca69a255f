using System.Xml.Serialization;

/// <summary>A place for one kind of part.</summary>
public class Slot : EngineComponent
{
    public PartSub slotEnable = PartSub.WeaponLight;

    /// <summary>Where the ship editor lists it.</summary>
    public SlotListUIPosition uIPosition;

    /// <summary>Seconds by which its weapon fires later, so that a broadside rolls.</summary>
    public float weaponFireDiffDelay;

    /// <summary>The prow is the barrel of its weapon: shots leave where it ends, whatever gun stands behind it.</summary>
    public bool firesFromProw;

    public int starRequire, levelRequire, permissionRequire;
    public bool isCaptainHero;
    [XmlIgnore] public Part? partPlugin;

    public bool isStarUpUnlock => starRequire > 0;
    public bool isLevelUpUnlock => levelRequire > 0;
    public bool isPermissionUnlock => permissionRequire > 0;

    /// <summary>Shots must not meet a place where something could be.</summary>
    public override void Awake()
    {
        if (Get<Collider2D>() is var outline && outline != null)
            outline.enabled = false;
    }

    /// <summary>Enough stars or levels of its hull, or a permission of its owner. Any of those that are asked for will do.</summary>
    public bool IsUnlock(int star, int level, DataPlayerPermissionList? owner) =>
        !isStarUpUnlock && !isLevelUpUnlock && !isPermissionUnlock
        || isStarUpUnlock && star >= starRequire
        || isLevelUpUnlock && level >= levelRequire
        || isPermissionUnlock && owner?.GetCustomUnitSlotUnlockLevel($"{slotEnable}") >= permissionRequire;

    /// <summary>For the player at this computer.</summary>
    public bool IsUnlock(int star, int level) => IsUnlock(star, level, WorldData.permissions);

    public bool ShowInLayer(SlotLayer layer) => SlotLayerHelper.IsInLayer(layer, slotEnable);
    public bool ShowInList(SlotList list, SlotListUIPosition position) => SlotListHelper.IsInList(list, position, this);
}
