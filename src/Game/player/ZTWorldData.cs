/// <summary>All that belongs to the signed-in player.</summary>
public class ZTWorldData
{
    public static DataUserAuth user = new();
    public static DataPlayerBase playerBase = new();
    public static DataTopUp topUp = new();
    public static DataUserState userState = new();
    public static DataPlayerVarList vars = new();
    public static DataPlayerStateList states = new();
    public static DataPlayerPermissionList permissions = new();
    public static DataPartList parts = new();
    public static DataCustomUnitList customUnits = new();

    static ZTWorldData() => GameLoop.onReset += () =>
    {
        (user, playerBase, topUp, userState, vars, states) = (new(), new(), new(), new(), new(), new());
        (permissions, parts, customUnits) = (new(), new(), new());
    };
}

/// <summary>The same to read only, for battles and the lobby.</summary>
public class WorldData
{
    public static DataPlayerBase playerBase => ZTWorldData.playerBase;
    public static DataTopUp topUp => ZTWorldData.topUp;
    public static DataUserState userState => ZTWorldData.userState;
    public static DataPlayerVarList vars => ZTWorldData.vars;
    public static DataPlayerStateList states => ZTWorldData.states;
    public static DataPlayerPermissionList permissions => ZTWorldData.permissions;
    public static DataPartList parts => ZTWorldData.parts;
    public static DataCustomUnitList customUnits => ZTWorldData.customUnits;
}
