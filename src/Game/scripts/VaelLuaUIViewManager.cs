/// <summary>Opens panels whose behaviour is a script: copies the template and binds the Lua class or module of the same name.</summary>
public class VaelLuaUIViewManager : EngineComponent
{
    private const string PanelFolder = "GUI/Prefab";

    private static VaelLuaUIViewManager? _instance;

    /// <summary>The manager of the present scene.</summary>
    public static VaelLuaUIViewManager instance => _instance != null ? _instance : Create(null);

    public static VaelLuaUIViewManager Create(SceneObject? attachTo) =>
        (attachTo != null ? attachTo : new SceneObject("VaelLuaViewManager")).Add<VaelLuaUIViewManager>();

    public override void Awake() => _instance = this;

    /// <summary>A panel with an instance of a Lua class; null when parent, template or class is missing.</summary>
    public LuaTable? CreateClassPanel(string parentName, string name)
    {
        var parent = SceneObject.Find(parentName);
        return parent == null ? null : CreateClassPanel(parent.transform, PanelFolder, name, name);
    }

    public LuaTable? CreateClassPanel(Transform parent, string templatePath, string templateName, string luaModuleName)
    {
        var panel = Open(parent, templatePath, templateName);
        return panel == null ? null : panel.Add<VaelLuaClassBridge>().LuaAwake(luaModuleName);
    }

    /// <summary>A panel that a Lua module drives; null when parent or template is missing, or the module makes no table.</summary>
    public LuaTable? CreatePanel(string parentName, string name)
    {
        var parent = SceneObject.Find(parentName);
        return parent == null ? null : CreatePanel(parent.transform, PanelFolder, name, name);
    }

    public LuaTable? CreatePanel(Transform parent, string templatePath, string templateName, string luaModuleName)
    {
        var panel = Open(parent, templatePath, templateName);
        return panel == null ? null : panel.Add<VaelLuaModuleBridge>().LuaAwake(luaModuleName);
    }

    /// <summary>The first object of this name below a node, nearer ones before deeper ones of the same branch.</summary>
    public static Transform? Find(Transform node, string name)
    {
        var found = node.Find(name);
        for (var i = 0; found == null && i < node.childCount; i++)
            found = Find(node.Child(i), name);
        return found;
    }

    private static SceneObject? Open(Transform parent, string templatePath, string templateName)
    {
        var template = VaelResourceManager.instance.LoadAsset_SceneObject(templatePath, templateName);
        if (template == null)
            return null;
        var panel = template.Copy(parent);
        panel.name = templateName;
        panel.layer = 0;
        panel.transform.localScale = Vector3.One;
        panel.transform.localPosition = Vector3.Zero;
        return panel;
    }
}
