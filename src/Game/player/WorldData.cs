/// <summary>What the signed-in player has, to read only.</summary>
public class WorldData
{
    /// <summary>
    /// Nothing is kept here: each property asks ZTWorldData again at every access, so a holder
    /// replaced there is seen at the next read. Only the property is read-only. The object is the
    /// very one that ZTWorldData hands out, so a caller who changes it changes it for others who
    /// hold it.
    /// </summary>
    public static DataAccount account => ZTWorldData.account;
    public static DataGenericUnitList units => ZTWorldData.units;
    public static DataPlayerBase playerBase => ZTWorldData.playerBase;
    public static DataPartList parts => ZTWorldData.parts;
    public static DataCustomUnitList customUnits => ZTWorldData.customUnits;
    public static DataPlayerInfo playerInfo => ZTWorldData.playerInfo;
    public static DataTopUp topUp => ZTWorldData.topUp;
    public static DataPlayerItemList items => ZTWorldData.items;
    public static DataPlayerCollectionList collections => ZTWorldData.collections;
    public static DataPlayerPermissionList permissions => ZTWorldData.permissions;
    public static DataPlayerRenownList renowns => ZTWorldData.renowns;
    public static DataInventoryList inventories => ZTWorldData.inventories;
    public static DataPlayerStateList states => ZTWorldData.states;
    public static DataScPlayerStateList scStates => ZTWorldData.scStates;
    public static DataPlayerVarList vars => ZTWorldData.vars;
    public static DataTalentTechList talentTech => ZTWorldData.talentTech;
    public static DataUserState userState => ZTWorldData.userState;
    public static DataPassStateBase passState => ZTWorldData.passState;
    public static DataScPlayerItemList scItems => ZTWorldData.scItems;
    public static PlayerData player => ZTWorldData.player;

    /// <summary>
    /// These are plain numbers of the moment, so ask again after anything that may add room.
    /// PlayerRecords answers int.MaxValue for parts, heroes and custom units, so these totals are
    /// no measure for what it accepts.
    /// </summary>
    public static int totalPartCapacity => ZTWorldData.totalPartCapacity;
    public static int totalHeroCapacity => ZTWorldData.totalHeroCapacity;
    public static int totalInventoryCapacity => ZTWorldData.totalInventoryCapacity;
    public static int totalCustomUnitCapacity => ZTWorldData.totalCustomUnitCapacity;
}
