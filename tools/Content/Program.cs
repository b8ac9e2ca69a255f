using System.Globalization;
using System.Reflection;

const string help = """
    check                                   all mistakes in templates, scenes, tables and scripts
    draw GUI/Skin/Panel panel.png           how a template looks, or a file anywhere
    draw Scenes/ZTFirstLoading start.png 3  a scene after three seconds
    list button text                        what can be set on components with one of these words in their names
    """;

Assembly.Load("Game");
return args switch
{
    ["check"] => Check(),
    ["draw", var template, var picture] => Draw(template, picture, 1),
    ["draw", var template, var picture, var seconds] => Draw(template, picture, float.Parse(seconds, CultureInfo.InvariantCulture)),
    ["list", _, ..] => List(args[1..]),
    _ => Help(),
};

static int Help()
{
    Console.WriteLine(help);
    return 2;
}

static int Check()
{
    _ = new LuaWrapBindImplement();
    var mistakes = ContentCheck.Run(ContentFolder.roots[^1]);
    foreach (var mistake in mistakes)
        Console.WriteLine(mistake);
    Console.WriteLine(mistakes.Count == 0 ? "All content is sound." : mistakes.Count == 1 ? "1 mistake" : $"{mistakes.Count} mistakes");
    return mistakes.Count == 0 ? 0 : 1;
}

static int List(string[] words)
{
    foreach (var name in ComponentNames.all.Where(n => words.Any(w => n.Contains(w, StringComparison.OrdinalIgnoreCase))).Order())
        Console.WriteLine(ComponentNames.Describe(name));
    return 0;
}

static int Draw(string name, string file, float seconds)
{
    using var window = new GameWindow("Content", 64, 64, isHidden: true);
    Drawing.screen = new RenderTexture(1080, 1920);
    new SceneObject("Scripts").Add<LuaWrapBoot>();
    if (name.StartsWith("Scenes/"))
    {
        Scenes.Load(name["Scenes/".Length..]);
        return Write(file, seconds);
    }

    var camera = new SceneObject("Camera") { tag = "MainCamera" }.Add<Camera>();
    camera.transform.position = new Vector3(0, 0, -10);
    camera.orthographicSize = 960;
    camera.background = new Color(0.1f, 0.14f, 0.2f);

    var source = Resources.source;
    if (File.Exists(name))
    {
        source = new FolderSource(Path.GetDirectoryName(Path.GetFullPath(name))!);
        name = Path.GetFileNameWithoutExtension(name);
    }

    if (source.Load<SceneObject>(name) is not { } template)
    {
        Console.WriteLine($"There is no template {name}.");
        return 1;
    }

    StarMapViewIconPosition.isPlacing = true;

    // Some templates live by a script.
    VaelFacade.Init();
    VaelResourceManager.Create_Resources();
    VaelLuaClient.Create().Init();

    var screen = Resources.Load<SceneObject>("GUI/Skin/Screen")!.Copy();
    template.Copy(template.rect == null ? null : screen.transform);
    return Write(file, seconds);
}

static int Write(string file, float seconds)
{
    for (var frame = 0; frame < seconds * 60; frame++)
        GameLoop.Step(1 / 60f);
    PngFile.Write(Drawing.screen!.Read(), file);
    return 0;
}
