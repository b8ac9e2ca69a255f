/// <summary>A Lua machine with a few bound classes, written as the generator writes them.</summary>
public abstract unsafe class LuaTest : EngineTest
{
    protected LuaMachine lua = null!;
    protected readonly Dictionary<string, string> files = [];

    [SetUp]
    public void OpenMachine()
    {
        lua = new LuaMachine(name => files.TryGetValue(name, out var text) ? System.Text.Encoding.UTF8.GetBytes(text) : null);
        LuaClasses.Class(typeof(Ship), "Ship", "Ship", typeof(Hull), &ShipWrap.Code,
            "f New\nf Hit\nf Aim\nf Fail\nv hp\np speed\nV fleet\nn crew=12\ni this"u8);
        LuaClasses.Class(typeof(Hull), "Hull", "Hull", typeof(object), &HullWrap.Code, "f Name\nr plates"u8);
        LuaClasses.Class(typeof(Wing), "Wing", "Wing", typeof(EngineObject), &WingWrap.Code, "v lift"u8);
        LuaClasses.Class(typeof(Range), "Range", "Range", null, &RangeWrap.Code, "f New\nv min"u8);
        LuaClasses.Module("Ship");
        LuaClasses.Enumeration(typeof(Ship.Mode), "Mode", "Ship.Mode", "Idle=0\nFight=2"u8);
        LuaClasses.Module("");
        LuaCallbacks.Add<Func<int, int>>("Rule", f => n => f.Get<int, int>(n));
        LuaCallbacks.Add<Action<Ship>>(f => ship => f.Call(ship));
        LuaClasses.Link();
    }

    [TearDown]
    public void CloseMachine() => lua.Dispose();

    /// <summary>Runs a script and gives what it returns.</summary>
    protected T? Run<T>(string code) => lua.Run<T>(code, "test");

    protected string ErrorOf(string code) => Assert.Throws<LuaException>(() => lua.Run(code, "test"))!.text;

    public class Hull
    {
        public int plates = 7;
        public virtual string Name() => "hull";
    }

    public class Ship : Hull
    {
        public enum Mode { Idle, Fight = 2 }

        public static int fleet;
        public double hp = 100;
        public float speed { get; set; }
        public double Hit(double amount) => hp -= amount;
        public Mode Aim(Vector3 at) => at.X > 0 ? Mode.Fight : Mode.Idle;
        public override string Name() => "ship";
        public void Fail() => throw new InvalidOperationException("no fuel");
    }

    public class Wing : EngineObject
    {
        public int lift = 3;
        public Func<int, int>? onFlap;
    }

    public struct Range
    {
        public int min;
        public string label;
    }

    private static class ShipWrap
    {
        public static nint Code(int place) => place switch
        {
            0 => (nint)(delegate*<nint, int>)&New,
            1 => (nint)(delegate*<nint, int>)&Hit,
            2 => (nint)(delegate*<nint, int>)&Aim,
            3 => (nint)(delegate*<nint, int>)&Fail,
            4 => (nint)(delegate*<nint, int>)&GetHp,
            5 => (nint)(delegate*<nint, int, int>)&SetHp,
            6 => (nint)(delegate*<nint, int>)&GetSpeed,
            7 => (nint)(delegate*<nint, int, int>)&SetSpeed,
            8 => (nint)(delegate*<nint, int>)&GetFleet,
            9 => (nint)(delegate*<nint, int, int>)&SetFleet,
            _ => (nint)(delegate*<nint, int>)&This,
        };

        static int New(nint s) { Lua.Count(s, 0); Lua.Push(s, new Ship()); return 1; }
        static int Hit(nint s) { Lua.Count(s, 2); Lua.Push(s, Lua.Self<Ship>(s).Hit(Lua.Number(s, 2))); return 1; }
        static int Aim(nint s) { Lua.Count(s, 2); Lua.PushEnum(s, Lua.Self<Ship>(s).Aim(Lua.Read<Vector3>(s, 2))); return 1; }
        static int Fail(nint s) { Lua.Count(s, 1); Lua.Self<Ship>(s).Fail(); return 0; }
        static int GetHp(nint s) { Lua.Push(s, Lua.Owner<Ship>(s, "hp").hp); return 1; }
        static int SetHp(nint s, int i) { Lua.Owner<Ship>(s, "hp").hp = Lua.Number(s, i); return 0; }
        static int GetSpeed(nint s) { Lua.Push(s, Lua.Owner<Ship>(s, "speed").speed); return 1; }
        static int SetSpeed(nint s, int i) { Lua.Owner<Ship>(s, "speed").speed = Lua.Float(s, i); return 0; }
        static int GetFleet(nint s) { Lua.Push(s, Ship.fleet); return 1; }
        static int SetFleet(nint s, int i) { Ship.fleet = Lua.Int(s, i); return 0; }
        static int Item(nint s) { Lua.Push(s, Lua.Text(s, 2) + "!"); return 1; }
        static int This(nint s) => LuaClasses.PushIndexer(s, &Item);
    }

    private static class HullWrap
    {
        public static nint Code(int place) => (nint)(place == 0 ? (delegate*<nint, int>)&Name : &GetPlates);
        static int Name(nint s) { Lua.Count(s, 1); Lua.Push(s, Lua.Self<Hull>(s).Name()); return 1; }
        static int GetPlates(nint s) { Lua.Push(s, Lua.Owner<Hull>(s, "plates").plates); return 1; }
    }

    private static class WingWrap
    {
        public static nint Code(int place) => place == 0 ? (nint)(delegate*<nint, int>)&GetLift : (nint)(delegate*<nint, int, int>)&SetLift;
        static int GetLift(nint s) { Lua.Push(s, Lua.Owner<Wing>(s, "lift").lift); return 1; }
        static int SetLift(nint s, int i) { Lua.Owner<Wing>(s, "lift").lift = Lua.Int(s, i); return 0; }
    }

    private static class RangeWrap
    {
        public static nint Code(int place) => place switch
        {
            0 => (nint)(delegate*<nint, int>)&New,
            1 => (nint)(delegate*<nint, int>)&GetMin,
            _ => (nint)(delegate*<nint, int, int>)&SetMin,
        };

        static int New(nint s) { Lua.PushStruct(s, new Range()); return 1; }
        static int GetMin(nint s) { Lua.Push(s, Lua.StructOwner<Range>(s, "min").min); return 1; }
        static int SetMin(nint s, int i) { Lua.StructOwner<Range>(s, "min").min = Lua.Int(s, i); return 0; }
    }
}
