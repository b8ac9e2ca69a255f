using System.Reflection;

public class LuaGeneratorTest : EngineTest
{
    private const string Code = """
        public interface ITarget { string Name(); }
        public struct Shot { public int power; public string kind; public Shot(int power) { this.power = power; } public void Double() => power *= 2; }
        public class Beam : ITarget
        {
            public enum Mode { Short = 1, Long = 4 }
            public const int most = 9;
            public const string kind = "light";
            public static int made;
            public float width;
            public Mode mode { get; set; } = Mode.Long;
            public List<int> hits = new() { 3, 1, 2 };
            public Action<Beam, string> onHit;
            public Beam() { made++; }
            public Beam(float width, Mode mode = Mode.Short) { this.width = width; this.mode = mode; }
            public string this[int i] => "int" + i;
            public string this[string s] => "text" + s;
            public string Name() => "beam";
            public string Aim(int at) => "int" + at;
            public string Aim(string at) => "text" + at;
            public string Aim(Beam at) => "beam" + (at == null);
            public string Aim(int at, Vector3 where) => "place" + where.Y;
            public string Fire(string tune = "pew", int times = 2, float gap = 0.5f) => tune + times + gap;
            public bool Measure(int a, out int length, ref string unit) { length = a * 2; unit += "!"; return true; }
            public string Find(string name, string kind) => "kind" + kind;
            public string Find(string name, out int place) { place = 3; return "place"; }
            public int Sum(params ReadOnlySpan<int> all) { var sum = 0; foreach (var n in all) sum += n; return sum; }
            public string Tell(Beam of, string[] all) => "beam" + all.Length;
            public string Tell(params string[] all) => string.Concat(all);
            public int Last(string[] all) => all.Length;
            public Shot Shoot() => new Shot(5) { kind = "red" };
            public void Hit(string text) => onHit?.Invoke(this, text);
            public int Sorted(Func<int, int> rank) => rank(4);
        }
        """;

    private const string Surface = """
        interface ITarget
          func Name
        struct Shot
          func Double
          new (int power)
          field int power
          field kind
        class Beam
          func Name
          func Aim(int at) -> string
          func Aim(string at) -> string
          func Aim(Beam at) -> string
          func Aim(int at, Vector3 where) -> string
          func Fire
          func Measure(int a, out int, ref string) -> bool
          func Find(string name, string kind) -> string
          func Find(string name, out int) -> string
          func tested Sum
          func Tell(Beam of, string[] all) -> string
          func Tell(params string[] all) -> string
          func Last
          func Shoot
          func Hit
          func Sorted(Func<int,int> rank) -> int
          new
          index (int i) -> string
          index (string s) -> string
          const most = 9
          const string kind = "light"
          field static made
          field float thickness <- width
          prop Beam.Mode mode
          field readonly hits
          field onHit
        enum Beam.Mode
          Short = 1
          Long = 4
        """;

    // Beam.Mode finds its own place.
    private const string Order = "module _G\n  ITarget\n  Shot\n  Beam\n";

    private static readonly Lazy<Assembly> _bindings = new(() => new Generated(Code, Surface, Order).Load());

    [TestCase("return Beam.New():Aim(3)", "int3")]
    [TestCase("return Beam.New():Aim('a')", "texta")]
    [TestCase("return Beam.New():Aim(nil)", "text", TestName = "nil takes the first form that has it")]
    [TestCase("return Beam.New():Aim(Beam.New())", "beamFalse")]
    [TestCase("return Beam.New():Aim(3, Vector3(1, 2, 3))", "place2")]
    [TestCase("return Beam.New():Fire()", "pew20.5")]
    [TestCase("return Beam.New():Fire('zap', 3)", "zap30.5")]
    [TestCase("return Beam.New():Fire(nil, 3)", "pew30.5")]
    [TestCase("return table.concat({select(2, Beam.New():Measure(4, nil, 'm'))}, ' ')", "8 m!")]
    [TestCase("local b = Beam.New() return b:Find('a', nil) .. table.concat({b:Find('a', Out)}, ' ')", "kindplace 3")]
    [TestCase("return Beam.New():Sum() .. Beam.New():Sum(1, 2, 3)", "06")]
    [TestCase("local b = Beam.New() return b:Tell('a', 'b') .. b:Tell(b, {'c', 'd', 'e'}) .. b:Tell()", "abbeam3")]
    [TestCase("return Beam.New():Last({'a', 'b'}) .. ''", "2")]
    [TestCase("local s = Beam.New():Shoot() s.power = s.power + 1 s:Double() return s.power .. s.kind", "12red", TestName = "a value changes in place")]
    [TestCase("return ITarget.Name(Beam.New())", "beam")]
    [TestCase("local b = Beam.New() return b.this[1] .. b:get('k') .. b:get_Item(2)", "int1textkint2")]
    [TestCase("local b = Beam.New(2) b.thickness = b.thickness * 2 return b.thickness .. tostring(b:getmode())", "4.0Short")]
    [TestCase("local b = Beam.New(1, 4) b:setmode(1) return tostring(b.mode == Beam.Mode.Short) .. Beam.most .. Beam.kind", "true9light")]
    [TestCase("local b, t = Beam.New(), '' b.onHit = function(x, s) t = t .. s .. tostring(x == b) end b:Hit('a') return t", "atrue")]
    [TestCase("return Beam.New():Sorted(function(n) return n * 2 end) .. ''", "8")]
    [TestCase("local h = Beam.New().hits h:Sort(function(a, b) return a < b end) h:Add(7) return table.concat(h:ToTable(), ' ')", "1 2 3 7")]
    public void ScriptsReachTheRightForm(string code, string expected) => Assert.That(Run(code), Is.EqualTo(expected));

    [TestCase("Beam.New():Aim({})", "invalid arguments to method: Beam.Aim\nstack traceback:")]
    [TestCase("Beam.New():Aim(1, Vector3(), 2)", "invalid arguments to method: Beam.Aim\n")]
    [TestCase("Beam.New('wide')", "bad argument #1 to 'New' (number expected, got string)")]
    [TestCase("Beam.New(1, 1, 1)", "invalid arguments to ctor method: Beam.New\n")]
    [TestCase("return Beam.New().this[{}]", "invalid arguments to operator method: Beam.this\n")]
    [TestCase("Beam.New():Last({'a', {}})", "bad argument #2 to 'Last' (string[] expected, got table)")]
    [TestCase("Beam.New():Sum(1, 'a')", "invalid arguments to method: Beam.Sum\n")]
    [TestCase("Beam.Tell()", "invalid arguments to method: Beam.Tell\n")]
    [TestCase("Beam.New():Name(1)", "no overload for method takes '2' arguments")]
    [TestCase("Beam.New().hits = nil", "hits is read-only")]
    public void RefusesWhatFitsNoForm(string code, string message) =>
        Assert.That(Run($"return select(2, pcall(function() {code} end))"), Does.StartWith(message));

    [Test]
    public void WritesWhatAProgrammerWouldWrite()
    {
        var text = new Generated(Code, Surface, Order).Text("ships.g.cs");
        using var stored = new StreamReader(typeof(LuaGeneratorTest).Assembly.GetManifestResourceStream("ships")!);
        Assert.That(text, Is.EqualTo(stored.ReadToEnd()));
    }

    [Test]
    public void TellsWhatAListedTypeLacks()
    {
        const string code = "public class Beam { public int Aim(float at) => 0; public int width { get; } public const int most = 8; }";
        const string surface = "# Beams\nclass Beam\n  func Aim(int at)\n  func Fire\n  prop width\n  field float length\n  const most = 9\nclass Ray";
        Assert.That(new Generated(code, surface, "module _G\n  Beam\n  Ray").errors, Is.EqualTo(new[]
        {
            "surface/ships.txt(3): Beam has no method Aim(int), only (float) -> int",
            "surface/ships.txt(4): Beam has no method Fire",
            "surface/ships.txt(5): Beam.width cannot be written",
            "surface/ships.txt(6): Beam has no variable length",
            "surface/ships.txt(7): Beam.most is 8, not 9",
            "surface/ships.txt(8): there is no public type Ray",
        }));
    }

    private static string? Run(string code)
    {
        using var lua = new LuaMachine(_ => null);
        _bindings.Value.GetType("LuaBinder")!.GetMethod("RegisterAll", BindingFlags.NonPublic | BindingFlags.Static)!.Invoke(null, null);
        LuaClasses.Link();
        return lua.Run<string>(code, "test");
    }
}
