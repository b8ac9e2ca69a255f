/// <summary>Lightning on the enemies around the ship, for as long as they are near.</summary>
public class SkillLeiYunLightningChain : Skill
{
    private const float Cycle = 1, Grip = 3;

    [Value, RefersTo(typeof(InfoBullet))] public string chainBullet = "";
    [Value(grows = true)] public float attackRadius;
    [Value(grows = true)] public int chainCount;
    [Value("buff")] public string buffName = nameof(BuffLeiYun);

    private readonly List<Chain> _chains = [];
    private string _fireAudio = "";
    private float _toSearch;

    private sealed class Chain(VirtualBullet beam)
    {
        public readonly VirtualBullet beam = beam;
        public readonly BulletTarget target = new();
        public bool isOn;
    }

    public override void OnNew()
    {
        mode = SkillCastMode.Passive;
        LoadAttackInfo();
        _fireAudio = chainBullet == "" ? "" : InfoBullet.GetFireAudio(chainBullet);
    }

    public override void OnInit() => _toSearch = 0;

    /// <summary>Under the name of the skill: armour of the same kind may be there too.</summary>
    public override void OnStartCast() => Buff.CreateAndAdd(unit, this, buffName, name, BuffGetMode.SkillPassive);

    public override bool OnCasting()
    {
        foreach (var chain in _chains)
            Hold(chain);
        _toSearch -= GameTime.deltaTime;
        if (_toSearch <= 0)
        {
            _toSearch += Cycle;
            Search();
        }
        return true;
    }

    /// <summary>A wreck holds nobody, nor does a ship whose skills are banned.</summary>
    public override void OnEndCast()
    {
        foreach (var chain in _chains)
            chain.beam.bulletCtrl.EndAttack();
    }

    /// <summary>The ship may come back, the beams are made anew then.</summary>
    public override void OnFree()
    {
        foreach (var chain in _chains)
        {
            chain.beam.bulletCtrl.EndAttack();
            chain.beam.Free();
            chain.beam.sceneObject.Destroy();
        }
        _chains.Clear();
    }

    private void Hold(Chain chain)
    {
        if (chain.isOn && !IsInReach(chain.target))
        {
            chain.isOn = false;
            chain.beam.bulletCtrl.EndAttack();
        }

        // Out, also by a ban or because the ship lay dead: the next search may choose the same enemy again.
        if (!chain.beam.bulletCtrl.inDoing)
        {
            chain.isOn = false;
            chain.target.SetNone();
        }
        if (chain.target.vaild)
            Point(chain);
    }

    /// <summary>A little farther than it searches, or lightning would flicker along the edge.</summary>
    private bool IsInReach(BulletTarget target) =>
        target.alive && (target.position - unit.position).Flat().Length() <= attackRadius + target.unit!.boundRadius2 + Grip;

    /// <summary>The nearest first. With all chains made, only the nearest one is asked for. A search by size would pass over craft or large ships.</summary>
    private void Search()
    {
        var isAny = false;
        foreach (var enemy in UnitManager.SearchNearestUnits(unit.position, BattlePlayerId.Opposite(unit.playerId), attackRadius, UnitType._None))
        {
            if (FreeChainFor(enemy) is { } chain)
            {
                chain.isOn = isAny = true;
                chain.target.SetUnit(enemy);
                chain.target.AimRangeRandomHitDirOffset();
                Point(chain);
                chain.beam.bulletCtrl.Attack(chain.target, attackInfo!);
            }
            if (_chains.Count >= chainCount)
                break;
        }
        if (isAny && _fireAudio != "")
            ZTAudioPlayer.PlayBattle(_fireAudio);
    }

    private Chain? FreeChainFor(Unit enemy)
    {
        foreach (var chain in _chains)
            if (chain.target.unit == enemy)
                return null;
            else if (!chain.beam.bulletCtrl.inDoing)
                return chain;
        if (_chains.Count >= chainCount)
            return null;
        var beam = BulletManager.CreateVirtualBullet(chainBullet, 1, unit, unit.tempEffectNode);
        if (beam == null)
            return null;
        beam.Init();
        _chains.Add(new Chain(beam));
        return _chains[^1];
    }

    private void Point(Chain chain) => chain.beam.transform.angle = VaelDir2D.DirToAngle(chain.target.position - unit.position);
}
