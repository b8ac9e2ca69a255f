// Scripts hear of each change of the player's data, if they have a function for it.
public partial class ZTWorldData
{
    /// <summary>
    /// Each of these hands its short function name to a Call overload, which adds the table's name.
    /// The names are plain strings, so the compiler does not notice when a function is renamed on
    /// the script side only.
    /// </summary>
    public static void Call_ZTWorldData2_OnPartAdd(DataPart[] parts) => Call("OnPartAdd", parts);
    /// <summary>
    /// The parts may hold nulls here, unlike in OnPartAdd and OnPartCost, so a script function has
    /// to expect them.
    /// </summary>
    public static void Call_ZTWorldData2_OnPartLevelUp(DataPart?[] parts, int[] levels) => Call("OnPartLevelUp", parts, levels);
    public static void Call_ZTWorldData2_OnPartStarUp(DataPart part, int starAdd) => Call("OnPartStarUp", part, starAdd);
    public static void Call_ZTWorldData2_OnPartCost(DataPart[] parts, string costType) => Call("OnPartCost", parts, costType);
    public static void Call_ZTWorldData2_OnCustomUnitChange(DataCustomUnit[] units) => Call("OnCustomUnitChange", units);
    public static void Call_ZTWorldData2_OnGenericUnitLevelUp(DataGenericUnitEx[] units, int[] levels) => Call("OnGenericUnitLevelUp", units, levels);
    public static void Call_ZTWorldData2_OnGenericUnitAdd(DataGenericUnitEx unit) => Call("OnGenericUnitAdd", unit);
    public static void Call_ZTWorldData2_OnGenericUnitDriverLevelUp(DataGenericUnitEx unit, int level) => Call("OnGenericUnitDriverLevelUp", unit, level);

    /// <summary>
    /// Count comes before quality, here and in OnGenericUnitDriverRemove. Both are ints, so the
    /// compiler does not notice when a caller swaps them.
    /// </summary>
    public static void Call_ZTWorldData2_OnGenericUnitDriverCreate(DataGenericUnitEx unit, int count, int quality) =>
        Call("OnGenericUnitDriverCreate", unit, count, quality);

    public static void Call_ZTWorldData2_OnGenericUnitDriverRemove(DataGenericUnitEx unit, int count, int quality) =>
        Call("OnGenericUnitDriverRemove", unit, count, quality);

    public static void Call_ZTWorldData2_OnGenericUnitChange(DataGenericUnitEx[] units) => Call("OnGenericUnitChange", units);
    public static void Call_ZTWorldData2_OnAccountCost(string type, int amount) => Call("OnAccountCost", type, amount);
    public static void Call_ZTWorldData2_OnAccountAdd(string type, int amount) => Call("OnAccountAdd", type, amount);
    public static void Call_ZTWorldData2_OnInventoryAdd(DataInventory[] inventories) => Call("OnInventoryAdd", inventories);
    public static void Call_ZTWorldData2_OnInventoryCost(DataInventory[] inventories) => Call("OnInventoryCost", inventories);
    public static void Call_ZTWorldData2_OnItemCost(string name, int amount, RewardClazz clazz) => Call("OnItemCost", name, amount, clazz);
    public static void Call_ZTWorldData2_OnItemAdd(string name, int amount, RewardClazz clazz) => Call("OnItemAdd", name, amount, clazz);
    public static void Call_ZTWorldData2_OnPermissionAdd(string name, int amount, RewardClazz clazz) => Call("OnPermissionAdd", name, amount, clazz);
    public static void Call_ZTWorldData2_OnRenownAdd(string name, int amount, RewardClazz clazz) => Call("OnRenownAdd", name, amount, clazz);
    public static void Call_ZTWorldData2_OnFuelCost(int cost) => Call("OnFuelCost", cost);

    /// <param name="category">"PlayerState", "PlayerVar" or "ScPlayerState".</param>
    public static void Call_ZTWorldData2_OnStateChange(string name, string category) => Call("OnStateChange", name, category);

    /// <summary>
    /// Two ints again: the levels gained go first, the level reached second, and the script
    /// function receives them in that order.
    /// </summary>
    public static void Call_ZTWorldData2_OnPlayerBaseLevelUp(int levelAdd, int newLevel) => Call("OnPlayerBaseLevelUp", levelAdd, newLevel);

    public static void Call_ZTWorldData2_OnNickNameChange(string nickName) => Call("OnNickNameChange", nickName);

    // Scripts ask again for all of these: they are not told which one it was.
    public static void Call_ZTWorldData2_OnScPlayerStateUpdate(string name) => Call("OnScPlayerStateUpdate");
    public static void Call_ZTWorldData2_OnScPlayerItemUpdate(string name) => Call("OnScPlayerItemUpdate");

    /// <summary>A fleet has the ship.</summary>
    public static bool Call_ZTWorldData2_IsCustomUnitInUse(int customUnitId) =>
        VaelLuaClient.isInit && VaelLuaClient.instance.Invoke<int, bool>(FullName("IsCustomUnitInUse"), customUnitId);

    /// <summary>
    /// Turns "OnPartAdd" into "ZTWorldData2.OnPartAdd". IsCustomUnitInUse uses it too, but with
    /// Invoke, as it needs an answer; while the Lua client is not ready it answers false, so a ship
    /// then counts as not in use.
    /// </summary>
    private static string FullName(string function) => "ZTWorldData2." + function;

    /// <summary>
    /// The client is touched only once isInit is true. Until then a change is dropped, not queued,
    /// so scripts that start later have to read the present state from the data itself. The
    /// overloads below keep the same rule.
    /// </summary>
    private static void Call(string function)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call(FullName(function));
    }

    /// <summary>
    /// There is one overload for each number of arguments, and the compiler infers the types. An
    /// array counts as one argument: for OnPartAdd, A is DataPart[], not DataPart.
    /// </summary>
    private static void Call<A>(string function, A a)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call(FullName(function), a);
    }

    /// <summary>
    /// For OnPartLevelUp, A is the array of parts and B is int[], so both arrays are handed on
    /// whole, in one call, rather than one call for each part.
    /// </summary>
    private static void Call<A, B>(string function, A a, B b)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call(FullName(function), a, b);
    }

    /// <summary>
    /// Three is the most that the methods above pass, as in OnItemAdd with its name, amount and
    /// clazz. A function with four arguments needs another overload, with the same check of isInit.
    /// </summary>
    private static void Call<A, B, C>(string function, A a, B b, C c)
    {
        if (VaelLuaClient.isInit)
            VaelLuaClient.instance.Call(FullName(function), a, b, c);
    }
}
