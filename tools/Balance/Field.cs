/// <summary>Where the battles take place: the game's own battle script, without screen and server.</summary>
public static class Field
{
    private const float Frame = 1 / 60f, Limit = 15 * 60;

    private static LuaMachine lua => VaelLuaClient.instance.lua!;

    public static void Open(bool cards)
    {
        GameLoop.Reset();
        EngineLog.handler = new Faults();
        Load();
        lua.Run("function Lessons.Check() end", "Balance");
        // Scripts leave little behind in a battle: looking through all of their objects again and again took a fifth of the time.
        lua.Run("collectgarbage('setpause', 1000)", "Balance");
        BattleHumanMainUnitSelect.MainUnitChangeAutoControl(cards);
    }

    /// <summary>All that the game reads before anybody plays.</summary>
    public static void Load()
    {
        VaelFacade.Init();
        VaelResourceManager.Create_Resources();
        GameLoader.LoadTexts("English");
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        ConstCommon.Init();
        VaelFacade.instance.AddManager<TimerUpdater>("TimerUpdater");
        _ = new LuaWrapBindImplement();
        VaelLuaClient.Create().Init();
        VaelLuaClient.instance.Call("GameLoaderLua.OnGlobalLoaded");
    }

    /// <summary>One battle from its first frame to its result, or to the limit.</summary>
    public static void Fight(InfoMissionList.Mission mission, Fleet fleet, int seed, Tally tally, Oddities? oddities = null)
    {
        VaelRandom.Seed(seed);
        ZTWorldData.Init();
        fleet.Build(mission);
        BattleFramework.seed = seed;
        oddities?.Begin();
        lua.Run($$"""
            result = 0
            mission = InfoMission.Get('{{mission.missionType}}', {{mission.id}}):At({{mission.difficulty}})
            fight = StartCoroutine(function() result = Battle.Fight(mission, { {{string.Join(", ", Enumerable.Range(1, Fleet.size))}} }) end)
            """, "Balance");
        while (lua.Get<int>("result") == 0 && BattleFramework.gameTimer < Limit)
        {
            GameLoop.Step(Frame);
            tally.Watch(Frame);
            oddities?.Watch($"battle {seed}");
        }

        lua.Run("StopCoroutine(fight)", "Balance");
        tally.AddBattle(lua.Get<int>("result") is 0 ? BattleResult.NoResult : (BattleResult)lua.Get<int>("result"));
        BattleFramework.BattleStop((int)BattleResult.Quit);
        BattleFramework.BattleQuit((int)BattleResult.Quit, isForceImmediate: true);
    }
}
