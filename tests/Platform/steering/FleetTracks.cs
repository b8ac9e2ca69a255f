/// <summary>
/// Draws the tracks of whole fleets, to see whether they still move well after a change of the steering:
/// dotnet test tests/Platform --filter FleetTracks
/// </summary>
[Explicit("draws pictures to look at")]
public class FleetTracks : EngineTest
{
    private const int Size = 1000;
    private readonly byte[] _pixels = new byte[Size * Size * 4];

    [TestCase("meeting", 230)]
    [TestCase("ring", 125)]
    public void Draw(string name, float width)
    {
        var flight = name == "ring" ? FleetFlight.Ring() : FleetFlight.Meeting();
        for (var second = 0; second < 120 && !flight.ships.TrueForAll(s => s.hasArrived); second++)
            Run(1);
        Run(5);

        for (var i = 3; i < _pixels.Length; i += 4)
            _pixels[i] = 255;
        for (var i = 0; i < flight.ships.Count; i++)
        {
            var ship = flight.ships[i];
            var shade = new Vector3(MathF.Sin(i), MathF.Sin(i + 2.1f), MathF.Sin(i + 4.2f)) * 80 + new Vector3(150);
            Line([.. ship.track.Where((_, at) => at % 5 == 0)], shade);
            var hull = ship.Get<PolygonCollider>()!.points.Select(p => Vector2.Transform(p, ship.transform.localToWorld)).ToList();
            Line([.. hull, hull[0]], new Vector3(255));
        }

        var path = Path.Combine(TestContext.CurrentContext.WorkDirectory, $"fleet-{name}.png");
        PngFile.Write(new Bitmap(Size, Size, _pixels), path);
        TestContext.Out.WriteLine(path);

        void Line(List<Vector2> points, Vector3 shade)
        {
            for (var i = 1; i < points.Count; i++)
            {
                var steps = 1 + (int)((points[i] - points[i - 1]).Length() * Size / width * 2);
                for (var step = 0; step < steps; step++)
                    Dot(Vector2.Lerp(points[i - 1], points[i], (float)step / steps) * Size / width, shade);
            }
        }
    }

    /// <summary>A soft dot over four pixels, so that lines are smooth.</summary>
    private void Dot(Vector2 place, Vector3 shade)
    {
        var (x, y) = (place.X + Size / 2, Size / 2 - place.Y);
        for (var row = (int)y; row <= (int)y + 1; row++)
            for (var column = (int)x; column <= (int)x + 1; column++)
            {
                var cover = (1 - Math.Abs(x - column)) * (1 - Math.Abs(y - row));
                if (cover <= 0 || row is < 0 or >= Size || column is < 0 or >= Size)
                    continue;
                var at = (row * Size + column) * 4;
                for (var c = 0; c < 3; c++)
                    _pixels[at + c] = Math.Max(_pixels[at + c], (byte)(shade[c] * cover));
            }
    }
}
