/// <summary>Lets pointers hit the colliders that the camera beside it sees, behind everything on a canvas.</summary>
public sealed class WorldTargets : EngineComponent, IPointerTargets
{
    private Camera _camera = null!;

    /// <summary>One bit for each object layer.</summary>
    public int layers { get; set; } = -1;

    // Canvases of the same camera lie before it.
    public float pointerOrder => _camera.depth * 1000 - 500;

    public override void Awake() => _camera = sceneObject.Need<Camera>();
    public override void OnEnable() => PointerTargets.Add(this);
    public override void OnDisable() => PointerTargets.Remove(this);

    public void Cast(Vector2 screenPoint, List<RaycastResult> found)
    {
        if (!_camera.isActiveAndEnabled || !_camera.viewport.Contains(screenPoint / Drawing.screenSize))
            return;
        var place = _camera.ScreenToWorld(new Vector3(screenPoint, 0)).Flat();
        if (Physics2D.OverlapPoint(place, layers & _camera.layers) is { } collider)
            found.Add(new RaycastResult(collider.sceneObject, _camera));
    }
}
