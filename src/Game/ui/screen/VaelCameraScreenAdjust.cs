/// <summary>Shows the same part of the world on every screen, within the part that no notch covers.</summary>
public class VaelCameraScreenAdjust : EngineComponent
{
    /// <summary>Half the height of the world that is laid out for one screen.</summary>
    public float orthographicSize = 2425;

    public float screenHalfHeight => orthographicSize;

    public float screenHalfWidth { get; private set; }

    public override void Start()
    {
        var (camera, view) = (sceneObject.Need<Camera>(), SafeView.Get());
        camera.viewport = view;
        camera.orthographicSize = orthographicSize / view.height;
        screenHalfWidth = camera.orthographicSize * view.width * Screen.width / (view.height * Screen.height);
    }
}

/// <summary>Keeps a camera's picture within the part of the screen that no notch covers.</summary>
public class VaelCameraScreenSafeRectAdjust : EngineComponent
{
    public override void Start() => sceneObject.Need<Camera>().viewport = SafeView.Get();
}
