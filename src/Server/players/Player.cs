using System.Runtime.CompilerServices;

/// <summary>All that one player has on this server, in the lists in which the game reads it.</summary>
internal sealed class Player(Records records, string id)
{
    public string id { get; } = id;

    public RoleRecord role => Get<RoleRecord>();
    public WalletRecord account => Get<WalletRecord>();
    public BaseRecord playerBase => Get<BaseRecord>();
    public InfoRecord playerInfo => Get<InfoRecord>();
    public List<ItemRecord> playerItems => Get<List<ItemRecord>>();
    public List<ItemRecord> scPlayerItems => Get<List<ItemRecord>>();
    public List<StateRecord> playerStates => Get<List<StateRecord>>();
    public List<StateRecord> scPlayerStates => Get<List<StateRecord>>();
    public List<StateRecord> playerVars => Get<List<StateRecord>>();
    public List<RenownRecord> playerRenowns => Get<List<RenownRecord>>();
    public List<CollectionRecord> playerCollections => Get<List<CollectionRecord>>();
    public List<PermissionRecord> playerPermissions => Get<List<PermissionRecord>>();
    public List<InventoryRecord> inventories => Get<List<InventoryRecord>>();
    public List<PartRecord> parts => Get<List<PartRecord>>();
    public List<UnitRecord> genericUnits => Get<List<UnitRecord>>();
    public List<ShipRecord> customUnits => Get<List<ShipRecord>>();
    public TopUpRecord topUp => Get<TopUpRecord>();
    public PassRecord passState => Get<PassRecord>();
    public SeenRecord userState => Get<SeenRecord>();
    public TechRecord talentTech => Get<TechRecord>();

    /// <summary>Everything, as the game wants it after a sign-in.</summary>
    public void Pull(JsonNode answer)
    {
        Show(account);
        Show(playerBase);
        Show(playerInfo);
        Show(playerItems);
        Show(scPlayerItems);
        Show(playerStates);
        Show(scPlayerStates);
        Show(playerRenowns);
        Show(playerCollections);
        Show(topUp);
        Show(userState);
        Show(passState);
        Show(parts);
        Show(genericUnits);
        Show(customUnits);
        Show(playerPermissions);
        Show(playerVars);
        Show(inventories);
        answer["talentTech"] = talentTech.levels;

        // The game takes an answer without it for a broken one.
        answer["sentinel"] = JsonNode.Array(new JsonNode { ["sentinel"] = "sentinel" });

        void Show(object list, [CallerArgumentExpression(nameof(list))] string name = "") => answer[name] = JsonNode.Baked(records.Print(id, name)!);
    }

    private T Get<T>([CallerMemberName] string list = "") where T : class, new() => records.Get<T>(id, list);
}
