/// <summary>What the steps of a scene's loading tell each other.</summary>
public class VaelSceneLoadState
{
    public int sceneLoadCount;
}

/// <summary>Has work to do while its scene loads.</summary>
public interface IVaelSceneLoad
{
    /// <summary>The work as a task that nobody has started yet.</summary>
    StepTask SceneLoad(VaelSceneLoadState state);
}

/// <summary>Is told when its scene is ready, active or not.</summary>
public interface IVaelSceneInit
{
    void SceneInit();
}

/// <summary>A component that takes part in the loading of its scene.</summary>
public class VaelSceneLoadComponent : EngineComponent, IVaelSceneLoad, IVaelSceneInit
{
    public virtual StepTask SceneLoad(VaelSceneLoadState state) => new(Enumerable.Empty<object>().GetEnumerator());

    public virtual void SceneInit()
    {
    }
}
