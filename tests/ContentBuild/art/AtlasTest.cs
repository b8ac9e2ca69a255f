/// <summary>
/// Places 300 sprites of random size, from a fixed seed, and checks each against its page and all
/// earlier sprites.
/// </summary>
public class AtlasTest
{
    [Test]
    public void SpritesKeepTheirDistance()
    {
        var random = new Random(5);
        var atlas = new Atlas();
        var placed = new List<(int page, int x, int y, int w, int h)>();

        for (var i = 0; i < 300; i++)
        {
            var (w, h) = (random.Next(1, 400), random.Next(1, 400));
            var spot = atlas.Place(w, h);
            Assert.That(spot.x >= 0 && spot.y >= 0 && spot.x + w <= Atlas.Largest && spot.y + h <= atlas.HeightOf(spot.page));
            // Two sprites clash only if they are nearer than the gap both across and down; either
            // distance alone is enough.
            Assert.That(placed.Exists(p => p.page == spot.page
                && p.x < spot.x + w + Atlas.Gap && spot.x < p.x + p.w + Atlas.Gap
                && p.y < spot.y + h + Atlas.Gap && spot.y < p.y + p.h + Atlas.Gap), Is.False);
            placed.Add((spot.page, spot.x, spot.y, w, h));
        }

        Assert.That(atlas.Place(Atlas.Largest, Atlas.Largest), Is.EqualTo(new Spot(atlas.pages - 1, 0, 0)));
    }
}
