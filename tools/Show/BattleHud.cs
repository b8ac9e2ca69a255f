/*
 * Draws a battle display whenever the overlay is painted: bars that follow the large ships, and a
 * head and a hand of cards with fixed contents. Build registers the painting, which first stores
 * the batch and the placing matrix in static fields. Bars, Top and Hand then give positions in a
 * picture 1080 wide with y growing downward. Stretch, Picture and Text turn y round and use the
 * stored fields, so they work only during that painting.
 */
using static BattleShow;

/// <summary>Panels, bars and cards over the battle, drawn straight into the picture.</summary>
public static class BattleHud
{
    private static readonly Color Quiet = Hex(0xa4adbd), Cyan = Hex(0xa9e4ff), Slate = Hex(0x465369);
    private static readonly Color[] _quality = [Hex(0x9aa4b4), Hex(0x52c784), Hex(0x4a9dff), Hex(0xb07cff), Hex(0xff9a3d), Hex(0xff5a5a)];
    private static readonly TextLayout _text = new() { wraps = false };
    private static Batcher _batch = null!;
    /// <summary>
    /// Scales to the screen and moves the origin to its upper edge. On a screen of 540 x 960, y =
    /// 72 is passed as -72 and lands at 960 - 36 = 924, counted from below.
    /// </summary>
    private static Matrix3x2 _place;

    /// <summary>
    /// Call it once: each call adds another painter, and everything would be drawn twice.
    /// </summary>
    public static void Build() => Drawing.onOverlay += batch =>
    {
        // 1080 x 1920 from the upper left corner, like the artists' picture.
        var scale = Drawing.screenSize.X / 1080;
        (_batch, _place) = (batch, new Matrix3x2(scale, 0, 0, scale, 0, Drawing.screenSize.Y));
        foreach (var ship in UnitManager.allUnits)
            if (ship.isLvLarge && ship.isAlive)
                Bars(ship);
        Top();
        Hand();
    };

    /// <summary>
    /// The ship needs a model with a point named HpBar; without it this throws.
    /// </summary>
    private static void Bars(Unit ship)
    {
        var point = Camera.main!.WorldToViewport(ship.model!.FindPoint("HpBar")!.position);
        // The viewport runs from 0 to 1 with y upward, so (0.5, 0.75) becomes (540, 480). The 1920
        // counts on a picture of 9 to 16.
        var (x, y) = (point.X * 1080, (1 - point.Y) * 1920);
        // Sits 11 above the hull's bar and is 10 high, which leaves a gap of 1. The cast before
        // the division keeps the fraction.
        if (ship.shield != null && ship.shield.IsWork())
            Stretch("ui/bar", x - 64, y - 11, 128, 10, Cyan, (float)ship.shield.curHp / ship.shield.hp, 0.6f);
        Stretch("ui/bar", x - 64, y, 128, 13, ship.model.color, (float)ship.curHp / ship.hp, 0.8f);
    }

    /// <summary>
    /// Names, counts, time and fill are constants here, not read from the battle. Texts aligned
    /// right are given their right end: 1038 is where the bar from 684 with width 354 stops.
    /// </summary>
    private static void Top()
    {
        Stretch("ui/panel", 16, 16, 404, 112, Blue);
        Stretch("ui/panel", 660, 16, 404, 112, Red);
        Stretch("ui/panel", 432, 16, 216, 112, Amber);
        Text("第三舰队", 42, 30, 32, Ivory);
        Text("12 / 15", 396, 33, 28, Quiet, TextAlign.TopRight);
        Stretch("ui/bar", 42, 82, 354, 26, Blue, 0.78f, 1.2f);
        Text("要塞守军", 1038, 30, 32, Ivory, TextAlign.TopRight);
        Text("9 / 14", 684, 33, 28, Quiet);
        Stretch("ui/bar", 684, 82, 354, 26, Red, 0.56f, 1.2f);
        Text("02:47", 540, 72, 54, Ivory, TextAlign.Center);
        Stretch("ui/panel", 16, 144, 420, 72, Amber, 1, 0.7f);
        Text("摧毁敌方要塞核心", 44, 180, 30, Ivory, TextAlign.Left);
        Stretch("ui/button", 960, 144, 104, 104, Slate);
        Picture("icons/pause", 1012, 196, Ivory, 0.6f);
        Stretch("ui/button", 960, 260, 104, 104, Slate);
        Text("x1.5", 1012, 310, 36, Ivory, TextAlign.Center);
    }

    private static void Hand()
    {
        // Reaches down to 1944, past the picture's 1920, so that its lower border stays out of
        // sight.
        Stretch("ui/panel", 8, 1524, 1064, 420, Amber);
        Text("7", 44, 1560, 50, Amber, TextAlign.Left);
        Text("/ 10", 76, 1568, 28, Quiet, TextAlign.Left);
        // Cells 0 to 6 are full, cell 7 is filled to 0.4 and the last two are empty: 7.4 of 10,
        // matching the 7 written beside them.
        for (var i = 0; i < 10; i++)
            Stretch("ui/bar", 158 + i * 76, 1546, 72, 30, Amber, i < 7 ? 1 : i == 7 ? 0.4f : 0);
        Text("+0.8/s", 1048, 1562, 28, Quiet, TextAlign.Right);

        (string icon, string name, int cost, int quality, Color color)[] cards =
        [
            ("icons/volley", "齐射", 3, 4, Red), ("icons/repair", "应急维修", 2, 1, Hex(0x58d68c)),
            ("icons/shield", "护盾充能", 4, 2, Hex(0x5cc8ff)), ("icons/overdrive", "全速突进", 8, 3, Amber),
        ];
        for (var i = 0; i < cards.Length; i++)
        {
            var card = cards[i];
            var x = 26 + i * 262;
            // A card dearer than the 7 points shown is dimmed and gets a red price; here that is
            // the one for 8.
            var fade = card.cost > 7 ? 0.4f : 1;
            Picture("ui/skill-card", x, 1590, _quality[card.quality] with { a = fade });
            Picture(card.icon, x + 124, 1730, card.color with { a = fade }, 1.4f);
            Text(card.name, x + 122, 1864, 38, Ivory with { a = fade }, TextAlign.Center);
            Text($"{card.cost}", x + 38, 1628, 48, fade < 1 ? Red : Amber, TextAlign.Center);
        }
    }

    /// <summary>
    /// The rectangle starts at its lower edge, hence -y - height: y 16 with height 112 spans -128
    /// to -16. A value of 0.4 shows just the left 40 percent.
    /// </summary>
    private static void Stretch(string name, float x, float y, float width, float height, Color color, float value = 1, float border = 1) =>
        _batch.AddStretched(Sprites.Find(name)!, _place, new Rect(x, -y - height, width, height), new SpriteInk(color), shown: new Rect(0, 0, value, 1), borderScale: border);

    /// <summary>
    /// The size comes first, around the picture's own origin; after the move it would shift the
    /// position as well.
    /// </summary>
    private static void Picture(string name, float x, float y, Color color, float size = 1) =>
        _batch.Add(Sprites.Find(name)!, Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(x, -y) * _place, new SpriteInk(color));

    /// <summary>
    /// One layout serves all texts, so each must be drawn before the next call overwrites it.
    /// </summary>
    private static void Text(string text, float x, float y, float size, Color color, TextAlign align = TextAlign.TopLeft)
    {
        (_text.size, _text.color, _text.align) = (size, color, align);
        // The rectangle has no size: x and y are the point that the alignment refers to. Wrapping
        // is off, so zero width breaks no lines.
        _text.Lay(text, new Rect(x, -y, 0, 0));
        // M11 is the scale of the screen, so the letters are built for the size at which they
        // appear.
        _text.Build(_place.M11);
        _text.Draw(_batch, _place);
    }
}
