/// <summary>The missiles gather while it prepares. They set off together when the cast begins.</summary>
public class SkillHuiMieFeiDan : SkillVolley
{
    private readonly HeldMissiles _held = new();

    public override void OnStartPrepare()
    {
        bulletTarget.SetUnit(curTargetFinder?.GetUnit());
        FireSideBySide(countOfPoint / 2, _ => VaelRandom.Range(0, shootDuration));
    }

    public override void OnStartCast() => ReleaseAll();

    public override void OnEndCast()
    {
        if (isInPreparing)
            _held.Drop();
    }

    protected override void OnLaunched(Bullet missile) => _held.Add(missile);
    protected void ReleaseAll() => _held.Release();
}

/// <summary>Several waves. All that hang there set off two seconds after the first one of them.</summary>
public class SkillKuangHongLanZha : SkillHuiMieFeiDan
{
    private const float HoldSeconds = 2;

    [Value("buff")] public string buffName = "";
    [Value(grows = true)] public int wave = 1;

    /// <summary>Seconds between two waves.</summary>
    [Value(grows = true)] public float intervalTime = 5;

    public override void OnStartPrepare()
    {
        bulletTarget.SetUnit(curTargetFinder?.GetUnit());
        for (var i = 0; i < Math.Max(1, wave); i++)
            FireSideBySide(countOfPoint / 2, _ => VaelRandom.Range(0, shootDuration) + intervalTime * i);
    }

    public override void OnStartCast() => Buff.CreateAndAdd(unit, this, buffName, buffName, BuffGetMode.Normal);

    /// <summary>Its missiles wait for no cast: those that have left strike, whatever becomes of the others.</summary>
    public override void OnEndCast() { }

    protected override void OnLaunched(Bullet missile)
    {
        base.OnLaunched(missile);
        BattleTimer.DelayCall(HoldSeconds, ReleaseAll);
    }
}
