using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

/// <summary>Shaders and quads.</summary>
public sealed unsafe partial class OpenGlDevice
{
    private readonly Dictionary<int, int> _viewPlaces = [];
    private bool _isLight;
    private int _room;

    public override int Compile(string vertexText, string fragmentText)
    {
        var program = _gl.CreateProgram();
        var vertex = Part(ShaderType.VertexShader, vertexText);
        var fragment = Part(ShaderType.FragmentShader, fragmentText);
        _gl.AttachShader(program, vertex);
        _gl.AttachShader(program, fragment);
        _gl.LinkProgram(program);
        _gl.DeleteShader(vertex);
        _gl.DeleteShader(fragment);
        if (_gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new ShaderException(_gl.GetProgramInfoLog(program));
        return (int)program;
    }

    public override int FindValue(int program, string name) => _gl.GetUniformLocation((uint)program, name);

    public override void Use(int program, in Matrix3x2 view, bool isLight)
    {
        if (_program != program)
            _gl.UseProgram((uint)program);
        _program = program;

        if (_isLight != isLight)
            _gl.BlendFunc(BlendingFactor.One, isLight ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);
        _isLight = isLight;

        // Only the window has its first row at the bottom.
        var flip = _isWindow ? 1f : -1f;
        var shown = view * Matrix3x2.CreateScale(1, flip);
        if (!_viewPlaces.TryGetValue(program, out var place))
            _viewPlaces[program] = place = FindValue(program, "view");
        _gl.UniformMatrix3x2(place, 1, false, &shown.M11);
    }

    public override void SetValue(int place, ShaderValueKind kind, Vector4 value)
    {
        switch (kind)
        {
            case ShaderValueKind.Float: _gl.Uniform1(place, value.X); break;
            case ShaderValueKind.Vector2: _gl.Uniform2(place, value.X, value.Y); break;
            case ShaderValueKind.Vector3: _gl.Uniform3(place, value.X, value.Y, value.Z); break;
            case ShaderValueKind.Vector4: _gl.Uniform4(place, value.X, value.Y, value.Z, value.W); break;
            case ShaderValueKind.Int: _gl.Uniform1(place, (int)value.X); break;
        }
    }

    public override void SetTexture(int place, int slot, int texture)
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + slot);
        _gl.BindTexture(TextureTarget.Texture2D, (uint)texture);
        _gl.ActiveTexture(TextureUnit.Texture0);
        _gl.Uniform1(place, slot);
    }

    public override void Send(ReadOnlySpan<Vertex> corners)
    {
        var size = corners.Length * VertexSize;
        if (size > _room)
        {
            _room = (int)BitOperations.RoundUpToPowerOf2((uint)size);
            _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)_room, null, BufferUsageARB.StreamDraw);
        }

        // What the card still draws from stays with it; the driver gives other memory meanwhile.
        var data = _gl.MapBufferRange(BufferTargetARB.ArrayBuffer, 0, (nuint)size, MapBufferAccessMask.WriteBit | MapBufferAccessMask.InvalidateBufferBit);
        if (data == null)
        {
            _gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, MemoryMarshal.AsBytes(corners));
            return;
        }

        corners.CopyTo(new Span<Vertex>(data, corners.Length));
        _gl.UnmapBuffer(BufferTargetARB.ArrayBuffer);
    }

    public override void Draw(int firstQuad, int quads) =>
        _gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)quads * 6, DrawElementsType.UnsignedShort, null, firstQuad * 4);

    private uint Part(ShaderType type, string text)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, text);
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new ShaderException(_gl.GetShaderInfoLog(shader));
        return shader;
    }

    private void MakeBuffers()
    {
        _gl.BindVertexArray(_gl.GenVertexArray());
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _gl.GenBuffer());
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _gl.GenBuffer());

        ReadOnlySpan<byte> pattern = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[MostQuads * 6];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + pattern[i % 6]);
        _gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);

        for (uint i = 0; i < 3; i++)
            _gl.VertexAttribPointer(i, 2, VertexAttribPointerType.Float, false, VertexSize, (void*)(i * 8));
        _gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, VertexSize, (void*)24);
        for (uint i = 0; i < 4; i++)
            _gl.EnableVertexAttribArray(i);
    }
}
