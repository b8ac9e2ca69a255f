/// <summary>
/// Draws the tracks of whole battles, to see whether ships still fly well after a change of their minds:
/// dotnet test tests/Game --filter BattleTracks
/// </summary>
[Explicit("draws pictures to look at")]
public class BattleTracks : MindTest
{
    private const int Size = 1200;

    private static readonly string[] _fleet =
    [
        "Ember_Maul", "Ember_Volley", "Ember_Anvil", "Ember_Kolm", "Ember_Halberd", "Ember_Longdeck", "Ember_Hive", "Ember_Scout",
    ];

    private readonly byte[] _pixels = new byte[Size * Size * 4];
    private readonly Dictionary<Unit, List<Vector2>> _tracks = [];
    private float _width;

    [TestCase("lines")]
    [TestCase("crossing")]
    [TestCase("mixed")]
    [TestCase("wings")]
    [TestCase("random1")]
    [TestCase("random2")]
    [TestCase("random3")]
    [TestCase("random4")]
    [TestCase("random5")]
    [TestCase("random6")]
    public void Draw(string name)
    {
        EngineRandom.Seed(3);
        _width = name == "crossing" ? 460 : 260;
        switch (name)
        {
            case "lines":
                for (var i = 0; i < 8; i++)
                {
                    Minded(0, _fleet[i], i * 20 - 70, -80);
                    Minded(1, _fleet[i], i * 20 - 70, 80);
                }

                break;
            case "crossing":
                // Two dense blocks, each ordered through the other one.
                for (var i = 0; i < 12; i++)
                {
                    Cross(Minded(0, "Ember_Scout", i % 4 * 20 - 30, -90 - i / 4 * 36, 0));
                    Cross(Minded(0, "Ember_Scout", -90 - i / 4 * 36, i % 4 * 20 - 30, -90));
                }

                break;
            case "wings":
                Ship(0, 0, -125);
                for (var i = 0; i < 4; i++)
                {
                    var enemy = Ship(1, i * 60 - 90, 20);
                    enemy.hp = enemy.curHp = 10_000_000;
                    string[] kinds = ["Swift", "Heron", "Crane", "Shrike"];
                    Unit? leader = null;
                    for (var j = 0; j < 3; j++)
                    {
                        var craft = Minded(0, kinds[i], i * 60 - 98 + j * 8, -40);
                        leader = craft.SetUnitGroup(leader);
                    }
                }

                break;
            case "mixed":
                for (var i = 0; i < 6; i++)
                {
                    Minded(0, i == 0 ? "Ember_Longdeck" : i == 1 ? "Ember_Hive" : i % 2 == 0 ? "Pike" : "Outrider", i * 18 - 45, -70);
                    Minded(1, i == 0 ? "Ember_Longdeck" : i == 1 ? "Ember_Maul" : i % 2 == 0 ? "Pike" : "Outrider", i * 18 - 45, 70);
                }

                for (var i = 0; i < 6; i++)
                {
                    Minded(0, i % 2 == 0 ? "Swift" : "Wren", i * 8 - 20, -90);
                    Minded(1, i % 2 == 0 ? "Heron" : "Crane", i * 8 - 20, 90);
                }

                break;
        }

        if (name.StartsWith("random", StringComparison.Ordinal))
        {
            EngineRandom.Seed(name[^1]);
            string[] frigates = ["Outrider", "Pike", "Swift", "Wren", "Moth", "Heron", "Crane", "Shrike"];
            for (var i = 0; i < 20; i++)
            {
                var ship = VaelRandom.Range(0, 2) == 0 ? _fleet[VaelRandom.Range(0, 8)] : frigates[VaelRandom.Range(0, 8)];
                Minded(i % 2, ship, i / 2 * 22 - 100, (i % 2 * 2 - 1) * VaelRandom.Range(60, 110));
            }
        }

        var time = 0f;
        for (; time < (name == "wings" ? 30 : 150) && (name == "crossing" || !IsOver()); time += 0.1f)
        {
            Run(0.1f);
            foreach (var unit in UnitManager.allUnits)
                Note(unit);
        }

        Write(name, time);
    }

    private static void Cross(Unit ship)
    {
        var tool = LargeUnitAIMTool.Create(ship);
        ship.aiLogic.enabled = false;
        ship.sceneObject.Add<Crossing>().Begin(ship, new DestinationMoveStrategy(ship, tool));
    }

    private static bool IsOver() => !UnitManager.ExistUnit(default, 0, 0, UnitType.LvLarge) || !UnitManager.ExistUnit(default, 1, 0, UnitType.LvLarge);

    private void Note(Unit unit)
    {
        if (!_tracks.TryGetValue(unit, out var track))
            _tracks[unit] = track = [];
        track.Add(unit.position.Flat());
    }

    private void Write(string name, float time)
    {
        for (var i = 3; i < _pixels.Length; i += 4)
            _pixels[i] = 255;
        TestContext.Out.WriteLine($"{name}: {time:0} s");
        foreach (var (unit, track) in _tracks)
        {
            var shade = unit.playerId == 0 ? new Vector3(90, 190, 255) : new Vector3(255, 150, 80);
            Line(track, shade * (unit.isLvLarge ? 1 : 0.45f));
            for (var i = 0; i < track.Count; i += 100)
                Dot(track[i], new Vector3(255), 2);
        }

        var path = Path.Combine(TestContext.CurrentContext.WorkDirectory, $"battle-{name}.png");
        PngFile.Write(new Bitmap(Size, Size, _pixels), path);
        TestContext.Out.WriteLine(path);
    }

    private void Line(List<Vector2> points, Vector3 shade)
    {
        for (var i = 1; i < points.Count; i++)
            for (var step = 0; step < 5 && (points[i] - points[i - 1]).Length() < 10; step++)
                Dot(Vector2.Lerp(points[i - 1], points[i], step / 5f), shade, 1);
    }

    private void Dot(Vector2 place, Vector3 shade, int size)
    {
        var (x, y) = ((int)(place.X * Size / _width) + Size / 2, Size / 2 - (int)(place.Y * Size / _width));
        for (var row = y; row < y + size; row++)
            for (var column = x; column < x + size; column++)
                if (row is >= 0 and < Size && column is >= 0 and < Size)
                    for (var c = 0; c < 3; c++)
                        _pixels[(row * Size + column) * 4 + c] = Math.Max(_pixels[(row * Size + column) * 4 + c], (byte)shade[c]);
    }

    private sealed class Crossing : EngineComponent
    {
        private DestinationMoveStrategy _move = null!;

        public void Begin(Unit ship, DestinationMoveStrategy move)
        {
            _move = move;
            move.Init();
            move.StartMoveToPosition(ship.position + ship.transform.up.WithDepth(0) * 250, ConstBattle.InvalidVector, 4);
        }

        public override void Update() => _move.Update(GameTime.deltaTime, GameTime.time);
        public override void FixedUpdate() => _move.FixedUpdate(EngineTime.fixedDeltaTime, GameTime.time);
    }
}
