/// <summary>The marks around one unit. They are made once and used again.</summary>
public class PositionIndicatorCtrl : EngineComponent
{
    public const string DefaultType_ArrowLine = "PositionIndicatorArrowLine";
    public const string DefaultType_ArrowLineSmall = "PositionIndicatorArrowLine_Small";
    public const string DefaultType_MoveTarget = "PositionIndicatorMoveTarget";
    public const string DefaultType_Circle = "PositionIndicatorCircle";
    public const string DefaultType_Sector = "PositionIndicatorSector";
    public const string DefaultType_Text = "PositionIndicatorText";

    private readonly List<PositionIndicator> _list = [];

    public static PositionIndicatorCtrl CreateCtrl(Transform transform) =>
        new SceneObject(nameof(PositionIndicatorCtrl), transform).Add<PositionIndicatorCtrl>();

    /// <param name="typeName">A template in Model/TargetIndicator.</param>
    public PositionIndicator? Get(string typeName, bool autoFreeWhenHidden = true)
    {
        var indicator = _list.Find(i => !i.inUse && i.name == typeName);
        if (indicator == null)
        {
            // Beside the ship, not below it: they have places of their own and do not turn along.
            indicator = MarkTemplate.Make<PositionIndicator, PositionIndicatorLuaBridge>(typeName, nameof(PositionIndicatorCtrl));
            if (indicator == null)
                return null;
            _list.Add(indicator);
        }

        indicator.Take(this, autoFreeWhenHidden);
        return indicator;
    }

    public void OnHidden(PositionIndicator indicator)
    {
        indicator.inShown = false;
        if (indicator.autoFreeWhenHidden)
            indicator.inUse = false;
    }

    public override void OnDestroy()
    {
        foreach (var indicator in _list)
            indicator.Live()?.sceneObject.Destroy();
    }
}
