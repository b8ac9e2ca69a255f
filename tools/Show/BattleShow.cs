/// <summary>A battle as the game shows it, put together by hand: the picture by which all drawing is judged.</summary>
public static class BattleShow
{
    public static readonly Color Blue = Hex(0x4aa8ff), Red = Hex(0xff5a46), Amber = Hex(0xffb547), Ivory = Hex(0xece8df);
    public static readonly Color Flame = Hex(0x4ab4ff), BlueShot = Hex(0x66c4ff), RedShot = Hex(0xff7a4a), Healing = Hex(0x7fe0a0);
    private static AudioSource? _sounds;

    public static void Build()
    {
        var camera = new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
        camera.transform.position = new Vector3(0, 0, -10);
        camera.orthographicSize = 960;
        camera.background = Hex(0x0a0e16);
        camera.sceneObject.Add<EffectGlow>();

        EngineRandom.Seed(5);
        _sounds = new SceneObject("Sounds").Add<AudioSource>();
        (_sounds.clip, _sounds.loop, _sounds.volume) = (Resources.Load<AudioClip>("Audio/Music/Battle"), true, 0.6f);
        _sounds.Play();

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
        var citadel = Ship("hulls/citadel", 610, 410, Red, -12, 0.92f);
        var anvil = Ship("hulls/anvil", 200, 500, Red, -166);
        var foes = new List<ShowShip> { citadel, anvil, Ship("hulls/outrider", 925, 690, Red, -196), Ship("hulls/outrider", 420, 770, Red, -172, 0.95f) };
        var halberd = Ship("hulls/halberd", 530, 1180, Blue, -4);
        var carrier = Ship("hulls/longdeck", 205, 1246, Blue, -5);
        var friends = new List<ShowShip> { halberd, carrier, Ship("hulls/outrider", 800, 1120, Blue, 6), Ship("hulls/outrider", 940, 1270, Blue, 10) };

        for (var i = 0; i < 14; i++)
        {
            friends.Add(Small("hulls/swift", 130 + i * 197 % 820, 900 + i * 83 % 260, Blue));
            foes.Add(Small("hulls/tick", 150 + i * 271 % 800, 640 + i * 67 % 250, Red));
        }

        foreach (var (x, y) in new[] { (70, 960), (62, 1066), (1000, 900) })
            Ship("hulls/burr", x, y, Red, -x);
        Ship("hulls/snare", 690, 1010, Blue, -20);
        Ship("hulls/snare", 1000, 1060, Blue, -75);

        Arm(foes, friends, RedShot, "parts/twin-cannon", "parts/missile-rack");
        Arm(friends, foes, BlueShot, "parts/twin-cannon", "parts/beam-lance");

        var beam = new SceneObject("Beam").Add<ShowBeam>();
        (beam.from, beam.to) = (halberd.transform, citadel.transform);
        var shield = Put("effects/shield", 0, 0, Blue with { a = 0.8f }, 1.32f, 0, "Effect", carrier.transform);
        shield.transform.localPosition = Vector3.Zero;
    }

    private static ShowShip Ship(string name, float x, float y, Color side, float angle, float size = 1)
    {
        var hull = Put(name, x, y, side, size, angle);
        hull.order = (int)(x * 7 + y) * 100;

        // Down the screen a ship is mirrored, so that its light still comes from the left.
        if (hull.transform.up.Y < 0)
            hull.transform.localScale = new Vector3(-size, size, 1);
        foreach (var place in hull.sprite!.places)
            if (place.name == "burn")
                Put("effects/flame", place.position.X, place.position.Y, Flame, place.scale, place.angle, on: hull.transform).order = hull.order - 1;
        return hull.sceneObject.Add<ShowShip>();
    }

    private static ShowShip Small(string name, float x, float y, Color side)
    {
        var ship = Ship(name, x, y, side, 0, 1.1f);
        (ship.radius, ship.pace) = (EngineRandom.Range(60, 130), EngineRandom.Range(0.7f, 1.1f));
        return ship;
    }

    private static void Arm(List<ShowShip> ships, List<ShowShip> targets, Color shots, params string[] heavy)
    {
        foreach (var ship in ships)
        {
            var hull = ship.Get<SpriteRenderer>()!;
            foreach (var (i, place) in hull.sprite!.places.Where(p => p.name.StartsWith("mount")).Index())
            {
                var part = place.name == "mount-light" ? "parts/hailstorm" : heavy[i % heavy.Length];
                var weapon = Put(part, place.position.X, place.position.Y, hull.color, 1, 0, on: hull.transform);
                weapon.order = hull.order + 20;
                var gun = weapon.sceneObject.Add<ShowGun>();
                (gun.target, gun.color) = (targets[EngineRandom.Range(0, targets.Count)], shots);
            }
        }
    }

    private static void Fire()
    {
        Explosions.Add(410, 772, 1.1f);
        Explosions.Add(772, 808, 0.6f, 0.5f);
        Explosions.Add(236, 446, 0.45f, 0.9f);
        Explosions.Add(655, 470, 0.4f, 1.3f);
        Number("暴击 -3150", At(350, 408), 36, Amber);
        Number("+420", At(285, 1120), 30, Healing);
    }

    /// <summary>A number that rises and fades.</summary>
    public static void Number(string text, Vector3 place, float size, Color color)
    {
        var shown = new SceneObject(text).Add<TextRenderer>();
        (shown.text, shown.size, shown.color, shown.sortingLayerName) = (text, size, color, "UIInGame");
        shown.transform.position = place;
        Tween.MoveLocalY(shown.transform, place.Y + 60, 1.6f);
        Tween.Fade(shown, 0, 0.5f).Delay(1.1f).Then(shown.sceneObject.Destroy);
    }

    public static void Play(string sound, float volume) => _sounds?.PlayOneShot(Resources.Load<AudioClip>($"Audio/Game/{sound}"), volume);
}
