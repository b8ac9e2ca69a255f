/// <summary>Lets a finger drag its object, usually a camera, around the place where it began.</summary>
public class SimpleMoveCameraControl : EngineComponent
{
    private Action? _moveEvent, _staticEvent;
    private Vector3 _start;
    private Vector2 _lastPlace;
    private bool _isPicking;

    /// <summary>A drag that begins on things of these layers is meant for them.</summary>
    public List<int> pickLayers = [];

    // The area in which it moves.
    public float height;
    public float width;

    /// <summary>Units of the world for each pixel.</summary>
    public float speed = 0.03f;

    public bool inDraging { get; private set; }

    /// <summary>The only finger on the screen is over a thing of <see cref="pickLayers"/>.</summary>
    public bool IsPointerOverPickObject => Input.touches is [var touch]
        && EventSystemHelper.ScreenRaycastAll(touch.position).Exists(hit => pickLayers.Contains(hit.sceneObject.layer));

    /// <summary>Called whenever the object has moved.</summary>
    public void AddMoveEvent(Action e) => _moveEvent += e;

    /// <summary>Called when a drag ends.</summary>
    public void AddStaticEvent(Action e) => _staticEvent += e;

    public override void Awake() => _start = transform.localPosition;

    public override void OnDisable() => inDraging = false;

    public override void Update()
    {
        if (Input.touches is not [var touch])
            return;
        if (touch.phase == TouchPhase.Began)
            _isPicking = IsPointerOverPickObject;
        if (_isPicking)
            return;
        if (touch.phase == TouchPhase.Moved)
            Move(touch.position);
        _lastPlace = touch.position;
        if (!touch.isOver || !inDraging)
            return;
        inDraging = false;
        _staticEvent?.Invoke();
    }

    /// <summary>The nearest place inside the area.</summary>
    public Vector3 CaculateInScope(Vector2 place)
    {
        var (middle, half) = (_start.Flat(), new Vector2(width, height) / 2);
        return Vector2.Clamp(place, middle - half, middle + half).WithDepth(_start.Z);
    }

    private void Move(Vector2 finger)
    {
        // Against the finger: the picture follows it.
        var before = transform.localPosition.Flat();
        transform.localPosition = CaculateInScope(before + (_lastPlace - finger) * speed);
        if (transform.localPosition.Flat().Equals(before))
            return;
        inDraging = true;
        _moveEvent?.Invoke();
    }
}
