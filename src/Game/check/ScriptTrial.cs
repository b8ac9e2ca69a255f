using System.Text.RegularExpressions;

/// <summary>
/// Runs the scripts as the game does: Main before there are tables, the others when something first needs them. A slip in one of them
/// would keep the game from starting.
/// </summary>
internal sealed partial class ScriptTrial : IDisposable
{
    private const string Scripts = "_URBase/cfg/dbx";

    /// <summary>What the game asks them for between its tables and the lobby.</summary>
    private static readonly string[] _steps = ["New", "New_Load", "OnGlobalLoaded", "Init_Load", "OnResLoaded"];

    private readonly string _folder;
    private readonly VaelLuaClient _host;

    public ScriptTrial(string content)
    {
        _folder = $"{content}/{Scripts}";
        VaelFacade.Init();
        if (VaelResourceManager.instance == null)
            VaelResourceManager.Create_Resources();
        _host = VaelLuaClient.Create();
    }

    private IEnumerable<string> names => !Directory.Exists(_folder) ? [] :
        from file in Directory.EnumerateFiles(_folder, "*.lua", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        select Path.GetRelativePath(_folder, Path.ChangeExtension(file, null)).Replace('\\', '/');

    /// <summary>All scripts that cannot be read; where there are none, what goes wrong while the game starts.</summary>
    public List<Mistake> Begin()
    {
        List<Mistake> unreadable =
        [
            .. from name in names
               let mistake = LuaMachine.FindMistake(File.ReadAllBytes($"{_folder}/{name}.lua"))
               where mistake is not null
               select new Mistake($"{Scripts}/{name}.lua", mistake.Value.line, $"cannot be read: {mistake.Value.text}"),
        ];
        return unreadable.Count > 0 ? unreadable : [.. Try("Main", _host.Init)];
    }

    /// <summary>Goes on when the tables are there: to the end of the start, and to the scripts of pages, windows and lessons.</summary>
    public List<Mistake> GoOn()
    {
        if (!_host.init)
            return [];
        List<Mistake> broken =
        [
            .. _steps.SelectMany(step => Try("GameLoader", () => _host.Call("GameLoaderLua." + step))),
            .. names.SelectMany(name => Try(name, () => _host.lua!.Run($"require \"{name}\"", name))),
        ];

        // What a broken script was to bring is missing everywhere.
        return broken.Count > 0 ? broken
            : [.. new ScriptNames(_host.lua!, names.ToDictionary(name => $"{Scripts}/{name}.lua", name => Resources.Load<TextAsset>($"{Scripts}/{name}")!.text)).Run()];
    }

    public void Dispose()
    {
        _host.Close();
        _host.sceneObject.Destroy();
    }

    private static IEnumerable<Mistake> Try(string name, Action run) =>
        from error in ErrorList.Of(run, withWarnings: true)
        let place = Place().Match(error)
        select place.Success
            ? new Mistake($"{Scripts}/{place.Groups["script"].Value}.lua", int.Parse(place.Groups["line"].Value), place.Groups["text"].Value)
            : new Mistake($"{Scripts}/{name}.lua", 0, error.Split('\n')[0]);

    // lobby/Fuel:4: attempt to index a nil value
    [GeneratedRegex(@"^(?<script>[\w/]+):(?<line>\d+): (?<text>.*)")]
    private static partial Regex Place();
}
