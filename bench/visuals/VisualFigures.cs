/// <summary>What ships and their effects cost, with a device that draws nothing.</summary>
internal static class VisualFigures
{
    private const int Ships = 200;

    /// <summary>A whole frame in which 200 ships burn their engines and others explode, with all its drawing.</summary>
    [Figure(2, FigureAttribute.Milliseconds)]
    public static double ModelsWithEffects() => Measure.Milliseconds(Battle());

    [Figure(0, FigureAttribute.Bytes)]
    public static double ModelsWithEffectsBytes() => Measure.Bytes(Battle());

    /// <summary>A hit is taken from the pool and goes back to it.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double EffectFromPoolBytes()
    {
        Load();
        var model = Ship(0);
        return Measure.Bytes(() => EffectManager.CreateHitEffect(false, "Default", model, Vector3.One)!.Free());
    }

    /// <summary>Ships that shine with all their cards, repair and sleep.</summary>
    [Figure(0, FigureAttribute.Bytes)]
    public static double HullLightBytes()
    {
        Load();
        new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>().orthographicSize = 96;
        foreach (var ship in Enumerable.Range(0, 20).Select(Ship).ToArray())
            foreach (var look in new[] { "LookAttack", "LookDefence", "LookHarm", "MFHpRecover", "HpLowInvincible", "Asleep", "SkillPrepare" })
                ship.UseEffect(look);
        return Measure.Bytes(() => GameLoop.Step(1 / 60f));
    }

    private static Action Battle()
    {
        Load();
        var camera = new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        camera.orthographicSize = 96;
        var turn = 0;
        var ships = Enumerable.Range(0, Ships).Select(Ship).ToArray();
        foreach (var ship in ships)
        {
            var flames = new FlameCtrl();
            flames.AddEffect(ship.transform, ship);
            flames.Thrust(FlameCtrl.MAIN);
        }

        // Until as many effects have been made as are seen at a time.
        for (var i = 0; i < 120; i++)
            Frame();
        return Frame;

        void Frame()
        {
            turn = (turn + 1) % Ships;
            EffectManager.CreateEffect("Explode", "Small", ships[turn], ships[turn].transform.position);
            EffectManager.CreateHitEffect(false, "Default", ships[turn], ships[turn].transform.position);
            foreach (var ship in ships)
                ship.transform.localAngle += 1;
            GameLoop.Step(1 / 60f);
        }
    }

    private static void Load()
    {
        VaelResourceManager.Create_Resources();
        _ = InfoStyle.Init() && InfoFaction.Init() && DefineEffectStyle.Init() && InfoModel.Init();
        DisplayEffectDetailOption.Setup(DisplayEffectLevel.High);
        EffectManager.Init();
    }

    private static Model Ship(int number)
    {
        var name = number % 4 == 0 ? "MainFrame/Halberd" : number % 4 == 1 ? "SimpleUnit/Outrider" : "SimpleUnit/Swift";
        var model = Model.CreateModel(name, 1, "Vael", Color.clear, 0, Const.SortingLayerId_Unit, number * Const.SortingOrder_UnitRange, null)!;
        model.transform.position = new Vector3(number % 20 * 5 - 50, number / 20 * 10 - 50, 0);
        return model;
    }
}
