using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>A way to colour pixels: GLSL text with the values it can be given.</summary>
public sealed partial class Shader : EngineObject
{
    private static readonly Dictionary<string, Shader> _known = [];

    private readonly Dictionary<(string keywords, int pass), ShaderProgram> _programs = [];
    private readonly string _text;
    private GraphicsDevice? _device;

    static Shader() => GameLoop.onReset += _known.Clear;

    public Shader(string name, string text)
    {
        this.name = name;
        _text = text;
        foreach (Match found in Declaration().Matches(text))
            values.Add(ReadValue(found));
    }

    /// <summary>What can be set, with its value when nobody sets it.</summary>
    public List<ShaderValue> values { get; } = [];

    /// <summary>Gives the text of a shader by name, or null. The common header is the one named "Common".</summary>
    public static Func<string, string?> source { get; set; } = ContentFolder.ReadShader;

    /// <summary>The plain one: texture times colour.</summary>
    public static Shader sprite => Find("Sprite");

    /// <summary>A shader by its name. A missing one is logged once and replaced by the plain one.</summary>
    public static Shader Find(string name)
    {
        if (_known.TryGetValue(name, out var known))
            return known;
        var text = source(name);
        if (text is null)
            EngineLog.Error($"There is no shader \"{name}\".");
        return _known[name] = new Shader(name, text ?? PlainText);
    }

    internal ShaderProgram Program(string keywords, int pass)
    {
        if (_device != GraphicsDevice.current)
        {
            _programs.Clear();
            _device = GraphicsDevice.current;
        }

        if (!_programs.TryGetValue((keywords, pass), out var program))
            _programs[(keywords, pass)] = program = Build(keywords, pass);
        return program;
    }

    private ShaderProgram Build(string keywords, int pass)
    {
        try
        {
            return new ShaderProgram(Compile(_text, keywords, pass), values);
        }
        catch (ShaderException e)
        {
            EngineLog.Error(e.Message);
            return new ShaderProgram(Compile(PlainText, "", 0), []);
        }
    }

    private int Compile(string text, string keywords, int pass)
    {
        var top = $"#version 330 core\n#define PASS {pass}\n";
        foreach (var keyword in keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            top += $"#define {keyword}\n";

        // The numbers after #line tell the two texts apart in the driver's messages.
        var common = source("Common") ?? PlainHeader;
        try
        {
            return GraphicsDevice.current.Compile(
                $"{top}#define VERTEX\n#line 1 1\n{common}",
                $"{top}#define FRAGMENT\n#line 1 1\n{common}\n#line 1 0\n{text}");
        }
        catch (ShaderException e)
        {
            throw new ShaderException(MessagePlace().Replace(e.Message, m =>
                $"Shaders/{(m.Groups[1].Value == "1" ? "Common" : name)}.glsl({m.Groups[2].Value})").Trim());
        }
    }

    private static ShaderValue ReadValue(Match found)
    {
        var kind = found.Groups["kind"].Value switch
        {
            "float" => ShaderValueKind.Float,
            "vec2" => ShaderValueKind.Vector2,
            "vec3" => ShaderValueKind.Vector3,
            "vec4" => ShaderValueKind.Vector4,
            "int" or "bool" => ShaderValueKind.Int,
            _ => ShaderValueKind.Texture,
        };
        var numbers = Number().Matches(found.Groups["start"].Value);
        var start = Vector4.Zero;
        for (var i = 0; i < 4 && numbers.Count > 0; i++)
            start[i] = float.Parse(numbers[Math.Min(i, numbers.Count - 1)].Value, CultureInfo.InvariantCulture);
        return new ShaderValue(found.Groups["name"].Value, ShaderValues.Id(found.Groups["name"].Value), kind, start);
    }

    [GeneratedRegex(@"^\s*uniform\s+(?<kind>float|vec[234]|int|bool|sampler2D)\s+(?<name>\w+)\s*(=(?<start>[^;]*))?;", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    [GeneratedRegex(@"(?<![\w.])-?(\d+\.?\d*|\.\d+)")]
    private static partial Regex Number();

    // Mesa writes "0:12(5): error", others "0(12) : error" or "ERROR: 0:12:".
    [GeneratedRegex(@"(?:ERROR: )?\b([01])[:(](\d+)\)?(?:\(\d+\))?")]
    private static partial Regex MessagePlace();

    private const string PlainText = "void main() { result = texel(uv) * tint; }";

    private const string PlainHeader = """
        uniform mat3x2 view; uniform sampler2D _MainTex;
        #ifdef VERTEX
        layout(location = 0) in vec2 cornerPlace; layout(location = 1) in vec2 cornerUv; layout(location = 3) in vec4 cornerColor;
        out vec2 uv; out vec4 tint;
        void main() { uv = cornerUv; tint = cornerColor; gl_Position = vec4(view * vec3(cornerPlace, 1), 0, 1); }
        #else
        in vec2 uv; in vec4 tint; out vec4 result;
        vec4 texel(vec2 at) { return texture(_MainTex, at); }
        #endif
        """;
}

/// <summary>A value that a shader can be given.</summary>
public sealed record ShaderValue(string name, int id, ShaderValueKind kind, Vector4 start);

/// <summary>Numbers in place of value names, so that materials are searched without comparing texts.</summary>
internal static class ShaderValues
{
    private static readonly Dictionary<string, int> _ids = [];

    public static int Id(string name)
    {
        if (!_ids.TryGetValue(name, out var id))
            _ids[name] = id = _ids.Count;
        return id;
    }
}

/// <summary>One compiled form of a shader.</summary>
internal sealed class ShaderProgram
{
    public readonly int handle;
    public readonly int mainTexture, time;
    public readonly (ShaderValue value, int place)[] values;

    public ShaderProgram(int handle, List<ShaderValue> declared)
    {
        var device = GraphicsDevice.current;
        this.handle = handle;
        mainTexture = device.FindValue(handle, "_MainTex");
        time = device.FindValue(handle, "time");
        values = declared.Select(v => (v, device.FindValue(handle, v.name))).Where(v => v.Item2 >= 0).ToArray();
    }
}
