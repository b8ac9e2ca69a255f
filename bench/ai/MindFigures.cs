/// <summary>What it costs that ships think.</summary>
public static class MindFigures
{
    private static UnitAILogic[] _minds = [];

    /// <summary>600 minds in a frame with a physics step, in the midst of a battle.</summary>
    [Figure(1, FigureAttribute.Milliseconds)]
    public static double MindsFrame()
    {
        BeginFight();
        return Measure.Milliseconds(Think);
    }

    [Figure(0, FigureAttribute.Bytes)]
    public static double MindsGarbage()
    {
        BeginFight();
        return Measure.Bytes(Think);
    }

    private static void Think()
    {
        foreach (var mind in _minds)
            mind.FixedUpdate();
        foreach (var mind in _minds)
            mind.Update();
    }

    /// <summary>Ships that can take anything, so that all of them fight on.</summary>
    private static void BeginFight()
    {
        FleetFigures.BeginBattle();
        string[] kinds = ["Outrider", "Swift", "Wren", "Swift", "Pike", "Heron", "Moth", "Crane", "Swift", "Wren"];
        for (var i = 0; i < 600; i++)
        {
            var side = i % 2;
            var ship = UnitManager.CreateSimpleUnit(Battle.players[side]!, kinds[i / 2 % kinds.Length], 1, 0)!;
            ship.MoveCtrlResetPosition(new Vector3(i / 2 % 30 * 14 - 200, (i / 60 * 14 + 30) * (side * 2 - 1), 0), side * 180);
            ship.Valid();
            ship.hp = ship.curHp = 1_000_000_000;
            ship.aiLogic.enabled = true;
            UnitAILogicFactory.CreateAI(ship);
            ship.aiLogic.Init();
            ship.aiLogic.OnUnitPrepared();
        }

        _minds = [.. UnitManager.allUnits.Select(u => u.aiLogic)];
        for (var i = 0; i < 300; i++)
            GameLoop.Step(1 / 60f);
    }
}
