/// <summary>A place for one kind of part.</summary>
public class Slot : EngineComponent
{
    public PartSub slotEnable = PartSub.WeaponLight;

    /// <summary>Seconds by which its weapon fires later, so that a broadside rolls.</summary>
    public float weaponFireDiffDelay;

    public int starRequire, levelRequire, permissionRequire;
    public bool isCaptainHero;
    public Part? partPlugin;

    /// <summary>Asks the ship's own side for the permission, not the player at the screen.</summary>
    public bool IsUnlock(int star, int level) => false;
}
