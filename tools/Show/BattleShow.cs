/// <summary>Two fleets meet, with the models, effects and sounds of the game: the picture by which all of them are judged.</summary>
public static class BattleShow
{
    public static readonly Color Blue = Hex(0x4aa8ff), Red = Hex(0xff5a46), Amber = Hex(0xffb547), Ivory = Hex(0xece8df);
    private static readonly Color _blueShot = Hex(0x66c4ff), _redShot = Hex(0xff7a4a);

    public static readonly List<ShowShip> ships = [];

    public static void Build(int seed = 5)
    {
        EngineRandom.Seed(seed);
        VaelResourceManager.Create_Resources();
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        EffectPostProcessing.enableEffectPPOnly = true;
        EffectManager.Init();
        GameState.BattleInit();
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
        Fleets();
        BattleHud.Build();
    }

    public static Color Hex(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>A foe of this ship, rather a near one.</summary>
    public static ShowShip? Foe(ShowShip of) => ships
        .Where(s => s.isAlive && s.model.faction != of.model.faction)
        .OrderBy(s => Vector3.Distance(s.transform.position, of.transform.position) * EngineRandom.Range(0.6f, 1.4f) * (s.isLarge == of.isLarge ? 0.6f : 1))
        .FirstOrDefault();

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
        Add("MainFrame/Citadel", Red, 7, 56, 168, 16000, 0.4f, "RailGun", "MissileRack", "TwinCannon").Shield(3000);
        Add("MainFrame/Anvil", Red, -34, 48, 194, 6500, 0.9f, "TwinCannon", "MissileRack");
        Add("SimpleUnit/Outrider", Red, 38, 28, 164, 1800, 1.4f);
        Add("SimpleUnit/Pike", Red, -12, 20, 188, 1800, 1.6f);
        Add("MainFrame/Halberd", Blue, -1, -22, -4, 9000, 0.2f, "BeamLance");
        Add("MainFrame/Longdeck", Blue, -33, -28, -5, 9000, 0.5f, "MissileRack").Shield(4000);
        Add("MainFrame/Maul", Blue, 31, -30, 8, 7500, 0.7f, "ArcCoil", "RailGun", "TorpedoTube");
        Add("SimpleUnit/Outrider", Blue, 15, -4, 4, 1800, 1.2f);
        for (var i = 0; i < 9; i++)
        {
            var side = i % 3 - 1;
            ShowCraft.Add(Add("SimpleUnit/Swift", Blue, -20 + i * 5, -48 - side * 4, 0, 170, 2 + i * 0.12f), _blueShot);
            ShowCraft.Add(Add(i % 3 == 0 ? "SimpleUnit/Moth" : "SimpleUnit/Tick", Red, -22 + i * 6, 82 + side * 4, 180, 170, 2.2f + i * 0.12f), _redShot);
        }
    }

    private static ShowShip Add(string name, Color side, float x, float y, float heading, float hull, float delay, params string[] weapons)
    {
        var isBlue = side == Blue;
        var ship = ShowShip.Make(name, isBlue ? InfoFaction.FactionId_Player : InfoFaction.FactionId_DefaultEnemy, isBlue ? "Vael" : "Ember", new Vector3(x, y, 0), heading, hull, ships.Count + 1);
        ships.Add(ship);
        if (weapons.Length > 0)
            ship.Arm(isBlue ? _blueShot : _redShot, weapons);

        // Unseen until it comes.
        ship.model.EnableModelSub(false, includeMain: true);
        ship.model.EnableChildModel(false, includeInnerChildModel: true);
        ship.flames.EnableEffect(false);
        Tween.After(delay, () =>
        {
            ship.model.EnableModelSub(true, includeMain: true);
            ship.Appear();
        });
        return ship;
    }

    private static void Sounds()
    {
        var clips = VaelAudioClipManager.CreateManager();
        clips.LoadFromResource("Audio/Game");
        ZTAudioPlayer.Create(clips);
        ZTAudioPlayer.PlayBGM("Battle");
    }
}
