/// <summary>A component of which there is one, known from its <see cref="Awake"/> on.</summary>
public abstract class Manager<T> : EngineComponent where T : Manager<T>, new()
{
    public static T? instance;

    /// <summary>The manager. If there is none yet, it is made on an object that outlives the scenes.</summary>
    public static T Create()
    {
        if (instance != null)
            return instance;
        var host = new SceneObject(typeof(T).Name);
        host.KeepAcrossScenes();
        return instance = host.Add<T>();
    }

    public override void Awake() => instance = (T)this;
}
