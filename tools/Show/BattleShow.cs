/// <summary>Two fleets meet, with the models, effects and sounds of the game: the picture by which all of them are judged.</summary>
public static class BattleShow
{
    public static readonly Color Blue = Hex(0x4aa8ff), Red = Hex(0xff5a46), Amber = Hex(0xffb547), Ivory = Hex(0xece8df);

    public static void Build(int seed = 5)
    {
        EngineRandom.Seed(seed);
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        EffectPostProcessing.enableEffectPPOnly = true;
        VaelFacade.Init();
        GameState.BattleInit();
        BattleManagers.Begin();
        new SceneObject("Timers").Add<TimerUpdater>();
        Sounds();

        var rig = new SceneObject("CameraRig");
        var camera = new SceneObject("Camera", rig.transform) { tag = "MainCamera" }.Add<Camera>();
        camera.transform.position = new Vector3(0, 0, -10);
        (camera.orthographicSize, camera.background) = (96, Hex(0x0a0e16));
        camera.sceneObject.Add<BattleCamera>();
        camera.sceneObject.Add<EffectPostProcessing>();
        camera.sceneObject.Add<ShieldPostprocess>().postprocessPower = 0.8f;

        Templates.Find("Space/ColdWorld")!.Copy();
        new SceneObject("Numbers").Add<ShowNumbers>();
        Fleets();
        BattleHud.Build();
    }

    public static Color Hex(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>A number that rises and fades.</summary>
    public static void Number(string text, Vector3 place, float size, Color color)
    {
        var shown = new SceneObject(text).Add<TextRenderer>();
        (shown.text, shown.size, shown.edge, shown.color, shown.sortingLayer) = (text, size, 0.25f, color, Const.SortingLayerId_UIInGame);
        shown.transform.position = place;
        Tween.MoveLocalY(shown.transform, place.Y + 5, 1.3f);
        Tween.Fade(shown, 0, 0.4f).Delay(0.9f).Then(shown.sceneObject.Destroy);
    }

    private static void Fleets()
    {
        for (var side = 0; side < 2; side++)
        {
            var faction = side == 0 ? InfoFaction.FactionId_Player : InfoFaction.FactionId_DefaultEnemy;
            Battle.players[side] = new PlayerData { playerId = side, faction = faction };
        }

        Battle.state = BattleState.InPlaying;
        Add(1, "Ember_Citadel", 7, 56, 0.4f);
        Add(1, "Ember_Anvil", -34, 48, 0.9f);
        Add(1, "Outrider", 38, 28, 1.4f);
        Add(1, "Pike", -12, 20, 1.6f);
        Add(0, "Ember_Halberd", -1, -22, 0.2f);
        Add(0, "Ember_Longdeck", -33, -28, 0.5f);
        Add(0, "Ember_Maul", 31, -30, 0.7f);
        Add(0, "Outrider", 15, -4, 1.2f);
        for (var i = 0; i < 9; i++)
        {
            Add(0, "Swift", -20 + i * 5, -48 - i % 3 * 4, 2 + i * 0.12f);
            Add(1, i % 3 == 0 ? "Wren" : "Swift", -22 + i * 6, 82 + i % 3 * 4, 2.2f + i * 0.12f);
        }
    }

    /// <summary>When it is gone, another one comes for it.</summary>
    private static void Add(int side, string name, float x, float y, float delay) => Tween.After(delay, () =>
    {
        var place = new Vector3(x, y, 0);
        var ship = SimpleUnitDefine.GetItem(name) is null
            ? BattleUnitCreator.CreatePrefabUnit(side, name, 1, 0, place, side * 180)
            : BattleUnitCreator.CreateSimpleUnit(side, name, 1, 0, place, side * 180);
        if (ship != null)
            new SceneObject(name).Add<ShowMind>().Steer(ship, () => Add(side, name, x, y, 4));
    });

    private static void Sounds()
    {
        var clips = VaelAudioClipManager.CreateManager();
        clips.LoadFromResource("Audio/Game");
        ZTAudioPlayer.Create(clips);
        ZTAudioPlayer.PlayBGM("Battle");
    }
}
