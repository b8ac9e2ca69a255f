/// <summary>Draws lines over the game, for those who write it.</summary>
public class DebugHelper
{
    public static void DrawLine(Vector3 start, Vector3 end, Color color) => VaelDebugGizmos.DrawLine(start, end, color);
}
