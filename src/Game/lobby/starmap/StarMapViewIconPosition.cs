/// <summary>Something on the star map that has a name for whoever places it. Players never see that.</summary>
public class StarMapViewIconPosition : EngineComponent
{
    public const int SmallPerMiddle = StarMapViewPositionConst.SmallPerMiddle;
    public const float MapCellSizeMiddle = StarMapViewPositionConst.MapCellSizeMiddle;
    public const float MapCellSizeSmall = StarMapViewPositionConst.MapCellSizeSmall;
    public const int MapGridLengthSmall = StarMapViewPositionConst.MapGridLengthSmall;
    public const int MapGridLengthMiddle = StarMapViewPositionConst.MapGridLengthMiddle;
    public const float MapGridStartInSmallCell = MapCellSizeSmall;

    /// <summary>The first corner of the grid; the map lies on the plane of X and Z.</summary>
    public static readonly Vector3 MapGridStart = new(StarMapViewPositionConst.MapGridStartPos, 0, StarMapViewPositionConst.MapGridStartPos);

    /// <summary>Set by tools that draw the map without a game around it.</summary>
    public static bool isPlacing;

    public TextRenderer textName;

    /// <summary>For whoever places it.</summary>
    public bool lockInCellCenter;

    public override void Awake() => textName.sceneObject.isActive = isPlacing;
}
