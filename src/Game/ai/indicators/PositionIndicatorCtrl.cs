/// <summary>Pointers on the field that follow a unit.</summary>
public class PositionIndicatorCtrl : EngineComponent
{
    public const string DefaultType_ArrowLine = "PositionIndicatorArrowLine";
    public const string DefaultType_ArrowLineSmall = "PositionIndicatorArrowLine_Small";
    public const string DefaultType_MoveTarget = "PositionIndicatorMoveTarget";
    public const string DefaultType_Circle = "PositionIndicatorCircle";
    public const string DefaultType_Sector = "PositionIndicatorSector";
    public const string DefaultType_Text = "PositionIndicatorText";

    /// <summary>From its unit.</summary>
    public static PositionIndicatorCtrl CreateCtrl(Transform transform) => transform.sceneObject.Get<PositionIndicatorCtrl>() ?? transform.sceneObject.Add<PositionIndicatorCtrl>();

    public PositionIndicator? Get(string typeName, bool autoFreeWhenHidden = true) => null;
    public void OnHidden(PositionIndicator indicator) { }
}
