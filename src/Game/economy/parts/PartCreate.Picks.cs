// Chooses which part a reward or a chest gives: first a kind, then one of its parts.
public partial class PartCreate
{
    /// <summary>The name of a part that the player can be given; empty when there is none.</summary>
    /// <param name="maxCLevel">Parts that ask for a higher challenge level are left out.</param>
    /// <param name="subList">Null for all kinds.</param>
    /// <param name="player">Who is given it; the signed-in player when it is left out.</param>
    public static string Pick_Auto(int quality, int maxCLevel, int minCLevel, PartSub[]? subList = null,
        SimMode simMode = SimMode.Normal, IPlayerHoldings? player = null)
    {
        var isRandom = subList is { Length: > 0 }
            ? PartTypeHelper.CheckIsRandomGen(quality, subList)
            : PartTypeHelper.CheckIsRandomGenForNormalPartSubs(quality);
        return isRandom
            ? Pick_Random(quality, maxCLevel, minCLevel, subList, simMode, player)
            : Pick_Fix(quality, maxCLevel, minCLevel, subList, simMode, player);
    }

    /// <inheritdoc cref="Pick_Auto(int, int, int, PartSub[], SimMode, IPlayerHoldings)"/>
    public static string Pick_Auto(int quality, int cLevel = 100, PartSub sub = PartSub._Error,
        SimMode simMode = SimMode.Normal, IPlayerHoldings? player = null) =>
        Pick_Auto(quality, cLevel, 0, Only(sub), simMode, player);

    /// <summary>Picks among parts that get their quality when they are made.</summary>
    public static string Pick_Random(int quality, int maxCLevel, int minCLevel, PartSub[]? subList = null,
        SimMode simMode = SimMode.Normal, IPlayerHoldings? player = null) =>
        Pick(PartDefine.GetWERandomForSub, nameof(Pick_Random), quality, maxCLevel, minCLevel, subList, simMode, player);

    /// <inheritdoc cref="Pick_Random(int, int, int, PartSub[], SimMode, IPlayerHoldings)"/>
    public static string Pick_Random(int quality, int cLevel = 100, PartSub sub = PartSub._Error, IPlayerHoldings? player = null) =>
        Pick_Random(quality, cLevel, 0, Only(sub), player: player);

    /// <summary>Picks among parts that always have this quality.</summary>
    public static string Pick_Fix(int quality, int maxCLevel, int minCLevel, PartSub[]? subList = null,
        SimMode simMode = SimMode.Normal, IPlayerHoldings? player = null) =>
        Pick(PartDefine.GetWEFixForSub, nameof(Pick_Fix), quality, maxCLevel, minCLevel, subList, simMode, player);

    /// <inheritdoc cref="Pick_Fix(int, int, int, PartSub[], SimMode, IPlayerHoldings)"/>
    public static string Pick_Fix(int quality, int cLevel = 100, PartSub sub = PartSub._Error, IPlayerHoldings? player = null) =>
        Pick_Fix(quality, cLevel, 0, Only(sub), player: player);

    private static PartSub[]? Only(PartSub sub) => sub == PartSub._Error ? null : [sub];

    private static string Pick(Func<int, PartSub, VaelConditionalWeightEvent<string, PartDefine.WECondition>?> tableOf, string operation,
        int quality, int maxCLevel, int minCLevel, PartSub[]? subList, SimMode simMode, IPlayerHoldings? player)
    {
        player ??= SignedInPlayer.inst;
        // Heroes have no share among all parts, but chests of their own.
        var sub = subList is [var only] ? only : ConfigPartRandom.RandomGet_Sub(quality, subList ?? []);
        var isSim = simMode == SimMode.Random ? ConfigPartRandom.RandomGet_IsSim() : simMode == SimMode.Sim;
        if (tableOf(quality, sub)?.Get(part => part.cLevelRequire >= minCLevel && part.cLevelRequire <= maxCLevel && CanBeGiven(part, isSim, player))
            is { Length: > 0 } name)
            return name;

        // Better a gun than nothing.
        var gun = PartDefine.GetWERandomForSub(quality, PartSub.WeaponHeavy)?.Get(part => CanBeGiven(part, isSim, player)) ?? "";
        VaelLog.Warning($"PartCreate.{operation}(quality={quality},maxCLevel={maxCLevel},minCLevel={minCLevel}"
            + $",subList={string.Join('|', subList ?? [])},simMode={simMode})"
            + $", sub-random-result={sub}: get random name is null. use WeaponHeavy-random-gen instead, result=: {gun}");
        return gun;
    }

    private static bool CanBeGiven(PartDefine.WECondition part, bool isSim, IPlayerHoldings player) =>
        part.sim == isSim && part.playerLevelRequire <= player.playerBase.level && player.permissions.HasPartPackage(part.package, part.name);
}
