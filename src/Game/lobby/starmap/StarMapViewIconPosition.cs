/// <summary>Something on the star map that has a name for whoever places it. Players never see that.</summary>
public class StarMapViewIconPosition : EngineComponent
{
    /// <summary>Set by tools that draw the map without a game around it.</summary>
    public static bool isPlacing;

    public TextRenderer textName;

    /// <summary>For whoever places it.</summary>
    public bool lockInCellCenter;

    public override void Awake() => textName.sceneObject.isActive = isPlacing;
}
