/// <summary>What the driver tells the views of the field.</summary>
public static class BattleInGameViewMain
{
    private static bool _humanCtrlPanel;

    static BattleInGameViewMain() => GameLoop.onReset += () => _humanCtrlPanel = false;

    private static bool isMainUnitSteered =>
        BattleHumanMainUnitSelect.mainUnit.Live() is { } ship && ship.aiLogic.Live()?.IsInHumanControl() == true;

    public static void Init() => BattleHumanMainUnitSelect.Init();

    public static void OnUnitLeave(Unit unit) => BattleHumanMainUnitSelect.OnUnitLeave(unit);

    public static void BattleStart()
    {
        BattleHumanMainUnitSelect.AutoSelectMainUnit();
        _humanCtrlPanel = isMainUnitSteered;

        // The hand opens in any case, and leaves by itself when nobody needs it.
        BattleCameraController.SetHumanPanel(true);
        BattleHeroWordMessage.QuickSend(BattleHeroWordName.BattleStart, null);
    }

    public static void BattleUpdate()
    {
        if (_humanCtrlPanel == isMainUnitSteered)
            return;
        _humanCtrlPanel = !_humanCtrlPanel;
        BattleCameraController.SetHumanPanel(_humanCtrlPanel);
    }

    /// <summary>The winners speak, whoever they are.</summary>
    public static void BattleStop(int result)
    {
        if ((BattleResult)result is not (BattleResult.Win or BattleResult.Lose))
            return;
        foreach (var ship in UnitManager.GetLargeUnits((BattleResult)result == BattleResult.Win ? 0 : 1))
            BattleHeroWordMessage.QuickSend(BattleHeroWordName.BattleWin, ship);
    }

    public static void BattleQuit()
    {
        BattleInGameUIManager.Clear();
        BattleCardPopShowManager.instance.Live()?.Clear();
    }
}
