/// <summary>A player of this server, for the functions of the game that draw and price things.</summary>
internal sealed class Holdings(PlayerRecords lists) : IPlayerHoldings
{
    public DataAccount account => lists.account;
    public DataPlayerBase playerBase => lists.playerBase;
    public DataTopUp topUp => lists.topUp;
    public DataPassStateBase passState => lists.passState;
    public DataUserState userState => lists.userState;
    public DataPlayerItemList items => lists.items;
    public DataScPlayerItemList scItems => lists.scItems;
    public DataPlayerCollectionList collections => lists.collections;
    public DataPlayerPermissionList permissions => lists.permissions;
    public DataPlayerRenownList renowns => lists.renowns;
    public DataPlayerVarList vars => lists.vars;
    public DataPlayerStateList states => lists.states;
    public DataScPlayerStateList scStates => lists.scStates;
    public DataGenericUnitList units => lists.units;
    public DataPartList parts => lists.parts;
    public DataCustomUnitList customUnits => lists.customUnits;

    // How much room there is, the game decides: its scripts add to it.
    public int totalPartCapacity => int.MaxValue;
    public int totalHeroCapacity => int.MaxValue;
    public int totalCustomUnitCapacity => int.MaxValue;
}
