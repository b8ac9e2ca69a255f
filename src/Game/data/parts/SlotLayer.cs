/// <summary>Groups of slots that are shown together.</summary>
public enum SlotLayer
{
    Weapon,
    ModuleHero,
    ModuleCarrier,
    Defence,
    ModuleNormal,
    MainFrame,
}

public static class SlotLayerHelper
{
    private static readonly PartSub[][] _subs =
    [
        [PartSub.WeaponHeavy, PartSub.WeaponLight],
        [PartSub.ModuleHero],
        [PartSub.ModuleCarrierLight, PartSub.ModuleCarrierHeavy],
        [PartSub.ModuleArmor, PartSub.ModuleDefence, PartSub.ShieldGen],
        [PartSub.ModuleNormal],
        [],
    ];

    /// <summary>Shared: don't change it.</summary>
    public static PartSub[] SlotLayerToSub(SlotLayer layer) => _subs[(int)layer];

    public static bool IsInLayer(SlotLayer layer, PartSub sub) => SlotLayerToSub(layer).Contains(sub);

    /// <summary>That of the hull is the ship as a whole.</summary>
    public static SlotLayer LayerOf(PartSub sub) => Array.FindIndex(_subs, subs => subs.Contains(sub)) is >= 0 and var layer ? (SlotLayer)layer : SlotLayer.MainFrame;
}
