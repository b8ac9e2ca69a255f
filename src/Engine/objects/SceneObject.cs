/// <summary>A named thing in a scene: a place in the tree, and components that make it what it is.</summary>
public sealed partial class SceneObject : EngineObject
{
    internal readonly List<Component> components = [];
    internal Scene? ownScene;
    private bool _isActive = true;

    /// <summary>Makes an active object in the current scene. Below a UI rectangle it gets a rectangle too.</summary>
    public SceneObject(string name = "", Transform? parent = null)
        : this(name, parent is RectTransform, parent == null ? Scenes.current : null)
    {
        if (parent != null)
            transform.SetParent(parent, keepWorld: false);
        else
            Refresh();
    }

    /// <summary>Makes an object that lies in no scene yet, so that nothing on it wakes up before it is complete.</summary>
    internal SceneObject(string name, bool isRect, Scene? scene = null)
    {
        this.name = name;
        transform = isRect ? new RectTransform() : new Transform();
        transform.sceneObject = this;
        components.Add(transform);
        ownScene = scene;
        scene?.roots.Add(this);
    }

    public string tag { get; set; } = "";

    /// <summary>0 to 31: what cameras draw and physics queries find.</summary>
    public int layer
    {
        get;
        set
        {
            field = value;
            transform.TellWatchers();
        }
    }

    public Transform transform { get; }

    public RectTransform? rect => transform as RectTransform;

    /// <summary>The scene of the topmost object; null for templates.</summary>
    public Scene? scene => transform.parent == null ? ownScene : transform.root.sceneObject.ownScene;

    /// <summary>The object's own switch.</summary>
    public bool isActive
    {
        get => _isActive;
        set
        {
            if (_isActive == value)
                return;
            _isActive = value;
            if (!isGone)
                Refresh();
        }
    }

    /// <summary>Whether this object and all above it are active, in a loaded scene.</summary>
    public bool isActiveInScene { get; private set; }

    public IReadOnlyList<Component> allComponents => components;

    public T Add<T>() where T : Component, new() => Attach(new T());

    public Component Add(Type type) => Attach((Component)Activator.CreateInstance(type)!);

    /// <summary>The component of this kind, added when it is missing.</summary>
    public T Need<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Keeps this object when the scenes change.</summary>
    public void KeepAcrossScenes()
    {
        if (transform.parent != null)
            transform.SetParent(null);
        MoveTo(Scenes.kept);
    }

    /// <summary>Copies the object with all below it, exactly as named; the copy is awake when this returns.</summary>
    public SceneObject Copy(Transform? parent = null)
    {
        var made = TreeCopy.Of(this);
        if (parent != null)
            made.transform.SetParent(parent, keepWorld: false);
        else
            made.MoveTo(Scenes.current);
        return made;
    }

    /// <summary>Makes all components from here on ready, also those of hidden parts, for whoever sets them up before they are seen.</summary>
    public void WakeUp()
    {
        foreach (var part in GetAllBelow<EngineComponent>(inactive: true))
            part.WakeUp();
    }

    internal void MoveTo(Scene? scene)
    {
        if (ownScene == scene)
            return;
        ownScene?.roots.Remove(this);
        ownScene = scene;
        scene?.roots.Add(this);
        Refresh();
    }

    internal T Attach<T>(T component) where T : Component
    {
        component.sceneObject = this;
        components.Add(component);
        component.Sync();
        return component;
    }

    /// <summary>Works out anew whether the tree from here on is active, then calls the hooks that follow from it.</summary>
    internal void Refresh()
    {
        var above = transform.parent is { } parent ? parent.sceneObject.isActiveInScene : ownScene is { isLoaded: true };
        if ((above && _isActive) == isActiveInScene)
            return;

        // All flags before the first hook: a hook that searches below must find what is about to wake up.
        using var changed = Scratch<Component>.Take();
        Mark(above, changed.list);
        foreach (var component in changed.list)
            component.Sync();
    }

    private void Mark(bool above, List<Component> changed)
    {
        var now = above && _isActive;
        if (now == isActiveInScene)
            return;
        isActiveInScene = now;
        changed.AddRange(components);
        foreach (var child in transform.children)
            child.sceneObject.Mark(now, changed);
    }

    /// <summary>The end of it: nothing on it, or put below it later, ever wakes up.</summary>
    internal void Leave() => (presence, isActiveInScene) = (Presence.Gone, false);

    private protected override void Leave(bool now)
    {
        if (presence != Presence.Here)
            return;
        Removal.MarkTree(this);
        if (now)
            Removal.Finish(this);
        else
            Removal.Queue(this);
    }
}
