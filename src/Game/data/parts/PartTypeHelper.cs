/// <summary>Which kinds of parts belong together.</summary>
public static class PartTypeHelper
{
    private static readonly PartSub[] _all =
    [
        PartSub.MainFrame, PartSub.WeaponHeavy, PartSub.WeaponLight, PartSub.ShieldGen, PartSub.ModuleArmor, PartSub.ModuleDefence,
        PartSub.ModuleNormal, PartSub.ModuleHero, PartSub.ModuleCarrierLight, PartSub.ModuleCarrierHeavy,
    ];

    /// <summary>Hulls and heroes are always made as they are defined.</summary>
    public static PartSub[] AllowRandomPartSubs = Not([PartSub.ModuleHero]);

    public static PartSub[] NormalPartSubs = AllowRandomPartSubs;

    public static PartSub[] Not(PartSub[] subs, bool includeMainframe = false) =>
        [.. _all.Where(s => !subs.Contains(s) && (includeMainframe || s != PartSub.MainFrame))];

    public static bool IsNormalPartSub(PartSub sub) => NormalPartSubs.Contains(sub);
    public static bool IsAllowRandomPartSub(PartSub sub) => AllowRandomPartSubs.Contains(sub);

    public static bool CheckIsRandomGen(int quality, PartSub sub) => IsAllowRandomPartSub(sub) && CheckIsRandomGenForNormalPartSubs(quality);
    public static bool CheckIsRandomGen(int quality, PartSub[] subs) => Array.TrueForAll(subs, s => CheckIsRandomGen(quality, s));

    /// <summary>Higher qualities are only found on parts that are defined with them.</summary>
    public static bool CheckIsRandomGenForNormalPartSubs(int quality) => quality is >= PartQuality.Common0 and <= PartQuality.Epic2;

    /// <summary>Parts of this quality can be found with affixes.</summary>
    public static bool HasAffix(int quality) => quality is >= PartQuality.Good1 and <= PartQuality.Legendary5;
}
