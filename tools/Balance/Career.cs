using System.Globalization;

/// <summary>
/// A player who wins each mission once and then does what the game tells him: he opens the chests, has "Get stronger" fit parts and raise all, and
/// buys the stars that lessons and signs show him. All of that goes through the game's own server, with its rewards and prices.
/// </summary>
public static class Career
{
    /// <summary>What he has before each mission.</summary>
    private static readonly List<(string[] ships, string summary)> _stages = [];

    private static LuaMachine lua => VaelLuaClient.instance.lua!;
    private static IPlayerList[] lists => [ZTWorldData.parts, ZTWorldData.customUnits, ZTWorldData.units];

    /// <summary>Before the first battle is measured: it needs the game for itself.</summary>
    public static void Play()
    {
        VaelRandom.Seed(1);     // the same chests each time
        using var server = GameServer.Start(DataFolder.persistent);
        LogIn(server);
        foreach (var mission in InfoMission.defaultMissionList.missions)
        {
            if (mission.id > 1)
                GrowStronger();
            if (mission.wantsOre)
                FitDrill();
            _stages.Add(([.. lists.Select(static list => list.ToText())], Summary()));
            var id = mission.id.ToString(CultureInfo.InvariantCulture);
            Await($"local mission = InfoMission.Get({id}) Victory.Claim(mission, Battle.PayFuel(mission))");
            ZTWorldData.TimeRefresh();
        }

        GameLoop.Reset();
    }

    /// <summary>Gives the player the ships that he had before a mission; after the last one he has not played on.</summary>
    public static void Return(int mission)
    {
        foreach (var (list, text) in lists.Zip(Before(mission).ships))
            list.Read(JsonNode.Parse(text));
    }

    public static string About(int mission) => Before(mission).summary;

    private static (string[] ships, string summary) Before(int mission) => _stages[Math.Min(mission, _stages.Count) - 1];

    private static void LogIn(GameServer server)
    {
        GameLoop.Reset();
        EngineLog.handler = new Faults();
        Field.Load();
        VaelAppTool.InitChlCfg();
        ZT2GenericSourceMainPlayerList.Connect();
        GameClient.Create();
        GameClient.Init();
        var entry = new SceneObject("Entry").Add<EntryServer>();
        entry.Init(server.entryUrl, previewMode: false, regression: false);
        var info = entry.GetEntryInfo(timeout: 60);
        Await(() => info.isRsp);
        UserGlobalServer.Create(info.userURL, GameClient.SceneObject);
        var guest = UserGlobalServer.NewGuest();
        Await(() => guest.isRsp);
        LiteServer.Create(null);
        MainServerList.LoadUserData();
        var home = MainServerList.GetMostRecommandServerEntry()!;
        Await(() => home.server!.isUserDataLoaded);
        DataUser.Apply(home);
        DataUser.instance.id = "__new__";
        GameClient.IOClient.Connect(new VaelSocketIOCfg { url = home.server!.mainURL });
        Await(() => GameClient.isConnectionOK);
        GameClient.Login();
        Await(() => GameClient.isLoginOK);
        lua.Run("Missions.Load()", "Balance");
    }

    private static void GrowStronger()
    {
        foreach (var chest in InfoPlayerItem.itemDict.Values.Where(static item => item.category == "Chest"))
            while (ZTWorldData.items[chest.name] > 0)
                Await($$"""
                    Offer.Claim(Offer.Open("Chest", "{{chest.name}}", function(body)
                        return ZTWorldData.items:AS_Cost(PlayerItemChange.New("{{chest.name}}", 1), body)
                    end))
                    """);
        FitAndRaise();
        while (NextStar() is { } part)
            Await(part.DTRL_StarUp(PartInfoOperButtonInfoStarUp.Costs(part))!);
        FitAndRaise();
    }

    /// <summary>As the lesson in the yard shows it: where least is lost.</summary>
    private static void FitDrill()
    {
        var drill = ZTWorldData.parts.all.Values.First(static part => part is { isSim: true, isInstalled: false });
        var (ship, place) = ZTFleetUseEditorUIEvent.ships.SelectMany(PartFitting.OpenPlaces, static (ship, place) => (ship, place))
            .Where(at => at.place.slotEnable == drill.sub).MinBy(static at => at.place.partPlugin.Live()?.dataPart!.score ?? 0);
        PartFitting.Install(drill, ship, place);
        ZTWorldData.customUnits.LazyPush();
        Await(static () => !GameClient.isInRspWaiting);
    }

    /// <summary>What the window does that "Get stronger" opens, from top to bottom.</summary>
    private static void FitAndRaise()
    {
        var better = new CoreCustomUnitPartAnalyticFleet();
        while (better.AnalyzeFleet())
        {
            var change = new CoreFleetSuggestPartChange();
            change.Add(better.suggestResult[0], upgrade: true);
            Await(change.Commit()!);
        }

        var upgrade = new CoreFleetSuggestUpgrade();
        if (upgrade.CanUpgrade(out _, out _))
            Await(upgrade.Commit()!);
    }

    /// <summary>Parts that can't grow without one come first, as the game says, then hulls, which have a sign on the page of ships, and then the rest.</summary>
    private static DataPart? NextStar()
    {
        var parts = ZTFleetUseEditorUIEvent.ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf)
            .Where(PartInfoOperButtonInfoStarUp.IsPossible).OrderBy(static part => part.star).ToList();
        return parts.Find(PartInfoOperButtonInfoStarUp.IsNeeded) ?? parts.Find(static part => part.type == PartType.MainFrame) ?? parts.FirstOrDefault();
    }

    private static string Summary()
    {
        var parts = ZTFleetUseEditorUIEvent.ships.SelectMany(CoreFleetSuggestUpgradeCustomUnit.PartsOf).ToLookup(static part => part.type == PartType.MainFrame);
        return string.Create(CultureInfo.InvariantCulture,
            $"hulls {Grown(parts[true])}, parts {Grown(parts[false])}, {ZTWorldData.account.money} credits and {ZTWorldData.items["MaterialMetal"]} metal left");
    }

    private static string Grown(IEnumerable<DataPart> parts) =>
        string.Join(' ', parts.GroupBy(static part => (part.level, part.star)).OrderBy(static kind => kind.Key).Select(static kind => $"{kind.Count()}x{kind.Key.level}*{kind.Key.star}"));

    private static void Await(VaelRequest request) => Await(() => request.isRsp && !GameClient.isInRspWaiting);

    private static void Await(string script)
    {
        lua.Run($"done = false StartCoroutine(function() {script} done = true end)", "Balance");
        Await(() => lua.Get<bool>("done") && !GameClient.isInRspWaiting);
    }

    private static void Await(Func<bool> happened)
    {
        for (var limit = DateTime.UtcNow.AddMinutes(1); !happened();)
        {
            if (DateTime.UtcNow > limit)
                throw new TimeoutException(GameClient.stateDebugMsg);
            GameLoop.Step(0.001f);
            Thread.Yield();
        }
    }
}
