/// <summary>What the driver tells the views of the field.</summary>
public static class BattleInGameViewMain
{
    private static bool _hasHand;

    static BattleInGameViewMain() => GameLoop.onReset += () => _hasHand = false;

    /// <summary>The cards lie there also while the captain plays them.</summary>
    private static bool hasCommandedShip => BattleHumanMainUnitSelect.mainUnit.Live() != null;

    public static void Init() => BattleHumanMainUnitSelect.Init();

    public static void OnUnitLeave(Unit unit)
    {
        // After the result there is nothing left to command, though the last shots still land.
        if (!Battle.isOver)
            BattleHumanMainUnitSelect.OnUnitLeave(unit);
    }

    public static void BattleStart()
    {
        BattleHumanMainUnitSelect.AutoSelectMainUnit();
        _hasHand = hasCommandedShip;

        // The hand opens in any case, and leaves by itself when nobody needs it.
        BattleCameraController.SetHumanPanel(true);
        foreach (var side in (int[])[BattlePlayerId.PlayerId_MainPlayer, BattlePlayerId.PlayerId_DefaultEnemy])
            if (Captains(side).MaxBy(ship => ship.hp).Live() is { } leader)
                BattleHeroWordMessage.QuickSend(BattleHeroWordName.BattleStart, leader);
    }

    public static void BattleUpdate()
    {
        if (_hasHand == hasCommandedShip)
            return;
        _hasHand = !_hasHand;
        BattleCameraController.SetHumanPanel(_hasHand);
    }

    /// <summary>The winning captains speak, whoever they are.</summary>
    public static void BattleStop(int result)
    {
        if ((BattleResult)result is not (BattleResult.Win or BattleResult.Lose))
            return;
        var winners = (BattleResult)result == BattleResult.Win ? BattlePlayerId.PlayerId_MainPlayer : BattlePlayerId.PlayerId_DefaultEnemy;
        foreach (var ship in Captains(winners))
            BattleHeroWordMessage.QuickSend(BattleHeroWordName.BattleWin, ship);
    }

    public static void BattleQuit()
    {
        BattleInGameUIManager.Clear();
        BattleCardPopShowManager.instance.Live()?.Clear();
    }

    private static IEnumerable<AssembleUnit> Captains(int side) =>
        UnitManager.GetLargeUnits(side).OfType<AssembleUnit>().Where(ship => ship.heroCaptain != null);
}
