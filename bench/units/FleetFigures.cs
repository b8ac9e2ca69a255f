/// <summary>What ships cost: to make them, and to let them fight.</summary>
public static class FleetFigures
{
    [Figure(2, FigureAttribute.Milliseconds)]
    public static double ShipBuiltAnew()
    {
        BeginBattle();
        return Measure.Milliseconds(() => UnitManager.CreateSimpleUnit(Battle.players[0]!, "Pike", 1, 0)!.Delete());
    }

    /// <summary>With all its parts, skills and sums.</summary>
    [Figure(2, FigureAttribute.Milliseconds)]
    public static double CruiserBuiltAnew()
    {
        BeginBattle();
        return Measure.Milliseconds(() => UnitManager.CreatePrefabUnit(Battle.players[0]!, "Ember_Halberd", 1, 0)!.Delete());
    }

    [Figure(0.1, FigureAttribute.ByTheClock)]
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

    /// <summary>600 cruisers with 2,400 weapons that aim and fire; their shots and hits count too.</summary>
    [Figure(6, FigureAttribute.Milliseconds)]
    public static double CruiserFrame()
    {
        BeginFight("Ember_Maul");
        return Measure.Milliseconds(static () => GameLoop.Step(1 / 60f));
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double CruiserGarbage()
    {
        BeginFight("Ember_Maul");
        return Measure.Bytes(static () => GameLoop.Step(1 / 60f));
    }

    /// <summary>The share of the weapons in it: 2,400 aim, and fire when they can.</summary>
    [Figure(3, FigureAttribute.Milliseconds)]
    public static double WeaponsAimAndFire()
    {
        BeginFight("Ember_Maul");
        Weapon[] weapons = [.. UnitManager.allUnits.OfType<AssembleUnit>().SelectMany(ship => (Weapon[])[.. ship.heavyWeapons, .. ship.lightWeapons])];
        return Measure.Milliseconds(() =>
        {
            foreach (var weapon in weapons)
                weapon.Update();
        });
    }

    internal static void BeginBattle()
    {
        ConfigLoader.configLoaded = false;
        VaelFacade.Init();
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        GameLoader.LoadTexts("English");
        for (var side = 0; side < 2; side++)
            Battle.players[side] = new PlayerData { playerId = side, faction = side };
        GameState.BattleInit();
        BattleManagers.Begin();
        Battle.state = BattleState.InPlaying;
    }

    /// <summary>Pairs of ships that can take anything, so that as many fight at the end as at the beginning.</summary>
    /// <param name="design">Of ready-made ships, which need more room; small ones without it.</param>
    private static void BeginFight(string? design = null)
    {
        BeginBattle();
        var ships = new List<Unit>();
        for (var i = 0; i < 600; i++)
        {
            var side = i % 2;
            Unit ship = design is null
                ? UnitManager.CreateSimpleUnit(Battle.players[side]!, i < 100 ? "Outrider" : "Swift", 1, 0)!
                : UnitManager.CreatePrefabUnit(Battle.players[side]!, design, 1, 0)!;
            ship.MoveCtrlResetPosition(new Vector3(i / 2 % 30 * 8 - 120, i / 60 * 20 - 100 + side * 10, 0) * (design is null ? 1 : 4), side * 180);
            ship.Valid();
            ship.hp = ship.curHp = 1_000_000_000;
            ships.Add(ship);
        }

        for (var i = 0; i < ships.Count; i++)
        {
            ships[i].SetMainTarget(ships[i ^ 1]);
            (ships[i] as AssembleUnit)?.LightWeaponFire(1000);
        }
        Run(seconds: 3);
    }

    private static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            GameLoop.Step(1 / 60f);
    }
}
