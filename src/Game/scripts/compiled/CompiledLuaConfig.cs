/// <summary>For code that is written once and runs as classes or as scripts: which of the two.</summary>
public static class CompiledLuaConfig
{
    /// <summary>The unit that holds such code.</summary>
    public const string kCompileSouceScriptAssemblyName = "Code2Lua";

    /// <summary>Its scripts run from their source.</summary>
    public static bool runFromSource;

    static CompiledLuaConfig() => GameLoop.onReset += () => runFromSource = false;

    /// <param name="path">A settings file of the content.</param>
    public static void Load(string path)
    {
        var file = new VaelINIFile();
        file.LoadResource(path);
        runFromSource = file.GetBool("RunFromSource");
    }
}
