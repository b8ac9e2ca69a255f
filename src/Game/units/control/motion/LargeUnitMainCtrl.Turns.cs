/// <summary>Wide turns, which a large ship works to their end.</summary>
public partial class LargeUnitMainCtrl
{
    /// <summary>Seconds: of rest after a turn, between the two halves of a long one, and before it takes over a new course.</summary>
    private const float TurnPause = 0.5f, HalfwayPause = 1, CourseTime = 3;

    private const float Jump = 0.01f;

    private enum TurnStage
    {
        None,
        Only,
        First,
        Second,
    }

    private TurnStage _stage;

    /// <summary>Where a turn ends, and the way between for one that leads right round.</summary>
    private Vector2 _course, _halfway;

    /// <summary>Of the last command.</summary>
    private Vector3 _way, _place;

    private int _turnSide;
    private float _turnPause, _halfwayPause, _courseTimer, _turnTime;

    private void CountDownTurn(float seconds)
    {
        _turnPause -= seconds;
        _halfwayPause -= seconds;
        _courseTimer -= seconds;
        _turnTime -= seconds;
    }

    private void ForgetTurn()
    {
        _stage = TurnStage.None;
        _turnSide = 0;
        _steerSide = 0;
        _halfwayPause = 0;
        _courseTimer = 0;
    }

    private void BeginTurn(Action action, Vector2 course, float mostSeconds = float.PositiveInfinity)
    {
        _action = action;
        _course = course;
        _courseTimer = CourseTime;
        _turnTime = mostSeconds;
        _turnSide = 0;
        _halfwayPause = 0;
        _stage = TurnStage.Only;
        if (action is Action.TurnAround2Step_BF or Action.TurnAround2Step_FB)
        {
            var bow = unit.up.Flat();
            _stage = TurnStage.First;
            _halfway = AngleTo(course) >= 0 ? bow.Left() : -bow.Left();
        }

        WorkTurn(null);
    }

    /// <summary>The command has jumped so far that the first half of a long turn leads nowhere. What only the ship's own way changes is no reason.</summary>
    private bool IsTurnOutdated(Vector3 way, Vector3 place) =>
        _stage == TurnStage.First
        && (Vector3.DistanceSquared(way, _way) > Jump || Vector3.DistanceSquared(place, _place) > Jump)
        && Math.Abs(AngleBetween(_course, (place - unit.position).Flat())) > (_cmd == UnitCtrlCmd.Large_Backward ? 30 : 15);

    /// <summary>False when there is none. Now and then it takes over the course that is wanted by now.</summary>
    private bool WorkTurn(Vector2? course)
    {
        if (_stage == TurnStage.None)
            return false;
        if (course is { } newCourse && _courseTimer <= 0)
        {
            _course = newCourse;
            _courseTimer = CourseTime;
        }

        if (_turnPause > 0)
            return true;
        if (_turnTime <= 0)
        {
            EndTurn();
            return true;
        }

        // Right round: back and swing half way, rest, drive on and swing to the end. Or the other way about.
        Thrust(_action switch
        {
            Action.ForwardLowSpeedTurn => 0.5f,
            Action.TurnAround2Step_BF => _stage == TurnStage.First ? -0.5f : 0.5f,
            Action.TurnAround2Step_FB => _stage == TurnStage.First ? 0.5f : -0.5f,
            _ => 0,
        });
        if (_stage == TurnStage.Second && _halfwayPause > 0)
            return true;

        var angle = AngleTo(_stage == TurnStage.First ? _halfway : _course);
        if (Math.Abs(angle) >= Const.FLOAT_DIFF_ANGLE && Math.Sign(angle) != -_turnSide)
        {
            _turnSide = Math.Sign(angle);
            Turn(angle, 1);
        }
        else if (_stage == TurnStage.First)
        {
            _stage = TurnStage.Second;
            _halfwayPause = HalfwayPause;
            _turnSide = 0;
        }
        else
            EndTurn();
        return true;
    }

    /// <summary>The time in which it has to get somewhere begins anew: a ship that was turning is not held by anything.</summary>
    private void EndTurn()
    {
        _stage = TurnStage.None;
        _turnSide = 0;
        _turnPause = TurnPause;
        _driveTime = 0;
    }
}
