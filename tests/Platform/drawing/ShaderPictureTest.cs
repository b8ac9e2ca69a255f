/// <summary>
/// Draws the same hull with the materials and values of successive stages of effects, and compares
/// them all in one stored picture. A table in the test gives the material and its values for each
/// ship; Ship places a tinted hull, and the loop then puts the look on it.
/// </summary>
public class ShaderPictureTest : PictureTest
{
    protected override (int width, int height) size => (480, 200);

    /// <summary>One ship for each step of each look that effects can give it.</summary>
    [Test]
    public void ShipsAppearBurnAndFallApart()
    {
        // Twice the half height that BeginPicture sets, so one world unit is half a pixel here and
        // 960 by 400 units fit.
        camera.orthographicSize = 200;
        (string material, (string value, float number)[] values)[] steps =
        [
            ("HullAppearHuge", [("_HalftoneFade", 8), ("_HologramFade", 1)]),
            ("HullAppearHuge", [("_HalftoneFade", 18), ("_HologramFade", 1)]),
            ("HullAppearHuge", [("_HologramFade", 1)]),
            ("HullAppearHuge", [("_HologramFade", 0.4f)]),
            ("HullAppearSmall", [("_FullDistortionFade", 0.5f), ("_HologramFade", 1)]),
            ("Grey", []),
            ("HullDamage", [("_FullAlphaDissolveFade", 0.3f), ("_SineGlowFrequency", 2)]),
            ("HullDamage", [("_FullAlphaDissolveFade", 0.8f), ("_SineGlowFrequency", 2)]),
            ("HullWreck", [("_UVDistortFade", 0.8f), ("_FullGlowDissolveFade", 0.95f)]),
            ("HullWreck", [("_UVDistortFade", 0.8f), ("_FullGlowDissolveFade", 0.6f)]),
            ("HullWreck", [("_UVDistortFade", 0.8f), ("_FullGlowDissolveFade", 0.3f), ("_FullGlowDissolveWidth", 2)]),
        ];
        for (var i = 0; i < steps.Length; i++)
        {
            // Six ships to a row, 155 units apart: i = 7 gives x = 155 - 390 = -235 and y = -100.
            var (x, y) = (i % 6 * 155 - 390, i / 6 == 0 ? 100 : -100);
            // A plain ship goes first at the same place, so that the damage look is drawn over a
            // whole hull.
            if (steps[i].material == "HullDamage")
                Ship(x, y);
            var ship = Ship(x, y);
            ship.sharedMaterial = Materials.Find(steps[i].material);
            // The values go to ship.material, not to the shared one, because several ships use the
            // same material with different values.
            foreach (var (value, number) in steps[i].values)
                ship.material.SetFloat(value, number);
        }

        ExpectPicture("looks");
    }

    static SpriteRenderer Ship(float x, float y)
    {
        var ship = Show(Sprites.Find("hulls/halberd")!, x, y, new Color(0.29f, 0.66f, 1));
        ship.transform.localScale = new Vector3(0.72f, 0.72f, 1);
        return ship;
    }
}
