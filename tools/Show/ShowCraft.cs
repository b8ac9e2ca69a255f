/// <summary>A fighter: it dives at a foe, fires, and turns away for the next run.</summary>
public sealed class ShowCraft : EngineComponent
{
    private ShowShip _ship = null!;
    private ShowShip? _target;
    private Color _shots;
    private Vector2 _goal;
    /// <summary>
    /// The speed is drawn once per craft. The other two are seconds that run down: until the next
    /// shot, and of turning away.
    /// </summary>
    private float _speed, _pause, _away;

    public static void Add(ShowShip ship, Color shots)
    {
        var craft = ship.sceneObject.Add<ShowCraft>();
        (craft._ship, craft._shots, craft._speed) = (ship, shots, EngineRandom.Range(20f, 27));
        ship.isFree = true;
    }

    /// <summary>
    /// Alternates between two states: while _away is above 0 it flies to _goal, otherwise straight
    /// at its target.
    /// </summary>
    public override void Update()
    {
        if (!_ship.isAlive)
            return;
        if (_target == null || !_target.isAlive)
            _target = BattleShow.Foe(_ship);
        if (_target == null)
            return;

        var here = transform.position.Flat();
        var way = _target.transform.position.Flat() - here;
        _away -= EngineTime.deltaTime;
        // Close to the hull it breaks off for 1.2 to 2.4 seconds, towards a point 60 away and up
        // to 110 degrees to either side of its course.
        if (_away < 0 && way.Length() < 9 + _target.model.boundRadius)
            (_away, _goal) = (EngineRandom.Range(1.2f, 2.4f), here + transform.up.Turned(EngineRandom.Range(-110f, 110)) * 60);
        var wanted = Transform.HeadingOf(_away > 0 ? _goal - here : way);
        // Taken before this frame's turn, and used below to judge the aim.
        var turn = EngineMath.DeltaAngle(transform.angle, wanted);
        // At most 150 degrees a second, so a full about-turn takes 1.2 seconds and draws a curve.
        transform.angle = EngineMath.MoveTowardsAngle(transform.angle, wanted, EngineTime.deltaTime * 150);
        transform.position += new Vector3(transform.up * _speed * EngineTime.deltaTime, 0);
        if (_away > 0)
            _ship.flames.Sprint(FlameCtrl.MAIN);
        else
            _ship.flames.Thrust(FlameCtrl.MAIN);

        _pause -= EngineTime.deltaTime;
        // Fires only on the run in, within 8 degrees and 45 units. The pause runs down meanwhile,
        // so the first shot comes as soon as the aim is right.
        if (_pause > 0 || _away > 0 || Math.Abs(turn) > 8 || way.Length() > 45)
            return;
        _pause = EngineRandom.Range(0.18f, 0.9f);
        var shot = Model.CreateModel("Bullet/Needle", _ship.model.faction, _ship.model.style, _shots, 0, 0, 0, null)!;
        (shot.transform.position, shot.transform.angle) = (transform.position, transform.angle);
        ShowShot.Fly(shot, _ship, _target, 80, 30);
    }
}
