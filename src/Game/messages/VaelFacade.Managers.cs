// Managers: long-lived objects that everybody finds by name.
public partial class VaelFacade
{
    private static readonly Dictionary<string, object> _managers = [];
    private static SceneObject? _managerNode;

    /// <summary>The object that carries all manager components; it outlives the scenes.</summary>
    public SceneObject managerNode
    {
        get
        {
            if (_managerNode == null)
            {
                _managerNode = SceneObject.Find("FrameworkManager").Live() ?? new SceneObject("FrameworkManager");
                _managerNode.KeepAcrossScenes();
            }

            return _managerNode;
        }
    }

    /// <summary>Registers an object under a name that is still free.</summary>
    public void AddManager(string typeName, object obj) => _managers.TryAdd(typeName, obj);

    /// <summary>The component of this name, made when there is none.</summary>
    public Component AddManager(string typeName, Type type)
    {
        if (!_managers.TryGetValue(typeName, out var manager))
            _managers[typeName] = manager = managerNode.Add(type);
        return (Component)manager;
    }

    public T AddManager<T>(string typeName) where T : Component => (T)AddManager(typeName, typeof(T));

    public object? GetManager(string typeName) => _managers.GetValueOrDefault(typeName);

    public T? GetManager<T>(string typeName) where T : class => (T?)GetManager(typeName);

    public bool HasManager(string typeName) => _managers.ContainsKey(typeName);

    public void RemoveManager(string typeName)
    {
        if (_managers.Remove(typeName, out var manager))
            (manager as Component).Live()?.Destroy();
    }
}
