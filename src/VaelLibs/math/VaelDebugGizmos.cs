/// <summary>Lines for a scene editor. The game has no such view, so they are never seen.</summary>
public static class VaelDebugGizmos
{
    public static void GizmosDrawCircleXY(Vector3 position, float radius, int segments = 64) { }
    public static void GizmosDrawRect(Rect rect, Color color) { }
    public static void DrawCircleXY(Vector3 position, float radius, Color color, int segments = 64) { }
    public static void DrawRect(Rect rect, Color color) { }
    public static void DrawLine(Vector3 start, Vector3 end, Color color) { }
}
