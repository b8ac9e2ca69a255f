/// <summary>Templates of marks lie in Model/TargetIndicator. Each has a class of the game, or one script that draws it.</summary>
internal static class MarkTemplate
{
    /// <summary>Null after an error in the log.</summary>
    /// <param name="where">Who asks, for the log.</param>
    public static T? Make<T, TScript>(string name, string where, Transform? parent = null) where T : EngineComponent where TScript : T, new()
    {
        var template = VaelResourceManager.instance.LoadAsset<SceneObject>("Model/TargetIndicator", name);
        if (template == null)
        {
            VaelLog.Error($"{where}: there is no indicator {name}");
            return null;
        }

        var made = template.Copy(parent);
        if (made.Get<T>() is { } mark)
            return mark;
        var scripts = made.GetAll<BridgeComponent>().Count;
        if (scripts == 1)
            return made.Add<TScript>();
        VaelLog.Error($"{where}: {name} needs one script, or an indicator of the game, and has {scripts} scripts");
        made.Destroy();
        return null;
    }
}
