/// <summary>The lists in which the ship editor shows slots.</summary>
public enum SlotList
{
    WeaponHeavy,
    WeaponLight,
    ModuleCarrierLight,
    ModuleCarrierHeavy,
    Defence,
    ModuleNormal,
    Hero,
    Captain,
}

/// <summary>The column of a list.</summary>
public enum SlotListUIPosition
{
    Left,
    Right,
}

public static class SlotListHelper
{
    public static bool IsInList(SlotList list, SlotListUIPosition position, Slot slot) => list switch
    {
        // The generator stands on the left, the plates on the right.
        SlotList.Defence => position == SlotListUIPosition.Left
            ? slot.slotEnable == PartSub.ShieldGen
            : slot.slotEnable is PartSub.ModuleArmor or PartSub.ModuleDefence,
        SlotList.ModuleNormal => slot.slotEnable == PartSub.ModuleNormal && slot.uIPosition == position,
        SlotList.Hero or SlotList.Captain => slot.slotEnable == PartSub.ModuleHero && slot.isCaptainHero == (list == SlotList.Captain),
        _ => $"{slot.slotEnable}" == $"{list}",
    };

    public static bool IsInLayer(SlotLayer layer, SlotList list) => layer == list switch
    {
        SlotList.WeaponHeavy or SlotList.WeaponLight => SlotLayer.Weapon,
        SlotList.Hero or SlotList.Captain => SlotLayer.ModuleHero,
        SlotList.ModuleCarrierLight or SlotList.ModuleCarrierHeavy => SlotLayer.ModuleCarrier,
        SlotList.Defence => SlotLayer.Defence,
        _ => SlotLayer.ModuleNormal,
    };
}
