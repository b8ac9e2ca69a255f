/// <summary>Two fleets meet in the scene of the game's battles: the picture by which ships, effects and bars are judged.</summary>
public static class BattleShow
{
    /// <param name="word">A ship that flies in the two fleets, or a weapon, a skill or a buff that is to be seen alone.</param>
    public static void Build(string? word = null, int seed = 5)
    {
        // Comes before anything draws random numbers, so that the same seed gives the same start.
        EngineRandom.Seed(seed);
        VaelResourceManager.Create_Resources();
        // The loader works in steps as it is enumerated; running it to the end here finishes the
        // loading before the next calls.
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        ConstCommon.Init();
        GameLoader.LoadTexts("English");
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        EffectPostProcessing.enableEffectPPOnly = true;
        VaelFacade.Init();
        Sounds();
        _ = new LuaWrapBindImplement();
        VaelLuaClient.Create().Init();

        Scenes.Load("ZTBattle");
        GameLoop.Step(0);
        new SceneObject("Timers").Add<TimerUpdater>();
        for (var side = 0; side < 2; side++)
        {
            var faction = side == 0 ? InfoFaction.FactionId_Player : InfoFaction.FactionId_DefaultEnemy;
            BattleFramework.SetPlayer(new PlayerData { playerId = side, faction = faction }, side);
        }

        BattleFramework.seed = seed;
        BattleFramework.Init(1, 0);
        BattleFramework.StartEnter();
        // The word is tried as an effect of this one model first, then as a ship, and otherwise
        // goes to ShowRange. Without a word nothing matches, and the plain fleets come.
        var effect = InfoModel.Get("MainFrame/Halberd")!.infoEffectList.Keys.FirstOrDefault(IsMeant);
        // Takes the name as it is defined, so that "swift" typed small still finds Swift.
        var ship = ShowRange.NamesIn("Data/Define/SimpleUnit").Concat(ShowRange.NamesIn("Data/Define/PrefabUnit")).FirstOrDefault(IsMeant);
        if (effect is not null)
            EffectRow.Build(effect);
        else if (word is null || ship is not null)
            Fleets(ship);
        else
            ShowRange.Build(word);
        BattleFramework.BattleEntered();
        BattleFramework.BattleBeforeStart();
        BattleCameraController.BattleStart();
        BattleFramework.BattleStart();

        bool IsMeant(string name) => name.Equals(word, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// A guest that is a simple unit replaces the Swifts on both sides; any other replaces one
    /// large ship on each side, the Anvil and the Maul.
    /// </summary>
    private static void Fleets(string? guest)
    {
        var isCraft = guest is not null && SimpleUnitDefine.GetItem(guest) is not null;
        var (craft, ship) = isCraft ? (guest!, null) : ("Swift", guest);
        Add(1, "Ember_Citadel", 7, 56, 0.4f);
        Add(1, ship ?? "Ember_Anvil", -34, 48, 0.9f);
        Add(1, "Outrider", 38, 28, 1.4f);
        Add(1, "Pike", -12, 20, 1.6f);
        Add(0, "Ember_Halberd", -1, -22, 0.2f);
        Add(0, "Ember_Longdeck", -33, -28, 0.5f);
        Add(0, ship ?? "Ember_Maul", 31, -30, 0.7f);
        Add(0, "Outrider", 15, -4, 1.2f);
        // Nine small craft a side in three staggered rows. For i = 4, side 0 gets one at (0, -52)
        // after 2.48 seconds; on side 1, numbers 0, 3 and 6 are Wrens.
        for (var i = 0; i < 9; i++)
        {
            Add(0, craft, -20 + i * 5, -48 - i % 3 * 4, 2 + i * 0.12f);
            Add(1, i % 3 == 0 ? "Wren" : craft, -22 + i * 6, 82 + i % 3 * 4, 2.2f + i * 0.12f);
        }
    }

    /// <summary>When it is gone, another one comes for it.</summary>
    private static void Add(int side, string name, float x, float y, float delay) => Tween.After(delay, () =>
    {
        var place = new Vector3(x, y, 0);
        // A name without a simple definition is built as a prefab unit. Side 1 is turned by 180
        // degrees to face side 0.
        var ship = SimpleUnitDefine.GetItem(name) is null
            ? BattleUnitCreator.CreatePrefabUnit(side, name, 1, 0, place, side * 180)
            : BattleUnitCreator.CreateSimpleUnit(side, name, 1, 0, place, side * 180);
        // Without a ship there is nothing to watch, so this place stays empty for good.
        if (ship == null)
            return;
        // Only this ship plays cards. Its replacement runs through here too, and so becomes the
        // main unit in its turn.
        if (name == "Ember_Halberd" && side == 0)
        {
            BattleHumanMainUnitSelect.mainUnit = ship;
            ship.aiLogic.cardPlayer = new BattleCardPlayer((AssembleUnit)ship, nameof(BattleCardPlayerAI_Toturial), 4, false, false);
            ship.cardPoint = 4.6f;
            Tween.After(1, ship.aiLogic.cardPlayer.Update);
        }

        // The watcher calls Add again with the same place and a delay of 4 seconds, and the new
        // ship gets its own watcher.
        new SceneObject(name).Add<Replacement>().Watch(ship, () => Add(side, name, x, y, 4));
    });

    private static void Sounds()
    {
        // The player is created with these clips, so they are loaded before it and before the
        // music starts.
        var clips = VaelAudioClipManager.CreateManager();
        clips.LoadFromResource("Audio/Game");
        ZTAudioPlayer.Create(clips);
        ZTAudioPlayer.PlayBGM("Battle");
    }
}
