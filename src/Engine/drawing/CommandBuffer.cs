/// <summary>A list of draws that is put together first and carried out later, as often as wanted.</summary>
public sealed class CommandBuffer
{
    private readonly List<Command> _commands = [];

    public string name { get; set; } = "";

    public int count => _commands.Count;

    /// <summary>Empties the list.</summary>
    public void Clear() => _commands.Clear();

    /// <summary>Draws into this texture from here on; null: the screen.</summary>
    public void SetTarget(RenderTexture? target) => _commands.Add(new Command(Kind.Target, texture: target));

    /// <summary>Draws a renderer as the last camera saw it, with its own material or another one.</summary>
    public void Draw(Renderer renderer, Material? material = null) => _commands.Add(new Command(Kind.Draw, renderer: renderer, material: material));

    /// <summary>Carries out all of it now. The target is the same afterwards as before.</summary>
    public void Run()
    {
        var before = Drawing.active;
        foreach (var command in _commands)
            switch (command.kind)
            {
                case Kind.Target: Drawing.SetTarget(command.texture); break;
                case Kind.Draw when command.renderer != null: Drawing.Draw(command.renderer, command.material); break;
            }

        Drawing.SetTarget(before);
    }

    private enum Kind { Target, Draw }

    private readonly record struct Command(Kind kind, Renderer? renderer = null, RenderTexture? texture = null, Material? material = null);
}
