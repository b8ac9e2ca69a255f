/// <summary>Draws the grid of the star map once, a line along every edge of its middle cells.</summary>
public class StarMapViewGrid : EngineComponent
{
    // They end as far beyond the grid as they begin before it.
    private const float First = StarMapViewPositionConst.MapGridStartInSmallCell_SpaceLine * StarMapViewPositionConst.MapCellSizeSmall;
    private const float Last = First + (StarMapViewPositionConst.MapGridLengthSmall + 36) * StarMapViewPositionConst.MapCellSizeSmall;

    public override void Awake()
    {
        var line = Get<LineRenderer>()!;
        line.points.Clear();

        // One line for all: back and forth across the map, and it turns where nobody looks.
        for (var i = 0; i <= StarMapViewPositionConst.MapGridLengthMiddle; i++)
        {
            var at = StarMapViewPositionConst.MapGridStartPos + i * StarMapViewPositionConst.MapCellSizeMiddle;
            line.points.Add(new Vector2(at, i % 2 == 0 ? First : Last));
            line.points.Add(new Vector2(at, i % 2 == 0 ? Last : First));
        }

        for (var i = 0; i <= StarMapViewPositionConst.MapGridLengthMiddle; i++)
        {
            var at = StarMapViewPositionConst.MapGridStartPos + i * StarMapViewPositionConst.MapCellSizeMiddle;
            line.points.Add(new Vector2(i % 2 == 0 ? First : Last, at));
            line.points.Add(new Vector2(i % 2 == 0 ? Last : First, at));
        }
    }
}
