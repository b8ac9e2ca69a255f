/// <summary>Battles with all that belongs to them but pictures: minds, cards, weapons, shots, buffs, events.</summary>
public static class BattleFigures
{
    private const float Frame = 1 / 60f;

    /// <summary>600 ships, a tenth of them cruisers, with 3,000 shots between them.</summary>
    [Figure(6, FigureAttribute.Milliseconds)]
    public static double GreatBattleFrame() => Measure.Milliseconds(GreatBattle());

    [Figure(0, FigureAttribute.Bytes)]
    public static double GreatBattleGarbage() => Measure.Bytes(GreatBattle());

    /// <summary>A second of an ordinary battle. A hundred of them pass in one, so that whole campaigns can be tried out.</summary>
    [Figure(10, FigureAttribute.Milliseconds)]
    public static double BattleSecond()
    {
        Begin(cruisers: 8, craft: 52);
        return Measure.Milliseconds(static () =>
        {
            for (var i = 0; i < 60; i++)
                Go();
        });
    }

    /// <summary>With all that the screen shows of twelve ships, of which some call for help.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double BattleScreenGarbage()
    {
        Begin(cruisers: 12, craft: 0);
        ConstCommon.Init();
        var rig = new SceneObject("Rig");
        new SceneObject("Camera", rig.transform) { tag = "MainCamera" }.Add<Camera>().orthographicSize = 50;
        rig.Add<BattleCameraController>();
        var screen = Resources.Load<SceneObject>("GUI/Prefab/BattleScreen")!.Copy(Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy().transform);
        foreach (var ship in UnitManager.allUnits)
        {
            BattleUnitInGameViewCtrl.CreateInGameViewCtrl(ship);
            ship.curHp = ship.hp / 5;
        }

        BattleHumanMainUnitSelect.AutoSelectMainUnit();
        screen.Get<BattleBasicControlMainPanel>()!.Show();
        for (var i = 0; i < 600; i++)
            Go();
        return Measure.Bytes(Go);
    }

    private static Action GreatBattle()
    {
        Begin(cruisers: 60, craft: 540);
        var (ships, shots, info) = (UnitManager.allUnits.ToArray(), new Bullet?[3000], new AttackInfo(null) { attack = 1 });
        for (var i = 0; i < 200; i++)
            Fight();
        return Fight;

        void Fight()
        {
            for (var i = 0; i < shots.Length; i++)
                if (shots[i] is not { valid: true })
                {
                    var ship = ships[i % ships.Length];
                    shots[i] = BulletManager.CreateBullet("Shell", ship.up, ship.position + ship.up * (i % 40), ship, info);
                }

            Go();
        }
    }

    /// <summary>Ships that bear everything, after ten seconds.</summary>
    private static void Begin(int cruisers, int craft)
    {
        FleetFigures.BeginBattle();
        new SceneObject("Timers").Add<TimerUpdater>();
        BattleFramework.seed = 1;
        BattleFramework.Init(1, 0);
        BattleFramework.CreateBattleResultCondition("EnemyClear", "");
        BattleFramework.CreateBattleResultCondition("Defeat", "");
        BattleFramework.CreateBattleEvent("Waves", "");
        for (var i = 0; i < cruisers + craft; i++)
        {
            var (side, row) = (i % 2, i / 2);
            Unit ship = i < cruisers
                ? UnitManager.CreatePrefabUnit(Battle.players[side]!, i % 4 < 2 ? "Ember_Maul" : "Ember_Halberd", 1, 0)!
                : UnitManager.CreateSimpleUnit(Battle.players[side]!, "Swift", 1, 0)!;
            var place = i < cruisers ? new Vector3(row * 20 - cruisers * 5, side * 70, 0) : new Vector3(row % 30 * 8 - 120, side * 40 + row / 30 * 5, 0);
            ship.MoveCtrlResetPosition(place, side * 180);
            ship.Valid();
            ship.hp = ship.curHp = 1_000_000_000;
        }

        BattleFramework.StartEnter();
        BattleFramework.BattleEntered();
        BattleFramework.BattleBeforeStart();
        BattleFramework.BattleStart();
        for (var i = 0; i < 600; i++)
            Go();
    }

    private static void Go()
    {
        GameLoop.Step(Frame);
        BattleFramework.BattleUpdate();
    }
}
