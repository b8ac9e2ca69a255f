using System.Diagnostics;
using System.Text;
using System.Xml.Serialization;

/// <summary>What it costs to read content.</summary>
public static class TemplateFigures
{
    private static int _readings;

    /// <summary>80 kinds of records, each read for the first time: what the definition tables cost at start.</summary>
    [Figure(300, FigureAttribute.ByTheClock)]
    public static double FirstRecords()
    {
        // Each new reading needs kinds that nobody has seen.
        Type[] marks =
        [
            typeof(string), typeof(Type), typeof(Uri), typeof(Random), typeof(Version), typeof(Stream), typeof(Thread), typeof(Timer), typeof(Task),
        ];
        var mark = marks[_readings++].MakeArrayType();
        var kinds = marks.SelectMany(_ => marks, (a, b) => typeof(Info<,,>).MakeGenericType(a, b, mark)).Take(80).ToArray();
        var xml = Encoding.UTF8.GetBytes("""
            <Info name="Halberd" title="Cruiser" cost="120" level="3" speed="4.5" stance="Attack" isFree="true">
              <Growth basic="1" addition="0.5" />
              <Item name="Bow" count="1" /> <Item name="Port" count="2" />
              <tags><string>slow</string></tags>
            </Info>
            """);

        var start = Stopwatch.GetTimestamp();
        foreach (var kind in kinds)
            XmlMapper.Read(kind, xml, "Halberd.xml");
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>A frame of a scene file with 1,000 moving objects, against moving them in a loop.</summary>
    [Figure(2, FigureAttribute.Times)]
    public static double SceneFrames()
    {
        Resources.source = new SceneSource();
        Scenes.Load("Fleet");
        GameLoop.Step(1 / 60f);
        var movers = Scenes.current.rootObjects.Select(o => o.Get<Mover>()!).ToArray();
        if (movers.Length != 1000)
            throw new InvalidOperationException($"The scene has {movers.Length} objects.");
        return Measure.Times(() => GameLoop.Step(1 / 60f), () =>
        {
            foreach (var mover in movers)
                mover.Update();
        });
    }

    public class Mover : EngineComponent
    {
        public Vector3 speed;
        public override void Update() => transform.localPosition += speed * EngineTime.deltaTime;
    }

    /// <summary>Holds one scene.</summary>
    private sealed class SceneSource : AssetSource
    {
        public override Stream? Open(string file)
        {
            if (file != "Scenes/Fleet.xml")
                return null;
            var ships = Enumerable.Range(0, 1000).Select(i => $"<Object name='Ship{i}' position='{i},0'><Mover speed='1,{i}' /></Object>");
            return new MemoryStream(Encoding.UTF8.GetBytes($"<Scene>{string.Concat(ships)}</Scene>"));
        }

        public override IEnumerable<string> List(string folder) => [];
    }

    public enum Stance { Hold, Attack }

    /// <summary>As many kinds of records as there are types to put in.</summary>
    [XmlRoot("Info")]
    public class Info<A, B, C>
    {
        [XmlAttribute] public string name = "", title = "";
        [XmlAttribute] public int cost, level;
        [XmlAttribute] public float speed;
        [XmlAttribute] public Stance stance;
        [XmlAttribute] public bool isFree;
        [XmlElement("Growth")] public Growth<A, B, C>? growth;
        [XmlElement("Item")] public List<Item<A, B, C>> items = [];
        public List<string> tags = [];
    }

    public class Growth<A, B, C>
    {
        [XmlAttribute] public float basic, addition;
    }

    public class Item<A, B, C>
    {
        [XmlAttribute] public string name = "";
        [XmlAttribute] public int count;
    }
}
