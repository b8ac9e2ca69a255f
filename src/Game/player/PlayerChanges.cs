/// <summary>What each kind of record in a request changes, in the order in which a server has to repeat them.</summary>
/// <remarks>A kind is called after its field. Where two kinds share one, the second has a word of its own behind a colon.</remarks>
internal static class PlayerChanges
{
    private static readonly OrderedDictionary<string, Action<PlayerRecords, ChangeRecord>> _changes = new()
    {
        // What the player must have, and what he gives.
        ["playerPermissionCosts"] = (player, record) => player.permissions.Check(record),
        ["playerRenownCosts"] = (player, record) => player.renowns.Require(record),
        ["accountCosts"] = (player, record) => player.account.Cost(record),
        ["blueprintCosts"] = (player, record) => player.units.CostBlueprints(record),
        ["playerItemCosts"] = (player, record) => player.items.Cost(record),
        ["scPlayerItemCosts"] = (player, record) => player.scItems.Cost(record),
        ["playerCollectionCosts"] = (player, record) => player.collections.Cost(record),
        ["inventoryCosts"] = (player, record) => player.inventories.Cost(record),
        ["customUnitCosts"] = (player, record) => player.customUnits.Cost(record),
        ["partCosts"] = (player, record) =>
        {
            // The ship editor tells later that it took the part out.
            player.customUnits.Uninstall(record.Int("id"));
            player.parts.Cost(record);
        },
        ["fuelCost"] = (player, record) => player.playerInfo.CostFuel(record),

        // What becomes of what he has.
        ["partLevelUp"] = (player, record) => player.parts.LevelUp(record, player.playerBase.level),
        ["partLevelUps"] = (player, record) => player.parts.LevelUp(record, player.playerBase.level),
        ["partStarUp"] = (player, record) => player.parts.StarUp(record),
        ["partAffixRecast"] = (player, record) => player.parts.Recast(record),
        ["unitLevelUp"] = (player, record) => player.units.LevelUp(record),
        ["unitLevelUps"] = (player, record) => player.units.LevelUp(record),
        ["unitId"] = (player, record) => player.units.Unlock(record),
        ["unitId:tutorial"] = (player, record) => player.units.TutorialSet(record),
        ["driverLevelUp"] = (player, record) => player.units.DriverLevelUp(record, player.playerBase.level),
        ["driverSlotUnlock"] = (player, record) => player.units.DriverSlotUnlock(record),
        ["driverAdd"] = (player, record) => player.units.DriverAdd(record),
        ["driverInstall"] = (player, record) => player.units.DriverInstall(record),
        ["driverUninstall"] = (player, record) => player.units.DriverUninstall(record),
        ["driverRemove"] = (player, record) => player.units.DriverRemove(record),
        ["driverRecreate"] = (player, record) => player.units.DriverRecreate(record),
        ["talentTech"] = (player, record) => player.talentTech.Push(record, player.playerBase.totalTalentTechPoint),
        ["playerItemRefreshs"] = (player, record) => player.items.Refresh(record),
        ["playerCollectionResets"] = (player, record) => player.collections.Reset(record),
        ["playerBaseLevelUp"] = (player, record) => player.playerBase.LevelUp(record),
        ["playerDailyRefresh"] = (player, record) => player.playerInfo.BeginDay(record),
        ["playerWeeklyRefresh"] = (player, record) => player.playerInfo.BeginWeek(record),
        ["playerStateSets"] = (player, record) => player.states.Set(record),
        ["playerStateIncs"] = (player, record) => player.states.Increase(record),
        ["scPlayerStateSets"] = (player, record) => player.scStates.Set(record),
        ["scPlayerStateIncs"] = (player, record) => player.scStates.Increase(record),
        ["playerVarDeletes"] = (player, record) => player.vars.Delete(record),
        ["playerVarSets"] = (player, record) => player.vars.Set(record),
        ["playerVarIncs"] = (player, record) => player.vars.Increase(record),
        ["playerPermissionDeletes"] = (player, record) => player.permissions.Delete(record),
        ["playerRenownLevelClaims"] = (player, record) => player.renowns.Claim(record),
        ["vipLevelRewardClaim"] = (player, record) => player.topUp.Claim(record),
        ["dialogAdd"] = (player, record) => player.userState.AddDialog(record),
        ["tutorialAdd"] = (player, record) => player.userState.AddTutorial(record),

        // What he gets.
        ["accountAdds"] = (player, record) => player.account.Add(record),
        ["blueprintAdds"] = (player, record) => player.units.AddBlueprints(record),
        ["playerItemAdds"] = (player, record) => player.items.Add(record),
        ["scPlayerItemAdds"] = (player, record) => player.scItems.Add(record),
        ["playerCollectionAdds"] = (player, record) => player.collections.Add(record),
        ["playerPermissionAdds"] = (player, record) => player.permissions.Add(record),
        ["playerRenownAdds"] = (player, record) => player.renowns.Add(record),
        ["playerBaseExpAdd"] = (player, record) => player.playerBase.AddExp(record),
        ["passPointAdd"] = (player, record) => player.passState.AddPoints(record),
        ["inventoryAdds"] = (player, record) => player.inventories.Add(record),
        ["partAdds"] = (player, record) => player.parts.Add(record),
        ["customUnitAdds"] = (player, record) => player.customUnits.Add(record),
        ["fuelAdd"] = (player, record) => player.playerInfo.AddFuel(record),
        ["fuelRefresh"] = (player, record) => player.playerInfo.AddFuel(record),

        // What he calls things, and how he puts them together.
        ["partUserFlagSet"] = (player, record) => player.parts.SetUserFlag(record),
        ["partUserFlagSets"] = (player, record) => player.parts.SetUserFlag(record),
        ["inventoryUserFlagSet"] = (player, record) => player.inventories.SetUserFlag(record),
        ["inventoryUserFlagSets"] = (player, record) => player.inventories.SetUserFlag(record),
        ["customUnitSubs"] = (player, record) => player.customUnits.Change(record),
        ["customUnitScores"] = (player, record) => player.customUnits.SetScore(record),
    };

    public static string? Apply(PlayerRecords player, JsonNode request, IReadOnlyCollection<string> allowed, bool comparesOld)
    {
        var why = "";
        var isDone = DataChange.All(request, () =>
        {
            try
            {
                foreach (var (kind, change) in _changes)
                    if (allowed.Contains(kind) && request[kind.Split(':')[0]] is { } records)
                        foreach (var record in records.isArray ? records.items : [records])
                            change(player, new ChangeRecord(record, request, comparesOld));
                return true;
            }
            catch (Exception e) when (e is ChangeRefused or FormatException)
            {
                why = e.Message;
                return false;
            }
        });
        return isDone ? null : why;
    }
}
