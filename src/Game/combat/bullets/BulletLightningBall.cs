/// <summary>A ball of lightning. It grows while its skill holds it, then drifts on and binds every enemy around it with a flash.</summary>
public class BulletLightningBall(Bullet bullet) : BulletCtrlBase(bullet)
{
    private const float FullSize = 2, GrowthPerSecond = 0.5f, LetGoBeyond = 3;

    [Value, RefersTo(typeof(InfoBullet))] public string chainBullet = "";

    private readonly List<Chain> _chains = [];
    private string _fireAudio = "";
    private float _leftDistance, _toLook;
    private bool _destroyed, _inAttack, _started;

    public override void OnNew(Model model, InfoBullet infoBullet)
    {
        base.OnNew(model, infoBullet);
        if (chainBullet != "")
            _fireAudio = InfoBullet.GetFireAudio(chainBullet);
    }

    public override void OnInit(Vector3 p, Vector3 dir, Unit? fromUnit, AttackInfo attackInfo, BulletTarget? target)
    {
        base.OnInit(p, dir, fromUnit, attackInfo, target);
        _toLook = 0;
        _destroyed = false;
        _inAttack = false;
        _started = false;
        _leftDistance = distance * VaelRandom.Range(0.95f, 1.05f);
        bullet.transform.localScale = default;
    }

    /// <summary>Its skill lets it go.</summary>
    public override void Call(string method, object? data = null) => _started |= method == "OnStartCast";

    /// <summary>The flashes go with it: the next ball may be somebody else's.</summary>
    public override void OnFree()
    {
        foreach (var chain in _chains)
            chain.beam.sceneObject.Destroy();
        _chains.Clear();
    }

    protected override void OnTimeUpdate(float deltaTime, float time)
    {
        if (_destroyed)
            return;
        if (!_started)
        {
            if (bullet.transform.localScale.X < FullSize)
                bullet.transform.localScale += new Vector3(GrowthPerSecond * deltaTime);
            position += up * (speed * 0.2f * deltaTime);
            return;
        }

        foreach (var chain in _chains)
        {
            chain.Follow(position, attackInfo.aoeRadius + LetGoBeyond);
            _inAttack |= chain.beam.bulletCtrl.inDoing;
        }

        // Slower once it has bitten.
        var step = speed * deltaTime * (_inAttack ? 0.3f : 1);
        position += up * step;
        _leftDistance -= step;
        if (_leftDistance < 0)
        {
            _destroyed = true;
            if (hitEffect != "")
                EffectManager.CreateHitEffect(false, hitEffect, model, position);
            Free();
            return;
        }

        _toLook -= deltaTime;
        if (_toLook > 0)
            return;
        _toLook += 1;
        if (BindAll() && _fireAudio != "")
            ZTAudioPlayer.PlayBattle(_fireAudio);
    }

    private bool BindAll()
    {
        var any = false;
        for (var node = UnitManager.GetUnits(BattlePlayerId.Opposite(playerId)).First; node is not null;)
        {
            var unit = node.Value;
            node = node.Next;
            if (unit.isAlive && VaelDir2D.DistanceLessThan(unit.position.Flat(), position.Flat(), attackInfo.aoeRadius))
                any |= Bind(unit);
        }
        return any;
    }

    private bool Bind(Unit unit)
    {
        if (FreeChainFor(unit) is not { } chain)
            return false;
        chain.Start(unit, position, attackInfo);
        return true;
    }

    /// <summary>None for an enemy whom a flash has let go, until that flash has struck another one.</summary>
    private Chain? FreeChainFor(Unit unit)
    {
        foreach (var chain in _chains)
            if (chain.target.unit == unit)
                return null;
            else if (!chain.beam.bulletCtrl.inDoing)
                return chain;
        var beam = fromUnit == null ? null : BulletManager.CreateVirtualBullet(chainBullet, 1, fromUnit, bullet.transform);
        if (beam == null)
            return null;
        _chains.Add(new Chain(beam));
        return _chains[^1];
    }

    /// <summary>One flash. It stays with the ball, for the next enemy.</summary>
    private sealed class Chain(VirtualBullet beam)
    {
        public readonly VirtualBullet beam = beam;
        public readonly BulletTarget target = new();
        public bool inUse { get; private set; }

        public void Start(Unit unit, Vector3 from, AttackInfo info)
        {
            inUse = true;
            target.SetUnit(unit);
            target.AimRangeRandomHitDirOffset();
            Turn(from);
            beam.bulletCtrl.Attack(target, info);
        }

        public void Follow(Vector3 from, float reach)
        {
            if (!inUse)
                return;
            if (target.alive && VaelDir2D.DistanceLessThan(target.position.Flat(), from.Flat(), reach))
                Turn(from);
            else
                End();
        }

        public void End()
        {
            if (inUse)
                beam.bulletCtrl.EndAttack();
            inUse = false;
        }

        private void Turn(Vector3 from) => beam.transform.up = (target.position - from).Flat();
    }
}
