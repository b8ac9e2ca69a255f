/// <summary>Fires from the stern. Each missile strikes as strong as its ship was when it left.</summary>
public class SkillBackwardMultiShoot : SkillVolley
{
    /// <summary>Evenly, not at random.</summary>
    [Value] public bool sequence = true;

    public override void OnStartCast() => Fire(curTargetFinder?.GetUnit());

    protected void Fire(Unit? target)
    {
        bulletTarget.SetUnit(target);
        // Centred on the whole volley, so that several points do not fire evenly around their direction.
        FireSideBySide(attackCount / 2, i => sequence ? shootDuration * i / Math.Max(1, countOfPoint - 1) : VaelRandom.Range(0f, shootDuration));
    }

    protected override AttackInfo InfoOf(AttackInfo buffed) => buffed.Copy();
}

/// <summary>Fires by itself again and again, at whomever its ship fights. Without a cooldown once.</summary>
public class SkillShuangZi : SkillBackwardMultiShoot
{
    private float _wait;

    public override void OnNew()
    {
        base.OnNew();
        mode = SkillCastMode.Passive;
        _wait = cooldown;
    }

    public override void OnStartCast() { }

    public override bool OnCasting()
    {
        _wait = Math.Max(0, _wait - GameTime.deltaTime);
        if (_wait > 0 || UnitManager.GetLargeUnits(BattlePlayerId.Opposite(unit.playerId)).Count == 0)
            return true;
        _wait = cooldown > 0 ? cooldown : float.PositiveInfinity;
        Fire(unit.mainTarget);
        return true;
    }

    protected override AttackInfo InfoOf(AttackInfo buffed) => buffed;
}

/// <summary>The missiles hang behind the ship for two seconds before they set off.</summary>
public class SkillXieZhuDaJi : SkillVolley
{
    private const float HoldSeconds = 2;

    public override void OnStartCast()
    {
        bulletTarget.SetUnit(curTargetFinder?.GetUnit());
        FireInTurns();
    }

    protected override void OnLaunched(Bullet missile)
    {
        var held = new HeldMissile(missile);
        BattleTimer.DelayCall(HoldSeconds, () => held.Release());
    }
}
