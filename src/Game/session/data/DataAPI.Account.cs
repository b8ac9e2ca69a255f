// Money, items, and the player's level.
public partial class DataAPI
{
    private static DataAccount account => ZTWorldData.account;
    private static DataPlayerItemList items => ZTWorldData.items;

    /// <summary>The income since the last time.</summary>
    public static VaelRequest? Settlement_Collect(AccountChange add, bool isDouble) => Change("settlement.collect", body =>
    {
        account.AS_Add(add, body);
        body["isDouble"] = isDouble;
        return true;
    });

    public static VaelRequest? Account_MoneyToToken(AccountChange accuntCost, PlayerItemChange itemAdd) => Change("account.moneyToToken", body =>
        account.AS_Cost(accuntCost, body) && items.AS_Add(itemAdd, body));

    public static VaelRequest? Account_TokenToMoney(AccountChange accuntAdd, PlayerItemChange itemCost) => Change("account.tokenToMoney", body =>
    {
        account.AS_Add(accuntAdd, body);
        return items.AS_Cost(itemCost, body);
    });

    /// <summary>Items that come anew each day or week. The server may refuse without an error; then they are taken back.</summary>
    public static VaelRequest? PlayerItems_Refresh(PlayerItemChange[] refreshChanges)
    {
        var before = Array.ConvertAll(refreshChanges, change => items.Get(change.name)?.refreshTime ?? default);
        var request = Change("playerInfo.fuelRefresh", body => Array.TrueForAll(refreshChanges, change => items.AS_Refresh(change, body)));
        request?.AddRspSucc(answer =>
        {
            if (answer.rspCodeApp == 0)
                return;
            foreach (var (change, time) in refreshChanges.Zip(before))
                items.AS_Refresh(new PlayerItemChange(change.name, -change.amount, time), new JsonNode());
        });
        return request;
    }

    /// <summary>The server may refuse without an error; then the experience is taken back.</summary>
    public static VaelRequest? PlayerBase_ExpAdd(int expAdd)
    {
        var request = Change("playerBase.expAdd", body => ZTWorldData.playerBase.AS_ExpAdd(expAdd, body), Refusal.None);
        request?.AddRspSucc(answer =>
        {
            if (answer.rspCodeApp != 0)
                ZTWorldData.playerBase.ASRollback_ExpAdd(expAdd);
        });
        return request;
    }

    public static VaelRequest? PlayerBase_LevelUp(int levelAdd, int exp) => Change("playerBase.levelUp", body =>
    {
        ZTWorldData.playerBase.AS_LevelUp(levelAdd, exp, body);
        ZTWorldData.talentTech.Check(ZTWorldData.playerBase);
        return true;
    });
}
