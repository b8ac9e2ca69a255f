/// <summary>A battle as the game shows it, put together by hand: the picture by which all drawing is judged.</summary>
public static class BattleShow
{
    public static readonly Color Blue = Hex(0x4aa8ff), Red = Hex(0xff5a46), Amber = Hex(0xffb547), Ivory = Hex(0xece8df);
    private static readonly Color Flame = Hex(0x4ab4ff), BlueShot = Hex(0x66c4ff), RedShot = Hex(0xff7a4a), Healing = Hex(0x7fe0a0);

    public static void Build()
    {
        SortingLayers.Define("Background", "Default", "Unit", "Flyer", "Effect", "UIInGame");
        var camera = new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        camera.transform.position = new Vector3(0, 0, -10);
        camera.orthographicSize = 960;
        camera.background = Hex(0x0a0e16);
        camera.sceneObject.Add<EffectGlow>();

        Space();
        Fleet();
        Fire();
        BattleHud.Build();
    }

    public static Color Hex(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>Places are given as on the picture that the artists drew: from the upper left corner.</summary>
    public static Vector3 At(float x, float y) => new(x - 540, 960 - y, 0);

    public static SpriteRenderer Put(string name, float x, float y, Color color, float size = 1, float angle = 0, string layer = "Unit", Transform? on = null)
    {
        var shown = new SceneObject(name, on).Add<SpriteRenderer>();
        (shown.sprite, shown.color, shown.sortingLayerName) = (Sprites.Find(name), color, layer);
        if (on == null)
            shown.transform.position = At(x, y);
        else
            shown.transform.localPosition = new Vector3(x, y, 0);
        shown.transform.localAngle = angle;
        shown.transform.localScale = new Vector3(size, size, 1);
        return shown;
    }

    private static void Space()
    {
        var nebula = Put("space/nebula", 540, 960, Color.white, 1, 0, "Background");
        var box = nebula.sprite!.box;
        var scale = Math.Max(1080 / box.width, 1920 / box.height);
        nebula.transform.localScale = new Vector3(scale, scale, 1);
        nebula.transform.position = new Vector3(-box.center * scale, 0);

        for (var y = 0; y < 1920; y += 512)
            for (var x = 0; x < 1080; x += 512)
                Put("space/stars", x, y, new Color(1, 1, 1, 0.8f), 1, 0, "Background");
        for (var y = -200; y < 1920; y += 820)
            for (var x = -100; x < 1080; x += 820)
                Put("space/stars", x, y, new Color(1, 1, 1, 0.55f), 1.6f, 0, "Background");
        Put("space/planet", 1010, 1230, Color.white, 1.2f, 0, "Background").order = 1;
    }

    private static void Fleet()
    {
        Ship("hulls/citadel", 610, 410, Red, -12, new(540, 1100), ["parts/beam-lance"], 0.92f);
        Ship("hulls/anvil", 200, 500, Red, -166, new(330, 1100), ["parts/twin-cannon", "parts/missile-rack"]);
        Ship("hulls/outrider", 925, 690, Red, -196, new(760, 1100));
        Ship("hulls/outrider", 420, 770, Red, -172, new(500, 1100), size: 0.95f);
        foreach (var (x, y, angle) in new[] { (715, 772, 205), (772, 806, 212), (650, 826, 186), (118, 792, 160), (172, 838, 150) })
            Ship("hulls/tick", x, y, Red, -angle, default, size: 1.1f);
        foreach (var (x, y) in new[] { (70, 960), (150, 1008), (62, 1066) })
            Ship("hulls/burr", x, y, Red, -x, default);

        Ship("hulls/longdeck", 205, 1246, Blue, -5, new(215, 600));
        Ship("hulls/outrider", 800, 1120, Blue, 6, new(900, 700));
        Ship("hulls/outrider", 940, 1270, Blue, 10, new(900, 700));
        Ship("hulls/halberd", 530, 1180, Blue, -4, new(420, 800));
        foreach (var (x, y, angle) in new[] { (300, 950, 8), (352, 1000, 12), (255, 1012, 4), (880, 890, -14), (938, 930, -20) })
            Ship("hulls/swift", x, y, Blue, -angle, default, size: 1.1f);
        Ship("hulls/snare", 690, 1010, Blue, -20, default);
        Ship("hulls/snare", 1000, 1060, Blue, -75, default);
    }

    private static void Ship(string name, float x, float y, Color side, float angle, Vector2 aim, string[]? heavy = null, float size = 1)
    {
        var hull = Put(name, x, y, side, size, angle);
        hull.order = (int)(x * 7 + y) * 100;

        // Down the screen a ship is mirrored, so that its light still comes from the left.
        if (hull.transform.up.Y < 0)
            hull.transform.localScale = new Vector3(-size, size, 1);

        var mounts = 0;
        foreach (var place in hull.sprite!.places)
        {
            if (place.name == "burn")
            {
                var flame = Put("effects/flame", place.position.X, place.position.Y, Flame, place.scale, place.angle, on: hull.transform);
                flame.order = hull.order - 1;
            }
            else if (place.name.StartsWith("mount"))
            {
                var part = place.name == "mount-light" ? "parts/hailstorm" : heavy is null ? "parts/twin-cannon" : heavy[Math.Min(mounts++, heavy.Length - 1)];
                var weapon = Put(part, place.position.X, place.position.Y, side, 1, 0, on: hull.transform);
                weapon.order = hull.order + 20;
                var target = At(aim.X, aim.Y) - weapon.transform.position;
                weapon.transform.up = new Vector2(target.X, target.Y);
            }
        }
    }

    private static void Fire()
    {
        var beam = new SceneObject("Beam").Add<LineRenderer>();
        (beam.sprite, beam.startColor, beam.endColor, beam.isWorld, beam.sortingLayerName) = (Sprites.Find("effects/beam"), BlueShot, BlueShot, true, "Flyer");
        (beam.startWidth, beam.endWidth) = (35, 35);
        beam.SetPoints(Flat(At(540, 1042)), Flat(At(600, 500)));
        Light("effects/flare", 600, 500, BlueShot, 2.4f);
        Light("effects/flare", 540, 1042, BlueShot, 1.2f);

        Volley(new(532, 1155), new(420, 800), 42, 5, BlueShot, 0.38f, 0.68f);
        Volley(new(825, 1112), new(950, 700), 22, 0, BlueShot, 0.3f, 0.52f, 0.8f);
        Volley(new(192, 536), new(330, 1100), 42, 5, RedShot, 0.3f, 0.55f, 0.82f);
        Volley(new(912, 718), new(760, 1130), 24, 0, RedShot, 0.22f, 0.5f, 0.78f);

        Explosions.Add(410, 772, 1.1f);
        Explosions.Add(772, 808, 0.6f, 0.05f);
        Explosions.Add(236, 446, 0.45f, 0.1f);
        Explosions.Add(655, 470, 0.4f, 0.02f);
        Light("effects/shield", 205, 1246, Blue with { a = 0.8f }, 1.32f, -10);

        Number("-1280", 680, 528, 34, Ivory);
        Number("-640", 480, 706, 30, Ivory);
        Number("暴击 -3150", 350, 408, 36, Amber);
        Number("+420", 285, 1120, 30, Healing);
    }

    private static void Volley(Vector2 from, Vector2 to, float muzzle, float pair, Color color, params float[] way)
    {
        var line = to - from;
        var ahead = line.Direction();
        var angle = MathF.Atan2(-ahead.X, -ahead.Y) * 180 / MathF.PI;
        Light("effects/flare", from.X + ahead.X * muzzle, from.Y + ahead.Y * muzzle, color, 0.7f, angle);
        foreach (var share in way)
            foreach (var side in pair > 0 ? new[] { -1, 1 } : [0])
            {
                var at = from + line * share + new Vector2(-ahead.Y, ahead.X) * pair * side;
                Light("effects/bolt", at.X, at.Y, color, 1.3f, angle);
            }
    }

    private static void Light(string name, float x, float y, Color color, float size, float angle = 0) => Put(name, x, y, color, size, angle, "Effect");

    private static void Number(string text, float x, float y, float size, Color color)
    {
        var shown = new SceneObject(text).Add<TextRenderer>();
        (shown.text, shown.size, shown.color, shown.sortingLayerName) = (text, size, color, "UIInGame");
        shown.transform.position = At(x, y);
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
