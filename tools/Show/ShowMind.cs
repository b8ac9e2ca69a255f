/// <summary>Steers one ship, just well enough to keep a battle going.</summary>
public sealed class ShowMind : EngineComponent
{
    private Unit _ship = null!;
    private Action _onGone = null!;
    private Unit? _target;
    private Vector3 _goal;
    private float _away, _look;
    private int _life;

    private bool isGoneOrNew => _ship == null || _ship.life != _life || _ship.isInvalid;

    public void Steer(Unit ship, Action onGone) => (_ship, _life, _onGone) = (ship, ship.life, onGone);

    public override void Update()
    {
        if (isGoneOrNew)
        {
            _onGone();
            sceneObject.Destroy();
            return;
        }

        if (!_ship.isAlive)
            return;
        _look -= GameTime.deltaTime;
        if (_look <= 0 || _target == null || !_target.isAlive)
            Look();
        if (_target != null && _ship.rigid == null)
            Dive(_target.position - _ship.position);
    }

    public override void FixedUpdate()
    {
        if (isGoneOrNew || !_ship.isAlive || _ship.rigid == null || _target == null)
            return;
        var way = _target.position - _ship.position;
        if (way.Length() > _ship.fireDistance * 0.8f + _target.boundRadius)
            _ship.Command(UnitCtrlCmd.Large_Forward, way, _target.position with { Z = 0 });
        else
            _ship.Command(UnitCtrlCmd.Large_Hover, default, _target.position);
    }

    private void Look()
    {
        _look = 3;
        var side = BattlePlayerId.Opposite(_ship.playerId);
        _target = UnitManager.SearchNearestUnit(_ship.position, side, 0, _ship.isLvLarge || EngineRandom.value < 0.5f ? UnitType.LvLarge : UnitType.LvSmall)
            ?? UnitManager.SearchNearestUnit(_ship.position, side, 0, 0);
        _ship.SetMainTarget(_target);
        (_ship as AssembleUnit)?.LightWeaponFire(3);
        if (_ship.shield != null && !_ship.shield.IsWork() && EngineRandom.value < 0.3f)
            _ship.shield.Open();
    }

    /// <summary>At a foe, and away again for the next run.</summary>
    private void Dive(Vector3 way)
    {
        _away -= GameTime.deltaTime;
        if (_away < 0 && way.Length() < 6 + _target!.boundRadius)
            (_away, _goal) = (EngineRandom.Range(1.2f, 2.4f), _ship.position + (_ship.up.Flat().Turned(EngineRandom.Range(-110f, 110)) * 60).WithDepth(0));
        _ship.Command(UnitCtrlCmd.MoveTo, _away > 0 ? _goal : _target!.position, ConstBattle.InvalidVector);
    }
}
