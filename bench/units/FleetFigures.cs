/// <summary>What ships cost: to make them, and to let them fight.</summary>
public static class FleetFigures
{
    [Figure(2, FigureAttribute.Milliseconds)]
    public static double ShipBuiltAnew()
    {
        BeginBattle();
        return Measure.Milliseconds(() => UnitManager.CreateSimpleUnit(Battle.players[0]!, "Pike", 1, 0)!.Delete());
    }

    [Figure(0.1, FigureAttribute.Milliseconds)]
    public static double ShipFromThePool()
    {
        BeginBattle();
        var spare = 2000;
        for (var i = 0; i < spare; i++)
            UnitManager.CreateSimpleUnit(Battle.players[0]!, "Swift", 1, 0)!.Free();
        Run(seconds: 4);
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (var i = 0; i < spare; i++)
            UnitManager.CreateSimpleUnit(Battle.players[0]!, "Swift", 1, 0);
        return watch.Elapsed.TotalMilliseconds / spare;
    }

    /// <summary>A frame in which 600 ships fly, aim and fire at each other.</summary>
    [Figure(6, FigureAttribute.Milliseconds)]
    public static double FleetFrame()
    {
        BeginFight();
        return Measure.Milliseconds(static () => GameLoop.Step(1 / 60f));
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double FleetGarbage()
    {
        BeginFight();
        return Measure.Bytes(static () => GameLoop.Step(1 / 60f));
    }

    private static void BeginBattle()
    {
        ConfigLoader.configLoaded = false;
        VaelFacade.Init();
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        for (var side = 0; side < 2; side++)
            Battle.players[side] = new PlayerData { playerId = side, faction = side };
        GameState.BattleInit();
        BattleManagers.Begin();
        Battle.state = BattleState.InPlaying;
    }

    /// <summary>Pairs of ships that can take anything, so that as many fight at the end as at the beginning.</summary>
    private static void BeginFight()
    {
        BeginBattle();
        var ships = new List<SimpleUnit>();
        for (var i = 0; i < 600; i++)
        {
            var side = i % 2;
            var ship = UnitManager.CreateSimpleUnit(Battle.players[side]!, i < 100 ? "Outrider" : "Swift", 1, 0)!;
            ship.MoveCtrlResetPosition(new Vector3(i / 2 % 30 * 8 - 120, i / 60 * 20 - 100 + side * 10, 0), side * 180);
            ship.Valid();
            ship.hp = ship.curHp = 1_000_000_000;
            ships.Add(ship);
        }

        for (var i = 0; i < ships.Count; i++)
            ships[i].SetMainTarget(ships[i ^ 1]);
        Run(seconds: 10);
    }

    private static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            GameLoop.Step(1 / 60f);
    }
}
