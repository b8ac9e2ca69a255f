/// <summary>A part of a scene object. What has frame hooks derives from <see cref="EngineComponent"/>.</summary>
public abstract class Component : EngineObject
{
    internal readonly ComponentClass componentClass;

    protected Component() => componentClass = ComponentClass.Of(GetType());

    public SceneObject sceneObject { get; internal set; } = null!;

    public Transform transform => sceneObject.transform;

    /// <summary>The rectangle of a UI object; null on an object of the world.</summary>
    public RectTransform? rect => sceneObject.rect;

    /// <summary>A component goes by the name of its object.</summary>
    public override string name
    {
        get => sceneObject is null ? GetType().Name : sceneObject.name;
        set => sceneObject.name = value;
    }

    public T? Get<T>() where T : class => sceneObject.Get<T>();
    public T? GetBelow<T>(bool inactive = false) where T : class => sceneObject.GetBelow<T>(inactive);
    public T? GetAbove<T>() where T : class => sceneObject.GetAbove<T>();
    public List<T> GetAll<T>() where T : class => sceneObject.GetAll<T>();
    public List<T> GetAllBelow<T>(bool inactive = false) where T : class => sceneObject.GetAllBelow<T>(inactive);

    /// <summary>Brings the hooks in line with what the object and the component say now.</summary>
    internal virtual void Sync() { }

    /// <summary>Takes the component out of all frame work without calling any hook.</summary>
    internal virtual void Silence() { }

    internal virtual void CleanUp() { }

    private protected override void Leave(bool now)
    {
        if (presence != Presence.Here)
            return;
        if (this is Transform)
        {
            EngineLog.Error($"The transform of {sceneObject} cannot be destroyed without its object.", this);
            return;
        }

        presence = Presence.Leaving;
        Silence();
        if (now)
            Removal.Finish(this);
        else
            Removal.Queue(this);
    }
}
