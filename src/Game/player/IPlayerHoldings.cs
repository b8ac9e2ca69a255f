/// <summary>
/// All that one player has, for whoever draws, prices or gives something: the signed-in player's, or <see cref="PlayerRecords"/> of anybody on a
/// game server. Functions that take it mean the signed-in player when it is left out; servers never leave it out.
/// </summary>
public interface IPlayerHoldings
{
    DataAccount account { get; }
    DataPlayerBase playerBase { get; }
    DataTopUp topUp { get; }
    DataPassStateBase passState { get; }
    DataUserState userState { get; }

    DataPlayerItemList items { get; }
    DataScPlayerItemList scItems { get; }
    DataPlayerCollectionList collections { get; }
    DataPlayerPermissionList permissions { get; }
    DataPlayerRenownList renowns { get; }
    DataPlayerVarList vars { get; }
    DataPlayerStateList states { get; }
    DataScPlayerStateList scStates { get; }

    DataGenericUnitList units { get; }
    DataPartList parts { get; }
    DataCustomUnitList customUnits { get; }

    int totalPartCapacity { get; }
    int totalHeroCapacity { get; }
    int totalCustomUnitCapacity { get; }
}

/// <summary>What the player at this computer has.</summary>
public sealed class SignedInPlayer : IPlayerHoldings
{
    public static readonly SignedInPlayer inst = new();

    private SignedInPlayer()
    {
    }

    public DataAccount account => ZTWorldData.account;
    public DataPlayerBase playerBase => ZTWorldData.playerBase;
    public DataTopUp topUp => ZTWorldData.topUp;
    public DataPassStateBase passState => ZTWorldData.passState;
    public DataUserState userState => ZTWorldData.userState;

    public DataPlayerItemList items => ZTWorldData.items;
    public DataScPlayerItemList scItems => ZTWorldData.scItems;
    public DataPlayerCollectionList collections => ZTWorldData.collections;
    public DataPlayerPermissionList permissions => ZTWorldData.permissions;
    public DataPlayerRenownList renowns => ZTWorldData.renowns;
    public DataPlayerVarList vars => ZTWorldData.vars;
    public DataPlayerStateList states => ZTWorldData.states;
    public DataScPlayerStateList scStates => ZTWorldData.scStates;

    public DataGenericUnitList units => ZTWorldData.units;
    public DataPartList parts => ZTWorldData.parts;
    public DataCustomUnitList customUnits => ZTWorldData.customUnits;

    public int totalPartCapacity => ZTWorldData.totalPartCapacity;
    public int totalHeroCapacity => ZTWorldData.totalHeroCapacity;
    public int totalCustomUnitCapacity => ZTWorldData.totalCustomUnitCapacity;
}
