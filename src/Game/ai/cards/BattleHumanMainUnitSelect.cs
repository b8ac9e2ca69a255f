/// <summary>The ship whose cards lie before the player and which the camera follows.</summary>
public static class BattleHumanMainUnitSelect
{
    private static bool _autoBattle;

    static BattleHumanMainUnitSelect() => GameLoop.onReset += () => _autoBattle = false;

    public static Unit? mainUnit;

    public static void Init() => mainUnit = null;

    /// <summary>The first ship of the player that has cards.</summary>
    public static void AutoSelectMainUnit()
    {
        mainUnit = null;
        foreach (var unit in UnitManager.GetLargeUnits(BattlePlayerId.PlayerId_MainPlayer))
            if (unit.isAlive && unit.isAssemblyUnit)
            {
                mainUnit = unit;
                break;
            }

        TakeOver();
    }

    public static void OnUnitLeave(Unit unit)
    {
        if (unit == mainUnit)
            AutoSelectMainUnit();
    }

    public static void ChangeMainUnit(Unit unit)
    {
        if (unit == mainUnit)
            return;
        if (mainUnit != null)
            mainUnit.aiLogic.ChangeCardPlayerToComputer();
        mainUnit = unit;
        TakeOver();
    }

    /// <summary>The computer plays for the player, in this battle and the next ones.</summary>
    public static void MainUnitChangeAutoControl(bool autoBattle)
    {
        _autoBattle = autoBattle;
        if (!autoBattle)
            TakeOver();
        else if (mainUnit != null)
            mainUnit.aiLogic.ChangeCardPlayerToComputer();
    }

    public static bool MainUnitAIIsInAutoControl() => mainUnit != null && !mainUnit.aiLogic.IsInHumanControl();

    private static void TakeOver()
    {
        if (mainUnit != null && !_autoBattle)
            mainUnit.aiLogic.ChangeCardPlayerToHuman();
    }
}
