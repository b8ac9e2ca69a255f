/// <summary>The tutorial that lies over the UI. Windows that close at a touch ask it first.</summary>
public class VaelUIGuide : EngineComponent
{
    static VaelUIGuide() => GameLoop.onReset += () => instance = null;

    public static VaelUIGuide? instance;

    /// <summary>Whether the present step lets a touch close popups and tooltips.</summary>
    public bool enablePopupWindowTouchToClose;

    public bool isShown { get; protected set; }

    /// <summary>While this is so, touches belong to the tutorial alone.</summary>
    internal static bool holdsTouches => instance.Live() is { isShown: true, enablePopupWindowTouchToClose: false };
}
