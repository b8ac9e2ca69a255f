/// <summary>Finds the point of the screen where a window beside something belongs, and remembers the last touch.</summary>
public class VaelPopupWindowHelper : EngineComponent
{
    private static VaelPopupWindowHelper? _instance;

    /// <summary>Where the last touch began.</summary>
    public Vector2 lastScreenPoint;

    /// <summary>Begins to watch touches, beside the dialog manager if there is one.</summary>
    public static void Init()
    {
        if (_instance != null)
            return;
        var owner = VaelModalDialogManager.instance == null
            ? new SceneObject(nameof(VaelPopupWindowHelper))
            : VaelModalDialogManager.instance.sceneObject;
        owner.Need<VaelPopupWindowHelper>();
    }

    public static Vector2 GetLastScreenPoint()
    {
        Init();
        return _instance!.lastScreenPoint;
    }

    /// <summary>The touch that began in this frame.</summary>
    public static Vector2 GetInputPosition() => NewTouch() ?? Vector2.Zero;

    public static Vector2 GetCenterPoint() => Screen.size / 2;

    /// <summary>A point of an element: (0, 1) is the middle of its upper edge, (1, 0) that of its right one.</summary>
    /// <param name="distanceAdd">Units further: to the right and up where the direction is positive, otherwise to the left and down.</param>
    public static Vector2 GetPopupScreenPoint(RectTransform target, Vector2 dir, float distanceAdd = 0)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        target.GetWorldCorners(corners);
        var (middle, half) = ((corners[0] + corners[2]) / 2, (corners[2] - corners[0]) / 2);
        var further = Math.Max(0, distanceAdd) * Math.Abs(target.worldScale.X) * new Vector2(dir.X > 0 ? 1 : -1, dir.Y > 0 ? 1 : -1);
        return target.ToScreen(middle + dir * half + further);
    }

    /// <summary>Below an element in the upper half of the screen, above one in the lower half: where there is more room.</summary>
    public static Vector2 GetPopupScreenPointAutoUpperOrLower(out bool upper, RectTransform target, float yOffset = 1, float distanceAdd = 0)
    {
        upper = IsUpperOrLower(target);
        return GetPopupScreenPoint(target, new Vector2(0, upper ? -yOffset : yOffset)) - new Vector2(Math.Max(0, distanceAdd), 0);
    }

    /// <summary>True in the upper half of the screen.</summary>
    public static bool IsUpperOrLower(Transform rt) => IsUpperOrLower(rt.ToScreen(rt.position.Flat()));

    public static bool IsUpperOrLower(Vector2 screenPoint) => screenPoint.Y > Screen.height / 2;

    /// <summary>A point of what was pressed last, or the middle of the screen.</summary>
    public static Vector2 GetCurrentSelectedPoint(Vector2 dir, float distanceAdd = 0)
    {
        var pressed = PointerEvents.selected.Live()?.rect;
        return pressed == null ? GetCenterPoint() : GetPopupScreenPoint(pressed, dir, distanceAdd);
    }

    public override void Awake() => _instance = this;

    public override void Update() => lastScreenPoint = NewTouch() ?? lastScreenPoint;

    private static Vector2? NewTouch()
    {
        foreach (var touch in Input.touches)
            if (touch.phase == TouchPhase.Began)
                return touch.position;
        return null;
    }
}
