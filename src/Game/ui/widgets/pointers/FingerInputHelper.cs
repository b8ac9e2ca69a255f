/// <summary>Makes moves and zooms of what fingers and the wheel do beside the UI.</summary>
public class FingerInputHelper
{
    /// <summary>In pixels: how much two fingers that move together may differ, and how far the mouse goes before the wheel begins anew.</summary>
    private const float Tolerance = 50;

    private const float SecondsBetweenWheelSteps = 0.5f;

    private bool _hadTwoFingers, _hasTurned;

    /// <summary>What begins on the UI is meant for it, wherever the fingers go.</summary>
    private bool _isForUi;

    /// <summary>The distance of the fingers at the last step; 0 for none.</summary>
    private float _distance;

    private float _turned, _turnTime = -1;
    private Vector2 _turnPlace;

    /// <summary>How far two fingers go apart for a step, in lengths of the longer side of the screen.</summary>
    public float twoFingerScreenRateTriggerZoomLevel = 0.1f;

    public float mouseScrollDeltaTriggerZoomLevel = 1;

    /// <summary>Zoom for each turn of the wheel and second.</summary>
    public float mouseScrollToZoomDistance;

    /// <summary>Two fingers that go the same way move the picture instead of zooming it.</summary>
    public bool enableTwoFingerMove;

    /// <summary>Call it once a frame.</summary>
    /// <param name="tells">False while the fingers move something else: where they began counts all the same.</param>
    public void Update(IFingerInputReceiver receiver, bool tells = true)
    {
        var (touches, isValid) = (Input.touches, InputValid());
        if (touches.Count > 0 && touches[^1].phase == TouchPhase.Began)
            _isForUi = !isValid || _isForUi && touches.Count > 1;
        if (!isValid || !tells)
            return;
        if (touches.Count == 2 && !_isForUi)
        {
            _hadTwoFingers = true;
            if (!enableTwoFingerMove || !MoveTogether(receiver, touches[0], touches[1]))
                Pinch(receiver, touches[0], touches[1]);
        }
        else if (_hadTwoFingers)
        {
            receiver.OnZoomScaleCancel();
            _hadTwoFingers = false;
        }

        if (touches.Count == 1 && !_isForUi)
            Move(receiver, touches[0]);
        if (!VaelModalDialogManager.inModel)
            Turn(receiver);
    }

    /// <summary>Whether no finger is on the UI, or on anything tagged "InputBlock".</summary>
    public bool InputValid() => !EventSystemHelper.PointerMultiRaycastAll().Exists(Blocks);

    private static bool Blocks(RaycastResult hit) => hit.sceneObject.rect != null || hit.sceneObject.tag == "InputBlock";

    private static bool MoveTogether(IFingerInputReceiver receiver, Touch a, Touch b)
    {
        var (place, apart) = ((a.position + b.position) / 2, Vector2.Abs(a.delta - b.delta));
        if (a.phase == TouchPhase.Moved && b.phase == TouchPhase.Moved && apart.X < Tolerance && apart.Y < Tolerance)
        {
            var delta = (a.delta + b.delta) / 2;
            receiver.OnTouchMove(delta.X, delta.Y, place.X, place.Y);
            return true;
        }

        if (a.phase == TouchPhase.Began || b.phase == TouchPhase.Began)
            receiver.OnTouchBegin(place.X, place.Y);
        if (a.phase == TouchPhase.Ended || b.phase == TouchPhase.Ended)
            receiver.OnTouchEnd();
        return false;
    }

    private static void Move(IFingerInputReceiver receiver, Touch touch)
    {
        var (place, delta) = (touch.position, touch.delta);
        switch (touch.phase)
        {
            case TouchPhase.Began:
                receiver.OnTouchBegin(place.X, place.Y);
                break;
            case TouchPhase.Moved:
                receiver.OnTouchMove(delta.X, delta.Y, place.X, place.Y);
                break;
            case TouchPhase.Ended:
                receiver.OnTouchEnd();
                break;
        }
    }

    private void Pinch(IFingerInputReceiver receiver, Touch a, Touch b)
    {
        var distance = Vector2.Distance(a.position, b.position);
        if (a.phase == TouchPhase.Canceled || b.phase == TouchPhase.Canceled)
        {
            _distance = 0;
        }
        else if (_distance == 0 || a.phase == TouchPhase.Began || b.phase == TouchPhase.Began)
        {
            _distance = distance;
        }
        else if (a.phase == TouchPhase.Moved || b.phase == TouchPhase.Moved)
        {
            var change = distance - _distance;
            receiver.OnZoom(change, 0);
            if (Math.Abs(change) <= twoFingerScreenRateTriggerZoomLevel * Math.Max(Screen.width, Screen.height))
                return;
            _distance = distance;
            Step(receiver, change);
        }
    }

    private void Turn(IFingerInputReceiver receiver)
    {
        if (_hasTurned && Vector2.Distance(Input.mousePosition, _turnPlace) > Tolerance)
        {
            receiver.OnZoomScaleCancel();
            _turned = 0;
            _hasTurned = false;
        }

        // The wheel also scrolls lists.
        if (EngineTime.time < _turnTime + SecondsBetweenWheelSteps || Input.wheel.Y == 0
            || EventSystemHelper.ScreenRaycastAll(Input.mousePosition).Exists(Blocks))
            return;
        var zoom = Input.wheel.Y * EngineTime.unscaledDeltaTime * mouseScrollToZoomDistance;
        receiver.OnZoom(zoom, Input.wheel.Y);
        _turned += zoom;
        if (Math.Abs(_turned) <= mouseScrollDeltaTriggerZoomLevel)
            return;

        var way = _turned;
        _turned = 0;
        _turnTime = EngineTime.time;
        _hasTurned = true;
        _turnPlace = Input.mousePosition;
        Step(receiver, way);
    }

    private static void Step(IFingerInputReceiver receiver, float way)
    {
        if (way > 0)
            receiver.OnZoomLevelUp();
        else
            receiver.OnZoomLevelDown();
    }
}
