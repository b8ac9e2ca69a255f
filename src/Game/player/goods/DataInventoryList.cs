/// <summary>The player's bag of single pieces.</summary>
public class DataInventoryList() : OwnedThings<DataInventory>("inventories", "inventory")
{
    /// <summary>The marks that a piece shall have.</summary>
    public record struct InventoryUserFlagSet(DataInventory inventory, string userFlag);

    public int capacity => ZTWorldData.totalInventoryCapacity;
    public int count => all.Count;
    public bool isFull => count >= capacity;

    public bool IsFull(int add) => capacity < count + add;

    public VaelRequestTask TaskPull() => new(VaelSocketIOClient.main, "inventories.pull", SessionLink.newRequest, FillData);

    public void AS_Add(DataInventory item, JsonNode data) => AS_Add([item], setUserFlagNew: true, data);

    public void AS_Add(List<DataInventory> itemList, bool setUserFlagNew, JsonNode data)
    {
        if (!IsReady(nameof(AS_Add)))
            return;
        Receive(itemList, setUserFlagNew);
        ZTWorldData.Call_ZTWorldData2_OnInventoryAdd([.. itemList]);
        Record("Adds", itemList, data);
    }

    public bool AS_UserFlagSet(List<InventoryUserFlagSet> sets, JsonNode reqData) => SetUserFlags(sets.Select(set => (set.inventory, set.userFlag)), reqData);

    public bool AS_Cost(DataInventory item, JsonNode reqData, string costType) => AS_Cost([item], reqData, costType);

    public bool AS_Cost(List<DataInventory> items, JsonNode reqData, string costType)
    {
        if (!CanTake(items))
            return false;
        Record("Costs", items, reqData);
        items.ForEach(Take);
        ZTWorldData.Call_ZTWorldData2_OnInventoryCost([.. items]);
        return true;
    }

    protected override DataInventory Create(JsonNode json) => new(json);
    protected override JsonNode ToPull(DataInventory thing) => thing.ToJsonObject();
}
