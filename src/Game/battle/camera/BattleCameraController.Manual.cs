/// <summary>The player looks around: drags the field, turns the wheel, or zooms with two fingers.</summary>
public partial class BattleCameraController
{
    public const string Message_ManualModeTouchBegin = "BattleCamera_ManualModeTouchBegin";
    public const string Message_ManualModeTouchMove = "BattleCamera_ManualModeTouchMove";
    public const string Message_ManualModeTouchEnd = "BattleCamera_ManualModeTouchEnd";

    private const float SizeSpeedManual = 80, Leash = 0.65f;
    private const float SecondsAfterTouch = 3, SecondsAfterMove = 5, SecondsAfterZoom = 30;

    private readonly FingerInputHelper _fingers = new();
    private bool _enableManualMode = true, _manualMove;

    /// <summary>1: nearer, -1: further away.</summary>
    private int _manualSize;

    /// <summary>Seconds until it takes over again, whatever the fingers do.</summary>
    private float _manualModeWatcher;

    /// <summary>Half the height that the player has zoomed to, which way he went, and for how many seconds it stays.</summary>
    private float _chosenSize, _chosenTimer;
    private int _chosenWay;

    private bool isChosen => _chosenTimer > 0;
    private bool isManual => _manualMove || _manualSize != 0;

    public static void EnableManualMode(bool enable)
    {
        if (instance == null)
            return;
        instance._enableManualMode = enable;
        if (!enable)
            instance.LetGo();
    }

    public void OnTouchBegin(float posX, float posY)
    {
        TakeOver(SecondsAfterTouch);
        _manualMove = true;
        Battle.Send(Message_ManualModeTouchBegin, new MessageBody_ManualMode { posX = posX, posY = posY });
    }

    public void OnTouchMove(float deltaX, float deltaY, float posX, float posY)
    {
        TakeOver(SecondsAfterMove);
        _manualMove = true;
        Battle.Send(Message_ManualModeTouchMove, new MessageBody_ManualMode { posX = posX, posY = posY, deltaX = deltaX, deltaY = deltaY });

        // What lies under the finger stays there, in a window of any size.
        var goal = place - new Vector2(deltaX, deltaY) * (2 * _camera.orthographicSize / Drawing.screenSize.Y);
        if (MainFocus() is { } ship)
            goal = ship.place + Shortened(goal - ship.place, Leash * MaxSize);
        place = goal;
    }

    public void OnTouchEnd()
    {
        _manualMove = false;
        Battle.Send(Message_ManualModeTouchEnd);
    }

    public void OnZoomLevelUp() => StartZoom(1);
    public void OnZoomLevelDown() => StartZoom(-1);
    public void OnZoomScaleCancel() => _manualSize = 0;

    /// <summary>It zooms in whole steps only.</summary>
    public void OnZoom(float deltaDistance, float deltaScroll) { }

    private static Vector2 Shortened(Vector2 way, float length) => way.Length() > length ? way.Direction() * length : way;

    private void ReadFingers()
    {
        _fingers.Update(this, tells: _enableManualMode);
        if (_manualModeWatcher <= 0)
            return;
        _manualModeWatcher -= EngineTime.unscaledDeltaTime;
        if (_manualModeWatcher <= 0)
            LetGo();
    }

    /// <summary>Another window, a card or a second finger may have taken the finger away, whose end nobody told then.</summary>
    private void LetGo()
    {
        if (_manualMove)
            OnTouchEnd();
        _manualSize = 0;
        _manualModeWatcher = 0;
    }

    private void TakeOver(float seconds)
    {
        CancelAllCameraAnim();
        _state.Change(State.Manual);
        _manualModeWatcher = seconds;
    }

    private void StartZoom(int way)
    {
        TakeOver(SecondsAfterMove);

        // From a wide view or a near one the way back leads to the usual one.
        var isBack = isChosen && way != _chosenWay;
        _manualSize = isBack ? 0 : way;
        _chosenWay = way;
        _chosenTimer = isBack ? 0 : SecondsAfterZoom;
        _chosenSize = _camera.orthographicSize;
    }

    private void Zoom(float seconds)
    {
        if (!isManual)
        {
            _state.Change(State.ToFocus);
            return;
        }

        if (_manualSize == 0)
            return;
        var size = (_manualSize > 0 ? MinSize * 0.7f : MaxSize) / 2 / (screenUseRate + 0.05f);
        _chosenSize = EngineMath.MoveTowards(_chosenSize, size, SizeSpeedManual * seconds);
        _camera.orthographicSize = _chosenSize;
        if (!_manualMove && FindView(null) is { } view)
            place = place.MoveTowards(view.center, SizeSpeedManual * seconds);
        if (_chosenSize == size)
            _manualSize = 0;
    }

    /// <summary>Where a finger is on the screen, and how far it went, in pixels.</summary>
    public class MessageBody_ManualMode
    {
        public float posX, posY, deltaX, deltaY;
    }
}
