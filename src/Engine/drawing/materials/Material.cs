/// <summary>A shader with the values it draws with. All who share a material see a change of it.</summary>
public sealed class Material : EngineObject
{
    private static readonly int _mainScale = ShaderValues.Id("_MainTex_ST");

    private readonly List<(int id, Vector4 value)> _numbers = [];
    private readonly List<(int id, Texture? texture)> _textures = [];
    private readonly SortedSet<string> _keywords = [];
    private string _keywordText = "";

    public Material(Shader shader) => this.shader = shader;

    /// <summary>Makes a material of the shader with this name.</summary>
    public Material(string shader) : this(Shader.Find(shader)) { }

    /// <summary>Makes a private copy.</summary>
    public Material(Material other) : this(other.shader)
    {
        name = other.name;
        isLight = other.isLight;
        _numbers.AddRange(other._numbers);
        _textures.AddRange(other._textures);
        foreach (var keyword in other._keywords)
            SetKeyword(keyword, true);
    }

    public Shader shader { get; set; }

    /// <summary>Adds its light to what is below instead of covering it.</summary>
    public bool isLight { get; set; }

    /// <summary>Given by the content to everybody; a renderer that wants to change it takes a copy first.</summary>
    public bool isAsset { get; init; }

    /// <summary>The renderer that has this copy for itself.</summary>
    internal Renderer? owner { get; init; }

    /// <summary>Takes the place of the texture that the renderer brings along.</summary>
    public Texture? mainTexture { set => SetTexture("_MainTex", value); }

    public Color color
    {
        get => GetColor("_Color");
        set => SetColor("_Color", value);
    }

    /// <summary>Whether the shader knows this value, or it was set all the same.</summary>
    public bool Has(string value)
    {
        var id = ShaderValues.Id(value);
        return shader.values.Exists(v => v.id == id) || _numbers.Exists(n => n.id == id) || _textures.Exists(t => t.id == id);
    }

    public float GetFloat(string value) => Get(ShaderValues.Id(value)).X;
    public void SetFloat(string value, float number) => Set(ShaderValues.Id(value), new Vector4(number));
    public void SetVector(string value, Vector4 vector) => Set(ShaderValues.Id(value), vector);

    public Color GetColor(string value)
    {
        var v = Get(ShaderValues.Id(value));
        return new Color(v.X, v.Y, v.Z, v.W);
    }

    public void SetColor(string value, Color color) => Set(ShaderValues.Id(value), new Vector4(color.r, color.g, color.b, color.a));

    public Texture? GetTexture(string value)
    {
        var id = ShaderValues.Id(value);
        foreach (var (known, texture) in _textures)
            if (known == id)
                return texture;
        return null;
    }

    public void SetTexture(string value, Texture? texture)
    {
        var id = ShaderValues.Id(value);
        _textures.RemoveAll(t => t.id == id);
        if (texture != null)
            _textures.Add((id, texture));
    }

    /// <summary>How often a texture is repeated along and across the surface.</summary>
    public void SetTextureScale(string texture, Vector2 scale)
    {
        var old = TextureScale(texture);
        SetVector(texture + "_ST", new Vector4(scale, old.Z, old.W));
    }

    /// <summary>How far it is shifted, in lengths of itself.</summary>
    public void SetTextureOffset(string texture, Vector2 offset)
    {
        var old = TextureScale(texture);
        SetVector(texture + "_ST", new Vector4(old.X, old.Y, offset.X, offset.Y));
    }

    public void SetKeyword(string keyword, bool on)
    {
        if (on ? _keywords.Add(keyword) : _keywords.Remove(keyword))
            _keywordText = string.Join(' ', _keywords);
    }

    /// <summary>Scale and offset of the main texture.</summary>
    internal Vector4 textureScale => Get(_mainScale, new Vector4(1, 1, 0, 0));

    internal void Apply(Texture texture, in Matrix3x2 view, int pass)
    {
        var device = GraphicsDevice.current;
        var program = shader.Program(_keywordText, pass);
        device.Use(program.handle, view, isLight);
        device.SetValue(program.time, ShaderValueKind.Float, new Vector4(EngineTime.time));

        var slot = 1;
        foreach (var (value, place) in program.values)
            if (value.kind == ShaderValueKind.Texture)
                device.SetTexture(place, slot++, (GetTexture(value.name).Live() ?? Texture.white).handle);
            else
                device.SetValue(place, value.kind, Get(value.id, value.start));

        // Last, because a texture that arrives only now takes the first slot while it is filled.
        device.SetTexture(program.mainTexture, 0, (GetTexture("_MainTex").Live() ?? texture).handle);
    }

    private Vector4 TextureScale(string texture) => Get(ShaderValues.Id(texture + "_ST"), new Vector4(1, 1, 0, 0));

    private Vector4 Get(int id) => Get(id, shader.values.Find(v => v.id == id)?.start ?? Vector4.Zero);

    private Vector4 Get(int id, Vector4 start)
    {
        foreach (var (known, value) in _numbers)
            if (known == id)
                return value;
        return start;
    }

    private void Set(int id, Vector4 value)
    {
        for (var i = 0; i < _numbers.Count; i++)
            if (_numbers[i].id == id)
            {
                _numbers[i] = (id, value);
                return;
            }

        _numbers.Add((id, value));
    }
}
