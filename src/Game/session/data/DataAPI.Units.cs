// Unit types, and those who fly them.
public partial class DataAPI
{
    private static DataGenericUnitList units => ZTWorldData.units;

    public static VaelRequest? GenericUnits_LevelUp(string name, int levelAdd, AccountChange accountCost) => Change("genericUnits.levelUp", body =>
        account.AS_Cost(accountCost, body) && units.AS_LevelUp(name, levelAdd, body), Refusal.Error);

    public static VaelRequest? GenericUnits_LevelUp(List<DataGenericUnitList.UnitLevelUp> unitLevelUps, AccountChange accountCost) =>
        Change("genericUnits.levelUp", body => account.AS_Cost(accountCost, body) && units.AS_LevelUp(unitLevelUps, body), Refusal.Error);

    public static VaelRequest? GenericUnits_Unlock(string name, int blueprintCost, AccountChange accountCost) => Change("genericUnits.unlock", body =>
        Pay(name, blueprintCost, accountCost, body) && units.AS_Unlock(name, body), Refusal.Error);

    /// <summary>Gives a newcomer all that his first research costs.</summary>
    public static VaelRequest? GenericUnits_TutorialSet(string name) => Change("genericUnits.tutorialSet", body =>
    {
        units.AS_TutorialSet(name, body);
        account.AS_Add(new AccountChange(AccountType.Money, InfoGenericUnitResearch.Get(name, true)!.cost), body);
        return true;
    });

    public static VaelRequest? GenericUnits_DriverLevelUp(string name, DataDriver driver, int levelAdd, IAmountChange amountChange) =>
        Change("genericUnits.driverLevelUp", body =>
            amountChange.AS_Cost(body) && units.AS_DriverLevelUp(name, driver, levelAdd, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverSlotUnlock(string name, int slotId, int blueprintCost, AccountChange accountCost) =>
        Change("genericUnits.driverSlotUnlock", body =>
            Pay(name, blueprintCost, accountCost, body) && units.AS_DriverSlotUnlock(name, slotId, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverSlotUnlock(string name, int slotId, IAmountChange amount) => Change("genericUnits.driverSlotUnlock", body =>
        amount.AS_Cost(body) && units.AS_DriverSlotUnlock(name, slotId, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverAddAndInstall(string name, int slotId, DataDriver driver, int blueprintCost, AccountChange accountCost) =>
        Change("genericUnits.driverAddAndInstall", body =>
            Pay(name, blueprintCost, accountCost, body) && units.AS_DriverAddAndInstall(name, slotId, driver, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverAddAndInstall(string name, int slotId, DataDriver driver, IAmountChange amount) =>
        Change("genericUnits.driverAddAndInstall", body =>
            amount.AS_Cost(body) && units.AS_DriverAddAndInstall(name, slotId, driver, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverRecreate(string name, DataDriver driver, int blueprintCost, AccountChange accountCost) =>
        Change("genericUnits.driverRecreate", body =>
            Pay(name, blueprintCost, accountCost, body) && units.AS_DriverRecreate(name, driver, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverRecreate(string name, DataDriver driver, IAmountChange amount) =>
        Change("genericUnits.driverRecreate", body => amount.AS_Cost(body) && units.AS_DriverRecreate(name, driver, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverUninstallAndRemove(string name, int slotId, DataDriver driver, AccountChange accountCost) =>
        Change("genericUnits.driverUninstallAndRemove", body =>
            account.AS_Cost(accountCost, body) && units.AS_DriverUnstallAndRemove(name, slotId, driver, body), Refusal.Error);

    public static VaelRequest? GenericUnits_DriverUninstallAndRemove(string name, int slotId, DataDriver driver, IAmountChange amount) =>
        Change("genericUnits.driverUninstallAndRemove", body =>
            amount.AS_Cost(body) && units.AS_DriverUnstallAndRemove(name, slotId, driver, body), Refusal.Error);

    private static bool Pay(string name, int blueprintCost, AccountChange accountCost, JsonNode body) =>
        account.AS_Cost(accountCost, body) && units.AS_BlueprintCost(name, blueprintCost, body);
}
