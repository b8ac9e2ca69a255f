using System.Xml.Serialization;

/// <summary>States that an object can be in, how it moves in each, and what leads from one to the other: a file in Animation.</summary>
public sealed class AnimationPlan : EngineObject
{
    private static readonly Dictionary<string, AnimationPlan?> _known = [];

    static AnimationPlan() => GameLoop.onReset += _known.Clear;

    private AnimationPlan(AnimationFile file)
    {
        states = [.. file.states];
        switches = [.. file.switches];
    }

    /// <summary>The first one is where it begins.</summary>
    public IReadOnlyList<AnimationState> states { get; }

    internal AnimationSwitch[] switches { get; }

    /// <summary>Null when there is no such file.</summary>
    public static AnimationPlan? Find(string name)
    {
        if (_known.TryGetValue(name, out var known))
            return known;
        var file = $"Animation/{name}.xml";
        if (Resources.Load<TextAsset>($"Animation/{name}") is not { } text)
            return _known[name] = null;
        var plan = Read(text.text, file);
        if (plan != null)
            plan.name = name;
        return _known[name] = plan;
    }

    /// <summary>Reads a plan and tells all mistakes in it. Null when it has no state.</summary>
    public static AnimationPlan? Read(string xml, string file)
    {
        var mistakes = new List<Mistake>();
        var read = XmlMapper.Read<AnimationFile>(xml, file, mistakes);
        foreach (var change in read?.switches ?? [])
            foreach (var name in new[] { change.from, change.to })
                if (name != "" && !read!.states.Exists(s => s.name == name))
                    mistakes.Add(new Mistake(file, LineOf(xml, name), $"there is no state \"{name}\"{Suggestion.For(name, read.states.Select(s => s.name))}"));
        foreach (var mistake in mistakes)
            Templates.tell(mistake);
        return read is { states.Count: > 0 } ? new AnimationPlan(read) : null;
    }

    private static int LineOf(string xml, string name) => Array.FindIndex(xml.Split('\n'), line => line.Contains($"\"{name}\"")) + 1;
}

[XmlRoot("Animation")]
internal sealed class AnimationFile
{
    [XmlElement("State")] public List<AnimationState> states = [];
    [XmlElement("When")] public List<AnimationSwitch> switches = [];
}

/// <summary>One state: what moves in it, and for how long.</summary>
public sealed class AnimationState
{
    [XmlAttribute] public string name = "";

    /// <summary>Seconds. Without it, as long as the longest curve.</summary>
    [XmlAttribute] public float length;

    [XmlAttribute] public bool loops;

    /// <summary>The state that follows at its end; none: it stays as it ends.</summary>
    [XmlAttribute] public string next = "";

    /// <summary>Seconds in which everything glides from where it was into this state.</summary>
    [XmlAttribute] public float blend;

    /// <summary>A number of the animator that makes it faster or slower.</summary>
    [XmlAttribute] public string speed = "";

    [XmlElement("Track")] public List<AnimationTrack> tracks = [];

    internal float duration => length > 0 ? length : tracks.Select(t => t.length).DefaultIfEmpty(0).Max();
}

/// <summary>What leads to a state: a flag that is set or not, or a trigger, which counts once.</summary>
public sealed class AnimationSwitch
{
    /// <summary>Only from this state; empty: from any.</summary>
    [XmlAttribute] public string from = "";

    [XmlAttribute] public string to = "";
    [XmlAttribute("is")] public string flag = "";
    [XmlAttribute("isNot")] public string noFlag = "";
    [XmlAttribute] public string trigger = "";
}

/// <summary>How one object below the animator moves and looks over the time of a state.</summary>
public sealed class AnimationTrack
{
    /// <summary>From the animator's object; "." is the object itself.</summary>
    [XmlAttribute] public string path = ".";

    [XmlAttribute] public AnimationCurve? x;
    [XmlAttribute] public AnimationCurve? y;

    /// <summary>Degrees.</summary>
    [XmlAttribute] public AnimationCurve? angle;

    [XmlAttribute] public AnimationCurve? scale;
    [XmlAttribute] public AnimationCurve? alpha;

    /// <summary>Over the whole state, 0 to 1.</summary>
    [XmlAttribute] public Gradient? color;

    /// <summary>Pictures shown one after the other over the whole state.</summary>
    [XmlAttribute] public Sprite[] frames = [];

    internal float length => new[] { x, y, angle, scale, alpha }.Max(c => c is { keys.Count: > 0 } ? c.keys[^1].time : 0);
}
