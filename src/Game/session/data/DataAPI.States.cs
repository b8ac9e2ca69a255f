// Named values that the game remembers for the player, and what he is permitted.
public partial class DataAPI
{
    private static DataPlayerStateList states => ZTWorldData.states;
    private static DataScPlayerStateList scStates => ZTWorldData.scStates;
    private static DataPlayerVarList vars => ZTWorldData.vars;
    private static DataPlayerPermissionList permissions => ZTWorldData.permissions;

    public static VaelRequest? PlayerStates_Set(PlayerStateValueSet set) => Change("playerStates.set", body => states.AS_Set(set, body));
    public static VaelRequest? PlayerStates_Set(PlayerStateValueSet[] setList) => Change("playerStates.set", body => states.AS_Set(setList, body));

    public static VaelRequest? PlayerStates_SetStrOne(string stateName, string valueStr, string playerStateSetCategory) =>
        PlayerStates_Set(new PlayerStateValueSet(stateName, playerStateSetCategory) { valueStr = valueStr, setStr = true });

    public static VaelRequest? PlayerStates_SetIntOne(string stateName, int valueInt, string playerStateSetCategory) =>
        PlayerStates_Set(new PlayerStateValueSet(stateName, playerStateSetCategory) { valueInt = valueInt, setInt = true });

    public static VaelRequest? PlayerStates_SetValueOne(string stateName, string valueStr, int valueInt, string playerStateSetCategory) =>
        PlayerStates_Set(new PlayerStateValueSet(stateName, playerStateSetCategory) { valueStr = valueStr, setStr = true, valueInt = valueInt, setInt = true });

    public static VaelRequest? PlayerStates_Increase(PlayerStateValueIncrease inc) => Change("playerStates.increase", body => states.AS_Increase(inc, body));

    public static VaelRequest? PlayerStates_Increase(PlayerStateValueIncrease[] incList) =>
        Change("playerStates.increase", body => states.AS_Increase(incList, body));

    public static VaelRequest? ScPlayerState_Set(PlayerStateValueSet set) => Change("scPlayerState.set", body => scStates.AS_Set(set, body));
    public static VaelRequest? ScPlayerState_Set(PlayerStateValueSet[] setList) => Change("scPlayerState.set", body => scStates.AS_Set(setList, body));

    public static VaelRequest? ScPlayerState_Increase(PlayerStateValueIncrease inc) =>
        Change("scPlayerState.increase", body => scStates.AS_Increase(inc, body));

    public static VaelRequest? ScPlayerState_Increase(PlayerStateValueIncrease[] incList) =>
        Change("scPlayerState.increase", body => scStates.AS_Increase(incList, body));

    public static VaelRequest? PlayerVar_Set(List<PlayerVarValueSet> setList) =>
        Change("playerVar.set", body => setList.TrueForAll(set => vars.AS_Set(set, body)));

    public static VaelRequest? PlayerVar_Set(PlayerVarValueSet[] setList) => Change("playerVar.set", body => vars.AS_Set(setList, body));
    public static VaelRequest? PlayerVar_Set(PlayerVarValueSet set) => Change("playerVar.set", body => vars.AS_Set(set, body));
    public static VaelRequest? PlayerVar_Delete(PlayerVarValueSet[] deleteList) => Change("playerVar.delete", body => vars.AS_Delete(deleteList, body));
    public static VaelRequest? PlayerVar_Increase(PlayerVarValueIncrease inc) => Change("playerVar.increase", body => vars.AS_Increase(inc, body));
    public static VaelRequest? PlayerVar_Increase(PlayerVarValueIncrease[] incList) => Change("playerVar.increase", body => vars.AS_Increase(incList, body));

    public static VaelRequest? PlayerPermission_Delete(PlayerPermissionObtain del) => PlayerPermission_Delete([del]);

    public static VaelRequest? PlayerPermission_Delete(PlayerPermissionObtain[] deleteList) => Change("playerPermission.delete", body =>
        Array.TrueForAll(deleteList, del => permissions.AS_Delete(del, body)));
}
