/// <summary>Stands at the top of every tree of UI objects and says which camera shows it; none lies straight on the screen.</summary>
public class VaelUIRoot : EngineComponent
{
    public Camera? uiCamera;
    public RectTransform? uiRoot;
}
