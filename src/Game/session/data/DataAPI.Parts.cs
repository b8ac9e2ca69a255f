// Parts in the warehouse and the forge, and what lies beside them.
public partial class DataAPI
{
    private static DataPartList parts => ZTWorldData.parts;

    public static VaelRequest? Parts_LevelUp(DataPart part, int levelAdd, AccountChange accountCost) => Change("parts.levelUp", body =>
        account.AS_Cost(accountCost, body) && parts.AS_LevelUp(part, levelAdd, body), Refusal.Error);

    public static VaelRequest? Parts_LevelUp(List<DataPartList.PartLevelUp> partLevelUps, AccountChange accountCost) => Change("parts.levelUp", body =>
        account.AS_Cost(accountCost, body) && parts.AS_LevelUp(partLevelUps, body), Refusal.Error);

    public static VaelRequest? Parts_Sell(List<DataPart> parts, AccountChange accountAdd) =>
        Change("parts.sell", body => Sell(parts, accountAdd, body), Refusal.Error);

    public static VaelRequest? Parts_Sell(DataPart part, AccountChange accountAdd) => Change("parts.sell", body => Sell([part], accountAdd, body));

    public static VaelRequest? Parts_Resolve(DataPart part, List<IReward> rewards) => Parts_Resolve([part], rewards);

    public static VaelRequest? Parts_Resolve(List<DataPart> parts, List<IReward> rewards) => Change("parts.resolve", body =>
        Resolve(parts, body) && Give(rewards, body), isAlwaysAllowed: true);

    /// <summary>Gives back what the stars cost, in parts of random quality.</summary>
    public static VaelRequest? Parts_ResolveStarUpRQ(DataPart part, AccountChange accountCost, IReward[] rewards) => Change("parts.resolveStarUpRQ", body =>
        Resolve([part], body) && account.AS_Cost(accountCost, body) && Give(rewards, body), isAlwaysAllowed: true);

    /// <summary>Gives back what the stars cost, in parts of the special quality, which come by mail.</summary>
    public static VaelRequest? Parts_ResolveStarUpSQ(DataPart part, AccountChange accountCost) => Change("parts.resolveStarUpSQ", body =>
        Resolve([part], body) && account.AS_Cost(accountCost, body), isAlwaysAllowed: true);

    public static VaelRequest? Parts_StarUp(DataPart part, ConsumeList consumes) => Change("parts.starUp", body =>
        consumes.All(cost => cost.AS_ApplyCost(body, "StarUpConsume")) && parts.AS_StarUp(part, 1, body));

    public static VaelRequest? Parts_UserFlagSet(DataPart part, string userFlag) => Change("parts.userFlagSet", body =>
        parts.AS_UserFlagSet(part, userFlag, body), Refusal.Error);

    /// <summary>New affixes for one of the best parts. A refusal of the server concerns only whoever asked.</summary>
    /// <param name="isUp">For a higher quality too.</param>
    public static VaelRequest? ForgeImmortality_Q10Recast(JsonNode json, bool isUp, List<IReward> rewards, List<IConsume> consumes) =>
        !GameClient.allowDataAPI ? new VaelRequestGameClientLuaError() : Change(body =>
        {
            body["partAffixRecast"] = json;
            body["isUp"] = isUp;
            return Give(rewards, body) && consumes.TrueForAll(cost => cost.AS_ApplyCost(body, "parts.q10Recast"));
        }, body =>
        {
            var request = GameClient.RTRequestManager.StartParallel("parts.q10Recast", body);
            if (!request.isError)
                request.AddRspFail(GameClient.SettleUnanswered);
            return request;
        });

    /// <summary>Pays for work that leaves nothing to be handed over.</summary>
    public static VaelRequest? Forge_Pay(string formula, ConsumeList costs) => Change("reward.open", body =>
    {
        body["kind"] = "Forge";
        body["name"] = formula;
        return costs.TrueForAll(cost => cost.AS_ApplyCost(body, "Forge"));
    });

    public static VaelRequest? Inventoris_UserFlagSet(DataInventory item, string userFlag) => Change("inventories.userFlagSet", body =>
        ZTWorldData.inventories.AS_UserFlagSet(item, userFlag, body), Refusal.Error);

    private static bool Sell(List<DataPart> sold, AccountChange accountAdd, JsonNode body)
    {
        if (!parts.AS_Cost(sold, body, "Sell"))
            return false;
        account.AS_Add(accountAdd, body);
        return true;
    }

    private static bool Resolve(List<DataPart> resolved, JsonNode body) => parts.AS_Cost(resolved, body, "Resolve");
}
