/// <summary>The adviser changes many things at once. Each of them follows its own rule, and the price is one sum.</summary>
internal static class FleetRequests
{
    [Answers("fleetSuggest.levelUpAll", "accountCosts unitLevelUps partLevelUps")]
    public static void LevelUpAll(Request request)
    {
        UnitRequests.PriceLevels(request);
        PartRequests.PriceLevels(request);
    }

    [Answers("fleetSuggest.partChange", "customUnitSubs accountCosts partUserFlagSets partLevelUps")]
    public static void ChangeParts(Request request)
    {
        PartRequests.PriceLevels(request);
        Request.Need(request.body.All("partUserFlagSets").All(PartRequests.IsFlag));
        ShipRequests.Change(request);
    }
}
