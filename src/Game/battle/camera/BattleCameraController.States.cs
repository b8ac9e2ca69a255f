/// <summary>How it moves from one view to the next.</summary>
public partial class BattleCameraController
{
    public enum State
    {
        Manual,
        Focus,
        ToFocus,
        Anim,
        ToAnim,
    }

    /// <summary>Makes up for the slow motion.</summary>
    private const float RealSpeed = 1 / SlowDownFactor;

    private const float MinMoveSpeed = 5, MoveAccel = 5, SizeSpeed = 5, MinReachSpeed = 30, MinReachSizeSpeed = 15, MoveSpeedAnim = 20, SizeSpeedAnim = 20;
    private const float SizeTolerance = 0.01f, PlaceTolerance = 0.01f;

    /// <summary>What doesn't fit into the picture yet is soon there: the further it has to widen, the faster it does.</summary>
    private const float CatchUp = 1.5f;

    private readonly VaelSimpleStateMachine<State> _state = new(State.Focus);

    /// <summary>Where it goes while the fight is framed: it does not follow each small movement.</summary>
    private View? _stable;

    private bool _isMoving, _isSizing, _isNew;
    private float _moveSpeed, _sizeSpeed;

    private readonly record struct View(Vector2 center, float size);

    /// <summary>Where ships are drawn larger, it has further to go.</summary>
    private float scale => MinSize / ConstBattle.BattleCameraMinSize;

    private Vector2 place
    {
        get => transform.position.Flat();
        set => transform.position = value.WithDepth(transform.position.Z);
    }

    private void AddStates()
    {
        _state.AddState(State.Manual, (seconds, _) => Zoom(seconds), enter: () => Enter(false));
        _state.AddState(State.Focus, (seconds, _) => Frame(seconds), enter: () => Enter(false));
        _state.AddState(State.ToFocus, (seconds, _) => Return(seconds), enter: () => Enter(true));
        _state.AddState(State.ToAnim, (seconds, _) => Approach(seconds), enter: () => Enter(true));
        _state.AddState(State.Anim, (seconds, _) => Watch(seconds), enter: () => Enter(_currentAnim?.slowDown ?? false));
    }

    private void Enter(bool slowly)
    {
        _isMoving = false;
        _isSizing = false;
        _isNew = true;
        SlowDown(slowly);
    }

    private void ForgetView() => _stable = null;

    /// <summary>Follows the fight, slowly, unless the commanded ship is quick.</summary>
    private void Frame(float seconds)
    {
        if (_currentAnim != null || NextAnim())
        {
            _state.Change(State.ToAnim);
            return;
        }

        if (_isNew)
        {
            _moveSpeed = MinMoveSpeed * scale;
            _isNew = false;
        }

        if (FindView(null) is { } view)
            Settle(view);
        if (_stable is not { } goal)
            return;

        var shipSpeed = MainFocus()?.speed ?? 0;
        var distance = Vector2.Distance(place, goal.center);
        var isQuick = shipSpeed > MinMoveSpeed;
        var speed = Math.Max(MinMoveSpeed * scale, isQuick ? shipSpeed + (distance > 10 ? 5 : 1) : 0);
        _moveSpeed = EngineMath.MoveTowards(_moveSpeed, speed, MoveAccel * scale * seconds);
        var missing = goal.size - _camera.orthographicSize;
        var haste = missing > SizeTolerance ? CatchUp * distance : 0;
        place = isQuick && distance < 0.25f ? goal.center : place.MoveTowards(goal.center, Math.Max(_moveSpeed, haste) * seconds);
        _isMoving = isQuick || Vector2.Distance(place, goal.center) > PlaceTolerance;

        _isSizing = Math.Abs(missing) > SizeTolerance;
        var sizeSpeed = Math.Max(SizeSpeed * scale, CatchUp * missing);
        if (_isSizing)
            _camera.orthographicSize = EngineMath.MoveTowards(_camera.orthographicSize, SizeOnTheWay(goal), sizeSpeed * seconds);
    }

    /// <summary>It comes nearer only as far as all that belongs into the picture is already in it.</summary>
    private float SizeOnTheWay(View goal)
    {
        var way = Vector2.Abs(goal.center - place);
        var size = _camera.orthographicSize;
        return size <= goal.size ? goal.size : Math.Min(size, goal.size + Math.Max(way.Y, way.X / _camera.aspect));
    }

    private void Settle(View view)
    {
        var last = _stable ?? view;
        var way = Vector2.Abs(view.center - last.center);
        _stable = new View(
            way.X > 6 || way.Y > 8 || _isMoving || _haveCoversChanged ? view.center : last.center,
            Math.Abs(view.size - last.size) > 3 || _isSizing || _haveCoversChanged ? view.size : last.size);
    }

    /// <summary>When nothing is left to see it ends there, or the slow motion would stay.</summary>
    private void Return(float seconds)
    {
        if (FindView(null) is not { } view || Reaches(view, seconds))
            _state.Change(State.Focus);
    }

    private void Approach(float seconds)
    {
        if (_currentAnim == null)
            _state.Change(State.ToFocus);
        else if (FindView(_currentAnim) is { } view && Reaches(view, seconds))
            _state.Change(State.Anim);
        else if (_currentAnim.CheckFinish() && !NextAnim())
            _state.Change(State.ToFocus);
    }

    private void Watch(float seconds)
    {
        if (_currentAnim == null)
        {
            _state.Change(State.ToFocus);
            return;
        }

        if (FindView(_currentAnim) is { } view)
        {
            var real = _currentAnim.slowDown ? seconds * RealSpeed : seconds;
            place = place.MoveTowards(view.center, MoveSpeedAnim * real);
            _camera.orthographicSize = EngineMath.MoveTowards(_camera.orthographicSize, view.size, SizeSpeedAnim * real);
        }

        if (_currentAnim.CheckFinish())
            _state.Change(NextAnim() ? State.ToAnim : State.ToFocus);
    }

    /// <summary>Far goals are reached as soon as near ones: in about half a second.</summary>
    private bool Reaches(View view, float seconds)
    {
        if (_isNew)
        {
            _moveSpeed = Math.Max(2 * Vector2.Distance(place, view.center), MinReachSpeed);
            _sizeSpeed = Math.Max(2 * Math.Abs(view.size - _camera.orthographicSize), MinReachSizeSpeed);
            _isNew = false;
        }

        place = place.MoveTowards(view.center, _moveSpeed * seconds * RealSpeed);
        _camera.orthographicSize = EngineMath.MoveTowards(_camera.orthographicSize, view.size, _sizeSpeed * seconds * RealSpeed);

        // In the right place, but too near, it would leave out the player's own ships.
        return Vector2.Distance(place, view.center) <= PlaceTolerance && view.size - _camera.orthographicSize <= SizeTolerance;
    }

    private bool NextAnim()
    {
        _currentAnim = null;
        if (!_anims.TryPeek(out var next) || !next.isDue)
            return false;
        _currentAnim = _anims.Dequeue();
        _currentAnim.Start();
        return true;
    }
}
